/**
 * 金鬃, the stone lion of the western gate. With every grade more curls of his mane turn to gold.
 */

import { along, both, LINE, lit, type Paint, paints, roundPath, solid } from '#art/brushes/index';
import { line, oval, shape } from '#art/picture';
import { blink, type Cutout, cut, grow, motion, move, type Part, show, turn } from '../../../tools/motion/cutout';
import { breathe, Cast, eye, FOOT, flare, halo, lid, robe } from './parts';

/**
 * Sets a stone head inside two rings of curls and gives the figure an idle motion, a cast and a
 * still pose. Each ring is a part without a drawing that carries its curls, so one track on the
 * ring swells the whole mane. The grade only decides which curls are gold; shapes and motions stay
 * the same. The paws have no parent, so they keep their place on the edge while the body breathes,
 * and in the cast their blow sets the time for head, mane, roar and bell.
 */
const { gold, white, red, stone } = paints;
const mouth: Paint = ['#e88a80', '#b84a48', '#6a2430'];

/**
 * Drawn around 0,0 so that mane can set it anywhere on a ring. The spiral uses the third tone of
 * the given paint, which keeps it visible on gold and on stone.
 */
const curl = (paint: Paint) =>
  lit(roundPath(0, 0, 42), paint, { depth: 8 }) +
  line('M-4,6 C-14,-2 -6,-18 8,-14 C26,-8 22,18 2,22 C-24,24 -34,-6 -18,-24', paint[2], 5.4);

/** Curls around his face; the golden ones are above. */
const mane = (name: string, many: number, radius: number, gilt: number): Part[] => [
  { name, on: 'head', at: [0, 430] },
  ...Array.from({ length: many }, (_, at): Part => {
    // Runs from -200 to 20 degrees. Because y grows downwards, -90 is straight up, so the arc
    // passes over the head and ends a little below its middle on both sides, leaving the chin
    // free. With 13 curls the step is about 18.3 degrees and curl 6 is on top. many must be above
    // 1, or the division fails.
    const angle = ((-200 + (220 * at) / (many - 1)) * Math.PI) / 180;
    // Gold spreads from the top down both sides, since the test is the distance from the middle of
    // the row. With 13 curls and a gilt of 1.2, places 5, 6 and 7 are gold. With 10 there is no
    // middle curl; the nearest two are 0.5 away, so a gilt of 1 colours two.
    return {
      name: `${name}${at}`,
      on: name,
      at: [Math.cos(angle) * radius, 420 + Math.sin(angle) * radius],
      drawing: curl(Math.abs(at - (many - 1) / 2) < gilt ? gold : stone),
    };
  }),
];

const ear = lit(roundPath(92, 330, 30, 34), stone, { depth: 6 }) + oval(92, 334, 15, 18, '#c88a80');

/**
 * The eye at 46,400 is where the lids are placed, and they use the same stone paint. The middle of
 * the mouth line is at y 484, where the roar begins.
 */
const face =
  solid('M0,318 C70,316 110,360 108,420 C108,476 70,530 0,530', stone, { depth: 13 }) +
  both(
    eye(46, 400, '#3cb090') +
      lit(along('18,386 50,362 92,372', '12 24 8'), gold, { depth: 4 }) +
      lit(roundPath(32, 476, 38, 32), ['#e8ecf8', '#b9bed2', '#7c82a0'], { depth: 6 }),
  ) +
  solid('M0,428 C22,426 34,434 32,446 C26,462 12,468 0,468', mouth, { depth: 4 }) +
  line('M0,466 V482 M-44,492 Q-20,506 0,484 Q20,506 44,492', LINE, 4.4) +
  both(shape('M20,497 L28,514 L36,494Z', '#fffaf0', `stroke="${LINE}" stroke-width="2.6"`));

/**
 * The sign of long gives the direction: 24 from y 500 puts the tip below at 524, and -16 from y
 * 556 puts it above at 540, so upper and lower fangs point at each other.
 */
const fang = (x: number, y: number, long: number) =>
  shape(`M${x - 8},${y} L${x},${y + long} L${x + 8},${y}Z`, '#fffaf0', `stroke="${LINE}" stroke-width="2.6" stroke-linejoin="round"`);
/**
 * A separate hidden part over the closed mouth. It starts at y 484, its own pivot, so growing in
 * height opens the jaw downwards from the lip. In the cast it shows until 680, just when its
 * height is back at 0.4; the later return to 1 is unseen.
 */
const roar =
  solid('M0,484 C30,500 50,494 54,500 C54,546 30,566 0,566', ['#8a2c3c', '#5a1626', '#2c0a16'], {
    depth: 6,
    inside: oval(0, 556, 28, 22, '#e87a78'),
  }) + both(fang(26, 500, 24) + fang(24, 556, -16));

const neck = lit(roundPath(0, 540, 92, 52), stone, { depth: 10 });
const collar = solid('M0,548 C44,548 78,534 96,514 L108,534 C84,564 44,576 0,576', red, { depth: 5 });
/**
 * Cut at 0,556 like the collar, above its own middle at 578, so it swings from where it hangs.
 * After the blow its swings die away: 26, -20, 14, -9, 5, 0.
 */
const bell = lit(roundPath(0, 578, 28), gold, { depth: 6 }) + line('M-12,584 H12 M0,584 V596', LINE, 4);

