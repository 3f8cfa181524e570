/**
 * 赤翎, the firebird of the south, who wants to be seen. With every grade two feathers join his
 * fan.
 */

import { both, corners, cutStone, LINE, lit, type Paint, paints, roundPath, solid, times } from '#art/brushes/index';
import { line, moved, shape } from '#art/picture';
import { blink, type Cutout, cut, grow, motion, move, show, turn } from '../../../tools/motion/cutout';
import { breathe, Cast, eye, FOOT, flare, halo, lid } from './parts';

/**
 * Draws a bird whose fan is computed from the grade, while body, wing, crest, face and collar are
 * the same at all grades. The feathers are made first, since both motions need the list: the idle
 * motion uses each feather's place in it for a wave, and the cast uses each feather's resting
 * angle to fold and open the fan. Feathers, wing, head and collar hang on the body, and the crest
 * and lids on the head, so they follow their parent as well as their own tracks.
 */
const { gold, red, orange, yellow, cyan } = paints;

/**
 * The root is at 0,0 and the feather points straight up, so turning the part swings it around its
 * root. The shaft takes the third, darkest-edged tone of the same paint and so suits red and
 * orange alike.
 */
const plume = (paint: Paint) =>
  lit('M0,0 C34,-70 44,-190 0,-290 C-44,-190 -34,-70 0,0Z', paint, { depth: 9 }) +
  line('M0,-10 V-236', paint[2], 4, 'opacity=".5"') +
  lit(roundPath(0, -232, 21, 28), gold, { depth: 4 }) +
  lit(roundPath(0, -230, 11, 16), cyan, { depth: 3, line: 2 });

/** The fan opens wider with every grade: from the first angle to the last, in degrees. */
const SPREAD = [56, 156] as const;

/**
 * Needs a grade of at least 1: at 0 the angle would be 0 / 0, which is NaN.
 */
const fanOf = (grade: number) => {
  // The 5 is the number of steps from grade 1 to grade 6 and has to change with GRADES. Grade 1
  // gives 56 degrees, grade 2 gives 76, grade 6 gives 156.
  const spread = SPREAD[0] + ((SPREAD[1] - SPREAD[0]) * (grade - 1)) / 5;
  // The count is odd, so one feather always stands upright with the rest in equal steps on both
  // sides: -28, 0 and 28 at grade 1, and 13 feathers from -78 to 78 at grade 6. The outermost two
  // have even places and are therefore red.
  return Array.from({ length: 2 * grade + 1 }, (_, at) => ({
    name: `feather${at}`,
    on: 'body',
    at: [0, 440] as const,
    turn: spread * (at / (2 * grade) - 0.5),
    size: 1.12,
    drawing: plume(at % 2 ? orange : red),
  }));
};

/**
 * Five feathers, each 12 further out, 16 lower and 12 degrees further round than the last, from
 * -20 to 28 degrees.
 */
const wing = times(5, (at) =>
  moved(
    96 + at * 12,
    570 + at * 16,
    lit('M0,0 C70,-50 150,-30 178,60 C110,90 40,70 0,30Z', at % 2 ? red : orange, { depth: 8 }),
    1,
    at * 12 - 20,
  ),
);

/**
 * Small arcs 34 wide at steps of 36, with odd rows shifted by half a step so that they fall
 * between those above.
 */
const breast = solid('M0,420 C64,420 96,480 128,560 C150,620 150,670 160,700 L0,700', red, {
  depth: 14,
  inside: times(5, (row) => times(9, (at) => line(`M${-150 + at * 36 + (row % 2) * 18},${530 + row * 34} q17,24 34,0`, '#ffb070', 5))),
});

/**
 * Three plumes share one root at 0,344, close to the pivot 0,350, so the crest tilts and stretches
 * from its base.
 */
const crest = times(3, (at) =>
  moved(0, 344, lit('M0,0 C18,-26 20,-62 0,-92 C-20,-62 -18,-26 0,0Z', at === 1 ? yellow : orange, { depth: 4 }), 1, [-32, 0, 32][at]),
);

/**
 * The pale patch around the eye has the same colour as the lids, so a closed eye blends into it.
 * Eye and lids share the point 42,412.
 */
const face =
  solid('M0,330 C56,330 84,372 80,420 C78,470 40,500 0,500', red, {
    depth: 10,
    inside: both(shape('M14,392 C36,372 66,380 76,404 C70,440 44,452 22,442Z', '#fff0cc')),
  }) +
  both(eye(42, 412, '#3c9ad8') + line('M18,388 L72,378', LINE, 7)) +
  solid('M0,420 L24,436 C22,462 10,482 0,492', yellow, { depth: 5 }) +
  line('M-22,444 Q0,456 22,444', LINE, 3);

