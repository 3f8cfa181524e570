/** What both championships show alike: the page with the cup, and who meets whom. */

import type { Elements } from '#scene/elements';
import { BAR, BEYOND } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { Dot } from './entries';
import { NineSeats } from './fights';
import { Ribbon, Window } from './frames';
import { Medal } from './medals';
import { Low, Page, RISE, Scene } from './screens';
import type { Signed } from './signs';
import { PaperTabs, Switch } from './tabs';
import { GoldText, PaleText, RichText, Text, TimeText } from './texts';
import { Nothing } from './words';

/**
 * Lays out the championship page, the window with the bracket of eight, and one side of a match.
 * Nothing here computes results: the parts carry names in `var` or `name`, many of them built from
 * an index, and the managers fill them by those names. Stages, signs and pairs therefore depend on
 * their order. Positions are plain pixels worked out from a few constants, so the ways between
 * stages and between pairs meet them only while those numbers agree.
 */
type BoxProps = Elements['box'];

// ---- the page with the cup ----------------------------------------------------------------------

const EDGE = 908;
/**
 * Top of the strip that carries the medals, which lie 10 below it. The stage boxes end at 928 +
 * 150 = 1078, just above it, and the strip fills what remains of 1334 down to `BAR`.
 */
const FOOT = 1088;
/** From one stage to the next, and how large each is. */
const STEP = 180;
const ROUND = 70;

/**
 * Takes whatever `Page` takes except `scene`, which `CupPage` builds itself; props not named here
 * are handed on to `Page` by the spread.
 */
interface CupPageProps extends Omit<Parameters<typeof Page>[0], 'scene'> {
  /**
   * Goes to the `Scene` as its picture and is not handed on to `Page`.
   */
  skin: string;
  /** What its four stages are called, the pause first. */
  stages: readonly string[];
  /** When it is. */
  when: string;
  /** Leads to the shop for the coins of its bets. */
  hasShop?: boolean;
}

/**
 * The order here is the order from left to right. Seven of them stand 104 apart, the last at 15 +
 * 6 * 104 = 639; with the shop there are eight, 92 apart, the last at 5 + 7 * 92 = 649. A ninth
 * would begin at 741 of the 750 pixels, so one more needs new steps in `CupPage`.
 */
const medals = [
  { var: 'btnTop', text: '对阵', sign: 'bracket' },
  { var: 'btnDazen', text: '三甲', sign: 'champions', dot: 'imgWorTip' },
  { var: 'btnRecord', text: '战报', sign: 'record' },
  { var: 'btnRank', text: '排行', sign: 'rank' },
  { var: 'btnFormat', text: '布阵', sign: 'lineup' },
  { var: 'btnBarrage', text: '弹幕', sign: 'comments' },
  { var: 'btnIntro', text: '规则', sign: 'rules' },
] as const;
/**
 * Appended after the others when `hasShop` is set, so they keep their order and only move closer
 * together.
 */
const shop = { var: 'btnShop', text: '商店', sign: 'shop' } as const;

/**
 * Matched to `stages` by index, the pause first, so both must be in the same order. There are four
 * signs: a fifth stage would find none here and would ask for a picture with "undefined" in its
 * path.
 */
const signs: readonly Signed['sign'][] = ['rest', 'winner', 'bracket', 'rank'];

/**
 * The middle of a stage lies at 105 + `at` * 180, and 60 is half the width of its box: for `at` 2
 * the box begins at 405 and its middle is 465, on the way that starts at 105. The index also ends
 * the field names, as in `Arr2`, `img2` and `labstate2`, so the view can reach each stage. The
 * sign takes no mouse events, so it doesn't catch taps meant for the round picture below it.
 */
const Stage = ({ at, word }: { at: number; word: string }) => (
  <box x={105 + at * STEP - 60} y={928} width={120} height={150}>
    <image var={`Arr${at}`} skin="ui/baseImg/more.png" x={44} y={-14} width={32} height={22} />
    <image
      var={`img${at}`}
      skin="ui/baseImg/medal_jade.png"
      x={60}
      y={52}
      anchorX={0.5}
      anchorY={0.5}
      width={ROUND}
      height={ROUND}
    />
    <image
      skin={`ui/signs/${signs[at]}.png`}
      tint="#fff3d6"
      x={42}
      y={34}
      width={36}
      height={36}
      mouseEnabled={false}
    />
    <Text var={`labstate${at}`} text={word} y={104} width={120} align="center" bold />
  </box>
);

