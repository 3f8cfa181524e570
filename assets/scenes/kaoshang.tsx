/** Errands for a host: the next gift for their medals, and what there is to do today. */

import { GiftRow, GoalRow, MoreBelow, ON_PAPER, Page, PaleText, Scene, TimeLeft } from '#pieces';

const { top, ...place } = ON_PAPER;

export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/event_errands.jpg"
        edge={468}
        shares
        title="犒赏大会"
        hung={
          <>
            <PaleText text="告示贴好了，让我静一静。" x={32} y={206} width={380} />
            <TimeLeft var="labTickAct" x={42} y={248} />
          </>
        }
      />
    }
  >
    <GoalRow var="boxNext" x={24} y={top} />
    <list var="listTask" {...place} top={top + 172} spaceY={12} repeatX={1} vScrollBarSkin="">
      <GiftRow />
    </list>
    <MoreBelow bottom={124} />
  </Page>
);
