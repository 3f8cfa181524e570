/** An inscription, and what can be done with it. */

import {
  Attribute,
  GoldButton,
  ItemHead,
  JadeButton,
  RichText,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/**
 * A tip sheet with the head, the attributes, the skill and a row of buttons, stacked by fixed
 * heights: the attributes end at 270, where the skill begins, and that ends at 380, 10 above the
 * buttons. The buttons have no x of their own, and at 180 each the four would need 720 of the
 * box's 620.
 */
export default (
  <view width={TIP_WIDTH} height={560}>
    <TipSheet />
    <ItemHead>
      <TypeAndScore />
    </ItemHead>
    <TipPart var="boxAttr" title="基础属性" y={180} height={90}>
      <list var="listAttr" x={54} y={46} width={560} height={36} repeatX={2} repeatY={1}>
        <Attribute width={270} />
      </list>
    </TipPart>
    <TipPart var="boxSkill" title="技能" y={270} height={110}>
      <RichText var="htmlSkill" x={54} y={48} width={540} />
    </TipPart>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={10}
      y={390}
      width={620}
      height={76}
    >
      <JadeButton var="btnDrop" label="卸下" width={180} height={72} />
      <JadeButton var="btnTake" label="更换" width={180} height={72} />
      <JadeButton var="btnAct" label="分解" width={180} height={72} />
      <GoldButton var="btnUP" label="升级" width={180} height={72} />
    </box>
  </view>
);
