/** What pages of activities are made of. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldButton, JadeButton } from './buttons';
import { Dot } from './entries';
import { Row, Shine } from './frames';
import { Thing } from './items';
import { ChestBar, GiftRow, ROW_WIDTH } from './rows';
import { Page, Scene } from './screens';
import { EdgeTabs } from './tabs';
import { PaleText, Text } from './texts';
import { MoreBelow } from './tips';
import { TimeLeft } from './words';

/** Where the picture ends and the paper begins. */
const EDGE = 468;
/** Where the list of such a page lies; dots stand out a little beyond its rows. */
export const ON_PAPER = { x: 24, top: EDGE + 20, bottom: 134, width: ROW_WIDTH + 24 };

interface EventPageProps {
  /** What lies on the picture: tabs, a bubble. */
  onScene?: Child;
  /** What stays below the time that is left. */
  hung?: Child;
  /** Medals at the upper right, where they stay clear of the host. */
  atRight?: Child;
  children?: Child;
}

/**
 * The page of an activity: its picture, its name, a line, and the time that is left come by
 * themselves.
 */
export const EventPage = ({ onScene, hung, atRight, children }: EventPageProps) => (
  <Page
    bar={false}
    scene={
      <Scene
        var="imgBanner"
        edge={EDGE}
        shares
        titleVar="labName"
        hung={
          <>
            <PaleText var="labDesc" x={32} y={206} width={380} />
            <TimeLeft var="labTickAct" x={42} y={248} />
            {hung}
          </>
        }
        atRight={atRight}
      >
        {onScene}
      </Scene>
    }
  >
    {children}
  </Page>
);

/** The two tabs of days that bring a gift, and another one for money. */
export const FreeAndPaid = () => (
  <EdgeTabs
    var="tabType"
    tabs={[
      { text: '免费好礼', dot: 'imgTip0' },
      { text: '超值加赠', dot: 'imgTip1' },
    ]}
    width={440}
  />
);

/** A day that brings a gift, on a lantern, 702 x 112; data: a `DayGift`. */
export const DayRow = (props: Parameters<typeof GiftRow>[0]) => (
  <GiftRow runtime="render.runtime.activity.HefuSignBox" things={3} {...props}>
    <image name="lantern" x={22} y={2} />
    <PaleText
      name="day"
      x={22}
      y={2}
      width={100}
      height={104}
      align="center"
      valign="middle"
      bold
    />
  </GiftRow>
);

const GOAL = 156;
const TAKE = { x: ROW_WIDTH - 176, y: 64, width: 160, height: 70 };

/** A goal with its bar, and up to five things below it; data: a `Gift`. */
export const GoalRow = (props: Elements['box']) => (
  <box runtime="render.runtime.runtime.GiftRow" width={ROW_WIDTH} height={GOAL} {...props}>
    <Shine name="light" width={ROW_WIDTH} height={GOAL} />
    <Row name="ground" width={ROW_WIDTH} height={GOAL} />
    <Text name="title" x={24} y={18} width={240} fontSize={28} bold />
    <progressBar name="bar" skin="ui/baseImg/bar_jade.png" x={272} y={25} width={218} height={18} />
    <Text name="count" x={TAKE.x - 12} y={20} width={184} align="center" color="#7a5140" />
    <list name="things" x={24} y={58} width={480} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <GoldButton name="take" {...TAKE} />
    <JadeButton name="go" {...TAKE} />
    <JadeButton name="off" disabled labelSize={24} {...TAKE} />
    <image name="seal" skin="ui/baseImg/tx_ylq.png" x={ROW_WIDTH - 140} y={56} />
    <Dot name="dot" x={ROW_WIDTH - 16} y={0} />
  </box>
);

