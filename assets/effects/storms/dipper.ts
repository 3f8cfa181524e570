/** 斗魁's seven stars: they light up one by one around him, and a thread of light joins them. */

import { lit, paints, specks } from '#art/brushes/index';
import { spark } from '#art/brushes/lit';
import { glow } from '../../../tools/art/paint';
import { disc, moved, oval, rect, shape } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { polar, sparks, times } from '../strokes';

const { gold } = paints;
/**
 * The sky comes to rest here, practically together with the last star's largest size at 408 + 60 =
 * 468.
 */
const LANDS = 467;
/** From the handle's end to the last star of the bowl. */
const places = [
  [-312, 128, 0.8],
  [-304, -46, 0.9],
  [-136, -296, 1],
  [40, -396, 1.2],
  [222, -326, 1.1],
  [314, -168, 1],
  [302, 8, 0.9],
] as const;
/**
 * When a star lights up: 60 for the first, 408 for the seventh. Stars, bursts and threads all take
 * their times from this, which keeps them in step.
 */
const lightsUp = (at: number) => 60 + at * 58;

/**
 * Ten corners 36° apart, starting at the top: even ones are tips at 66, odd ones notches at 30.
 */
const tips = times(10, (at) => polar(-90 + at * 36, at % 2 ? 30 : 66));
const outline = `M${tips.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join('L')}Z`;
const star =
  disc(0, 0, 118, glow('#fff0a8f0', '#ffc84090 42%', '#ff9a2000')) +
  lit(outline, ['#fffbd0', '#ffd040', '#d8861c'], { depth: 9, line: 5, ink: '#6c3410' }) +
  // Each tip has a side in the light and one in the shade.
  times(5, (at) => {
    // A tip and the notch that follows it clockwise. The first pair is 0, -66 and about 17.6,
    // -24.3.
    const [[x, y], [u, v]] = [tips[at * 2]!, tips[at * 2 + 1]!];
    // Shrunk to 0.9, so that the shade stays off the ink line.
    return shape(`M0,0 L${x * 0.9},${y * 0.9} L${u * 0.9},${v * 0.9}Z`, '#c8741c', 'opacity=".38"');
  }).join('') +
  shape('M-6,-48 L-15,-22 L-40,-19 L-22,-10 L-8,-24Z', '#ffffff', 'opacity=".8"');
const burst = disc(0, 0, 70, glow('#ffffff', '#fff4b0d0 40%', '#ffd84000')) + sparks(150, 12, [gold[1], '#fff6c8', '#ffffff'], 9);

/**
 * Starts at x 0 and is centred on y 0, so that turning and stretching it keep its beginning on the
 * star it comes from.
 */
const thread = (long: number) =>
  rect(0, -9, long, 18, 9, '#ffb43c', 'opacity=".4"') + rect(0, -4, long, 8, 4, '#ffe48c') + rect(0, -1.5, long, 3, 1.5, '#ffffff');

/** Soft: drawn small. */
const night =
  disc(0, 0, 100, glow('#4a3cb8', '#2e2288 48%', '#241a6ce0 72%', '#1c104800')) +
  moved(-8, -18, oval(0, 0, 74, 24, glow('#a870f0b0', '#5c6cf060 50%', '#5c6cf000')), 1, -28) +
  moved(10, -6, oval(0, 0, 60, 11, glow('#ffc8f0a0', '#c88cf050 50%', '#a870f000')), 1, -28);
/**
 * The rings are centred on 0, 0 and stay in place while the sky turns; the movement shows in the
 * dashes, specks and glints.
 */
const sky =
  moved(-375, 0, specks(-300, 220, 60, 13, ['#ffffff', '#cfd4ff', '#ffe9b0'], 5)) +
  disc(0, 0, 286, 'none', `stroke="${gold[1]}" stroke-width="4" opacity=".8"`) +
  disc(0, 0, 270, 'none', `stroke="${gold[0]}" stroke-width="2" opacity=".6" stroke-dasharray="3 15"`) +
  spark(-130, -150, 18) +
  spark(150, -90, 16) +
  spark(-196, 60, 14) +
  spark(180, 110, 18);

/**
 * Threads come before the stars, which hide their ends, and the bursts lie on top. Apart from the
 * bursts, nothing fades out: the picture is still lit at 760.
 */
export const dipper: Effect = {
  texiao: once(
    760,
    act(night, [0, { size: 1.4, light: 0 }], [200, { size: 3.6, light: 100, glide: 'slowDown' }], [760, { size: 3.8 }]),
    act(sky, [0, { size: 0.7, turn: -40, light: 0 }], [LANDS, { size: 1, turn: 0, light: 100, glide: 'slowDown' }], [760, {}]),
    row(places.length - 1, (at) => {
      // Joins a star to the next one, so there is one thread fewer than there are stars.
      const [[x, y], [toX, toY]] = [places[at]!, places[at + 1]!];
      // atan2 gives radians and turn takes degrees. The first thread goes 8 right and 174 up:
      // about 174 long, turned by -87°.
      const turn = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
      // Leaves its star as that one lights up and arrives as the next one does; the first thread
      // runs from 60 to 118.
      return act(
        thread(Math.hypot(toX - x, toY - y)),
        [0, { x, y, turn, size: [0.01, 1], light: 0 }],
        [lightsUp(at), { light: 100, glide: 'jump' }],
        [lightsUp(at + 1), { size: 1 }],
        [760, {}],
      );
    }),
    row(places.length, (at) => {
      const [x, y, size] = places[at]!;
      // Overshoots before it settles: the first star, of size 0.8, goes from 0.16 to 1.12 and back
      // to 0.8. Neighbours come to rest tilted 7° in opposite directions.
      return act(
        star,
        [0, { x, y, size: size * 0.2, turn: -70, light: 0 }],
        [lightsUp(at), { light: 100, glide: 'jump' }],
        [lightsUp(at) + 60, { size: size * 1.4, turn: 10, glide: 'slowDown' }],
        [lightsUp(at) + 130, { size, turn: (at % 2 ? 1 : -1) * 7 }],
        [760, {}],
      );
    }),
    row(places.length, (at) => {
      const [x, y, size] = places[at]!;
      // Grows and fades within 200 of its star lighting up, so the last one is gone at 608.
      return act(
        burst,
        [0, { x, y, size: size * 0.4, light: 0 }],
        [lightsUp(at), { light: 100, glide: 'jump' }],
        [lightsUp(at) + 200, { size: size * 1.5, light: 0, glide: 'slowDown' }],
      );
    }),
  ),
};
