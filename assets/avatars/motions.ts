/**
 * Motions of figures. Poses contain only the differences from standing; the figure moves smoothly
 * between them.
 */

import type { Glide } from '../../tools/motion/skeleton';
import type { Attack } from './weapons';

/** Angles are in degrees. Positive values lean forward, but swing arms and legs back. */
export interface Pose {
  /** Forward and down, in pixels. The knees bend when the figure moves down. */
  x?: number;
  /**
   * Negative values lift the figure off the ground: the leap reaches -46, the somersault -84.
   */
  y?: number;
  /** Rotates the whole figure around the hips. */
  turn?: number;
  /**
   * Leans the upper body alone, while `turn` takes the legs along. A blow from the front gives
   * -18, a strike about 20.
   */
  trunk?: number;
  /**
   * Mostly set against the trunk in strikes and in running, where 10 for the trunk goes with -4
   * here, so that the face keeps looking ahead.
   */
  head?: number;
  /** The arm with the weapon, on the far side. */
  arm?: number;
  /** The near arm. */
  other?: number;
  /** The weapon, independent of the arm. */
  blade?: number;
  /** Near and far leg. */
  legs?: [number, number];
  /** Vertical stretch: above 1 taller, below 1 flatter. */
  stretch?: number;
  /**
   * Named states, with nothing in between to move through. A blink therefore needs two keys close
   * together, as in `idle`, where 'shut' at 1500 is followed by 'open' at 1600.
   */
  eyes?: 'open' | 'shut' | 'hurt';
}

/** A pose at a time in ms, and the easing towards it. */
export type Key = [ms: number, pose: Pose, glide?: Glide];

/**
 * No differences at all. Many motions begin and end with this one object, which lets them follow
 * each other without a jump; it is shared, so it must not be changed in place.
 */
const stand: Pose = {};

/**
 * One breath: the figure sinks a little until 950 and is upright again at 1500. The two keys of
 * the blink are nearly equal otherwise, so that only the eyes seem to move. It ends as it began
 * and can repeat.
 */
const idle: Key[] = [
  [0, stand],
  [950, { y: 1.6, stretch: 0.972, trunk: 1.5, head: 2, arm: -6, other: 4, blade: 3 }],
  [1500, { eyes: 'shut', stretch: 1.005, head: -0.5 }, 'even'],
  [1600, { eyes: 'open', stretch: 1.006, head: -0.5 }, 'even'],
  [1900, stand],
];

/**
 * Two steps in 520 ms. The keys at 0 and 260 are the two wide strides, with the legs exchanged
 * from [-38, 42] to [42, -38]; between them, at 130 and 390, the body rises to -6 and stretches.
 * The last key repeats the first, so change both together or the loop will jerk.
 */
const run: Key[] = [
  [0, { trunk: 10, head: -4, legs: [-38, 42], arm: 24, other: -34, y: 1, stretch: 0.98 }],
  [130, { trunk: 12, head: -6, legs: [6, -12], arm: 4, other: 0, y: -6, stretch: 1.03 }],
  [260, { trunk: 10, head: -4, legs: [42, -38], arm: -16, other: 36, y: 1, stretch: 0.98 }],
  [390, { trunk: 12, head: -6, legs: [-12, 6], arm: 4, other: 0, y: -6, stretch: 1.03 }],
  [520, { trunk: 10, head: -4, legs: [-38, 42], arm: 24, other: -34, y: 1, stretch: 0.98 }],
];

/** Thrown back by a blow, from the first frame on. */
const hurt: Pose = { x: -12, trunk: -18, head: -16, arm: -36, other: -44, legs: [-10, 8], stretch: 0.94, eyes: 'hurt' };

/**
 * Begins with the blow itself instead of standing, so the hit shows at once. The figure is pushed
 * a little further, from -12 to -15, swings slightly past upright at 300 and then stands.
 */
