/**
 * Ornaments: the lotus lamps that show how far one is strengthened, and the flowers that answer
 * when it is examined.
 */

import {
  across,
  bullet,
  disc,
  down,
  glow,
  lifted,
  line,
  lotus,
  many,
  moved,
  type Paint,
  paints,
  picture,
  type Recipes,
  range,
  rect,
  shape,
  shine,
  things,
  words,
} from '#art';
import { glyph } from '#art/glyph';

const ASLEEP: Paint = ['#40547c', '#2c3c62', '#1a2444'];
const GOLDEN: Paint = ['#fff0b8', '#f2c058', '#b87a2a'];
const [WIDE, HIGH] = [84, 96];

const flame =
  shape('M0,-24 C9,-10 10,-2 0,4 C-10,-2 -9,-10 0,-24Z', '#ff9a3c') + shape('M0,-14 C5,-6 5,-1 0,3 C-5,-1 -5,-6 0,-14Z', '#fff6c8');

/** A lotus on the water; one that is alight bears a flame and shines. */
const lamp = (leaf: Paint, heart: Paint, light = '') =>
  picture(WIDE, HIGH, (light && shine(42, 52, 42, light, 'c0')) + lotus(42, 66, 0.7, leaf, heart) + (light && moved(42, 22, flame, 0.9)));

/** What examining says, in a ball over its flower. */
const answer = (color: string, rim: string, sign: string) =>
  picture(
    64,
    64,
    disc(32, 32, 30, `${rim}50`) +
      disc(32, 32, 26, glow('#ffffffd0', `${color}e0 55%`, color), `stroke="${rim}" stroke-width="3"`) +
      line(sign, '#1d1921', 9) +
      line(sign, '#fffbe8', 5),
  );

/** Holds an attribute while the others are drawn anew. */
const lock = (isShut: boolean) =>
  picture(
    60,
    60,
    disc(
      30,
      30,
      27,
      isShut ? down('#fff2b8', '#efb84a') : down('#e8dcc4', '#cdbc9c'),
      `stroke="${isShut ? '#7a4a1c' : '#a8957a'}" stroke-width="3"`,
    ) + moved(30, 29, glyph(isShut ? 'padlock' : 'padlock-open', 34, isShut ? '#4e2a1a' : '#8a7860')),
  );

/** Ornaments as large as they lie over the pool: of each shape one for each number of stars. */
const sets = [
  [paints.wood, paints.bamboo],
  [paints.jade, paints.silver],
  [paints.blue, paints.green],
  [paints.purple, paints.gold],
  [paints.red, paints.gold],
] as const;
const shapes = [things.ring, things.necklace, things.earrings, things.bracelet];

const jewels = (shape: number) =>
  many(`jewel${shape}_`, range(1, 5), (stars) => {
    const [paint, trim] = sets[stars - 1]!;
    return picture(240, 240, moved(120, 120, lifted(shapes[shape]!(paint, trim, stars - 1)), 2.1));
  });

export default {
  ...jewels(0),
  ...jewels(1),
  ...jewels(2),
  ...jewels(3),
  /** Behind every other line. */
  stripe: picture(40, 40, rect(0, 0, 40, 40, 12, '#c8a46a', 'opacity=".2"'), { grid: '14,14,14,14' }),
  lamp: lamp(ASLEEP, ASLEEP),
  lamp_next: lamp(paints.jade, paints.white),
  lamp_lit: lamp(paints.pink, paints.white, '#ffb060'),
  lamp_gold: lamp(GOLDEN, paints.white, '#ffd060'),
  flower: picture(92, 72, lotus(46, 44, 0.78)),
  flower_shut: picture(92, 72, lotus(46, 44, 0.78, ASLEEP, ASLEEP)),
  lock: lock(true),
  lock_open: lock(false),
  /** What an attribute is worth, the least first. */
  worth1: bullet('green', 24),
  worth2: bullet('blue', 24),
  worth3: bullet('purple', 24),
  worth4: bullet('orange', 24),
  full: picture(
    64,
    28,
    rect(1.5, 1.5, 61, 25, 12.5, down('#fff2b8', '#efb84a'), 'stroke="#9a5a1c" stroke-width="2"') +
      moved(32, 14, words('满值', 19, { fill: '#7a2a12', width: 0 })),
  ),
  way: picture(
    300,
    100,
    shape(
      'M0,30 H214 V6 L296,50 L214,94 V70 H0Z',
      across('#fff6d000', '#fff0b8e0 40%', '#ffc95a'),
      'stroke="#fff6dc" stroke-opacity=".5" stroke-width="2"',
    ),
  ),
  up: answer('#3fa58c', '#bff0e0', 'M32,46 V20 M21,31 L32,19 L43,31'),
  critical: answer('#e09a2c', '#fff0b8', 'M20,32 L32,20 L44,32 M20,45 L32,33 L44,45'),
  down: answer('#cf3a3a', '#ffd0c0', 'M32,18 V44 M21,33 L32,45 L43,33'),
  same: answer('#68749a', '#d0d8ec', 'M20,32 H44'),
} satisfies Recipes;
