/** Rows and cells that many lists share; each takes its data as it comes. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { BEYOND } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { Coin } from './costs';
import { Dot } from './entries';
import { Row, Shine } from './frames';
import { Thing } from './items';
import { BrushText, GoldText, PaleText, Text } from './texts';

type BoxProps = Elements['box'];

/** Of a page, and of windows of 690. */
export const ROW_WIDTH = 702;

interface GiftRowProps extends BoxProps {
  /** How many things have their place beside the button. */
  things?: number;
  /** With the medal `Double`. */
  double?: boolean;
}

/** What brings a gift when it is done; data: a `Gift`. Another `runtime` derives from its class. */
export const GiftRow = ({
  things = 2,
  width = ROW_WIDTH,
  double,
  children,
  ...props
}: GiftRowProps) => {
  const wide = width < ROW_WIDTH ? 144 : 160;
  const button = { x: width - 16 - wide, y: 21, width: wide, height: 70 };
  const beside = double ? 66 : 14;
  const room = things * 94 - 10;
  const x = button.x - beside - room;
  const bar = Math.min(150, x - 148);
  return (
    <box runtime="render.runtime.runtime.GiftRow" width={width} height={112} {...props}>
      <Shine name="light" width={width} height={112} />
      <Row name="ground" width={width} height={112} />
      <Text name="title" x={24} y={18} width={x - 36} fontSize={28} bold />
      <progressBar
        name="bar"
        skin="ui/baseImg/bar_jade.png"
        x={24}
        y={68}
        width={bar}
        height={18}
      />
      <Text name="count" x={bar + 32} y={62} fontSize={23} color="#7a5140" />
      <list
        name="things"
        right={width - button.x + beside}
        y={14}
        width={room}
        height={84}
        repeatY={1}
        spaceX={10}
      >
        <Thing />
      </list>
      <GoldButton name="take" {...button} />
      <JadeButton name="go" {...button} />
      <JadeButton name="off" disabled labelSize={24} {...button} />
      <image name="seal" skin="ui/baseImg/tx_ylq.png" x={width - 140} y={13} />
      {double && <Double x={button.x - 64} y={20} />}
      <Dot name="dot" x={width - 16} y={0} />
      {children}
    </box>
  );
};

/** After a video the gift comes twice. */
export const Double = (props: Elements['scaleButton']) => (
  <scaleButton name="double" width={62} height={72} {...props}>
    <image skin="ui/baseImg/medal_ink.png" width={62} height={62} y={5} />
    <GoldText text="×2" width={62} height={72} align="center" valign="middle" fontSize={26} />
  </scaleButton>
);

interface RankRowProps extends BoxProps {
  /** One's own, below the list. */
  isOwn?: boolean;
}

/** Somebody in a ranking; data: a `Ranked`. */
export const RankRow = ({ isOwn, width = ROW_WIDTH, ...props }: RankRowProps) => {
  const [strong, soft, value] = isOwn
    ? ['#fff5e3', '#d5cbe6', '#ffe59e']
    : ['#4e2a26', '#7a5140', '#8f4404'];
  return (
    <box runtime="render.runtime.runtime.RankRow" width={width} height={88} {...props}>
      <Row kind={isOwn ? 'own' : 'open'} width={width} height={88} />
      {!isOwn && <image name="honour" x={2} y={1} width={300} height={83} />}
      <image name="metal" x={18} y={10} width={68} height={68} />
      <label
        name="rank"
        x={8}
        width={88}
        height={84}
        align="center"
        valign="middle"
        color={isOwn ? value : soft}
        bold
      />
      <box name="head" x={102} y={9} width={68} height={68} />
      <image name="frame" x={92} y={-1} width={88} height={88} />
      <image name="flag" x={105} y={6} width={62} height={76} />
      <BrushText name="sign" x={105} y={12} width={62} align="center" fontSize={38} stroke={4} />
      <label name="name" x={186} fontSize={28} color={strong} bold />
      <label name="note" x={186} y={50} fontSize={22} color={soft} />
      <label name="value" right={24} height={84} valign="middle" fontSize={32} color={value} bold />
    </box>
  );
};

/** What some places in a ranking bring; data: a `PrizeBand`. */
export const PrizeRow = ({ width = ROW_WIDTH, ...props }: BoxProps) => (
  <box runtime="render.activity.receRank.XianShiRwdCell" width={width} height={112} {...props}>
    <Row width={width} height={112} />
    <image name="metal" x={22} y={20} width={72} height={72} />
    <Text name="rank" width={116} height={110} align="center" valign="middle" fontSize={30} bold />
    <Text
      name="goal"
      x={126}
      width={width - 512}
      height={110}
      valign="middle"
      fontSize={24}
      color="#7a5140"
    />
    <list name="things" x={width - 372} y={14} width={360} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
  </box>
);

/**
 * What the player's own place brings, below such a list: `labRwdRnk`, `MyRmbNum` for what he lacks,
 * and `MyRwd`.
 */
