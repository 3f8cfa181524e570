/**
 * The free tens: four lanterns, each with ten heroes in it, of whom the player takes one along in
 * every round.
 */

import {
  Backdrop,
  BrushText,
  ClearOfHost,
  CloseButton,
  Dot,
  fullScreen,
  GoldButton,
  GoldText,
  Low,
  PaleText,
  Stars,
} from '#pieces';
import type { Course } from '#scene/elements';

/**
 * A course of keys for each property that moves, such as alpha or rotation.
 */
type Motion = Record<string, Course>;

/**
 * From the middle of one reward to the middle of the next: a cell of 74 and a gap of 41. The bar
 * is four steps long, 460, and the list holds five cells, 4 × 115 + 74 = 534, so a quarter of the
 * bar leads from one reward to the next.
 */
const STEP = 115;
/**
 * Where the bar begins, which is the middle of the first cell: 143 + 37 = 180. The 143 is written
 * out at the list and at imgPreview, so both have to be changed along with this.
 */
const FIRST = 180;
/** Where the beams hang, and the height of a lantern with its button. */
const BEAMS = [280, 722];

/**
 * The order counts: the place in this array decides where a lantern hangs and which number its
 * parts bear. `element` is part of two file names, lamp_water.png and seal_water.png, and `dot` is
 * the name of the dot on the button.
 */
const lanterns = [
  { element: 'water', sign: '水', number: '壹', dot: 'imgTipWater' },
  { element: 'wind', sign: '风', number: '贰', dot: 'imgTipWind' },
  { element: 'fire', sign: '火', number: '叁', dot: 'imgTipFire' },
  { element: 'thunder', sign: '雷', number: '肆', dot: 'imgTipThunder' },
];

/** The lanterns hang in the wind, two to one side and two to the other. */
const swing = (way: number): Motion => ({
  rotation: { 0: -way, 36: [way, 'quadInOut'], 72: [-way, 'quadInOut'] },
});
/**
 * Fades in everything inside the middle box, while the backdrop and the low bar stand there from
 * the start.
 */
const appear: Motion = { alpha: { 0: 0, 8: 1 } };

/** The best of those who wait in a lantern. */
const Best = ({ name }: { name: string }) => (
  <box
    var={name}
    runtime="render.runtime.runtime.CardGridshilian"
    x={42}
    y={64}
    width={240}
    height={264}
  >
    <image name="icon" x={-12} y={-27} width={264} height={264} />
    <Stars name="star" centerX={0} y={190} />
    <image skin="ui/baseImg/pill.png" x={10} y={224} width={220} height={40} />
    <image name="team" x={18} y={229} width={30} height={30} />
    <PaleText name="labName" x={54} y={224} height={40} valign="middle" fontSize={25} bold />
    <PaleText name="level" right={22} y={224} height={40} valign="middle" />
  </box>
);

/**
 * Counts from 0, but the names it gives count from 1: at 0 makes lantern1, num1, Card1 and btn1.
 * The button is a sibling of the lantern, not a child, so it stays still while the lantern swings.
 * `at % 3` gives 0 and 3 one way and 1 and 2 the other, so lanterns across the diagonal move
 * together.
 */
const Lantern = ({ at }: { at: number }) => {
  const { element, sign, number, dot } = lanterns[at]!;
  // The middle of the lantern, since anchorX is 0.5: the left one reaches from 34 to 358, the
  // right one from 392 to 716.
  const x = at % 2 ? 554 : 196;
  // The first two hang from the upper beam, at 298, the others from the lower, at 740. A beam is
  // 28 high, so the lantern's top overlaps it by 10 and no gap shows.
  const top = BEAMS[at < 2 ? 0 : 1]! + 18;
  // Centred below the lantern by half its width, 108, and overlapping the lantern's foot by 6. In
  // the upper row it ends at 298 + 344 + 72 = 714, just above the lower beam at 722; a taller
  // button would run into it.
  const button = { x: x - 108, y: top + 344, width: 216, height: 72 };
  return (
    <>
      <box
        var={`lantern${at + 1}`}
        x={x}
        y={top}
        width={324}
        height={350}
        anchorX={0.5}
        mouseEnabled
        ani1={swing(at % 3 ? 0.8 : -0.8)}
      >
        <image skin={`ui/timedSummons/lamp_${element}.png`} width={324} height={350} />
        <BrushText
          var={`num${at + 1}`}
          text={number}
          y={96}
          width={324}
          align="center"
          fontSize={150}
          color="#5a1c44"
          strokeColor="#fff8ec"
          stroke={8}
        />
        <Best name={`Card${at + 1}`} />
        <image skin={`ui/timedSummons/seal_${element}.png`} x={22} y={44} />
        <PaleText
          text={sign}
          x={22}
          y={44}
          width={56}
          height={52}
          align="center"
          valign="middle"
          fontSize={26}
          bold
        />
      </box>
      <GoldButton var={`btn${at + 1}`} {...button}>
        <Dot var={dot} x={196} y={-6} />
      </GoldButton>
    </>
  );
};

