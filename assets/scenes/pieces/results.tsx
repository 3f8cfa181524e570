/**
 * How fights end: the lantern with the outcome above, over the lake below it what it brought and
 * the way on.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldButton, JadeButton } from './buttons';
import { Moment, Seen } from './celebrations';
import { riseLater } from './motions';
import { Low } from './screens';
import { GoldText, PaleText } from './texts';

/**
 * Where each lantern hangs and its guide floats; on long screens she grows, but stays beside it.
 */
const WON = { x: 375, y: 373, lantern: 135, from: 375, guide: 350, guideFrom: 60 };
const LOST = { x: 466, y: 330, lantern: 236, from: 500, guide: 290, guideFrom: 170 };
/** Below it the lake begins. */
const SHORE = 690;

interface ResultProps {
  isLost?: boolean;
  /** Field of the view for the time until it closes. */
  time: string;
  /** What the fight has brought. */
  brought?: Child;
  /** The ways on. */
  children: Child;
}

export function FightResultView({ isLost, time, brought, children }: ResultProps) {
  const { x, y, lantern, from, guide, guideFrom } = isLost ? LOST : WON;
  const name = `ui/bgs/${isLost ? 'lost' : 'won'}`;
  const word = { x, y, rotation: isLost ? 4 : 0 };
  return (
    <Moment skin={`${name}.jpg`} light={y}>
      <Seen from={from}>
        <image skin={`${name}Lantern_large.webp`} x={lantern} mouseEnabled={false} />
        <box var="boxeff" {...word} />
        <box var="imgEff" {...word} />
      </Seen>
      <Seen from={guideFrom}>
        <image skin={`${name}Guide_large.webp`} y={guide} mouseEnabled={false} />
      </Seen>
      <Seen>{brought}</Seen>
      <Low>
        {children}
        <scaleButton var="btnStatistics" x={261} y={1148} width={228} height={80}>
          <image skin="ui/baseImg/pill.png" y={8} width={228} height={64} />
          <image
            skin="ui/signs/statistics.png"
            tint="#f0c060"
            x={26}
            y={24}
            width={32}
            height={32}
          />
          <PaleText text="战斗统计" x={72} y={8} height={60} valign="middle" fontSize={25} />
        </scaleButton>
        <PaleText var={time} y={1246} width={750} align="center" color="#c8bfe0" />
      </Low>
    </Moment>
  );
}

/** What kind of fight it was, between two lines. */
export const FightKind = (props: Elements['label']) => (
  <box y={SHORE + 10} width={750} height={50} mouseEnabled={false}>
    <GoldText width={750} height={44} align="center" valign="middle" {...props} />
  </box>
);

/** The band on which things are laid out. */
export const Band = ({ y, height }: { y: number; height: number }) => (
  <>
    <image skin="ui/jiesuan/shenglixian.png" x={75} y={y} width={600} />
    <image skin="ui/jiesuan/shenglixian.png" x={75} y={y + height} width={600} />
  </>
);

/**
 * Frames before the goods come, when the word has fallen, and after them the ways on; a defeat has
 * none of the first.
 */
export const GOODS_COME = 19;
export const WAYS_COME = 24;
const WAYS_COME_SOON = 14;
const APART = 3;

/** The way on, and beside it the way out. */
export const OutcomeButtons = ({
  wait = WAYS_COME_SOON,
  out,
  on,
}: {
  wait?: number;
  out: Elements['scaleButton'];
  on: Elements['scaleButton'];
}) => (
  <box y={1000} width={750} height={116} mouseThrough>
    <JadeButton x={65} width={250} height={96} labelSize={34} ani1={riseLater(12, wait)} {...out} />
    <GoldButton
      x={335}
      width={350}
      height={112}
      labelSize={40}
      ani1={riseLater(0, wait + APART)}
      {...on}
    />
  </box>
);

interface SideProps {
  isFoe?: boolean;
  /** Fields of the view for the name, and for how the fight has ended. */
  name: string;
  result?: string;
}

/**
 * Who leads a side: his head in his frame and his name, as the head of a page that compares both.
 */
export const FightSide = ({ isFoe = false, name, result }: SideProps) => {
  const words = { x: isFoe ? 10 : 124, width: 242, align: isFoe ? 'right' : 'left' } as const;
  return (
    <box x={isFoe ? 375 : 0} width={375} height={166}>
      <image skin={`ui/zhandou/${isFoe ? 'foe' : 'own'}.png`} width={375} height={166} />
      <image
        var={isFoe ? 'imghead1' : 'imghead'}
        x={isFoe ? 271 : 16}
        y={36}
        width={88}
        height={88}
      />
      <image
        var={isFoe ? 'imgborder1' : 'imgborder'}
        skin="ui/baseImg/border.png"
        x={isFoe ? 265 : 10}
        y={30}
        width={100}
        height={100}
      />
      <PaleText var={name} y={result ? 34 : 62} fontSize={28} {...words} />
      {!!result && <PaleText var={result} y={74} font="brush" fontSize={50} {...words} />}
    </box>
  );
};
