/** What comes out when everything of a part is composed. */

import { CostLine, GoldButton, JadeButton, NamedItem, Text, Window } from '#pieces';

/**
 * Lists the results in one row that runs sideways, with the price and two buttons below. The
 * sentence and its price stand in an hBox, so the line stays centred however wide the price
 * becomes.
 */
export default (
  <view width={640} height={450} centerX={0} centerY={0}>
    <Window width={640} title="一键合成" />
    <list var="listItem" y={100} width={540} height={150} centerX={0} repeatY={1} spaceX={14}>
      <NamedItem />
    </list>
    <hBox centerX={0} y={272} height={50} space={10} align="middle">
      <Text var="labDesc" text="合成以上装备，花费" fontSize={25} />
      <CostLine var="hBoxGold" />
    </hBox>
    <JadeButton var="btnCancel" label="取消" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnSure" label="合成" x={315} bottom={27} width={290} height={82} />
  </view>
);
