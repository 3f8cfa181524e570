/**
 * 白泽's moon: it rises blue behind him, and nine lights gather around it, one for each of his
 * tails.
 */

import { lit, roundPath, specks } from '#art/brushes/index';
import { spark } from '#art/brushes/lit';
import { glow } from '../../../tools/art/paint';
import { disc, moved, oval } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { layered, polar } from '../strokes';

/**
 * The moment when moon and lights arrive. Most other moments are counted from it, but the moon's
 * next one is fixed at 530, so this has to stay below that.
 */
const LANDS = 467;
/**
 * Shared by the ring, its flash and the places of the lights, which therefore come to rest on the
 * ring.
 */
const ORBIT = 338;
/** Above the middle of the storm, so that the orbit ends above what is written below him. */
const RAISED = -38;
/** Lights stand only where nothing hides them: above and at his sides. */
const place = (at: number, reach: number, behind = 0) => {
  // Light 4 stands at the top, at -90 degrees, and the others 26 degrees apart, from -194 to 14.
  // behind sets a light back along the circle: as it shrinks from 74 to 28 to 0 while the reach
  // shrinks too, the light winds inwards.
  const [x, y] = polar(-90 + (at - 4) * 26 - behind, reach);
  return { x, y: y + RAISED };
};
/**
 * One for each light and its tail. The middle one is number 4, which place and the turn of the
 * tails count from, so another number of colors needs another middle there.
 */
const colors = ['#ffffff', '#c8a4ff', '#8c5cf0', '#ff7cb4', '#ff9a3c', '#ffd84c', '#5cd888', '#3cc8d8', '#5c9cff'];

/**
 * Each is a darker oval with a smaller, paler one set off by 3 and 4 on top, which leaves a darker
 * shore. Nothing cuts them off at the moon's edge, so they have to be placed well within its 262.
 */
const seas = (
  [
    [-96, -84, 66, 46, -24],
    [-20, -140, 40, 22, 10],
    [96, -60, 50, 62, 20],
    [-150, 40, 34, 50, 12],
    [60, 96, 78, 40, -14],
    [-50, 150, 46, 22, 8],
    [168, 54, 26, 40, 10],
  ] as const
)
  .map(([x, y, rx, ry, turn]) =>
    moved(x, y, oval(0, 0, rx, ry, '#2c62c8', 'opacity=".3"') + oval(3, 4, rx * 0.86, ry * 0.84, '#68a8f4', 'opacity=".35"'), 1, turn),
  )
  .join('');
/**
 * The dark disc is 6 larger than the bright one and stays visible as a rim. The pale line comes
 * after the seas and lies just within the edge, from 254 to 260.
 */
const moon =
  disc(0, 0, 268, '#173a8c') +
  disc(0, 0, 262, glow('#f0fbff', '#b4e0ff 34%', '#62a8f8 66%', '#2f68d8 92%', '#2858c4')) +
  seas +
  disc(0, 0, 257, 'none', 'stroke="#e4f6ff" stroke-width="6" opacity=".85"');
/** Soft: drawn small. */
const shine = disc(0, 0, 100, glow('#9cd0ffe0', '#5c98ffb0 62%', '#3c5cf000'));

const orbit =
  disc(0, 0, ORBIT, 'none', 'stroke="#7cb4ff" stroke-width="13" opacity=".45"') +
  disc(0, 0, ORBIT, 'none', 'stroke="#f4fcff" stroke-width="4"');
/** Large and gone at once: drawn small, as the tails are. */
const flash = disc(0, 0, ORBIT / 3, 'none', 'stroke="#ffffff" stroke-width="7" opacity=".8"');

/**
 * The glow adds two digits of opacity to the color, so colors must be written with six digits, not
 * as names or in short.
 */
