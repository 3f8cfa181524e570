/** The street of the neon market: a customer at the counter, what it is about, and three prices. */

import {
  BAR,
  BEYOND,
  Bubble,
  GoldButton,
  JadeButton,
  Low,
  Medal,
  NeonCoin,
  NeonTitle,
  Nothing,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
  TimeLeft,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Plays the street on one stage with three layers: the bare counter with its wares, the deal with
 * a customer, and the stones to choose from. Each layer brings its own counter, so showing one and
 * hiding the others is enough to change the scene. Below the stage the three prices and the
 * cutting of a stone share one place in the same way, and the foot with strength and medals stays
 * under both. The ring of each price is a runtime class put on a box.
 */
const FillRing = tagFor('render.runtime.runtime.FillRing', 'box');

/**
 * Where the street ends and the paper begins. The layers are as high as this and their parent
 * holds to the bottom of the scene, so their coordinates stay true to the edge when the scene
 * grows.
 */
const EDGE = 758;
/**
 * Top of the counter for the bare street and the deal. The thing on offer ends at 468 + 130 = 598,
 * 12 below it, and so seems to lie on the counter.
 */
const COUNTER = 586;
/**
 * The counter begins 108 higher here, because the stones are taller: their list runs from 527 to
 * 737 and must stand wholly on it.
 */
const STONES = 478;
/**
 * The strip is drawn 4 higher than this, so that it reaches under the bar and leaves no gap
 * between them.
 */
const FOOT = 162;
/**
 * Given to track and ring alike, which must cover each other; the ring comes second and lies on
 * top. Its centre, 13 + 27 = 40, is the middle of a row 80 high.
 */
const RING = { x: 232, y: 13, width: 54, height: 54 };

/**
 * The props come last, so a caller's values win over those set here. It takes no mouse, which
 * leaves presses to what lies under it.
 */
const Heart = (props: { x: number; y: number }) => (
  <image skin="ui/market/heart.png" width={38} height={36} mouseEnabled={false} {...props} />
);

/**
 * Takes the top and reckons the height, so that any counter ends at EDGE: 586 gives 172, 478 gives
 * 280. BEYOND carries it past the 750 of the page on wide screens.
 */
const Counter = ({ y }: { y: number }) => (
  <image skin="ui/market/counter.png" left={BEYOND} right={BEYOND} y={y} height={EDGE - y} />
);

/** What he wants, and what it is thought to be worth. */
const Deal = () => (
  <box var="imgInfo" width={750} height={EDGE} mouseThrough>
    <Counter y={COUNTER} />
    <box var="boxinfo" width={750} height={EDGE} mouseThrough>
      <image skin="ui/market/silk.png" x={455} y={576} />
      <image var="imgicon" x={495} y={468} width={130} height={130} />
      <PaleText var="labnpc" x={30} y={634} fontSize={34} bold />
      <PaleText var="labwish" x={116} y={641} fontSize={25} color="#c9bfe0" />
      <Heart x={30} y={696} />
      <PaleText text="耐心" x={78} y={698} fontSize={26} color="#c9bfe0" />
      <PaleText var="labPatient" x={138} y={692} fontSize={34} bold />
      <PaleText var="labname" x={330} y={636} fontSize={31} bold />
      <PaleText var="labrarity" x={330} y={698} fontSize={26} bold />
      <PaleText var="labstate" x={392} y={698} fontSize={26} bold />
      <PaleText text="估价" x={556} y={698} fontSize={26} color="#c9bfe0" />
      <NeonCoin x={612} y={692} />
      <JadeButton
        var="btnSendOff"
        label="送客"
        x={598}
        y={632}
        width={128}
        height={54}
        labelSize={26}
      />
      <PaleText var="labprice" x={660} y={694} fontSize={32} bold />
    </box>
  </box>
);

/** One price: what it brings or costs, how likely it pleases, and what a refusal does. */
const Price = () => (
  <box width={702} height={80}>
    <Row width={702} height={80} />
    <NeonCoin x={20} y={16} size={48} />
    <Text name="num" x={80} height={80} valign="middle" fontSize={42} bold color="#5c3410" />
    <FillRing name="track" {...RING} />
    <FillRing name="ring" {...RING} />
    <Text name="prob" x={298} height={80} valign="middle" fontSize={32} bold />
    <Heart x={402} y={22} />
    <Text name="patience" x={448} height={80} valign="middle" fontSize={30} bold color="#b01c28" />
    <GoldButton name="labtype" x={536} y={7} width={150} height={66} mouseEnabled={false} />
  </box>
);

/**
 * Two of these fill the list to the pixel: 2 * 310 + 48 = 668. The mark of the choice is hidden
 * until it is wanted, and its frame stands out 8 on every side. It is drawn before the picture and
 * the price, so that it does not cover them.
 */
const Stone = () => (
  <box width={310} height={210}>
    <image skin="ui/baseImg/dark.png" width={310} height={210} />
    <box name="selectBox" width={310} height={210} visible={false}>
      <image skin="ui/baseImg/chosen.png" x={-8} y={-8} width={326} height={226} />
      <image skin="ui/baseImg/had.png" x={262} y={10} width={40} height={40} />
    </box>
    <image name="imgicon" centerX={0} y={8} width={140} height={140} />
    <NeonCoin x={100} y={152} />
    <PaleText name="price" x={150} y={152} height={40} valign="middle" fontSize={34} bold />
  </box>
);

/**
 * The visitor starts at -50 - 500 = -550, outside the page, so npc can be moved in while his box
 * stays where it is. BoxSell and boxGamble overlap and must not be shown together; labEmpty and
 * the button that calls customers also lie in the way of an event. Three prices fill their list: 3
 * * 80 + 2 * 10 = 260. The row inside btnSure takes no mouse, so that a press on the words or the
 * cost still counts for the button.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/market.jpg" edge={EDGE} grows>
        <box width={750} height={EDGE} bottom={0} mouseThrough>
          <box var="boxPasser" x={368} y={640} alpha={0.75} mouseEnabled={false} />
          <box var="boxVisitor" x={-50} y={724} mouseEnabled={false}>
            <box var="npc" x={-500} />
          </box>
          <box var="imgWords" x={380} y={330} mouseEnabled={false}>
            <Bubble var="labWords" writes tail="left" x={12} y={-50} width={300} />
          </box>
          <box var="boxEmpty" width={750} height={EDGE} mouseThrough>
            <Counter y={COUNTER} />
            <image var="imgWares" skin="ui/market/wares.png" x={30} y={COUNTER - 186} />
          </box>
          <Deal />
          <box var="boxStones" width={750} height={EDGE} mouseThrough>
            <Counter y={STONES} />
            <list var="ListEvent" x={41} y={527} width={668} height={210} spaceX={48} repeatY={1}>
              <Stone />
            </list>
          </box>
        </box>
        <NeonTitle text="霓虹市场" x={34} y={102} />
        <TimeLeft var="labtime" x={48} y={200} />
      </Scene>
    }
  >
    <Low>
      <Nothing var="labEmpty" kind="wares" text="柜台擦亮了，就等客人" y={818} />
      <GoldButton
        var="btnReveice"
        label="招呼客人"
        x={175}
        y={664}
        width={400}
        height={86}
        labelSize={34}
      />
      <box var="boxEvent" width={750} height={1334} mouseThrough>
        <box var="boxSell" width={750} height={1334} mouseThrough>
          <list var="listSell" x={24} y={778} width={702} height={260} repeatX={1} spaceY={10}>
            <Price />
          </list>
        </box>
        <box var="boxGamble" width={750} height={1334} mouseThrough>
          <Text
            text="切开才知道里面有什么"
            y={788}
            width={750}
            align="center"
            fontSize={28}
            color="#7a5140"
          />
          <box var="box0" x={95} y={846} width={560} height={84}>
            <GoldButton var="btnSure" width={560} height={84}>
              <hBox centerX={0} y={0} height={78} space={10} align="middle" mouseEnabled={false}>
                <label text="切开这块" fontSize={34} bold color="#5c3410" />
                <NeonCoin size={44} />
                <label var="labCut" fontSize={34} bold color="#5c3410" />
              </hBox>
            </GoldButton>
          </box>
          <box var="box1" x={95} y={946} width={560} height={78}>
            <JadeButton var="btnCancel" label="不切了" width={560} height={78} />
          </box>
        </box>
      </box>
      <box width={750} height={FOOT} bottom={BAR}>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          height={FOOT + 4}
          mouseEnabled
        />
        <PaleText text="体力" x={30} y={40} fontSize={26} color="#c9bfe0" />
        <PaleText var="labnum" x={90} y={36} fontSize={31} bold />
        <PaleText var="labresettime" x={30} y={88} fontSize={23} color="#8fe06a" />
        <Medal var="btnbuy" sign="packs" text="礼包" dot="imgTipGifts" isOnInk x={268} y={32} />
        <Medal var="btnbag" sign="bag" text="背包" isOnInk x={362} y={32} />
        <Medal var="btnrank" sign="rank" text="排行" isOnInk x={456} y={32} />
        <Medal var="btnlog" sign="record" text="记录" isOnInk x={550} y={32} />
        <Medal var="btntip" sign="rules" text="规则" isOnInk x={644} y={32} />
      </box>
    </Low>
  </Page>
);
