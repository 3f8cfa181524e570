/**
 * A kind of belief: its figure in the night sky, what its stars give, and at the foot what lights
 * the next one.
 */

import {
  BAR,
  BEYOND,
  CostLine,
  Dark,
  GoldButton,
  GoldText,
  Heading,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  Text,
  Thing,
} from '#pieces';

/**
 * Where the sky ends and the DataPanel begins; moving it changes the height of the sky as well.
 */
const EDGE = 668;
const TOP = 98;
/**
 * 668 - 98 = 570. StarBox is anchored in its middle, so its y is 98 + 285 = 383 and it covers
 * exactly 98 to 668; scaling it keeps that middle in place.
 */
const SKY = EDGE - TOP;
/**
 * The buttons end at 144 + 84 = 228, which leaves 28 of this height below them.
 */
const FOOT = 256;
/**
 * Shared by the ProgressBar and the Value written over it, so the number stays in the middle of
 * the bar. It ends at 128 + 598 = 726, 24 before the right edge.
 */
const BLESS = { x: 128, y: 21, width: 598, height: 34 };
/**
 * The order here is the order of the tabs, and the number in each dot name follows it from 0, so a
 * kind that moves needs its dot renamed. "as const" keeps the names as literal types but makes the
 * list readonly, which is why the page is handed a copy.
 */
const KINDS = [
  { text: '毁灭', sign: 'fire', dot: 'imgTip0' },
  { text: '守护', sign: 'guardian', dot: 'imgTip1' },
  { text: '征服', sign: 'conquest', dot: 'imgTip2' },
  { text: '自由', sign: 'dove', dot: 'imgTip3' },
  { text: '博爱', sign: 'love', dot: 'imgTip4' },
] as const;

/** Each star has its base, its light and a place to tap; the program says where they stand. */
const Star = ({ at }: { at: number }) => (
  <box var={`box${at as 0}`} width={80} height={80} anchorX={0.5} anchorY={0.5}>
    <image name="base" x={40} y={40} anchorX={0.5} anchorY={0.5} />
    <image name="light" skin="ui/belief/lit.png" x={40} y={40} anchorX={0.5} anchorY={0.5} />
  </box>
);

/** What stays above on long phones. */
const Hung = () => (
  <>
    <box var="TitleBox" x={112} y={TOP + 12} mouseEnabled={false}>
      <label
        var="H1"
        font="brush"
        fontSize={78}
        color="#ffe59e"
        stroke={10}
        strokeColor="#1c1238"
        height={90}
        valign="middle"
      />
      <PaleText var="labdesc1" x={178} y={8} fontSize={28} bold />
      <PaleText var="ProText" x={178} y={48} fontSize={28} bold />
    </box>
    <Medals side="left">
      <Medal var="btnAttr" sign="total" text="属性" />
      <Medal var="BtnTip" sign="rules" text="规则" />
    </Medals>
    <Medals side="right">
      <Medal var="btnHitRwd" sign="packs" text="帮助礼" visible={false}>
        <PaleText var="labTimeHitRwd" y={108} width={96} align="center" />
      </Medal>
    </Medals>
  </>
);

/**
 * The stars box0 to box5 and the lines line0 to line4 get no position here, nor do the lines get a
 * length; the program sets them in the coordinates of StarBox. The lines come before the stars and
 * so pass beneath them, while boxTip follows StarBox and lies above both. In the panel, three
 * cells of 226 with gaps of 12 fill ListAttr (702), and six things of 108 with gaps of 11 fill
 * RwdList (703). Each CostLine is anchored at the middle of its button, 251 + 113 = 364 and 491 +
 * 115 = 606, so it stays centred however long the price is.
 */
export default (
  <Page
    scene={
      <Scene var="imgSky" edge={EDGE} sinks hung={<Hung />}>
        <box
          var="StarBox"
          x={375}
          y={TOP + SKY / 2}
          width={750}
          height={SKY}
          anchorX={0.5}
          anchorY={0.5}
        >
          <image
            var="bgstar"
            x={375}
            y={SKY / 2}
            width={750}
            height={SKY}
            anchorX={0.5}
            anchorY={0.5}
          />
          <box var="LineEff" width={750} height={SKY} mouseEnabled={false}>
            {Array.from({ length: 5 }, (_, at) => (
              <image name={`line${at}`} anchorY={0.5} height={12} />
            ))}
          </box>
          {Array.from({ length: 6 }, (_, at) => (
            <Star at={at} />
          ))}
        </box>
        <box var="boxTip" width={236} height={214} mouseThrough>
          <Dark var="TextBox" width={236} height={214} />
          <GoldText var="labStarName" x={18} y={12} fontSize={26} />
          <PaleText text="属性：" x={18} y={46} fontSize={23} />
          <list var="listGemAttr" x={18} y={78} width={204} height={66} repeatX={1} spaceY={2}>
            <box width={204} height={30}>
              <PaleText name="text" fontSize={24} />
            </box>
          </list>
          <PaleText text="点亮奖励：" x={18} y={144} fontSize={23} />
          <PaleText var="labRwd" x={18} y={174} width={204} fontSize={23} bold />
        </box>
      </Scene>
    }
    pages={{ var: 'tabBelief', items: [...KINDS] }}
  >
    <Low>
      <box var="DataPanel" y={EDGE} width={750} height={294} mouseThrough>
        <Heading x={24} y={16} textVar="labGives" noteVar="labdesc2" />
        <list var="ListAttr" x={24} y={58} width={702} height={74} repeatY={1} spaceX={12}>
          <box width={226} height={74}>
            <image skin="ui/baseImg/row.png" width={226} height={74} />
            <Text name="name" y={8} width={226} align="center" fontSize={23} color="#7a5140" />
            <Text
              name="value"
              y={36}
              width={226}
              align="center"
              fontSize={27}
              color="#8f4404"
              bold
            />
          </box>
        </list>
        <Text
          text="点亮全部信仰之力后随机获得以下奖励之一。"
          y={142}
          width={750}
          align="center"
          fontSize={24}
        />
        <list var="RwdList" x={24} y={178} width={703} height={108} repeatY={1} spaceX={11}>
          <Thing size={108} />
        </list>
      </box>
    </Low>
    <box width={750} height={FOOT} bottom={BAR} mouseThrough>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <PaleText
        text="祝福值"
        x={28}
        y={BLESS.y}
        height={BLESS.height}
        valign="middle"
        fontSize={26}
        bold
      />
      <progressBar var="ProgressBar" skin="ui/baseImg/bar.png" {...BLESS} />
      <PaleText var="Value" {...BLESS} align="center" valign="middle" fontSize={25} bold />
      <CostLine var="boxWish" isOnInk x={364} y={100 - 18} anchorX={0.5} />
      <CostLine var="boxLight" isOnInk x={606} y={100 - 18} anchorX={0.5} />
      <JadeButton var="BtnAuto" label="一键祈福" x={24} y={144} width={212} height={84} />
      <GoldButton
        var="BtnWish"
        runtime="customUI.MDownBtn"
        label="祈福"
        labelSize={32}
        x={251}
        y={144}
        width={226}
        height={84}
      />
      <GoldButton
        var="BtnLight"
        label="点亮"
        labelSize={32}
        x={491}
        y={144}
        width={230}
        height={84}
      />
    </box>
  </Page>
);