const beaten: Key[] = [
  [0, hurt],
  [120, { x: -15, trunk: -21, head: -8, arm: -28, other: -32, legs: [-14, 10], y: 2, eyes: 'hurt' }],
  [300, { x: 2, trunk: 4, head: 4, eyes: 'open' }],
  [400, stand],
];

/** Totters, sinks on the spot and nods off; the weapon lies beside. */
const die: Key[] = [
  [0, hurt],
  [130, { x: 4, y: 2, trunk: 10, head: 14, arm: -10, other: -16, legs: [8, -10], blade: 30, eyes: 'hurt' }],
  [240, { x: -2, y: 8, trunk: -4, head: 6, arm: 8, other: 6, legs: [-8, 10], blade: 60, eyes: 'hurt' }],
  [430, { y: 27, trunk: 16, head: 22, arm: 26, other: 20, legs: [-46, 34], blade: 92, stretch: 0.93, eyes: 'shut' }, 'speedUp'],
  [520, { y: 26, trunk: 12, head: 14, arm: 22, other: 16, legs: [-46, 34], blade: 92, stretch: 1, eyes: 'shut' }, 'slowDown'],
  [800, { y: 27, trunk: 22, head: 36, arm: 26, other: 22, legs: [-46, 34], blade: 92, stretch: 0.97, eyes: 'shut' }],
  [1000, { y: 27, trunk: 22, head: 35, arm: 26, other: 22, legs: [-46, 34], blade: 92, stretch: 0.97, eyes: 'shut' }],
];

/** In the air: thrown up, struck again, falling, and the landing from which the figure gets up. */
const thrown: Key[] = [
  [0, { turn: -30, trunk: -10, head: -14, arm: -50, other: -60, legs: [-34, -16], blade: -30, eyes: 'hurt' }],
  [300, { turn: -62, trunk: -12, head: -10, arm: -80, other: -90, legs: [-46, -24], blade: -70, eyes: 'hurt' }, 'slowDown'],
  [600, { turn: -74, trunk: -8, head: -4, arm: -84, other: -96, legs: [-40, -18], blade: -80, eyes: 'hurt' }],
];

/**
 * Begins and ends in the pose in which `thrown` ends and `falling` begins, so it can be played
 * between them any number of times. That pose is written out four times in these three motions;
 * keep the copies equal. The blow itself folds the body within 80 ms, the trunk going from -8 to
 * 22, and the rest of the time brings it back.
 */
const struckInAir: Key[] = [
  [0, { turn: -74, trunk: -8, head: -4, arm: -84, other: -96, legs: [-40, -18], blade: -80, eyes: 'hurt' }],
  [80, { turn: -58, trunk: 22, head: 20, arm: -20, other: -30, legs: [-66, -50], blade: -30, stretch: 0.92, eyes: 'hurt' }, 'slowDown'],
  [400, { turn: -74, trunk: -8, head: -4, arm: -84, other: -96, legs: [-40, -18], blade: -80, eyes: 'hurt' }],
];

/**
 * Tips from -74 to -88, almost flat on the back, and gets faster towards the end. The last key has
 * the same turn and blade as the first one of `landing`, -88 and -96, so that the two join.
 */
const falling: Key[] = [
  [0, { turn: -74, trunk: -8, head: -4, arm: -84, other: -96, legs: [-40, -18], blade: -80, eyes: 'hurt' }],
  [500, { turn: -88, trunk: 8, head: 12, arm: -110, other: -124, legs: [-58, -36], blade: -96, eyes: 'shut' }, 'speedUp'],
];

/**
 * Hits the ground at 90, bounces from y 24 up to 12 at 180 and drops again at 280. The keys at 280
 * and 560 are equal and keep the figure lying; without the second it would start to rise at once.
 * Then it gets up through a crouch and stands at 1000.
 */
