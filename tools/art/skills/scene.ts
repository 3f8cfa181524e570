/**
 * The little scene in which a skill stands: sky, far shapes, the light of what it does, its motif,
 * dark corners, frame.
 */

import { around, nameOf, rounded, times, within } from '../brushes';
import { chance } from '../land';
import { down, glow } from '../paint';
import { disc, moved, oval, type Picture, picture, rect, shape } from '../picture';

/** Three colours from the sky's top to the horizon, and what stands there. */
type Ground = readonly [deep: string, strong: string, light: string, far: keyof typeof fars];

/** Far shapes in one tone: `fill` is the deepest colour, half transparent. */
const fars = {
  // Each far shape fills a box from -60 to 60 around the origin. The ground shapes close along
  // y=60, so the tone reaches the bottom edge.
  hills: (fill: string) => shape('M-60,34 C-40,14 -20,14 0,30 C16,14 40,8 60,26 V60 H-60Z', fill),
  peaks: (fill: string) => shape('M-60,40 L-38,2 L-22,26 L-4,-10 L18,28 L38,-2 L60,34 V60 H-60Z', fill),
  flames: (fill: string) =>
    shape(
      'M-60,60 V22 C-52,34 -48,24 -50,10 C-38,20 -34,34 -28,30 C-26,16 -20,10 -20,-2 C-6,14 -8,30 0,32 C8,28 4,12 14,2 C20,16 24,30 32,30 C38,24 36,12 44,6 C48,20 56,26 60,16 V60Z',
      fill,
    ),
  trunks: (fill: string) => [-52, -36, -14, 22, 40, 54].map((x, at) => rect(x - 4, -60, 5 + (at % 3) * 3, 120, 0, fill)).join(''),
  // Six arcs of 20 units span the full 120. The bands begin at y=16, 29 and 42 and all run down to
  // 60, so the half-transparent tone grows denser with each one.
  waves: (fill: string) =>
    times(3, (at) => shape(`M-60,${16 + at * 13} q10,-9 20,0 q10,9 20,0 q10,-9 20,0 q10,9 20,0 q10,-9 20,0 q10,9 20,0 V60 H-60Z`, fill)),
  clouds: (fill: string) =>
    [
      [-40, 34, 26],
      [-10, 44, 28],
      [24, 38, 26],
      [50, 30, 20],
    ]
      .map(([x, y, r]) => oval(x, y, r, r * 0.62, fill))
      .join(''),
  stars: (fill: string) => shape('M-60,44 C-20,30 20,30 60,44 V60 H-60Z', fill),
  curtains: (fill: string) =>
    [-1, 1].map((way) => moved(0, 0, shape('M-60,-60 H-22 C-30,-20 -40,0 -50,10 C-44,30 -44,46 -46,60 H-60Z', fill), [way, 1])).join(''),
  // Blocks of 27 by 25 stand on a grid of 30 by 28, which leaves joints of 3. Odd rows shift by 15
  // and start at x=-51, just at the window's left edge.
  stones: (fill: string) => times(4, (row) => times(5, (at) => rect(-66 + at * 30 + (row % 2) * 15, -56 + row * 28, 27, 25, 3, fill))),
} as const;

/**
 * Colours must be written as # and six digits, because `skillScene` appends two more for opacity.
 * `satisfies` checks each row's far shape, yet keeps the keys exact for `GroundName`.
 */
export const grounds = {
  fire: ['#4a1020', '#d0482c', '#ffc070', 'flames'],
  blood: ['#3c0818', '#b4243c', '#ff9c88', 'curtains'],
  gold: ['#74380e', '#e49c34', '#fff0b4', 'clouds'],
  ice: ['#142c6c', '#4898d8', '#dcf8ff', 'peaks'],
  thunder: ['#1a1248', '#5c44b8', '#ccb4ff', 'clouds'],
  night: ['#0c0e36', '#34387c', '#9488cc', 'stars'],
  wood: ['#0c3a34', '#3c9468', '#d0f0a0', 'trunks'],
  water: ['#0a3858', '#2c98b0', '#c8f6ec', 'waves'],
  earth: ['#3e2420', '#a87044', '#f4d090', 'hills'],
  paper: ['#7c6c64', '#d0bc98', '#fff6dc', 'peaks'],
  jade: ['#0c4044', '#3ca48c', '#d8fadc', 'hills'],
  dusk: ['#3a1c50', '#c45c7c', '#ffd4a0', 'hills'],
  steel: ['#1e2a48', '#5c7cac', '#d8e8f8', 'stones'],
  violet: ['#30104c', '#9c44ac', '#ffc8f2', 'stars'],
  sky: ['#1a4c8c', '#68b4e4', '#fff4d8', 'clouds'],
  hall: ['#341424', '#94403c', '#f4b070', 'curtains'],
  poison: ['#16301c', '#5c8c34', '#e0f094', 'trunks'],
  shadow: ['#0e0a20', '#3c2c5c', '#8c78ac', 'peaks'],
} as const satisfies Record<string, Ground>;
export type GroundName = keyof typeof grounds;

