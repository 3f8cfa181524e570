/**
 * Blades, spears, bows and what else strikes or protects. `grade` makes a sword richer: edge,
 * guard, stone, wings, light.
 */

import { around, ball, both, even, gleam, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, times } from '../brushes';
import { disc, line, moved, shape } from '../picture';

/**
 * A paint is read by place: [0] colours the shine around a blade or stone, [1] cords and hems, [2]
 * shade and thin lines.
 */
const { gold, steel, wood, leather, white, red, bamboo, jade, blue, iron, orange } = paints;

/**
 * One blade for each grade from 0 to 5, tip first. These are right halves that start and end on
 * x=0, the form `solid` is given throughout; `lit` gets whole outlines instead. A new blade must
 * end at y=18 to stay tucked under the guard.
 */
const edges = [
  'M0,-56 C7,-50 9,-44 9,-36 L8,18 L0,18',
  'M0,-60 L10,-45 L8,18 L0,18',
  'M0,-62 L11,-45 L6,-31 L12,-17 L7,-3 L10,18 L0,18',
  'M0,-62 C15,-48 6,-38 9,-24 C13,-8 8,4 9,18 L0,18',
  'M0,-64 L9,-48 L16,-40 L10,-32 L10,-8 L16,0 L10,8 L9,18 L0,18',
  'M0,-66 L11,-50 L15,-22 L10,18 L0,18',
];

/**
 * All four guards are built and one is picked. Grades above 3 stay with the last, so grade 5 has
 * its own blade but shares its guard with grades 3 and 4.
 */
const guards = (trim: Paint, grade: number) =>
  [
    solid('M0,13 L17,14 L17,23 L0,23', trim, { depth: 3 }),
    solid('M0,14 C10,16 16,14 23,8 L20,23 C12,25 6,24 0,24', trim, { depth: 3 }),
    solid('M0,12 L12,16 L27,4 L22,25 L0,26', trim, { depth: 3 }),
    solid('M0,12 C10,14 14,4 24,5 C34,7 30,22 22,19 C18,28 8,26 0,26', trim, { depth: 3 }),
  ][Math.min(grade, 3)]!;

/** A straight sword. */
export function sword(blade: Paint = steel, trim: Paint = gold, grade = 1) {
  // Unlike the guard, the blade is not capped: `grade` must be a whole number from 0 to 5.
  const edge = edges[grade]!;
  // Wings begin at grade 4. One is drawn and `both` supplies its twin.
  const wings =
    grade > 3
      ? both(lit('M8,16 C18,2 30,-6 40,-22 C42,-10 40,-4 37,0 C40,0 42,-1 43,-2 C41,10 30,24 10,26Z', trim, { depth: 4, line: 2.6 }))
      : '';
  // Parts go from back to front: the shine lies behind the blade, and the guard covers both the
  // blade's foot and the roots of the wings. Closing `edge` with Z shades the right half only,
  // which gives the blade its ridge. Grade 0 alone has cross marks; grade 2 adds a red stone, 3 a
  // red grip, 4 turns the stone to jade, and 5 brings shine and spark. The sword is widened by
  // 1.16 across but not along, then tilted by 42 degrees.
  return moved(
    0,
    1,
    (grade > 4 ? shine(0, -20, 46, blade[0], 'f0') : '') +
      solid(edge, blade, { depth: 2 }) +
      shape(`${edge}Z`, blade[2], 'opacity=".42"') +
      line('M-3.6,-42 V6', '#fff', 2.6, 'opacity=".85"') +
      (grade ? '' : line('M-8,-28H8M-8,-6H8', blade[2], 3)) +
      wings +
      guards(trim, grade) +
      solid('M0,24 L5,24 L5,48 L0,48', grade > 2 ? red : leather, { depth: 2 }) +
      line('M-4,32 L4,29 M-4,40 L4,37', LINE, 1.8, 'opacity=".6"') +
      ball(0, 51, 6.5, trim) +
      (grade > 1 ? ball(0, 18, 6.5, grade > 3 ? jade : red) : '') +
      (grade > 4 ? spark(-1, -50, 13) : ''),
    [1.16, 1],
    42,
  );
}