/**
 * The stone sits at 0,530, the same point at which the collar is cut.
 */
const collar =
  solid('M0,514 C40,514 74,506 92,490 L100,512 C76,536 40,542 0,542', gold, { depth: 5 }) + moved(0, 530, cutStone(corners(8, 20), cyan));

/**
 * Must stay longer than the feather wave, whose last key comes before 2900.
 */
const IDLE = 4400;

/**
 * Head, crest, wing and fan share the Cast times, so the crouch and the burst happen together. The
 * tracks written here end at their resting values.
 */
export function firebird(grade: number): Cutout {
  // In the cast the resting angle is scaled: at grade 6 the edge feather at 78 turns back by 0.74
  // * 78, about 58, and after the release goes about 9 beyond its rest. The upright feather has
  // angle 0 and stays still.
  const fan = fanOf(grade);
  return {
    foot: FOOT,
    parts: [
      halo(300, 310, '#ffb050'),
      ...fan,
      { name: 'wing', on: 'body', ...cut(92, 590, wing), isPair: true },
      { name: 'body', ...cut(0, 640, breast) },
      { name: 'crest', on: 'head', ...cut(0, 350, crest) },
      { name: 'head', on: 'body', ...cut(0, 500, face) },
      { name: 'lids', on: 'head', ...cut(42, 412, lid(42, 412, '#fff0cc')), isPair: true, isHidden: true },
      { name: 'collar', on: 'body', ...cut(0, 530, collar) },
    ],
    motions: [
      motion(
        'idle',
        IDLE,
        breathe(IDLE),
        // He looks for admirers, quickly.
        turn('head', [0, 0], [900, 0], [1080, 7], [2000, 7], [2180, -7], [3000, -7], [3180, 0], [IDLE, 0]),
        turn(
          'crest',
          [0, 0],
          [900, 0],
          [1060, -9],
          [1300, 2],
          [2000, 0],
          [2160, 9],
          [2400, -2],
          [3000, 0],
          [3160, -6],
          [3400, 0],
          [IDLE, 0],
        ),
        turn('wing', [0, 0], [1100, 3], [2200, 0], [3300, 3], [IDLE, 0]),
        ...fan.map(({ name }, at) => {
          // Dividing by the number of feathers keeps the wave within the same 1800 ms at any
          // grade: starts of 500, 1100 and 1700 for three feathers, and up to about 2160 for
          // thirteen.
          const ms = 500 + (at * 1800) / fan.length;
          // The first 500 ms leave room for the key at ms - 300, which must not fall before 0.
          return turn(name, [0, 0], [ms - 300, 0], [ms, 4], [ms + 300, -3], [ms + 600, 0], [IDLE, 0]);
        }),
        blink(1500, 2700, 2950),
      ),
      motion(
        'cast',
        Cast.ends,
        // The fan closes while he ducks, and is thrown open.
        ...fan.map(({ name, turn: at }) =>
          turn(
            name,
            [0, 0],
            [Cast.breath - 20, at * -0.72],
            [Cast.held, at * -0.74],
            [Cast.release + 40, at * 0.12, 'slowDown'],
            [Cast.sinks, at * 0.08],
            [Cast.sunk + 100, 0],
            [Cast.ends, 0],
          ),
        ),
        turn(
          'wing',
          [0, 0],
          [Cast.breath, 24],
          [Cast.held, 26],
          [Cast.release + 40, -62, 'slowDown'],
          [420, -50],
          [520, -60],
          [Cast.sinks, -52],
          [Cast.sunk, 4],
          [1100, 0],
          [Cast.ends, 0],
        ),
        move(
          'head',
          [0, 0, 0],
          [Cast.breath, 0, 22],
          [Cast.held, 0, 24],
          [Cast.release + 40, 0, -16, 'slowDown'],
          [Cast.sinks, 0, -12],
          [1000, 0, 0],
          [Cast.ends, 0, 0],
        ),
        turn('head', [0, 0], [Cast.sunk, 0], [1150, 6], [1600, 6], [Cast.ends, 0]),
        grow(
          'crest',
          [0, 1, 1],
          [Cast.breath, 1.1, 0.7],
          [Cast.held, 1.1, 0.7],
          [Cast.release + 40, 1, 1.3, 'slowDown'],
          [Cast.sinks, 1, 1.15],
          [Cast.sunk, 1, 1],
          [Cast.ends, 1, 1],
        ),
        flare(),
        show('lids', [80, Cast.held]),
      ),
      motion('statue', 100, show('light')),
    ],
  };
}
