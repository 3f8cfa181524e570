/** Two who fight each other: how it ended, and one side of it with its line-up. */

import type { Elements } from '#scene/elements';
import { NineSeats } from './fights';
import { Row } from './frames';
import { Medal } from './medals';
import { PlayerHead } from './people';
import { ROW_WIDTH } from './rows';
import { Text } from './texts';

type BoxProps = Elements['box'];

/** How large a line-up of 290 stands there, in rows and on pages. */
const SMALL = 0.6;

interface SideProps extends BoxProps {
  /** The right one, whose front is on the left. */
  isFoe?: boolean;
  /** Of its line-up; 1 is 290 wide. */
  scale?: number;
}

/**
 * One side of a fight, 310 x 240: its name, seal, level, might, place and shape beside the line-up;
 * data: a `SideOfFight`.
 */
export const DuelSide = ({ isFoe, scale = SMALL, ...props }: SideProps) => {
  const wide = 290 * scale;
  const align = isFoe ? 'right' : 'left';
  const line = { x: isFoe ? 0 : wide + 12, width: 298 - wide, align, fontSize: 23 } as const;
  return (
    <box runtime="render.runtime.runtime.VideoPlayerBox" width={310} height={240} {...props}>
      <Text name="name" x={isFoe ? 58 : 0} width={250} align={align} fontSize={27} bold />
      <image
        name="state"
        skin="ui/baseImg/img_sheng.png"
        x={isFoe ? 0 : 258}
        y={-10}
        width={52}
        height={52}
      />
      <NineSeats
        name="ListBox"
        isFoe={!!isFoe}
        x={isFoe ? 310 - wide : 0}
        y={44}
        scaleX={scale}
        scaleY={scale}
      />
      <Text name="level" {...line} y={54} />
      <Text name="cp" {...line} y={88} color="#8f4404" bold />
      <Text name="rank" {...line} y={122} />
      <Text name="zhenxing" {...line} y={156} />
    </box>
  );
};

/**
 * Somebody in a fight that was, with the seal of how it ended for him; children of a `ReportRow`.
 */
const Duellist = ({ name, seal, x }: { name: string; seal: string; x: number }) => (
  <>
    <PlayerHead name={name} x={x} y={18} size={74} />
    <image name={seal} x={x - 22} y={-2} width={48} height={48} />
  </>
);

/** A fight that was: both heads, who won, the points and 回放; data: a `FightReport`. */
export const ReportRow = ({ width = ROW_WIDTH, ...props }: BoxProps) => (
  <box runtime="render.runtime.runtime.ReportRow" width={width} height={112} {...props}>
    <Row name="ground" width={width} height={112} />
    <Duellist name="own" seal="ownSeal" x={34} />
    <image skin="ui/signs/fight.png" tint="#c9a877" x={121} y={38} width={36} height={36} />
    <Duellist name="foe" seal="foeSeal" x={180} />
    <Text name="name" x={276} width={width - 520} fontSize={27} bold />
    <Text name="note" x={276} y={62} width={width - 520} fontSize={22} color="#7a5140" />
    <Text
      name="points"
      x={width - 250}
      width={140}
      height={110}
      align="right"
      valign="middle"
      fontSize={32}
      bold
    />
    <scaleButton name="share" x={width - 182} y={54} width={76} height={54}>
      <Text
        text="分享"
        width={76}
        height={50}
        align="right"
        valign="middle"
        color="#1c7a6c"
        bold
        underline
      />
    </scaleButton>
    <Medal name="study" sign="statistics" isOnPaper x={width - 196} y={21} />
    <Medal name="play" sign="goOn" isOnPaper x={width - 104} y={21} />
  </box>
);

/** One of two at the end of a duel, 220 x 200: his head with the seal, his name below. */
export const DuelHead = ({ name, ...props }: BoxProps & { name: 'Own' | 'Foe' }) => (
  <box width={220} height={200} {...props}>
    <PlayerHead var={`head${name}`} x={48} y={16} size={124} />
    <image
      var={`seal${name}`}
      x={name === 'Own' ? 6 : 146}
      width={68}
      height={68}
      mouseEnabled={false}
    />
    <Text var={`lab${name}`} y={164} width={220} align="center" fontSize={27} bold />
  </box>
);
