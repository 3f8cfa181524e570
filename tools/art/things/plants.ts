/** Flowers, herbs and what grows from seeds. */

import { around, ball, both, LINE, leaf, lit, type Paint, paints, rod, roundPath, solid, times } from '../brushes';
import * as near from '../brushes/near';
import { disc, line, moved, oval } from '../picture';

const { pink, green, red, white, wood, earth, gold, purple, yellow, paper, orange } = paints;

/**
 * Ten short strokes over five petals make two to a petal. They start at 6 from the centre, inside
 * the heart's radius of 7, so the heart has to be drawn last to cover their inner ends.
 */
export const blossom = (paint: Paint = pink, heart: Paint = gold) =>
  around(5, solid('M0,-48 C14,-52 26,-38 22,-22 C18,-8 8,0 0,0', paint, { depth: 5 })) +
  around(10, line('M0,-6 V-16', heart[2], 2)) +
  ball(0, 0, 7, heart);

/**
 * Called through the namespace because a plain import of near's lotus would clash with the name
 * exported here.
 */
export const lotus = (paint: Paint = pink, heart: Paint = white) => near.lotus(0, 10, 1, paint, heart);

/** A lotus that hears wishes: light stands over it. */
export const wishLotus = (paint: Paint = pink, light: Paint = gold) =>
  moved(0, 0, `${oval(0, -10, 46, 46, `${light[0]}`, 'opacity=".35"')}${oval(0, -10, 34, 34, '#ffffff', 'opacity=".4"')}`) +
  near.lotus(0, 14, 0.98, paint, light) +
  ball(0, -34, 8, light);

/**
 * The second leaf is mirrored by the scale [-1, 1], which carries its base from x -2 to 2, so both
 * leaves grow from the same side of the stalk's line, 8 apart in height. The bloom reaches down to
 * y 8 and hides the stalk's top at 0.
 */
export const rose = (paint: Paint = red, stalk: Paint = green) =>
  rod('M0,0 C4,20 -2,34 2,52', stalk, 4) +
  leaf(2, 32, 10) +
  moved(0, 0, leaf(-2, 24, 10), [-1, 1]) +
  moved(
    0,
    -18,
    solid('M0,-32 C24,-36 36,-14 28,6 C22,22 8,26 0,26', paint, { depth: 8 }) +
      line('M-20,-14 C-8,-28 14,-26 18,-12 C20,2 -4,6 -8,-4 C-8,-12 4,-14 6,-6 M-26,0 C-12,16 14,16 27,-2', paint[2], 3),
  );

/**
 * Rows mix numbers with a Paint, so TypeScript sees a union and the casts are needed. Only the two
 * middle flowers take the paint argument, the side ones stay pink. The last row lies in front.
 */
export const bouquet = (paint: Paint = red, wrap: Paint = white) =>
  leaf(-14, -18, -130) +
  leaf(14, -18, -50) +
  [
    [-17, -18, pink],
    [17, -18, pink],
    [0, -30, paint],
    [0, -8, paint],
  ]
    .map(([x, y, color]) =>
      moved(
        x as number,
        y as number,
        ball(0, 0, 16, color as Paint) + line('M-8,-2 C-4,-10 8,-8 7,0 C4,8 -6,5 -3,-1', (color as Paint)[2], 2.6),
      ),
    )
    .join('') +
  solid('M0,10 L36,-6 L12,48 L0,50', wrap, { depth: 6 }) +
  rod('M-16,24 H16', red, 6);

/**
 * Each stem is drawn upright from the origin and then turned about (0,34), by -40, -20, 0, 20 and
 * 40. A stroke of 3 over one of 7 leaves 2 of outline on each side. At the cord's height the outer
 * stems are about 8 from the middle, within its 12.
 */
export const herbs = (paint: Paint = green, cord: Paint = red) =>
  times(5, (i) =>
    moved(
      0,
      34,
      line('M0,0 V-64', LINE, 7) +
        line('M0,0 V-64', paint[1], 3) +
        both(leaf(0, -28, -30, 0.6, paint) + leaf(0, -46, -30, 0.6, paint)) +
        leaf(-2, -58, -96, 0.6, paint),
      1,
      -40 + i * 20,
    ),
  ) +
  rod('M-12,24 H12', cord, 8) +
  line('M10,26 q10,6 6,18', cord[1], 4);

