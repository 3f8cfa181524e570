/** Asks how much the player bets. */

import { Coin, CountRow, GoldButton, RichText, Text, Window } from '#pieces';

/**
 * Shows what the player owns, how much he stakes and what he may win, with the slider between.
 * Each line is an hBox, so a longer number pushes nothing out of order. The last line and the
 * button stand at the same height: beginning at 60, the line has 424 - 60 = 364 pixels before it
 * would run under the button.
 */
export default (
  <view width={690} height={500} centerX={0} centerY={0}>
    <Window width={690} title="竞猜投注" cross />
    <RichText var="htmlName" y={92} width={690} align="center" fontSize={28} />
    <hBox x={60} y={158} height={48} space={8} align="middle">
      <Text text="当前总共拥有竞猜币：" fontSize={26} />
      <Coin var="imgIcon1" width={44} height={44} />
      <Text var="labWealthNum" fontSize={30} bold />
    </hBox>
    <hBox x={60} y={212} height={48} space={8} align="middle">
      <Text text="竞猜数量：" fontSize={26} />
      <Coin var="imgIcon2" width={44} height={44} />
      <Text var="labNum" fontSize={36} color="#b01c28" bold />
    </hBox>
    <CountRow
      sliderVar="sliderNum"
      lessVar="btnReduce"
      moreVar="btnAdd"
      x={60}
      y={276}
      width={570}
    />
    <hBox x={60} y={400} height={48} space={8} align="middle">
      <Text text="可获得奖励：" fontSize={26} />
      <Coin var="imgIcon3" width={44} height={44} />
      <Text var="labGetNum" fontSize={32} color="#1c6b40" bold />
    </hBox>
    <GoldButton var="btnDone" label="确定" x={424} y={384} width={220} height={82} />
  </view>
);
