/** What people put on: armour by rank, robes, hats, boots, and what hangs on them. */

import { ball, both, even, gleam, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark } from '../brushes';
import { disc, line, moved, shape } from '../picture';

/**
 * The paints that the drawings below name outright. Brown is added after the spread, so it is
 * paints.wood whatever else paints holds. The drawings read tones 0, 1 and 2 of a paint, so one
 * passed in needs all three.
 */
const { gold, steel, leather, white, red, jade, blue, silver, purple, ink, brown } = { ...paints, brown: paints.wood };

/** A stone, from the third rank on; wings, from the fifth. */
const stone = (grade: number, x: number, y: number, size: number) =>
  grade > 1 ? moved(x, y, solid('M0,-9 L7,0 L0,9', grade > 3 ? jade : grade > 2 ? white : gold, { depth: 2, line: 2.2 }), size) : '';

/**
 * Joins its parts in painting order, so what comes later covers what came before: shoulder wings
 * first, then skirts, pads, breastplate, belt and collar. Grade 0 has leather for trim and no
 * collar; 1 has both; 2 adds a gold stone; 3 turns the stone white and the front skirt to plate; 4
 * adds wings and a jade stone; 5 adds the shine behind and the spark on top.
 */
export const armour = (plate: Paint = steel, trim: Paint = gold, grade = 1) =>
  (grade > 4 ? shine(0, 0, 56, plate[0], 'f0') : '') +
  (grade > 3
    ? both(
        lit('M18,-30 C28,-50 44,-52 54,-50 C52,-40 54,-38 50,-30 C52,-26 46,-22 42,-20 C40,-14 32,-12 26,-14Z', trim, {
          depth: 4,
          line: 2.6,
        }),
      )
    : '') +
  both(lit('M17,18 L32,22 L36,44 L20,46Z', grade ? trim : leather, { depth: 4 })) +
  solid('M0,18 L17,18 L15,48 L0,50', grade > 2 ? plate : leather, { depth: 4 }) +
  both(lit('M22,-38 C38,-42 50,-30 52,-14 C42,-10 34,-12 28,-18Z', plate, { depth: 5 })) +
  solid('M0,-30 C10,-30 14,-36 18,-42 L30,-38 C28,-22 30,0 26,20 L0,24', plate, {
    depth: 7,
    inside: shape('M0,-40 V30 H40 V-40Z', plate[2], 'opacity=".18"') + line('M0,-28 V20 M-22,2 Q0,8 22,2', plate[2], 2.2, 'opacity=".55"'),
  }) +
  solid('M0,15 L27,13 L27,22 L0,25', grade ? trim : leather, { depth: 2, line: 2.6 }) +
  (grade ? solid('M0,-30 C10,-30 14,-36 18,-42 L24,-40 C20,-28 12,-22 0,-22', trim, { depth: 2, line: 2.4 }) : '') +
  stone(grade, 0, -6, 1.1) +
  (grade > 4 ? spark(-24, -34, 9) : '');

/**
 * The head ornament depends on the grade: a crest on one side at 2 in trim and at 3 in jade, then
 * a pair of wings instead from 4. Since stone returns an empty string below grade 2, a ball of
 * trim takes its place on the brow there. Grade 0 changes only the cheek guards, to leather; ridge
 * and band keep the trim.
 */
