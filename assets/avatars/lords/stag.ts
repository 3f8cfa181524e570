/**
 * 苍角, the stag of the northern woods. With every grade his antlers grow an end with a star on it.
 */

import { along, both, corners, cutStone, LINE, lit, type Paint, paints, shine, solid, spark, times } from '#art/brushes/index';
import { line, moved, shape } from '#art/picture';
import { blink, type Cutout, cut, grow, light, motion, move, type Part, show, turn } from '../../../tools/motion/cutout';
import { arm, breathe, Cast, eye, FOOT, flare, halo, lid, palm, raiseHands, robe } from './parts';

/**
 * All four come ready from the brushes; the hide below is the one full paint mixed here.
 */
const { gold, white, jade, bone } = paints;
/**
 * The middle tone is also used alone: hide[1] colours the lids that cover the eyes, so they blend
 * in with the face only as long as both come from here.
 */
const hide: Paint = ['#e8bd84', '#b98550', '#6d4530'];

/** The ends of an antler, the lowest first, and where each grows out of it. */
const tines = [
  '176,300 214,268 236,214',
  '112,318 116,262 96,214',
  '196,236 232,190 244,136',
  '186,206 152,160 150,110',
  '206,170 206,122 184,74',
  '196,150 236,98 226,44',
];

/**
 * The beam, the first `grade` ends and a gold ring at the root, painted last so that it covers the
 * bone. Grade 0 gives a bare beam, and from 6 on all ends are there, as slice stops at the end of
 * the list.
 */
const antler = (grade: number) =>
  lit(
    [along('34,372 92,328 160,308 196,236 206,160', '30 27 24 20 12'), ...tines.slice(0, grade).map((tine) => along(tine, '18 14 3'))],
    bone,
    { depth: 6 },
  ) + lit(along('38,368 60,350', '36 34'), gold, { depth: 4 });

/**
 * Drawn around 0,0, so that a part's `at` alone decides where it sits.
 */
const star = shine(0, 0, 44, '#ffe9a0', 'b0') + spark(0, 0, 20, '#fff6c8');

/**
 * Puts a star on the tip of each end, the last point of its string: '176,300 214,268 236,214'
 * gives [236, 214]. The slice must be the same as in the antler, or stars would hang in the air.
 */
const starsOf = (grade: number): Part[] =>
  tines.slice(0, grade).map((tine, at) => ({
    name: `star${at}`,
    on: 'antler',
    at: tine.split(' ').at(-1)!.split(',').map(Number) as [number, number],
    drawing: star,
    isPair: true,
  }));

/**
 * The four strands get shorter towards the side, as the outline does: the first ends at y 626, the
 * fourth at 566.
 */
const beard = solid('M0,430 C70,424 122,470 132,540 L112,532 L114,574 L86,560 L82,606 L54,584 L42,640 L20,612 L0,660', white, {
  depth: 14,
  inside: both(times(4, (at) => line(`M${14 + at * 24},490 Q${20 + at * 26},540 ${10 + at * 22},${626 - at * 20}`, '#c8c0dc', 7))),
});

const ear =
  lit('M52,396 C84,350 140,346 178,362 C160,410 104,430 60,420Z', hide, { depth: 6 }) +
  shape('M74,396 C98,368 132,362 158,370 C140,400 104,412 74,408Z', '#8a5a48');

/**
 * Later pieces cover earlier ones, so the brows come after the eyes and the stone after its gold
 * band. The eye at 40,418 is repeated in the lids below; move them together.
 */
const face =
  solid('M0,346 C46,344 74,370 70,412 C68,450 44,472 38,498 C30,518 14,524 0,524', hide, {
    depth: 10,
    inside:
      shape('M-16,372 L16,372 L26,470 Q0,500 -26,470Z', '#f6ddb0') +
      both(shape('M70,404 C66,448 46,466 40,496 L56,500 L84,430Z', '#f6ead0')),
  }) +
  both(eye(40, 418, '#e08a2c') + lit(along('20,396 44,384 70,392', '6 14 4'), white, { depth: 2, line: 2.4 })) +
  solid('M0,482 L20,484 Q22,500 0,506', ['#6a5464', '#3a2a38', '#1d1520'], { depth: 3 }) +
  line('M0,506 V512 M-16,512 Q-6,520 0,512 Q6,520 16,512', LINE, 3.4) +
  solid('M0,352 C34,352 56,362 66,380 L62,390 Q34,368 0,368', gold, { depth: 3 }) +
  moved(0, 366, cutStone(corners(6, 14, 18), jade));

