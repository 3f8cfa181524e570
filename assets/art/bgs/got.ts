/**
 * Behind what was won: an evening over the clouds, with leaves of gold in the air, and the chest
 * that a hunt has filled.
 */

import {
  across,
  ball,
  both,
  boxPath,
  chance,
  cloudSea,
  down,
  gleam,
  glow,
  lit,
  moved,
  oval,
  paints,
  paperLamp,
  picture,
  type Recipes,
  rect,
  shape,
  shine,
  sky,
  spark,
  specks,
  stage,
  times,
  wisp,
  within,
} from '#art';

/**
 * Makes two pictures that share only their paints: the tall evening and a chest on a canvas of its
 * own. Both are put together as strings of drawing, in which later pieces cover earlier ones, so
 * the order of the parts is what gives depth. The leaves draw their places from one running source
 * of numbers, while the coins are placed by arithmetic or by hand.
 */
const HIGH = 1334;
const { gold, red, jade, pink } = paints;

const next = chance(12);
/**
 * Every leaf takes four numbers from next in a fixed order: x, y, turn, size. One more draw in
 * between would move all the leaves after it. The colour goes by at % 3 and takes no draw.
 */
const leaves = times(46, (at) => {
  const [x, y, turn] = [next() * 750, next() * HIGH, next() * 360];
  const size = 0.6 + next() * 0.9;
  const fill = ['#ffd468', '#f09a3c', '#ff8a70'][at % 3]!;
  return moved(x, y, shape('M-10,0 Q0,-7 10,0 Q0,7 -10,0Z', fill, 'opacity=".8"'), size, turn);
});

/**
 * The cloud seas sink from 900 to 1210 and darken on the way, so each nearer one stands out before
 * the last. The rect from 1240 is 94 high and ends exactly at HIGH, fading into the ground colour.
 */
const evening = stage(
  HIGH,
  '#1c1030',
  sky(HIGH, '#1f1746', '#3c2260 26%', '#7c3458 52%', '#4a2450 76%', '#1c1030'),
  shine(375, 560, 640, '#ffb070', '80'),
  specks(0, 420, 60, 9),
  wisp(90, 190, 1.2, '#ffd8c040') + wisp(650, 260, 1.4, '#ffd8c038') + wisp(180, 330, 0.9, '#ffd8c030'),
  cloudSea(900, '#7a3c66', 3, 0.9) +
    cloudSea(990, '#5c2e5a', 7, 1.1) +
    cloudSea(1090, '#43244e', 5, 1.4) +
    cloudSea(1210, '#2c183c', 2, 1.7),
  rect(0, 1240, 750, 94, 0, down('#2c183c00', '#1c1030')),
  moved(132, 960, paperLamp(20)) +
    moved(630, 906, paperLamp(17)) +
    moved(626, 1150, paperLamp(30)) +
    moved(120, 1196, paperLamp(26)) +
    moved(118, 120, paperLamp(15)) +
    moved(640, 96, paperLamp(17)),
  leaves,
);

/** A coin that lies or flies, seen a little from the side. */
const coin = (x: number, y: number, size: number, turn: number, flat = 0.62) =>
  moved(
    x,
    y,
    oval(0, 3, 20, 20 * flat, '#8a5018', 'stroke="#5a2c12" stroke-width="3"') +
      oval(0, 0, 20, 20 * flat, across(...gold), 'stroke="#5a2c12" stroke-width="2.4"') +
      oval(0, 0, 13.5, 13.5 * flat, 'none', 'stroke="#9a6a24" stroke-width="1.8"') +
      rect(-4, -4 * flat, 8, 8 * flat, 1, '#7a4418'),
    size,
    turn,
  );

/** So many coins in a heap, the upper ones first. */
const heap = times(5, (row) => {
  // Rows hold 4, 6, 8, 10 and 12 coins, each centred on 0: the first has its coins at -36, -12, 12
  // and 36. Odd rows move 5 to the right, and the remainders by 9 and 40 give height and turn an
  // uneven look that is the same every time.
  const many = 4 + row * 2;
  return times(many, (at) => coin((at - (many - 1) / 2) * 24 + (row % 2) * 5, -78 + row * 17 + ((at * 7) % 9), 1, ((at * 37) % 40) - 20));
});

