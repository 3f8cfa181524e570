/**
 * Lanterns in which heroes wait, the beam on which they hang, and what the summons for a time are
 * counted with.
 */

import {
  blurred,
  boxPath,
  disc,
  down,
  glow,
  line,
  lit,
  many,
  moved,
  oval,
  paints,
  picture,
  type Recipes,
  range,
  rect,
  roundPath,
  shape,
  shine,
} from '#art';

const BODY = 'M-70,-124 C-168,-92 -168,92 -70,124 H70 C168,92 168,-92 70,-124Z';

/** What each element looks like behind the paper. */
const elements = {
  water: (fill: string) => shape('M0,-96 C24,-48 64,-14 64,24 A64,62 0 1 1 -64,24 C-64,-14 -24,-48 0,-96Z', fill),
  wind: (fill: string) =>
    line(
      'M-104,-34 C-40,-70 60,-70 72,-40 C78,-18 40,-12 34,-30 M-108,6 C-30,-26 86,-20 100,8 C106,30 70,36 62,18 M-84,46 C-20,22 40,28 52,50 C56,66 34,70 28,58',
      fill,
      15,
    ),
  fire: (fill: string) =>
    shape(
      'M-6,-102 C34,-62 22,-38 44,-22 C54,-34 52,-48 50,-56 C86,-10 84,80 0,84 C-84,80 -80,4 -46,-34 C-44,-14 -34,-8 -26,-8 C-32,-48 -22,-76 -6,-102Z',
      fill,
    ),
  thunder: (fill: string) => shape('M26,-104 L-72,14 H-14 L-38,92 L74,-28 H14 L48,-104Z', fill),
};

/**
 * A great lantern of one element, its light in the middle: whoever waits in it is put there by the
 * scene.
 */
const lamp = (element: keyof typeof elements, [light, body, deep, sign]: readonly [string, string, string, string]) =>
  picture(
    324,
    350,
    moved(
      162,
      186,
      line('M0,-190 V-140', '#c8923c', 7) +
        blurred(9, oval(0, 0, 150, 132, `${body}90`)) +
        lit(BODY, [light, body, deep], {
          depth: 10,
          inside:
            oval(0, 0, 136, 126, glow(`${light}`, `${light}d0 50%`, `${light}00`)) +
            elements[element](sign) +
            line('M-34,-126 C-86,-70 -86,70 -34,126 M34,-126 C86,-70 86,70 34,126 M0,-126 V126', deep, 2.4, 'opacity=".35"'),
        }) +
        lit(boxPath(-76, -142, 152, 24, 6), paints.gold, { depth: 5 }) +
        lit(boxPath(-76, 120, 152, 22, 6), paints.gold, { depth: 5 }),
    ),
  );

/** The sign of an element on a golden ring. */
const seal = (paint: (typeof paints)[keyof typeof paints]) =>
  picture(56, 56, lit(roundPath(28, 27, 25), paints.gold, { depth: 4 }) + disc(28, 27, 19, down(paint[0], paint[1], paint[2])));

const round = () =>
  lit(roundPath(37, 36, 33), paints.gold, { depth: 5 }) +
  disc(37, 36, 26, glow('#e8584c', '#b02c38 60%', '#7c1a30'), 'stroke="#2b1c2c" stroke-width="3"');

export default {
  lamp_water: lamp('water', ['#f2fcff', '#a8dcf8', '#4a94cc', '#8accf0']),
  lamp_wind: lamp('wind', ['#f6fff0', '#b8ecb0', '#4ca46c', '#94d898']),
  lamp_fire: lamp('fire', ['#fffaf0', '#ffd09a', '#d87a44', '#ffb47c']),
  lamp_thunder: lamp('thunder', ['#fcf8ff', '#d4bcfc', '#7c5ccc', '#bc9cf4']),
  seal_water: seal(paints.blue),
  seal_wind: seal(paints.jade),
  seal_fire: seal(paints.red),
  seal_thunder: seal(paints.purple),

  /** The beam from which they hang; it stretches to both sides. */
  beam: picture(
    60,
    28,
    rect(0, 0, 60, 28, 0, down('#d09468', '#9a5c44 45%', '#5c3030')) + rect(0, 0, 60, 3, 0, '#f0c090') + rect(0, 25, 60, 3, 0, '#2b1c2c'),
  ),

  /** The rounds of the free tens, and what marks the present one. */
  ...many(
    '',
    range(1, 5).map((at) => at * 11),
    () => picture(74, 74, round()),
  ),
  present: picture(
    114,
    124,
    shine(57, 52, 56, '#ffb45c', 'c0') + shape('M57,96 L70,112 H44Z', '#ffe9b0', 'stroke="#2b1c2c" stroke-width="2.4"'),
  ),

  /** A board with a digit, and a place in which nobody waits yet. */
  board: picture(
    114,
    152,
    lit(boxPath(3, 3, 108, 144, 12), paints.gold, { depth: 5 }) +
      rect(10, 10, 94, 64, 6, down('#8c2c48', '#6a1c38')) +
      rect(10, 76, 94, 64, 6, down('#7a2440', '#541430')) +
      rect(10, 73, 94, 4, 0, '#2b0c1c'),
  ),
  unlit: picture(
    218,
    300,
    rect(3, 3, 212, 294, 16, down('#3c3c6c', '#282850'), 'stroke="#7c7ca8" stroke-width="5"') +
      moved(
        109,
        128,
        line('M0,-66 V-44', '#6a6a90', 3) +
          oval(0, 0, 46, 40, down('#8c4c64', '#5c3050'), 'stroke="#221a38" stroke-width="3"') +
          line('M-16,-37 C-30,-14 -30,14 -16,37 M16,-37 C30,-14 30,14 16,37', '#43264a', 2.4) +
          rect(-18, -47, 36, 9, 3, '#8c7c68') +
          rect(-18, 38, 36, 9, 3, '#8c7c68') +
          line('M-5,48 V66 M5,48 V66', '#8c7c68', 3),
      ),
  ),
} satisfies Recipes;
