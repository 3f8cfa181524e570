/** Medicine, drinks and food. */

import { ball, both, boxPath, gleam, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, steam, times } from '../brushes';
import { words } from '../lettering';
import { disc, line, moved, oval, shape } from '../picture';

const { gold, red, paper, blue, jade, wood, silver, green, orange, white, cyan, pink, leather } = paints;
const sign = (text: string, size: number, fill: string, x = 0, y = 0) => moved(x, y, words(text, size, { fill, edge: LINE, width: 0 }));

/** From the third rank on it lies in a bowl, then it shines. */
export const pill = (paint: Paint = orange, trim: Paint = gold, grade = 0) => {
  // Grades count from 0, so this first holds at 2, the third rank. The pill then moves up by 8 to
  // make room for the bowl below it.
  const y = grade > 1 ? -8 : 0;
  // With the smaller radius the pill spans y = -39 to 23, which still overlaps the bowl's top at
  // 14, so it seems to rest in it.
  const r = grade > 1 ? 31 : 36;
  // The swirl is drawn for a radius of 36 and scaled with the pill: in the bowl that is 31 / 36,
  // about 0.86. A new radius above needs no change here.
  const swirl = moved(
    0,
    y,
    line('M-14,8 C-24,8 -22,-6 -12,-5 C-10,-16 8,-17 10,-6 C20,-8 22,8 12,8Z', '#ffffff', 4.4, 'opacity=".85"'),
    r / 36,
  );
  // The bowl comes before the pill and the tilted ring after it, so the ring crosses in front.
  // Grade 3 adds glow and sparks, grade 4 the ring, and 5 looks the same as 4.
  return (
    (grade > 2 ? shine(0, -4, 58, paint[0], 'f0') : '') +
    (grade > 1 ? solid('M0,14 L44,8 C40,30 24,36 12,37 L18,48 L0,50', trim, { depth: 6 }) : '') +
    ball(0, y, r, paint) +
    swirl +
    (grade > 3 ? oval(0, 2, 48, 13, 'none', `stroke="${paint[0]}" stroke-width="3.4" transform="rotate(-14)"`) : '') +
    (grade > 2 ? spark(32, -38, 11) + spark(-36, -26, 7) : '')
  );
};

/**
 * The path gives the right side only, from the tip at y = -50 down to 48 on the middle line. The
 * glow takes its colour from paint[0], so it follows the material.
 */
export const drop = (paint: Paint = cyan) =>
  shine(0, 4, 52, paint[0], 'b0') +
  solid('M0,-50 C10,-26 34,-6 34,18 C34,38 18,48 0,48', paint, { depth: 9 }) +
  gleam(-13, 14, 5, 12, 20, 0.85) +
  spark(12, 22, 8);

/**
 * The upper ball ends at y = -2 and the lower one starts at -11. The cord at -5 lies in that
 * overlap and hides the seam, so it has to come after both. The whole is built upright and then
 * tilted by 10.
 */
export const gourd = (paint: Paint = orange, cord: Paint = red) =>
  moved(
    0,
    0,
    rod('M0,-46 C2,-56 10,-56 14,-50', wood, 4) +
      ball(0, -22, 20, paint) +
      ball(0, 20, 31, paint) +
      rod('M-13,-5 H13', cord, 6) +
      line('M10,-4 q14,8 8,24', cord[1], 4),
    1,
    10,
  );

/**
 * The glass has fixed colours, and paint tints just the glow, the liquid and the bubbles. The
 * liquid shapes reach x = 40 and y = 50, beyond the flask, so they must go in through inside:
 * appended afterwards they would spill over the outline. The bubbles follow later to stay above
 * the liquid.
 */
export const potion = (paint: Paint = green, cork: Paint = wood) =>
  shine(0, 12, 50, paint[0], 'b0') +
  lit(boxPath(-9, -52, 18, 14, 3), cork, { depth: 3 }) +
  lit(
    'M-10,-40 H10 V-16 C30,-8 40,10 36,30 C32,46 16,48 0,48 C-16,48 -32,46 -36,30 C-40,10 -30,-8 -10,-16Z',
    ['#ffffff', '#e0f4f4', '#98b8c8'],
    {
      depth: 6,
      inside: shape('M-40,12 Q-20,4 0,12 Q20,20 40,10 V50 H-40Z', paint[1]) + shape('M-40,30 H40 V50 H-40Z', paint[2], 'opacity=".4"'),
    },
  ) +
  disc(-10, 26, 4.4, paint[0]) +
  disc(8, 32, 3, paint[0]) +
  disc(14, 22, 2.4, paint[0]) +
  gleam(-20, 4, 3.4, 9, 24);

