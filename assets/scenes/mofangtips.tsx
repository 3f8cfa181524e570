/** A cube: what it gives, its skill, and what can be done with it. */

import {
  Attribute,
  Divider,
  Dot,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  PaleText,
  RichText,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/**
 * Lays out a tip of fixed size from top to bottom: the head, the attributes in two columns, the
 * skill with its texts, and the buttons. The constants here keep both button columns and their
 * dots in line across the rows. BtnBox1 and BtnBox2 share y 515, so one covers the other if both
 * are visible.
 */
const size = { width: 280, height: 76, labelSize: 28 };
/**
 * Two buttons of 280 stand at 30 to 310 and 330 to 610, and the single wide one, 580 from LEFT,
 * ends at 610 too.
 */
const [LEFT, RIGHT] = [30, 330];
/**
 * The dot starts 18 before the right edge, 280 - 262; the wide button needs its own x, 562, for
 * the same 18.
 */
const DOT = { x: 262, y: -6 };

/**
 * The width after the spread of size wins over the 280 in it, so that order has to stay.
 */
export default (
  <view width={TIP_WIDTH} height={704}>
    <TipSheet />
    <ItemHead>
      <PaleText var="levlab" x={44} y={84} width={104} align="right" fontSize={24} bold />
      <TypeAndScore x={330} />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <box var="boxAttr" y={180} width={TIP_WIDTH} height={100}>
      <list
        var="listWuJiang"
        x={34}
        y={8}
        width={590}
        height={84}
        repeatX={2}
        spaceX={10}
        spaceY={6}
      >
        <Attribute />
      </list>
    </box>
    <TipPart var="SkillBox" titleVar="SkillName" y={284} height={180}>
      <RichText var="skillDesc" x={34} y={48} width={572} />
      <Divider var="lineimg" x={34} y={110} width={572} />
      <RichText var="Desc" x={34} y={130} width={572} />
    </TipPart>
    <box var="BtnBox1" y={515} width={TIP_WIDTH} height={84}>
      <JadeButton var="btnChange" label="更换" x={LEFT} {...size} width={580}>
        <Dot var="imgTipChange" x={562} y={-6} />
      </JadeButton>
    </box>
    <box var="BtnBox2" y={515} width={TIP_WIDTH} height={84}>
      <JadeButton var="btnResolve" label="分解" x={LEFT} {...size} />
      <JadeButton var="btnReset" label="重置" x={RIGHT} {...size} />
    </box>
    <box var="BtnBox" y={599} width={TIP_WIDTH} height={84}>
      <JadeButton var="btnUpGrade" label="升阶" x={LEFT} {...size}>
        <Dot var="imgTipOrder" {...DOT} />
      </JadeButton>
      <GoldButton var="btnUpLev" label="强化" x={RIGHT} {...size}>
        <Dot var="imgTipUp" {...DOT} />
      </GoldButton>
    </box>
  </view>
);
