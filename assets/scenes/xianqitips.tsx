/** An artifact: what it gives at its level, and what can be done with it. */

import {
  Attribute,
  Attributes,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  RichText,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/**
 * Builds a tip sheet: the artifact's head, its attributes, the effect of strengthening, a
 * description and a row of actions. The parts have fixed places one below the other, so a longer
 * text does not push the next part down by itself. This size is shared by the buttons, which keeps
 * them alike in the row.
 */
const size = { width: 104, height: 72, labelSize: 26 };

/**
 * The buttons have no x of their own; placing them is left to BtnBox. Seven of 104 would need 728
 * and the box is 600 wide, so at most five, 520 without gaps, fit in its one row.
 */
export default (
  <view width={TIP_WIDTH} height={560}>
    <TipSheet />
    <ItemHead>
      <TypeAndScore />
      <HelpButton var="btnIntro" x={556} y={14} />
    </ItemHead>
    <TipPart var="boxAttr" title="仙器属性" y={180} height={126}>
      <Attributes var="listAttrs" height={76}>
        <Attribute runtime="render.runtime.abi.AbiC3" />
      </Attributes>
    </TipPart>
    <TipPart var="boxEff" title="强化效果" y={310} height={90}>
      <RichText var="htmlEff" x={32} y={46} width={576} />
    </TipPart>
    <box y={400} width={TIP_WIDTH} height={60}>
      <RichText var="htmlDesc" x={32} y={8} width={576} />
    </box>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={20}
      y={470}
      width={600}
      height={80}
    >
      <JadeButton var="btnOff" label="卸下" {...size} />
      <JadeButton var="btnChange" label="更换" {...size} />
      <JadeButton var="btnResolve" label="熔炼" {...size} />
      <JadeButton var="btnRedo" label="重铸" {...size} />
      <JadeButton var="btnTurn" label="转化" {...size} />
      <GoldButton var="btnIntens" label="强化" {...size} />
      <GoldButton var="btnOn" label="穿戴" {...size} />
    </box>
  </view>
);
