/** What holds something else. */

import { ball, both, boxPath, gleam, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, times } from '../brushes';
import { words } from '../lettering';
import { disc, line, moved, oval, rect, shape } from '../picture';

/**
 * A Paint is read here by index, 0 for the light tone, 1 for the middle and 2 for the deep one,
 * the order in which diamond in jewels.ts unpacks it.
 */
const { gold, red, purple, blue, wood, iron, green, white, yellow, jade, leather } = paints;
const sign = (text: string, size: number, fill: string, x = 0, y = 0) => moved(x, y, words(text, size, { fill, edge: LINE, width: 0 }));

/** Iron bands, then gold, then feet, then light: its rank. */
export const chest = (paint: Paint = wood, trim: Paint = iron, grade = 0) =>
  (grade > 3 ? shine(0, -4, 58, paint[0], 'f0') : '') +
  (grade > 2 ? both(lit('M24,36 H42 V50 H28Z', trim, { depth: 3 })) : '') +
  lit(boxPath(-44, -8, 88, 48, 4), paint, { depth: 7, inside: line('M-44,8 H44 M-44,24 H44', paint[2], 2.4, 'opacity=".5"') }) +
  lit('M-44,-6 C-44,-34 -34,-44 -20,-44 H20 C34,-44 44,-34 44,-6Z', paint, {
    depth: 7,
    inside: line('M-40,-26 H40', paint[2], 2.4, 'opacity=".5"'),
  }) +
  both(lit('M22,-44 C34,-42 40,-30 40,-6 V40 H28 V-6 C28,-26 26,-36 18,-44Z', trim, { depth: 3 })) +
  lit(boxPath(-48, -12, 96, 12, 3), trim, { depth: 3 }) +
  (grade > 1
    ? solid('M0,-20 L14,-14 L14,10 L0,18', trim, { depth: 3 }) +
      solid('M0,-12 L7,-2 L0,9', grade > 3 ? red : white, { depth: 2, line: 2.2 })
    : lit(boxPath(-11, -18, 22, 28, 5), trim, { depth: 3 }) + disc(0, -6, 4, LINE) + rect(-1.8, -5, 3.6, 10, 1, LINE)) +
  (grade > 3 ? solid('M0,-58 C8,-50 10,-44 16,-42 L0,-40', trim, { depth: 3 }) : '') +
  gleam(-30, -30, 3, 7, 30, 0.6);

/**
 * Later markup covers earlier markup in SVG, so this runs from back to front: glow, raised lid,
 * light, sparks, then the box. The light reaches from y = -21 to 9, and the front band starts at
 * -8, so only the upper part shows above the rim.
 */
export const openChest = (paint: Paint = purple, trim: Paint = gold) =>
  shine(0, -14, 56, '#ffe890', 'f0') +
  lit('M-44,-8 C-46,-38 -36,-50 -20,-50 H20 C36,-50 46,-38 44,-8Z', paint, {
    depth: 6,
    inside: shape('M-36,-6 C-38,-30 -30,-40 -18,-40 H18 C30,-40 38,-30 36,-6Z', paint[2]),
  }) +
  oval(0, -6, 34, 15, yellow[0]) +
  spark(-12, -16, 11) +
  spark(14, -20, 8) +
  lit(boxPath(-44, -4, 88, 46, 4), paint, { depth: 7 }) +
  lit(boxPath(-48, -8, 96, 12, 3), trim, { depth: 3 }) +
  both(lit(boxPath(28, 0, 12, 42), trim, { depth: 3 })) +
  lit(boxPath(-10, 4, 20, 20, 4), trim, { depth: 3 });

/**
 * The trim band spans y = -12 to -1 and comes after box and lid, so it hides the seam between the
 * lid's edge at -10 and the box's top at -4. The stone of radius 6.4 leaves 5.6 of its round plate
 * visible.
 */
export const casket = (paint: Paint = red, trim: Paint = gold) =>
  lit(boxPath(-46, -4, 92, 44, 5), paint, { depth: 6 }) +
  solid('M0,-34 L32,-34 L44,-10 L0,-8', paint, { depth: 5 }) +
  lit(boxPath(-50, -12, 100, 11, 3), trim, { depth: 3 }) +
  rod('M-12,-36 C-10,-50 10,-50 12,-36', trim, 5) +
  both(lit('M30,40 H46 V50 H34Z', trim, { depth: 3 }) + line('M20,16 q8,-8 16,0 q4,8 -6,8', trim[0], 3.4)) +
  lit(roundPath(0, 4, 12), trim, { depth: 3 }) +
  ball(0, 4, 6.4, jade);

/**
 * Box and lid carry a strip of ribbon each, because the lid is painted after the box and would
 * hide a single strip. The lid ends at y = -4 and the box starts at -8, so no gap opens between
 * them. The knot comes last, over the inner ends of the bow. Since prism lays its tinted corners
 * over this drawing, they must be moved along with the box's edges.
 */
export const gift = (paint: Paint = red, ribbon: Paint = gold) =>
  lit(boxPath(-38, -8, 76, 54, 4), paint, { depth: 7 }) +
  lit(boxPath(-9, -8, 18, 54), ribbon, { depth: 3 }) +
  lit(boxPath(-44, -24, 88, 20, 4), paint, { depth: 5 }) +
  lit(boxPath(-10, -24, 20, 20), ribbon, { depth: 3 }) +
  both(lit('M2,-24 C6,-46 26,-56 34,-44 C38,-32 20,-24 2,-24Z', ribbon, { depth: 4 }) + line('M10,-30 q8,-9 16,-9', ribbon[2], 2.6)) +
  ball(0, -27, 7, ribbon);

