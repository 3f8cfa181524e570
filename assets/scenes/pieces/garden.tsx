/** What the garden's screens share: a bed and a seed. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { PaleText, Text } from './texts';

/**
 * The tag's own props are also what `GardenBed` accepts, through `Parameters<typeof RTCYTudi>[0]`,
 * and they are spread last on it, so a caller can override even the size and `mouseEnabled`.
 */
const RTCYTudi = tagFor('render.garden.RTCYTudi', 'box');

/**
 * The offsets of the signs are written out for this width: the clock has 54 + 180 + 54 = 288, the
 * board 56 + 176 + 56. Another width needs new offsets, and a new `x` in `MIDDLE`, or they stand
 * off centre.
 */
const WIDE = 288;
/** Plants and signs stand out above the bed. */
const ABOVE = 56;
/**
 * 56 + 150 = 206. The 150 is the height of `_land`, which is written again there, so both have to
 * change together; `hasys` hangs from this edge, at 206 - 46 = 160.
 */
const HIGH = ABOVE + 150;
/**
 * One origin for `preseed`, `_seed`, `_effpre` and `_eff`, so that plant and effects meet at the
 * same point: half of the width, and 56 + 70 = 126 down, slightly above the middle of the land at
 * 131.
 */
const MIDDLE = { x: 144, y: ABOVE + 70 };

/** A bed of the garden, 288 x 206; data: a `ShownBed`. */
export const GardenBed = (props: Parameters<typeof RTCYTudi>[0]) => (
  <RTCYTudi width={WIDE} height={HIGH} mouseEnabled {...props}>
    <image name="_land" y={ABOVE} width={WIDE} height={150} />
    <image name="free" skin="ui/farm/free.png" x={102} y={ABOVE + 40} />
    <box name="preseed" mouseEnabled={false} {...MIDDLE} alpha={0.75} />
    <box name="_seed" mouseEnabled={false} {...MIDDLE} />
    <image name="cdmask" skin="ui/farm/straw.png" y={ABOVE} />
    <box name="clock" mouseEnabled={false} x={54} y={ABOVE + 46} width={180} height={48}>
      <image skin="ui/baseImg/time.png" width={180} height={48} />
      <PaleText
        name="_cd"
        width={180}
        height={46}
        align="center"
        valign="middle"
        fontSize={28}
        color="#ff7c78"
        bold
      />
    </box>
    <box name="_assart" mouseEnabled={false} x={56} y={ABOVE + 42} width={176} height={58}>
      <image skin="ui/farm/board.png" width={176} height={58} />
      <image skin="ui/baseImg/img_suo.png" x={14} y={8} width={36} height={40} />
      <Text name="tip" x={52} width={114} height={54} align="center" valign="middle" bold />
    </box>
    <image name="_get" skin="ui/farm/ripe.png" x={110} y={0} width={68} height={68} />
    <box name="_effpre" mouseEnabled={false} {...MIDDLE} />
    <box name="_eff" mouseEnabled={false} {...MIDDLE} />
    <image name="_up" skin="ui/farm/img_manji.png" x={108} y={ABOVE + 30} />
    <box name="hasys" mouseEnabled={false} x={44} y={HIGH - 46} width={200} height={42}>
      <image skin="ui/baseImg/time.png" width={200} height={42} />
      <PaleText name="next" width={200} height={40} align="center" valign="middle" fontSize={24} />
    </box>
  </RTCYTudi>
);

/** A seed, 124 x 186; data: what `seedCell` makes. */
export const GardenSeed = (props: Elements['box']) => (
  <box width={124} height={186} {...props}>
    <image name="frame" x={8} width={108} height={108} />
    <image name="icon" x={18} y={10} width={88} height={88} />
    <image name="chosen" skin="ui/baseImg/chosen.png" x={4} y={-4} width={116} height={116} />
    <image name="had" skin="ui/baseImg/had.png" x={84} y={-4} width={34} height={34} />
    <Text name="name" y={112} width={124} align="center" fontSize={25} bold />
    <Text name="note" y={146} width={124} align="center" fontSize={22} />
  </box>
);