export const helmet = (plate: Paint = steel, trim: Paint = gold, grade = 1) =>
  (grade > 4 ? shine(0, 0, 56, plate[0], 'f0') : '') +
  (grade > 3 ? both(lit('M26,-20 C34,-30 36,-42 32,-54 C46,-46 52,-28 44,-8Z', trim, { depth: 4 })) : '') +
  (grade === 2 || grade === 3 ? lit('M-4,-38 C-2,-56 20,-60 32,-46 C20,-46 12,-42 8,-34Z', grade > 2 ? jade : trim, { depth: 4 }) : '') +
  solid('M0,8 L24,8 L22,44 C14,46 8,46 0,46', ink, { depth: 4 }) +
  both(lit('M20,4 L42,0 C44,18 40,36 28,46 C20,44 20,28 20,4Z', grade ? plate : leather, { depth: 5 })) +
  solid('M0,-40 C30,-40 44,-20 44,6 L0,10', plate, { depth: 8 }) +
  solid('M0,-44 L6,-40 L6,6 L0,14', trim, { depth: 2, line: 2.6 }) +
  solid('M0,0 L45,-4 L45,7 L0,12', trim, { depth: 3 }) +
  (grade > 1 ? stone(grade, 0, 4, 1.1) : ball(0, 4, 4.6, trim)) +
  (grade > 4 ? spark(0, -50, 10) : '') +
  gleam(-22, -22, 5, 10, 40, 0.7);

/**
 * Draws the same boot twice, one behind the other. Grade 0 has leather soles, 2 adds stones, 4 a
 * wing and 5 the shine and spark; cloudBoots passes 4 and so gets the wing without the shine.
 */
export const boots = (hide: Paint = leather, trim: Paint = gold, grade = 1) => {
  // One boot around its own origin, with hide, trim and grade taken from the call around it. The
  // wing comes first so that the shaft hides its root: it reaches to x = -12, while the shaft
  // begins at -14.
  const side = (wing: boolean) =>
    (wing
      ? lit('M-14,-10 C-34,-8 -44,-20 -48,-34 C-38,-30 -34,-32 -28,-34 C-24,-30 -18,-30 -12,-30Z', trim, { depth: 4, line: 2.6 })
      : '') +
    lit('M-14,-44 H14 L15,8 C26,12 40,16 42,32 V40 H-16Z', hide, { depth: 6 }) +
    lit('M-18,36 H44 V46 H-18Z', grade ? trim : leather, { depth: 3 }) +
    lit('M-18,-50 H18 V-38 H-18Z', trim, { depth: 3 }) +
    stone(grade, 0, -14, 1);
  // The rear boot goes first, smaller and higher, so that the front one overlaps it. Only the
  // front boot can have a wing, as the rear one's would be mostly lost behind it.
  return (
    (grade > 4 ? shine(0, 0, 54, hide[0], 'f0') : '') +
    moved(-22, -6, side(false), 0.9) +
    moved(8, 4, side(grade > 3)) +
    (grade > 4 ? spark(38, -6, 9) : '')
  );
};

/**
 * Builds a closed loop from back to front. The far side comes first, its tones shifted one step
 * along the paint to set it apart from the near side. The cord follows, starting at y = 26, so the
 * front band, which reaches down to 32 in the middle, hides its upper ends. Studs and buckle come
 * last.
 */
export const belt = (paint: Paint = jade, trim: Paint = gold, cord: Paint = red) =>
  lit('M-50,-20 C-30,-38 30,-38 50,-20 L46,-4 C28,-18 -28,-18 -46,-4Z', [paint[1], paint[2], paint[2]], { depth: 4 }) +
  line('M-6,26 q-6,12 0,22 M0,26 v24 M6,26 q6,12 0,22', cord[1], 3.4) +
  lit('M-50,-20 C-40,2 -20,12 0,12 C20,12 40,2 50,-20 L54,0 C42,26 18,32 0,32 C-18,32 -42,26 -54,0Z', paint, { depth: 6 }) +
  [-34, 34].map((x) => ball(x, 10, 5, trim)).join('') +
  solid('M0,0 L13,4 L13,32 L0,37', trim, { depth: 4 }) +
  solid('M0,10 L6,18 L0,28', red, { depth: 2, line: 2.2 });

/** A boot for walking on clouds. */
export const cloudBoots = (paint: Paint = white, trim: Paint = gold) =>
  boots(paint, trim, 4) +
  moved(10, 44, lit([roundPath(-26, 0, 13, 9), roundPath(-6, -3, 18, 11), roundPath(18, 0, 14, 9)], white, { depth: 4, line: 2.6 }));

