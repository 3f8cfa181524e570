/**
 * The old tortoise who carries the pages of inscriptions through the evening clouds, and the plates
 * on his back.
 */

import {
  corners,
  disc,
  down,
  LINE,
  line,
  lit,
  lotus,
  many,
  moon,
  moved,
  type Paint,
  paints,
  picture,
  polygon,
  type Recipes,
  RISE,
  range,
  rect,
  risen,
  shine,
  specks,
  times,
  wisp,
} from '#art';

const { jade, bronze, red, blue, violet, gold, green } = paints;

/** By the kinds of inscriptions, from 1 on. */
const colours: Paint[] = [red, green, blue, gold, violet];

/** A hexagon of stone. */
export function plate(kind: number, x: number, y: number, r: number): string {
  // Kinds count from 1 and the list from 0: 1 is red, 5 is violet. Nothing catches a kind beyond
  // these, so callers must keep to 1 to 5.
  const colour = colours[kind - 1]!;
  // The gold lies below and shows as a rim around the smaller hexagon: r 57 leaves 49 for the
  // colour.
  return (
    moved(x, y, lit(polygon(corners(6, r)), gold, { depth: 3 })) +
    moved(x, y, lit(polygon(corners(6, r * 0.86)), colour, { depth: 5, line: 2 }))
  );
}

/**
 * Drawn at 0,0 and moved afterwards, so that the size scales the cloud and not its place.
 */
const cloud = (x: number, y: number, size: number) => moved(x, y, wisp(0, 0), size);

/**
 * It points upwards from its root near 0,0 and is turned there, so x and y say where it joins the
 * body. The spots alternate between x -14 and 12 while they climb by 22.
 */
const flipper = (x: number, y: number, turn: number) =>
  moved(
    x,
    y,
    lit('M-34,20 C-60,-40 -50,-120 -6,-150 C40,-140 52,-60 34,20Z', jade, { depth: 9 }) +
      times(4, (at) => disc(-14 + (at % 2) * 26, -40 - at * 22, 8, '#2c7a5c90')),
    1,
    turn,
  );

const eye = (x: number) =>
  disc(x, -34, 19, '#fffdf4', `stroke="${LINE}" stroke-width="2.6"`) + disc(x, -32, 12, '#4a2c1e') + disc(x + 4, -37, 4.5, '#fff');

/**
 * Drawn around 0,0 and set down at 375,120, where the neck ends at 184. The shell begins at 142
 * and is painted later, so it hides the neck but stays clear of the mouth.
 */
const head =
  lit('M-50,64 C-52,26 -86,16 -86,-28 C-86,-72 -44,-94 0,-94 C44,-94 86,-72 86,-28 C86,16 52,26 50,64Z', jade, { depth: 11 }) +
  eye(-36) +
  eye(36) +
  disc(-60, 2, 11, '#f0908a80') +
  disc(60, 2, 11, '#f0908a80') +
  line('M-20,8 Q0,26 20,8', '#1d5a48', 4.5) +
  line('M-6,-8 v3 M6,-8 v3', '#1d5a48', 4) +
  line('M-54,-62 Q-38,-72 -22,-64 M54,-62 Q38,-72 22,-64', '#1d5a48', 5) +
  moved(0, -84, lotus(0, 0, 0.5));

/**
 * The 24 lines stand 15 degrees apart, which closes the circle. They run from 290 to 246, exactly
 * across the rim that the dark disc leaves free.
 */
const shell =
  lit(`M-290,0 A290,290 0 1 1 290,0 A290,290 0 1 1 -290,0Z`, bronze, { depth: 14 }) +
  times(24, (at) => moved(0, 0, line('M0,-290 V-246', '#3e2416', 4), 1, at * 15)) +
  disc(0, 0, 246, '#3a2230', `stroke="${LINE}" stroke-width="5"`) +
  shine(0, 0, 200, '#ffb45c', '50');

/**
 * Plates and hollows share size, middle and radius, so that a plate covers its hollow; change them
 * together. The hollow shows its kind only by a thin line in the middle tone of the colour.
 */
export default {
  'tortoise.jpg': risen(
    picture(
      750,
      792,
      rect(0, 0, 750, 792, 0, down('#3a2a6c', '#8a5a9c 50%', '#f0a088 92%', '#ffc8a0')) +
        specks(20, 260, 30, 3) +
        cloud(90, 120, 1.2) +
        cloud(660, 90, 1.1) +
        cloud(60, 560, 1.3) +
        cloud(690, 610, 1.2) +
        flipper(112, 260, -52) +
        flipper(638, 260, 52) +
        flipper(150, 640, -140) +
        flipper(600, 640, 140) +
        moved(375, 120, head) +
        moved(375, 432, shell),
    ),
    '#3a2a6c',
    specks(0, RISE, 70, 8) + moon(560, 250, 54) + cloud(150, 330, 1.1) + cloud(610, 330, 1.3),
  ),
  ...many('plate', range(1, 5), (kind) => picture(116, 120, plate(kind, 58, 60, 57))),
  ...many('hollow', range(1, 5), (kind) =>
    picture(
      116,
      120,
      moved(
        58,
        60,
        lit(polygon(corners(6, 57)), ['#4a3c50', '#33283c', '#1e1626'], { depth: 5 }) +
          line(polygon(corners(6, 46)), colours[kind - 1]![1], 2.5, 'opacity=".7"'),
      ),
    ),
  ),
} satisfies Recipes;