/**
 * Every track of the idle motion ends here on the value it began with, so it can repeat without a
 * jump.
 */
const IDLE = 4800;

/**
 * Motions find parts by name, so 'light', 'body' and 'arm' must stay as the shared helpers expect
 * them. The arms are shown only until Cast.sunk, when raiseHands has them back below the edge.
 */
export function stag(grade: number): Cutout {
  // Only stars that exist at this grade get tracks; at grade 0 both motions simply have none.
  const stars = starsOf(grade).map(({ name }) => name);
  return {
    foot: FOOT,
    parts: [
      halo(330, 290, '#58f0d0'),
      { name: 'sky', at: [0, 190], size: 2.4, drawing: shine(0, 0, 100, '#a08cff', '80'), isHidden: true },
      { name: 'antler', on: 'head', ...cut(38, 370, antler(grade)), isPair: true },
      ...starsOf(grade),
      { name: 'body', ...cut(0, 640, robe(jade, white, gold)) },
      { name: 'beard', on: 'head', ...cut(0, 440, beard) },
      { name: 'ear', on: 'head', ...cut(56, 404, ear), isPair: true },
      { name: 'head', on: 'body', ...cut(0, 480, face) },
      { name: 'lids', on: 'head', ...cut(40, 418, lid(40, 418, hide[1])), isPair: true, isHidden: true },
      { name: 'arm', at: [168, 716], drawing: arm(jade, white, palm(hide)), isPair: true, isHidden: true },
    ],
    motions: [
      motion(
        'idle',
        IDLE,
        breathe(IDLE),
        turn('head', [0, 0], [1500, 2], [3300, -1.6], [IDLE, 0]),
        turn('beard', [0, 0], [1700, -1.4], [3500, 1.2], [IDLE, 0]),
        turn('ear>', [0, 0], [2500, 0], [2580, -14], [2680, 5], [2760, -10], [2900, 0], [IDLE, 0]),
        ...stars.map((star, at) => {
          // Spreads the twinkling: the stars dim at 500, 2200, 3900, 1700, 3400 and 1200 ms. The
          // remainder keeps ms from 500 to 4399, so the keys 350 ms before and after stay between
          // 0 and IDLE, in rising order.
          const ms = 500 + ((at * 1700) % 3900);
          return grow(star, [0, 1, 1], [ms - 350, 1, 1], [ms, 0.55, 0.55], [ms + 350, 1, 1], [IDLE, 1, 1]);
        }),
        blink(1180, 3900),
      ),
      motion(
        'cast',
        Cast.ends,
        raiseHands(),
        show('arm', [0, Cast.sunk]),
        turn(
          'arm',
          [0, 8],
          [Cast.breath, 20],
          [Cast.held, 20],
          [Cast.release + 40, -6, 'slowDown'],
          [Cast.sinks, -2],
          [Cast.sunk, 10],
          [Cast.ends, 10],
        ),
        turn(
          'head',
          [0, 0],
          [Cast.breath, -7],
          [Cast.held, -7],
          [Cast.release + 40, 11, 'slowDown'],
          [Cast.sinks, 8],
          [1100, 0],
          [Cast.ends, 1],
        ),
        move(
          'head',
          [0, 0, 0],
          [Cast.breath, 0, -6],
          [Cast.held, 0, -6],
          [Cast.release + 40, 0, 14],
          [Cast.sinks, 0, 10],
          [1100, 0, 0],
          [Cast.ends, 0, 2],
        ),
        turn('beard', [0, 0], [Cast.held, 4], [Cast.release + 100, -9], [800, 3], [1200, 0], [Cast.ends, 0]),
        ...stars.flatMap((star) => [
          grow(star, [0, 1, 1], [Cast.held, 1.3, 1.3], [Cast.release, 1.5, 1.5], [Cast.release + 80, 0.2, 0.2], [Cast.ends, 0.2, 0.2]),
          light(star, [0, 100], [Cast.release, 100], [Cast.release + 80, 0], [Cast.ends, 0]),
        ]),
        flare(),
        show('sky', [Cast.breath, Cast.sunk]),
        light('sky', [0, 0], [Cast.breath, 0], [Cast.release + 40, 100], [Cast.sinks, 80], [Cast.sunk, 0]),
        show('lids', [90, Cast.sinks], [1300, 1430]),
      ),
      motion('statue', 100, show('light')),
    ],
  };
}
