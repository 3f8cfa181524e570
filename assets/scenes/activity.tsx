/** The page of an activity that needs none of its own: what it is, how long it lasts, and a row for each reward. */

import { GiftRow, MoreBelow, Nothing, Page, PaleText, Scene, TimeLeft } from '#pieces';

export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgBanner" edge={468} titleVar="labName">
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
      </Scene>
    }
  >
    <list
      var="listRwd"
      x={24}
      top={488}
      bottom={134}
      width={702}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
    >
      <GiftRow things={3} />
    </list>
    <Nothing of="listRwd" text="这里还没摆东西，过会儿再来" kind="wares" top={488} bottom={134} />
    <MoreBelow bottom={124} />
  </Page>
);
