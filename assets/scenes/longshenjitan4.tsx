/** What the points that wishes bring can be wished for: the chosen lotus is alight. */

import { Chosen, Coin, GoldButton, PaleText, Text, Window } from '#pieces';

/**
 * A window that shows two cards side by side, the price of the chosen one, and a button to
 * confirm. The list is exactly as wide as its content: 2 × 300 + 20 = 620. Inside a card the parts
 * have a name, since they repeat from card to card, while single parts have a var and belong to
 * the view. The price is anchored by its middle at 345, half of 690, so it stays centred however
 * long the number gets.
 */
export default (
  <view width={690} height={620} centerX={0} centerY={0}>
    <Window width={690} height={620} title="星愿" cross>
      <list
        var="listItems"
        x={35}
        y={84}
        width={620}
        height={290}
        repeatX={2}
        repeatY={1}
        spaceX={20}
        selectEnable
      >
        <box width={300} height={290}>
          <image skin="ui/baseImg/dark.png" width={300} height={290} />
          <Chosen width={300} height={290} />
          <image name="icon" x={40} y={24} width={220} height={190} />
          <PaleText name="name" y={214} width={300} align="center" fontSize={28} bold />
          <PaleText name="who" y={250} width={300} align="center" fontSize={22} />
        </box>
      </list>
      <hBox var="boxCost" x={345} y={398} height={46} anchorX={0.5} space={8} align="middle">
        <Coin var="imgIcon" width={46} height={46} />
        <Text var="labHave" fontSize={30} bold />
      </hBox>
      <GoldButton var="btnDone" labelSize={34} x={145} y={466} width={400} height={86} />
      <Text text="每次许愿得到10许愿点" y={566} width={690} align="center" fontSize={23} />
    </Window>
  </view>
);
