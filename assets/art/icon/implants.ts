/**
 * The man of tin from the neon street, who wears all that a player has achieved; in each picture
 * another part of him shines.
 */

import {
  ball,
  both,
  corners,
  cutStone,
  disc,
  gleam,
  glow,
  grounded,
  lit,
  many,
  moved,
  type Paint,
  paints,
  picture,
  type Recipes,
  rod,
  roundPath,
  shape,
  shine,
  solid,
  spark,
  starShape,
  things,
} from '#art';

const { silver, gold, pink, purple, orange, jade, iron } = paints;
/**
 * His parts are placed around his own middle line, where x is 0, and moved by WIDE / 2 and 32 at
 * the end: the gem at 0,236 lies at 310,268 in the picture.
 */
const [WIDE, HIGH] = [620, 592];
const tin: Paint = ['#eef0fa', '#b4b8d4', '#63668e'];

/** His parts by kinds of implants: gems, fates, strengthening, exclusive gear, stars. */
const parts = [
  { x: 0, y: 236, r: 62 },
  { x: 0, y: 96, r: 78 },
  { x: -140, y: 306, r: 66 },
  { x: 144, y: 346, r: 90 },
  { x: 0, y: 440, r: 74 },
] as const;

/**
 * The inner disc sits 2 to the right in both eyes, so that they look the same way. Mirroring one
 * eye would make him squint.
 */
const eye = (x: number) => disc(x, 98, 13, '#eaffff') + disc(x + 2, 99, 6, '#5ad8f0');
/** The stars of his fates can be seen through the glass. */
const head =
  rod('M0,48 V24', iron, 5) +
  ball(0, 18, 9, paints.red) +
  shine(0, 18, 26, '#ff8a6a', '90') +
  solid('M0,150 L24,150 L28,172 L0,172', iron, { depth: 3 }) +
  lit(roundPath(0, 98, 58, 55), purple, { depth: 9 }) +
  shape('M-30,72 L-8,60 L12,70 L34,58', 'none', 'stroke="#ffe9b0" stroke-width="2.5" opacity=".9"') +
  [-30, -8, 12, 34].map((x, at) => disc(x, [72, 60, 70, 58][at]!, 4.5, '#fff6d8')).join('') +
  both(lit(roundPath(58, 100, 9, 17), tin, { depth: 3 })) +
  eye(-20) +
  eye(20) +
  shape('M-13,124 Q0,134 13,124', 'none', 'stroke="#a8f4ff" stroke-width="4" stroke-linecap="round"') +
  gleam(-34, 70, 7, 14, 34);

/**
 * Only the leg on the side of positive x is written out, star included; both() adds the other.
 */
const legs = both(
  lit('M14,340 H50 L52,408 H12Z', tin, { depth: 7 }) +
    shape('M14,364 H51 M13,386 H51', 'none', 'stroke="#4c4a70" stroke-width="3"') +
    lit('M6,404 H58 Q72,416 74,456 H4Z', silver, { depth: 9 }) +
    moved(38, 432, starShape(15)),
);

/**
 * The golden belt follows the tin, whose lower edge it covers. The stone at 0,236 is the middle of
 * the first of the parts, so the two must move together.
 */
const chest =
  solid('M0,170 C60,168 92,176 100,206 L76,326 L0,334', tin, { depth: 13 }) +
  solid('M0,322 L78,316 L72,346 L0,352', gold, { depth: 6 }) +
  both(disc(62, 196, 4, '#63668e') + disc(58, 298, 4, '#63668e')) +
  lit(roundPath(0, 236, 43), gold, { depth: 6 }) +
  disc(0, 236, 33, '#3a1a44') +
  moved(0, 236, cutStone(corners(8, 28), pink));

/** The one that hammers, in leather and brass. */
const fist =
  rod('M-96,196 C-134,204 -146,236 -142,262', tin, 32) +
  ball(-100, 196, 27, tin) +
  lit('M-178,266 H-108 Q-98,268 -98,280 V336 Q-98,348 -110,348 H-174 Q-186,348 -186,336 V280 Q-186,268 -178,266Z', orange, { depth: 10 }) +
  shape('M-162,270 V344 M-122,270 V344 M-184,306 H-100', 'none', 'stroke="#8a3c1c" stroke-width="4" opacity=".7"') +
  gleam(-170, 284, 5, 10);

/**
 * The sword is painted before the cuff and the last ball, which is the hand and has to lie over
 * the grip. The minus in its scale turns it upside down, so that it points downwards.
 */
const blade =
  rod('M96,196 C128,204 142,232 142,258', tin, 32) +
  ball(100, 196, 27, tin) +
  moved(144, 350, things.sword(jade, gold, 2), [1.4, -1.4], 45) +
  lit('M122,250 H166 L162,276 H126Z', silver, { depth: 6 }) +
  ball(144, 290, 19, tin);

/**
 * Both sparks sit almost on the circle: 0.7 and 0.7 make a distance of 0.99 r, 0.82 and 0.56 one
 * of 0.993 r. They follow any radius.
 */
const ring = ({ x, y, r }: (typeof parts)[number]) =>
  disc(x, y, r, 'none', 'stroke="#fff3c8" stroke-width="5"') +
  disc(x, y, r + 7, 'none', 'stroke="#ffb04a" stroke-width="3" opacity=".5"') +
  spark(x + r * 0.7, y - r * 0.7, 12) +
  spark(x - r * 0.82, y + r * 0.56, 8);

/**
 * The arms come before the chest, which hides where they begin, and the head comes last. It is one
 * string, shared by all five pictures.
 */
const tinMan = legs + fist + blade + chest + head;

export default {
  ...many('implant', [0, 1, 2, 3, 4], (kind) => {
    // The kind is an index into the parts, so their order decides what shines: 3 is the blade.
    // Another kind needs an entry there first.
    const part = parts[kind]!;
    // The glow lies behind him, the ring in front. The glow reaches 1.6 times the radius: for the
    // stars 74 gives 118.4, which ends at 590.4 of 592, so a larger radius there would be cut off.
    return picture(
      WIDE,
      HIGH,
      moved(
        WIDE / 2,
        32,
        grounded(0, 456, 118) + disc(part.x, part.y, part.r * 1.6, glow('#ffc86ae0', '#ff9a4a60 50%', '#ff9a4a00')) + tinMan + ring(part),
      ),
    );
  }),
} satisfies Recipes;
