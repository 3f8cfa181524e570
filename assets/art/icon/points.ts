/**
 * What counts in one place alone: points are a coin with the sign of the place, or a ribbon with
 * that of a pass; tickets and dice say by word or colour where they belong.
 */

import { boxPath, type Glyph, goods, lit, moved, type Paint, paints, type Recipes, things } from '#art';
import { glyph } from '#art/glyph';

const { gold, blue, pink, yellow, purple, green, red, jade, ink, wood } = paints;

/**
 * One colour for the signs on coins, plates and ribbons, whatever paint lies below.
 */
const CREAM = '#fffdf0';

/**
 * Each circle is made of two half arcs, since an arc that ends where it starts is not drawn at
 * all. Radii of 47 and 38 leave a golden rim of 9.
 */
const coin = (sign: Glyph, paint: Paint) =>
  lit('M-47,0 a47,47 0 1 0 94,0 a47,47 0 1 0 -94,0Z', gold, { depth: 6 }) +
  lit('M-38,0 a38,38 0 1 0 76,0 a38,38 0 1 0 -76,0Z', paint, { depth: 5, line: 2 }) +
  glyph(sign, 52, CREAM);

/**
 * Centred on 0,0 and 94 high like the coin; the inner box is 8 smaller on every side, which leaves
 * the rim.
 */
const plate = (sign: Glyph, paint: Paint) =>
  lit(boxPath(-37, -47, 74, 94, 14), gold, { depth: 5 }) +
  lit(boxPath(-29, -39, 58, 78, 9), paint, { depth: 5, line: 2 }) +
  glyph(sign, 50, CREAM);

/**
 * The notch cuts up to 28, so the whole part of the ribbon runs from -48 to 28. Its middle is -10,
 * which is why the sign is lifted by 9.
 */
const ribbon = (sign: Glyph) => lit('M-37,-48 H37 V48 L0,28 L-37,48Z', red, { depth: 6 }) + moved(0, -9, glyph(sign, 56, CREAM));

/** By the numbers of their items. */
const points: Record<number, string> = {
  600014: coin('ladder', blue),
  600023: coin('asian-lantern', pink),
  600024: coin('winged-emblem', yellow),
  600025: plate('winged-emblem', wood),
  600033: coin('cartwheel', red),
  600053: coin('sword-altar', purple),
  600058: coin('island', green),
  206111: coin('robber-mask', ink),
  206113: coin('boots', jade),

  701019: ribbon('stamper'),
  701020: ribbon('crossed-swords'),
  701017: ribbon('gong'),
  701018: ribbon('ladder'),
  701060: ribbon('robber-mask'),
  701061: ribbon('old-wagon'),
  701064: ribbon('hill-conquest'),
  ...Object.fromEntries([600034, 600035, 600059, 600060].map((id) => [id, ribbon('spartan-helmet')])),
  600036: ribbon('drum'),
  600037: ribbon('hourglass'),
  600041: ribbon('word+选'),
  600051: ribbon('word+赏'),

  207016: things.ticket(blue, gold, '竞'),
  207021: things.ticket(green, gold, '快'),
  430000: things.ticket(red, gold, '庆'),
  206130: things.ticket(purple, gold, '欢'),
  206199: things.starDice(),
  206200: things.starDice(red, yellow),
};

/**
 * Each drawing is used twice, large and at 48: 600014 gives icon_600014 and sicon_600014. A new
 * item needs only its line among the points.
 */
export default {
  ...Object.fromEntries(
    Object.entries(points).flatMap(([id, drawing]) => [
      [`icon_${id}`, goods(drawing)],
      [`sicon_${id}`, goods(drawing, 48)],
    ]),
  ),
} satisfies Recipes;
