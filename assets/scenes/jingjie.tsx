/**
 * The realm: floors of lanterns below the rock on which one sits in silence, and the pages on which
 * they are lit.
 */

import {
  BrushText,
  CloseButton,
  Dot,
  GoldButton,
  GoldText,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  RichText,
  Row,
  Scene,
  Text,
} from '#pieces';
import { bob } from './pieces/motions';

/**
 * Lower edge of the scene. It also turns MOON into the share that focus expects, 172 / 1068 or
 * about 0.16, so that the focus stays on the moon if the edge is moved.
 */
const EDGE = 1068;
/** The sitter's moon. */
const MOON = 172;
/**
 * Size of a lantern's picture, both in the list and in the tip. The icon sits at 29, 22 within it;
 * the tip's lantern is at 14, 24, hence its icon at 43, 46. Change the size and both icons need
 * new places.
 */
const LAMP = { width: 104, height: 92 };

/**
 * A cell of a floor's list, filled by its runtime class through the names. The text starts at 92,
 * right below the picture, and ends with the cell at 130. The icon is centred across: 29 + 46 + 29
 * = 104.
 */
const Lamp = () => (
  <box runtime="render.runtime.jingjie.RTJingJieTFItemCell" width={104} height={130} mouseEnabled>
    <image name="lamp" {...LAMP} />
    <image name="icon" x={29} y={22} width={46} height={46} />
    <PaleText name="tianFuText" y={92} width={104} align="center" fontSize={24} bold />
    <Dot name="tip" x={72} y={0} />
  </box>
);

/**
 * A cell that holds a list of its own, so filling the floors means filling listTianFu in each one.
 * Five lanterns fit, 5 * 104 + 4 * 20 = 600 of 602. cengText is laid over the sign and must come
 * after it to be seen.
 */
const Floor = () => (
  <box width={714} height={158}>
    <image skin="ui/jingjie/rod.png" width={710} />
    <image name="sign" skin="ui/jingjie/sign.png" x={6} y={8} />
    <Text name="cengText" x={6} y={44} width={84} height={60} align="center" valign="middle" bold />
    <list name="listTianFu" x={112} y={12} width={602} height={140} repeatY={1} spaceX={20}>
      <Lamp />
    </list>
  </box>
);

/**
 * The lock and the sign of change are both part of each cell, and it falls to the code behind to
 * show what suits the skill's state. The text is wider than the icon by 20 on either side, so it
 * stays centred: -20 + 64 = 44, half of 88.
 */
const Skill = () => (
  <box runtime="render.runtime.jingjie.RTJingJieSkillCell" width={88} height={124} mouseEnabled>
    <image name="imgSkill" width={88} height={88} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={22} y={20} width={44} height={44} />
    <image name="shuaxin" skin="ui/jingjie/change.png" x={56} y={56} />
    <PaleText name="disableText" x={-20} y={94} width={128} align="center" fontSize={23} />
  </box>
);

/** Tells what a lantern would give that can't be lit yet. */
const Tip = () => (
  <>
    <box var="tfTipBg" width={440} height={136} visible={false} zOrder={2} mouseEnabled>
      <Row kind="light" width={440} height={136} />
      <image skin="ui/jingjie/lamp_shut.png" x={14} y={24} {...LAMP} />
      <image var="tfIcon" x={43} y={46} width={46} height={46} />
      <Text var="labAtr" x={132} y={26} fontSize={27} bold />
      <RichText var="htmlDesc" x={132} y={70} width={290} fontSize={22} />
      <CloseButton var="tipCloseBtn" x={392} y={-24} width={72} height={72} />
    </box>
    <image
      var="zhao"
      skin="ui/jingjie/point.png"
      anchorX={0.5}
      anchorY={0.5}
      visible={false}
      zOrder={3}
    />
  </>
);

/**
 * The list of floors is held by top and bottom, so it takes up the height a longer screen adds,
 * while the skills keep their place above it. Five skills fill their list exactly: 5 * 88 + 4 * 37
 * = 588. imgPrev is mirrored around its left edge and so reaches leftwards from 62, as far from
 * the middle at 375 as imgNext at 688. The tip comes last and has a zOrder, which keeps it over
 * the lists; the code behind gives it its place. btnUsed and useBtn share one spot, so one of them
 * is to be shown.
 */
export default (
  <Page
    bar={false}
    strip={false}
    scene={
      <Scene skin="ui/bgs/realm.jpg" edge={EDGE} top={0} focus={MOON / EDGE} grows>
        <BrushText text="境界" x={36} y={36} fontSize={52} />
        <hBox x={36} y={92} height={92} space={14} align="middle">
          <GoldText var="level" fontSize={76} />
          <scaleButton var="addBtn" skin="ui/baseImg/btn_add.png" width={72} height={72}>
            <Dot var="imgTipAdd" x={48} y={-4} />
          </scaleButton>
        </hBox>
        <Medals side="right" top={0}>
          <Medal var="btnRule" sign="rules" text="规则" />
          <Medal var="btnIntro" sign="total" text="属性" />
        </Medals>

        <list
          var="listJiNeng"
          x={82}
          y={348}
          width={588}
          height={128}
          repeatY={1}
          spaceX={37}
          hScrollBarSkin=""
        >
          <Skill />
        </list>
        <image var="imgPrev" skin="ui/baseImg/chevron.png" x={62} y={374} scaleX={-1} />
        <image var="imgNext" skin="ui/baseImg/chevron.png" x={688} y={374} />

        <list
          var="listTianFuAll"
          x={20}
          top={490}
          bottom={72}
          width={714}
          repeatX={1}
          spaceY={12}
          vScrollBarSkin=""
        >
          <Floor />
        </list>
        <box x={664} bottom={10} width={40} height={44}>
          <image
            var="imgTipDown"
            skin="ui/baseImg/arrow_down.png"
            width={40}
            height={40}
            ani1={bob(0)}
          />
        </box>
        <list
          var="listPoint"
          x={24}
          bottom={-2}
          width={620}
          height={60}
          repeatY={1}
          spaceX={8}
          hScrollBarSkin=""
        >
          <box width={88} height={60} mouseEnabled>
            <image skin="ui/baseImg/yeqian2.png" y={6} width={88} height={54} />
            <image name="selectBox" skin="ui/baseImg/yeqian.png" width={88} height={60} />
            <image name="imgPage" centerX={0} y={9} height={42} />
          </box>
        </list>
        <Tip />
      </Scene>
    }
  >
    <Low>
      <hBox x={36} y={1096} height={72} space={10} align="middle">
        <Text var="fangAnText" fontSize={34} bold />
        <scaleButton var="editPlanName" skin="ui/jingjie/rename.png" width={72} height={72} />
      </hBox>
      <Text
        text="境界点"
        x={486}
        y={1118}
        width={100}
        align="right"
        fontSize={25}
        color="#7a5140"
      />
      <Text var="jjdText" x={590} y={1110} width={124} align="right" fontSize={34} bold />
      <scaleButton var="resetBtn" skin="ui/jingjie/reset.png" x={20} y={1236} />
      <GoldButton
        var="btnUsed"
        label="使用中"
        disabled
        x={196}
        y={1236}
        width={354}
        height={80}
        labelSize={34}
      />
      <scaleButton var="useBtn" skin="ui/jingjie/use.png" x={196} y={1236}>
        <Dot var="imgTipUse" x={324} y={-8} />
      </scaleButton>
      <CloseButton x={654} y={1237} />
    </Low>
  </Page>
);