const landing: Key[] = [
  [0, { turn: -88, y: 14, head: 10, arm: -100, other: -110, legs: [-50, -30], blade: -96, eyes: 'shut' }],
  [90, { turn: -90, y: 24, stretch: 0.9, head: 4, arm: -30, other: -20, blade: -100, eyes: 'hurt' }, 'speedUp'],
  [180, { turn: -84, y: 12, head: -6, arm: -60, other: -60, legs: [-26, -10], blade: -96, eyes: 'hurt' }, 'slowDown'],
  [280, { turn: -90, y: 24, head: 4, arm: -30, other: -20, blade: -100, eyes: 'shut' }, 'speedUp'],
  [560, { turn: -90, y: 24, head: 4, arm: -30, other: -20, blade: -100, eyes: 'shut' }],
  [760, { turn: -20, y: 13, trunk: 26, head: -4, legs: [-40, 20], arm: 10, blade: 30, eyes: 'open' }],
  [900, { y: 4, trunk: 8, legs: [-10, 8] }],
  [1000, stand],
];

/**
 * A blow ends at the contact, where the fight freezes for a moment. The follow-through is a
 * separate motion with "over" in its name.
 */
interface Blow {
  /**
   * From standing to the contact, which must be the last key: the length of this motion is the
   * moment of the hit. The somersault also takes its final pose from the last key of the leap.
   */
  strike: Key[];
  /**
   * Its time starts again at 0, in the pose of the contact, so that nothing jumps after the
   * freeze, and it ends standing. The somersault can borrow the one of the leap because its last
   * key, turn 360 and blade 448, looks like turn 0 and blade 88.
   */
  over: Key[];
}

/** Draws back, holds, strikes. */
const blow = (back: Pose, contact: Pose, swing: Pose, { draw = 200, hold = 35, strike = 65 } = {}): Blow => ({
  strike: [
    [0, stand],
    [draw, back, 'slowDown'],
    [draw + hold, back, 'even'],
    [draw + hold + strike, contact, 'speedUp'],
  ],
  over: [
    [0, contact],
    [70, swing, 'slowDown'],
    [300, stand],
  ],
});

/**
 * Each entry gives three poses: drawn back, contact and follow-through. None changes the default
 * times, so every one of them draws back until 200, holds until 235 and hits at 200 + 35 + 65 =
 * 300 ms. In a swing the arm goes from -126 to -18 in those last 65 ms and runs on to 4. The
 * record type demands an entry for every Attack, so a new way of attacking does not compile until
 * it has its poses here.
 */
const attacks: Record<Attack, Blow> = {
  swing: blow(
    { x: -10, y: 5, trunk: -18, head: 6, arm: -126, other: 30, blade: -116, legs: [-6, 12], stretch: 1.04 },
    { x: 20, y: 5, trunk: 20, head: -8, arm: -18, other: 44, blade: 78, legs: [24, -26], stretch: 0.96 },
    { x: 23, y: 6, trunk: 24, head: -8, arm: 4, other: 50, blade: 104, legs: [26, -28], stretch: 0.95 },
  ),
  stab: blow(
    { x: -14, y: 6, trunk: -12, head: 4, arm: 70, other: -34, blade: 70, legs: [-4, 18], stretch: 0.96 },
    { x: 24, y: 5, trunk: 16, head: -10, arm: -58, other: 52, blade: 76, legs: [30, -28], stretch: 1.03 },
    { x: 27, y: 5, trunk: 18, head: -10, arm: -62, other: 55, blade: 77, legs: [32, -30] },
  ),
  shoot: blow(
    { x: -7, y: 3, trunk: -10, head: 5, arm: -58, other: -24, blade: -4, legs: [16, -12], stretch: 1.02 },
    { x: 1, y: 2, trunk: 4, head: -5, arm: -60, other: 30, blade: 8, legs: [16, -12] },
    { trunk: 1, arm: -52, other: 20, blade: -2, legs: [10, -8] },
  ),
  cast: blow(
    { x: -7, y: 5, trunk: -10, head: 7, arm: 22, other: -22, blade: -30, legs: [-6, 8], stretch: 0.95, eyes: 'shut' },
    { x: 8, y: -3, trunk: 12, head: -8, arm: -74, other: -86, blade: 42, legs: [14, -12], stretch: 1.06, eyes: 'open' },
    { x: 9, trunk: 10, head: -6, arm: -70, other: -82, blade: 36, legs: [14, -12] },
  ),
  punch: blow(
    { x: -9, y: 5, trunk: -14, head: 6, arm: 46, other: -30, blade: 46, legs: [-4, 14], stretch: 0.96 },
    { x: 24, y: 4, trunk: 18, head: -8, arm: -82, other: 46, blade: -30, legs: [28, -26], stretch: 1.04 },
    { x: 26, y: 4, trunk: 20, head: -9, arm: -78, other: 48, blade: -26, legs: [28, -26] },
  ),
};

