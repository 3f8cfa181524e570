/** Instruments, machines and toys. */

import { around, ball, both, boxPath, gleam, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, times } from '../brushes';
import { words } from '../lettering';
import { disc, line, moved, oval, rect, shape } from '../picture';

const { gold, red, blue, ink, wood, iron, green, white, yellow, jade, cyan, orange, paper, purple } = paints;

/**
 * Dots are given on a grid of -1, 0 and 1 and spread by 13. With a radius of 5.4 an outer dot
 * reaches 18.4, well within the face's 25. The dots are red whatever the paint.
 */
const die = (paint: Paint, dots: [number, number][]) =>
  lit(boxPath(-25, -25, 50, 50, 9), paint, { depth: 6 }) + dots.map(([x, y]) => disc(x * 13, y * 13, 5.4, red[1])).join('');

/**
 * The five is drawn first at 1.1 and the three after it at 0.74. Their corners overlap, so this
 * order puts the small die in front.
 */
export const dice = (paint: Paint = white, second: Paint = white) =>
  moved(
    -14,
    12,
    die(paint, [
      [-1, -1],
      [1, -1],
      [0, 0],
      [-1, 1],
      [1, 1],
    ]),
    1.1,
    -14,
  ) +
  moved(
    25,
    -24,
    die(second, [
      [-1, -1],
      [0, 0],
      [1, 1],
    ]),
    0.74,
    18,
  );

/** Dice on which a star has fallen. */
export const starDice = (paint: Paint = purple, other: Paint = gold) =>
  shine(0, 0, 56, paint[0], 'd0') + dice(paint, other) + spark(-34, -30, 11) + spark(38, 24, 9);

/**
 * The caps are drawn last because they close several ends at once: the body's top at -36 and
 * bottom at 30, the hanger's end at -38 and the tassel's start at 34. Moving a cap may uncover one
 * of them.
 */
export const lantern = (paint: Paint = red, trim: Paint = gold) =>
  shine(0, -4, 58, paint[0], 'e0') +
  rod('M0,-54 V-38', trim, 4) +
  line('M-5,34 V52 M0,34 V56 M5,34 V52', trim[1], 3.6) +
  lit(roundPath(0, -3, 42, 33), paint, {
    depth: 8,
    inside:
      line('M-16,-36 C-30,-16 -30,12 -16,32 M16,-36 C30,-16 30,12 16,32 M0,-38 V34', paint[2], 3, 'opacity=".7"') +
      oval(0, 2, 14, 18, '#fff0b0', 'opacity=".65"'),
  }) +
  lit(boxPath(-18, -42, 36, 10, 3), trim, { depth: 2 }) +
  lit(boxPath(-18, 26, 36, 10, 3), trim, { depth: 2 });

/** The lantern of a grade, with leaves like a wreath's and a flame that one sees through it. */
export const gradeLantern = (paint: Paint = gold, trim: Paint = gold) => {
  // The leaf lies along the x axis with its stem at the origin, so the turn swings it about the
  // stem. It is 23 long and shrinks to about 18 at 0.8.
  const leaf = (x: number, y: number, turn: number) =>
    moved(x, y, lit('M0,0 C7,-8 18,-7 23,0 C18,7 7,8 0,0Z', trim, { depth: 2, line: 2 }), 0.8, turn);
  // The tassel stays red whatever paints are passed, unlike the one in lantern, which takes the
  // trim.
  const tassel = line('M-4,36 V48 M0,36 V54 M4,36 V48', red[1], 3.4);
  // Four leaves with turns from -38 to 36 are mirrored into a wreath of eight, drawn before the
  // body so that the body lies over them. The flame comes last, over glass and ribs, and has its
  // own fixed shades, so it looks the same for any grade's paint.
  return (
    shine(0, -3, 60, paint[0], 'c0') +
    both(leaf(31, -22, -38) + leaf(37, -10, -14) + leaf(37, 4, 12) + leaf(31, 17, 36)) +
    rod('M0,-56 V-38', trim, 4) +
    tassel +
    lit('M-19,-34 H19 C43,-27 43,21 19,28 H-19 C-43,21 -43,-27 -19,-34Z', paint, {
      depth: 7,
      inside: line('M-11,-36 C-21,-18 -21,12 -11,30 M11,-36 C21,-18 21,12 11,30', paint[2], 2.6, 'opacity=".6"'),
    }) +
    lit(boxPath(-21, -40, 42, 8, 3), trim, { depth: 2 }) +
    lit(boxPath(-21, 26, 42, 8, 3), trim, { depth: 2 }) +
    lit('M0,13 C-11,12 -11,0 -4,-8 C-3,-3 0,-3 1,-17 C9,-9 12,10 0,13Z', ['#fff3c0', '#ffb84a', '#d8662c'], { depth: 3, line: 2.2 })
  );
};

