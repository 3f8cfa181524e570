/** Fire, water, sky, places and signs as skills show them, 100 x 100 around the point 0, 0. */

import {
  along,
  around,
  ball,
  both,
  boxPath,
  corners,
  cutStone,
  LINE,
  lit,
  type Paint,
  paints,
  polygon,
  rod,
  roundPath,
  shine,
  solid,
  spark,
  times,
} from '../brushes';
import * as near from '../brushes/near';
import { disc, line, moved, oval, shape } from '../picture';
import * as things from '../things';

/**
 * Most motifs here layer text from back to front, and many borrow whole things from near or
 * things, shrunk and turned by moved. A change to the size of such a thing therefore shows in
 * these pictures too.
 */
const { gold, red, white, ink, orange, green, jade, cyan, blue, purple, wood, stone, yellow, iron, steel, paper, pink, silver } = paints;

// ---- fire and light -----------------------------------------------------------------------------

export const blaze = (paint: Paint = red, core: Paint = yellow) =>
  shine(0, 6, 54, paint[0], 'd0') +
  lit(
    'M-2,50 C-36,48 -44,16 -28,-8 C-26,2 -20,6 -16,6 C-20,-18 -6,-34 4,-52 C6,-34 20,-26 20,-8 C26,-12 28,-20 28,-26 C44,0 40,44 -2,50Z',
    paint,
    { depth: 7 },
  ) +
  lit('M0,46 C-20,44 -22,22 -10,6 C-8,14 -4,14 0,-10 C10,2 24,12 18,30 C16,40 10,46 0,46Z', core, { depth: 4, line: 2.4 });

/**
 * The flame's foot at y = 50 lands at 50 x 0.8 - 8 = 32. The two logs cross at 36 and are drawn
 * afterwards, so they hide it.
 */
export const campfire = () =>
  moved(0, -8, blaze(orange), 0.8) + moved(0, 36, rod('M-36,8 L36,-6', wood, 12)) + moved(0, 36, rod('M36,8 L-36,-6', wood, 12));

export const burningHeart = (paint: Paint = red, fire: Paint = orange) => blaze(fire) + moved(0, 10, things.heart(paint), 0.62);

/**
 * The twelve rays reach inwards to 28 and the ball has a radius of 30, so it covers their inner
 * ends. It must come after them, and a smaller ball would show a gap.
 */
export const sun = (paint: Paint = yellow, ray: Paint = orange) =>
  shine(0, 0, 56, '#fff0a0', 'd0') + around(12, solid('M0,-52 L8,-30 L0,-28', ray, { depth: 2, line: 2.6 })) + ball(0, 0, 30, paint);

/**
 * The flat bar from y = 36 to 50 fills the spaces between the four round puffs. As the clouds come
 * last, the sun's lower part sinks behind them.
 */
export const sunrise = () =>
  moved(0, 6, sun()) +
  lit(
    [roundPath(-34, 34, 18, 14), roundPath(-12, 30, 20, 17), roundPath(14, 32, 20, 16), roundPath(36, 36, 17, 13), 'M-50,36 H52 V50 H-50Z'],
    white,
    { depth: 6 },
  );

/** The sun that falls on somebody. */
export const fallingSun = (paint: Paint = orange) =>
  lit('M-6,0 L30,-56 L22,-30 L54,-52 L30,-14 L56,-22 L20,14Z', yellow, { depth: 5 }) +
  shine(-10, 12, 50, '#ffd070', 'e0') +
  ball(-10, 12, 31, paint) +
  line('M-26,4 q8,-8 16,0 M-18,26 q10,-6 18,2', paint[0], 4);

export const crescent = (paint: Paint = yellow) =>
  shine(0, 0, 56, '#fff4c0', 'c0') +
  lit('M10,-46 C-34,-44 -50,-6 -34,22 C-18,50 24,50 42,20 C18,30 -4,20 -8,-4 C-10,-22 -2,-38 10,-46Z', paint, { depth: 7 }) +
  spark(22, -18, 12) +
  spark(36, 4, 7);

/**
 * Each star is drawn at 0, 0 with its tail to the upper right: a wide coloured one, a shorter
 * white one over it, then the spark that hides where they begin. The third number scales all of
 * it, so the proportions hold; at size 1 the star at -16, 18 has its tail end at 38, -36.
 */