/** A leap that comes down with the weapon. */
const leap: Blow = {
  strike: [
    [0, stand],
    [150, { x: -6, y: 11, trunk: 18, head: -8, arm: 30, other: 34, blade: 20, legs: [-20, 18], stretch: 0.9 }, 'slowDown'],
    [330, { x: 10, y: -44, trunk: -16, head: 4, arm: -130, other: -112, blade: -118, legs: [34, -30], stretch: 1.06 }, 'slowDown'],
    [400, { x: 14, y: -46, trunk: -20, head: 6, arm: -136, other: -120, blade: -128, legs: [38, -34] }, 'even'],
    [467, { x: 30, y: 10, trunk: 28, head: -14, arm: -12, other: 10, blade: 88, legs: [30, -32], stretch: 0.88 }, 'speedUp'],
  ],
  over: [
    [0, { x: 30, y: 10, trunk: 28, head: -14, arm: -12, other: 10, blade: 88, legs: [30, -32], stretch: 0.88 }],
    [100, { x: 30, y: 8, trunk: 26, head: -10, arm: -6, other: 14, blade: 96, legs: [30, -32], stretch: 0.94 }, 'slowDown'],
    [400, stand],
  ],
};

/** Raises the weapon and lets the power go. */
const smallCast: Blow = {
  strike: [
    [0, stand],
    [260, { y: 5, trunk: 6, head: 8, arm: 14, other: 16, blade: 8, stretch: 0.95, eyes: 'shut' }, 'slowDown'],
    [400, { y: 6, trunk: 7, head: 9, arm: 16, other: 18, blade: 8, stretch: 0.94, eyes: 'shut' }, 'even'],
    [500, { y: -10, trunk: -8, head: -12, arm: -138, other: -140, blade: -24, legs: [8, -8], stretch: 1.08, eyes: 'open' }, 'speedUp'],
  ],
  over: [
    [0, { y: -10, trunk: -8, head: -12, arm: -138, other: -140, blade: -24, legs: [8, -8], stretch: 1.08 }],
    [180, { y: -5, trunk: -7, head: -11, arm: -132, other: -136, blade: -20, legs: [5, -5], stretch: 1.03 }, 'slowDown'],
    [400, stand],
  ],
};

/** Gathers strength, rises from the ground, turns once and throws everything forward. */
const greatCast: Blow = {
  strike: [
    [0, stand],
    [300, { y: 12, trunk: 20, head: 10, arm: 34, other: 40, blade: 24, legs: [-14, 14], stretch: 0.88, eyes: 'shut' }, 'slowDown'],
    [340, { x: 1, y: 12, trunk: 21, head: 10, arm: 35, other: 40, blade: 25, legs: [-14, 14], stretch: 0.88, eyes: 'shut' }, 'even'],
    [380, { x: -1, y: 12, trunk: 20, head: 10, arm: 34, other: 41, blade: 24, legs: [-14, 14], stretch: 0.88, eyes: 'shut' }, 'even'],
    [600, { y: -52, trunk: -12, head: -10, arm: -136, other: -130, blade: -16, legs: [18, -12], stretch: 1.08, eyes: 'open' }, 'slowDown'],
    [740, { y: -58, trunk: -14, head: -12, arm: -142, other: -138, blade: -22, legs: [22, -16], stretch: 1.02 }],
    [833, { x: 14, y: -44, trunk: 26, head: -16, arm: -60, other: -66, blade: 70, legs: [40, -20], stretch: 1.02 }, 'speedUp'],
  ],
  over: [
    [0, { x: 14, y: -44, trunk: 26, head: -16, arm: -60, other: -66, blade: 70, legs: [40, -20], stretch: 1.02 }],
    [160, { x: 15, y: -40, trunk: 24, head: -14, arm: -58, other: -64, blade: 66, legs: [36, -20] }, 'slowDown'],
    [300, { x: 6, y: 9, trunk: 14, head: 4, arm: -10, other: 6, blade: 14, legs: [16, -16], stretch: 0.9 }, 'speedUp'],
    [500, stand],
  ],
};

