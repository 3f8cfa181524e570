/**
 * A hero's petals fly over to a bud, and somebody else steps out of it; the player decides who
 * stays.
 */

import type { Course } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { BAR, BEYOND } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { Coin } from './costs';
import { Heading } from './frames';
import { AptitudeBadge, HeroCell, SkillCell, Stars } from './heroes';
import { Medal, Medals } from './medals';
import { Page, Scene, STRIP } from './screens';
import { GoldText, PaleText, RichText } from './texts';
import { MoreBelow } from './tips';
import { Lotus } from './wishes';
import { Nothing } from './words';

/**
 * Maps a property of a picture to its course: the keys are moments, and a value is either a number
 * or a pair of number and easing. For the petal with `at` 0, the keys `0` and `[at]` are the same
 * and the later one wins, so both must hold the same value, as they do.
 */
type Motion = Record<string, Course>;

/**
 * Where the scene ends and the bag or the choice begins. The layers on the scene take it as their
 * height too, so a change moves the lower half along, but not the figures, whose heights are
 * separate numbers.
 */
const EDGE = 622;
/** Where the feet of both are, and the ink with their names. */
const FEET = 490;
/**
 * Top of the strip with a name. It is 54 high and so ends at 599, 23 above the edge of the scene;
 * it begins 19 below the foot of the bud, which stands at 490 + 36 = 526.
 */
const NAME = 545;
/**
 * Middle of the hero who is there already. The empty lotus with its question stands at the same
 * place, so one can take the place of the other, and the petals start from here.
 */
const LEFT = 196;
/**
 * Middle of the bud and of whoever comes out of it, and where the petals end. All three must share
 * it, or the petals would miss the bud and the newcomer would appear beside it.
 */
const RIGHT = 560;
/**
 * Counted from the top of a page 1334 high. The bag and the panel below use it as a distance from
 * the bottom, 1334 - 1040 = 294, so on a taller page the bag stretches while the panel keeps its
 * height. The choice is counted from the top and stays 1040 - 622 = 418 high. The list leaves 66
 * free at its foot, of which the strip for `children` takes 4 + 50.
 */
const FOOT = 1040;

/** From 0 the petals fly, from 14 on the bud trembles, and at 21 it opens. */
const flight = (at: number): Motion => ({
  x: { 0: LEFT, [at]: LEFT, [at + 10]: [RIGHT, 'quadInOut'] },
  y: { 0: 300, [at]: 300, [at + 5]: [150 + at * 12, 'quadOut'], [at + 10]: [270, 'quadIn'] },
  rotation: { 0: 0, [at + 10]: [300 + at * 40, 'linear'] },
  alpha: { 0: 0, [at]: 0, [at + 1]: 1, [at + 9]: 1, [at + 10]: 0 },
});
/**
 * The last petal leaves at 4 and lands at 14, so the swaying begins just then; a sixth petal would
 * still be flying. From 21 to 28 the bud only widens, as `scaleY` has no course, and it fades from
 * 22. The 0.86 at the start must match the scale of the picture, or the bud would jump.
 */
const tremble: Motion = {
  rotation: { 0: 0, 14: 0, 16: [4, 'quadOut'], 18: [-4, 'quadInOut'], 20: [3, 'quadInOut'], 21: 0 },
  scaleX: { 0: 0.86, 21: 0.86, 28: [1.3, 'cubicOut'] },
  alpha: { 0: 1, 22: 1, 28: [0, 'linear'] },
};

/**
 * The row is anchored at its middle, so it stays centred on `x` however long the name is. The ink
 * reaches 18 beyond the left end and 22 beyond the right: content 200 wide lies on ink 240 wide.
 */
const Name = ({ children, ...props }: { x: number; var?: string; children: Child }) => (
  <hBox y={NAME} height={54} anchorX={0.5} space={8} align="middle" {...props}>
    <image skin="ui/baseImg/cost.png" left={-18} right={-22} height={54} />
    {children}
  </hBox>
);

/** One of the two, with all that tells them apart. */
const Side = ({ at, x }: { at: 0 | 1; x: number }) => (
  <box var={`box${at}`} width={750} height={EDGE} mouseEnabled={false}>
    <Lotus model={`boxModel${at}`} x={x} y={FEET} scaleX={0.74} scaleY={0.74} />
    <hBox x={x} y={STRIP + 14} height={36} anchorX={0.5} space={8} align="middle">
      <image var={`classType${at}`} width={34} height={34} />
      <PaleText var={`labJob${at}`} fontSize={23} />
      <PaleText var={`labLev${at}`} fontSize={23} />
    </hBox>
    <Name x={x}>
      <AptitudeBadge var={`ziZhiBox${at}`} width={58} />
      <image var={`imgType${at}`} width={40} height={40} />
      <GoldText var={`labName${at}`} />
      <Stars var={`listStar${at}`} />
    </Name>
  </box>
);