export const OwnPrize = (props: BoxProps) => (
  <box width={ROW_WIDTH} height={124} {...props}>
    <Shine width={ROW_WIDTH} height={124} />
    <Text text="我的奖励" x={24} y={16} fontSize={26} bold />
    <Text var="labRwdRnk" x={24} y={52} fontSize={25} color="#7a5140" />
    <Text var="MyRmbNum" x={24} y={84} fontSize={23} color="#8f4404" />
    <list var="MyRwd" x={330} y={20} width={360} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
  </box>
);

/** Places of the second, the first and the third, and how large they stand. */
const stones = [
  { x: 250, y: 20, scale: 1 },
  { x: 12, y: 42, scale: 0.86 },
  { x: 488, y: 42, scale: 0.86 },
];

/** The first three on their stones, 750 x 330; data: three `Honoured` or null. */
export const Podium = (props: BoxProps) => (
  <box runtime="render.runtime.runtime.Places" width={750} height={330} mouseThrough {...props}>
    {stones.map(({ x, y, scale }, at) => (
      <box
        name={`${at}`}
        runtime="render.runtime.runtime.PodiumPlace"
        x={x}
        y={y}
        width={250}
        height={330 - y}
      >
        <image
          skin={`ui/baseImg/pedestal${at + 1}.png`}
          x={125}
          y={150}
          anchorX={0.5}
          scaleX={scale}
          scaleY={scale}
        />
        <box name="model" x={125} y={176} scaleX={0.62 * scale} scaleY={0.62 * scale} />
        <PaleText
          name="name"
          text="虚位以待"
          width={250}
          y={262 - y}
          align="center"
          fontSize={26}
          bold
        />
        <GoldText name="value" width={250} y={294 - y} align="center" fontSize={25} />
      </box>
    ))}
  </box>
);

const ChestBarBox = tagFor('render.runtime.runtime.ChestBar', 'box');

/** Points, and the chests that they open above a bar, 702 x 130; data: `{ points, chests }`. */
export const ChestBar = (props: Parameters<typeof ChestBarBox>[0]) => (
  <ChestBarBox width={702} height={130} {...props}>
    <image skin="ui/baseImg/banner.png" width={702} height={130} />
    <image skin="ui/signs/wish.png" tint="#ffce62" x={26} y={18} width={60} height={60} />
    <GoldText name="points" x={6} y={80} width={100} align="center" fontSize={28} />
    <progressBar name="bar" skin="ui/baseImg/bar.png" x={116} y={69} width={540} height={18} />
    <list name="chests" y={6} width={620} height={120} repeatY={1}>
      <box width={84} height={120}>
        <image name="light" skin="ui/baseImg/halo.png" x={-8} y={-12} width={100} height={100} />
        <image name="picture" x={7} y={-2} width={70} height={70} />
        <image name="had" skin="ui/baseImg/had.png" x={50} y={40} width={34} height={34} />
        <PaleText name="need" y={82} width={84} align="center" fontSize={24} />
        <Dot name="dot" x={62} y={0} />
      </box>
    </list>
  </ChestBarBox>
);

/**
 * A list down to the lower edge of a page whose picture stays where it is: few rows grow and
 * spread.
 */
export const SpreadingList = tagFor('customUI.SpreadingList', 'list');

/** Something to buy, 222 x 206; data: a `Ware`. The whole of it can be tapped. */
export const Ware = (props: BoxProps) => (
  <box runtime="render.runtime.runtime.WareCell" width={222} height={206} {...props}>
    <Row name="ground" width={222} height={206} />
    <Text name="name" x={6} y={8} width={210} align="center" fontSize={25} bold />
    <box name="ctn" x={69} y={42} width={84} height={84} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={89} y={62} />
    <Text name="limit" y={130} width={222} align="center" fontSize={22} />
    <image name="button" skin="ui/baseImg/price.png" x={14} y={158} width={194} height={42} />
    <hBox name="cost" centerX={0} y={158} height={40} space={6} align="middle" mouseEnabled={false}>
      <Coin name="coin" width={36} height={36} />
      <label name="num" fontSize={26} bold />
    </hBox>
    <image name="flag" skin="ui/baseImg/flag.png" y={40} />
    <PaleText name="off" x={2} y={43} width={58} align="center" />
    <image name="seal" skin="ui/baseImg/sold.png" x={68} y={40} />
  </box>
);

/** How high the strip of a great prize is, by the height of its row. */
export const greatStrip = (row: number) => row + 24;

/**
 * What waits at the end of a list is worth the way there, so it stays in view below it, on dark
 * ground: `listGreat` shows that one row, and the list all others.
 */
export const GreatPrize = ({ bottom, row, children }: GreatPrizeProps) => (
  <box width={750} height={greatStrip(row)} bottom={bottom} mouseThrough>
    <image skin="ui/baseImg/bar_top.png" left={BEYOND} right={BEYOND} height={greatStrip(row)} />
    <list var="listGreat" x={24} y={12} width={ROW_WIDTH + 24} height={row}>
      {children}
    </list>
  </box>
);
interface GreatPrizeProps {
  bottom: number;
  /** The height of a row. */
  row: number;
  children: Child;
}
