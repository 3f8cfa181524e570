/** Materials: stones, metal, dust, cloth, leather, and what machines are made of. */

import {
  around,
  both,
  boxPath,
  corners,
  cutStone,
  gleam,
  LINE,
  lit,
  type Paint,
  paints,
  rod,
  roundPath,
  shine,
  solid,
  spark,
  times,
} from '../brushes';
import { disc, line, moved, shape } from '../picture';

/**
 * The bone paint is not taken out here because this module exports a function called bone. That
 * one, bronze and bamboo are read from paints where they are used.
 */
const { gold, silver, iron, red, blue, white, orange, green, stone, wood, leather, jade, ink, cyan, purple, paper } = paints;

/**
 * One chip of vein is reused five times, with the third number as its size. The chips come after
 * the stone so that they lie on its face.
 */
export const ore = (paint: Paint = stone, vein: Paint = gold) =>
  cutStone(
    [
      [-16, -42],
      [16, -40],
      [38, -20],
      [46, 8],
      [30, 34],
      [-6, 40],
      [-38, 30],
      [-46, 2],
      [-36, -24],
    ],
    paint,
    { flat: 0.62 },
  ) +
  [
    [-14, -14, 0.9],
    [14, -4, 1.1],
    [-4, 14, 0.8],
    [26, 16, 0.7],
    [-26, 10, 0.6],
  ]
    .map(([x, y, size]) => moved(x, y, lit('M-6,-4 L2,-7 L8,0 L3,7 L-5,5Z', vein, { depth: 2, line: 2 }), size))
    .join('');

/** A block that carries a sign of what it does: arrows that point up. */
export const whetstone = (paint: Paint = blue, trim: Paint = white, grade = 1) =>
  (grade > 1 ? shine(0, 0, 56, paint[0], 'e0') : '') +
  cutStone(corners(6, 44, 48), paint, { flat: 0.72, rise: 0 }) +
  times(grade > 1 ? 3 : 2, (at) =>
    line(`M-16,${(grade > 1 ? -4 : 2) + at * 13} L0,${(grade > 1 ? -16 : -10) + at * 13} L16,${(grade > 1 ? -4 : 2) + at * 13}`, LINE, 8),
  ) +
  times(grade > 1 ? 3 : 2, (at) =>
    line(
      `M-16,${(grade > 1 ? -4 : 2) + at * 13} L0,${(grade > 1 ? -16 : -10) + at * 13} L16,${(grade > 1 ? -4 : 2) + at * 13}`,
      trim[0],
      5,
    ),
  ) +
  (grade > 1 ? spark(30, -34, 10) : '');

/**
 * The same path is drawn twice, a wide faint stroke of 9 under a bright one of 4.6, so that the
 * sign seems to glow. A change to the sign has to go into both strings.
 */
export const rune = (paint: Paint = ink, light: Paint = cyan) =>
  lit('M-26,-44 L18,-48 L36,-24 L34,30 L14,48 L-24,44 L-38,22 L-36,-24Z', paint, { depth: 8 }) +
  shine(0, 0, 34, light[1], 'a0') +
  line('M-8,28 V-28 L14,-8 L-8,6 M-8,6 L14,24', light[2], 9, 'opacity=".6"') +
  line('M-8,28 V-28 L14,-8 L-8,6 M-8,6 L14,24', light[0], 4.6);

/** Coal in which a soul still glows. */
export const ember = (paint: Paint = ink, fire: Paint = orange) =>
  shine(0, -4, 56, fire[1], 'c0') +
  solid('M0,-52 C8,-34 24,-34 28,-46 C42,-20 40,20 26,36 L0,42', fire, { depth: 5 }) +
  shape('M-22,20 C-26,-6 -8,-14 0,-34 C8,-14 26,-6 22,20Z', fire[0]) +
  moved(0, 14, cutStone(corners(7, 28, 26), paint, { flat: 0.6 })) +
  line('M-18,10 L-6,16 L4,8 L18,14 M-6,16 L-4,32 M4,8 L6,-4', fire[0], 2.8);

