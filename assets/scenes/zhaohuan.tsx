/**
 * Where heroes are called: the hostess draws a circle on her great lantern, and somebody's shadow
 * waits in it.
 */

import {
  Backdrop,
  Bubble,
  Coin,
  Dot,
  EdgeTabs,
  GoldButton,
  GoldText,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  Text,
  Tick,
  TopBar,
} from '#pieces';
import type { Course } from '#scene/elements';

/**
 * Sets the lantern hall over a sheet with the buttons for one, ten or a hundred summons. Three
 * motions share one timeline with two entries, 0 for a call and 150 for the return to the hall:
 * the circle turns, the lantern swells and fades, and a night picture takes its place. Since they
 * run side by side, their keys have to be changed together. LANTERN places both the lantern and
 * the box for effects on it, and EDGE ties whatever stands at the foot of the picture to the
 * sheet.
 */
type Motion = Record<string, Course>;

/** The middle of the lantern's paper. */
const LANTERN = { x: 270, y: 418 };
/** Where the picture ends and the sheet begins. */
const EDGE = 884;

/** From 0 a hero is called; from 150 on the hall comes in. */
const flare: Motion = {
  scaleX: {
    0: 1,
    8: 1,
    13: [0.94, 'quadOut'],
    20: [1.3, 'cubicIn'],
    150: 0.96,
    156: [1, 'backOut'],
  },
  scaleY: {
    0: 1,
    8: 1,
    13: [0.94, 'quadOut'],
    20: [1.3, 'cubicIn'],
    150: 0.96,
    156: [1, 'backOut'],
  },
  alpha: { 0: 1, 16: 1, 24: 0, 150: 1 },
};
/**
 * One full turn, done by 8, just when flare stops holding the lantern still and lets it shrink.
 * The circle is a child of imgPaper, so flare's scale and fade come on top of its own: it needs no
 * alpha here. The keys at 150 put it back upright and at its own size.
 */
const circle: Motion = {
  rotation: { 0: 0, 8: [360, 'cubicOut'], 150: 0 },
  scaleX: { 0: 1, 8: [1.06, 'quadOut'], 150: 1 },
  scaleY: { 0: 1, 8: [1.06, 'quadOut'], 150: 1 },
};
/**
 * The second 0 at 14 holds the picture back until the lantern begins to go. The lantern fades from
 * 16 to 24 and this rises from 14 to 26, so one dissolves into the other. The picture it moves has
 * the mouse switched off, or it would take taps even while it can't be seen.
 */
const night: Motion = { alpha: { 0: 0, 14: 0, 26: 1, 150: 0 } };

/** What a summon costs; its icon tells more about it. */
const Cost = ({ times, x }: { times: 1 | 10; x: number }) => (
  <hBox var={`boxCost${times}`} x={x} y={952} height={48} anchorX={0.5} space={10} align="middle">
    <Coin var={`imgWealth${times}`} width={46} height={46} mouseEnabled />
    <Text var={`labWealth${times}`} fontSize={32} bold />
  </hBox>
);

/**
 * Both notes sit at y 1100, below the buttons, and differ in their fields, their place and whether
 * a fixed ending follows.
 */
interface NoteProps {
  /** Fields of the view for the line and for what changes in it. */
  line: string;
  name: string;
  /**
   * Fixed words behind the changing text, such as those after the time until a free summon. Left
   * out, no second text is made, and the field has to hold the whole line.
   */
  after?: string;
  /**
   * The middle of the note, not its left side, so it stays under its button however long the text
   * grows: 26 + 280 / 2 = 166 and 326 + 400 / 2 = 526.
   */
  x: number;
}

/** A small line below a button, with what changes in it. */
const Note = ({ line, name, after, x }: NoteProps) => (
  <hBox var={line} x={x} y={1100} height={32} anchorX={0.5} space={8} align="middle">
    <Text var={name} fontSize={23} color="#7a5140" />
    {!!after && <Text text={after} fontSize={23} color="#7a5140" />}
  </hBox>
);

/**
 * A tick box whose name becomes its field in the view. Three of them stand 248 apart at a width of
 * 220, so the last ends at 750, the full width of the sheet.
 */
const Option = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <Tick var={name} label={text} labelSize={23} x={x} y={1142} width={220} height={68} />
);

