/**
 * What stands beside the road of each chapter, in the order of their fields: 360 wide, with its
 * foot in the middle below.
 */

import {
  arch,
  boulder,
  brazier,
  crystals,
  fir,
  gong,
  hall,
  lotus,
  moved,
  oval,
  paints,
  paperLamp,
  picture,
  type Recipes,
  shine,
  steam,
  stoneLamp,
  things,
  tree,
  tuft,
  warFlag,
} from '#art';

/**
 * Turns a list of drawings into numbered pictures of one size. Each drawing is made around its own
 * foot at 0,0, with negative y going up; the export at the end shifts it to the middle of FOOT and
 * lays a shadow under it. FOOT leaves 14 below, just enough for the shadow's half height of 13.
 */
const [WIDTH, HIGH] = [360, 330];
const FOOT = HIGH - 14;
const { purple, green, stone, red, gold, blue } = paints;

/**
 * Shared by the first and third landmarks, whereas the lamps hang only in the first.
 */
const grass = moved(-96, 6, tuft(30, '#2c4a3c', 3)) + moved(92, 8, tuft(26, '#2c4a3c', 8));
const lamps = moved(-66, -124, paperLamp(17)) + moved(60, -138, paperLamp(20)) + moved(8, -96, paperLamp(15));

/**
 * The place in this list decides the file name, so a new entry in the middle renames all that
 * follow. Within an entry, later parts cover earlier ones.
 */
const landmarks = [
  tree(270, green, '#5a3a30', 4) + lamps + grass,
  hall({ width: 170, floors: 3, tall: 44, roof: 'red' }) + moved(-92, -74, paperLamp(15)) + moved(92, -74, paperLamp(15)),
  arch(0, -104, 72, 0, shine(0, -90, 130, '#ffd8e8', 'ff') + moved(0, 0, tree(130, paints.pink, '#5a3440', 2)), stone, '#f4e8d8') + grass,
  moved(-60, 0, boulder(stone, 1.3)) +
    moved(64, 2, boulder(stone, 1.2)) +
    moved(0, -34, hall({ width: 150, floors: 2, tall: 44, roof: 'jade' })) +
    moved(-104, 2, lotus(0, 0, 0.6)) +
    moved(104, 2, lotus(0, 0, 0.5)),
  moved(-70, -24, things.book(red, gold), 0.9, -6) +
    moved(0, -44, things.book(blue, gold), 1.5, 4) +
    moved(0, -150, shine(0, 0, 80, '#ffe8a8', 'c0') + things.openBook(), 1.9),
  moved(-70, 0, boulder(purple, 1.3)) +
    moved(74, 2, boulder(purple, 1.2)) +
    moved(0, 4, boulder(purple, 1.7)) +
    moved(0, -70, brazier(), 1.15),
  shine(0, -110, 150, '#8cecff', '80') + moved(0, 0, crystals(2.2)) + moved(-96, 4, crystals(0.8)) + moved(100, 4, crystals(0.7)),
  moved(-112, -40, warFlag(red), 1.25) + moved(112, -40, warFlag(blue), [-1.25, 1.25]) + moved(0, 0, gong(), 1.1),
  moved(-62, 0, fir(250, green, '#f4faff')) +
    moved(66, 2, fir(190, green, '#f4faff')) +
    shine(10, -60, 80, '#ffd08a', 'b0') +
    moved(10, 6, stoneLamp(), 1.1),
  arch(0, -130, 64, 0, shine(0, -90, 150, '#c8f0e8', 'c0') + moved(0, -30, steam(1.6)), stone, '#a8f0e0') +
    moved(-104, 4, boulder(stone, 0.9)) +
    moved(112, 2, stoneLamp(), 0.9),
];

/**
 * Names count from 1 while the index counts from 0: the tree at index 0 becomes landmark1.webp,
 * the last arch landmark10.webp.
 */
export default Object.fromEntries(
  landmarks.map((drawing, at) => [
    `landmark${at + 1}.webp`,
    picture(WIDTH, HIGH, oval(WIDTH / 2, FOOT, 136, 13, '#0c142c70') + moved(WIDTH / 2, FOOT, drawing)),
  ]),
) satisfies Recipes;
