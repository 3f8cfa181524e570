/**
 * The golden lists: the best three on their stones, the others on the paper, and oneself below
 * them.
 */

import type { Child } from '#scene/jsx-runtime';
import { Podium, RankRow } from './rows';
import { Page, Scene } from './screens';
import { MoreBelow } from './tips';
import { Nothing } from './words';

const EDGE = 640;

/** `children` lie on the picture: tabs on its edge, medals. */
export const Leaderboard = ({ children, below }: { children?: Child; below?: Child }) => (
  <Page
    scene={
      <Scene skin="ui/bgs/donors.jpg" edge={EDGE} titleVar="labTitle">
        <Podium var="podium" y={252} />
        {children}
      </Scene>
    }
  >
    {below}
    <list
      var="listRank"
      x={24}
      top={EDGE + 16}
      bottom={216}
      width={702}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
    >
      <RankRow />
    </list>
    <Nothing of="listRank" text="榜上还没有人" y={860} kind="glory" />
    <MoreBelow var="imgArrow" bottom={208} />
    <RankRow var="rowOwn" isOwn x={24} bottom={122} />
  </Page>
);
