/**
 * What carries the light on: water, floors, grass, stairs, and what a thing stands on. Places are
 * 750 wide.
 */

import { chance } from '../land';
import { across, down, glow } from '../paint';
import { line, moved, oval, rect, shape } from '../picture';
import { MID, WIDE } from './light';
import { lit } from './lit';
import { rounded, times } from './outline';
import { type Paint, paints } from './paints';

/**
 * Water from `y` on. The light above `x` lies on it in stripes that grow fainter; rings run around
 * `x`, `y` + 66.
 */
export function water(
  x: number,
  y: number,
  bottom: number,
  seed: number,
  { colors = ['#3b97a0', '#1f5c7c 40%', '#153a5e 75%', '#0e1c3a'], light = '#f4eec8', rings = 3 } = {},
) {
  const next = chance(seed);
  const stripes = times(Math.floor((bottom - y) / 8.4), (i) => {
    const half = 58 + next() * 88;
    const strength = rounded(0.75 - i * 0.035);
    if (strength <= 0) return '';
    return rect(
      rounded(x - half + (next() - 0.5) * 70),
      rounded(y + 5 + i * 8.4),
      rounded(half * 2),
      i % 3 ? 3 : 4.4,
      2,
      light,
      `opacity="${strength}"`,
    );
  });
  const circles = times(rings, (i) =>
    oval(
      x,
      y + 66,
      96 * (1 + i * 0.62),
      16 * (1 + i * 0.62),
      'none',
      `stroke="#c8f0ee" stroke-width="${3 - i}" opacity="${rounded(0.9 - i * 0.3)}"`,
    ),
  );
  return rect(0, y, WIDE, bottom - y, 0, down(...colors)) + stripes + circles;
}

/** Slabs in bond that grow towards us; the seams are hardly seen. */
export function slabs(y: number, bottom: number, colors: readonly string[], seam: string, strength = 0.16): string {
  const row = (at: number) => rounded(y + (bottom - y) * (at / 9) ** 1.8);
  const reach = (at: number) => 0.2 + ((row(at) - y) / (bottom - y)) * 1.5;
  const seams = times(
    9,
    (i) =>
      `M0,${row(i + 1)}H${WIDE}` +
      times(15, (ray) => {
        const x = (ray - 7 + (i % 2) / 2) * 250;
        return Math.abs(x * reach(i)) > 420
          ? ''
          : `M${rounded(MID + x * reach(i))},${row(i)} L${rounded(MID + x * reach(i + 1))},${row(i + 1)}`;
      }),
  );
  return rect(0, y, WIDE, bottom - y, 0, down(...colors)) + line(seams, seam, 2, `opacity="${strength}"`);
}

/** Boards that run towards us. */
export const planks = (y: number, bottom: number, colors: readonly string[], seam: string, strength = 0.4) =>
  rect(0, y, WIDE, bottom - y, 0, down(...colors)) +
  line(
    times(9, (at) => `M${MID + (at - 4) * 84},${y} L${MID + (at - 4) * 240},${bottom}`),
    seam,
    3,
    `opacity="${strength}"`,
  );

/** Grass with a soft edge, lit in the middle. */
export const meadow = (y: number, bottom: number, colors: readonly string[], light = '#ffeeb4') =>
  shape(
    `M0,${y + 8} C160,${y - 10} 280,${y + 6} ${MID},${y + 4} C500,${y + 2} 620,${y - 12} ${WIDE},${y + 6} V${bottom} H0Z`,
    down(...colors),
  ) + oval(MID, y + (bottom - y) * 0.42, 380, (bottom - y) * 0.4, glow(`${light}88`, `${light}38 52%`, `${light}00`));

/** Broad steps up to the point `x`, `y`, `half` wide to both sides there. */
export const stairs = (x: number, y: number, half: number, many: number, paint: Paint = paints.stone) =>
  times(many, (step) => {
    const at = many - 1 - step;
    const [wide, high] = [half + at * 16, 11 + at * 1.6];
    const top = y + at * (10 + at * 0.8);
    return (
      shape(`M${x - wide},${top} h${wide * 2} v${high} h${-wide * 2}Z`, paint[2]) +
      rect(x - wide, top, wide * 2, high * 0.55, 1, across(paint[0], paint[1]))
    );
  });

/** A round stone on which a thing stands; its top is at the point `x`, `y`. */
export const pedestal = (x: number, y: number, half: number, paint: Paint = paints.stone, trim: Paint = paints.gold) => {
  const drum = (y: number, half: number, high: number, paint: Paint) =>
    lit(
      `M${-half},${y} A${half},${half * 0.24} 0 0 0 ${half},${y} V${y + high} A${half},${half * 0.24} 0 0 1 ${-half},${y + high}Z`,
      paint,
      { depth: 10, gleam: 0.3 },
    ) + oval(0, y, half, half * 0.24, down(paint[1], paint[0]), 'stroke="#2b1c2c" stroke-width="3"');
  return moved(
    x,
    y,
    drum(half * 0.36, half, half * 0.2, paint) +
      drum(half * 0.2, half * 0.86, half * 0.07, trim) +
      drum(0, half * 0.78, half * 0.17, paint),
  );
};

/** A rock that floats in the air with grass on it; its top is at the point `x`, `y`. */
export const floatingRock = (x: number, y: number, half: number, paint: Paint = paints.earth, grass: Paint = paints.moss) => {
  const size = half / 100;
  return moved(
    x,
    y,
    lit('M-98,0 L-74,34 L-52,44 L-40,78 L-16,90 L-2,124 L18,86 L44,74 L56,40 L80,30 L98,0Z', paint, {
      depth: 14,
      inside: shape('M-40,0 L-30,60 L-2,124 L4,50 L26,0Z M50,0 L40,60 L56,40Z', paint[2], 'opacity=".3"'),
    }) +
      lit(
        'M-102,0 C-98,-16 -40,-24 0,-24 C40,-24 98,-16 102,0 C96,14 84,8 76,14 C66,24 56,10 42,14 C28,26 14,12 0,16 C-16,28 -28,12 -44,16 C-58,26 -66,10 -78,14 C-88,14 -98,10 -102,0Z',
        grass,
        {
          depth: 7,
          gleam: 0.3,
        },
      ),
    size,
  );
};

/** A tuft of grass; its root is at the point 0, 0. */
export function tuft(size: number, fill: string, seed = 1, blades = 6): string {
  const next = chance(seed);
  return shape(
    times(blades, (at) => {
      const lean = (at / (blades - 1) - 0.5) * 1.7;
      const tall = size * (0.65 + next() * 0.5) * (1 - Math.abs(lean) * 0.3);
      const [root, tip, half] = [lean * size * 0.16, lean * size * 0.85, size * 0.07];
      return `M${rounded(root - half)},0 Q${rounded(root + lean * size * 0.1)},${rounded(-tall * 0.6)} ${rounded(tip)},${rounded(-tall)} Q${rounded(root + lean * size * 0.24 + half)},${rounded(-tall * 0.5)} ${rounded(root + half)},0Z`;
    }),
    fill,
  );
}
