/** The best of a ranked season: three on their stones, the others below them. */

import {
  Dark,
  JadeButton,
  MoreBelow,
  Nothing,
  Podium,
  RankRow,
  SeasonChoice,
  Window,
} from '#pieces';

/**
 * Puts the choice of a season on top, the podium on a dark ground below it, and then a list that
 * stretches between top 484 and bottom 116, clear of the button at the foot. Nothing is tied to
 * the list by the string "ListRank", so the two names must change together. Row and list are both
 * 642 wide, which leaves 24 on either side of the window.
 */
export default (
  <view width={690} height={1110} centerX={0} centerY={0}>
    <Window width={690} title="赛季名人" cross>
      <SeasonChoice y={60} />
      <Dark x={14} y={130} width={662} height={340} />
      <Podium var="boxTop" x={12} y={146} scaleX={0.88} scaleY={0.88} />
      <list
        var="ListRank"
        x={24}
        top={484}
        bottom={116}
        width={642}
        repeatX={1}
        spaceY={10}
        vScrollBarSkin=""
      >
        <RankRow width={642} />
      </list>
      <Nothing of="ListRank" text="那一季还没有人点灯" y={600} kind="glory" />
      <MoreBelow var="imgMore" bottom={94} />
      <JadeButton var="btnMasters" label="高手对局" x={220} bottom={24} width={250} height={72} />
    </Window>
  </view>
);
