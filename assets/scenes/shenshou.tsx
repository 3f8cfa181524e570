/**
 * A beast before its fan of ten: so many shine as its level has come towards the grade's highest.
 */

import {
  BeastSkill,
  Dot,
  Foot,
  GoldButton,
  GoldText,
  Heading,
  Low,
  Medal,
  Page,
  PaleText,
  Scene,
  Stars,
  Text,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Built on an `hBox`, so icon, name and value are set side by side and the value moves along when
 * the name is longer.
 */
const Attribute = tagFor('render.runtime.runtime.RTshenshouCell', 'hBox');

/**
 * Used three times over: as the scene's edge, as the height of the box that holds beast and fan,
 * and as the line below which the paper's own places begin, the first at 698.
 */
const EDGE = 648;
/** Ten plumes spread over so many degrees, from a point behind its back. */
const PLUMES = 10;
/**
 * A little more than a half circle, so the outermost plumes lean 93 degrees to each side and dip
 * just below the level.
 */
const SPREAD = 186;

/**
 * Each plume is anchored at the middle of its foot and has no place of its own, so all ten turn
 * about the origin of the box. Dividing by `PLUMES - 1` puts the first at -93 and the last at 93
 * degrees, with about 20.7 between neighbours; the fifth and sixth stand at -10.3 and 10.3, so
 * none points straight up. With a single plume this would divide zero by zero. They have no names:
 * only their order, from left to right, tells them apart.
 */
const Fan = () => (
  <box var="boxFan" x={375} y={400} mouseEnabled={false}>
    {Array.from({ length: PLUMES }, (_, at) => (
      <image
        skin="ui/beasts/plume1_off.png"
        anchorX={0.5}
        anchorY={1}
        rotation={(at / (PLUMES - 1) - 0.5) * SPREAD}
      />
    ))}
  </box>
);

/**
 * One entry of `ListAni`. The ring is 92 wide around an icon of 80 and so stands out by 6 on each
 * side. Three entries of 118 with two gaps of 10 take 374 of the list's 380; further ones are
 * reached by scrolling.
 */
const Form = () => (
  <box width={96} height={118} mouseEnabled>
    <image name="icon" x={8} y={4} width={80} height={80} />
    <image name="selectBox" skin="ui/baseImg/ring.png" x={2} y={-2} width={92} height={92} />
    <PaleText name="labName" y={88} width={96} align="center" fontSize={24} bold />
  </box>
);

/**
 * Lays the values out in two columns, filling each row before the next: the remainder picks the
 * column, the whole part the row. For `at` 3 that gives x 252, y 758 and the var `Attr3`. A fifth
 * value would start a third row at y 810, and run into the heading at 822.
 */
const Value = ({ at }: { at: number }) => (
  <Attribute
    var={`Attr${at}`}
    x={28 + (at % 2) * 224}
    y={706 + Math.floor(at / 2) * 52}
    height={40}
    space={8}
    align="middle"
  >
    <image name="icon" width={34} height={34} />
    <Text name="name" fontSize={24} color="#7a5140" />
    <Text name="value" fontSize={26} bold />
  </Attribute>
);

/** A hero who is bound to the form, or a free place. */
const Bound = () => (
  <box runtime="render.runtime.hero.CardBeastCell" width={112} height={112}>
    <image name="ctn" width={112} height={112} />
    <image name="icon" x={7} y={7} width={98} height={98} />
    <image name="ziZhi" x={5} y={5} width={42} height={25} />
    <image name="camp" x={5} y={58} width={26} height={26} />
    <image name="heXin" skin="ui/baseImg/heXin.png" x={80} y={5} width={26} height={26} />
    <PaleText name="level" right={8} y={60} />
    <Stars name="star" centerX={0} y={86} />
    <image name="imgLock" skin="ui/beasts/free.png" width={112} height={112} />
  </box>
);

/**
 * The fan comes before `BeastBox` and so is drawn behind it, both on the middle line at 375. Their
 * box is centred in the scene with a fixed height, so the two keep their distance from each other
 * when the scene grows. The name's ribbon hangs 32 below the edge, half of its height, and reaches
 * 68 past the names on either side, so it widens with them. Five bound heroes take 696 of the
 * list's 702. `btnQuaUp` follows the `Foot` and therefore lies over whatever of it shares that
 * place.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/beasts.jpg" edge={EDGE} grows>
        <box centerX={0} centerY={0} width={750} height={EDGE} mouseThrough>
          <Fan />
          <box var="BeastBox" x={375} y={530} scaleX={0.8} scaleY={0.8} />
        </box>
        <list var="ListAni" x={8} y={112} width={96} height={380} repeatX={1} spaceY={10}>
          <Form />
        </list>
        <image var="imgType" x={668} y={98} />
        <Medal var="btnIsland" sign="island" text="神兽岛" dot="imgTipIsland" x={646} y={296} />
        <list var="listSkill" centerX={0} bottom={40} height={76} repeatY={1} spaceX={15}>
          <BeastSkill />
        </list>
        <box
          var="boxCP"
          runtime="render.runtime.runtime.ScoreBox"
          x={586}
          bottom={45}
          width={148}
          height={42}
        >
          <image skin="ui/baseImg/cost.png" width={148} height={42} />
          <image skin="ui/baseImg/10002.png" x={12} y={6} width={30} height={30} />
          <GoldText name="num" x={46} width={94} height={42} valign="middle" fontSize={26} />
        </box>
        <box centerX={0} bottom={-32} height={64}>
          <image skin="ui/baseImg/ribbon_paper.png" left={-68} right={-68} height={64} />
          <hBox height={56} space={10} align="middle">
            <Text var="labName" fontSize={36} bold color="#b0480c" />
            <Text var="labIns" fontSize={32} bold color="#b0480c" />
            <Text var="labLevel" fontSize={32} bold color="#b0480c" />
          </hBox>
        </box>
      </Scene>
    }
  >
    <Low>
      {[0, 1, 2, 3].map((at) => (
        <Value at={at} />
      ))}
      <Medal var="btnAttr" sign="total" text="总属性" isOnPaper x={472} y={698} />
      <Medal var="btnReborn" sign="reset" text="重生" isOnPaper x={562} y={698} />
      <Medal var="btnIntro" sign="rules" text="规则" isOnPaper x={652} y={698} />
      <Heading text="结缘伙伴" noteVar="labBound" x={24} y={822} />
      <list
        var="listCard"
        x={24}
        y={874}
        width={702}
        height={120}
        repeatY={1}
        spaceX={34}
        hScrollBarSkin=""
      >
        <Bound />
      </list>
      <image var="imgArrow" skin="ui/baseImg/chevron.png" x={722} y={906} />
      <Foot
        costs={['boxCost1', 'boxCost2']}
        jade={{ var: 'btnContact', label: '结缘' }}
        gold={{ var: 'btnLevUp', label: '升级', dot: 'imgTipUp' }}
      />
      <GoldButton
        var="btnQuaUp"
        label="升阶"
        labelSize={34}
        x={326}
        y={1105}
        width={400}
        height={86}
      >
        <Dot var="imgTipQua" x={380} y={-6} />
      </GoldButton>
    </Low>
  </Page>
);