export const bars = (paint: Paint = silver) => {
  // The front face and the top face share the edge at y -8 from x -18 to 20. The top is a plain
  // shape, so it brings its own stroke to match the outlined front.
  const one =
    lit('M-24,12 L-18,-8 H20 L28,12Z', paint, { depth: 4 }) +
    shape('M-18,-8 H20 L12,-16 H-12Z', paint[0], `stroke="${LINE}" stroke-width="3" stroke-linejoin="round"`);
  // One bar spans y -16 to 12. At 26 the lower pair has its tops at 10, and the upper bar, moved
  // by -2, has its base at 10 too, so it rests on them. Change the bar's height and these offsets
  // must follow.
  return moved(-22, 26, one) + moved(22, 26, one) + moved(0, -2, one) + spark(-8, -20, 9);
};

/** A piece that fits others. */
export const piece = (paint: Paint = gold) =>
  moved(
    0,
    0,
    lit(
      'M-36,-30 H-12 C-16,-38 -12,-48 0,-48 C12,-48 16,-38 12,-30 H36 V-8 C44,-12 54,-8 54,4 C54,16 44,18 36,14 V38 H10 C14,28 10,20 0,20 C-10,20 -14,28 -10,38 H-36 V14 C-28,18 -18,16 -18,4 C-18,-8 -28,-12 -36,-8Z',
      paint,
      { depth: 7 },
    ),
    0.9,
    -10,
  );

/** Fine powder in a bowl. */
export const dust = (paint: Paint = gold, bowl: Paint = jade) =>
  shine(0, -14, 46, paint[0], 'd0') +
  solid('M0,-30 C12,-24 22,-10 34,4 L0,10', paint, { depth: 6 }) +
  solid('M0,2 L46,2 C44,22 30,34 16,36 L18,46 L0,46', bowl, { depth: 7 }) +
  spark(-24, -34, 8) +
  spark(24, -38, 11) +
  spark(2, -46, 7);

/**
 * Teeth reach from 48 down to 30 from the centre, and the wheel of radius 35 is laid over them,
 * which hides their roots. Nothing should be drawn between the two that needs to stay visible near
 * the rim.
 */
export const cog = (paint: Paint = iron, heart: Paint = cyan) =>
  around(8, lit('M-9,-48 H9 L11,-30 H-11Z', paint, { depth: 3 })) +
  lit(roundPath(0, 0, 35), paint, { depth: 7 }) +
  lit(roundPath(0, 0, 15), heart, { depth: 4 }) +
  gleam(-5, -6, 4, 2.6, -35);

/**
 * The second wheel swaps the two paints. The wheels reach 0.74 × 48 = 35.5 and 0.5 × 48 = 24,
 * together 59.5, while their centres are about 56.9 apart, so the teeth just overlap. A new size
 * or position has to keep that balance.
 */
export const cogs = (paint: Paint = gold, heart: Paint = iron) =>
  moved(-16, 12, cog(paint, heart), 0.74) + moved(28, -24, cog(heart, paint), 0.5);

/**
 * Pins sit at -22, -7, 8 and 23 along each side. The gold stroke is 1 shorter than the dark one
 * beneath it, so the pin's tip keeps its outline. Pins start at 28, under the board's edge at 33,
 * so the board has to come after them.
 */
export const circuit = (paint: Paint = green, heart: Paint = purple) =>
  both(times(4, (at) => line(`M28,${-22 + at * 15} h18`, LINE, 7) + line(`M28,${-22 + at * 15} h17`, gold[1], 3.4))) +
  times(
    4,
    (at) =>
      line(`M${-22 + at * 15},-28 v-18 M${-22 + at * 15},28 v18`, LINE, 7) +
      line(`M${-22 + at * 15},-28 v-17 M${-22 + at * 15},28 v17`, gold[1], 3.4),
  ) +
  lit(boxPath(-33, -33, 66, 66, 8), paint, { depth: 6 }) +
  lit(boxPath(-18, -18, 36, 36, 4), heart, { depth: 4 }) +
  shape('M4,-14 L-9,3 H0 L-3,14 L10,-3 H1Z', '#fff8d8');

