/** Gifts for what was recharged today. */

import { Bubble, GiftRow, Page, PaleText, Scene, TimeLeft } from '#pieces';

/**
 * Lays today's sum over a strip in the picture, so the strip has to come first. The list is held
 * by top and bottom, from 488 to 134 above the lower edge, and takes whatever height is left.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/welfare_day.jpg" edge={468} shares title="每日累充">
        <Bubble tail="right" x={28} y={214} width={330} text="今天的账，今天就记好。" />
        <image skin="ui/baseImg/time.png" x={28} y={292} width={260} height={46} />
        <PaleText var="labToday" x={42} y={300} fontSize={26} />
        <TimeLeft var="labTime" x={42} y={348} />
      </Scene>
    }
  >
    <list var="listRwd" x={24} top={488} bottom={134} width={726} spaceY={8} vScrollBarSkin="">
      <GiftRow things={3} />
    </list>
  </Page>
);