export const fallingStars = (paint: Paint = purple) =>
  [
    [-16, 18, 1],
    [20, -6, 0.78],
    [-28, -24, 0.58],
    [26, 32, 0.5],
  ]
    .map(([x, y, size]) =>
      moved(
        x,
        y,
        shape(along('0,0 24,-24 54,-54', '19 9 1'), paint[0], 'opacity=".85"') +
          shape(along('0,0 20,-20 40,-40', '9 5 1'), '#ffffff') +
          spark(0, 0, 22, '#ffffff'),
        size,
      ),
    )
    .join('');

/**
 * The lines run through the same seven points that the list gives to the stars, so a star that
 * moves needs its corners in the path changed as well. The lines come first, to end beneath the
 * stars.
 */
export const constellation = () =>
  line('M-38,20 L-18,-2 L4,-14 L26,-34 M4,-14 L18,12 L40,26 M18,12 L-8,36', '#d8c8ff', 3) +
  [
    [-38, 20, 12],
    [-18, -2, 10],
    [4, -14, 17],
    [26, -34, 13],
    [18, 12, 12],
    [40, 26, 10],
    [-8, 36, 11],
  ]
    .map(([x, y, size]) => shine(x, y, size * 1.3, '#c8a8ff', 'c0') + spark(x, y, size, '#ffffff'))
    .join('');

/**
 * Each ring is stroked dark at 6.4 and then coloured at 3, which leaves a rim of 1.7. Both strokes
 * are done before the next ring starts, so at a crossing the later ring passes over the earlier
 * one with its rim intact.
 */
export const orbit = (paint: Paint = purple) =>
  [0, 60, 120]
    .map(
      (turn) =>
        oval(0, 0, 50, 17, 'none', `stroke="${LINE}" stroke-width="6.4" transform="rotate(${turn})"`) +
        oval(0, 0, 50, 17, 'none', `stroke="${paint[0]}" stroke-width="3" transform="rotate(${turn})"`),
    )
    .join('') +
  ball(0, 0, 14, yellow) +
  ball(48, 8, 6, cyan) +
  ball(-30, 34, 6, red);

/**
 * Line and rim get thinner inwards: the ring of 46 has strokes of 7 and 4, that of 34 has 6 and
 * 3.4, that of 22 has 5 and 2.8. The dark stroke must stay the wider one of each pair.
 */
export const ripples = (paint: Paint = gold) =>
  [46, 34, 22]
    .map(
      (r, at) =>
        disc(0, 0, r, 'none', `stroke="${LINE}" stroke-width="${7 - at}" opacity=".7"`) +
        disc(0, 0, r, 'none', `stroke="${paint[0]}" stroke-width="${4 - at * 0.6}"`),
    )
    .join('') + ball(0, 0, 10, paint);

export const burst = (paint: Paint = yellow, core: Paint = white) => {
  // Outer and inner corners alternate, which makes 18 points. The inner ones are turned by 20
  // degrees, half of 360 / 9, to lie between the tips. Both calls need the same number of corners:
  // the exclamation mark only quiets the type check, and a shorter inner list would put undefined
  // into the polygon.
  const star = corners(9, 50).flatMap((corner, at) => [corner, corners(9, 22, 22, 20)[at]!]);
  // The same star again at half size and without an outline makes the bright middle, its tips at
  // 25 pointing the same way as the outer ones at 50.
  return lit(polygon(star), paint, { depth: 5 }) + moved(0, 0, lit(polygon(star), core, { depth: 3, line: 0 }), 0.5);
};

// ---- sky and weather ----------------------------------------------------------------------------

const puff = (paint: Paint) =>
  lit(
    [roundPath(-26, 4, 18, 16), roundPath(-6, -8, 22, 20), roundPath(18, -2, 19, 17), roundPath(34, 8, 14, 12), 'M-36,4 H40 V20 H-30Z'],
    paint,
    { depth: 7 },
  );

export const cloud = (paint: Paint = gold) =>
  moved(0, 0, puff(paint)) +
  line('M-30,6 C-30,-6 -12,-6 -14,6 C-16,14 -26,10 -22,4 M6,6 C6,-8 28,-8 26,6 C24,14 12,12 14,4', paint[2], 3.4) +
  line('M-50,28 H-8 M4,30 H40 M-30,40 H20', paint[0], 4);