/**
 * Each entry is x, y, size, turn and flat, measured from the chest's origin, with negative y above
 * it. The nearer flat is to 1, the more the coin shows its face.
 */
const leaping = (
  [
    [-214, -60, 1.2, -30, 0.9],
    [-176, -128, 1, 20, 0.5],
    [-238, 24, 0.9, 40, 0.7],
    [-120, -176, 0.86, -50, 0.8],
    [206, -84, 1.25, 30, 0.8],
    [166, -146, 0.95, -24, 0.55],
    [240, 6, 0.95, -44, 0.9],
    [96, -186, 0.8, 60, 0.6],
    [-30, -192, 0.72, 10, 0.9],
  ] as const
)
  .map(([x, y, size, turn, flat]) => coin(x, y, size, turn, flat))
  .join('');

const LID = 'M-136,-16 C-146,-118 -112,-146 -62,-146 H62 C112,-146 146,-118 136,-16Z';
/**
 * Used twice, as the dark inside and as the bound given to within for the shine. That shine
 * reaches 130 from the middle, farther than the hollow's foot at 116, so both uses need the same
 * outline.
 */
const HOLLOW = 'M-116,-10 C-124,-104 -96,-124 -56,-124 H56 C96,-124 124,-104 116,-10Z';

/**
 * The heap has to come after the hollow and before the red front and its gold rim, which hide the
 * feet of the lowest coins. The leaping coins and sparks come last because they fly in front of
 * everything.
 */
const chest =
  oval(0, 126, 190, 22, glow('#1c1030c0', '#1c103060 60%', '#1c103000')) +
  lit(LID, red, { depth: 14, line: 4 }) +
  both(lit('M62,-146 C112,-146 146,-118 136,-16 H112 C120,-100 96,-124 50,-146Z', gold, { depth: 6, line: 4 })) +
  shape(HOLLOW, down('#5a1c28', '#8a3c2c'), 'stroke="#2b1c2c" stroke-width="4"') +
  within(HOLLOW, shine(0, -30, 130, '#ffe9a0', 'd0')) +
  heap +
  moved(-62, -74, ball(0, 0, 13, pink)) +
  moved(54, -84, lit('M0,-20 L17,-4 L0,22 L-17,-4Z', jade, { depth: 5, line: 3 })) +
  lit(boxPath(-140, 2, 280, 116, 10), red, {
    depth: 16,
    line: 4,
    inside: rect(-140, 42, 280, 3, 0, '#7a1430') + rect(-140, 80, 280, 3, 0, '#7a1430'),
  }) +
  both(lit(boxPath(86, 8, 30, 110, 3), gold, { depth: 7, line: 4 })) +
  lit(boxPath(-150, -8, 300, 28, 6), gold, { depth: 9, line: 4 }) +
  lit(boxPath(-28, -4, 56, 58, 10), gold, { depth: 9, line: 4 }) +
  shape('M0,14 a9,9 0 0 1 5,16 l4,14 h-18 l4,-14 a9,9 0 0 1 5,-16Z', '#3a1c22') +
  gleam(-112, 4, 24, 4) +
  leaping +
  spark(-90, -150, 16, '#fffbe0') +
  spark(130, -40, 14, '#fffbe0') +
  spark(20, -110, 12, '#fffbe0') +
  spark(-186, 70, 11, '#fffbe0');

/**
 * The shift by 270,222 makes room for what flies: the shadow's lowest point, 126 + 22 = 148, lands
 * at 370 of 380, and the coin at x -238 lands at 32.
 */
export default {
  'got.jpg': evening,
  'hoardChest_large.webp': picture(540, 380, moved(270, 222, chest)),
} satisfies Recipes;
