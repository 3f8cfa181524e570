/**
 * What pages of passes are made of: the way runs down the middle, with free gifts left of it and
 * bought ones right of it.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { type BarProps, BEYOND } from './bars';
import { GoldButton } from './buttons';
import { Coin } from './costs';
import { Dot } from './entries';
import { Row, Shine } from './frames';
import { Thing } from './items';
import { Medal } from './medals';
import { GiftRow, GreatPrize, greatStrip, ROW_WIDTH } from './rows';
import { Foot, Page, Scene } from './screens';
import { EdgeTabs } from './tabs';
import { GoldText, PaleText } from './texts';
import { TimeLeft } from './words';

const EDGE = 458;
const HEAD = 92;
/** The middle of the way, on the page and in a row. */
const WAY = 286;
const MARGIN = 24;
const LEVEL = 96;
/** The strip of the last level. */
const GREAT = greatStrip(LEVEL);
/** Dots and light reach a little beyond their rows. */
const BESIDE = 24;
const GAP = 8;

interface PassPageProps {
  /** What lies on the picture besides name, time and price. */
  onScene?: Child;
  /** False where the button that unlocks it has another place. */
  prizes?: boolean;
  /** What its own bar has, for one that lies in no other window. */
  tools?: BarProps['tools'];
  /** With the tabs of `PassTasks`. */
  tasks?: boolean;
  children?: Child;
}

/** The page of a pass. `PassBoard` fills all of it. */
export const PassPage = ({ onScene, prizes = true, tools, tasks, children }: PassPageProps) => (
  <Page
    bar={!!tools}
    {...(tools && { tools })}
    scene={
      <Scene var="imgBg" edge={EDGE} titleVar="labName">
        <TimeLeft var="labTime" x={42} y={206} />
        {prizes && (
          <>
            <list var="listRwd" x={32} y={264} width={372} height={84} repeatY={1} spaceX={10}>
              <Thing />
            </list>
            <GoldButton var="btnAct" x={30} y={364} width={376} height={78} labelSize={32} />
          </>
        )}
        <Medal var="btnIntro" sign="rules" text="规则" x={296} y={242} />
        {onScene}
      </Scene>
    }
  >
    <PassTrack tasks={tasks} />
    {!!tasks && (
      <>
        <TaskHead y={EDGE} />
        <list
          var="listPoints"
          x={MARGIN}
          top={EDGE + HEAD + 20}
          bottom={134}
          width={ROW_WIDTH + BESIDE}
          spaceY={12}
          vScrollBarSkin=""
        >
          <GiftRow things={1} />
        </list>
      </>
    )}
    {children}
  </Page>
);

/** The levels below the picture, with what leads to them at their foot. */
const PassTrack = ({ tasks }: Pick<PassPageProps, 'tasks'>) => (
  <box var="boxTrack" width={750} top={0} bottom={0} mouseThrough>
    {!tasks && <PassHead y={EDGE} />}
    <list
      var="listTask"
      x={MARGIN}
      top={EDGE + HEAD + 6}
      bottom={250 + GREAT}
      width={ROW_WIDTH + BESIDE}
      spaceY={GAP}
      vScrollBarSkin=""
    >
      <PassLevel />
    </list>
    <image var="imgArr" skin="ui/baseImg/more.png" centerX={0} bottom={240 + GREAT} />
    <GreatPrize bottom={246} row={LEVEL}>
      <PassLevel />
    </GreatPrize>
    <Foot
      {...(!tasks && {
        jade: [
          { var: 'btnGo', label: '前往' },
          { var: 'btnBuy', label: '买点数' },
        ],
      })}
      gold={{ var: 'btnAll', label: '一键领取', dot: 'imgTipAll' }}
    />
  </box>
);

const Ink = () => (
  <image skin="ui/baseImg/bar_top.png" left={BEYOND} right={BEYOND} height={HEAD} />
);

const Points = (props: Elements['box']) => (
  <box width={132} height={46} {...props}>
    <image skin="ui/baseImg/time.png" width={132} height={46} />
    <hBox centerX={0} height={44} space={6} align="middle">
      <Coin var="imgScore" width={36} height={36} />
      <GoldText var="labScore" fontSize={26} />
    </hBox>
  </box>
);

const TaskHead = (props: Elements['box']) => (
  <box width={750} height={HEAD} {...props}>
    <Ink />
    <EdgeTabs
      var="tabPass"
      edge={HEAD}
      width={478}
      tabs={[
        { text: '奖励', dot: 'imgTipLevels' },
        { text: '每日', dot: 'imgTipDay' },
        { text: '每周', dot: 'imgTipWeek' },
      ]}
    />
    <Points x={520} y={26} />
    <image var="imgGlow" skin="ui/baseImg/halo.png" x={642} y={-2} width={100} height={100} />
    <scaleButton var="btnAdd" skin="ui/baseImg/btn_add.png" x={662} y={18} />
  </box>
);

const PassHead = (props: Elements['box']) => (
  <box width={750} height={HEAD} {...props}>
    <Ink />
    <PaleText text="免费" x={70} y={26} width={122} align="center" fontSize={30} bold />
    <Points x={WAY - 66} y={23} />
    <image var="imgLock" skin="ui/baseImg/img_suo.png" x={440} y={24} />
    <PaleText text="豪华" x={490} y={26} width={80} align="center" fontSize={30} bold />
  </box>
);

const Side = ({ name, x, width }: { name: string; x: number; width: number }) => (
  <>
    <Shine name={`${name}Light`} x={x - 10} width={width} height={LEVEL} />
    <Row name={`${name}Ground`} x={x} width={width} height={LEVEL} />
    <list name={name} x={x + 18} y={6} width={width - 36} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <image
      name={`${name}Had`}
      skin="ui/baseImg/had.png"
      x={x + width - 40}
      y={56}
      width={34}
      height={34}
    />
    <Dot name={`${name}Dot`} x={x + width - 16} y={0} />
  </>
);

const FREE = 214;
const PAID = 310;
/** The way leads through the gap between two rows. */
const half = { x: WAY - MARGIN - 5, width: 10, height: (LEVEL + GAP) / 2 };
const UP = -GAP / 2;
const DOWN = LEVEL / 2;

/** A level of a pass, 702 x 96; data: a `PassStep`. */
export const PassLevel = (props: Elements['box']) => (
  <box runtime="render.runtime.reward.RewardBox" width={ROW_WIDTH} height={LEVEL} {...props}>
    <Side name="free" x={0} width={FREE} />
    <Side name="paid" x={PAID} width={ROW_WIDTH - PAID} />
    <image name="up" skin="ui/baseImg/way.png" {...half} y={UP} />
    <image name="upFull" skin="ui/baseImg/way_gold.png" {...half} y={UP} />
    <image name="down" skin="ui/baseImg/way.png" {...half} y={DOWN} />
    <image name="downFull" skin="ui/baseImg/way_gold.png" {...half} y={DOWN} />
    <image name="medal" x={WAY - MARGIN - 33} y={2} width={66} height={66} />
    <PaleText
      name="order"
      x={WAY - MARGIN - 33}
      y={2}
      width={66}
      height={62}
      align="center"
      valign="middle"
      fontSize={28}
      bold
    />
    <image skin="ui/baseImg/pill.png" x={WAY - MARGIN - 38} y={67} width={76} height={32} />
    <PaleText
      name="con"
      x={WAY - MARGIN - 38}
      y={67}
      width={76}
      height={30}
      align="center"
      valign="middle"
    />
  </box>
);
