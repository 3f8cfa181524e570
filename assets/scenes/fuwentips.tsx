/** An amulet: what it gives, its skills, and what can be done with it. */

import {
  Attribute,
  Attributes,
  Dot,
  FoldedSkill,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  PaleText,
  RichText,
  Text,
  TIP_WIDTH,
  TipPart,
  TipSheet,
} from '#pieces';

/**
 * Stacks a sheet of head, attributes, skills, a line of rich text and the buttons, each part at a
 * fixed height. This size is shared by the six buttons so that they fit their box in two rows of
 * three: 3 × 186 leaves 42 of 600 for two gaps, and 2 × 76 leaves 22 of 174 for one.
 */
const size = { width: 186, height: 76, labelSize: 28 };

/**
 * The buttons have no x or y of their own. Their places have to come from the box's runtime class,
 * without which they would lie on top of one another. The skills' title comes through a var,
 * unlike the fixed one of the attributes.
 */
export default (
  <view width={TIP_WIDTH} height={800}>
    <TipSheet />
    <ItemHead>
      <PaleText var="labType" x={176} y={84} />
      <PaleText var="LimitDesc" x={232} y={84} />
      <PaleText var="labCPName" x={430} y={84} />
      <PaleText var="labCP" x={484} y={80} fontSize={28} bold color="#ffe59e" />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <TipPart var="boxAttr" title="属性" y={180} height={126}>
      <Attributes var="listAttr" height={76}>
        <Attribute />
      </Attributes>
    </TipPart>
    <TipPart var="boxSkill" titleVar="labSkillType" y={310} height={240}>
      <scaleButton var="btnSkill" x={470} y={-16} width={150} height={72}>
        <Text text="全部技能" x={10} y={24} color="#7a4c17" fontSize={23} bold />
        <image skin="ui/baseImg/arrow.png" x={114} y={25} width={24} height={24} />
      </scaleButton>
      <FoldedSkill var="skill0" x={32} y={50} />
      <FoldedSkill var="skill1" x={32} y={144} />
    </TipPart>
    <box y={560} width={TIP_WIDTH} height={56}>
      <RichText var="htmlDesc2" x={32} y={8} width={576} align="center" />
    </box>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={20}
      y={620}
      width={600}
      height={174}
    >
      <JadeButton var="btnResolve" label="分解" {...size} />
      <JadeButton var="btnRoll" label="重铸" {...size} />
      <JadeButton var="btnCuiLian" label="进阶" {...size} />
      <JadeButton var="btnCom" label="突破" {...size} />
      <GoldButton var="btnMelt" label="强化" {...size} />
      <GoldButton var="btnAct" label="佩戴" {...size}>
        <Dot var="useTip" x={166} y={-6} />
      </GoldButton>
    </box>
  </view>
);
