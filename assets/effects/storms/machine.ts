/**
 * 天机星盘: the machine that moves the stars unfolds behind the fighters, clicks into place, and
 * strikes.
 */

import { ball, lit, paints, roundPath } from '#art/brushes/index';
import { glow } from '../../../tools/art/paint';
import { disc, line, moved } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { layered, times } from '../strokes';

const { gold, bronze, navy } = paints;
/**
 * Copy number at is turned by at * 360 / many degrees about the middle, so twelve copies stand 30
 * degrees apart. The number is handed to draw as well, so that copies can differ.
 */
const around = (many: number, draw: (at: number) => string) => times(many, (at) => moved(0, 0, draw(at), 1, (at * 360) / many)).join('');

/** A flat ring of metal. */
const band = (outer: number, inner: number, [light, middle, deep]: readonly [string, string, string]) => {
  // The ring is made of strokes, not of fills, so each circle runs through the middle of its own
  // width. For 334 and 262 the width is 72 around a radius of 298; the dark circle is 8 wider and
  // shows 4 on either side.
  const wide = outer - inner;
  const circle = (r: number, color: string, width: number) => disc(0, 0, r, 'none', `stroke="${color}" stroke-width="${width}"`);
  const mid = (outer + inner) / 2;
  return (
    circle(mid, '#2b1c2c', wide + 8) +
    circle(mid, deep, wide) +
    circle(mid + 1, middle, wide * 0.72) +
    circle(outer - wide * 0.26, light, wide * 0.16)
  );
};

/**
 * The teeth are rooted at 330, inside the band's edge at 334, and come before the band in the
 * ring, which covers their roots.
 */
const teeth = around(40, () => lit('M-13,-330 L-9,-352 H9 L13,-330Z', gold, { depth: 3, line: 4 }));
/** Sun and planets; foes cast it mirrored, and these signs can bear it. */
const signs = [...'日木火土金水'];
/**
 * Ticks stand 6 degrees apart and each fifth is longer, so a long one comes every 30 degrees, just
 * where the twelve signs stand. The six signs go round twice.
 */
const outer =
  teeth +
  band(334, 262, gold) +
  around(60, (at) => line(`M0,-270 V-${at % 5 ? 278 : 288}`, '#7c4414', 4)) +
  around(
    12,
    (at) => `<text font-family="Ma Shan Zheng" font-size="46" text-anchor="middle" y="-288" fill="#6a2c14">${signs[at % 6]}</text>`,
  );

/**
 * Each of the three low bits of sign is one row: set gives a whole bar, unset a bar with a gap. So
 * 5 gives whole, broken, whole. Row 0 is the outermost once the group stands on the ring.
 */
const bars = (sign: number) =>
  [0, 1, 2]
    .map((at) =>
      sign & (1 << at) ? line(`M-24,${at * 14} H24`, '#ffe9a8', 8) : line(`M-24,${at * 14} H-7 M7,${at * 14} H24`, '#ffe9a8', 8),
    )
    .join('');
/**
 * The list must have eight entries, one for each step of 45 degrees; it holds each number from 0
 * to 7 once. The extra turn of 22.5 degrees puts the balls halfway between the groups.
 */
const inner =
  band(250, 160, navy) +
  around(8, (at) => moved(0, -220, bars([7, 3, 5, 1, 0, 4, 2, 6][at]!))) +
  moved(
    0,
    0,
    around(8, () => ball(0, -204, 8, gold, { line: 2 })),
    1,
    22.5,
  );

/**
 * Both the picture of the disk and the starting points of the rays are taken from these, so a star
 * that is moved here takes its ray along. The row of rays counts on there being seven.
 */
const dipper = [
  [-92, -34],
  [-48, -54],
  [-8, -34],
  [20, 6],
  [26, 54],
  [84, 62],
  [92, 8],
] as const;
/**
 * Joining the pairs with L gives a path at once, as each pair turns into text with a comma:
 * M-92,-34L-48,-54 and so on.
 */
