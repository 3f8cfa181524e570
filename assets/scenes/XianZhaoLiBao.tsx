/** Gifts for those who recruit, for ingots or money. */

import { Coin, GoldButton, MoreBelow, Nothing, RichText, Row, Thing, Window } from '#pieces';

/**
 * Row, cell and list share this width, so a gift fills the list from side to side. With x at 24 it
 * leaves 24 on the right too: 24 + 642 + 24 = 690.
 */
const WIDTH = 642;

/**
 * The list repeats this cell, so its parts go by name and not by var. The price lies in a centred
 * hBox, which keeps coin and number in the middle of the button however many digits there are.
 */
const Gift = () => (
  <box runtime="render.summon.runtime.RTLimitGiftBox" width={WIDTH} height={118}>
    <Row width={WIDTH} height={118} />
    <list name="item" x={20} y={17} width={380} height={84} repeatY={1} spaceX={12}>
      <Thing />
    </list>
    <RichText name="labcount" x={440} y={6} width={186} align="center" fontSize={22} />
    <GoldButton name="btnbuy" x={450} y={38} width={170} height={70}>
      <hBox name="cost" centerX={0} y={12} height={40} space={6} align="middle">
        <Coin name="coin" width={36} height={36} />
        <label name="num" fontSize={28} bold color="#5c3b38" />
      </hBox>
    </GoldButton>
  </box>
);

/**
 * The list ends at 80 + 650 = 730, which leaves the lowest 50 of the window to the arrow.
 */
export default (
  <view width={690} height={780} centerX={0} centerY={0}>
    <Window width={690} height={780} title="限时礼包" cross>
      <list var="listgift" x={24} y={80} width={WIDTH} height={650} repeatX={1} spaceY={12}>
        <Gift />
      </list>
      <Nothing kind="wares" of="listgift" text="礼包都送完了，下次再来" y={260} />
      <MoreBelow var="imgTipDown" bottom={16} />
    </Window>
  </view>
);
