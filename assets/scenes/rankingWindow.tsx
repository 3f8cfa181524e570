/** A ranking, and behind the second word what its places bring. */

import {
  JadeButton,
  MoreBelow,
  Nothing,
  PaleText,
  PrizeRow,
  RankRow,
  Row,
  Switch,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * The area below the tabs, from 160 to 980. boxRank spans the same stretch through top 160 and
 * bottom 30 in a view 1010 high, so a change here has to be made there too.
 */
const inside = { x: 24, y: 160, width: 642, height: 820 };
/**
 * Common to both lists; each adds its own height.
 */
const all = { width: 642, repeatX: 1, spaceY: 10, vScrollBarSkin: '' };

/**
 * The two pages lie on each other; boxPrizes starts hidden, so the ranking is what shows until the
 * code switches them. listRank stops 120 above the lower end of its box to leave room for rowOwn,
 * which stays in place while the list scrolls. In boxOwn, listWon and labNothingWon share the
 * stretch from x 270, so one has to be hidden when the other shows.
 */
export default (
  <view width={690} height={1010} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <JadeButton var="btnReward" label="先到奖" x={34} y={26} width={126} height={54} />
    <box var="boxPages" y={84} width={690} height={56}>
      <Switch var="tabPage" words={[{ text: '排行' }, { text: '排名奖励' }]} />
    </box>

    <box var="boxRank" x={24} top={160} bottom={30} width={642}>
      <list var="listRank" {...all} top={0} bottom={120}>
        <RankRow width={642} />
      </list>
      <Nothing of="listRank" text="榜上还没有人" centerY={15} kind="glory" />
      <MoreBelow var="imgNextRank" bottom={96} />
      <RankRow var="rowOwn" isOwn width={642} bottom={4} />
    </box>

    <box var="boxPrizes" {...inside} visible={false}>
      <list var="listPrize" {...all} height={646}>
        <PrizeRow width={642} />
      </list>
      <MoreBelow var="imgNextPrize" bottom={150} />
      <Text var="labTime" y={668} width={642} align="center" fontSize={23} color="#7a5140" />
      <box var="boxOwn" y={708} width={642} height={112}>
        <Row kind="own" width={642} height={112} />
        <PaleText text="我的奖励" x={24} y={18} color="#d5cbe6" stroke={0} />
        <PaleText var="labPlace" x={24} y={54} fontSize={30} bold color="#ffe59e" stroke={0} />
        <list var="listWon" x={270} y={14} width={360} height={84} repeatY={1} spaceX={8}>
          <Thing />
        </list>
        <PaleText
          var="labNothingWon"
          text="未获得排名奖励"
          x={270}
          width={360}
          height={112}
          valign="middle"
          fontSize={26}
          color="#d5cbe6"
          stroke={0}
        />
      </box>
    </box>
  </view>
);
