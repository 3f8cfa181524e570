/** Asks before a treasure goes back to its first level. */

import { CostLine, GoldButton, JadeButton, NamedItem, Text, Window } from '#pieces';

/**
 * Shows the returned materials in listRwd, the price in labCost, and two buttons. The window has
 * no cross, so btnCancel is the way out offered here. The hBox keeps the price centred however
 * long it gets.
 */
export default (
  <view width={640} height={480} centerX={0} centerY={0}>
    <Window width={640} title="异宝重铸" />
    <Text text="等级归零，返还以下材料" y={88} width={640} align="center" fontSize={25} />
    <list var="listRwd" y={136} width={540} height={150} centerX={0} repeatY={1} spaceX={22}>
      <NamedItem />
    </list>
    <hBox centerX={0} y={308} height={44} align="middle">
      <CostLine var="labCost" />
    </hBox>
    <JadeButton var="btnCancel" label="取消" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnOper" label="重铸" x={315} bottom={27} width={290} height={82} />
  </view>
);
