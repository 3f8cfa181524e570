/** Cut stones and what is made of them. */

import {
  around,
  ball,
  corners,
  cutStone,
  gleam,
  LINE,
  lit,
  mix,
  type Paint,
  type Point,
  paints,
  polygon,
  rod,
  roundPath,
  shine,
  solid,
  spark,
  times,
} from '../brushes';
import { down } from '../paint';
import { disc, line, moved, oval, shape } from '../picture';

const { gold, red, jade, blue, purple, pink, cyan, white, yellow, green, ink } = paints;

// ---- loose stones -------------------------------------------------------------------------------

export const roundCut = (paint: Paint = red) => cutStone(corners(10, 44), paint) + spark(-14, -16, 9);
export const squareCut = (paint: Paint = yellow) => cutStone(corners(4, 49), paint, { flat: 0.6 }) + spark(-12, -14, 9);
/**
 * The eight points are written out because the sides differ: 34 to each side, 46 up and down, with
 * the corners cut by 14 and 16. The spark stays outside moved, so the turn of 8 does not shift it.
 */
export const stepCut = (paint: Paint = green) =>
  moved(
    0,
    0,
    cutStone(
      [
        [-20, -46],
        [20, -46],
        [34, -30],
        [34, 30],
        [20, 46],
        [-20, 46],
        [-34, 30],
        [-34, -30],
      ],
      paint,
      { flat: 0.6 },
    ),
    1,
    8,
  ) + spark(-12, -20, 8);
/**
 * Six outer corners at 48 alternate with six inner ones at 30. The inner ring is turned by 30,
 * half of the 60 between corners, so the twelve points follow the outline in order; any other
 * order would make it cross itself.
 */
export const starCut = (paint: Paint = purple) =>
  cutStone(
    corners(6, 48).flatMap((corner, at): Point[] => [corner, corners(6, 30, 30, 30)[at]!]),
    paint,
    { flat: 0.5 },
  ) + spark(-10, -12, 9);
/**
 * The points run once around from the tip, and those on the left mirror those on the right. Change
 * them in pairs to keep the stone even.
 */
export const dropCut = (paint: Paint = blue) =>
  cutStone(
    [
      [0, -50],
      [14, -24],
      [28, 0],
      [32, 22],
      [20, 42],
      [0, 49],
      [-20, 42],
      [-32, 22],
      [-28, 0],
      [-14, -24],
    ],
    paint,
    { rise: 6 },
  ) + spark(-8, 2, 8);
/**
 * The first point, at y = -26, lies below the two lobes at -42 and forms the notch. As in dropCut,
 * the points go around in order and mirror each other across x = 0.
 */
export const heartCut = (paint: Paint = pink) =>
  cutStone(
    [
      [0, -26],
      [14, -42],
      [34, -40],
      [46, -22],
      [42, 2],
      [24, 26],
      [0, 46],
      [-24, 26],
      [-42, 2],
      [-46, -22],
      [-34, -40],
      [-14, -42],
    ],
    paint,
    { rise: -3 },
  ) + spark(-20, -18, 9);

/** Seen from the side, with a flat top. */
export const diamond = (paint: Paint = cyan) => {
  const [light, middle, deep] = paint;
  // The edges are white and half clear, so they read as light between facets. The dark outline is
  // drawn later over those on the border.
  const facet = (points: Point[], fill: string) =>
    shape(polygon(points), fill, 'stroke="#ffffff" stroke-opacity=".6" stroke-width="1.2" stroke-linejoin="round"');
  // The widest points and the lower tip are shared by several facets, so neighbours meet without a
  // gap.
  const [left, right, low]: Point[] = [
    [-48, -10],
    [48, -10],
    [0, 44],
  ] as Point[];
  // Light falls from the left: facets go from light through middle to deep towards the right. The
  // outline at the end repeats the same coordinates as text, so a moved corner has to be changed
  // there as well.
  return (
    facet(
      [
        [-28, -36],
        [28, -36],
        [18, -10],
        [-18, -10],
      ],
      '#ffffff',
    ) +
    facet([[-28, -36], [-18, -10], left], light) +
    facet([[28, -36], [18, -10], right], middle) +
    facet([left, [-18, -10], low], middle) +
    facet([[-18, -10], [18, -10], low], light) +
    facet([[18, -10], right, low], deep) +
    line('M-28,-36 H28 L48,-10 L0,44 L-48,-10Z', LINE, 3.4) +
    spark(-14, -22, 9)
  );
};

