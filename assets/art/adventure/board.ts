/** The ring of 神秘探险: its cells, and the lanterns that walk along. */

import { disc, lifted, moved, type Paint, paints, picture, type Recipes, shine, things } from '#art';
import { type Glyph, glyph } from '#art/glyph';
import { stone } from '../huodong';

const { blue, gold, grey, jade, orange, purple, red } = paints;

/** By the kinds of `AdventureCell`. */
const cells: readonly [Glyph, Paint, edge?: string][] = [
  ['cave-entrance', red, '#ffd46a'],
  ['umbrella', jade],
  ['talk', blue],
  ['divergence', purple],
  ['barricade', red],
  ['brick-wall', red],
  ['broom', orange],
];

const cell = ([sign, [, middle, deep], edge = deep]: (typeof cells)[number]) => {
  const ground = stone(middle, deep, edge);
  return { ...ground, drawing: ground.drawing + moved(66, 56, glyph(sign, 70, '#ffffff')) };
};

/** A lantern without a name is grey. */
const lantern = (isLit: boolean) =>
  picture(110, 130, (isLit ? shine(55, 66, 56, '#ffd46a', 'd0') : '') + moved(55, 66, lifted(things.lantern(isLit ? gold : grey)), 1.06));

/** One of the seven little lights. */
const light = (isLit: boolean) =>
  picture(
    48,
    48,
    isLit
      ? shine(24, 24, 24, '#ffe08a') + disc(24, 24, 11, '#fff6c8', 'stroke="#c8741c" stroke-width="3"')
      : disc(24, 24, 11, '#cbbfae', 'stroke="#8a7a70" stroke-width="3"'),
  );

export default {
  ...Object.fromEntries(cells.map((one, kind) => [`cell${kind}`, cell(one)])),
  lantern_off: lantern(false),
  lantern_on: lantern(true),
  light_off: light(false),
  light_on: light(true),
} satisfies Recipes;