/** A porcelain bottle with a name on it. */
export const vial = (paint: Paint = white, cork: Paint = red, text = '药') =>
  lit(boxPath(-9, -52, 18, 14, 4), cork, { depth: 3 }) +
  lit('M-8,-39 H8 C8,-22 34,-14 36,14 C38,38 20,46 0,46 C-20,46 -38,38 -36,14 C-34,-14 -8,-22 -8,-39Z', paint, { depth: 8 }) +
  lit(boxPath(-14, -4, 28, 30, 3), paper, { depth: 2, line: 2.4 }) +
  sign(text, 22, cork[1], 0, 11);

/**
 * The cord at y = -31 is painted over the place where lid and body overlap. Label and text share
 * one moved call, so they keep a common centre when the label is shifted.
 */
export const jar = (paint: Paint = leather, lid: Paint = red, text = '酒') =>
  solid('M0,-34 L26,-32 C44,-20 44,22 26,46 L0,48', paint, { depth: 8 }) +
  solid('M0,-52 L16,-50 L24,-34 L28,-24 L0,-20', lid, { depth: 4 }) +
  rod('M-22,-31 H22', gold, 4) +
  moved(0, 10, lit('M0,-22 L22,0 L0,22 L-22,0Z', lid, { depth: 3, line: 2.6 }) + sign(text, 22, '#fff4d0'));

/**
 * Spout and handle come first so that the body covers their roots, then the lid and its knob. The
 * steam sits at x = -50, by the tip of the spout, and must follow if the spout moves.
 */
export const teapot = (paint: Paint = jade, trim: Paint = gold) =>
  lit('M-32,-8 C-46,-12 -48,-24 -54,-24 L-46,-30 C-36,-26 -34,-16 -24,-14Z M-32,-8', paint, { depth: 3 }) +
  rod('M30,-14 C52,-22 54,16 28,20', paint, 7) +
  solid('M0,-22 C32,-22 42,0 32,24 C22,38 12,38 0,38', paint, { depth: 8 }) +
  solid('M0,-34 C18,-34 24,-26 25,-19 L0,-16', paint, { depth: 4 }) +
  ball(0, -38, 6, trim) +
  line('M-16,6 q6,-9 13,-2 q6,-10 13,0', trim[0], 3.4) +
  moved(-50, -32, steam(0.34));

/**
 * The silver can runs from y = -48 to 48 and the coloured band over it from -36 to 36, which
 * leaves 12 of metal at either end. The glow stays outside the tilted group.
 */
export const tonic = (paint: Paint = cyan, sparkle: Paint = paints.yellow) =>
  shine(0, 0, 54, paint[0], 'c0') +
  moved(
    0,
    0,
    lit('M-22,-48 H22 L26,-38 V38 L22,48 H-22 L-26,38 V-38Z', silver, { depth: 5 }) +
      lit(boxPath(-26, -36, 52, 72), paint, { depth: 7 }) +
      lit('M6,-28 L-16,6 H-2 L-8,30 L16,-6 H2Z', sparkle, { depth: 2, line: 2.4 }),
    1,
    12,
  );

/**
 * The tea is centred on the cup's upper edge at y = -12 and painted last. Its half width of 34
 * against the cup's 36 leaves a narrow rim.
 */
export const teaCup = (paint: Paint = jade, tea: Paint = orange) =>
  moved(0, -18, steam(0.6)) +
  solid('M0,-12 L36,-12 C36,18 22,34 12,36 L12,44 L0,44', paint, { depth: 7 }) +
  oval(0, -12, 34, 9, tea[1], `stroke="${LINE}" stroke-width="3"`);

// ---- food ---------------------------------------------------------------------------------------

export const bun = (paint: Paint = white, plate: Paint = green) =>
  moved(0, -26, steam(0.4)) +
  solid('M0,36 L50,34 L42,46 L0,48', plate, { depth: 3 }) +
  solid('M0,-24 C30,-18 46,8 40,30 C26,38 10,38 0,38', paint, { depth: 9 }) +
  line('M0,-20 q-16,8 -22,24 M0,-20 q16,8 22,24 M0,-20 v20', paint[2], 2.8) +
  disc(0, -22, 5, red[1], `stroke="${LINE}" stroke-width="2.4"`);