/**
 * The shaft starts at -8, behind the head, which ends at -4. Each end plate overlaps the head by
 * 6, so no gap opens between them. It is built upright, then turned by -34.
 */
export const hammerOfLuck = (paint: Paint = gold, shaft: Paint = red) =>
  moved(
    0,
    0,
    rod('M0,-8 V54', shaft, 9) +
      lit(boxPath(-38, -44, 76, 40, 5), paint, { depth: 7 }) +
      lit(boxPath(-46, -50, 14, 52, 4), paint, { depth: 3 }) +
      lit(boxPath(32, -50, 14, 52, 4), paint, { depth: 3 }) +
      moved(0, -24, solid('M0,-11 L10,0 L0,11', red, { depth: 2, line: 2.4 })),
    0.94,
    -34,
  );

/**
 * The table lowers the studs towards the middle: their y runs 8, 12, 14, 15, 14, 12, 8, a sag that
 * echoes the round rim. It needs one entry for each of the seven studs. A missing one would give
 * NaN in the markup, and the exclamation mark keeps TypeScript from reporting it.
 */
export const drum = (paint: Paint = red, skin: Paint = paper) =>
  solid('M0,-14 L42,-14 C50,6 46,26 36,40 L0,46', paint, { depth: 8 }) +
  times(7, (at) => disc(-36 + at * 12, 8 + [0, 4, 6, 7, 6, 4, 0][at]!, 3.4, gold[1], `stroke="${LINE}" stroke-width="1.8"`)) +
  lit(roundPath(0, -14, 43, 18), skin, { depth: 4 }) +
  rod('M8,-18 L40,-46', wood, 6) +
  ball(6, -16, 8, red);

/**
 * The clapper, y 32 to 48, is drawn before the body, whose lower edge is at 38 in the middle, so
 * only its lower part hangs out.
 */
export const bell = (paint: Paint = gold, cord: Paint = red) =>
  rod('M0,-54 V-38', cord, 5) +
  ball(0, 40, 8, paints.bronze) +
  solid('M0,-40 C24,-40 26,-14 28,10 Q30,22 42,30 L40,36 L0,38', paint, { depth: 8 }) +
  line('M-27,10 Q0,17 27,10', paint[2], 3) +
  gleam(-15, -16, 4.4, 12, 14);

/**
 * The cloth goes first and its top at 4 tucks behind the tube, which ends at 6. Both are drawn
 * level and turned together, so the cloth tilts with the horn.
 */
export const bugle = (paint: Paint = gold, cloth: Paint = red) =>
  moved(
    0,
    0,
    lit('M-8,4 L22,4 L18,38 L7,28 L-4,38Z', cloth, { depth: 4 }) +
      lit('M-52,-4 H0 C20,-6 32,-16 40,-32 L50,-30 C54,-10 54,12 50,32 L40,34 C32,16 20,8 0,6 H-52Z', paint, { depth: 5 }) +
      lit(boxPath(-58, -7, 10, 16, 3), paint, { depth: 2 }),
    0.98,
    -26,
  );

