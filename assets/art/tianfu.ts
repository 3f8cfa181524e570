/**
 * The tree of talents: its trunk, limbs with and without sap, blossom, and the rings around the
 * talents.
 */

import { disc, down, faded, glow, line, many, paints, picture, type Recipes, range, shape, shine, times } from '#art';

/** How far tiers and branches lie apart. */
const [HIGH, WIDE] = [190, 189];

/** From a talent down to the one that bears it, so many branches to the right. */
const limb = (branches: number, sap: string) => {
  const half = branches * WIDE + 20;
  const path = `M${half},0 C${half},${HIGH * 0.6} ${half + branches * WIDE},${HIGH * 0.4} ${half + branches * WIDE},${HIGH}`;
  return picture(half * 2, HIGH, line(path, '#1c1438', 24) + line(path, '#5a4488', 18) + line(path, sap, 5));
};

const puffs = (fill: string, shift: number, size: number) =>
  times(9, (at) => {
    const turn = (at / 9) * Math.PI * 2;
    return disc(88 + Math.cos(turn) * 52 + shift, 88 + Math.sin(turn) * 50 + shift * 1.3, size, fill);
  });

const ring = (edge: string) => picture(108, 108, disc(54, 54, 51, '#1c1438') + disc(54, 54, 48, edge) + disc(54, 54, 42, '#2a2050'));

export default {
  ...many('limb', range(0, 2), (branches) => limb(branches, '#7c64b0')),
  ...many('sap', range(0, 2), (branches) => limb(branches, '#ffe08a')),
  trunk: picture(
    150,
    142,
    shape('M58,0 H92 C94,70 110,112 150,142 H0 C40,112 56,70 58,0Z', down('#6a5098', '#3a2a68'), 'stroke="#1c1438" stroke-width="4"'),
  ),
  bloom: picture(
    176,
    176,
    shine(88, 88, 88, '#ff9ab0', '60') +
      puffs('#c85a7c', 0, 25) +
      puffs(paints.pink[1], -4, 21) +
      puffs('#ffc8cc', -8, 12) +
      faded(
        0.9,
        times(5, (at) => disc(88 + Math.cos(at * 1.26) * 60, 88 + Math.sin(at * 1.26) * 58, 4, '#fff6d8')),
      ),
  ),
  ring: ring('#8a7ab0'),
  ring_next: ring('#6ad0b0'),
  ring_active: ring('#f0bc58'),
  chosen: picture(
    128,
    128,
    disc(64, 64, 62, glow('#ffe59e00 74%', '#ffe59ec0 88%', '#ffe59e00')) + disc(64, 64, 56, 'none', 'stroke="#fff3c8" stroke-width="5"'),
  ),
} satisfies Recipes;