/**
 * What shines behind the motif: rays when it strikes, a ring when it protects, a beam when it
 * heals.
 */
const lights = {
  rays: (light: string) => around(14, shape('M0,8 L-9,-95 H9Z', light, 'opacity=".26"')),
  ring: (light: string) => [47, 40].map((r) => disc(0, 2, r, 'none', `stroke="${light}" stroke-width="1.8" opacity=".7"`)).join(''),
  beam: (light: string) => shape('M-26,-60 H-6 L2,60 H-58Z M2,-60 H16 L44,60 H14Z', down(light, `${light}10`), 'opacity=".5"'),
  // The discs overlap, so the light builds toward the middle: 20% in the outer band, 36% in the
  // next, about 49% within radius 26.
  halo: (light: string) => [50, 38, 26].map((r) => disc(0, 4, r, light, 'opacity=".2"')).join(''),
};
export type SkillLight = keyof typeof lights;

/**
 * The motif's own outline is blurred, dropped by 3 and weakened to 55%, then merged beneath the
 * motif. The id must match the `url(#motif)` in `skillScene`.
 */
const SHADOW =
  '<filter id="motif" filterUnits="userSpaceOnUse" x="-60" y="-60" width="120" height="120"><feGaussianBlur in="SourceAlpha" stdDeviation="1.6"/><feOffset dy="3"/><feComponentTransfer><feFuncA type="linear" slope=".55"/></feComponentTransfer><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>';
const WINDOW = 'M-34,-51H34Q51,-51 51,-34V34Q51,51 34,51H-34Q-51,51 -51,34V-34Q-51,-51 -34,-51Z';
const INK = '#1a0f26';

export function skillScene(name: GroundName, light: SkillLight, motif: string, isActive: boolean, size = 100): Picture {
  const [deep, strong, bright, far] = grounds[name];
  // The seed rests on lengths taken from the motif alone, so ground, light and size do not alter
  // it.
  const next = chance(nameOf(motif).length + motif.length);
  const square = (half: number, round: number, fill: string) => rect(-half, -half, half * 2, half * 2, round, fill);
  const dust = times(12, () => {
    // A direction and a distance from the centre: draws of 0.25 and 0.5 give 1.57 and 46, a speck
    // near (0, 46).
    const [turn, away] = [next() * 6.28, 34 + next() * 24];
    return disc(rounded(Math.cos(turn) * away), rounded(Math.sin(turn) * away), rounded(0.8 + next() * 1.5), '#ffffff', 'opacity=".8"');
  });
  const band = isActive ? ['#fff6d8', '#f0bc58', '#b8621c'] : ['#f4d8a4', '#a87444', '#5c3420'];
  // Later layers cover earlier ones. The dark corners come last and so shade the motif too; they
  // stay clear up to 64% of the radius. At 0.86 a motif reaching 60 shrinks to 51.6, about the
  // window's half width of 51.
  const scene =
    square(60, 0, down(deep, `${strong} 48%`, bright)) +
    fars[far](`${deep}70`) +
    disc(0, 4, 62, glow(`${bright}e0`, `${bright}80 50%`, `${bright}00`)) +
    lights[light](bright) +
    dust +
    `${SHADOW}<g filter="url(#motif)">${moved(0, 0, motif, 0.86)}</g>` +
    square(60, 0, glow(`${deep}00 64%`, `${deep}90`));
  // Everything is laid out in 120 units around the origin, then centred and scaled: size 100 gives
  // a factor of 0.83. Each smaller square leaves a rim of the one before, so the coloured band is
  // 5.2 wide when active and 4.4 otherwise.
  return picture(
    size,
    size,
    moved(
      size / 2,
      size / 2,
      square(60, 25, INK) + square(57.6, 23, down(...band)) + square(isActive ? 52.4 : 53.2, 19, INK) + within(WINDOW, scene),
      size / 120,
    ),
  );
}
