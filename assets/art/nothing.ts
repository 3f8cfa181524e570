/**
 * What stands in place of an empty list: what belongs there waits in the grass, before a pale moon.
 */

import {
  blurred,
  disc,
  down,
  grounded,
  hill,
  insideOf,
  moved,
  oval,
  type Picture,
  paints,
  picture,
  type Recipes,
  shine,
  sparks,
  things,
  times,
  tuft,
} from '#art';

/**
 * Measures before SCALE is applied. The finished picture is rounded to whole pixels: 462 by 258.
 */
const WIDE = 340;
const HIGH = 190;
const MID = WIDE / 2;
/**
 * The ground line. The large thing is raised by 46 times its size, so whatever lies 46 below its
 * own middle stays on this line when the size changes.
 */
const FOOT = 158;
/** Pages show it larger than windows do. */
const SCALE = 1.36;

/**
 * Three discs share one centre and radius and must change together: the surface, the one to which
 * the hills are cut, and the rim, drawn last so that it covers the cut edges.
 */
const moon =
  disc(MID, 92, 86, down('#fff8e4', '#f0d9a6')) +
  insideOf(
    disc(MID, 92, 86, '#000'),
    hill(MID - 50, 70, 90, FOOT + 20, '#e2c48a90') + hill(MID + 56, 88, 80, FOOT + 20, '#d9b87c90', true),
  ) +
  disc(MID, 92, 86, 'none', 'stroke="#dcb872" stroke-width="3"');

/**
 * Six tufts from 36 to 306, every other one lighter and 5 lower. The scene draws them after the
 * things, so they hide their feet.
 */
const grass = times(6, (at) => moved(36 + at * 54, FOOT + 8 + (at % 2) * 5, tuft(20, at % 2 ? '#8fae6c' : '#7a9c62', at + 1)));

/** The large thing stands in the middle, a smaller one leans beside it. */
const scene = (large: string, small: string, size = 1.06): Picture =>
  picture(
    Math.round(WIDE * SCALE),
    Math.round(HIGH * SCALE),
    moved(
      0,
      0,
      moon +
        blurred(4, oval(MID, FOOT + 10, 140, 13, '#b98f52', 'opacity=".45"')) +
        shine(MID, 100, 80, '#fff6d0', 'c0') +
        grounded(MID - 12, FOOT + 4, 54, '#7a5024') +
        moved(MID - 12, FOOT - 46 * size, large, size) +
        moved(MID + 66, FOOT - 18, small, 0.58, 8) +
        grass +
        sparks('78,52,7 262,40,9 284,96,5'),
      SCALE,
    ),
  );

const pictures = {
  bag: scene(things.knapsack(), things.lantern()),
  letters: scene(things.letter(), things.inkstone()),
  friends: scene(things.teapot(), things.teaCup()),
  fates: scene(things.lantern(), things.star()),
  heroes: scene(things.drum(), things.commandFlag()),
  glory: scene(things.trophy(), things.laurel()),
  tales: scene(things.openBook(), things.umbrella()),
  past: scene(things.hourglass(), things.star()),
  gems: scene(things.hammer(), things.diamond(paints.purple)),
  forge: scene(things.anvil(), things.hammer()),
  books: scene(things.openBook(), things.candleStick()),
  wares: scene(things.crate(), things.scales()),
  talk: scene(things.scroll(), things.brush()),
} satisfies Recipes;

/**
 * The exact names survive because the object is checked with satisfies; a Recipes annotation would
 * replace them with that type's own keys. A new scene thus extends this type by itself.
 */
export type Missing = keyof typeof pictures;

export default pictures;
