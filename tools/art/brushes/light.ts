/**
 * Light and what floats in it: discs with a halo, rays, shafts, dust, and dusk at the edges. Places
 * are 750 wide.
 */

import { chance } from '../land';
import { down, glow } from '../paint';
import { disc, faded, line, moved, oval, rect, shape } from '../picture';
import { blurred, rounded, times } from './outline';

export const WIDE = 750;
export const MID = WIDE / 2;

/**
 * Light that fades outwards; `strength` is its opacity in the middle, as two hexadecimal digits.
 */
export const shine = (x: number, y: number, r: number, color: string, strength = 'b0') =>
  disc(x, y, r, glow(`${color}${strength}`, `${color}50 50%`, `${color}00`));

/** Rays around a point, bright near it. */
export const rays = (x: number, y: number, r: number, color: string, many = 16, strength = 0.4) => {
  const ray = shape(
    `M-4,-${rounded(r * 0.3)} L-${rounded(r * 0.09)},-${r} H${rounded(r * 0.09)} L4,-${rounded(r * 0.3)}Z`,
    down(`${color}00`, color),
  );
  return faded(
    strength,
    times(many, (at) => moved(x, y, ray, at % 2 ? 0.8 : 1, (at * 360) / many)),
  );
};

/** `light` tints the sky around it: cold over water, warm over clouds. */
export const moon = (x: number, y: number, r: number, light = '#9cc4d4') =>
  shine(x, y, r * 2.5, light, '80') +
  disc(x, y, r, down('#fffdf0', '#fff6d6 40%', '#fbdf9c')) +
  (
    [
      [-0.34, -0.26, 0.13],
      [0.46, 0.3, 0.15],
      [0.2, -0.56, 0.07],
    ] as const
  )
    .map(([dx, dy, size]) => disc(x + dx * r, y + dy * r, size * r, '#eec884', 'opacity=".32"'))
    .join('');

export const sun = (x: number, y: number, r: number, light = '#ffd08a', color = '#fff6d8') =>
  shine(x, y, r * 4.4, light, 'a0') + disc(x, y, r, color);

/** Rings of light around a thing, as they are drawn around what is holy. */
export const rings = (x: number, y: number, r: number, color = '#ffe9b0', many = 3) =>
  times(many, (at) =>
    disc(x, y, r * (1 + at * 0.16), 'none', `stroke="${color}" stroke-width="${at ? 1.6 : 3}" opacity="${rounded(0.7 - at * 0.2)}"`),
  );

/** Stars, dust, snow or embers: most are small and faint. */
export const specks = (top: number, bottom: number, many: number, seed: number, colors = ['#fff6dc'], size = 2) => {
  const next = chance(seed);
  return times(many, (i) =>
    disc(
      rounded(next() * WIDE),
      rounded(top + next() * (bottom - top)),
      rounded(0.7 + next() ** 3 * size),
      colors[i % colors.length]!,
      `opacity="${rounded(0.3 + next() * 0.6)}"`,
    ),
  );
};

/** Beams that fall from the upper left, or through a window at `from`. */
export const shafts = (color: string, strength = 0.2, from = 0) => {
  const beam = (x: number, wide: number) =>
    shape(`M${x - 60},-40 h${wide} L${x + 520},900 h${-wide * 2.6}Z`, down(color, `${color}00`), `opacity="${strength}"`);
  return blurred(9, beam(from, 70) + beam(from + 150, 54) + beam(from + 250, 38));
};

/** Light that lies on the ground below a lamp or a thing. */
export const pool = (x: number, y: number, half: number, color: string, strength = '90') =>
  oval(x, y, half, half * 0.34, glow(`${color}${strength}`, `${color}40 50%`, `${color}00`));

/** Where a stage ends and the paper begins. */
export const dusk = (bottom: number, color: string) => rect(0, bottom - 60, WIDE, 60, 0, down(`${color}00`, `${color}c8`));

/**
 * Darker towards the edges of a whole screen, so that the eye stays in the middle and bars stand
 * well.
 */
export const vignette = (color: string, high = 1334) =>
  rect(0, high * 0.75, WIDE, high * 0.25, 0, down(`${color}00`, `${color}c0`)) +
  rect(0, 0, WIDE, 150, 0, down(`${color}90`, `${color}00`)) +
  rect(-150, -200, WIDE + 300, high + 300, 0, glow(`${color}00 56%`, `${color}a0`));

/** A flame without ink, its foot at the point 0, 0 and as tall as 60. */
export const flame = (colors: readonly [outer: string, middle: string, core: string] = ['#ff7a30', '#ffc44a', '#fff4c0']) =>
  shape('M-17,0 C-26,-20 -6,-28 -3,-60 C9,-38 28,-22 17,0 Q0,9 -17,0Z', colors[0]) +
  shape('M-11,0 C-17,-15 -3,-22 -1,-44 C7,-28 18,-15 11,0 Q0,6 -11,0Z', colors[1]) +
  shape('M-6,0 C-9,-10 -1,-13 0,-26 C5,-16 10,-9 6,0 Q0,4 -6,0Z', colors[2]);

/**
 * Tongues of fire without ink: all of one colour before the next, each colour lower and narrower.
 */
export function fire(
  x: number,
  foot: number,
  half: number,
  tall: number,
  seed: number,
  colors = ['#e04a2c', '#fb8034', '#ffb84c', '#fff0bc'],
) {
  const next = chance(seed);
  const tongue = (at: number, wide: number, high: number) =>
    `M${rounded(at - wide)},${foot} C${rounded(at - wide * 0.5)},${rounded(foot - high * 0.35)} ${rounded(at - wide * 0.1)},${rounded(foot - high * 0.5)} ${rounded(at + wide * 0.1)},${rounded(foot - high)} C${rounded(at + wide * 0.2)},${rounded(foot - high * 0.55)} ${rounded(at + wide * 0.7)},${rounded(foot - high * 0.3)} ${rounded(at + wide)},${foot}Z`;
  return colors
    .map((color, layer) => {
      const many = 9 - layer * 2;
      const reach = half * (1 - layer * 0.16);
      const tongues = times(many, (at) => {
        const side = (at / (many - 1)) * 2 - 1;
        return tongue(x + side * reach * 0.84, (reach / many) * 2.5, tall * (1 - layer * 0.2) * (0.45 + next() * 0.55));
      });
      return shape(tongues, color, 'opacity=".9"');
    })
    .join('');
}

/** A candle with its light, standing on the point 0, 0. */
export const candle = (tall = 30, wax = '#f4e6cc') =>
  shine(0, -tall - 12, 54, '#ffc870', '90') +
  rect(-6, -tall, 12, tall, 2, wax) +
  line(`M0,${-tall} v-4`, '#5a3430', 2) +
  moved(0, -tall - 3, flame(), 0.36);