/**
 * The remainder staggers the drops: their y is 24, 38, 24 and 38. They stay cyan whatever paint
 * the cloud gets.
 */
export const rainCloud = (paint: Paint = white) =>
  moved(0, -14, puff(paint)) + [-26, -8, 10, 28].map((x, at) => moved(x, 24 + (at % 2) * 14, things.drop(cyan), 0.24)).join('');

export const thunderCloud = (paint: Paint = purple) =>
  moved(0, -14, puff(paint)) +
  [-16, 14]
    .map((x, at) => moved(x, 28 + at * 3, lit('M6,-22 L-12,4 H-2 L-8,24 L12,-4 H2Z', yellow, { depth: 2, line: 2.6 }), 0.9))
    .join('');

export const lightning = (paint: Paint = yellow) =>
  shine(0, 0, 54, '#fff6a8', 'd0') + lit('M14,-54 L-26,8 H-4 L-16,54 L28,-12 H6 L26,-54Z', paint, { depth: 5 });

/**
 * Three strokes make each gust: dark at 12, coloured at 7, and a light one of 3 shifted up and to
 * the left as a gleam. A gust is finished before the next begins, so where they meet the lower one
 * lies in front.
 */
export const wind = (paint: Paint = jade) =>
  [
    'M-48,-18 H14 C34,-18 34,-44 16,-44 C4,-44 2,-30 12,-28',
    'M-40,4 H30 C54,4 52,32 32,30 C22,28 22,18 30,16',
    'M-48,24 H4 C20,24 20,48 4,46 C-4,44 -4,36 2,34',
  ]
    .map((path) => line(path, LINE, 12) + line(path, paint[1], 7) + moved(-0.8, -1, line(path, paint[0], 3)))
    .join('');

/**
 * From top to bottom the six rings shrink from 46 to 46 - 5 x 7.4 = 9 in half width, while y goes
 * from -42 to 43. The list of sideways shifts has one entry for each ring; with more rings it
 * would have to grow, or their place would be undefined.
 */
export const tornado = (paint: Paint = cyan) =>
  times(6, (i) =>
    moved(
      [0, 4, -4, 3, -2, 0][i]!,
      -42 + i * 17,
      lit(roundPath(0, 0, 46 - i * 7.4, 11 - i), paint, { depth: 4, line: 2.8 }) +
        line(`M${-34 + i * 6},-2 Q0,7 ${30 - i * 5},-3`, '#ffffff', 2.8),
    ),
  );

/**
 * The three streams start from one point, -50, 0, and widen as they spread. The middle one is
 * drawn between the two darker ones, so the lower stream may cover its edge.
 */
export const iceBreath = (paint: Paint = cyan) =>
  shape(along('-50,0 0,-14 54,-34', '4 20 30'), paint[1], 'opacity=".85"') +
  shape(along('-50,0 0,2 54,2', '3 16 26'), paint[0]) +
  shape(along('-50,0 0,18 54,36', '4 20 30'), paint[1], 'opacity=".85"') +
  [
    [10, -16],
    [32, 4],
    [14, 20],
    [-10, 2],
  ]
    .map(([x, y]) => spark(x, y, 12))
    .join('');

/**
 * The bars lie 20 apart, at y = -30 to 30, and shift alternately: the first spans -50 to 38, the
 * second -36 to 52.
 */
export const fog = (paint: Paint = silver) =>
  times(4, (at) => moved([-6, 8, -4, 6][at]!, -30 + at * 20, lit(boxPath(-44, -8, 88, 16, 8), paint, { depth: 4, line: 2.6 })));

// ---- water and land -----------------------------------------------------------------------------

export const wave = (paint: Paint = cyan) =>
  lit('M-54,44 C-50,-10 -20,-46 22,-38 C46,-32 50,-10 34,-2 C36,-14 26,-20 14,-16 C0,-10 0,18 22,26 C34,30 46,28 54,24 V46Z', paint, {
    depth: 8,
  }) +
  line('M-40,38 C-34,4 -16,-20 8,-24 M-24,40 C-22,20 -14,0 -4,-8', '#ffffff', 4) +
  [
    [30, -44],
    [46, -32],
    [8, -50],
    [44, 2],
  ]
    .map(([x, y], at) => disc(x, y, 4.4 - (at % 2), '#ffffff', `stroke="${LINE}" stroke-width="2"`))
    .join('');