/** Spins on the heel. */
const spin: Key[] = [
  [0, stand],
  [200, { y: 8, turn: -12, trunk: -10, arm: -60, other: 50, blade: -40, legs: [-10, 14], stretch: 0.92 }, 'slowDown'],
  [440, { x: 8, y: -72, turn: 180, arm: -80, other: 80, blade: 200, legs: [30, -30] }, 'even'],
  [640, { x: 16, y: -30, turn: 350, arm: -80, other: 80, blade: 400, legs: [30, -30] }, 'even'],
  [740, { x: 22, y: 9, turn: 372, trunk: 16, head: -8, arm: -60, other: 40, blade: 440, legs: [28, -28], stretch: 0.9 }, 'slowDown'],
  [900, { x: 20, y: 6, turn: 368, trunk: 12, head: -6, arm: -56, other: 36, blade: 436, legs: [26, -26] }],
  [1150, { turn: 360, blade: 360 }],
];

/** Cheers. */
const cheer: Key[] = [
  [0, stand],
  [140, { y: 8, trunk: 8, arm: 20, other: 24, stretch: 0.92 }, 'slowDown'],
  [330, { y: -22, head: -8, arm: -128, other: -136, blade: -14, legs: [14, -14], stretch: 1.06, eyes: 'shut' }, 'slowDown'],
  [500, { y: 7, head: 2, arm: -100, other: -108, blade: 4, stretch: 0.92, eyes: 'shut' }, 'speedUp'],
  [690, { y: -22, head: -8, arm: -130, other: -138, blade: -14, legs: [-14, 14], stretch: 1.06, eyes: 'shut' }, 'slowDown'],
  [860, { y: 7, head: 2, arm: -100, other: -108, blade: 4, stretch: 0.92, eyes: 'shut' }, 'speedUp'],
  [1150, { eyes: 'open' }],
];

/** Turns over in the air and lands with the blow. */
const somersault: Blow = {
  strike: [
    [0, stand],
    [100, { x: -4, y: 12, trunk: 20, head: -6, arm: 34, other: 40, blade: 24, legs: [-16, 16], stretch: 0.88 }, 'slowDown'],
    [167, { x: 2, y: -40, turn: 65, trunk: 16, head: 10, arm: -20, other: -30, blade: 90, legs: [24, -24], stretch: 0.96 }, 'even'],
    [233, { x: 6, y: -74, turn: 140, trunk: 16, head: 12, arm: -34, other: -44, blade: 160, legs: [34, -34], stretch: 0.92 }, 'even'],
    [300, { x: 11, y: -84, turn: 215, trunk: 14, head: 12, arm: -40, other: -50, blade: 225, legs: [34, -34], stretch: 0.92 }, 'even'],
    [400, { x: 20, y: -56, turn: 325, trunk: -10, head: 4, arm: -126, other: -110, blade: 250, legs: [34, -30], stretch: 1.04 }, 'even'],
    [467, { ...leap.strike.at(-1)![1], turn: 360, blade: 448 }, 'speedUp'],
  ],
  over: leap.over,
};