/**
 * Reaches 400 beyond the 750 on either side, so its ends stay out of sight on a wider screen.
 */
const Beam = ({ y }: { y: number }) => (
  <image skin="ui/timedSummons/beam.png" x={-400} y={y} width={1550} height={28} />
);

/**
 * The order of drawing matters: the rewards lie over the bar, and the lanterns over the beams. The
 * hBoxes line up the fixed words around takeaFew and rounds, so a longer number pushes its
 * neighbours along instead of covering them. condition and labChoose take up the same strip at
 * 1236; showing both at once would lay one text over the other.
 */
export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/freeTens.jpg" mouseEnabled />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough ani2={appear}>
      <BrushText
        text="自选十连"
        x={28}
        y={24}
        fontSize={84}
        color="#ffe59e"
        stroke={12}
        strokeColor="#5a1220"
      />
      <box x={506} y={52} width={220} height={56}>
        <ClearOfHost y={70} />
        <image skin="ui/baseImg/pill.png" width={220} height={56} />
        <hBox centerX={0} height={54} space={8} align="middle">
          <PaleText text="往后还有" fontSize={25} />
          <GoldText var="takeaFew" fontSize={34} />
          <PaleText text="抽" fontSize={25} />
        </hBox>
      </box>
      <hBox x={40} y={200} height={44} space={4} align="middle">
        <PaleText text="第" fontSize={28} bold />
        <GoldText var="rounds" fontSize={32} />
        <PaleText text="轮" fontSize={28} bold />
      </hBox>
      <progressBar
        var="proRwd"
        skin="ui/baseImg/bar.png"
        x={FIRST}
        y={214}
        width={4 * STEP}
        height={16}
      />
      <box var="imgPreview" x={143} y={185} width={74} height={74}>
        <image skin="ui/timedSummons/present.png" x={-20} y={-16} />
      </box>
      <list var="listRwd" x={143} y={185} width={4 * STEP + 74} height={74} spaceX={STEP - 74}>
        <box width={74} height={74}>
          <image name="icon" width={74} height={74} />
          <PaleText
            name="num"
            width={74}
            height={70}
            align="center"
            valign="middle"
            fontSize={32}
            bold
          />
        </box>
      </list>
      {BEAMS.map((y) => (
        <Beam y={y} />
      ))}
      {lanterns.map((_, at) => (
        <Lantern at={at} />
      ))}
    </box>
    <Low>
      <box var="condition" x={20} y={1236} width={530} height={80}>
        <image skin="ui/baseImg/dark.png" width={530} height={80} />
        <image skin="ui/baseImg/img_suo.png" x={18} y={18} width={44} height={44} />
        <hBox x={76} y={0} height={76} space={2} align="middle">
          <PaleText var="term1" fontSize={25} bold />
          <PaleText var="limit" fontSize={25} />
          <PaleText var="term2" fontSize={25} bold />
          <PaleText text="，选一份带走" fontSize={25} />
        </hBox>
      </box>
      <PaleText
        var="labChoose"
        text="四盏灯里，选一份带走"
        x={40}
        y={1236}
        height={80}
        valign="middle"
        fontSize={28}
      />
      <CloseButton var="closebtn" x={654} y={1237} width={78} height={78} />
    </Low>
  </view>
);