/**
 * The upper sand narrows to 2 on each side at the neck, and the falling line runs from -4 down
 * into the heap, whose peak is at 12. The glass ends at 38, one unit inside the plates that begin
 * at 37. The glass shades are fixed and only the sand and frame can be recoloured.
 */
export const hourglass = (paint: Paint = gold, sand: Paint = orange) =>
  lit(boxPath(-34, -50, 68, 13, 4), paint, { depth: 4 }) +
  lit(boxPath(-34, 37, 68, 13, 4), paint, { depth: 4 }) +
  solid('M0,-38 L24,-38 C24,-16 6,-10 6,0 C6,10 24,16 24,38 L0,38', ['#ffffff', '#dff0f4', '#98b4c4'], {
    depth: 4,
    inside:
      shape('M-18,-20 H18 L2,-2 H-2Z', sand[1]) +
      shape('M-22,38 C-18,16 -6,18 0,12 C6,18 18,16 22,38Z', sand[1]) +
      line('M0,-4 V20', sand[1], 3),
  }) +
  both(rod('M30,-38 V38', paint, 4));

/**
 * The tubes run -50 to -16, -20 to 14 and 10 to 46, so each overlaps the one before by 4. Rings
 * grow with their index: the top rises by 2.4 and the height gains 4.8, which keeps them centred
 * on y 0, as in 26, 30.8, 35.6 and 40.4.
 */
export const spyglass = (paint: Paint = wood, trim: Paint = gold) =>
  moved(
    0,
    0,
    lit(boxPath(-50, -11, 34, 22, 3), paint, { depth: 4 }) +
      lit(boxPath(-20, -14, 34, 28, 3), paint, { depth: 5 }) +
      lit(boxPath(10, -18, 36, 36, 3), paint, { depth: 6 }) +
      [-54, -20, 10, 40].map((x, at) => lit(boxPath(x, -13 - at * 2.4, 9, 26 + at * 4.8, 2), trim, { depth: 2, line: 2.4 })).join('') +
      spark(54, -6, 11),
    0.92,
    -34,
  );

/**
 * The two needle halves share a base at y 0 and turn together by 34, while the marks stay upright
 * because they are outside that group. The pin goes on last to cover the seam. The lower half is
 * blue whatever needle paint is passed.
 */
export const compass = (paint: Paint = gold, needle: Paint = red) =>
  lit(roundPath(0, 0, 46), paint, { depth: 7 }) +
  disc(0, 0, 35, paper[1], `stroke="${LINE}" stroke-width="3"`) +
  around(4, line('M0,-30 V-24', LINE, 3.4)) +
  moved(
    0,
    0,
    shape('M0,-27 L8,0 H-8Z', needle[1], `stroke="${LINE}" stroke-width="2"`) +
      shape('M0,27 L8,0 H-8Z', blue[2], `stroke="${LINE}" stroke-width="2"`),
    1,
    34,
  ) +
  disc(0, 0, 4, paint[0], `stroke="${LINE}" stroke-width="2"`);

/**
 * The rim has radius 39 and the glass 29 round the same centre, leaving a frame 10 wide. The
 * handle starts at 24, behind the rim's lower part.
 */
export const mirror = (paint: Paint = gold, glass: Paint = cyan) =>
  rod('M0,24 V54', paint, 9) +
  lit(roundPath(0, -10, 39), paint, { depth: 6 }) +
  lit(roundPath(0, -10, 29), glass, { depth: 5, inside: shape('M-30,4 L14,-44 L26,-34 L-16,20Z', '#ffffff', 'opacity=".6"') });

/**
 * The turn is about the origin and not the glass's centre at (0,-10). That centre moves to about
 * (-6,-8), and the handle's end goes from (0,54) to about (33,43).
 */