/**
 * The test on x is true for -20 and 20, which sit at y = -8, and false for 0, which rises to -14,
 * so the food forms a heap. The bowl follows and hides the lower part of the balls below its rim
 * at y = -4.
 */
export const bowl = (paint: Paint = blue, food: Paint = white) =>
  moved(0, -28, steam(0.5)) +
  [-20, 0, 20].map((x) => ball(x, -8 - (x ? 0 : 6), 13, food)).join('') +
  solid('M0,-4 L48,-4 C46,22 30,36 16,38 L18,46 L0,46', paint, { depth: 8 }) +
  line('M-36,10 q9,8 18,0 q9,-8 18,0 q9,8 18,0 q9,-8 18,0', '#ffffff', 3);

/**
 * Drawn upright with the bone at the bottom, then turned by 222 about 0, 0. The bone's end at 0,
 * 50 lands near 33, -37, at the upper right, so edit the paths with the upright position in mind.
 */
export const meat = (paint: Paint = orange, bone: Paint = white) =>
  moved(
    0,
    0,
    lit('M-6,20 H6 V40 C16,38 18,52 8,54 C2,55 0,50 0,50 C0,50 -2,55 -8,54 C-18,52 -16,38 -6,40Z', bone, { depth: 3 }) +
      solid('M0,-46 C26,-46 36,-22 28,2 C22,18 12,28 0,28', paint, { depth: 9 }) +
      gleam(-12, -22, 6, 12, 20),
    1,
    222,
  );

/**
 * Unlike the other two, cheek is a single colour and not a Paint. It is laid over the skin at .35
 * opacity. The stem comes last, over the inner ends of the leaves.
 */
export const peach = (paint: Paint = pink, leaf: Paint = green, cheek = '#f06a8c') =>
  solid('M0,-30 C22,-46 50,-26 46,4 C42,28 18,40 0,48', paint, { depth: 10, inside: oval(-20, 16, 26, 24, cheek, 'opacity=".35"') }) +
  line('M2,-28 C14,-8 12,20 2,42', paint[2], 3) +
  moved(0, -28, both(lit('M2,0 C8,-18 28,-20 38,-10 C30,4 14,6 2,0Z', leaf, { depth: 3, line: 2.6 }))) +
  rod('M0,-28 V-44', wood, 4);

export const apple = (paint: Paint = red, leaf: Paint = green) =>
  solid('M0,-22 C16,-34 44,-26 44,2 C44,28 24,50 0,44', paint, { depth: 9 }) +
  rod('M0,-22 C0,-34 4,-42 10,-48', wood, 4) +
  lit('M4,-34 C12,-50 32,-48 38,-38 C28,-26 12,-26 4,-34Z', leaf, { depth: 3, line: 2.6 }) +
  gleam(-22, -6, 6, 11, 24);

/**
 * The seeds take x = -24, -12, 0, 12 and 24, and their heights from the list, which follows the
 * curve of the rind. The list needs as many entries as times has steps, since the exclamation mark
 * checks nothing at run time. The flesh starts at x = -41 against the rind's -50, so a green edge
 * remains.
 */
export const melon = (paint: Paint = red, rind: Paint = green) =>
  moved(
    0,
    -10,
    lit('M-50,-16 C-40,40 40,40 50,-16Z', rind, { depth: 5 }) +
      shape('M-41,-15 C-32,28 32,28 41,-15Z', paint[1]) +
      times(5, (at) => oval(-24 + at * 12, [-4, 8, 14, 8, -4][at]!, 2.4, 4, LINE)),
    1,
    -12,
  );

/**
 * Ten steps of 0.628 make 6.28, one full turn in radians. Step 0 gives 36, 0 and step 2 gives 11,
 * 29. The discs reach 47 sideways, and the body of half width 40, painted over them, leaves their
 * outer parts as a scalloped edge.
 */
export const mooncake = (paint: Paint = orange, _trim: Paint = gold, text = '福') =>
  times(10, (at) =>
    disc(Math.round(Math.cos(at * 0.628) * 36), Math.round(Math.sin(at * 0.628) * 30), 11, paint[2], `stroke="${LINE}" stroke-width="3"`),
  ) +
  lit(roundPath(0, -3, 40, 34), paint, { depth: 6 }) +
  oval(0, -3, 27, 22, 'none', `stroke="${paint[2]}" stroke-width="3"`) +
  sign(text, 30, paint[2], 0, -4);

/**
 * The balls are 26 apart but 30 across, so each later one overlaps the one above it by 4. They
 * cover y = -49 to 33, and the stick shows beyond both ends.
 */
