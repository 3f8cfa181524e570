/** Summoning: its lantern, the backs of cards and its buttons. */

import {
  blurred,
  boxPath,
  disc,
  glow,
  line,
  lit,
  moved,
  paints,
  picture,
  type Recipes,
  rays,
  rect,
  roundPath,
  shape,
  solid,
  spark,
} from '#art';

/** The great lantern; whoever stands behind its paper is put there by the scene. */
const lantern = () =>
  line('M0,-260 V-180', '#c8923c', 5) +
  blurred(8, disc(0, 0, 188, '#ffb45c80')) +
  lit('M-120,-146 C-190,-110 -190,110 -120,146 H120 C190,110 190,-110 120,-146Z', ['#fff3c4', '#f7cf7c', '#d98a44'], { depth: 10 }) +
  disc(0, 0, 150, glow('#fffbe4', '#ffeeb4 60%', '#ffe08a00')) +
  [-92, -46, 46, 92]
    .map((x) => line(`M${x * 0.7},-146 C${x * 1.5},-90 ${x * 1.5},90 ${x * 0.7},146`, '#c07c3c', 2, 'opacity=".35"'))
    .join('') +
  [-74, 0, 74].map((y) => line(`M-164,${y} Q0,${y + 12} 164,${y}`, '#c07c3c', 2, 'opacity=".28"')).join('') +
  lit(boxPath(-92, -176, 184, 34, 6), paints.gold, { depth: 6 }) +
  lit(boxPath(-92, 142, 184, 34, 6), paints.gold, { depth: 6 }) +
  moved(
    0,
    186,
    solid('M0,0 L12,0 L20,66 L0,72', paints.red, { depth: 5 }) + disc(0, 2, 12, '#2f8c7a', 'stroke="#2b1c2c" stroke-width="3"'),
  );

/** The stroke with which the hostess closes her circle. */
const circle = () =>
  line('M-20,118 A122,122 0 1 1 62,104', '#a01c28', 24) +
  line('M-30,126 A130,130 0 0 1 -130,-10', '#a01c28', 7, 'opacity=".7"') +
  line('M60,92 A110,110 0 0 0 108,20', '#fff0c0', 3, 'opacity=".5"');

/**
 * Unlike the lantern and the circle, it is drawn in the picture's own coordinates. The gold edge
 * keeps 3 free on every side of 162 by 214, the inner field 14, and the seal sits in the middle at
 * 81,107. Its ring starts at the top and runs clockwise, but stops short at the upper left, so it
 * stays open. The two lists of the last line combine to four corners, 30 or 132 across and 32 or
 * 182 down.
 */
const back = () =>
  lit(boxPath(3, 3, 156, 208, 14), paints.gold, { depth: 6 }) +
  rect(14, 14, 134, 186, 8, '#5a1c44', 'stroke="#2b1c2c" stroke-width="3"') +
  shape(roundPath(81, 107, 48), '#8c2c50', 'stroke="#f0b45a" stroke-width="4"') +
  line('M81,75 A32,32 0 1 1 58,85', '#ffe59e', 8) +
  [30, 132].flatMap((x) => [32, 182].map((y) => spark(x, y, 8, '#f0b45a'))).join('');

/** Light behind a rare hero. */
const sun = () =>
  rays(380, 380, 380, '#ffd27a', 20, 0.5) +
  disc(380, 380, 236, '#ffb45c', 'opacity=".35"') +
  disc(380, 380, 222, glow('#ffd98a', '#ff9a4a 60%', '#e0643c'), 'stroke="#ffe9b0" stroke-width="4"') +
  disc(380, 380, 206, 'none', 'stroke="#ffe9b0" stroke-width="2" opacity=".7"');

/** Darkens what lies behind a name; stretched. */
const shade = () => disc(40, 40, 40, glow('#1a1028c7', '#1a1028b8 50%', '#1a102800'));

/**
 * The lantern and the circle are drawn around 0, 0 and are moved into their pictures here. The
 * lantern's cord starts at -260, so 262 leaves 2 above it, and its tassel ends at 262 + 186 + 72 =
 * 520 of 540. The circle reaches about 134 from its middle and fits into the 150 on each side.
 */
export default {
  shade: picture(80, 80, shade()),
  sun: picture(760, 760, sun()),
  lantern: picture(400, 540, moved(200, 262, lantern())),
  circle: picture(300, 300, moved(150, 150, circle())),
  back: picture(162, 214, back()),
} satisfies Recipes;