const heart =
  disc(0, 0, 152, glow('#4c6ce0f0', '#24349cf0 60%', '#10164cf0'), 'stroke="#f2c04c" stroke-width="7"') +
  around(12, (at) => disc(0, -[120, 96, 132][at % 3]!, at % 2 ? 2.6 : 4, '#dce8ff')) +
  line(`M${dipper.join('L')}`, '#9cc0ff', 5) +
  dipper.map(([x, y], at) => disc(x, y, 15, glow('#ffffff', '#fff0a0 40%', '#ffd86000')) + disc(x, y, at % 3 ? 6 : 8, '#fffbe0')).join('');
const hand =
  lit('M-12,0 L-7,-250 L0,-300 L7,-250 L12,0 L7,70 H-7Z', ['#fff6d0', '#f0a83c', '#8c4414'], { depth: 5, line: 4 }) + ball(0, 0, 24, gold);

const cog =
  around(10, () => lit('M-16,-66 L-11,-92 H11 L16,-66Z', bronze, { depth: 4, line: 4 })) +
  lit(`${roundPath(0, 0, 72)}`, bronze, { depth: 10, line: 4 }) +
  disc(0, 0, 40, '#3c1c20') +
  around(4, () => line('M0,0 V-66', bronze[1], 16)) +
  ball(0, 0, 22, gold);
/**
 * Its root is at zero and it points right, so stretching its first size makes it shoot out of a
 * star, and turning it swings it around that star.
 */
const ray = layered(
  [
    [0, 0],
    [160, 0],
    [420, 0],
  ],
  46,
  ['#3c64e0', '#84b4ff', '#e4f0ff', '#ffffff'],
  0.2,
);
const flash = disc(0, 0, 120, glow('#ffffff', '#bcd8ffc0 36%', '#5c8cff00'));

/**
 * The rings, the hand, the flash and the rays all take their place from this point, the cogs only
 * their height; move the machine here.
 */
const [X, Y] = [0, -60];
/** Parts unfold from the middle, turn, stop with a click at the contact, and fold again. */
const turning = (from: number, comes: number) =>
  [
    [0, { x: X, y: Y, size: 0.1, turn: from, light: 0 }],
    [comes, { light: 100, glide: 'jump' }],
    [comes + 190, { size: 0.92, turn: from * 0.4, glide: 'slowDown' }],
    [500, { size: 0.86, turn: 0, glide: 'speedUp' }],
    [545, { turn: -from * 0.03, size: 0.89 }],
    [600, { turn: 0, size: 0.86 }],
    [820, { turn: -from * 0.1 }],
    [1040, { size: 0.96, turn: -from * 0.4, light: 0, glide: 'speedUp' }],
  ] as const;
/**
 * All parts stop turning at 500, and the rays begin at 490. The hand, from -280, is at -112 by
 * 340, at 0 by 500, and swings over to 8.4 at 545 before it rests. A part must come early enough
 * for comes + 190 to stay below 500.
 */
export const machine: Effect = {
  texiao: once(
    1060,
    row(2, (at) =>
      act(
        cog,
        [0, { x: at ? 330 : -330, y: Y + (at ? 230 : -250), size: 0.3, light: 0, turn: at ? 160 : -160 }],
        [240, { size: 1.25, light: 100, glide: 'slowDown' }],
        [500, { turn: 0, glide: 'even' }],
        [820, {}],
        [1000, { light: 0 }],
      ),
    ),
    act(outer, ...turning(120, 0)),
    act(heart + inner, ...turning(-150, 60)),
    act(hand, ...turning(-280, 150)),
    row(7, (at) => {
      // Rays fan from -46 to 56 degrees and follow each other by 22, the last one starting at 622.
      const [x, y] = dipper[at]!;
      return act(
        ray,
        [0, { x: X + x, y: Y + y, turn: -46 + at * 17, size: [0.1, 1], light: 0 }],
        [490 + at * 22, { light: 100, glide: 'jump' }],
        [580 + at * 22, { size: [1.1, 1], glide: 'slowDown' }],
        [720 + at * 22, { size: [1.2, 0.1], light: 0 }],
      );
    }),
    act(
      flash,
      [0, { x: X, y: Y, size: 0.5, light: 0 }],
      [490, { light: 100, glide: 'jump' }],
      [700, { size: 1.4, light: 0, glide: 'slowDown' }],
    ),
  ),
};