/** The lanterns of seven days, 702 x 150; data: a `dayLantern` each. */
export const DayLanterns = (props: Elements['list']) => (
  <list x={24} width={702} height={150} repeatX={7} repeatY={1} spaceX={2} {...props}>
    <box width={98} height={150}>
      <image name="light" skin="ui/baseImg/halo.png" x={-8} y={2} width={114} height={114} />
      <image name="lantern" x={-1} y={6} />
      <PaleText
        name="day"
        y={6}
        width={98}
        height={104}
        align="center"
        valign="middle"
        fontSize={22}
        bold
      />
      <image name="had" skin="ui/baseImg/had.png" x={60} y={72} width={34} height={34} />
      <image name="chosen" skin="ui/baseImg/stroke.png" x={19} y={122} width={60} />
      <Dot name="dot" x={76} y={14} />
    </box>
  </list>
);

/**
 * Chests at the foot of a page, which open one after the other; a class `EventChests` fills them.
 */
export const EventChests = () => (
  <>
    <ChestBar var="boxrwd" x={24} bottom={136} />
    <MoreBelow bottom={272} />
    <box var="imgPreview" bottom={270} width={220} height={116} visible={false}>
      <image skin="ui/baseImg/dark.png" left={0} right={0} height={116} />
      <list var="listPreRwd" x={21} y={16} height={84} repeatY={1} spaceX={10}>
        <Thing />
      </list>
    </box>
  </>
);

/** One gift that has all of the paper, 702 x 390; data: a `Gift`. */
export const BigGift = (props: Elements['box']) => {
  const button = { x: 191, y: 284, width: 320, height: 80 };
  return (
    <box runtime="render.runtime.runtime.GiftRow" width={702} height={390} {...props}>
      <Shine name="light" width={702} height={390} />
      <Row name="ground" width={702} height={390} />
      <Text name="title" width={702} align="center" fontSize={32} bold />
      <progressBar
        name="bar"
        skin="ui/baseImg/bar_jade.png"
        x={191}
        y={76}
        width={260}
        height={18}
      />
      <Text name="count" x={464} y={70} color="#7a5140" />
      <GoldButton name="take" {...button} />
      <JadeButton name="go" {...button} />
      <JadeButton name="off" disabled {...button} />
      <image name="seal" skin="ui/baseImg/tx_ylq.png" x={306} y={278} />
      <list name="things" centerX={0} y={116} height={124} repeatY={1} spaceX={16}>
        <Thing size={124} />
      </list>
      <Dot name="dot" x={494} y={276} />
    </box>
  );
};

/**
 * A pack for money, or what comes free beside them, 702 x 144; data: a `ShownPack`. It sells by
 * itself.
 */
export const PackRow = ({ width = ROW_WIDTH, ...props }: Elements['box']) => {
  const button = { x: width - 186, y: 56, width: 166, height: 72 };
  return (
    <box runtime="render.runtime.runtime.HolidayGiftCell" width={width} height={144} {...props}>
      <Shine name="light" width={width} height={144} />
      <Row name="ground" width={width} height={144} />
      <list name="listItem" x={24} y={18} height={108} repeatY={1} spaceX={8}>
        <Thing size={108} />
      </list>
      <scaleButton name="btnChoose" y={18} width={108} height={108}>
        <image skin="ui/baseImg/slot.png" width={108} height={108} />
        <image skin="ui/signs/swap.png" tint="#8a5a24" x={29} y={29} width={50} height={50} />
      </scaleButton>
      <Text
        name="desc"
        x={button.x - 12}
        y={18}
        width={190}
        align="center"
        fontSize={23}
        color="#7a5140"
      />
      <JadeButton name="btnFree" {...button} />
      <GoldButton name="btnCharge" {...button} />
      <image name="seal" skin="ui/baseImg/sold.png" x={width - 150} y={46} />
      <image name="imggood" skin="ui/baseImg/flag.png" x={-4} y={-6} />
      <PaleText name="tipname" x={-2} y={-3} width={58} align="center" />
      <Dot name="dot" x={width - 30} y={42} />
    </box>
  );
};
