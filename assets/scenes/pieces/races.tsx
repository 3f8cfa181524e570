/**
 * A race for a place: who leads, what places bring, and what else it has. Each is a page of its
 * own.
 */

import type { Child } from '#scene/jsx-runtime';
import { DayRow, GoalRow, PackRow } from './activities';
import { GoldButton } from './buttons';
import { Row } from './frames';
import { Thing } from './items';
import { ClearOfHost, Medal } from './medals';
import { OwnPrize, Podium, RankRow, ROW_WIDTH } from './rows';
import { Page, Scene } from './screens';
import { EdgeTabs } from './tabs';
import { BrushText, PaleText, Text } from './texts';
import { MoreBelow } from './tips';
import { TimeLeft } from './words';

const fill = { left: 0, right: 0, top: 0, bottom: 0 };

/** Where the picture ends: below the best three, on the other pages, and where a host stands. */
const EDGE = { rank: 560, other: 290, jewels: 468 };

const pages = [
  { text: '排行', sign: 'rank' },
  { text: '奖励', sign: 'rewards' },
  { text: '礼包', sign: 'packs', dot: 'imgTipFreegift' },
  { text: '特惠', sign: 'bargain', dot: 'imgTipTeHui' },
  { text: '目标', sign: 'target', dot: 'imgtiptarget' },
] as const;

export const Race = () => (
  <Page
    strip={false}
    scene={
      <>
        <box var="boxRank" {...fill} mouseThrough>
          <Scene skin="ui/bgs/bestThree.jpg" top={0} edge={EDGE.rank}>
            <Podium var="podium" y={EDGE.rank - 334} />
          </Scene>
          <Ranking edge={EDGE.rank} />
        </box>
        <Hosted var="boxRwd">
          <Prizes edge={EDGE.other} />
        </Hosted>
        <Hosted var="boxGift">
          <Sheet edge={EDGE.other}>
            <Rows var="listGift" arrow="imgGiftTip">
              <PackRow />
            </Rows>
          </Sheet>
        </Hosted>
        <Hosted
          var="boxTeHui"
          onScene={<GoldButton var="btnTeHui" x={33} y={178} width={310} height={80} />}
        >
          <Sheet edge={EDGE.other}>
            <Rows var="teHuiList">
              <DayRow />
            </Rows>
          </Sheet>
        </Hosted>
        <Hosted var="boxLb">
          <Sheet edge={EDGE.other}>
            <Rows var="listgoods" arrow="imggoods">
              <GoalRow />
            </Rows>
          </Sheet>
        </Hosted>
        <Medal var="labInfo" sign="rules" text="规则" right={8} y={14}>
          <ClearOfHost y={66} />
        </Medal>
      </>
    }
    pages={{ var: 'tabRank1', items: [...pages] }}
  >
    <hBox x={28} y={8} height={96} space={16} align="middle">
      <BrushText
        var="labName"
        fontSize={70}
        height={96}
        valign="middle"
        color="#ffe59e"
        stroke={12}
      />
      <box var="imgkuafu" width={86} height={42}>
        <image skin="ui/baseImg/flag.png" width={86} height={42} />
        <PaleText text="跨服" width={86} height={40} align="center" valign="middle" />
      </box>
    </hBox>
    <TimeLeft var="labTickAct" x={42} y={110} />
  </Page>
);

/** A page with the host above its `Sheet`, which shares the room with him. */
const Hosted = ({
  var: field,
  onScene,
  children,
}: {
  var: string;
  onScene?: Child;
  children: Child;
}) => (
  <box var={field} {...fill} mouseThrough>
    <Scene skin="ui/bgs/raceHost.jpg" top={0} edge={EDGE.other} shares>
      {onScene}
    </Scene>
    {children}
  </box>
);

/** A race that stands alone in its window, with its host and its packs. */
export const JewelRace = () => (
  <Page
    scene={
      <Scene var="imgBanner" edge={EDGE.jewels} titleVar="labName">
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <list var="listBest" x={30} y={312} width={280} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
        <EdgeTabs var="tabRank1" tabs={[{ text: '排行' }, { text: '奖励' }]} />
      </Scene>
    }
    tools={[
      { var: 'btnGift', text: '礼包', sign: 'packs', dot: 'imgTipGift' },
      { var: 'labInfo', text: '规则', sign: 'rules' },
    ]}
  >
    <Ranking var="boxRank" edge={EDGE.jewels} />
    <Prizes var="boxRwd" edge={EDGE.jewels} />
  </Page>
);

/** Who leads, and the player himself below them. */
const Ranking = (props: OnPaper) => (
  <Sheet {...props}>
    <Rows var="listRank" arrow="imgNextRank" bottom={112} space={10}>
      <RankRow runtime="render.runtime.relic.RelicRankCell" />
    </Rows>
    <RankRow var="rowOwn" isOwn width={500} bottom={6} />
    <GoldButton var="BtnGo" label="前往" x={512} bottom={6} width={190} height={88} />
  </Sheet>
);

/** What places bring, and his own below them. */
const Prizes = (props: OnPaper) => (
  <Sheet {...props}>
    {heads.map(([field, text, x, width]) => (
      <Text var={field} text={text} x={x} width={width} align="center" color="#7a5140" />
    ))}
    <Rows var="listRwd" arrow="imgNextRwd" top={38} bottom={140} space={9}>
      <PlacePrize />
    </Rows>
    <OwnPrize bottom={0} />
  </Sheet>
);

/** What each column of the prizes has. */
const heads = [
  ['', '名次', 0, 116],
  ['', '奖励', 118, 280],
  ['Labpt', '达标', 400, 104],
  ['Labjj', '进阶奖励', 506, 186],
] as const;

interface OnPaper {
  var?: string;
  /** Where the picture above it ends. */
  edge: number;
}

/** What lies on the paper of a page. */
const Sheet = ({ edge, children, ...props }: OnPaper & { children: Child }) => (
  <box centerX={0} top={edge + 18} bottom={122} width={ROW_WIDTH} {...props}>
    {children}
  </box>
);

interface RowsProps {
  var: string;
  /** Field of the view for what shows that there is more. */
  arrow?: string;
  top?: number;
  bottom?: number;
  space?: number;
  children: Child;
}

const Rows = ({ var: field, arrow, top = 0, bottom = 0, space = 12, children }: RowsProps) => (
  <>
    <list
      var={field}
      width={ROW_WIDTH + 24}
      top={top}
      bottom={bottom}
      repeatX={1}
      spaceY={space}
      vScrollBarSkin=""
    >
      {children}
    </list>
    {!!arrow && <MoreBelow var={arrow} bottom={bottom - 10} />}
  </>
);

/** Data: a `PrizeBand`, whose best places bring something more. */
const PlacePrize = () => (
  <box runtime="render.activity.receRank.XianShiRwdCell" width={ROW_WIDTH} height={112}>
    <Row width={ROW_WIDTH} height={112} />
    <image name="metal" x={22} y={20} width={72} height={72} />
    <Text name="rank" width={116} height={110} align="center" valign="middle" fontSize={30} bold />
    <list name="things" x={122} y={14} width={272} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
    <Text name="goal" x={400} width={104} height={110} align="center" valign="middle" bold />
    <list name="extra" x={512} y={14} width={176} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
  </box>
);
