/**
 * A gem: what it gives by itself, by its refining and with its partner, and what can be done with
 * it.
 */

import {
  Attribute,
  Dot,
  GemSuit,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/**
 * Four buttons of this width take 544 of the 584 in their box, which leaves 40 for three gaps. A
 * fifth would not fit.
 */
const size = { width: 136, height: 72, labelSize: 26 };

/**
 * A single line of two attributes: 270 + 10 + 270 = 550 fits into 560. With repeatY at 1, a third
 * would not get a line of its own.
 */
const Attributes = ({ var: name }: { var: string }) => (
  <list var={name} x={54} y={46} width={560} height={36} repeatX={2} repeatY={1} spaceX={10}>
    <Attribute width={270} />
  </list>
);

/**
 * The parts follow each other at 180, 270 and 360, each 90 high, and the buttons start at 460.
 * These places are fixed, so hiding a part leaves a gap unless what is below it is moved up.
 * btnOff alone is given a left; the other three get no place here, as they lie in a box with a
 * runtime of its own.
 */
export default (
  <view width={TIP_WIDTH} height={690}>
    <TipSheet />
    <ItemHead>
      <TypeAndScore />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <TipPart var="boxBaseAttr" title="基础属性" y={180} height={90}>
      <Attributes var="listBaseAttr" />
    </TipPart>
    <TipPart var="boxSpecialAttr" title="神炼属性" y={270} height={90}>
      <Attributes var="listSpecialAttr" />
    </TipPart>
    <TipPart var="boxBsTz" titleVar="bsTzName" y={360} height={90}>
      <image skin="ui/baseImg/img_shuxingtiao2.png" x={54} y={57} />
      <GemSuit x={76} y={46} />
    </TipPart>
    <box var="boxBtn" y={460} width={TIP_WIDTH} height={176}>
      <box var="Btns" runtime="render.runtime.runtime.BtnBox" x={28} y={6} width={584} height={72}>
        <JadeButton var="btnOff" label="卸下" left={0} {...size} />
        <JadeButton var="btnChange" label="更换" {...size} />
        <JadeButton var="btnBreak" label="分解" {...size} />
        <JadeButton var="btnMark" label="神炼" {...size}>
          <Dot var="imgTipMark" x={116} y={-8} />
        </JadeButton>
      </box>
      <GoldButton var="btnUp" label="合成" x={28} y={92} width={584} height={80}>
        <Dot var="imgTipUp" x={560} y={-8} />
      </GoldButton>
    </box>
  </view>
);
