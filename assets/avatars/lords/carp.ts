/**
 * 玄鳞, the carp of the eastern sea, half of him a dragon. Grades bring fins and barbels in turn,
 * longer and longer.
 */

import { along, both, gleam, LINE, lit, type Paint, paints, roundPath, shine, solid, times } from '#art/brushes/index';
import { disc, line, moved, oval } from '#art/picture';
import { blink, type Cutout, cut, grow, light, motion, move, type Part, show, turn } from '../../../tools/motion/cutout';
import { arm, BELOW, breathe, Cast, eye, FOOT, flare, halo, lid, palm } from './parts';

/**
 * Builds the half figure for one grade out of layered drawings, then attaches the motions that
 * move them by part name. The drawings that do not depend on the grade are put together once, when
 * the module loads; the fins and barbels are chosen on each call. Parts name their parent with on,
 * so fins, barbels and lids follow the head, and the head follows the body. The hands and the
 * pearl have no parent and stay hidden until the cast shows them. Motions find parts by name, so a
 * renamed part needs its tracks renamed too.
 */
const { gold, white, blue, cyan, navy, paper } = paints;
const muzzle: Paint = ['#fffbee', '#f2dcc0', '#b07a72'];

/**
 * Shortest first, because a grade takes its barbels from the front of the list. Each string is
 * only a middle line; the widths given to it later let it taper towards the tip.
 */
const barbels = ['58,470 120,500 170,470 190,420', '64,450 150,450 214,400 232,330', '50,486 110,560 200,560 254,500'];
/**
 * Also shortest first, for the same reason. These are closed outlines for one side; isPair
 * supplies the other.
 */
const fins = [
  'M60,372 C110,320 150,300 190,296 C176,350 130,396 76,412Z',
  'M52,350 C80,280 120,230 160,200 C166,270 130,330 80,372Z',
  'M24,340 C36,260 60,190 96,140 C116,210 96,290 60,352Z',
];

/**
 * Rounding up adds a fin at the odd grades: one at grades 1 and 2, two at 3 and 4, three at 5 and
 * 6. The names are given after the reversal, so fin0 is the longest fin the grade has, and in the
 * idle motion it swings widest, 4 degrees against 3 and 2. slice makes a copy; reversing fins
 * itself would flip the shared list at every call.
 */
const finsOf = (grade: number): Part[] =>
  fins
    .slice(0, Math.ceil(grade / 2))
    .reverse()
    .map((fin, at) => ({ name: `fin${at}`, on: 'head', ...cut(50, 380, lit(fin, cyan, { depth: 8 })), isPair: true }));

/**
 * Rounding down adds a barbel at the even grades, in turn with the fins: none at grade 1, one at 2
 * and 3, two at 4 and 5, three at 6. The order is kept, so barbel0 is the shortest and moves
 * first, while the longer ones trail behind it.
 */
const barbelsOf = (grade: number): Part[] =>
  barbels.slice(0, Math.floor(grade / 2)).map((barbel, at) => ({
    name: `barbel${at}`,
    on: 'head',
    ...cut(56, 472, lit(along(barbel, '13 11 8 2'), gold, { depth: 3 })),
    isPair: true,
  }));

/**
 * Scales are 38 apart but 44 wide, so neighbours overlap, and odd rows shift by half a step, 19,
 * to lie like roof tiles. Rows 0 and 3 get the lighter blue. The outline covers only the right
 * side from x = 0, yet the pattern has to span both sides, hence the start at -210.
 */
const breast =
  solid('M0,470 C90,470 150,520 190,600 L226,700 L0,700', blue, {
    depth: 14,
    inside: times(6, (row) =>
      times(12, (at) =>
        disc(-210 + at * 38 + (row % 2) * 19, 520 + row * 32, 22, row % 3 ? '#4a92e6' : '#6cb8f0', 'stroke="#234894" stroke-width="4"'),
      ),
    ),
  }) +
  solid('M0,520 C40,520 70,560 84,700 L0,700', paper, {
    depth: 8,
    inside: times(6, (at) => line(`M-90,${560 + at * 26} H90`, '#c79a62', 4)),
  });

/**
 * The eye at 50,412 is also the place of the lids in carp, so the two must move together.
 */
const face =
  both(lit(along('30,352 46,300 80,276 76,236', '24 20 15 4'), gold, { depth: 5 })) +
  solid('M0,336 C60,332 96,372 96,424 C96,460 76,478 74,502 C60,538 30,546 0,546', blue, { depth: 12 }) +
  solid('M0,442 C40,436 78,456 76,490 C66,530 30,540 0,540', muzzle, { depth: 7 }) +
  both(
    eye(50, 412, '#f0b030') + lit(along('24,390 54,376 90,388', '10 16 6'), white, { depth: 2, line: 2.4 }) + oval(18, 464, 6, 4, LINE),
  ) +
  line('M-50,500 Q-24,520 0,508 Q24,520 50,500', LINE, 4.4) +
  moved(0, 366, shine(0, 0, 60, '#c8f4ff', 'a0') + lit(roundPath(0, 0, 19), white, { depth: 5 }) + gleam(-6, -7, 6, 4));