const light = (color: string) =>
  disc(0, 0, 66, glow(`${color}e0`, `${color}70 50%`, `${color}00`)) +
  lit(roundPath(0, 0, 30), ['#ffffff', color, color], { depth: 7, line: 4, ink: '#1c2c6c' }) +
  oval(-9, -11, 10, 7, '#ffffff') +
  disc(0, 0, 30, 'none', 'stroke="#ffffff" stroke-width="2" opacity=".5"');
/** Behind a light as long as it flies. */
const tail = (color: string) =>
  layered(
    [
      [0, 0],
      [-45, -7],
      [-105, -32],
    ],
    23,
    [color, '#ffffff'],
    0.06,
    'opacity=".7"',
  );

const mist = oval(0, 0, 150, 26, glow('#e4f4ffd0', '#a8d0ff80 50%', '#a8d0ff00'));
/**
 * The four single sparks stand some 380 or more from the raised middle, and so clear of the orbit.
 */
const stars =
  moved(-375, 0, specks(-420, 240, 46, 5, ['#ffffff', '#cfe4ff'], 5)) +
  spark(-250, -330, 20) +
  spark(262, -352, 24) +
  spark(330, 150, 16) +
  spark(-318, 190, 18);

/**
 * The flash is drawn at a third of the orbit, so size 3 lays it right on the ring, at 338, and 3.8
 * carries it out to about 428 as it fades. The orbit itself lights up around the landing, from 427
 * to 517.
 */
export const moonrise: Effect = {
  texiao: once(
    760,
    act(stars, [0, { light: 0 }], [260, {}], [600, { light: 100 }], [760, {}]),
    act(
      shine,
      [0, { y: 300, size: 2, light: 0 }],
      [160, { light: 80 }],
      [LANDS, { y: RAISED, size: 3.7, light: 100, glide: 'slowDown' }],
      [760, { size: 4 }],
    ),
    act(
      moon,
      [0, { y: 330, size: 0.5, light: 0 }],
      [90, { light: 100 }],
      [LANDS, { y: RAISED, size: 1, glide: 'slowDown' }],
      [530, { size: 1.03 }],
      [620, { size: 1 }],
      [760, {}],
    ),
    act(orbit, [0, { y: RAISED, size: 0.94, light: 0 }], [LANDS - 40, {}], [LANDS + 50, { size: 1, light: 100 }], [760, {}]),
    act(
      flash,
      [0, { y: RAISED, size: 3, light: 0 }],
      [LANDS, { light: 100, glide: 'jump' }],
      [680, { size: 3.8, light: 0, glide: 'slowDown' }],
    ),
    row(colors.length, (at) => {
      // A tail goes through the same places at the same moments as its light further down; change
      // both together, or they part in flight. It is drawn with its head at zero, so it turns
      // around the light. After the landing it shrinks and is gone within 90.
      const turn = (at - 4) * 26;
      return act(
        tail(colors[at]!),
        [0, { ...place(at, 900, 74), size: 2, turn: turn + 26 }],
        [LANDS - 170, { ...place(at, 560, 28), turn: turn + 50 }],
        [LANDS, { ...place(at, ORBIT), turn: turn + 60, glide: 'even' }],
        [LANDS + 90, { size: 0.6, light: 0 }],
      );
    }),
    row(colors.length, (at) =>
      act(
        light(colors[at]!),
        [0, { ...place(at, 900, 74), size: 0.8 }],
        [LANDS - 170, place(at, 560, 28)],
        [LANDS, { ...place(at, ORBIT), glide: 'even' }],
        [LANDS + 50, { size: 1.3, glide: 'slowDown' }],
        [LANDS + 170, { size: 1 }],
        [760, {}],
      ),
    ),
    row(3, (at) =>
      act(
        mist,
        [0, { x: [-330, 310, 20][at]!, y: 206 + at * 10, size: [1.4, 1], light: 0 }],
        [200, {}],
        [600, { x: [-200, 190, 0][at]!, size: [1.9, 1.3], light: 90, glide: 'slowDown' }],
        [760, {}],
      ),
    ),
  ),
};
