/**
 * The season's recruits: a rare hero on his stage, the way to the rewards, and the two buttons that
 * call.
 */

import {
  AptitudeBadge,
  BigStars,
  Coin,
  Dot,
  GoldButton,
  Heading,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Text,
  Thing,
  TimeLeft,
  TopBar,
} from '#pieces';

/**
 * Height of the stage and of the box that stands on its lower edge. The stars are measured from
 * it, at 558, while the hero and his traits have fixed heights and must be moved by hand if this
 * changes.
 */
const EDGE = 640;
/**
 * Width of a step and of its piece of the bar. The list leaves no space between cells, so the
 * pieces join into one line. Five of them make 700, which with the list at 25 leaves equal margins
 * on a screen of 750.
 */
const CELL = 140;

/**
 * Price of a single call or of ten. The number becomes part of three field names, such as
 * boxCost10, imgWealth10 and labWealth10, so the type admits just these two. `x` is the middle of
 * the row, not its left edge: the row stays centred however long the amount gets. The callers pass
 * the middles of the buttons below, 26 + 280 / 2 = 166 and 326 + 400 / 2 = 526.
 */
const Cost = ({ times, x }: { times: 1 | 10; x: number }) => (
  <hBox var={`boxCost${times}`} x={x} y={958} height={48} anchorX={0.5} space={10} align="middle">
    <Coin var={`imgWealth${times}`} width={46} height={46} mouseEnabled />
    <Text var={`labWealth${times}`} fontSize={32} bold />
  </hBox>
);

/** What the hero is, in a line of its own each. */
const Trait = ({ name, y }: { name: string; y: number }) => (
  <PaleText var={name} x={28} y={y} fontSize={25} bold />
);

/** A reward on the way, with the part of the bar that leads to it. */
const Step = () => (
  <box runtime="render.summon.runtime.CardProRwdCell" width={CELL} height={158}>
    <Thing name="item" size={92} x={24} y={4} />
    <box name="take" x={24} y={4} width={92} height={92} mouseEnabled />
    <image skin="ui/baseImg/progress_suipian.png" y={102} width={CELL} height={22} />
    <image name="imgpro" skin="ui/baseImg/progress_suipian2$bar.png" y={102} height={22} />
    <Text name="cnt" y={126} width={CELL} align="center" fontSize={24} bold />
    <Dot name="tip" x={102} y={-2} />
  </box>
);

/**
 * Stage and controls are separate: what belongs to the hero hangs in the scene, while progress,
 * prices and buttons lie in Low with heights of their own. Within a row or box, later children are
 * painted over earlier ones. That is why the pill comes before the words about the calls left
 * today, and the port before its border. The big button is 8 higher than the small one, but both
 * have their middle at 1055 or 1057, so they read as one line. The list holds a single Step as the
 * pattern for its cells, which is why the parts of a Step carry names instead of fields of the
 * view.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/recruit.jpg" edge={EDGE} top={0} grows>
        <box bottom={0} width={750} height={EDGE} mouseThrough>
          <box var="boxModel" x={375} y={552} />
          <AptitudeBadge var="ziZhiBox" x={26} y={400} />
          <Trait name="joblab" y={448} />
          <Trait name="joblab1" y={482} />
          <Trait name="joblab2" y={516} />
          <BigStars var="listStar" centerX={0} y={EDGE - 82} />
          <Ribbon var="labName" />
        </box>
        <TimeLeft var="labtime" x={290} y={112} />
        <Medals side="left">
          <box width={96} height={130} mouseThrough>
            <image var="imgPort" x={6} y={4} width={84} height={84} mouseEnabled />
            <image var="imgBorder" x={0} y={-2} width={96} height={96} />
            <PaleText
              text="下期伙伴"
              x={-12}
              y={96}
              width={120}
              align="center"
              fontSize={23}
              bold
            />
          </box>
        </Medals>
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
          <Medal var="btnpro" sign="chances" text="概率" />
          <Medal var="btnshop" sign="packs" text="礼包" />
          <Medal var="btndetail" sign="search" text="详情" />
        </Medals>
      </Scene>
    }
  >
    <Low>
      <hBox x={24} y={688} height={36} space={8} align="middle">
        <Text var="labTask" />
        <Text var="labstar" bold color="#b01c28" />
        <Text var="labpro" bold />
      </hBox>
      <Heading text="召唤进度" noteVar="lablimit" x={24} y={734} />
      <list
        var="listrwd"
        x={25}
        y={782}
        width={5 * CELL}
        height={158}
        repeatY={1}
        hScrollBarSkin=""
      >
        <Step />
      </list>
      <Cost times={1} x={166} />
      <Cost times={10} x={526} />
      <JadeButton var="btn1" label="召唤一次" x={26} y={1018} width={280} height={78} />
      <GoldButton
        var="btn10"
        label="召唤十次"
        labelSize={34}
        x={326}
        y={1012}
        width={400}
        height={86}
      />
      <hBox centerX={0} y={1126} height={42} space={8} align="middle">
        <image skin="ui/baseImg/pill.png" left={-24} right={-24} height={42} />
        <PaleText text="今日还可用元宝召唤" fontSize={23} />
        <PaleText var="labcnt" fontSize={25} bold />
        <PaleText text="次" fontSize={23} />
      </hBox>
    </Low>
    <TopBar var="headbox" />
  </Page>
);