/**
 * The setting measures 36 by 46 and the stone 27 by 36, which leaves a rim of 9 at the sides and
 * 10 above and below.
 */
export const cabochon = (paint: Paint = jade, trim: Paint = gold) =>
  lit(roundPath(0, 0, 36, 46), trim, { depth: 5 }) + lit(roundPath(0, 0, 27, 36), paint, { depth: 9 }) + gleam(-10, -16, 6, 11, 24);

/** Long crystals from one root. */
export const crystalTuft = (paint: Paint = blue, foot: Paint = paints.stone) => {
  // A spike grows upwards from its foot at y = 34 and turns about that foot, so the crystals fan
  // out from one root. With tall 78 and half 12 the tip is 78 above the foot and the shoulders
  // 61.2. The darker right side starts at half * 0.2, here 2.4.
  const spike = (x: number, tall: number, half: number, turn: number) =>
    moved(
      x,
      34,
      lit(`M0,${-tall} L${half},${-tall + half * 1.4} V0 H${-half} V${-tall + half * 1.4}Z`, paint, {
        depth: 3,
        inside: shape(`M0,${-tall} L${half},${-tall + half * 1.4} V0 H${half * 0.2}Z`, paint[2], 'opacity=".45"'),
      }),
      1,
      turn,
    );
  // The outer crystals come first and the tallest last, in front of them. The stone foot covers y
  // = 24 to 44 and so hides the blunt ends at 34.
  return (
    shine(0, 0, 52, paint[0], 'c0') +
    spike(-20, 46, 8, -28) +
    spike(22, 50, 8, 26) +
    spike(-10, 66, 10, -10) +
    spike(12, 58, 9, 10) +
    spike(0, 78, 12, 0) +
    lit('M-38,42 L-30,28 L-10,24 L16,28 L34,32 L40,44Z', foot, { depth: 4 })
  );
};

export const fiveColours = () => {
  // The order is tied to the turns below: yellow -44, green 44, blue -22, red 22, white 0.
  const colors = [yellow, green, blue, red, white];
  // The last one, i = 4, stands upright at full size in front of the others at 0.86. Colours,
  // turns and the count of 5 have to stay equal in length.
  return (
    shine(0, 0, 52, '#fff4c0', 'c0') +
    times(5, (i) =>
      moved(
        0,
        38,
        solid('M0,-82 L9,-68 L9,0 L0,4', colors[i]!, { depth: 3, inside: shape('M0,-82 L9,-68 V0 H0Z', colors[i]![2], 'opacity=".3"') }),
        i === 4 ? 1 : 0.86,
        [-44, 44, -22, 22, 0][i],
      ),
    ) +
    lit('M-24,44 L-16,30 H16 L24,44Z', gold, { depth: 4 }) +
    spark(0, -50, 9)
  );
};

/**
 * The main piece has uneven sides and a turn of 18. The two splinters are four-cornered stones of
 * 7 by 12, with a thinner line to suit their size.
 */
export const shard = (paint: Paint = purple) =>
  shine(0, 0, 52, paint[0], 'c0') +
  moved(
    0,
    0,
    cutStone(
      [
        [0, -52],
        [16, -24],
        [13, 24],
        [0, 50],
        [-14, 26],
        [-15, -22],
      ],
      paint,
      { flat: 0.4 },
    ),
    1,
    18,
  ) +
  moved(34, -26, cutStone(corners(4, 7, 12), paint, { line: 2.4 }), 1, 20) +
  moved(-34, 20, cutStone(corners(4, 7, 12), paint, { line: 2.4 }), 1, 20);

/**
 * The ball ends at y = 27 and the stand starts at 22. Painted second, the ball overlaps it by 5
 * and seems to sit in it.
 */
export const orb = (paint: Paint = cyan, stand: Paint = gold) =>
  shine(0, -8, 54, paint[0], 'e0') +
  solid('M0,22 L22,22 L32,44 L0,46', stand, { depth: 4 }) +
  ball(0, -8, 35, paint) +
  line('M-26,-4 q12,-10 24,-2 q12,8 24,-2 M-20,10 q12,-8 22,0', '#ffffff', 3.4, 'opacity=".75"');

/**
 * The white at the top and the glow are fixed; just paint[1] and paint[2] tint the lower part. The
 * deep tone is first mixed half and half with a pale blue.
 */
export const pearl = (paint: Paint = white) =>
  shine(0, 0, 56, '#ffffff', 'f0') +
  disc(0, 0, 38, down('#ffffff', paint[1], mix(paint[2], '#c8e4ff', 0.5)), `stroke="${LINE}" stroke-width="3"`) +
  gleam(-13, -15, 11, 7, -35) +
  spark(28, -32, 12) +
  oval(8, 14, 15, 8, '#ffd8e8', 'opacity=".5"');

