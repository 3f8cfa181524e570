/**
 * Three roads through the red maples, one behind the other: whoever is on the way can be seen from
 * afar.
 */

import {
  hill,
  line,
  moved,
  type Paint,
  type Recipes,
  rect,
  risen,
  rounded,
  shape,
  shine,
  sky,
  specks,
  stage,
  stoneLamp,
  times,
  tree,
  tuft,
  wisp,
} from '#art';

/**
 * Stacks three strips of land, each with its road, from the farthest to the nearest. The numbers
 * in ROADS place the earth, the ruts and the tufts, while the trees are set by hand to fit them.
 * Each nearer strip covers the foot of the one behind it.
 */
const HIGH = 486;
/**
 * Shared by the sky and the part above it, so that no seam shows between them.
 */
const TOP = '#2a2058';
const maple: Paint = ['#ffb078', '#e0603c', '#8c2c34'];
const golden: Paint = ['#ffe09c', '#e89c44', '#a05428'];

/** Where the wheels roll, and how wide each road is. */
const ROADS = [
  { y: 206, half: 17, land: '#5c9c80', earth: '#e0b48c' },
  { y: 306, half: 21, land: '#4c8c7c', earth: '#d8a880' },
  { y: 456, half: 26, land: '#3c7470', earth: '#c8946c' },
] as const;

/**
 * `at` is the road's place in ROADS, and it lifts the land and shifts the tufts by 21, so that
 * they don't line up. A new `y` must leave room for the road behind: the first ends at 223 on the
 * left, and the next land starts at 242.
 */
const road = ({ y, half, land, earth }: (typeof ROADS)[number], at: number) =>
  shape(`M0,${y - 54 - at * 10} C180,${y - 74 - at * 8} 420,${y - 34} 750,${y - 62 - at * 8} V${HIGH} H0Z`, land) +
  shape(
    `M0,${y - half} C220,${y - half - 8} 520,${y - half + 8} 750,${y - half - 4} V${y + half} C520,${y + half + 8} 220,${y + half - 8} 0,${y + half}Z`,
    earth,
  ) +
  line(
    `M0,${y - 4} C220,${y - 10} 520,${y + 4} 750,${y - 6} M0,${y + half - 9} C220,${y + half - 16} 520,${y + half - 2} 750,${y + half - 9}`,
    '#8c5c4c',
    3,
    'opacity=".35"',
  ) +
  times(9, (tuftAt) => moved(rounded(30 + tuftAt * 86 + at * 21), y - half - 4, tuft(10 + at * 3, '#2c6458', tuftAt + at)));

/**
 * Maple and golden trees take turns, and the second row starts with the other colour.
 */
export default {
  'escort.jpg': risen(
    stage(
      HIGH,
      '#2c4c54',
      sky(HIGH, TOP, '#6c4c84 14%', '#e08c84 28%', '#ffc89c 36%'),
      shine(560, 92, 150, '#ffe8b8', 'a0'),
      hill(110, 52, 240, 200, '#7c5c8c') +
        hill(330, 70, 260, 200, '#8c6890') +
        hill(640, 48, 270, 200, '#745484') +
        wisp(250, 108, 1, '#ffe0c870'),
      road(ROADS[0], 0) + [28, 216, 470, 712].map((x, at) => moved(x, 156, tree(60, at % 2 ? golden : maple, '#5c3c48', at + 2))).join(''),
      road(ROADS[1], 1) + [96, 372, 640].map((x, at) => moved(x, 262, tree(72, at % 2 ? maple : golden, '#5c3c48', at + 9))).join(''),
      road(ROADS[2], 2) +
        [22, 700].map((x, at) => moved(x, 406, tree(112, maple, '#4c2c3c', at + 15))).join('') +
        moved(560, 424, stoneLamp(), 0.62),
      specks(120, 460, 34, 8, ['#ffb078', '#ffe0a0'], 3),
      rect(0, HIGH - 4, 750, 4, 0, '#e5b04f'),
    ),
    TOP,
  ),
} satisfies Recipes;