/**
 * The fur is five rounds that overlap into one collar: the first ends at x = -12, the second
 * begins at -22. It is drawn after the cloth to cover the neckline, and the clasp after the fur.
 * The clasp stays gold whatever paints are passed.
 */
export const cloak = (paint: Paint = red, fur: Paint = white) =>
  solid('M0,-34 C20,-34 26,-30 30,-20 C36,6 42,24 48,44 C36,50 30,44 22,46 C14,52 8,46 0,48', paint, {
    depth: 8,
    inside: both(shape('M8,-20 Q14,20 12,50 L26,50 Q22,14 14,-22Z', paint[2], 'opacity=".4"')),
  }) +
  lit([roundPath(-24, -30, 12), roundPath(-9, -36, 13), roundPath(9, -36, 13), roundPath(24, -30, 12), roundPath(0, -28, 12)], fur, {
    depth: 4,
  }) +
  ball(0, -22, 6, gold);

/**
 * Sleeves come first so that the body covers their shoulders. The collar is the same pair of lines
 * drawn twice, 10 wide in the outline colour and then 6 in white, which leaves an edge of 2 on
 * each side; change both paths together. The cord paint serves the sash and its hanging end.
 */
export const robe = (paint: Paint = blue, trim: Paint = gold, cord: Paint = red) =>
  both(lit('M16,-40 C36,-34 48,-6 52,18 L34,26 C30,8 26,-4 20,-10Z', paint, { depth: 6, over: line('M52,18 L34,26', trim[1], 7) })) +
  solid('M0,-36 L17,-42 C22,-20 20,0 26,46 C16,50 8,50 0,50', paint, {
    depth: 8,
    inside: both(shape('M4,12 Q12,30 10,52 L20,52 Q18,28 10,10Z', paint[2], 'opacity=".4"')),
    over: line('M-30,44 Q0,54 30,44', trim[1], 6),
  }) +
  line('M-15,-41 L2,-12 M15,-41 L-4,-4', LINE, 10) +
  line('M-15,-41 L2,-12 M15,-41 L-4,-4', white[0], 6) +
  solid('M0,0 L21,-3 L22,10 L0,14', cord, { depth: 3 }) +
  line('M4,14 q6,14 2,26', cord[1], 5);

/** What players wear besides their faces: on its stand. */
export const costume = (paint: Paint = purple, trim: Paint = gold) =>
  line('M0,-54 V-38 M-40,-46 H40', LINE, 8) + line('M0,-54 V-38 M-40,-46 H40', brown[0], 4) + moved(0, 4, robe(paint, trim), 0.92);

/** A piece of cloth torn from a dress. */
export const dressPiece = (paint: Paint = red, trim: Paint = gold) =>
  lit('M-36,-34 C-14,-46 12,-44 36,-36 L34,0 L22,-4 L26,18 L10,14 L12,36 L-4,28 L-14,44 L-34,34Z', paint, {
    depth: 7,
    inside: shape('M-30,-36 Q-10,0 -16,44 L-4,40 Q0,0 -14,-40Z', paint[2], 'opacity=".35"'),
    over: line('M-32,-28 C-12,-38 12,-38 32,-30', trim[1], 4),
  }) + line('M-22,-4 q8,-14 18,-4 q4,8 -6,10 q-10,0 -6,-10 M4,-14 q12,-4 16,4', trim[0], 3.4);

/**
 * Here the grade decides only the shine, and already from 2. The five gems sit on the points of
 * the crown's outline, such as 0,-42 and 28,-32, with the left ones written out by hand, so a
 * change to the outline must be repeated in the list.
 */