/** A broad blade with one edge and a ring at its end. */
export const sabre = (blade: Paint = steel, trim: Paint = gold, cloth: Paint = red) =>
  moved(
    0,
    -3,
    moved(
      2,
      0,
      lit('M-8,16 C-11,-8 -20,-28 -14,-62 C-4,-48 28,-40 26,-10 C25,2 18,10 14,16Z', blade, {
        depth: 2.5,
      }) +
        shape('M-13,-59 C-4,-47 27,-39 25,-10 C24,2 17,10 13,15 L5,15 C20,-4 14,-32 -13,-59Z', blade[2], 'opacity=".5"') +
        line('M-4,6 C-6,-10 -12,-26 -10,-42', '#fff', 3, 'opacity=".9"') +
        solid('M0,13 L20,15 C22,19 20,24 16,24 L0,24', trim, { depth: 2.5 }) +
        solid('M0,24 L5.5,24 L5,44 L0,44', cloth, { depth: 2 }) +
        rod(roundPath(0, 51, 6), trim, 4) +
        line('M6,54 q14,2 12,14 M5,56 q8,4 4,14', cloth[1], 4),
      0.9,
      38,
    ),
    1,
  );

/** Two short blades, crossed. */
export const daggers = (blade: Paint = steel, trim: Paint = gold, grip: Paint = leather) => {
  // One whole dagger, upright, made once and placed twice. Its shade covers only the right half of
  // the blade.
  const half =
    solid('M0,-50 L9,-34 L7,12 L0,12', blade, { depth: 2 }) +
    shape('M0,-49 L8,-34 L6,11 L0,11Z', blade[2], 'opacity=".45"') +
    solid('M0,10 L15,8 L13,18 L0,19', trim, { depth: 2 }) +
    solid('M0,19 L5,19 L6,40 L0,42', grip, { depth: 2 });
  // The negative width mirrors the second dagger, shade included, so the pair is symmetrical.
  // Being placed last, it lies on top where they cross.
  return moved(-4, 2, half, 1.12, 42) + moved(4, 2, half, [-1.12, 1.12], -42);
};

/**
 * `from` is the upper end. Draw the shaft before the head, as the spear, halberd and trident do,
 * so that the head hides that end.
 */
const shaft = (paint: Paint, from = -30) => rod(`M0,${from} V58`, paint, 5);

/** A spear with a tassel. */
export const spear = (blade: Paint = steel, tuft: Paint = red, pole: Paint = wood) =>
  moved(
    -2,
    3,
    shaft(pole) +
      solid('M0,-28 L10,-24 C14,-14 12,-6 7,0 L3,-6 L0,3', tuft, { depth: 3 }) +
      solid('M0,-70 C6,-58 14,-48 13,-42 L6,-24 L0,-24', blade, { depth: 2 }) +
      shape('M0,-67 C5,-58 12,-48 12,-42 L5,-25 L0,-25Z', blade[2], 'opacity=".45"') +
      line('M-3.4,-46 L-1.6,-36', '#fff', 2.4),
    [1.14, 0.98],
    42,
  );

/** A spear with a crescent at its side. */
export const halberd = (blade: Paint = steel, trim: Paint = gold, pole: Paint = red) =>
  moved(
    -4,
    4,
    shaft(pole) +
      lit('M5,-34 C14,-34 16,-44 18,-50 C34,-40 34,-14 18,-4 C16,-12 14,-20 5,-20Z', blade, {
        depth: 3,
      }) +
      line('M23,-42 C30,-32 30,-20 23,-11', '#fff', 2.4, 'opacity=".8"') +
      solid('M0,-66 L9,-48 L5,-34 L0,-34', blade, { depth: 2 }) +
      solid('M0,-36 L7,-36 L7,-17 L0,-17', trim, { depth: 2 }),
    [1.22, 0.98],
    40,
  );

/**
 * The three prongs are a single outline with both sides written out, so a change on one side must
 * be repeated on the other with x negated. The red ball covers the joint with the shaft.
 */
export const trident = (blade: Paint = gold, pole: Paint = blue) =>
  moved(
    -7,
    6,
    shaft(pole) +
      lit(
        'M-24,-58 L-16,-40 C-16,-30 -10,-28 -4,-28 V-46 L-6,-48 L0,-66 L6,-48 L4,-46 V-28 C10,-28 16,-30 16,-40 L24,-58 C30,-32 20,-16 5,-15 H-5 C-20,-16 -30,-32 -24,-58Z',
        blade,
        { depth: 4 },
      ) +
      ball(0, -14, 6, red),
    [1.12, 0.95],
    40,
  );

