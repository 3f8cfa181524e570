/** 吉星高照: the stargazer's table, on which six dice come to lie in one of two ways. */

import {
  BAR,
  BEYOND,
  Bubble,
  Coin,
  Dot,
  fullScreen,
  GoldButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  Tick,
} from '#pieces';

/**
 * The foot begins here and takes what is left down to the bar, so its height follows the screen.
 * The dice must lie above this line; the lowest middle in the table is at 774.
 */
const EDGE = 956;

/** Where the middle of each die is, and how it is turned. */
const ways = [
  [
    [208, 662, -9],
    [345, 606, 6],
    [520, 626, 10],
    [318, 768, 5],
    [462, 742, -7],
    [596, 738, -3],
  ],
  [
    [180, 720, 7],
    [262, 614, -6],
    [418, 596, 3],
    [558, 668, -10],
    [488, 774, 8],
    [340, 748, -4],
  ],
] as const;

/**
 * Both ways name their images Dice0 to Dice5, so a die has to be looked up inside Box0 or Box1.
 * Each box starts hidden, and showing both would mix twelve dice on the table. The anchors make x
 * and y the middle of a die, about which it is turned: the first of way 0 has its middle at 208,
 * 662 and is turned by -9 degrees.
 */
const Dice = ({ way }: { way: 0 | 1 }) => (
  <box var={`Box${way}`} width={750} height={EDGE} mouseEnabled={false} visible={false}>
    {ways[way].map(([x, y, rotation], at) => (
      <image name={`Dice${at}`} x={x} y={y} rotation={rotation} anchorX={0.5} anchorY={0.5} />
    ))}
  </box>
);

interface LeftProps {
  x: number;
  /**
   * The var of the whole plate, through which the program can hide it, caption and number
   * together.
   */
  tip: string;
  text: string;
  /**
   * The var of the label that shows the number, not the number itself.
   */
  count: string;
}

/** How often something can still be done today. */
const Left = ({ x, tip, text, count }: LeftProps) => (
  <box var={tip} x={x} y={18} width={338} height={54}>
    <image skin="ui/baseImg/cost.png" width={338} height={54} />
    <hBox centerX={0} height={54} space={8} align="middle">
      <PaleText text={text} fontSize={25} bold />
      <PaleText var={count} fontSize={32} bold color="#a6ee4a" />
      <PaleText text="次" fontSize={25} bold />
    </hBox>
  </box>
);

/** How many dice of a kind he has. */
const Owned = ({
  x,
  purse,
  icon,
  num,
}: Record<'purse' | 'icon' | 'num', string> & { x: number }) => (
  <box var={purse} x={x} y={29} width={150} height={58} mouseThrough>
    <image skin="ui/baseImg/cost.png" width={150} height={58} />
    <Coin var={icon} x={10} y={5} width={48} height={48} />
    <PaleText
      var={num}
      x={60}
      width={70}
      height={56}
      align="right"
      valign="middle"
      fontSize={27}
      bold
    />
  </box>
);

/**
 * The two Left plates fill the row evenly: 30 + 338 + 14 + 338 + 30 = 750. Btn_Start is centred by
 * hand with 140 on both sides and has no label here, so its words come from the program. effBox
 * has no size; it is a point on the table, drawn after the dice and so above them. In the bar, the
 * purses end at 194 + 150 = 344, short of the tick at 374.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene
        skin="ui/bgs/luckyStar.jpg"
        top={0}
        edge={EDGE}
        sinks
        title="吉星高照"
        hung={
          <Medals side="left">
            <Medal var="btnTip" sign="rules" text="规则" />
          </Medals>
        }
      >
        <Bubble var="labWords" writes tail="left" x={534} y={312} width={166} />
      </Scene>
    }
    onBar={
      <>
        <box var="CostBox" width={360} height={BAR} mouseThrough>
          <Owned x={30} purse="purse1" icon="icon1" num="num1" />
          <Owned x={194} purse="purse2" icon="icon2" num="num2" />
        </box>
        <Tick
          var="Btn_pass"
          label="跳过动画"
          labelColors="#fff3d6"
          labelSize={24}
          x={374}
          y={30}
          height={56}
        />
      </>
    }
  >
    <Low>
      <Dice way={0} />
      <Dice way={1} />
      <box var="effBox" x={375} y={690} mouseEnabled={false} />
      <box y={EDGE} width={750} height={fullScreen.height - BAR - EDGE}>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          top={0}
          bottom={0}
          mouseEnabled
        />
        <Left x={30} tip="NumTip" text="今日还能掷" count="HasNum" />
        <Left x={382} tip="ChangeTip" text="免费改运" count="ChangeNum" />
        <GoldButton var="Btn_Start" labelSize={42} x={140} y={104} width={470} height={112}>
          <Dot var="imgTip" x={446} y={-6} />
        </GoldButton>
      </box>
    </Low>
  </Page>
);