// ---- jewellery: its rank shows in the stone and its setting -------------------------------------

const gems = [
  (paint: Paint) => ball(0, 0, 12, paint),
  (paint: Paint) => ball(0, 0, 13, paint) + disc(0, 0, 6.6, 'none', `stroke="${paint[0]}" stroke-width="2"`),
  (paint: Paint) => cutStone(corners(6, 17), paint, { line: 2.6 }),
  (paint: Paint) => cutStone(corners(8, 18, 18, 22), paint, { line: 2.6 }) + spark(-5, -6, 6),
  (paint: Paint) => cutStone(corners(6, 15, 22), paint, { line: 2.6 }) + spark(-4, -6, 7),
];
/**
 * The list ends at index 4, so rank 5 gets the same stone as rank 4. There is no lower limit: a
 * negative or broken number finds no entry and the call throws, so pass whole ranks from 0.
 */
const gem = (paint: Paint, grade: number) => gems[Math.min(grade, 4)]!(paint);

/**
 * Ranks 0 to 2 share a plain seat, 3 opens two wings around the stone, and 4 adds a glow. Rank 5
 * looks like 4.
 */
export const ring = (paint: Paint = gold, stone: Paint = red, grade = 1) => {
  // The scale of -1 flips the same wing to the other side. The stone is appended after the wings
  // or the seat, so it covers their inner parts.
  const top = moved(
    0,
    -26,
    (grade > 2
      ? [1, -1].map((way) => moved(0, 6, lit('M4,8 C16,6 26,-6 28,-24 C14,-20 4,-10 4,8Z', paint, { depth: 4 }), [way, 1])).join('')
      : solid('M0,2 L14,2 L10,16 L0,18', paint, { depth: 3 })) + gem(stone, grade),
  );
  // The band's centre line has its top at y = -6, and the seat reaches down to -8, within the
  // thick stroke, so the two join. The setting has to follow the band to lie over it.
  return (grade > 3 ? shine(0, 0, 54, stone[0], 'c0') : '') + rod(roundPath(0, 18, 24), paint, 10) + top;
};

/**
 * Ranks 0 and 1 have no stone, 2 has one below, and 3 adds one above. From 4 on the stones turn
 * red instead of taking the trim.
 */
export const bracelet = (paint: Paint = jade, trim: Paint = gold, grade = 1) =>
  rod(roundPath(0, 0, 35), paint, 14) +
  moved(0, 0, lit('M24,-38 L42,-20 L30,-10 L14,-27Z', trim, { depth: 3 }), 1, 0) +
  moved(0, 0, lit('M-24,38 L-42,20 L-30,10 L-14,27Z', trim, { depth: 3 })) +
  (grade > 1 ? moved(0, 36, gem(grade > 3 ? red : trim, grade), 0.7) : '') +
  (grade > 2 ? moved(0, -36, gem(grade > 3 ? red : trim, grade), 0.7) : '');

/**
 * Just two steps show: rank 2 adds a bead in the trim, and rank 4 turns it to gold.
 */
export const earrings = (paint: Paint = purple, trim: Paint = paints.silver, grade = 1) => {
  const half =
    rod('M-4,-30 C-8,-46 10,-50 8,-36 C6,-28 0,-26 0,-16', trim, 4, 4) +
    (grade > 1 ? ball(0, -14, 5.6, grade > 3 ? gold : trim) : '') +
    solid('M0,-10 C6,4 13,14 13,26 C13,36 8,41 0,41', paint, { depth: 5 }) +
    gleam(-4, 20, 3, 8, 14);
  // The same half is used twice, the right one 6 lower, so that the pair hangs unevenly.
  return moved(-24, 0, half) + moved(24, 6, half);
};

/**
 * Math.max lifts the stone to at least entry 2, so even rank 0 gets a faceted one. From rank 3 a
 * plate of radius 21 lies behind it, and the scale drops from 1.1 to 0.95. The two lists hold x
 * and y of the same four beads.
 */
export const necklace = (stone: Paint = blue, trim: Paint = gold, grade = 1) =>
  rod('M-38,-48 C-38,-10 -20,10 0,14 C20,10 38,-10 38,-48', trim, 7, 5) +
  times(4, (at) => ball([-30, 30, -18, 18][at]!, [-10, -10, 4, 4][at]!, 5.6, stone)) +
  moved(0, 27, (grade > 2 ? lit(roundPath(0, 0, 21), trim, { depth: 3 }) : '') + gem(stone, Math.max(2, grade)), grade > 2 ? 0.95 : 1.1);

