/** Where the player chooses: how many, and whose heroes. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Coin } from './costs';
import { Text } from './texts';

type BoxProps = Elements['box'];

interface CountRowProps extends BoxProps {
  /** Fields of the view. */
  sliderVar: string;
  lessVar: string;
  moreVar: string;
}

/** Chooses a number: by a knob to pull, and one by one. */
export const CountRow = ({ sliderVar, lessVar, moreVar, width = 520, ...props }: CountRowProps) => (
  <box width={width} height={76} {...props}>
    <Step var={lessVar} sign="sub" y={2} />
    <hSlider
      var={sliderVar}
      x={92}
      width={width - 184}
      height={76}
      skin="ui/baseImg/bar.png"
      knobSkin="ui/baseImg/knob.png"
      min={0}
      max={100}
    />
    <Step var={moreVar} sign="add" x={width - 72} y={2} />
  </box>
);

const Step = ({ sign, ...props }: Elements['scaleButton'] & { sign: 'add' | 'sub' }) => (
  <scaleButton width={72} height={72} {...props}>
    <image skin={`ui/baseImg/btn_${sign}.png`} x={6} y={6} width={60} height={60} />
  </scaleButton>
);

interface HowManyProps extends CountRowProps {
  /** Fields of the view for the number, and for what it comes to with its coin. */
  countVar: string;
  sumVar: string;
  coinVar?: string;
}

/**
 * How many, with a slider below, and what they cost together, beside which there is room for the
 * button, 440 x 242.
 */
export const HowMany = ({ countVar, sumVar, coinVar, ...props }: HowManyProps) => {
  const { sliderVar, lessVar, moreVar, ...place } = props;
  return (
    <box width={440} height={242} {...place}>
      <image skin="ui/baseImg/lacquer.png" x={140} width={160} height={56} />
      <label
        var={countVar}
        x={140}
        width={160}
        height={54}
        align="center"
        valign="middle"
        fontSize={29}
        color="#ffffff"
        bold
      />
      <CountRow sliderVar={sliderVar} lessVar={lessVar} moreVar={moreVar} y={66} width={440} />
      <hBox y={160} height={82} space={10} align="middle">
        <Text text="共" fontSize={26} />
        {!!coinVar && <Coin var={coinVar} width={48} height={48} />}
        <Text var={sumVar} fontSize={38} bold />
      </hBox>
    </box>
  );
};

const PressBox = tagFor('customUI.PressBox', 'box');
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

/** What heroes are sorted by. */
export const CAMPS = ['ALL', 'zhenying', 'zhenying1', 'zhenying2', 'zhenying3', 'zhenying4'].map(
  (camp) => `ui/baseImg/${camp}.png`,
);
const ASSISTS = 'ui/baseImg/zhenying6.png';
export const JOBS = [
  'ui/baseImg/ALL.png',
  ...['zhan', 'fa', 'fu', 'tan'].map((job) => `ui/heroList/${job}.png`),
];

/** Room of a sign, and its size. */
const STEP = 84;
const SIGN = 60;

type SignsProps = Omit<Parameters<typeof RTNav>[0], 'width' | 'height'> & {
  skins: readonly string[];
  /** The chosen one has its ring by itself. */
  marked?: boolean;
};

const Signs = ({ skins, marked, children, ...props }: SignsProps) => (
  <RTNav width={STEP * skins.length} height={STEP} {...props}>
    {children}
    {skins.map((skin, at) => (
      <PressBox name={`item${at}`} x={at * STEP} width={STEP} height={STEP}>
        <image skin={skin} x={12} y={12} width={SIGN} height={SIGN} />
        {marked && <Marker name="select" visible={false} />}
      </PressBox>
    ))}
  </RTNav>
);

const Ground = (props: Elements['image']) => (
  <image skin="ui/baseImg/lacquer.png" height={STEP} {...props} />
);

const Marker = (props: Elements['image']) => (
  <image skin="ui/baseImg/ring.png" width={STEP} height={STEP} {...props} />
);

const JobsButton = (props: Elements['scaleButton']) => (
  <scaleButton width={116} height={STEP} {...props}>
    <label text="职业" x={18} height={STEP} valign="middle" fontSize={24} color="#fff3d6" bold />
    <image
      name="arrow"
      skin="ui/baseImg/chevron.png"
      x={92}
      y={STEP / 2}
      anchorX={0.5}
      anchorY={0.5}
    />
  </scaleButton>
);

/** Where the signs begin, how wide the row of camps is, and that of jobs. */
const BEGIN = 120;
const CAMPS_WIDTH = BEGIN + STEP * CAMPS.length + 16;
const JOBS_WIDTH = STEP * JOBS.length + 16;
const NEXT_ROW = STEP + 6;

/**
 * Chooses heroes by camp, and on request by job, 640 x 84. The list to sort:
 * `setCallBack(list, redraw)`. With assists it is one sign wider, as long as `showAssists` doesn't
 * hide them.
 */
export const CampFilter = ({ withAssists, ...props }: BoxProps & { withAssists?: boolean }) => (
  <box
    runtime="render.runtime.hero.RTHeroCampSelect"
    width={CAMPS_WIDTH}
    height={STEP}
    mouseThrough
    {...props}
  >
    <Ground name="tabBelongDi" width={CAMPS_WIDTH} />
    <Marker name="belongSelected" x={BEGIN} />
    <Signs name="tabBelong" x={BEGIN} skins={withAssists ? [...CAMPS, ASSISTS] : CAMPS} />
    <JobsButton name="itemSub" />
    <Ground name="xiaLaDi" x={BEGIN - 8} y={NEXT_ROW} width={JOBS_WIDTH} />
    <Marker name="subSelected" x={BEGIN} y={NEXT_ROW} />
    <Signs name="tabBelongSub" x={BEGIN} y={NEXT_ROW} skins={JOBS} />
  </box>
);

/**
 * The same for a manager that sorts by itself: its parts are fields of the view, and the jobs open
 * above.
 */
export const CampFields = (props: BoxProps) => (
  <box width={CAMPS_WIDTH} height={STEP} mouseThrough {...props}>
    <box var="xiaLaDi" x={BEGIN - 8} y={-NEXT_ROW} width={JOBS_WIDTH} height={STEP} visible={false}>
      <Ground width={JOBS_WIDTH} />
      <Signs var="tabBelongSub" x={8} skins={JOBS}>
        <Marker var="subSelected" />
      </Signs>
    </box>
    <Ground var="tabBelongDi" width={CAMPS_WIDTH} />
    <Signs var="tabBelong" x={BEGIN} skins={CAMPS}>
      <Marker var="belongSelected" />
    </Signs>
    <JobsButton var="itemSub" />
  </box>
);

/** Only the camps, 520 x 84, as a plain tab bar. */
export const CampTabs = (props: Omit<SignsProps, 'skins'>) => (
  <box width={STEP * CAMPS.length + 16} height={STEP} centerX={0} mouseThrough>
    <Ground width={STEP * CAMPS.length + 16} />
    <Signs marked x={8} skins={CAMPS} {...props} />
  </box>
);