/**
 * The blade stands on one side only, so its outline is written whole. Its straight inner edge at
 * x=-4 lies beneath the collar, which spans -9 to 9 and must be drawn after it.
 */
export const axe = (blade: Paint = steel, trim: Paint = gold, pole: Paint = wood) =>
  moved(
    -6,
    -4,
    rod('M0,-46 V54', pole, 7) +
      lit('M-4,-38 C8,-38 16,-46 24,-56 C46,-34 46,-2 24,14 C18,4 8,-4 -4,-4Z', blade, {
        depth: 5,
      }) +
      line('M27,-48 C41,-32 41,-8 27,6', '#fff', 4, 'opacity=".85"') +
      lit('M-9,-42 H9 V0 H-9Z', trim, { depth: 3 }) +
      ball(0, -21, 5.5, red) +
      solid('M0,48 L7,48 L5,60 L0,60', trim, { depth: 2 }),
    [1, 0.94],
    34,
  );

/**
 * String and limb share their ends at (-22, -50) and (-22, 50); move them together. The arrow lies
 * along x and points right, so the turn is -42, where the upright weapons need a positive one to
 * point to the upper right.
 */
export const bow = (limb: Paint = wood, trim: Paint = gold, tip: Paint = steel) =>
  moved(
    8,
    -10,
    line('M-22,-50 L-22,50', '#fff6dc', 2.4) +
      rod('M-22,-50 C6,-44 4,-24 14,0 C4,24 6,44 -22,50', limb, 8) +
      solid('M0,-12 L6,-10 L6,10 L0,12', trim, { depth: 2 }) +
      rod('M-38,0 H36', paints.bamboo, 3.4, 4.6) +
      lit('M34,-9 L52,0 L34,9 L38,0Z', tip, { depth: 2, line: 2.6 }) +
      lit('M-44,-8 H-30 L-24,0 L-30,8 H-44 L-38,0Z', red, { depth: 2, line: 2.6 }),
    0.9,
    -42,
  );

/** A bundle of arrows in a quiver. */
export const quiver = (hide: Paint = leather, trim: Paint = gold, feather: Paint = red) =>
  moved(
    0,
    0,
    [-12, 0, 12]
      .map((x, i) =>
        moved(
          x,
          i % 2 ? -6 : 0,
          rod('M0,-30 V0', bamboo, 3, 4) +
            solid('M0,-54 L8,-46 L8,-28 L0,-22', i % 2 ? white : feather, { depth: 2, line: 2.6 }) +
            line('M0,-50V-24', LINE, 1.6),
        ),
      )
      .join('') +
      solid('M0,-16 L21,-16 L16,50 L0,54', hide, { depth: 6 }) +
      solid('M0,-20 L23,-20 L22,-8 L0,-6', trim, { depth: 2.5 }) +
      solid('M0,30 L18,28 L17,38 L0,40', trim, { depth: 2.5 }),
    0.9,
    20,
  );

/**
 * Two bowed lines and a straight one between them make the head look round and ribbed. The bowed
 * pair mirrors around x=0.
 */
export const mace = (head: Paint = gold, pole: Paint = red) =>
  moved(
    -2,
    2,
    rod('M0,-20 V56', pole, 7) +
      solid('M0,-60 C12,-58 22,-50 24,-34 C24,-18 14,-10 0,-8', head, { depth: 6 }) +
      line('M-9,-57 C-16,-42 -16,-26 -9,-11 M9,-57 C16,-42 16,-26 9,-11 M0,-58 V-10', head[2], 2.4, 'opacity=".7"') +
      ball(0, -62, 5, red) +
      gleam(-13, -44, 4, 8, 20),
    [1.12, 0.95],
    40,
  );

/** Two swords that meet. */
export const duel = (blade: Paint = steel, trim: Paint = gold) =>
  moved(0, 0, moved(0, 0, sword(blade, trim, 1), 1, -42), 1, -42) + moved(0, 0, moved(0, 0, sword(blade, trim, 1), 1, -42), 1, 42);

/**
 * The painted field is the smaller outline laid on the trim, so what remains visible of the trim
 * is the rim, 12 units at the top. The shade is a plain rectangle reaching past the field's curved
 * edge, hence it is handed over as `inside` and not laid on top.
 */