/**
 * The jets come in pairs from the outermost to the tallest, which is last and so stands in front.
 * All spring from 0, 40, where the pool covers their feet. The middle one rises 66 x 1.3, about
 * 86, to y = -46. Sizes and turns are matched by position, so both lists need seven entries.
 */
export const splash = (paint: Paint = cyan) =>
  times(7, (i) =>
    moved(
      0,
      40,
      solid('M0,-66 C8,-48 10,-20 0,0', paint, { depth: 3, line: 2.6 }),
      [0.8, 0.8, 1, 1, 1.16, 1.16, 1.3][i],
      [-64, 64, -42, 42, -20, 20, 0][i],
    ),
  ) +
  oval(0, 42, 44, 9, paint[1], `stroke="${LINE}" stroke-width="3"`) +
  spark(-30, -30, 8) +
  spark(32, -22, 8);

export const waterfall = (paint: Paint = cyan, rock: Paint = stone) =>
  solid('M0,-46 L46,-46 L48,20 L30,34 L0,40', rock, { depth: 7 }) +
  lit('M-18,-48 H18 C20,-10 20,20 24,42 H-24 C-20,20 -20,-10 -18,-48Z', paint, { depth: 4 }) +
  line('M-8,-44 V34 M2,-44 V38 M11,-44 V30', '#ffffff', 3.4) +
  lit([roundPath(-24, 40, 14, 11), roundPath(0, 42, 18, 13), roundPath(24, 40, 14, 11)], white, { depth: 4 });

/**
 * The summit at 14, -48 stands in the outline, in the shaded side and in the snow; all three have
 * to move together.
 */
export const mountain = (paint: Paint = stone) =>
  lit('M-54,44 L-16,-28 L-4,-16 L14,-48 L54,44Z', paint, {
    depth: 8,
    inside: shape('M14,-48 L54,44 H20 L8,-6Z', paint[2], 'opacity=".4"'),
  }) + lit('M14,-48 L30,-12 L18,-20 L10,-8 L2,-20 L0,-24Z M14,-48', white, { depth: 2, line: 2.4 });

export const meteor = (paint: Paint = stone) =>
  shape(along('-4,10 24,-18 50,-50', '50 28 4'), '#ffb060', 'opacity=".9"') +
  shape(along('-4,10 22,-16 40,-38', '30 16 2'), '#fff0b0') +
  moved(-10, 16, cutStone(corners(7, 32, 31, 10), paint, { flat: 0.6 }));

/**
 * The second paint is a step lighter than cyan, starting with white, and doesn't follow the paint
 * that is passed.
 */
export const iceSpikes = (paint: Paint = cyan) => moved(0, 44, near.crystals(0.78, paint, [white[0], cyan[0], cyan[1]]));

export const stoneHeart = () => things.heart(stone) + line('M4,-26 L-8,-8 L6,4 L-4,20 L2,36', LINE, 4);

/**
 * The road is 7 wide at the crest, from -3 to 4, and 54 at the bottom, from -30 to 24; this
 * widening makes it lead into the distance.
 */
export const road = () =>
  disc(0, -14, 28, yellow[0], 'opacity=".9"') +
  shine(0, -14, 46, '#fff4b0', 'f0') +
  lit('M-56,46 V10 C-30,-4 -10,2 0,2 C14,2 34,-6 56,10 V46Z', green, { depth: 5 }) +
  shape(
    'M-3,4 H4 C12,12 -10,18 -6,26 C0,34 20,38 24,48 H-30 C-20,38 -22,30 -18,22 C-14,14 0,12 -3,4Z',
    paper[0],
    `stroke="${LINE}" stroke-width="2.4"`,
  );

export const leafDrop = (paint: Paint = green) =>
  moved(
    -2,
    -6,
    lit('M-42,30 C-46,-20 -4,-46 44,-40 C46,0 22,38 -20,34 L-36,44Z', paint, { depth: 8 }) +
      line('M-36,40 C-18,16 6,-8 32,-28 M-14,14 L-20,-8 M4,-4 L0,-24 M-4,4 L18,8', paint[2], 3),
  ) + moved(22, 26, things.drop(cyan), 0.44);

