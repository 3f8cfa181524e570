/** Chooses heroes to unbind. */

import { CloseButton, GoldButton, JadeButton, MoreBelow, Stepper, Text, Window } from '#pieces';

/**
 * Offers heroes in rows of three, each cell with a stepper, above a line of text and the two
 * buttons. The list is only one cell high, 236, inside a panel of 640 that does the scrolling, so
 * more rows need the list to grow. Three cells fill its width: 3 * 200 + 2 * 10 = 620. The note
 * for an empty list starts visible and lies over the panel.
 */
export default (
  <view width={680} height={960} centerX={0} centerY={0}>
    <Window width={680} title="解绑伙伴" />
    <CloseButton right={-12} y={14} />
    <Text
      text="解绑后，伙伴会变回可以交易的契约"
      width={680}
      y={84}
      align="center"
      fontSize={22}
      color="#8a6a50"
    />
    <panel var="pList" x={30} y={124} width={620} height={640} vScrollBarSkin="">
      <list var="listItems" width={620} height={236} repeatX={3} spaceX={10} spaceY={10}>
        <box runtime="render.runtime.UnBingHeroCell" width={200} height={236}>
          <image skin="ui/baseImg/row.png" width={200} height={236} />
          <box name="ctn" x={38} y={12} width={124} height={120} />
          <Text name="name" y={134} width={200} align="center" fontSize={22} />
          <Stepper />
        </box>
      </list>
    </panel>
    <Text
      var="labNone"
      text="没有可以解绑的伙伴"
      width={680}
      y={228}
      align="center"
      color="#8a6a50"
    />
    <MoreBelow bottom={160} />
    <Text var="labLeft" width={680} bottom={128} align="center" />
    <hBox centerX={0} bottom={38} space={40}>
      <JadeButton var="BtnGet" label="获取道具" />
      <GoldButton var="btnSure" label="解绑" />
    </hBox>
  </view>
);