export const magnifier = (paint: Paint = gold, glass: Paint = cyan) => moved(0, 0, mirror(paint, glass), 1, -38);

/**
 * The sole starts at 16 and comes after the upper, which ends at 18, so it covers the seam.
 */
export const runner = (paint: Paint = cyan, sole: Paint = orange) =>
  line('M-50,-14 h14 M-54,2 h14 M-48,18 h10', '#ffffff', 4, 'opacity=".9"') +
  lit('M-30,-34 L-6,-38 C4,-20 18,-12 38,-8 C50,-4 52,8 50,18 H-32Z', paint, { depth: 7 }) +
  lit('M-34,16 H52 C52,28 46,34 38,34 H-30 Q-36,28 -34,16Z', sole, { depth: 4 }) +
  lit('M-4,-14 L-18,6 H-8 L-12,16 L6,-2 H-4Z', yellow, { depth: 1, line: 2.2 }) +
  line('M0,-26 l10,-5 M8,-18 l10,-5', '#ffffff', 4);

/**
 * The half canopy has points at x 52, 34, 17 and 0 on y 8, which gives six scallops in full. The
 * ribs end at -17 and 17 on that same line, so they have to move with the points.
 */
export const umbrella = (paint: Paint = red, shaft: Paint = wood) =>
  moved(
    0,
    0,
    rod('M0,-38 V36 C0,52 18,52 18,38', shaft, 6) +
      solid('M0,-48 C30,-46 50,-18 52,8 C46,0 38,0 34,8 C28,0 20,0 17,8 C12,0 6,0 0,8', paint, {
        depth: 7,
        inside: line('M0,-46 C-12,-24 -17,-8 -17,8 M0,-46 C12,-24 17,-8 17,8', paint[2], 2.6),
      }) +
      ball(0, -50, 4, shaft),
    0.96,
    18,
  );

/**
 * Five rows at y -36 to 28 in steps of 16 are mirrored into ten crackers. The fuse stops at 36 and
 * the spark at 42 burns just below its end.
 */
export const crackers = (paint: Paint = red, trim: Paint = gold) =>
  rod('M0,-52 V36', trim, 3) +
  times(5, (i) =>
    both(
      moved(
        15,
        -36 + i * 16,
        lit(boxPath(-13, -6, 26, 12, 3), paint, { depth: 2, line: 2.4 }) + lit(boxPath(8, -6, 6, 12, 2), trim, { depth: 1, line: 2 }),
        1,
        -24,
      ),
    ),
  ) +
  shine(0, 42, 18, '#ffd070', 'f0') +
  spark(0, 42, 11, '#fff4c0');

/**
 * The sparks stand outside the turned group, so their positions are final ones and do not follow
 * the rocket's turn of 32. The nose is drawn after the body and covers its top edge at -26.
 */
export const rocket = (paint: Paint = red, trim: Paint = yellow) =>
  moved(
    0,
    0,
    rod('M-8,10 V54', wood, 4) +
      lit(boxPath(-13, -26, 26, 56, 3), paint, { depth: 5, inside: line('M-14,-8 L14,-20 M-14,10 L14,-2 M-14,28 L14,16', trim[1], 7) }) +
      solid('M0,-52 L19,-24 L0,-22', trim, { depth: 4 }),
    1,
    32,
  ) +
  spark(-34, -24, 11) +
  spark(-22, -42, 7) +
  spark(36, 28, 8);

/**
 * The outline is uneven, a point on the left and a square end on the right, so it is written
 * whole. The sparks keep their own colour above the face at -26.
 */
export const anvil = (paint: Paint = iron) =>
  lit('M-50,-26 C-44,-10 -28,-6 -16,-4 L-14,14 L-26,40 H30 L18,14 L20,-2 H44 V-26Z', paint, { depth: 8 }) +
  spark(-10, -40, 11, '#ffd870') +
  spark(14, -42, 7, '#ffd870');