/**
 * Only the pad is stretched to 1.7 of its height. The drops are moved separately, or they would
 * become tall ovals.
 */
export const lotusLeaf = () =>
  moved(0, 0, near.lilyPad(0, 0, 0.64), [1, 1.7]) + moved(14, -10, ball(0, 0, 8, cyan)) + moved(-16, 6, ball(0, 0, 5, cyan));

export const manyLotuses = () =>
  near.lotus(-24, 20, 0.56) +
  near.lotus(26, 8, 0.62) +
  near.lotus(-10, -26, 0.44) +
  line('M-50,42 H-4 M10,34 H50 M-34,-4 H-6 M4,46 H34', '#e8fff8', 3);

export const mushrooms = (paint: Paint = purple) =>
  moved(-18, 14, things.mushroom(paint), 0.66) +
  moved(24, -4, things.mushroom(paint), 0.5) +
  [
    [-30, -28],
    [-6, -36],
    [10, 36],
    [40, 30],
  ]
    .map(([x, y], at) => disc(x, y, 4 + (at % 2) * 2, paint[0], 'opacity=".9"'))
    .join('');

/**
 * The side roots begin close to the main root's middle line, where it is wide, so their blunt
 * starts lie inside it. The faint glow comes last and tints the root itself.
 */
export const roots = (paint: Paint = paper) =>
  lit(
    [
      along('0,-40 0,0 -4,46', '22 15 3'),
      along('0,-12 -22,8 -34,38', '12 8 2'),
      along('0,-12 22,6 32,36', '12 8 2'),
      along('2,8 14,24 14,48', '8 6 2'),
      along('-4,-20 -30,-12 -46,4', '9 6 2'),
      along('4,-20 28,-16 46,-2', '9 6 2'),
    ],
    paint,
    { depth: 4 },
  ) + shine(0, 0, 40, '#d8ffc8', '60');

/**
 * The third number turns a petal around its own 0, 0 before it is put in place, so its position
 * doesn't depend on its turn.
 */
export const petals = (paint: Paint = pink) =>
  line('M-48,38 C-20,44 20,20 42,-36', LINE, 11) +
  line('M-48,38 C-20,44 20,20 42,-36', white[0], 6) +
  [
    [-28, 12, 20],
    [-6, -18, 70],
    [24, 22, -30],
    [-34, -28, 120],
    [10, -42, 10],
    [34, 0, 60],
  ]
    .map(([x, y, turn]) => moved(x, y, solid('M0,-15 C11,-12 11,4 0,12', paint, { depth: 3, line: 2.4 }), 1, turn))
    .join('');

// ---- signs --------------------------------------------------------------------------------------

export const trigrams = (paint: Paint = ink, trim: Paint = gold) =>
  lit(polygon(corners(8, 50, 50, 22.5)), trim, { depth: 6 }) +
  disc(0, 0, 39, paint[2], `stroke="${LINE}" stroke-width="2.6"`) +
  around(8, line('M-7,-34 H7 M-7,-29 H-2 M2,-29 H7 M-7,-24 H7', trim[0], 2.6)) +
  moved(0, 0, things.yinYang(), 0.38);

export const chains = (paint: Paint = iron) => {
  // Links are 20 apart, from y = -50 to 50. Even ones are open rings, odd ones short rods, like
  // links seen from the edge.
  const chain = times(6, (at) => moved(0, -50 + at * 20, at % 2 ? rod('M0,-6 V6', paint, 6, 4) : rod(roundPath(0, 0, 6, 9), paint, 5, 4)));
  // One chain, turned both ways by 45 degrees, makes the cross; the red stone hides where the
  // links run into each other.
  return moved(0, 0, chain, 1, 45) + moved(0, 0, chain, 1, -45) + cutStone(corners(4, 17), red);
};

/**
 * The note heads follow the stems to cover their feet: the ball at -22 with radius 11 reaches to x
 * = -11, past the stem at -14.
 */
export const notes = (paint: Paint = jade) =>
  [rod('M-14,24 V-30 L30,-42 V12', paint, 6), ball(-22, 26, 11, paint), ball(22, 14, 11, paint), rod('M-14,-16 L30,-28', paint, 6)].join(
    '',
  ) +
  spark(-34, -24, 9) +
  spark(38, 36, 8);

