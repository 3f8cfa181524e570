/** The garden: beds with their soils, what grows in them, and its marks. */

import {
  button,
  down,
  line,
  lit,
  many,
  moved,
  type Paint,
  paints,
  picture,
  type Recipes,
  roundPath,
  seal,
  shape,
  things,
  times,
} from '#art';

/** A bed as one sees it from the path; it is narrower at its far edge. */
const [WIDE, HIGH] = [288, 150];
/**
 * The top is 240 wide at the far edge and 284 at the near one; from 122 down to 146 the sides are
 * upright, which makes the board at the front.
 */
const FRAME = 'M24,10 H264 L286,122 V146 H2 V122Z';
/**
 * Shared by the beds and the straw. Both are painted in pictures of the same size, so the straw
 * covers the soil exactly when one is laid over the other.
 */
const GROUND = 'M37,22 H251 L269,114 H19Z';

/**
 * The ends follow the slanting sides of the ground: the first furrow runs from 34 to 254 at height
 * 38, the last from 22 to 266 at height 101. If the shape of the ground changes, these steps of 4
 * and 21 must change too. The colour is a transparent black, so it darkens whatever soil is below.
 */
const furrows = times(4, (at) => line(`M${34 - at * 4},${38 + at * 21} H${254 + at * 4}`, '#00000038', 5));

/**
 * The light line at 123 marks the edge where the frame turns down into its front board. What is
 * passed as `more` comes last and so lies over the furrows.
 */
const bed = (frame: Paint, ground: Paint, more = '') =>
  picture(
    WIDE,
    HIGH,
    lit(FRAME, frame, { depth: 7 }) + line('M4,123 H284', frame[0], 3) + lit(GROUND, ground, { depth: 4, line: 2.6 }) + furrows + more,
  );

/**
 * Height 134 is the middle of the front board, and the four places are symmetrical about 144, half
 * the width of a bed.
 */
const studs = (paint: Paint) => [24, 98, 190, 264].map((x) => lit(roundPath(x, 134, 7), paint, { depth: 3, line: 2 })).join('');

const dark: Paint = ['#8a6a5c', '#5e4238', '#382420'];
const straw: Paint = ['#ffe9a8', '#e0b868', '#9a7034'];
/**
 * Seed 1 is the first drawing and seed 5 the last, as the recipe subtracts one from the id. The
 * `!` there keeps the compiler quiet, so an id without a drawing would go unnoticed.
 */
const drawings = [things.radish(), things.cabbage(), things.melon(), things.mushroom(), things.ginseng()];

/** He sleeps between the beds, and guards nothing. */
const sleeper =
  lit('M-58,26 C-84,20 -82,-6 -60,-6 C-70,6 -62,14 -44,16Z', paints.orange, { depth: 4 }) +
  lit('M-54,28 C-62,-16 -22,-34 14,-26 C46,-20 56,6 50,28Z', paints.white, { depth: 7 }) +
  shape('M-30,-22 C-14,-30 4,-30 12,-26 C6,-10 -22,-8 -30,-22Z', '#f4983a') +
  lit(['M16,-10 L14,-34 L34,-20Z', 'M62,-10 L66,-34 L46,-20Z'], paints.orange, { depth: 3 }) +
  lit(roundPath(40, 6, 31, 25), paints.white, { depth: 6 }) +
  line('M22,6 q6,6 12,0 M46,6 q6,6 12,0', '#2b1a26', 3) +
  line('M37,15 q3,4 6,0', '#e0607c', 3);

export default {
  img_cakan: button('jade', { width: 140, height: 54, text: '查看' }),
  sbtn_kaika: button('gold', { width: 140, height: 54, text: '菜园月卡' }),
  img_manji: seal('满级', 'gold', 72),
  ripe: seal('收', 'gold', 68),

  soil1: bed(paints.wood, paints.earth),
  soil2: bed(dark, ['#6a5048', '#4a342e', '#2c1c1a']),
  soil3: bed(paints.jade, ['#6c8878', '#486458', '#2c443c'], studs(paints.gold)),
  soil4: bed(paints.gold, ['#a87848', '#7a5030', '#4c2e1c'], studs(paints.red)),
  closed: bed(
    paints.stone,
    ['#8c9a8c', '#66766a', '#465248'],
    moved(70, 60, line('M0,20 q-4,-14 -12,-20 M0,20 q2,-18 10,-24 M130,44 q-4,-14 -12,-20 M130,44 q2,-18 10,-24', '#3c7a54', 6)),
  ),
  board: picture(176, 58, lit('M4,6 H172 V50 H4Z', paints.paper, { depth: 5 })),
  /** What grows sleeps below it. */
  straw: picture(
    WIDE,
    HIGH,
    lit(GROUND, straw, {
      depth: 5,
      inside:
        times(18, (at) => line(`M${42 + at * 12},20 L${24 + at * 14},116`, '#a87c3c60', 3)) +
        line('M30,50 H258 M24,84 H264', '#8a5a2490', 4),
    }),
  ),
  free: picture(
    84,
    60,
    shape(
      'M42,4 C62,4 80,14 80,30 C80,46 62,56 42,56 C22,56 4,46 4,30 C4,14 22,4 42,4Z',
      '#2a181860',
      'stroke="#ffeec4" stroke-width="4" stroke-dasharray="10 7"',
    ) + line('M42,18 V42 M28,30 H56', '#ffeec4', 6),
  ),
  sleeper: picture(160, 84, moved(84, 46, sleeper)),
  ...many('seed', [1, 2, 3, 4, 5], (id) => picture(96, 96, moved(48, 48, drawings[id - 1]!, 0.8))),
  foot: picture(64, 200, shape('M0,0 H64 V200 H0Z', down('#0c243000', '#0c2430c0 30%', '#0c2430')), { grid: '100,20,20,20' }),
} satisfies Recipes;