/**
 * The soil starts at y 20 and is drawn last, so it buries the stem's foot at 34.
 */
export const sprout = (paint: Paint = green, soil: Paint = earth) =>
  rod('M0,34 C2,10 -2,0 0,-14', paint, 5) +
  both(lit('M0,-12 C4,-40 30,-48 46,-38 C42,-16 20,-6 0,-12Z', paint, { depth: 5 })) +
  solid('M0,20 C24,20 42,30 46,44 L0,46', soil, { depth: 5 });

/**
 * The seed is drawn round its own middle, y -20 to 20, so the third number turns it in place
 * without shifting it.
 */
export const seeds = (paint: Paint = wood) =>
  [
    [-18, -20, 20],
    [18, -26, -30],
    [0, 6, 0],
    [-28, 18, -60],
    [28, 16, 50],
  ]
    .map(([x, y, turn]) => moved(x, y, solid('M0,-20 C14,-10 15,8 0,20', paint, { depth: 4 }) + line('M0,-12 V10', paint[2], 2.4), 1, turn))
    .join('');

/**
 * The cap reaches down to y 12 and must follow the stalk, whose top is at 0. Spots are flattened
 * to 0.8 of their width, so a radius of 8 gives 6.4 in height.
 */
export const mushroom = (paint: Paint = red, stalk: Paint = paper) =>
  solid('M0,0 L13,0 C10,20 16,36 18,46 L0,48', stalk, { depth: 6 }) +
  solid('M0,-44 C32,-44 50,-20 48,4 C36,14 14,12 0,12', paint, { depth: 8 }) +
  [
    [-22, -14, 8],
    [4, -26, 9],
    [26, -8, 6],
    [0, 0, 4],
  ]
    .map(([x, y, r]) => oval(x, y, r, r * 0.8, '#fff6ea'))
    .join('');

/**
 * Both leaves start at x 0, so mirroring the second leaves its base on the stem. The root comes
 * after the stem and covers its lower end.
 */
export const ginseng = (paint: Paint = paper, leafPaint: Paint = green) =>
  rod('M0,-28 V-42', leafPaint, 4) +
  leaf(0, -42, -20, 0.8) +
  moved(0, 0, leaf(0, -42, -20, 0.8), [-1, 1]) +
  ball(0, -50, 5, red) +
  solid('M0,-30 C12,-30 14,-18 12,-8 C24,-10 36,-20 48,-18 C38,-4 24,4 14,8 C18,24 26,38 28,50 C14,42 6,30 0,18', paint, { depth: 6 }) +
  line('M-8,-16 h8 M-2,-6 h9 M-8,4 h7', paint[2], 2.4);

/**
 * Petals end 22 from the centre and the heart has radius 24, which hides their inner tips.
 */
export const sunflower = (paint: Paint = yellow, heart: Paint = wood) =>
  around(14, solid('M0,-50 C8,-42 8,-30 0,-22', paint, { depth: 3, line: 2.6 })) +
  lit(roundPath(0, 0, 24), heart, { depth: 6 }) +
  around(8, disc(0, -14, 2.4, heart[2])) +
  around(4, disc(0, -6, 2.4, heart[2]));

/**
 * The turns are looked up by index, so the list needs five entries, and index 2 must stay the
 * upright blade. That one is cut to 0.7: its tip ends near y 0, below the flowers, where a full
 * blade would reach -20 and run in among them.
 */
export const orchid = (paint: Paint = purple, stalk: Paint = green) =>
  times(5, (at) =>
    moved(0, 46, solid('M0,0 L5,-4 C8,-30 6,-50 0,-66', stalk, { depth: 2, line: 2.6 }), at === 2 ? 0.7 : 1, [-56, 56, 0, -30, 30][at]),
  ) +
  [
    [-14, -14],
    [16, -22],
    [2, -40],
  ]
    .map(([x, y]) => moved(x, y, around(5, solid('M0,-15 C6,-12 6,-5 0,0', paint, { depth: 2, line: 2.2 })) + disc(0, 0, 3, yellow[1])))
    .join('');

/** A small tree of its own. */
export const littleTree = (paint: Paint = orange) => moved(0, 46, near.tree(92, paint, '#5a3030', 3));