/**
 * String feet step 9 right and 11 up, from (-20,34) to (25,-21), which follows the straight rod
 * below. The tops come from a table fitted to the curved neck and must have six entries. If either
 * rod is moved, the strings have to be fitted again.
 */
export const harp = (paint: Paint = gold, string: Paint = white) =>
  rod('M-28,44 C-40,-10 -34,-44 -6,-46 C14,-48 24,-34 40,-40', paint, 9) +
  rod('M-28,44 L38,-38', paint, 8) +
  times(6, (at) => line(`M${-20 + at * 9},${34 - at * 11} V${[-12, -28, -38, -40, -38, -36][at]}`, string[0], 2));

/** A long zither. */
export const zither = (paint: Paint = wood, string: Paint = white) =>
  moved(
    0,
    0,
    lit('M-52,-14 C-46,-20 46,-20 52,-12 L50,16 C40,20 -42,20 -52,14Z', paint, { depth: 6 }) +
      line(
        times(5, (at) => `M-46,${-9 + at * 5.4} H46`),
        string[0],
        1.6,
      ) +
      lit(boxPath(-38, -16, 5, 32, 2), gold, { depth: 1, line: 2 }) +
      lit(boxPath(34, -16, 5, 32, 2), gold, { depth: 1, line: 2 }) +
      line('M50,12 q10,10 4,20', red[1], 4),
    1,
    -20,
  );

/**
 * A pan's y less 30 is where its cords begin: -30 on the left and -38 on the right, the heights of
 * the beam's two ends. To change the tilt, alter the beam and the pans together.
 */
export const scales = (paint: Paint = gold) =>
  rod('M0,-42 V40', paint, 6) +
  rod('M-40,-30 L40,-38', paint, 5) +
  ball(0, -44, 6, red) +
  solid('M0,36 L20,38 L24,48 L0,48', paint, { depth: 3 }) +
  [
    [-38, 0],
    [38, -8],
  ]
    .map(
      ([x, y]) =>
        line(`M${x},${y - 30} L${x - 14},${y} M${x},${y - 30} L${x + 14},${y}`, LINE, 2.4) +
        moved(x, y, lit('M-18,0 H18 C16,14 -16,14 -18,0Z', paint, { depth: 3, line: 2.6 })),
    )
    .join('');

/**
 * The straw starts at 8, just above the handle's end at 10, and the red binding at 12 is laid over
 * that joint last.
 */
export const broom = (paint: Paint = wood, straw: Paint = yellow) =>
  moved(
    0,
    0,
    rod('M0,-54 V10', paint, 6) +
      solid('M0,8 L10,10 C18,24 22,38 22,52 L0,54', straw, {
        depth: 6,
        inside: line('M-12,20 L-16,52 M-4,16 L-5,52 M4,16 L5,52 M12,20 L16,52', straw[2], 2.4),
      }) +
      rod('M-11,12 H11', red, 5),
    1,
    42,
  );

/**
 * The blobs have fixed colours and only the board follows the paint. The casts are needed because
 * each row holds both numbers and a Paint.
 */
export const palette = (paint: Paint = wood) =>
  lit('M-44,4 C-46,-30 -8,-46 22,-36 C48,-28 54,2 40,20 C30,30 20,14 10,22 C2,30 10,42 -8,42 C-30,40 -42,24 -44,4Z', paint, { depth: 7 }) +
  [
    [-22, -14, red],
    [0, -24, yellow],
    [24, -16, green],
    [-24, 10, blue],
    [30, 4, purple],
  ]
    .map(([x, y, color]) => ball(x as number, y as number, 7.4, color as Paint))
    .join('');

/**
 * The pestle is drawn first. After the turn its lower end lies near (3,-4), so the bowl and the
 * rim drawn over it make it seem to stand inside.
 */
