/** Who has a piece that the player misses. */

import {
  Coin,
  GoldButton,
  JadeButton,
  MoreBelow,
  PlayerHead,
  Row,
  Text,
  Tick,
  Window,
} from '#pieces';

/**
 * The list keeps 168 from the top and 130 from the bottom, which leaves 602 of 900. Four rows take
 * 4 * 112 + 3 * 12 = 484 and five would take 608, so the fifth is cut by 6 and the rest is
 * scrolled to. Its lower margin holds btnRefresh, which reaches up to 28 + 80 = 108, and MoreBelow
 * at 112 just above it. In a row the fields have a name instead of a var, as each row has its own.
 * labTitle and btnRefresh carry no text here, so code has to give it.
 */
export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <box x={24} y={84} width={642} height={68}>
      <Row kind="pale" width={642} height={68} />
      <image skin="ui/signs/boots.png" tint="#2c6f78" x={16} y={14} width={40} height={40} />
      <Text var="labFightTime" x={64} height={68} valign="middle" fontSize={27} bold />
      <scaleButton
        var="btnBuyTime"
        skin="ui/baseImg/btn_add.png"
        x={152}
        y={8}
        width={52}
        height={52}
      />
      <Coin var="imgIconItem1" x={250} y={14} />
      <Text var="labItemNum" x={298} height={68} valign="middle" fontSize={27} bold />
      <Tick var="checkSkip" label="跳过战斗" labelSize={24} x={430} height={68} />
    </box>
    <list
      var="listTar"
      x={24}
      top={168}
      bottom={130}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={642} height={112}>
        <Row width={642} height={112} />
        <PlayerHead name="person" size={84} x={18} y={14} />
        <Text name="name" x={122} y={18} fontSize={27} bold />
        <Text name="might" x={122} y={62} fontSize={25} color="#8f4404" />
        <JadeButton name="five" label="五次" x={360} y={20} width={126} height={72} />
        <GoldButton name="one" label="夺宝" x={496} y={20} width={130} height={72} />
      </box>
    </list>
    <MoreBelow bottom={112} />
    <JadeButton var="btnRefresh" centerX={0} bottom={28} width={320} height={80} />
  </view>
);