/** Rises with shut eyes, hangs in the air, and opens eyes and arms. */
const floating = (ms: number): Blow => {
  // Used twice, the second time one pixel higher, so that the figure drifts slowly upwards instead
  // of freezing in the air.
  const hanging: Pose = { y: -40, trunk: 3, head: 8, arm: 10, other: 12, blade: 4, legs: [5, -5], stretch: 1.02, eyes: 'shut' };
  // Ends the strike and begins the follow-through. As both use this one constant, they cannot
  // drift apart.
  const open: Pose = { y: -44, trunk: -8, head: -10, arm: -96, other: 84, blade: -14, legs: [12, -12], stretch: 1.06, eyes: 'open' };
  // Only the hanging gets longer with `ms`: 467 gives keys at 0, 67, 333, 400 and 467, and 500
  // moves the last two to 433 and 500. `ms` must be above 400, or the key at ms - 67 would no
  // longer come after the one at 333. The follow-through takes 300 ms in any case.
  return {
    strike: [
      [0, stand],
      [67, { y: 4, trunk: 5, head: 6, stretch: 0.95, eyes: 'shut' }, 'slowDown'],
      [333, hanging],
      [ms - 67, { ...hanging, y: -41 }, 'even'],
      [ms, open, 'speedUp'],
    ],
    over: [
      [0, open],
      [100, { ...open, y: -42, arm: -100, other: 90 }, 'slowDown'],
      [300, stand],
    ],
  };
};

/** Holds the weapon high and lets it come down. */
const judgement: Blow = {
  strike: [
    [0, stand],
    [180, { x: -5, trunk: -4, head: -9, arm: -100, other: -96, blade: -46, legs: [-6, 8], stretch: 1.05 }, 'slowDown'],
    [400, { x: -6, trunk: -5, head: -10, arm: -103, other: -99, blade: -47, legs: [-6, 8], stretch: 1.06 }, 'even'],
    [467, { x: 18, y: 6, trunk: 22, head: -8, arm: -22, other: 40, blade: 84, legs: [24, -26], stretch: 0.95 }, 'speedUp'],
  ],
  over: [
    [0, { x: 18, y: 6, trunk: 22, head: -8, arm: -22, other: 40, blade: 84, legs: [24, -26], stretch: 0.95 }],
    [70, { x: 19, y: 7, trunk: 24, head: -8, arm: -12, other: 44, blade: 92, legs: [24, -26], stretch: 0.94 }, 'slowDown'],
    [300, stand],
  ],
};

/**
 * Turns a blow into two entries: 'skill' gives `skill` and `skillover`. The names must match those
 * in `motionsOf`, because the special casts work by overwriting them; another name would be added
 * beside the usual motion and replace nothing.
 */
const named = (name: string, { strike, over }: Blow): Record<string, Key[]> => ({ [name]: strike, [`${name}over`]: over });

/** Special casts of some figures. They take as long as the motions they replace. */
const casts = {
  somersault: named('skill', somersault),
  floating: { ...named('skill', floating(467)), ...named('cast1', floating(500)) },
  judgement: named('skill', judgement),
};
/**
 * Follows the keys above, so a new entry there is allowed here at once. `motionsOf` spreads the
 * chosen one last, which makes it win over the leap and, for `floating`, over the small cast too;
 * without a cast nothing is overwritten. The strikes keep the lengths they replace, 467 for the
 * skill and 500 for cast1. It has nothing to do with the `Cast` times of the lords.
 */
export type Cast = keyof typeof casts;

/**
 * A fighter's motions, by the names used in the game. "idle" comes first, as the fallback for
 * unknown names.
 */
export const motionsOf = (attack: Attack, cast?: Cast): Record<string, Key[]> => ({
  idle,
  run,
  attack: attacks[attack].strike,
  attackover: attacks[attack].over,
  skill: leap.strike,
  skillover: leap.over,
  beaten,
  die,
  cast1: smallCast.strike,
  cast1over: smallCast.over,
  cast2: greatCast.strike,
  cast2over: greatCast.over,
  cast3: spin,
  cast4: cheer,
  fukong1: thrown,
  fukong2: struckInAir,
  fukong3: falling,
  fukong4: landing,
  ...(cast && casts[cast]),
});