export const shield = (paint: Paint = blue, trim: Paint = gold) =>
  solid('M0,-50 C14,-40 28,-38 40,-38 C42,0 34,32 0,50', trim, { depth: 5 }) +
  solid('M0,-38 C10,-31 20,-29 30,-28 C31,2 24,24 0,38', paint, {
    depth: 6,
    inside: shape('M0,-40 V40 H40 V-40Z', paint[2], 'opacity=".35"'),
  }) +
  solid('M0,-17 L7,-5 L18,0 L7,5 L0,17', trim, { depth: 3, line: 2.4 }) +
  ball(0, 0, 5, red);

/** A round one with a boss, as soldiers carry. */
export const buckler = (paint: Paint = red, trim: Paint = gold) =>
  lit(roundPath(0, 0, 46), trim, { depth: 7 }) +
  lit(roundPath(0, 0, 35), paint, { depth: 7 }) +
  around(8, disc(0, -40, 3, '#fff0c0', 'stroke="#2b1c2c" stroke-width="1.6"')) +
  lit(roundPath(0, 0, 16), trim, { depth: 5 }) +
  gleam(-5, -6, 5, 3, -35);

/**
 * The half outline becomes two horns that cradle the stone: its lower edge is at y=-33, just above
 * their inner foot at -30. The shine comes before the stone and is wider, 30 against 13, so it
 * shows as a glow around it.
 */
export const staff = (stone: Paint = blue, trim: Paint = gold, pole: Paint = wood) =>
  moved(
    -4,
    4,
    rod('M0,-22 V56', pole, 7) +
      solid('M0,-16 C14,-18 26,-30 22,-52 C20,-42 14,-36 8,-34 L0,-30', trim, { depth: 4 }) +
      shine(0, -46, 30, stone[0], 'f0') +
      ball(0, -46, 13, stone),
    [1.1, 0.96],
    40,
  );

/**
 * The end caps overlap the middle block by 4 units on each side and are drawn later, which hides
 * the seams. The pole stops at y=-20, 2 units inside the block.
 */
export const hammer = (head: Paint = gold, pole: Paint = red) =>
  moved(
    -4,
    6,
    rod('M0,-20 V54', pole, 8) +
      lit('M-34,-52 H34 V-18 H-34Z', head, { depth: 7 }) +
      lit('M-42,-56 H-30 V-14 H-42Z M-42,-56', head, { depth: 4 }) +
      lit('M30,-56 H42 V-14 H30Z', head, { depth: 4 }) +
      solid('M0,-45 L9,-35 L0,-25', red, { depth: 2, line: 2.4 }),
    [1, 0.94],
    36,
  );

/**
 * The blade's cut end, from (14, -44) to (10, -28), and the top of the pole both lie under the
 * collar, so the collar has to come last. The tilt is small, as the blade itself already reaches
 * far to the left.
 */
export const scythe = (blade: Paint = steel, trim: Paint = gold, pole: Paint = wood) =>
  moved(
    6,
    4,
    rod('M8,-44 C2,-10 8,20 0,56', pole, 7) +
      lit('M14,-44 C-10,-62 -42,-54 -56,-22 C-38,-36 -14,-38 10,-28Z', blade, { depth: 5 }) +
      line('M-46,-32 C-34,-46 -16,-50 2,-44', '#fff', 3, 'opacity=".8"') +
      lit('M0,-50 L18,-46 L16,-24 L0,-28Z', trim, { depth: 3 }),
    1,
    14,
  );

/** Nine teeth on a pole. */
export const rake = (teeth: Paint = steel, trim: Paint = gold, pole: Paint = wood) =>
  moved(
    -2,
    4,
    rod('M0,-30 V56', pole, 7) +
      times(7, (at) => moved(-36 + at * 12, 0, solid('M0,-36 L3.6,-36 L2.6,-18 L0,-10', teeth, { depth: 1.4, line: 2.2 }))) +
      lit('M-44,-46 H44 V-33 H-44Z', trim, { depth: 4 }),
    [1, 0.94],
    32,
  );