/**
 * Drawn around 0,0 because the part itself places it at 0,590; the cast can then scale it from 0.3
 * to 1.5 without shifting its middle.
 */
const pearl = shine(0, 0, 74, '#c8f4ff', 'd0') + lit(roundPath(0, 0, 36), white, { depth: 9 }) + gleam(-12, -14, 10, 7);

/** His hands turn around the pearl. */
const holdPearl = (hand: string, first: number, then: number) =>
  move(
    hand,
    [0, 0, BELOW],
    [140, 0, first],
    [Cast.breath, 0, first],
    [Cast.held, 0, then],
    [Cast.release + 40, 0, 0, 'slowDown'],
    [Cast.sinks, 0, 0],
    [Cast.sunk, 0, BELOW, 'speedUp'],
    [Cast.ends, 0, BELOW],
  );

/**
 * Milliseconds. The swings start and end at 0 so that a repeat shows no jump. Their delays must
 * leave room before this end: the third barbel has its last swing at 3600 + 2 * 240 = 4080.
 */
const IDLE = 5200;

/**
 * In the cast the two hands swap heights between breath and held, which makes the pearl seem to
 * turn. The pearl fades from 340 to 390 and is hidden at 390, so its way back to rest is not seen.
 */
export function carp(grade: number): Cutout {
  // The motions map over these same lists, so tracks exist for just the parts this grade has; at
  // grade 1 whiskers is empty and adds none.
  const [behind, whiskers] = [finsOf(grade), barbelsOf(grade)];
  return {
    foot: FOOT,
    parts: [
      halo(330, 280, '#58c8ff'),
      ...behind,
      { name: 'body', ...cut(0, 640, breast) },
      { name: 'head', on: 'body', ...cut(0, 520, face) },
      { name: 'lids', on: 'head', ...cut(50, 412, lid(50, 412, blue[1])), isPair: true, isHidden: true },
      ...whiskers,
      { name: 'arm', at: [150, 716], drawing: arm(navy, cyan, palm(blue)), isPair: true, isHidden: true },
      { name: 'pearl', at: [0, 590], drawing: pearl, isHidden: true },
    ],
    motions: [
      motion(
        'idle',
        IDLE,
        breathe(IDLE, 1.02),
        turn('head', [0, 0], [1600, -2], [3700, 2], [IDLE, 0]),
        ...behind.map(({ name }, at) =>
          turn(name, [0, 0], [1100 + at * 160, 4 - at], [2500 + at * 160, -3], [3900 + at * 160, 4 - at], [IDLE, 0]),
        ),
        ...whiskers.map(({ name }, at) => turn(name, [0, 0], [900 + at * 240, 7], [2200 + at * 240, -5], [3600 + at * 240, 6], [IDLE, 0])),
        blink(2100, 4600),
      ),
      motion(
        'cast',
        Cast.ends,
        show('arm', [0, Cast.sunk]),
        // Both hands turn the pearl between them, one high and one low, then let it go.
        turn(
          'arm',
          [0, -10],
          [Cast.breath, -30],
          [Cast.held, -30],
          [Cast.release + 40, 26, 'slowDown'],
          [Cast.sinks, 22],
          [Cast.sunk, 10],
          [Cast.ends, 10],
        ),
        holdPearl('arm>', 46, 90),
        holdPearl('arm<', 90, 46),
        show('pearl', [60, 390]),
        grow(
          'pearl',
          [0, 0.3, 0.3],
          [60, 0.3, 0.3],
          [Cast.breath, 0.6, 0.6],
          [Cast.held, 0.8, 0.8],
          [Cast.release + 20, 1.3, 1.3, 'slowDown'],
          [390, 1.5, 1.5],
          [Cast.ends, 1, 1],
        ),
        move(
          'pearl',
          [0, 0, 60],
          [Cast.breath, 0, 0],
          [Cast.held, 0, -6],
          [Cast.release, 0, -40],
          [390, 0, -150, 'speedUp'],
          [Cast.ends, 0, 0],
        ),
        light('pearl', [0, 100], [340, 100], [390, 0], [Cast.ends, 0]),
        ...whiskers.map(({ name }, at) =>
          turn(
            name,
            [0, 0],
            [Cast.breath, 16],
            [Cast.held, 17],
            [Cast.release + 60 + at * 30, -26, 'slowDown'],
            [Cast.sinks + at * 40, 8],
            [1100, -4],
            [1450, 2],
            [Cast.ends, 0],
          ),
        ),
        ...behind.map(({ name }) =>
          turn(name, [0, 0], [Cast.held, 8], [Cast.release + 60, -9, 'slowDown'], [Cast.sinks, -5], [1100, 2], [Cast.ends, 0]),
        ),
        move(
          'head',
          [0, 0, 0],
          [Cast.breath, 0, 8],
          [Cast.held, 0, 9],
          [Cast.release + 60, 0, -12, 'slowDown'],
          [Cast.sinks, 0, -6],
          [1000, 0, 0],
          [Cast.ends, 0, 0],
        ),
        flare(),
        show('lids', [100, Cast.held], [1200, 1330]),
      ),
      motion('statue', 100, show('light')),
    ],
  };
}