/** A championship's page, filled by a son of `CupPage`. */
export const CupPage = ({ skin, stages, when, hasShop, ...page }: CupPageProps) => (
  <Page
    {...page}
    scene={
      <Scene
        skin={skin}
        edge={EDGE}
        sinks
        feet={654}
        hung={
          <>
            <PaleText var="labTipTime" x={26} y={112} fontSize={24} />
            <PaleText text={when} right={26} y={112} align="right" fontSize={24} />
          </>
        }
      >
        <image
          var="imgShade"
          skin="ui/baseImg/dark.png"
          alpha={0.5}
          left={BEYOND}
          right={BEYOND}
          top={-RISE}
          bottom={0}
        />
        <Ribbon var="RoundGrade" isRed y={690} />
        <hBox y={742} height={48} centerX={0} space={14} align="middle">
          <GoldText var="Labrank" fontSize={28} color="#ffb070" />
          <TimeText var="labTime" fontSize={32} color="#fff3c8" color1="#fff3c8" bold />
        </hBox>
        <RichText var="htmlDesc" y={790} width={750} align="center" fontSize={25} color="#fff5e3" />
        <JadeButton
          var="btnMyRace"
          label="我的比赛"
          x={46}
          y={826}
          width={308}
          height={76}
          labelSize={32}
        />
        <GoldButton
          var="btnQuiz"
          label="竞猜"
          x={396}
          y={826}
          width={308}
          height={76}
          labelSize={32}
        >
          <Dot var="imgTipQuiz" x={288} y={-6} />
        </GoldButton>
      </Scene>
    }
  >
    <Low>
      <image skin="ui/championship/way.png" x={105} y={977} width={STEP * 3} height={6} />
      {stages.map((word, at) => (
        <Stage at={at} word={word} />
      ))}
      <image
        skin="ui/baseImg/bar_bottom.png"
        y={FOOT}
        left={BEYOND}
        right={BEYOND}
        height={1334 - FOOT - BAR}
        mouseEnabled
      />
      {(hasShop ? [...medals, shop] : medals).map((medal, at) => (
        <Medal {...medal} x={hasShop ? 5 + at * 92 : 15 + at * 104} y={FOOT + 10} />
      ))}
    </Low>
  </Page>
);

// ---- who meets whom -----------------------------------------------------------------------------

/** Two who meet, one above the other; data: a `ShownMatch`. */
const Pair = ({
  var: field,
  x,
  y,
  width,
}: {
  /**
   * Field of the view, `box1` to `box6` for these pairs. It is renamed to `field` on the way in,
   * as `var` is a reserved word and can't name a variable.
   */
  var: string;
  /**
   * Left edge. Together with `width` it must end where the `Ways` begin: 20 + 234 = 254, and 285 +
   * 220 = 505.
   */
  x: number;
  /**
   * Top edge. The ways are drawn to `y` + 66, in the gap between the rows, which end at 62 and
   * begin at 68.
   */
  y: number;
  /**
   * The name gets 66 less than this, for the head before it: 168 of 234. The flag sticks out 6
   * beyond the right edge.
   */
  width: number;
}) => (
  <box var={field} runtime="render.runtime.gjs.BracketPair" x={x} y={y} width={width} height={134}>
    {[0, 1].map((side) => (
      <box name={`side${side}`} y={side * 68} width={width} height={62}>
        <image name="ground" skin="ui/baseImg/row.png" width={width} height={62} />
        <image name="head" x={8} y={8} width={46} height={46} />
        <Text
          name="name"
          x={60}
          width={width - 66}
          height={60}
          valign="middle"
          fontSize={22}
          bold
        />
        <image name="me" skin="ui/baseImg/flag.png" x={width - 44} y={-10} width={50} height={32} />
        <PaleText
          name="meWord"
          text="我"
          x={width - 40}
          y={-10}
          width={42}
          align="center"
          fontSize={22}
        />
      </box>
    ))}
  </box>
);

/** The last one of eight, and who has won it. */
const Final = ({ var: field, x, y }: { var: string; x: number; y: number }) => (
  <box var={field} runtime="render.runtime.gjs.BracketPair" x={x} y={y} width={132} height={370}>
    {[0, 1].map((side) => (
      <box name={`side${side}`} y={side * 196} width={132} height={174}>
        <image name="ground" skin="ui/baseImg/row.png" width={132} height={174} />
        <image name="head" x={16} y={14} width={100} height={100} />
        <Text
          name="name"
          y={124}
          width={132}
          height={40}
          align="center"
          valign="middle"
          fontSize={22}
          bold
        />
        <image name="me" skin="ui/baseImg/flag.png" x={88} y={-10} width={50} height={32} />
        <PaleText name="meWord" text="我" x={92} y={-10} width={42} align="center" fontSize={22} />
      </box>
    ))}
  </box>
);