/**
 * The inner box is EDGE high and fixed to the bottom of the scene, so y 884 in it is the edge of
 * the sheet; the ribbon at EDGE - 34 hangs 26 over it. The shadow and circle are centred on the
 * origin of imgPaper, so flare scales them about their middle. boxEffPaper has the same place but
 * lies outside, and keeps its size and alpha while the lantern fades. On the sheet labFree shares
 * its spot with the cost of one summon, and btnCrazy covers btn10 exactly, so visibility decides
 * which of each pair is seen.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/summonHall.jpg" edge={EDGE} top={0} grows>
        <box bottom={0} width={750} height={EDGE} mouseThrough>
          <box var="imgPaper" {...LANTERN} ani1={flare}>
            <image skin="ui/zhaohuan/lantern.png" x={-210} y={-275} scaleX={1.05} scaleY={1.05} />
            <image var="imgShadow" x={-112} y={-116} width={224} height={224} alpha={0.72} />
            <image
              skin="ui/zhaohuan/circle.png"
              width={276}
              height={276}
              anchorX={0.5}
              anchorY={0.5}
              ani1={circle}
            />
          </box>
          <box var="boxModel" x={594} y={EDGE} scaleX={-1} />
          <box var="boxEffPaper" {...LANTERN} />
          <box var="imgWords" visible={false}>
            <Bubble var="htmlDesc2" tail="right" x={28} y={700} width={276} />
          </box>
          <EdgeTabs
            var="tabSummon"
            space={8}
            tabs={[
              { text: '友情召唤', dot: 'imgTipBase' },
              { text: '普通召唤', dot: 'imgTipFriend' },
              { text: '高级召唤', dot: 'imgTipAdv' },
            ]}
          />
          <box var="boxCheat" x={492} y={EDGE - 34} width={246} height={60}>
            <image skin="ui/baseImg/ribbon.png" width={246} height={60} />
            <hBox centerX={0} y={8} height={36} space={6} align="middle">
              <GoldText var="labLev" fontSize={30} />
              <PaleText text="次内必得5星" />
            </hBox>
          </box>
        </box>
        <Medals side="left">
          <box var="GiftBox" width={96} height={138} mouseThrough>
            <Medal var="BtnGift" sign="packs" textVar="TermLab" dot="GiftTip" />
            <PaleText var="PlanLab" x={-12} y={106} width={120} align="center" fontSize={24} bold />
          </box>
          <Medal
            var="btnIntergral"
            sign="pointSummon"
            textVar="labProcess"
            ring="imgPro"
            dot="imgTipInter"
          />
          <Medal var="btnHades" sign="hundred" text="百抽礼" dot="imgTipHades" />
        </Medals>
        <Medals side="right">
          <Medal var="btnIntro" sign="chances" text="概率" />
          <box var="imgfake" width={96} height={40}>
            <PaleText var="labFakeTime" width={96} align="center" />
          </box>
        </Medals>
      </Scene>
    }
    cover={
      <Backdrop var="imgNight" skin="ui/bgs/summonTable.jpg" mouseEnabled={false} ani1={night} />
    }
  >
    <Low>
      <Cost times={1} x={166} />
      <Text
        var="labFree"
        text="免费"
        x={166}
        y={956}
        anchorX={0.5}
        fontSize={32}
        color="#1c6b40"
        bold
      />
      <Cost times={10} x={526} />
      <JadeButton var="btn1" label="召唤一次" x={26} y={1008} width={280} height={78}>
        <Dot var="imgTipFree" x={260} y={-6} />
        <Dot var="imgtipbase" x={260} y={-6} />
      </JadeButton>
      <GoldButton
        var="btn10"
        label="召唤十次"
        labelSize={34}
        x={326}
        y={1002}
        width={400}
        height={86}
      >
        <Dot var="imgtipten" x={380} y={-6} />
        <Dot var="imgtipbaseten" x={380} y={-6} />
      </GoldButton>
      <GoldButton
        var="btnCrazy"
        label="召唤百次"
        labelSize={34}
        x={326}
        y={1002}
        width={400}
        height={86}
      />
      <Note line="boxTipFree" name="labTipFree" after="后免费" x={166} />
      <Note line="boxTip" name="labTip" x={526} />
      <Option name="checkSkip" text="跳过动画" x={34} />
      <Option name="checkBack" text="自动献祭" x={282} />
      <Option name="checkCrazy" text="连续召唤" x={530} />
    </Low>
    <TopBar var="headbox" />
  </Page>
);