/** It opens to the upper side. */
export const fan = (cloth: Paint = red, trim: Paint = gold) =>
  moved(
    0,
    34,
    lit('M0,0 L-50,-30 C-34,-70 34,-70 50,-30Z', cloth, {
      depth: 6,
      inside: times(7, (at) => line(`M0,0 L${-54 + at * 18},-78`, cloth[2], 2, 'opacity=".5"')),
      over: line('M-48,-32 C-32,-68 32,-68 48,-32', trim[1], 6),
    }) +
      lit('M0,0 L-19,-11.6 C-13,-28 13,-28 19,-11.6Z', trim, { depth: 3, line: 2.4 }) +
      moved(0, -42, around(5, disc(0, -5, 4.4, '#fff6ea')) + disc(0, 0, 2.4, trim[1])) +
      ball(0, -2, 4.6, trim),
  );

/**
 * The turns run in pairs from the outside in, so the middle plume is drawn last and lies over its
 * neighbours evenly. In order from left to right, each would cover the one before. Every plume
 * turns around its foot at (0, 0), which the stone then covers at y=18. The list needs one turn
 * for each of the 7 plumes.
 */
export const plumeFan = (plume: Paint = white, trim: Paint = gold, stone: Paint = jade) =>
  times(7, (i) =>
    moved(
      0,
      18,
      solid('M0,-66 C12,-54 11,-22 0,0', plume, {
        depth: 3,
        line: 2.6,
        over: shape(even('M0,-66 C9,-58 10,-50 8,-44 L0,-38'), blue[1], 'opacity=".8"') + line('M0,-58 V0', plume[2], 1.6),
      }),
      1,
      [-66, 66, -44, 44, -22, 22, 0][i],
    ),
  ) +
  solid('M0,6 L15,12 L9,26 L5,50 L0,52', trim, { depth: 3 }) +
  ball(0, 18, 6, stone);

/**
 * The cord starts at y=44, inside the pipe that ends at 46, and is drawn first so that its knot
 * stays hidden. The holes fall at y=-8, 1, 10, 19 and 28, between the rings at -18 and 38.
 */
export const flute = (paint: Paint = jade, trim: Paint = gold, cord: Paint = red) =>
  moved(
    0,
    -2,
    line('M0,44 q10,8 4,18 M0,44 q-6,8 -6,16', cord[1], 3.4) +
      rod('M0,-52 V46', paint, 11) +
      [-44, -18, 38].map((y) => rod(`M-5,${y} H5`, trim, 4, 3)).join('') +
      times(5, (at) => disc(0, -8 + at * 9, 2.5, LINE)),
    1,
    44,
  );

/** Three dozen arrows a minute, if nothing jams. */
export const crossbow = (limb: Paint = wood, trim: Paint = gold, tip: Paint = steel) =>
  moved(
    0,
    0,
    line('M-44,-14 L0,18 L44,-14', '#fff6dc', 2.6) +
      rod('M-46,-14 C-26,-36 26,-36 46,-14', trim, 7) +
      solid('M0,-38 L7,-34 L8,44 L4,54 L0,54', limb, { depth: 3 }) +
      rod('M0,-34 V14', bamboo, 3, 3.4) +
      solid('M0,-56 L8,-38 L0,-42', tip, { depth: 2, line: 2.4 }) +
      solid('M0,26 L13,26 L11,33 L0,33', iron, { depth: 2, line: 2.4 }),
    1,
    36,
  );

/** An arrow with a burning head. */
export const arrow = (tip: Paint = steel, feather: Paint = red, shaft: Paint = wood) =>
  moved(
    0,
    0,
    rod('M0,-34 V48', shaft, 4, 4) +
      solid('M0,-62 L10,-38 L4,-40 L0,-34', tip, { depth: 2 }) +
      solid('M0,34 L9,42 L9,60 L0,50', feather, { depth: 2, line: 2.4 }),
    1,
    42,
  );

/**
 * The fuse begins at (14, -24), under the iron collar drawn last, and ends at (36, -32), close to
 * the centre of shine and spark at (38, -30). Move that end and both must follow.
 */
export const bomb = (paint: Paint = paints.ink, cord: Paint = orange) =>
  rod('M14,-24 C20,-42 32,-40 36,-32', cord, 4) +
  shine(38, -30, 16, '#ffd070', 'f0') +
  spark(38, -30, 11, '#fff4c0') +
  ball(-4, 8, 36, paint) +
  lit('M2,-32 L20,-26 L16,-16 L-2,-22Z', iron, { depth: 2 });