export const mortar = (paint: Paint = jade, pestle: Paint = white) =>
  moved(12, -22, rod('M0,-26 V20', pestle, 11), 1, 26) +
  solid('M0,-10 L40,-10 C38,18 24,30 14,32 L20,44 L0,44', paint, { depth: 8 }) +
  lit(boxPath(-45, -17, 90, 12, 5), paint, { depth: 3 });

/**
 * Grid lines lie at x -30, -10, 10, 30 and y -24, -6, 12, 30, and the stones must sit on those
 * crossings. Rows are 18 apart and a stone's radius is 9, so two stones in neighbouring rows of
 * one column just touch.
 */
export const chessboard = (paint: Paint = wood) =>
  moved(
    0,
    0,
    lit(boxPath(-44, -36, 88, 76, 5), paint, { depth: 6 }) +
      line(
        'M-30,-24 H30 M-30,-6 H30 M-30,12 H30 M-30,30 H30 M-30,-24 V30 M-10,-24 V30 M10,-24 V30 M30,-24 V30',
        LINE,
        1.8,
        'opacity=".7"',
      ) +
      ball(-10, -6, 9, ink) +
      ball(10, -6, 9, white) +
      ball(10, 12, 9, ink) +
      ball(-30, 12, 9, white) +
      ball(30, -24, 9, ink),
    0.98,
    -6,
  );

/**
 * The handle goes before the body, which covers both of its ends. The flame has two plain shapes,
 * a pale one inside an orange one, placed over the spout and not tied to the paint.
 */
export const lamp = (paint: Paint = gold) =>
  shine(-30, -30, 34, '#ffd070', 'e0') +
  shape('M-38,-18 C-44,-34 -30,-36 -31,-52 C-20,-38 -20,-26 -27,-18Z', '#ff9a3c') +
  shape('M-35,-18 C-37,-28 -31,-30 -31,-38 C-26,-30 -26,-24 -30,-18Z', '#fff4c0') +
  rod('M30,-4 C50,-16 52,16 28,18', paint, 6) +
  lit('M-44,-14 L-26,-16 C-10,-8 10,-14 30,-10 C38,12 20,28 8,30 L14,42 H-14 L-8,30 C-26,26 -34,6 -44,-14Z', paint, { depth: 7 }) +
  solid('M0,-24 C12,-24 18,-16 20,-10 L0,-8', paint, { depth: 3 }) +
  ball(0, -27, 5, red);

/**
 * The flame ends at -26, just above the candle's top at -24. The candle runs down to 30 and its
 * foot is covered by the holder, which starts at 28 and so has to follow it.
 */
export const candleStick = (paint: Paint = red, trim: Paint = gold) =>
  shine(0, -34, 44, '#ffd070', 'f0') +
  shape('M-9,-26 C-14,-40 -2,-42 0,-58 C8,-44 14,-38 9,-26Z', '#ff9a3c') +
  shape('M-5,-26 C-7,-34 -1,-36 0,-44 C4,-36 7,-32 5,-26Z', '#fff4c0') +
  lit(boxPath(-11, -24, 22, 54, 4), paint, { depth: 5 }) +
  solid('M0,28 L30,26 L22,40 L0,42', trim, { depth: 4 }) +
  gleam(-5, -4, 2, 11);

/**
 * The middle shade of the paint colours the glow, the frame and the letter's edge, so they change
 * together while the letter stays white. At size 46 the default single character fits the frame,
 * which is 54 wide.
 */
export const neonSign = (paint: Paint = cyan, text = '灯') =>
  shine(0, 0, 56, paint[1], 'b0') +
  lit(boxPath(-34, -44, 68, 88, 10), ink, { depth: 6 }) +
  rect(-27, -37, 54, 74, 7, 'none', `stroke="${paint[1]}" stroke-width="4"`) +
  moved(0, 0, words(text, 46, { fill: '#ffffff', edge: paint[1], width: 2 }));