/** A disc of jade on a cord. */
export const pendant = (paint: Paint = jade, cord: Paint = red, hole: Paint = ink) =>
  line('M0,-54 V-30 M-5,40 v12 M0,40 v14 M5,40 v12', cord[1], 3.6) +
  ball(0, -36, 6, cord) +
  lit(roundPath(0, 0, 30), paint, { depth: 7, inside: disc(0, 0, 21, 'none', `stroke="${paint[2]}" stroke-width="2" opacity=".6"`) }) +
  disc(0, 0, 10, hole[1], `stroke="${LINE}" stroke-width="3"`) +
  ball(0, 36, 6, cord);

/** The constellation that somebody is born under. */
export const fate = (paint: Paint = purple, trim: Paint = gold) => {
  // The order matters, since the line below joins the stars one after another and stays open at
  // the end.
  const stars: Point[] = [
    [-24, -14],
    [-10, -22],
    [6, -14],
    [14, -2],
    [26, 4],
    [18, 20],
    [2, 16],
  ];
  // The twelve dots sit at 42, between the dark disc's 37 and the rim's 47. The joined path starts
  // M-24,-14L-10,-22. Stars with an even index get size 8, the others 6, drawn over the line.
  return (
    lit(roundPath(0, 0, 47), trim, { depth: 6 }) +
    around(12, disc(0, -42, 2.2, trim[2])) +
    disc(0, 0, 37, down(paint[1], paint[2], '#1c1040'), `stroke="${LINE}" stroke-width="2.6"`) +
    line(`M${stars.map((point) => point.join(',')).join('L')}`, paint[0], 2, 'opacity=".7"') +
    stars.map(([x, y], at) => spark(x, y, at % 2 ? 6 : 8, '#fffbe0')).join('')
  );
};

/**
 * The dark path follows the right half of the circle down, then returns in two arcs of 23 that
 * bulge left below and right above. Its dots therefore sit at the arcs' centres, y = 23 and -23.
 * The last line redraws the rim where the dark half covered it.
 */
export const yinYang = (light: Paint = white, dark: Paint = ink) =>
  lit(roundPath(0, 0, 46), light, { depth: 6 }) +
  shape('M0,-46 A46,46 0 0 1 0,46 A23,23 0 0 1 0,0 A23,23 0 0 0 0,-46Z', down(dark[1], dark[2])) +
  disc(0, -23, 7, dark[2]) +
  disc(0, 23, 7, light[0]) +
  line(roundPath(0, 0, 46), LINE, 3);

/** A cube of spells: three faces with a sign each. */
export const cube = (paint: Paint = purple, side: Paint = cyan, trim: Paint = gold) => {
  // Points come as pairs with spaces between. After M, SVG reads each further pair as a line to
  // that point, so no L is needed.
  const face = (points: string, fill: string) => shape(`M${points}Z`, fill, `stroke="${LINE}" stroke-width="3" stroke-linejoin="round"`);
  // These lines join the middles of opposite edges, which splits each face into four fields.
  const grid = 'M-21,-36 L21,-12 M21,-36 L-21,-12 M-42,0 L0,24 M-21,-12 V37 M42,0 L0,24 M21,-12 V37';
  // The matrices lay a round disc onto the side faces. The first sends 0, 0 to -21, 12, the centre
  // of the left face, and slopes by .5 / .87, about the 24 / 42 of the cube's edges. The second
  // mirrors that for the right.
  return (
    face('0,-48 42,-24 0,0 -42,-24', down(side[0], side[1])) +
    face('-42,-24 0,0 0,48 -42,24', down(paint[1], paint[1])) +
    face('42,-24 0,0 0,48 42,24', down(paint[2], paint[2])) +
    line(grid, LINE, 2.4, 'opacity=".55"') +
    line('M0,0V48M0,0L42,-24M0,0L-42,-24', '#ffffff', 1.8, 'opacity=".5"') +
    oval(0, -24, 12, 7, trim[1], `stroke="${LINE}" stroke-width="2.4"`) +
    `<g transform="matrix(.87 .5 0 1 -21 12)">${disc(0, 0, 10, trim[1], `stroke="${LINE}" stroke-width="2.4"`)}</g><g transform="matrix(.87 -.5 0 1 21 12)">${disc(0, 0, 10, trim[2], `stroke="${LINE}" stroke-width="2.4"`)}</g>`
  );
};