/**
 * The cells are counted from the bottom, with tops at 24, 2 and -20. Each is 17 high, which leaves
 * gaps of 5. The casing is drawn over the foot of the gold cap.
 */
export const battery = (paint: Paint = green, trim: Paint = iron) =>
  shine(0, 4, 54, paint[0], 'c0') +
  lit(boxPath(-12, -50, 24, 12, 3), gold, { depth: 3 }) +
  lit(boxPath(-27, -40, 54, 88, 9), trim, { depth: 6 }) +
  times(3, (at) => lit(boxPath(-18, 24 - at * 22, 36, 17, 3), paint, { depth: 3, line: 2.2 })) +
  spark(0, -28, 8);

/**
 * The outline is written in full, both sides, so a change to one knob has to be repeated at the
 * other three to keep the bone even.
 */
export const bone = (paint: Paint = paints.bone) =>
  moved(
    0,
    0,
    lit(
      'M-9,-26 C-24,-26 -26,-46 -12,-48 C-4,-49 0,-42 0,-40 C0,-42 4,-49 12,-48 C26,-46 24,-26 9,-26 V26 C24,26 26,46 12,48 C4,49 0,42 0,40 C0,42 -4,49 -12,48 C-26,46 -24,26 -9,26Z',
      paint,
      { depth: 5 },
    ),
    1,
    40,
  );

/**
 * The cord is one path stroked at 8 and then 4, which leaves an edge of 2. The gold band comes
 * last, since it hides where the cord meets the tooth.
 */
export const fang = (paint: Paint = white, cord: Paint = red) =>
  line('M-34,-48 C-22,-30 -10,-28 0,-28 C10,-28 22,-30 34,-48', LINE, 8) +
  line('M-34,-48 C-22,-30 -10,-28 0,-28 C10,-28 22,-30 34,-48', cord[1], 4) +
  lit('M-16,-28 C-6,-34 8,-34 16,-28 C18,0 10,30 -4,50 C-12,30 -18,0 -16,-28Z', paint, { depth: 6 }) +
  lit('M-18,-34 H18 V-20 H-18Z', gold, { depth: 3 });

/**
 * The barbs start on the middle line at y 30, 14, -2, -18 and -34. The quill's dark stroke runs to
 * 60 and the light one to 58, so its end stays outlined, and both pass the vane's tip at 50.
 */
export const feather = (paint: Paint = red, quill: Paint = paper) =>
  moved(
    0,
    0,
    lit('M0,50 C-26,26 -26,-22 4,-54 C26,-26 24,22 0,50Z', paint, {
      depth: 6,
      inside: times(5, (at) => line(`M0,${30 - at * 16} l-20,-12 M0,${30 - at * 16} l20,-14`, paint[2], 2, 'opacity=".55"')),
    }) +
      line('M2,-40 C-2,-10 0,20 -2,60', LINE, 5) +
      line('M2,-40 C-2,-10 0,20 -2,58', quill[0], 2.6),
    0.94,
    34,
  );

/**
 * Each band moves 13 right and 6 up from the last, from (-32,6) to (20,-18), so the bands climb
 * with the horn towards its point.
 */
export const horn = (paint: Paint = paper) =>
  lit('M44,-44 C34,10 4,44 -44,38 L-40,10 C-6,10 18,-10 44,-44Z', paint, {
    depth: 7,
    inside: times(5, (at) => line(`M${-32 + at * 13},${6 - at * 6} q8,14 6,30`, paint[2], 2.6, 'opacity=".7"')),
  });

export const hide = (paint: Paint = leather) =>
  solid('M0,-44 L14,-40 L30,-50 L42,-28 L30,-14 L36,14 L44,32 L22,44 L12,36 L0,44', paint, {
    depth: 8,
    inside: line('M0,-30 V30', paint[2], 2, 'opacity=".5"'),
  });

