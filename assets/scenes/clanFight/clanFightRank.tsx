/** Who leads in the guild war, guilds and people, and what the places bring. */

import { MoreBelow, Nothing, PrizeRow, RankRow, Switch, Window } from '#pieces';

/**
 * Puts two boxes into the same place under a switch of three words: a ranking, and prizes that
 * start hidden behind a switch of their own. The player's own row lies outside the scrolling list,
 * at 728 below its 700, and so stays in sight.
 */
const inside = { x: 24, y: 160, width: 642 };
/**
 * What both lists have in common; height and y differ and are given at each list.
 */
const list = { width: 642, repeatX: 1, spaceY: 10, vScrollBarSkin: '', selectEnable: false };

/**
 * The hint for more rows sits 96 above the box's lower edge, which keeps it clear of the own row
 * beginning 92 above it.
 */
export default (
  <view width={690} height={1010} centerX={0} centerY={0}>
    <Window width={690} title="战功榜" cross />
    <box y={84} width={690} height={56}>
      <Switch
        var="tabRankType"
        words={[{ text: '公会' }, { text: '个人' }, { text: '奖励' }]}
        width={520}
      />
    </box>
    <box var="boxRank" {...inside} height={820}>
      <list var="listRank" {...list} height={700}>
        <RankRow width={642} />
      </list>
      <Nothing of="listRank" text="海上还很安静" y={200} kind="glory" />
      <MoreBelow var="imgNextRank" bottom={96} />
      <RankRow var="rowOwn" isOwn width={642} y={728} />
    </box>
    <box var="boxStageRwd" {...inside} height={820} visible={false}>
      <Switch var="tabRwdType" words={[{ text: '公会奖励' }, { text: '个人奖励' }]} width={380} />
      <list var="listStageRwd" {...list} y={76} height={736}>
        <PrizeRow width={642} />
      </list>
      <MoreBelow var="imgTipMoreStage" bottom={0} />
    </box>
  </view>
);
