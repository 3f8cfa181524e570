/** A large moon over the roofs: whatever hangs before it is seen by everybody. */

import { lit, moon, moved, type Paint, type Recipes, RISE, rect, risen, roofs, shape, shine, sky, specks, stage, times, wisp } from '#art';

/**
 * The paths of the roof end at a written 622, so a new height has to be entered there as well.
 */
const HIGH = 622;
/**
 * Both the first colour of the sky and the colour given to risen, so that the two meet without a
 * seam.
 */
const TOP = '#141038';
/**
 * The darkest of the three also draws the lines between the tiles, which spread from 21 apart at
 * the ridge to 61 at the foot.
 */
const tiles: Paint = ['#5c7ca8', '#34507c', '#1c2c54'];
const wood: Paint = ['#b86c58', '#7c3c40', '#481c2c'];

/** The ridge that carries the cube's name. */
const roof =
  lit('M40,622 C120,600 210,560 262,506 H488 C540,560 630,600 710,622Z', tiles, { depth: 12, line: 3 }) +
  times(9, (at) => shape(`M${290 + at * 21},508 L${130 + at * 61},622 h6 L${293 + at * 21},508Z`, tiles[2], 'opacity=".5"')) +
  lit('M250,498 H500 L512,514 H238Z', wood, { depth: 5, line: 3 });

/**
 * Glow and moon share the centre 375,294 and have to move together. The golden strip comes last,
 * or the roof would cover it.
 */
export default {
  'raids.jpg': risen(
    stage(
      HIGH,
      '#181034',
      sky(HIGH, TOP, '#2c2468 40%', '#5c3c8c 78%', '#8c4c8c'),
      specks(0, 420, 60, 9),
      shine(375, 294, 330, '#c8a8ff', '70'),
      moon(375, 294, 190, '#fff0c8'),
      wisp(120, 400, 1.2, '#a890d870') + wisp(640, 380, 1.1, '#a890d870'),
      moved(0, 0, roofs(540, 90, '#2c2054', 5, 8, '#4c3c80')) + moved(0, 0, roofs(590, 80, '#201640', 12, 6)),
      roof,
      rect(0, HIGH - 4, 750, 4, 0, '#e5b04f'),
    ),
    TOP,
    specks(0, RISE, 70, 5),
  ),
} satisfies Recipes;