/** At rest the paw lies on the edge in front of him, which hides the sleeve. */
const paw =
  lit('M-44,14 C-54,70 -56,120 -56,190 L58,190 C58,120 54,70 44,14Z', red, { depth: 10 }) +
  lit('M-50,2 Q0,16 50,2 L54,34 Q0,50 -54,34Z', gold, { depth: 5 }) +
  both(lit('M8,-66 L13,-90 L20,-66Z', white, { depth: 2, line: 2.6 }) + lit('M30,-58 L38,-80 L42,-54Z', white, { depth: 2, line: 2.6 })) +
  lit('M-46,6 C-52,-40 -48,-66 -32,-66 C-26,-76 -8,-76 0,-68 C8,-76 26,-76 32,-66 C48,-66 52,-40 46,6 Q0,20 -46,6Z', stone, { depth: 8 }) +
  line('M-20,-62 Q-24,-46 -20,-34 M0,-64 V-34 M20,-62 Q24,-46 20,-34', LINE, 3.4);

/**
 * The two taps of the right-hand track need the same times in turn and move, 2980 and 3160, so
 * that the paw lifts and tilts as one.
 */
const IDLE = 5000;

/**
 * The paws rise by 156, then drop with growing speed to land at Cast.release and bounce once
 * before 420. The head comes down at the same moment, while the mane reaches its widest 40 ms
 * later, as if the blow had shaken it.
 */
export function lion(grade: number): Cutout {
  // The factor 1.2 fits the gold to the larger ring: it has 3 golden curls at grade 1, two more
  // with each grade, and all 13 only at grade 6, as the outermost are 6 from the middle. The inner
  // ring has 2 at grade 1 and all 10 from grade 5.
  const [outer, inner] = [mane('outer', 13, 196, grade * 1.2), mane('inner', 10, 134, grade)];
  return {
    foot: FOOT,
    parts: [
      halo(390, 290, '#ffd878'),
      { name: 'body', ...cut(0, 640, neck + robe(red, gold, red)) },
      ...outer,
      ...inner,
      { name: 'ear', on: 'head', ...cut(92, 350, ear), isPair: true },
      { name: 'head', on: 'body', ...cut(0, 500, face) },
      { name: 'lids', on: 'head', ...cut(46, 400, lid(46, 400, stone[1])), isPair: true, isHidden: true },
      { name: 'roar', on: 'head', ...cut(0, 484, roar), isHidden: true },
      { name: 'collar', on: 'body', ...cut(0, 556, collar) },
      { name: 'bell', on: 'body', ...cut(0, 556, bell) },
      { name: 'paw', at: [176, 700], drawing: paw, isPair: true },
    ],
    motions: [
      motion(
        'idle',
        IDLE,
        breathe(IDLE),
        turn('head', [0, 0], [1500, -2], [3500, 2], [IDLE, 0]),
        grow('outer', [0, 1, 1], [1250, 1.012, 1.012], [2500, 1, 1], [3750, 1.012, 1.012], [IDLE, 1, 1]),
        turn('bell', [0, 0], [1700, 3], [3600, -3], [IDLE, 0]),
        // Two taps with a claw: he has waited for three hundred years.
        turn('paw>', [0, 0], [2900, 0], [2980, -7], [3060, 0], [3160, -7], [3240, 0], [IDLE, 0]),
        move('paw>', [0, 0, 0], [2900, 0, 0], [2980, 0, -12], [3060, 0, 0], [3160, 0, -12], [3240, 0, 0], [IDLE, 0, 0]),
        blink(1300, 4100),
      ),
      motion(
        'cast',
        Cast.ends,
        move(
          'paw',
          [0, 0, 0],
          [Cast.breath, 0, -150, 'slowDown'],
          [Cast.held, 0, -156],
          [Cast.release, 0, 6, 'speedUp'],
          [360, 0, -8],
          [420, 0, 0],
          [Cast.ends, 0, 0],
        ),
        turn('paw', [0, 0], [Cast.breath, 16], [Cast.held, 17], [Cast.release, 0, 'speedUp'], [Cast.ends, 0]),
        ...['outer', 'inner'].map((ring) =>
          grow(
            ring,
            [0, 1, 1],
            [Cast.breath, 0.94, 0.94],
            [Cast.held, 0.94, 0.94],
            [Cast.release + 40, 1.16, 1.16, 'slowDown'],
            [Cast.sinks, 1.1, 1.1],
            [Cast.sunk, 1, 1],
            [Cast.ends, 1, 1],
          ),
        ),
        show('roar', [Cast.held - 5, 680]),
        grow('roar', [0, 1, 0.4], [Cast.held, 1, 0.5], [Cast.release, 1, 1], [560, 1, 0.95], [680, 1, 0.4], [Cast.ends, 1, 1]),
        move(
          'head',
          [0, 0, 0],
          [Cast.breath, 0, -16],
          [Cast.held, 0, -18],
          [Cast.release, 0, 12, 'speedUp'],
          [380, 0, 2],
          [Cast.sinks, 0, 2],
          [Cast.sunk, 0, 0],
          [Cast.ends, 0, 0],
        ),
        turn(
          'bell',
          [0, 0],
          [Cast.held, -6],
          [Cast.release + 60, 26],
          [520, -20],
          [700, 14],
          [900, -9],
          [1150, 5],
          [1450, 0],
          [Cast.ends, 0],
        ),
        turn('ear', [0, 0], [Cast.held, -6], [Cast.release + 40, 10], [Cast.sinks, 6], [Cast.sunk, 0], [Cast.ends, 0]),
        flare(),
        show('lids', [60, 180], [1200, 1330]),
      ),
      motion('statue', 100, show('light')),
    ],
  };
}