/** Ways from one row of pairs to the next: `from` are their middles, two by two. */
const Ways = ({ x, from, to }: { x: number; from: readonly number[]; to: readonly number[] }) => (
  <>
    {from.map((y, at) => {
      // Two neighbours share one target: 0 and 1 lead to `to[0]`, 2 and 3 to `to[1]`. `to` needs
      // one entry for every two of `from`; the `!` only quiets the type check.
      const end = to[Math.floor(at / 2)]!;
      // The upper pair's way goes down and the lower one's goes up, so the upright needs the
      // smaller y and a height without sign. From 316 and from 486 to 401 both heights are 85,
      // with tops at 316 and 401.
      const [top, high] = [Math.min(y, end), Math.abs(end - y)];
      // Out of the pair, up or down, and on to the next row, 27 wide in all. The upright is 5
      // longer than the distance so that it covers the thickness of both level strokes and leaves
      // no notch at the corners.
      return (
        <>
          <image skin="ui/championship/way.png" x={x} y={y - 2} width={15} height={5} />
          <image
            skin="ui/championship/way.png"
            x={x + 12}
            y={top - 2}
            width={5}
            height={high + 5}
          />
          <image skin="ui/championship/way.png" x={x + 12} y={end - 2} width={15} height={5} />
        </>
      );
    })}
  </>
);

/**
 * Only the words on the two rows of tabs; the seven boxes of the bracket are the same whatever is
 * passed here.
 */
interface BracketProps {
  /**
   * The words of `tabTop`, exactly two, in the order of its sides.
   */
  stages: readonly [string, string];
  /**
   * One tab of `tabGroup` for each, in this order.
   */
  groups: readonly string[];
}

/** Where the pairs stand: four first ones, then two, then the last one. */
const first = [0, 1, 2, 3].map((at) => 250 + at * 170);
/**
 * Each lies midway between two of `first`: 335 between 250 and 420, 675 between 590 and 760. The
 * last match follows from them: (335 + 675) / 2 + 66 = 571, which is also the middle of `Final` at
 * 386 + 370 / 2. Move one row and the others must move too.
 */
const second = [335, 675];

/** The window in which eight of a group meet, 714 x 1010; a son of `BracketWindow` fills it. */
export const Bracket = ({ stages, groups }: BracketProps) => (
  <view width={714} height={1010} centerX={0} centerY={0}>
    <Window width={714} title="对阵" cross />
    <box y={84} width={714} height={56}>
      <Switch var="tabTop" words={stages.map((text) => ({ text }))} />
    </box>
    <PaperTabs var="tabGroup" tabs={groups.map((text) => ({ text }))} x={20} y={160} width={674} />
    <box var="boxPairs" width={714} height={1010} mouseThrough>
      <box var="boxFirst" width={714} height={1010} mouseThrough>
        <Ways x={254} from={first.map((y) => y + 66)} to={second.map((y) => y + 66)} />
        {first.map((y, at) => (
          <Pair var={`box${at + 1}`} x={20} y={y} width={234} />
        ))}
      </box>
      <Ways x={505} from={second.map((y) => y + 66)} to={[571]} />
      {second.map((y, at) => (
        <Pair var={`box${at + 5}`} x={285} y={y} width={220} />
      ))}
      <Final var="box7" x={540} y={386} />
    </box>
    <Nothing var="imgNull" text="还没打到这里，等一等" kind="glory" y={380} visible={false} />
    <Text var="labTip" y={946} width={714} align="center" fontSize={23} color="#7a5140" />
  </view>
);

// ---- two who meet -------------------------------------------------------------------------------

/**
 * One side of a match, 340 x 400: its name, seal, might and shape over the line-up; data: a
 * `SideOfFight`.
 */
export const MatchSide = ({ isFoe, ...props }: BoxProps & { isFoe?: boolean }) => (
  <box runtime="render.runtime.runtime.VideoPlayerBox" width={340} height={400} {...props}>
    <Text name="name" width={340} align="center" fontSize={30} bold />
    <image
      name="state"
      skin="ui/baseImg/img_sheng.png"
      x={isFoe ? 0 : 284}
      y={-8}
      width={56}
      height={56}
    />
    <Text name="cp" y={44} width={190} align="right" fontSize={25} color="#8f4404" bold />
    <Text name="zhenxing" x={206} y={45} width={134} fontSize={24} />
    <NineSeats name="ListBox" isFoe={!!isFoe} x={30} y={88} scaleX={0.97} scaleY={0.97} />
  </box>
);