/**
 * The discs must go from large to small, since each covers the middle of the one before.
 */
export const target = (paint: Paint = red) =>
  [44, 31, 18].map((r, at) => lit(roundPath(0, 0, r), at % 2 ? white : paint, { depth: 4 })).join('') +
  disc(0, 0, 6, yellow[1], `stroke="${LINE}" stroke-width="2.4"`) +
  line('M0,-54 V-38 M0,54 V38 M-54,0 H-38 M54,0 H38', LINE, 6);

/**
 * Odd rows are shifted by 11, half of the distance of 22, so each scale hangs over a gap. Rows go
 * downwards, and the later row overlaps the earlier.
 */
export const scaleMail = (paint: Paint = blue) =>
  times(5, (row) =>
    times(5, (at) =>
      moved(-44 + at * 22 + (row % 2) * 11, -38 + row * 18, solid('M0,-14 L13,-14 C13,4 8,12 0,18', paint, { depth: 3, line: 2.6 })),
    ),
  ) + moved(0, 4, cutStone(corners(4, 11), yellow, { line: 2.6 }));

/**
 * From the first feather to the seventh the turn falls from 96 to 12 degrees, the size from 1 to
 * 0.58 and y from 12 to -6. The last and smallest lies on top, and the stone covers where both
 * wings meet.
 */
export const wings = (paint: Paint = white, heart: Paint = cyan) =>
  both(
    times(7, (at) =>
      moved(6, 12 - at * 3, solid('M0,0 C12,-14 12,-38 0,-54', paint, { depth: 4, line: 2.6 }), 1 - at * 0.07, 96 - at * 14),
    ),
  ) + solid('M0,-26 L13,0 L0,28', heart, { depth: 4 });

/**
 * A function of its own rather than things.drop with a colour: the choice of motifs compares
 * functions, so this counts as a different thing.
 */
export const bloodDrop = (paint: Paint = red) => things.drop(paint);

export const goblet = (paint: Paint = gold, drink: Paint = red) =>
  solid('M0,8 L5,10 L6,34 L22,42 L22,50 L0,50', paint, { depth: 4 }) +
  solid('M0,-40 L34,-40 C36,-10 20,12 0,14', paint, { depth: 8 }) +
  oval(0, -40, 33, 10, drink[1], `stroke="${LINE}" stroke-width="3"`) +
  moved(0, -14, cutStone(corners(4, 10), drink, { line: 2.4 }));

export const toast = () =>
  moved(-20, 2, things.teaCup(jade, orange), 0.7, 18) +
  moved(22, 2, things.teaCup(gold, orange), 0.7, -18) +
  spark(0, -30, 14) +
  spark(-12, -44, 7) +
  spark(14, -42, 7);

export const gate = (roof: Paint = jade, wall: Paint = red) =>
  both(lit('M16,-14 H42 V46 H16Z', wall, { depth: 5 })) +
  lit('M-44,-18 H44 V-6 H-44Z', gold, { depth: 3 }) +
  shape('M-16,46 V2 A16,16 0 0 1 16,2 V46Z', ink[2], `stroke="${LINE}" stroke-width="3"`) +
  solid('M0,-44 L24,-44 C28,-32 40,-26 54,-24 C40,-16 20,-16 0,-16', roof, {
    depth: 5,
    inside: line('M-16,-44 L-24,-16 M0,-44 V-16 M16,-44 L24,-16', roof[2], 2.4),
  });

/**
 * Storeys are built from the ground up, 28 apart, the walls 44, 34 and 24 wide. The second wall
 * ends at 10 + 2 = 12, exactly where the roof below has its ridge, at 38 - 26 = 12; change the
 * step and the storeys come apart or overlap.
 */
export const pagoda = (roof: Paint = red, wall: Paint = paper) =>
  [0, 1, 2]
    .map((i) =>
      moved(
        0,
        38 - i * 28,
        lit(boxPath(-22 + i * 5, -16, 44 - i * 10, 18), wall, { depth: 4 }) +
          solid(`M0,-26 L${18 - i * 4},-26 C${24 - i * 4},-18 ${34 - i * 6},-16 ${42 - i * 8},-14 C30,-9 14,-9 0,-9`, roof, {
            depth: 3,
          }),
      ),
    )
    .join('') + ball(0, -50, 5, gold);