/** A gift that shines in all colours. */
export const prism = (paint: Paint = purple, ribbon: Paint = gold) =>
  shine(0, 0, 58, '#ffd8f4', 'f0') +
  gift(paint, ribbon) +
  shape('M-34,0 H-12 L-34,30Z', '#8cf0ff', 'opacity=".55"') +
  shape('M34,42 H12 L34,10Z', '#ff9ad8', 'opacity=".55"') +
  spark(-40, -34, 10) +
  spark(42, 8, 12);

/**
 * The handle goes first so that the body, which starts at y = -42, covers its ends at -40. The
 * buckle goes last because it has to lie across the flap's lower edge at y = 6.
 */
export const knapsack = (paint: Paint = blue, trim: Paint = leather) =>
  rod('M-12,-40 C-12,-54 12,-54 12,-40', trim, 5) +
  solid('M0,-42 C26,-42 34,-22 36,6 L38,42 Q36,48 28,48 L0,48', paint, { depth: 8 }) +
  solid('M0,-30 C20,-30 24,-20 26,0 L0,6', paint, { depth: 4 }) +
  lit(boxPath(-22, 14, 44, 24, 6), paint, { depth: 4 }) +
  both(rod('M14,-14 V10', trim, 5)) +
  lit(boxPath(-6, 0, 12, 10, 2), gold, { depth: 2, line: 2.4 });

/**
 * Neck and body meet at y = -26, and the cord at -27 is painted after both to hide that joint. The
 * size handed to sign stays 42 however long the text is.
 */
export const luckyBag = (paint: Paint = red, cord: Paint = gold, text = '福') =>
  solid('M0,-26 C10,-30 16,-44 26,-50 L12,-44 L0,-52', paint, { depth: 4 }) +
  solid('M0,-26 L14,-26 C40,-10 48,18 40,38 C28,50 12,49 0,49', paint, { depth: 9 }) +
  rod('M-17,-27 H17', cord, 7) +
  line('M14,-24 q16,6 12,26', cord[1], 4.6) +
  sign(text, 42, cord[0], 0, 13);

export const egg = (paint: Paint = yellow, spots: Paint = gold) =>
  solid('M0,-48 C24,-46 40,-8 38,14 C34,40 16,48 0,48', paint, {
    depth: 10,
    inside: disc(-18, -6, 9, spots[1]) + disc(14, 14, 11, spots[1]) + disc(10, -22, 6, spots[1]) + disc(-12, 30, 7, spots[1]),
  }) + gleam(-17, -20, 5, 11, 20);

/**
 * The three board lines fall at y = -20, 1 and 22. The corner plates are 14 wide, so a start at 28
 * ends flush with the box at 42, and they come after the brace to cover its ends. Both joins are
 * needed: an array added to a string would put commas into the markup.
 */
export const crate = (paint: Paint = wood, trim: Paint = iron) =>
  lit(boxPath(-42, -42, 84, 84, 4), paint, { depth: 6, inside: times(3, (at) => line(`M-42,${-20 + at * 21}H42`, paint[2], 2.6)) }) +
  rod('M-34,34 L34,-34', paint, 12) +
  [-42, 28].map((x) => [-42, 28].map((y) => lit(boxPath(x, y, 14, 14, 2), trim, { depth: 2, line: 2.4 })).join('')).join('');

/**
 * The rim is painted last and spans y = -10 to 2, which hides the handle's ends at -4 and the top
 * of the weave.
 */
export const basket = (paint: Paint = green) =>
  rod('M-34,-4 C-32,-56 32,-56 34,-4', paint, 6) +
  solid('M0,-4 L46,-4 C44,22 38,36 32,42 L0,44', paint, {
    depth: 7,
    inside: line('M-44,10 H44 M-42,24 H42 M-24,-4 V44 M0,-4 V44 M24,-4 V44', paint[2], 2.6, 'opacity=".7"'),
  }) +
  lit(boxPath(-50, -10, 100, 12, 5), paint, { depth: 3 });

/**
 * Five petals at steps of 72 degrees fill the circle. Each is drawn 7 above the centre before it
 * is turned, and squashed to 0.6 in height to suit the flat lid.
 */
export const tin = (paint: Paint = paints.pink, flower: Paint = white) =>
  lit('M-42,-12 V24 C-42,40 42,40 42,24 V-12Z', paint, { depth: 8 }) +
  lit(roundPath(0, -14, 42, 18), paint, { depth: 4 }) +
  moved(
    0,
    -14,
    times(5, (at) => moved(0, 0, oval(0, -7, 4.4, 6, flower[0]), [1, 0.6], at * 72)),
  );

export const censer = (paint: Paint = jade, trim: Paint = gold) => {
  const smoke = line('M-8,-36 q-6,-8 0,-15 M8,-36 q6,-8 0,-16', '#ffffff', 4, 'opacity=".8"');
  // Handles and feet come before the bowl so that it covers their roots: the handle starts at x =
  // 34, while the bowl's rim reaches 40.
  return (
    smoke +
    both(rod('M34,-14 C52,-18 50,4 36,6', paint, 6) + lit('M18,26 H30 L26,48 H18Z', paint, { depth: 3 })) +
    solid('M0,-14 L40,-14 C42,16 26,34 0,34', paint, { depth: 8 }) +
    lit(boxPath(-44, -24, 88, 13, 4), trim, { depth: 4 }) +
    line('M-14,10 C-24,10 -22,-4 -12,-3 C-10,-12 8,-12 10,-4 C20,-6 22,10 12,10Z', trim[0], 3)
  );
};
