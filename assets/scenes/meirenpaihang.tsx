/** Who has given the three friends most, and what that brings. */

import { EdgeTabs, MoreBelow, OwnPrize, Page, Podium, PrizeRow, RankRow, Scene } from '#pieces';

/**
 * A page with a podium above this height and lists below it, which start 16 lower. Three tabs
 * share two panes: both rankings use the rank list with the player's own row, and the prizes have
 * a box of their own that starts hidden.
 */
const EDGE = 640;

/**
 * The own row reaches up to 122 + 88 = 210 from the bottom, so the rank list stops at 216.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/donors.jpg" edge={EDGE} title="心意榜">
        <Podium var="podium" y={252} />
        <EdgeTabs var="tabRank1" tabs={[{ text: '总榜' }, { text: '上周' }, { text: '奖励' }]} />
      </Scene>
    }
  >
    <box var="boxRank" x={24} top={EDGE + 16} bottom={216} width={702}>
      <list var="listRank" width={702} top={0} bottom={0} repeatX={1} spaceY={10} vScrollBarSkin="">
        <RankRow runtime="render.runtime.relic.RelicRankCell" />
      </list>
      <MoreBelow var="imgNextRank" bottom={-8} />
    </box>
    <box var="boxMyRank" x={24} bottom={122} width={702} height={88}>
      <RankRow var="rowOwn" isOwn />
    </box>
    <box var="boxRwd" x={24} top={EDGE + 16} bottom={122} width={702} visible={false}>
      <list
        var="listRwd"
        width={702}
        top={0}
        bottom={136}
        repeatX={1}
        spaceY={10}
        vScrollBarSkin=""
      >
        <PrizeRow />
      </list>
      <MoreBelow var="imgNextRwd" bottom={124} />
      <OwnPrize bottom={0} />
    </box>
  </Page>
);
