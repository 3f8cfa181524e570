/** Strengthens a piece of equipment level by level; ten levels make a tier. */

import { Coin, CostLine, GainingAttribute, NamedItem, SoleButton, Text, Window } from '#pieces';

/**
 * Ten cells of 40 with gaps of 4 take 436 of the list's 440, one cell for each level of a tier;
 * larger cells would push the last one out. The text for the highest level and the row of costs
 * lie on the same strip, and neither is hidden at first, so they have to be switched against each
 * other.
 */
export default (
  <view width={640} height={650} centerX={0} centerY={0}>
    <Window width={640} title="装备强化" />
    <NamedItem var="boxEquip" centerX={0} y={98} />
    <list var="listLev" x={100} y={262} width={440} height={44} repeatX={10} repeatY={1} spaceX={4}>
      <box width={40} height={40}>
        <image name="ctn" skin="ui/combine/img_qhdi1.png" width={40} height={40} />
        <image name="star" x={20} y={20} width={40} height={40} anchorX={0.5} anchorY={0.5} />
      </box>
    </list>
    <list var="listAttr" x={180} y={326} width={420} height={92} repeatX={1} spaceY={4}>
      <GainingAttribute />
    </list>
    <Text var="labMax" text="已强化到最高等级" width={640} y={452} align="center" />
    <hBox var="boxCost" y={438} centerX={0} space={50} align="middle">
      <box var="boxCostItem" runtime="render.runtime.runtime.ItemCost" width={150} height={50}>
        <Coin name="imgIcon" width={50} height={50} />
        <Text name="labCnt" x={58} height={50} valign="middle" bold />
      </box>
      <CostLine var="boxCostRes" />
    </hBox>
    <SoleButton var="btnIntens" label="强化" />
  </view>
);
