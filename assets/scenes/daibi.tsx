/** Asks whether coloured diamonds may pay for something that costs money. */

import { ASKING, Asker, asked, Coin, GoldButton, RichText, Text, TickLine, Window } from '#pieces';

/**
 * The hBox sets its parts side by side, so a longer price pushes the owned amount along instead of
 * running into it; the two spaces before 拥有 part the two figures. At the foot, the button reaches
 * 42 + 82 = 124 from the bottom, which leaves 6 below the tick line at 130.
 */
export default (
  <view width={ASKING} height={450} centerX={0} centerY={0}>
    <Window width={ASKING} title="支付" cross>
      <Asker costs />
    </Window>
    <box {...asked} mouseThrough>
      <Text var="labName" y={66} width={464} align="center" fontSize={30} bold />
      <hBox centerX={0} y={112} height={44} space={8} align="middle">
        <Text text="价格" fontSize={24} />
        <Text var="labPrice" fontSize={28} bold />
        <Text text="  拥有" fontSize={24} />
        <Coin coinType={72} />
        <Text var="labRemain" fontSize={28} bold />
      </hBox>
      <RichText
        var="htmlDesc"
        centerX={0}
        y={172}
        width={440}
        align="center"
        fontSize={22}
        lineHeight={30}
      />
      <TickLine width={440} bottom={130} text="今天不再询问" />
      <GoldButton var="btnConfirm" width={290} height={82} centerX={0} bottom={42} />
    </box>
  </view>
);
