/**
 * A piece of equipment: what it gives by itself, by its strengthening, its gem and both suits, and
 * what can be done with it.
 */

import {
  Attribute,
  Attributes,
  GemSuit,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  RichText,
  Text,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/** The job stands before the attribute that it gets. */
const JobAttribute = () => (
  <box runtime="render.runtime.abi.AbiC6" width={290} height={36}>
    <image name="tipimg" skin="ui/baseImg/img_shuxingtiao1.png" y={11} />
    <Text name="labType" x={20} height={36} valign="middle" fontSize={22} />
    <Text name="labName" x={58} height={36} valign="middle" fontSize={22} />
    <Text name="labAttr" height={36} valign="middle" fontSize={22} bold />
  </box>
);

/**
 * The name is written to var and not to name, so the page's code reaches the mark directly as a
 * variable. It is hidden until something turns it on. As a child of its button it is placed from
 * the button's corner, 4 above the top, and moves along with it. Unlike other scenes, this one
 * doesn't take its Dot from the shared pieces.
 */
const Dot = ({ name }: { name: string }) => (
  <image var={name} skin="ui/baseImg/tip.png" right={2} y={-4} visible={false} />
);

/**
 * Five of them fit beside each other, above the golden one: of a soul piece with a gem there is
 * much to tell.
 */
const size = { width: 104, height: 72, labelSize: 26 };
/**
 * A golden button fills the whole 600 of the button box, while five small ones take 5 * 104 = 520
 * and leave four gaps of 20. The box is laid out 80 high, enough for one row; a small row with a
 * golden one beneath needs at least 72 + 80 = 152.
 */
const gold = { width: 600, height: 80 };

/**
 * Each section starts where the one before ends: four of 90 from 180 to 540, the gem suit to 580,
 * the suit to 700, the description to 780 and the buttons to 860. A section that is hidden or
 * grows leaves the later ones wrong unless they are moved too. The gem and suit titles are
 * variables to be filled, the other titles are fixed. Both btnSell and btnLordSold read 出售, so
 * they can be told apart by variable alone. For btnLordSoldAll the width of 135 must follow the
 * spread, or its four characters would get 104.
 */
export default (
  <view width={TIP_WIDTH} height={940}>
    <TipSheet />
    <ItemHead>
      <TypeAndScore />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <TipPart var="boxBaseAttr" title="基础属性" y={180} height={90}>
      <Attributes var="listBaseAttr">
        <Attribute runtime="render.runtime.abi.AbiC3">
          <Text name="soul" height={36} valign="middle" fontSize={22} color="#29794f" />
        </Attribute>
      </Attributes>
    </TipPart>
    <TipPart var="BoxJobAttr" title="职业属性" y={270} height={90}>
      <Attributes var="ListJobAttr">
        <JobAttribute />
      </Attributes>
    </TipPart>
    <TipPart var="boxQhAttr" title="强化属性" y={360} height={90}>
      <Attributes var="listQiangHua">
        <Attribute runtime="render.runtime.abi.AbiC3" />
      </Attributes>
    </TipPart>
    <TipPart var="boxGemAttr" titleVar="labGemName" y={450} height={90}>
      <Attributes var="listGemAttr">
        <Attribute runtime="render.runtime.abi.AbiC3" />
      </Attributes>
    </TipPart>
    <box var="boxBsTz" y={540} width={TIP_WIDTH} height={40}>
      <image skin="ui/baseImg/img_shuxingtiao2.png" x={32} y={11} />
      <Text var="bsTzName" x={54} height={36} valign="middle" fontSize={22} />
      <GemSuit x={202} />
    </box>
    <TipPart var="boxSuit" titleVar="labSuit" y={580} height={120}>
      <list var="listSuitAttr" x={32} y={48} width={576} height={24} repeatX={1} spaceY={6}>
        <box width={576} height={24}>
          <image name="dot" skin="ui/baseImg/img_shuxingtiao1.png" y={6} />
          <Text name="labName" x={22} height={24} valign="middle" fontSize={22} />
          <Text name="labAttr" x={250} height={24} valign="middle" fontSize={22} />
          <Text name="labAttr1" x={400} height={24} valign="middle" fontSize={22} bold />
        </box>
      </list>
    </TipPart>
    <box var="boxDesc" y={700} width={TIP_WIDTH} height={80}>
      <RichText var="htmlDesc2" x={32} y={8} width={576} />
    </box>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={20}
      y={780}
      width={600}
      height={80}
    >
      <JadeButton var="btnCom" label="合成" {...size} />
      <JadeButton var="btnSell" label="出售" {...size} />
      <JadeButton var="btnOff" label="卸下" left={0} {...size} />
      <JadeButton var="btnChange" label="更换" {...size}>
        <Dot name="changeTip" />
      </JadeButton>
      <JadeButton var="btnReInten" label="重置" {...size} />
      <JadeButton var="btnBreak" label="突破" {...size} />
      <JadeButton var="btnInlay" label="镶嵌" {...size}>
        <Dot name="imgTipInlay" />
      </JadeButton>
      <GoldButton var="btnQiangHua" label="强化" {...gold} />
      <GoldButton var="btnOn" label="穿戴" {...gold} />
      <JadeButton var="btnLordSold" label="出售" {...size} />
      <JadeButton var="btnLordSoldAll" label="全部出售" {...size} width={135} />
    </box>
  </view>
);