/**
 * The hull comes after mast and sails and hides the mast's foot, which goes down to 24 while the
 * deck lies at 18. The waves then run across the hull.
 */
export const ship = (sail: Paint = red) =>
  moved(
    0,
    0,
    rod('M-4,24 V-50', wood, 5) +
      lit('M0,-46 C28,-36 38,-10 34,14 H0Z', sail, { depth: 6, inside: line('M0,-26 L30,-20 M0,-6 L36,-4', sail[2], 2.6) }) +
      lit('M-8,-34 C-26,-20 -32,-2 -32,14 H-8Z', sail, { depth: 5 }) +
      solid('M0,18 L50,14 C46,32 34,42 24,44 L0,44', wood, { depth: 6 }),
  ) + line('M-54,46 q9,-8 18,0 q9,8 18,0 q9,-8 18,0 q9,8 18,0 q9,-8 18,0 q9,8 18,0', '#e8fbff', 5);

export const banners = () => moved(-26, 50, near.warFlag(red), 0.62) + moved(6, 52, near.warFlag(blue), 0.52);

// ---- blades in motion ---------------------------------------------------------------------------

const trail = (points: string, widths: string, paint: Paint) =>
  shape(along(points, widths), paint[1], 'opacity=".8"') +
  shape(
    along(
      points,
      widths
        .split(' ')
        .map((width) => Number(width) * 0.5)
        .join(' '),
    ),
    paint[0],
  );

/**
 * trail lays a light stroke of half the width over the coloured one: from the widths 1, 22, 1 it
 * makes 0.5, 11, 0.5, so both taper to points at the same ends.
 */
export const slash = (paint: Paint = cyan) => trail('-48,42 -8,14 46,-46', '1 22 1', paint) + spark(30, -30, 17) + spark(-24, 30, 9);

export const slashes = (paint: Paint = jade) =>
  trail('-50,6 -6,-12 46,-42', '1 13 1', paint) +
  trail('-48,30 4,6 50,-16', '1 17 1', paint) +
  trail('-30,48 14,30 50,14', '1 12 1', paint) +
  spark(24, -18, 13);

/**
 * The blades point outwards. Each is lifted by 8 before around turns it, which keeps the hilts off
 * the centre and leaves room for the glow and the spark.
 */
export const swordRing = (blade: Paint = steel) =>
  shine(0, 0, 34, '#ffffff', 'ff') +
  around(
    6,
    moved(
      0,
      -8,
      solid('M0,-44 L7,-32 L6,-4 L0,-4', blade, { depth: 2, line: 2.6 }) + solid('M0,-6 L11,-6 L9,0 L0,1', gold, { depth: 1, line: 2.2 }),
    ),
  ) +
  spark(0, 0, 15);

/**
 * The streak is kept out of the part that is turned by 138 degrees, so it stays upright behind the
 * blade, but it shares the size. For the sword at 2, 8 it runs from about y = -10 up to -56.
 */
export const swordRain = (blade: Paint = gold) =>
  [
    [-28, -16, 0.62],
    [30, -24, 0.6],
    [2, 8, 0.92],
  ]
    .map(([x, y, size]) =>
      moved(x, y, moved(0, -20, line('M0,0 V-50', blade[0], 8, 'opacity=".6"')) + moved(0, 0, things.sword(blade, gold, 1), 1, 138), size),
    )
    .join('');

/** A blade from the sky, larger than the picture. */
export const greatsword = (blade: Paint = gold) =>
  shine(0, 20, 50, blade[0], 'e0') + moved(0, -12, things.sword(blade, red, 3), 1.24, 138) + burstAt(0, 44);
/**
 * Declared after greatsword, which uses it: this works because the name is looked up when
 * greatsword is called, and by then the module has loaded. Calling greatsword while the module
 * still loads, above this line, would throw.
 */
const burstAt = (x: number, y: number) =>
  [-50, -25, 0, 25, 50].map((turn) => moved(x, y, shape('M-3,0 L0,-26 L3,0Z', '#fff8d0'), 1, turn)).join('');

