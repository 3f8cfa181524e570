/** 日轮坠落: the wheel of the sun falls out of the sky, and its light runs over the field. */

import { chance } from '../../../tools/art/land';
import { down, glow } from '../../../tools/art/paint';
import { disc, oval, shape } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { ramps } from '../elements';
import { layered, polar, sparks, times } from '../strokes';

/** Fire that bends with its turning. */
const corona = (many: number, long: number, tones: readonly string[], seed: number) => {
  // Each tongue takes two numbers, first for its reach and then for its angle; another order gives
  // another sun.
  const next = chance(seed);
  return times(many, (at) => {
    // Between 0.72 and 1.14 of the given length: about 94 to 148 for the rim's 130.
    const reach = long * (0.72 + next() * 0.42);
    const angle = (at * 360) / many + next() * 8;
    // The points go outwards and ahead at once, from 8 degrees behind to 15 in front, which bends
    // the tongue. It is rooted at 148, within the disk's 168, and the disk drawn afterwards hides
    // the root.
    return layered(
      [polar(angle - 8, 148), polar(angle, 156 + reach * 0.3), polar(angle + 12, 156 + reach * 0.66), polar(angle + 15, 150 + reach)],
      74,
      tones,
      0.2,
    );
  }).join('');
};
const rim = corona(15, 130, ramps.fire.slice(0, 3), 3);
/**
 * The outer storms start 40 degrees apart but reach over 78, so each overlaps the next; the inner
 * ones reach over 70 of their 60. The last line covers the step between the two discs.
 */
const disk =
  disc(0, 0, 168, '#d8481c') +
  disc(0, 0, 160, glow('#ffffff', '#fffbd8 34%', '#ffe070 62%', '#ffac34 84%', '#f0681c')) +
  // Storms on its face, all around its middle.
  times(9, (at) =>
    layered(
      [polar(at * 40, 70), polar(at * 40 + 24, 104), polar(at * 40 + 52, 122), polar(at * 40 + 78, 118)],
      17,
      ['#ffb83c', '#fff2a8'],
      0.5,
      'opacity=".8"',
    ),
  ).join('') +
  times(6, (at) =>
    layered([polar(at * 60 + 20, 40), polar(at * 60 + 56, 60), polar(at * 60 + 90, 58)], 11, ['#ffdc70', '#ffffff'], 0.5, 'opacity=".8"'),
  ).join('') +
  disc(0, 0, 162, 'none', 'stroke="#fff0a8" stroke-width="5"');
/**
 * Begins 270 above zero, well outside the disk, so turning it around zero places it like a spoke.
 */
const beam = shape('M-12,-270 L-34,-640 H34 L12,-270Z', down('#ffe08000', '#fff0a8a0'));
const heat =
  oval(0, 0, 200, 62, 'none', 'stroke="#ff9a30" stroke-width="26" opacity=".7"') +
  oval(0, 0, 200, 62, 'none', 'stroke="#fff6c8" stroke-width="9"');
const ember = layered(
  [
    [-40, -66],
    [-20, -32],
    [-2, -4],
    [6, 10],
  ],
  30,
  ramps.fire,
  0.74,
);
/**
 * Flat, as it lies on the ground where the sun comes down.
 */
const crash = oval(0, 0, 260, 70, glow('#fffdf0', '#ffd860d0 40%', '#ff8a2000')) + sparks(270, 15, ramps.fire, 5, 184, 356);

/** It comes from behind the caster; the contact is its heaviest moment. */
const fall = (turn: number) =>
  [
    [0, { x: -330, y: -900, size: 0.7, turn: -turn }],
    [170, { x: -250, y: -640 }],
    [467, { x: 60, y: -30, size: [1.2, 0.98], turn: 0, glide: 'speedUp' }],
    [560, { y: -56, size: 1.1, turn: turn * 0.12 }],
    [740, { size: 1.14, turn: turn * 0.3, glide: 'even' }],
    [980, { size: 1.4, light: 0, turn: turn * 0.6, glide: 'speedUp' }],
  ] as const;

/**
 * The sun is lowest at 467, and crash and heat appear at 460, below it at the same x of 60. Seven
 * beams, 51 degrees apart, nearly close the circle. For the embers, at * 7 % 10 gives ten
 * different heights out of order, from 60 to 366: number 1 ends at 298, number 3 at 94. The last
 * of them is gone by 870.
 */
export const sun: Effect = {
  texiao: once(
    1000,
    row(7, (at) =>
      act(
        beam,
        [0, { x: 60, y: -40, size: [1, 0.3], turn: at * 51, light: 0 }],
        [450, {}],
        [560, { size: [1.4, 1], light: 90, glide: 'slowDown' }],
        [900, { turn: at * 51 + 24, light: 0, glide: 'even' }],
      ),
    ),
    act(rim + disk, ...fall(60)),
    act(
      crash,
      [0, { x: 60, y: 190, size: 0.5, light: 0 }],
      [460, { light: 100, glide: 'jump' }],
      [700, { size: 1.1, light: 0, glide: 'slowDown' }],
    ),
    act(
      heat,
      [0, { x: 60, y: 190, size: 0.5, light: 0 }],
      [460, { light: 100, glide: 'jump' }],
      [760, { size: 1.7, light: 0, glide: 'slowDown' }],
    ),
    row(10, (at) =>
      act(
        ember,
        [0, { x: -160 + at * 46, y: -840 + (at % 3) * 60, size: 0.8 + (at % 3) * 0.5, light: 0 }],
        [220 + at * 26, { light: 100 }],
        [520 + at * 30, { x: -60 + at * 46, y: 60 + ((at * 7) % 10) * 34, glide: 'speedUp' }],
        [600 + at * 30, { light: 0 }],
      ),
    ),
  ),
};