/**
 * The types of `pages` and `bar` are taken from `Page`, so they follow it when it changes. Both
 * are spread before `scene`, which therefore can't be replaced from outside.
 */
type ExchangePageProps = Pick<Parameters<typeof Page>[0], 'pages' | 'bar'> & {
  /**
   * Picture behind both heroes. They stand on it at fixed places, with their middles at 196 and
   * 560 and their feet at 490, so its ground has to suit these.
   */
  skin: string;
  /** Why there may be nobody to choose. */
  nobody: string;
  /** What stands there until somebody is chosen. */
  welcome?: Child;
  /** Which camps somebody may come from, if not from all. */
  signs?: Child;
  /** Below the heroes. */
  children: Child;
};

/** The whole page; the class `HeroExchange` fills it. */
export const ExchangePage = ({
  skin,
  nobody,
  welcome,
  signs,
  children,
  ...page
}: ExchangePageProps) => (
  <Page
    {...page}
    scene={
      <Scene var="imgAdptBg" skin={skin} edge={EDGE}>
        <box var="boxNobody" width={750} height={EDGE} mouseEnabled={false}>
          <Lotus model="boxEmpty" x={LEFT} y={FEET} scaleX={0.74} scaleY={0.74} />
          <Name x={LEFT}>
            <GoldText text="谁想换一换？" />
          </Name>
          {welcome}
        </box>
        <Side at={0} x={LEFT} />
        <box var="imgLock" width={750} height={EDGE} mouseEnabled={false}>
          <image
            skin="ui/wish/bud.png"
            x={RIGHT}
            y={FEET + 36}
            anchorX={0.5}
            anchorY={1}
            scaleX={0.86}
            scaleY={0.86}
            ani2={tremble}
          />
          <Name x={RIGHT}>
            {signs}
            <GoldText text="会是谁？" />
          </Name>
        </box>
        <Side at={1} x={RIGHT} />
        <box var="boxPetals" width={750} height={EDGE} mouseEnabled={false} visible={false}>
          {[0, 1, 2, 3, 4].map((at) => (
            <image skin="ui/wish/petal.png" anchorX={0.5} anchorY={0.5} ani2={flight(at)} />
          ))}
        </box>
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
  >
    <box var="imgBag" top={EDGE} bottom={1334 - FOOT} width={750} mouseThrough>
      <list
        var="listFmt"
        x={27}
        top={22}
        bottom={66}
        width={696}
        repeatX={5}
        spaceX={19}
        spaceY={18}
        selectEnable
      >
        <HeroCell runtime="render.runtime.runtime.CardBagBox">
          <image name="lock" skin="ui/baseImg/img_suo.png" x={84} y={34} width={34} height={34} />
        </HeroCell>
      </list>
      <Nothing kind="heroes" var="boxNull" text={nobody} y={70} visible={false} />
      <MoreBelow var="imgArrow" bottom={62} />
    </box>
    <box width={750} height={50} bottom={1334 - FOOT + 4} mouseThrough>
      {children}
    </box>
    <box var="boxChoice" y={EDGE} width={750} height={FOOT - EDGE} visible={false} mouseThrough>
      <Heading text="新伙伴的技能" x={24} y={36} />
      <hBox centerX={0} y={92}>
        <list var="listSkill" height={132} repeatY={1} spaceX={25}>
          <SkillCell isNamed />
        </list>
      </hBox>
      <RichText var="htmlChoice" x={60} y={262} width={630} align="center" fontSize={26} />
    </box>
    <box width={750} height={1334 - FOOT - BAR} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <hBox var="boxCost" x={180} y={62} height={56} anchorX={0.5} space={12} align="middle">
        <Coin var="imgIcon" width={64} height={64} />
        <PaleText var="labNum" fontSize={34} bold />
      </hBox>
      <GoldButton
        var="btnDone"
        label="转换"
        labelSize={34}
        x={326}
        y={45}
        width={400}
        height={86}
      />
      <box var="boxAct" width={750} height={140} visible={false} mouseThrough>
        <GoldButton
          var="btnConfirm"
          label="留下新伙伴"
          labelSize={34}
          x={24}
          y={45}
          width={400}
          height={86}
        />
        {/* Where the exchange began, another tap only asks. */}
        <JadeButton var="btnCancel" label="放弃" x={444} y={51} width={280} height={78} />
      </box>
    </box>
  </Page>
);
