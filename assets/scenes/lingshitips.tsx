/** An ornament of the player's, in his bag or on a hero. */

import {
  Attribute,
  Dot,
  GoldButton,
  HeadStars,
  HelpButton,
  ItemHead,
  JadeButton,
  PaleText,
  RichText,
  TIP_WIDTH,
  TipPart,
  TipSheet,
} from '#pieces';

/** Of a button. */
const CORNER = { right: -8, y: -6 };

/**
 * The parts stand at fixed heights with 10 between them: base attributes 180 to 270, random ones
 * 280 to 410, description 420 to 500, buttons 510 to 590. Nothing here closes a gap, so whoever
 * hides or lengthens a part must move those below it. The buttons have no position of their own
 * inside their box, which has a runtime class. CORNER lets a dot stand out 8 to the right of its
 * button and 6 above it.
 */
export default (
  <view width={TIP_WIDTH} height={700}>
    <TipSheet />
    <ItemHead>
      <HeadStars />
      <PaleText var="labEff" x={430} y={84} width={180} align="right" />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <TipPart var="boxBase" title="基础属性" y={180} height={90}>
      <Attribute var="boxBaseAttr" x={54} y={46} />
    </TipPart>
    <TipPart var="boxRandom" title="随机属性" y={280} height={130}>
      <list
        var="listRandom"
        x={54}
        y={46}
        width={570}
        height={34}
        repeatX={2}
        spaceX={8}
        spaceY={4}
      >
        <Attribute />
      </list>
    </TipPart>
    <box var="boxDesc" y={420} width={TIP_WIDTH} height={80}>
      <RichText var="htmlDesc" x={54} y={8} width={554} fontSize={22} color="#8a6a50" />
    </box>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={60}
      y={510}
      width={520}
      height={80}
    >
      <JadeButton var="btnoff" label="卸下" />
      <JadeButton var="btnresolve" label="分解" />
      <JadeButton var="btnChange" label="更换">
        <Dot var="imgTipChange" {...CORNER} />
      </JadeButton>
      <GoldButton var="btnforge" label="打造">
        <Dot var="imgTipForge" {...CORNER} />
      </GoldButton>
    </box>
  </view>
);