export const tiara = (paint: Paint = gold, gem: Paint = red, grade = 1) =>
  (grade > 1 ? shine(0, -4, 52, paint[0], 'c0') : '') +
  solid('M0,-42 L12,-10 L28,-32 L31,-6 L50,-22 L40,34 L0,40', paint, { depth: 7 }) +
  solid('M0,20 L44,14 L42,34 L0,40', paint, { depth: 3 }) +
  [
    [0, -42, 6],
    [-28, -32, 5],
    [28, -32, 5],
    [-50, -22, 4.6],
    [50, -22, 4.6],
  ]
    .map(([x, y, r]) => ball(x, y, r, gem))
    .join('') +
  solid('M0,18 L8,28 L0,38', gem, { depth: 2, line: 2.2 }) +
  both(ball(22, 26, 4.4, blue));

/** The tall hat of an immortal. */
export const crownOfRank = (paint: Paint = gold, gem: Paint = jade) =>
  shine(0, 0, 54, paint[0], 'c0') +
  both(lit('M14,20 C30,16 42,0 44,-24 C54,-6 52,22 30,34Z', paint, { depth: 5 })) +
  solid('M0,-52 C16,-40 22,-14 22,18 L0,22', paint, {
    depth: 7,
    inside: line('M-10,-36 Q-14,-10 -12,18 M10,-36 Q14,-10 12,18', paint[2], 2.4, 'opacity=".6"'),
  }) +
  solid('M0,16 C16,16 30,12 38,8 L36,32 C24,38 10,40 0,40', gem, { depth: 5 }) +
  solid('M0,-24 C8,-16 8,-4 0,6', gem, { depth: 3, line: 2.6 }) +
  ball(0, -54, 5, red);

/**
 * The eyes are filled with the outline colour, not cut out, so nothing behind the mask shows
 * through. Ribbons, cheeks, brows and mouth all share the middle tone of the trim.
 */
export const mask = (paint: Paint = white, trim: Paint = red) =>
  line('M-40,-14 C-54,4 -40,22 -50,40 M40,-14 C54,4 40,22 50,40', trim[1], 4) +
  solid('M0,-44 C30,-46 40,-28 38,-6 C36,20 20,40 0,48', paint, { depth: 7 }) +
  both(
    shape('M8,-8 C14,-18 28,-18 32,-10 C26,-2 14,-2 8,-8Z', LINE) +
      shape('M16,12 C24,6 30,8 30,14 C26,20 18,20 16,12Z', trim[1]) +
      line('M8,-20 Q20,-30 32,-22', trim[1], 3.4),
  ) +
  shape(even('M0,-40 L6,-30 L0,-20'), gold[1], `stroke="${LINE}" stroke-width="2"`) +
  shape('M-9,26 Q-3,21 0,24 Q3,21 9,26 Q0,35 -9,26Z', trim[1]);

/**
 * The bridge is drawn before the rims, which hide its ends: the one at 8,-4 is about 18 from the
 * centre of a rim of radius 20. A lens of 13.6 on top leaves 6.4 of the rim in sight.
 */
export const glasses = (lens: Paint = paints.cyan, frame: Paint = ink) =>
  rod('M-44,-16 C-50,-28 -40,-34 -34,-28 M44,-16 C50,-28 40,-34 34,-28 M-8,-4 Q0,-12 8,-4', frame, 5) +
  both(
    lit(roundPath(25, 2, 20), frame, { depth: 4 }) +
      disc(25, 2, 13.6, lens[1]) +
      shape('M15,8 L27,-9 L33,-7 L19,13Z', '#fff', 'opacity=".6"'),
  );

/** A seal of office. */
export const seal = (paint: Paint = silver, ground: Paint = red) =>
  solid('M0,-46 C14,-46 20,-34 14,-24 L18,-12 L28,-4 L30,26 L0,26', paint, { depth: 7 }) +
  solid('M0,24 L34,24 L36,44 L0,44', ground, { depth: 4 }) +
  line('M-9,2 H9 M0,-6 V16 M-9,16 H9 M-9,9 H9', ground[1], 3.4);
