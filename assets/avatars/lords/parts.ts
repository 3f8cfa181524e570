/**
 * What several lords have: eyes, a robe, hands that come up from below, and the rhythm of a cast.
 */

import { along, LINE, lit, type Paint, roundPath, solid } from '#art/brushes/index';
import { glow } from '#art/paint';
import { disc, line, oval } from '#art/picture';
import { grow, move, type Part } from '../../../tools/motion/cutout';

/** Lower edge of the paintings. */
export const FOOT = 700;

export const eye = (x: number, y: number, iris: string) =>
  oval(x, y, 13, 10, '#fffaf0', `stroke="${LINE}" stroke-width="3"`) +
  disc(x - 1, y, 7.5, iris) +
  disc(x - 1, y, 4, LINE) +
  disc(x - 4, y - 3, 2.4, '#fff') +
  line(`M${x - 16},${y - 3} Q${x},${y - 17} ${x + 16},${y - 1}`, LINE, 4.5);

/** Covers an eye. */
export const lid = (x: number, y: number, skin: string) =>
  oval(x, y - 1, 17, 14, skin) + line(`M${x - 16},${y} Q${x},${y + 13} ${x + 16},${y + 1}`, LINE, 4.5);

export const robe = (cloth: Paint, cape: Paint, trim: Paint) =>
  solid('M0,560 C90,560 190,590 250,700 L0,700', cloth, { depth: 12 }) +
  solid('M0,540 C80,540 160,570 204,628 Q176,654 150,636 Q128,668 98,646 Q74,680 46,654 Q24,680 0,664', cape, { depth: 10 }) +
  line(
    'M-196,630 Q-174,646 -150,627 Q-128,656 -98,636 Q-74,668 -46,643 Q-24,668 0,653 Q24,668 46,643 Q74,668 98,636 Q128,656 150,627 Q174,646 196,630',
    trim[1],
    5,
  );

/** Light behind him. It grows when he casts. */
export const halo = (y: number, radius: number, color: string): Part => ({
  name: 'light',
  at: [0, y],
  size: radius / 100,
  drawing: disc(0, 0, 100, glow(`${color}80`, `${color}38 50%`, `${color}00`)),
});

/** An arm stands on its joint, the palm to the front and the thumb at the inner side. */
export const arm = (sleeve: Paint, cuff: Paint, hand: string) =>
  hand +
  lit('M-30,-150 C-44,-90 -50,-40 -52,30 L56,30 C52,-40 46,-90 34,-150Z', sleeve, { depth: 9 }) +
  lit('M-36,-166 Q0,-154 38,-166 L42,-130 Q0,-116 -42,-130Z', cuff, { depth: 5 });

export const palm = (skin: Paint) =>
  lit(
    [
      roundPath(0, -188, 25, 30),
      along('-14,-200 -21,-226 -23,-243', '13 13 10'),
      along('-4,-204 -5,-238 -5,-256', '13 13 10'),
      along('8,-204 12,-234 13,-249', '13 13 10'),
      along('17,-198 26,-220 29,-231', '12 12 9'),
      along('-16,-182 -34,-194 -40,-208', '14 12 9'),
    ],
    skin,
    { depth: 5 },
  );

/** When he holds his breath, lets go, lowers his hands, and is calm again. */
export const Cast = { breath: 200, held: 250, release: 300, sinks: 640, sunk: 900, ends: 1800 } as const;

/** How far below the edge his hands wait. */
export const BELOW = 270;
export const raiseHands = () =>
  move(
    'arm',
    [0, 0, BELOW],
    [160, 0, -8],
    [Cast.breath, 0, 0],
    [Cast.sinks, 0, 0],
    [Cast.sunk, 0, BELOW, 'speedUp'],
    [Cast.ends, 0, BELOW],
  );

export const breathe = (ms: number, high = 1.015) =>
  grow('body', [0, 1, 1], [ms * 0.25, 1 - (high - 1) / 3, high], [ms * 0.5, 1, 1], [ms * 0.75, 1 - (high - 1) / 3, high], [ms, 1, 1]);

/** The light flares up at the release. */
export const flare = () =>
  grow(
    'light',
    [0, 1, 1],
    [Cast.held, 0.8, 0.8],
    [Cast.release + 40, 2, 2, 'slowDown'],
    [Cast.sinks, 1.7, 1.7],
    [Cast.sunk + 100, 1, 1],
    [Cast.ends, 1, 1],
  );