export const logs = (paint: Paint = wood, cut: Paint = paints.bronze) => {
  // The cut end spans x 20 to 44 and y -14 to 14, slightly more than the log's own end at 42 and
  // sides at 13, so it covers them fully. The ring has no fill and lets the cut show through.
  const strand =
    lit(boxPath(-42, -13, 74, 26, 6), paint, { depth: 5, inside: line('M-36,-4 H20 M-30,5 H10', paint[2], 2, 'opacity=".6"') }) +
    lit(roundPath(32, 0, 12, 14), cut, { depth: 3 }) +
    disc(32, 0, 4.6, 'none', `stroke="${paint[2]}" stroke-width="2"`);
  // The logs are 28 apart and 26 high, so they lie close without touching. The uneven x offsets
  // and the smaller top log keep the pile from looking ruled.
  return moved(-4, 28, strand) + moved(4, 0, strand) + moved(-6, -28, strand, 0.94);
};

/**
 * The remainder at % 2 is 1 only for the middle cane, which is raised by 6. Canes are 18 wide at
 * steps of 24, so gaps of 6 stay open, and the cord at 38 passes the outer edges at 33.
 */
export const canes = (paint: Paint = paints.bamboo, cord: Paint = red) =>
  times(3, (at) =>
    moved(-24 + at * 24, (at % 2) * -6, lit(boxPath(-9, -42, 18, 86, 5), paint, { depth: 5 }) + line('M-9,-16 H9 M-9,14 H9', LINE, 2.6)),
  ) +
  rod('M-38,24 H38', cord, 6) +
  lit('M32,-30 C36,-46 48,-48 54,-44 C52,-32 44,-26 32,-30Z', green, { depth: 3, line: 2.4 });

/**
 * Rolls stack from the bottom up at y 26, 2 and -22. The step of 24 equals a roll's height, so
 * they touch exactly. The list gives the same paint to the bottom and the top roll. The cord runs
 * from -42 to 42, beyond the stack's -34 to 38.
 */
export const cloth = (paint: Paint = blue, other: Paint = gold, cord: Paint = red) =>
  [paint, other, paint]
    .map((color, at) =>
      moved(
        0,
        26 - at * 24,
        lit(boxPath(-44, -12, 88, 24, 11), color, { depth: 5 }) + disc(-33, 0, 5, 'none', `stroke="${color[2]}" stroke-width="2.4"`),
      ),
    )
    .join('') +
  lit(boxPath(-12, -42, 24, 84, 3), cord, { depth: 4 }) +
  solid('M0,-12 L8,0 L0,12', gold, { depth: 2, line: 2.2 });

/**
 * The two light curves are drawn outside solid and on the left only, so the shine stays on one
 * side while the body is even.
 */
export const scale = (paint: Paint = jade) =>
  shine(0, 0, 52, paint[0], 'b0') +
  solid('M0,-48 C22,-40 40,-24 38,0 C36,24 16,38 0,50', paint, { depth: 8 }) +
  line('M0,-30 C-14,-22 -20,-12 -20,4 M0,-14 C-6,-8 -10,0 -10,10', paint[0], 4, 'opacity=".9"');

export const snowflake = (paint: Paint = cyan) => {
  // One arm pointing up from the centre, shared by the three strokes below so that they line up.
  const arm = 'M0,0 V-46 M0,-30 l-12,-11 M0,-30 l12,-11 M0,-17 l-9,-8 M0,-17 l9,-8';
  // Each width goes round the whole ring before the next one starts. If the three strokes were
  // stacked arm by arm, the wide dark stroke of one arm would cover the white core of its
  // neighbour near the centre.
  return (
    shine(0, 0, 54, paint[0], 'd0') +
    around(6, line(arm, paint[2], 10)) +
    around(6, line(arm, paint[1], 6)) +
    around(6, line(arm, '#ffffff', 2.4))
  );
};