export const frostSword = (blade: Paint = cyan) =>
  shine(0, 0, 54, cyan[0], 'd0') +
  things.sword(blade, silver, 2) +
  [
    [-26, -22],
    [14, 20],
    [-8, 36],
    [34, 6],
  ]
    .map(([x, y]) => moved(x, y, things.snowflake(cyan), 0.2))
    .join('');

/**
 * The flame lies behind the sword, turned by 42 degrees to follow it.
 */
export const fireSword = (blade: Paint = orange) => moved(10, -8, blaze(red), 0.82, 42) + things.sword(blade, gold, 3);

/** Something drips from its edge. */
export const poisonDagger = (drip: Paint = green) =>
  moved(-4, -8, things.daggers(steel, ink, purple), 0.94) +
  [
    [-20, 24, 0.22],
    [10, 32, 0.28],
    [32, 20, 0.2],
  ]
    .map(([x, y, size]) => moved(x, y, things.drop(drip), size))
    .join('');

/**
 * The dagger is drawn upright and then turned by 214 degrees around 0, 4, so its tip, 46 x 1.1 =
 * 50.6 away, ends near -28, 46. The trail stays purple for any blade.
 */
export const dagger = (blade: Paint = purple) =>
  trail('-46,-30 0,-40 44,10', '1 18 1', purple) +
  moved(
    0,
    4,
    moved(
      0,
      0,
      solid('M0,-46 L10,-28 L8,8 L0,8', blade, { depth: 3 }) +
        solid('M0,6 L17,4 L14,15 L0,16', ink, { depth: 2 }) +
        solid('M0,16 L5,16 L6,38 L0,40', ink, { depth: 2 }),
      1.1,
      214,
    ),
  );

/**
 * Seven rays fan out from -78 to 78 degrees in steps of 26, the fourth upright.
 */
export const guard = () =>
  moved(0, 0, things.sword(steel, gold, 1), 1, 48) +
  times(7, (at) => moved(0, 0, shape('M-3,-10 L0,-44 L3,-10Z', '#fff0b0'), 1, -78 + at * 26)) +
  spark(0, -8, 18);

export const spears = () => moved(0, 0, things.spear(steel, red), [-1, 1]) + things.spear(steel, red);
/**
 * The pair of numbers mirrors and shrinks in one go; both axes need the same 0.94 to match.
 */
export const axes = () => moved(0, 0, things.axe(steel, gold), [-0.94, 0.94]) + moved(0, 0, things.axe(steel, gold), 0.94);
export const arrows = (paint: Paint = red) =>
  [-22, 0, 22].map((away) => moved(away * 0.7, away * 0.7, things.arrow(steel, paint), 0.92)).join('');
/**
 * The gold caps come from one formula: for -1 it runs from -28, 30 to -40, 42, for 1 from 28, -30
 * to 40, -42, over the two ends of the staff.
 */
export const burningStaff = () =>
  moved(6, -4, blaze(orange), 0.86) +
  moved(
    0,
    0,
    rod('M-38,40 L36,-38', red, 10) + [-1, 1].map((end) => rod(`M${end * 28},${end * -30} L${end * 40},${end * -42}`, gold, 12)).join(''),
  );
/**
 * The head's centre, 15, -19, lies 24 from the middle in the shaft's own direction of 38 degrees.
 * That equals the ball's radius, so the shaft, which starts 4 further in, ends hidden beneath it.
 * A new turn needs a new centre.
 */
export const spikedMace = (paint: Paint = iron) =>
  moved(0, 0, rod('M0,-4 V54', wood, 8), 1, 38) +
  moved(15, -19, ball(0, 0, 24, paint) + around(7, solid('M0,-36 L6,-22 L0,-20', paint, { depth: 2, line: 2.6 })));
/**
 * The 0 stands last on purpose: being falsy it picks the blue, larger and lower shield, which has
 * to cover the two iron ones.
 */
export const shields = () => [-26, 26, 0].map((x) => moved(x, x ? -6 : 6, things.shield(x ? iron : blue, gold), x ? 0.68 : 0.86)).join('');
export const wingedBoot = () => moved(2, 2, things.boots(wood, gold, 4));
export const bloomingBrush = () => things.brush(green, ink) + moved(-22, 24, things.blossom(), 0.42) + moved(22, 30, things.blossom(), 0.3);
