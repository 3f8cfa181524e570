/**
 * The page of an event's summons: who comes stands on his stage, below him lies what else there is,
 * and what calls him.
 */

import type { Child } from '#scene/jsx-runtime';
import type { BarProps } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { CostLine } from './costs';
import { Dot } from './entries';
import { Heading, Ribbon } from './frames';
import { HeroCell } from './heroes';
import { Thing } from './items';
import { Medal, Medals } from './medals';
import { Low, Page, Scene } from './screens';
import { PaleText } from './texts';
import { TimeLeft } from './words';

/**
 * The scene gets this as its edge, and the box with the figure, the goal and the choice gets it as
 * its height. That box hangs from the bottom, so its contents keep their distance to the lower
 * border if the scene is taller. `boxModel` follows this number, at 720 - 50 = 670, but the goal
 * (330 to 480) and the choice (506 to 656) have heights of their own and must be moved by hand.
 */
const EDGE = 720;
/**
 * The word for a free summons and both prices share this height. `labFree` spans 66 to 266, so its
 * middle is 166, just where `boxCostOne` is anchored and where the left button has its middle (26
 * + 280 / 2). Shown together, the two would overlap. A price is 42 high and ends at 1002, which
 * leaves 20 above the larger button at 1022.
 */
const COSTS = 960;

/**
 * `own` decides between two forms. With it, the page gets its bar and the remaining props, and the
 * scene a fixed picture and title. Without it, `bar` is false, those props are dropped without an
 * error, and the title becomes the field `labName` for the view to fill.
 */
interface EventSummonProps extends BarProps {
  /** For a window by itself: its name, its picture and what is said. */
  own?: { title: string; skin: string; words: string };
  children?: Child;
}

/** `SummonBoard` fills all of it. */
export const EventSummon = ({ own, ...bar }: EventSummonProps) => (
  <Page
    bar={!!own}
    {...(own && bar)}
    scene={
      <Scene
        var="imgBanner"
        edge={EDGE}
        focus={1}
        grows
        {...(own ? { skin: own.skin, title: own.title } : { titleVar: 'labName' })}
      >
        <PaleText var="labDesc" text={own?.words} x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
          <Medal var="btnGift" sign="packs" text="礼包" dot="imgTipGifts" />
          <Medal var="btnCardTrain" sign="training" text="修炼" />
          <Medal var="btnDetail" sign="search" text="详情" />
        </Medals>
        <box bottom={0} width={750} height={EDGE} mouseThrough>
          <box var="boxModel" x={400} y={EDGE - 50} />
          <Goal />
          <Choice />
          <Ribbon var="labTip" fontSize={30} />
        </box>
      </Scene>
    }
  >
    <Low>
      <Heading text="目标和礼包里还有" x={24} y={768} />
      <list var="listShow" centerX={0} y={822} height={92} repeatY={1} spaceX={20}>
        <Thing size={92} />
      </list>
      <PaleText
        var="labFree"
        text="免费"
        x={66}
        y={COSTS}
        width={200}
        align="center"
        fontSize={30}
        bold
        color="#1c6b40"
        stroke={0}
      />
      <CostLine var="boxCostOne" x={166} y={COSTS} anchorX={0.5} />
      <CostLine var="boxCostTen" x={526} y={COSTS} anchorX={0.5} />
      <JadeButton var="btnOne" label="召唤一次" x={26} y={1028} width={280} height={78}>
        <Dot var="imgTipOne" x={256} y={-8} />
      </JadeButton>
      <GoldButton
        var="btnTen"
        label="召唤十次"
        labelSize={34}
        x={326}
        y={1022}
        width={400}
        height={86}
      />
    </Low>
  </Page>
);

/** The next reward for his summons; a tap shows all of them. */
const Goal = () => (
  <box x={28} y={330} width={110} height={150}>
    <Thing var="imgItem" x={9} size={92} />
    <PaleText var="labPro" x={-10} y={100} width={130} align="center" fontSize={26} bold />
    <Dot var="imgTipGoals" x={88} y={-6} />
    <box var="btnGoals" width={110} height={140} mouseEnabled />
  </box>
);

/** Whom he wants to meet, where there are several. */
const Choice = () => (
  <scaleButton var="btnChoose" x={28} y={506} width={110} height={150}>
    <image skin="ui/baseImg/slot_ink.png" x={3} width={104} height={104} />
    <image skin="ui/baseImg/btn_add.png" x={20} y={18} />
    <HeroCell var="cardSelected" x={3} size={104} mouseEnabled={false} />
    <PaleText text="选择" x={-10} y={110} width={130} align="center" fontSize={25} bold />
  </scaleButton>
);