export const skewer = (paint: Paint = red, stick: Paint = wood) =>
  moved(0, 0, rod('M0,-54 V54', stick, 4) + [-34, -8, 18].map((y) => ball(0, y, 15, paint)).join(''), 1, 34);

/**
 * The leaves end between y = -22 and -24, and the root, which starts at -26, is painted afterwards
 * to cover them.
 */
export const radish = (paint: Paint = orange, leaf: Paint = green) =>
  moved(
    0,
    4,
    both(lit('M0,-24 C10,-50 26,-50 26,-42 C24,-32 14,-24 2,-22Z', leaf, { depth: 3, line: 2.6 })) +
      solid('M0,-56 C8,-44 6,-34 0,-24', leaf, { depth: 2, line: 2.6 }) +
      solid('M0,-26 C26,-28 28,-6 14,22 L0,50', paint, { depth: 6 }) +
      line('M-14,-6 h10 M6,4 h8 M-8,18 h7', paint[2], 2.8),
    1,
    20,
  );

/**
 * The outer leaves lie behind the heart. The veins use relative steps, so the branch from 0, -6
 * ends at 13, -18 and its partner at -13, -18.
 */
export const cabbage = (paint: Paint = green, heart: Paint = paints.bamboo) =>
  both(lit('M6,-30 C34,-46 54,-14 46,14 C40,36 20,46 4,44Z', paint, { depth: 6 })) +
  solid('M0,-36 C24,-34 30,0 20,28 C12,42 6,44 0,44', heart, { depth: 6 }) +
  line('M0,-26 V40 M0,-6 l13,-12 M0,-6 l-13,-12 M0,14 l13,-12 M0,14 l-13,-12', '#ffffff', 3.6);

/**
 * Both fins come before the body, which reaches x = 30 and hides their inner ends at 24. The pupil
 * sits 1 further left than the white of the eye, towards the nose.
 */
export const fish = (paint: Paint = orange, fin: Paint = red) =>
  moved(
    0,
    0,
    lit('M24,0 L50,-22 C46,-6 46,6 50,22Z', fin, { depth: 4 }) +
      lit('M-8,-20 C0,-40 18,-38 24,-32 L16,-12Z', fin, { depth: 3 }) +
      lit('M-48,4 C-34,-26 6,-30 30,0 C8,30 -32,30 -48,4Z', paint, {
        depth: 7,
        inside: line('M-6,-16 q10,16 0,32 M8,-14 q10,14 0,28', paint[2], 2.6),
      }) +
      disc(-30, -3, 5, '#fff', `stroke="${LINE}" stroke-width="2.4"`) +
      disc(-31, -3, 2, LINE),
    1,
    -14,
  );

/** Sticky rice in a leaf, tied with a cord. */
export const riceParcel = (leaf: Paint = green, cord: Paint = red) =>
  lit('M0,-46 C8,-46 50,26 48,34 C44,44 -44,44 -48,34 C-50,26 -8,-46 0,-46Z', leaf, {
    depth: 8,
    inside: line('M0,-46 L-16,44 M0,-46 L20,44', leaf[2], 3),
  }) +
  line('M-35,10 Q0,24 35,10', LINE, 9) +
  line('M-35,10 Q0,24 35,10', cord[1], 4.6) +
  both(lit('M2,16 C10,4 24,6 22,16 C20,24 8,22 2,16Z', cord, { depth: 2, line: 2.6 })) +
  ball(0, 17, 5, cord);

/** Filled pockets of dough on a plate. */
export const dumplings = (dough: Paint = white, plate: Paint = blue) => {
  // One piece is drawn around 0, 0 and placed three times below, so a change to its folds shows in
  // all three.
  const one =
    lit('M-27,14 C-30,-12 -14,-22 0,-22 C14,-22 30,-12 27,14 C14,20 -14,20 -27,14Z', dough, { depth: 6 }) +
    line('M-17,-10 l3,8 M-6,-15 l1,8 M6,-15 l-1,8 M17,-10 l-3,8', dough[2], 2.8);
  // The order gives the depth: the far dumpling, the plate, then the two near ones over the
  // plate's edge. At 0.9 the near pair, 44 apart, just overlap in the middle.
  return (
    moved(0, -34, steam(0.4)) +
    moved(0, -10, one, 0.9) +
    solid('M0,26 L52,22 L40,42 L0,46', plate, { depth: 4 }) +
    moved(-22, 14, one, 0.9) +
    moved(22, 14, one, 0.9)
  );
};
