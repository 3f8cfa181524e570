/** Whose carts are on the road, and can be stopped. */

import { GoldButton, MoreBelow, Nothing, PlayerHead, Row, Text, Window } from '#pieces';

/**
 * Lists carts one to a row, with the owner on the left, the cart's picture in the middle and the
 * robbing button on the right. Parts of a row carry a name instead of a var because the row is
 * repeated. Nothing refers to the list by its var, so both must change together.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="谁在路上" cross />
    <list
      var="listSupportMe"
      x={24}
      top={84}
      bottom={36}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={642} height={112}>
        <Row width={642} height={112} />
        <PlayerHead name="person" x={16} y={18} />
        <Text name="name" x={112} y={10} fontSize={26} bold />
        <Text name="might" x={112} y={42} fontSize={23} color="#8f4404" />
        <Text name="lootCnt" x={112} y={74} fontSize={22} />
        <image name="imgPz" x={336} y={6} width={130} height={98} />
        <GoldButton name="btnChoose" label="打劫" x={482} y={20} width={146} height={72} />
      </box>
    </list>
    <Nothing of="listSupportMe" text="路上没车，等下一班" kind="friends" y={160} />
    <MoreBelow bottom={10} />
  </view>
);
