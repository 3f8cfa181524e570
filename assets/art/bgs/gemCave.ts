/** A cave of crystals, in which a hero's gems shine. */

import { crystals, down, faded, moved, paints, type Recipes, rays, rect, shape, shine, sparks, specks, stage, times } from '#art';

/**
 * Sets a cave around one centre: shine and rays share the point 375,372, and the crystals stand in
 * front of it. Two rows of teeth come before the light, the shorter and darker row second, so that
 * it covers the longer one.
 */
const { purple, violet, cyan, pink } = paints;
const HIGH = 700;

/** Dark teeth that hang from the roof. */
const teeth = (tall: number, color: string, shift: number) =>
  times(9, (at) => {
    // Shifts of 20 and -16 set the two rows 36 apart, so they do not coincide.
    const x = at * 94 + shift;
    // Keep a negative shift's remainder by 10 above -7, or the first tooth shrinks to nothing or
    // turns upwards; -16 gives -6, a stub of about 9.
    const long = tall * (0.5 + ((at * 37 + shift) % 10) / 14) * (0.6 + Math.abs(at - 4) / 6);
    return shape(`M${x - 30},-4 L${x + 30},-4 L${x + 14},${long * 0.7} L${x},${long} L${x - 14},${long * 0.7}Z`, color);
  });

export default {
  'gemCave.jpg': stage(
    HIGH,
    '#160e38',
    rect(0, 0, 750, HIGH, 0, down('#120c34', '#4a2a86 62%', '#2a1860')),
    shine(375, 372, 420, '#9a6af0', 'c0'),
    teeth(150, '#2a1c5c', 20),
    teeth(96, '#1a1244', -16),
    rays(375, 372, 400, '#d8b8ff', 18, 0.32),
    faded(0.9, moved(250, 676, crystals(1.1, violet, purple)) + moved(500, 676, crystals(1.1, cyan, violet))),
    moved(375, 690, crystals(1.3, cyan, pink)),
    moved(70, 712, crystals(1.2, purple, pink)) + moved(690, 712, crystals(1.2, pink, cyan)),
    specks(60, 640, 40, 8),
    sparks('352,330,12 470,170,8 268,620,8 610,400,7'),
  ),
} satisfies Recipes;
