/** Battlefields of the modes in which one walks on and on: the expedition and the endless trial. */

import { boulder, floatingRock, lit, MID, moon, type Paint, paints, pillar, rod, shine, specks, times, WIDE, wisp } from '../brushes';
import { peaks } from '../land';
import { down, glow } from '../paint';
import { disc, line, moved, rect } from '../picture';
import { field, HORIZON } from './fields';
import { joints } from './grounds';
import { sides } from './scenery';

const { wood } = paints;

/** The whirl that carries on to the next floor, and a signpost that also points up. */
export const whirlRoad = () =>
  field({
    sky: ['#e8c890', '#f4d8a0 14%', '#fbe8b4 31%'],
    far:
      moved(0, 0, peaks(WIDE, HORIZON + 8, 170, '#8cb4a4', '#f4dca8', 12, 6), 1) +
      wisp(150, 292, 1.1, '#fff4d8c0') +
      wisp(610, 286, 1, '#fff4d8b0') +
      shine(MID, 244, 150, '#ffffff', 'c0') +
      disc(MID, 244, 74, glow('#ffffff', '#9ce4e0 45%', '#3c8ca4'), 'stroke="#2c5c70" stroke-width="4"') +
      [58, 42, 26]
        .map((r, at) => line(`M${MID + r},244 A${r},${r} 0 1 1 ${MID - r * 0.3},${244 - r * 0.95}`, '#ffffff', 5 - at, 'opacity=".7"'))
        .join('') +
      times(9, (at) => {
        // Nine stones at equal angles of about 29 degrees form an arch that is open below. With y
        // growing downwards, the turn runs from 0.85 pi at the lower left over 1.5 pi at the top,
        // height 164, to 2.15 pi at the lower right. Their ring of 88 by 84 lies just outside the
        // disc of 74, and the two larger boulders that follow serve as its feet.
        const turn = Math.PI * (0.85 + (at / 8) * 1.3);
        return moved(MID + Math.cos(turn) * 88, 248 + Math.sin(turn) * 84, boulder(paints.stone, 0.32));
      }) +
      moved(MID - 88, 326, boulder(paints.stone, 0.5)) +
      moved(MID + 88, 326, boulder(paints.stone, 0.5)),
    ground: ['#ecd4a0', '#d4b084 14%', '#9c8c80 42%', '#5c5468 72%', '#1c1830'],
    light: '#fff0c0',
    path: ['#f8ecd0', '#ecdab4', '#d8c4a0', '#a88c74'],
    near:
      moved(
        200,
        404,
        rod('M0,0 V-150', wood, 12) +
          lit('M-8,-136 H74 L92,-118 L74,-100 H-8Z', wood, { depth: 5 }) +
          lit('M8,-92 H-66 L-84,-76 L-66,-60 H8Z', wood, { depth: 5 }) +
          lit('M-13,-150 L0,-186 L13,-150Z', wood, { depth: 4 }),
        0.62,
      ) +
      sides(moved(30, 470, boulder(['#b8a494', '#8c7c7c', '#5c5060'], 1.1))) +
      specks(380, 1200, 40, 9, ['#e8b040', '#fff0b0'], 3.4),
    edge: '#141226',
  });

/** Stairs without an end, up to the moon. */
export const moonStairs = () =>
  field({
    sky: ['#140f3c', '#2a1f6c 14%', '#3c2c88 31%'],
    far:
      specks(-140, 300, 70, 6, ['#ffffff', '#d8ccff'], 2.2) +
      moon(MID, 186, 66, '#b8a8ff') +
      moved(MID, HORIZON + 6, lilacStairs(8, 118, 17)) +
      moved(112, 250, floatingRock(0, 0, 46, lilac, paints.violet), 0.9) +
      moved(648, 268, floatingRock(0, 0, 40, lilac, paints.violet), 0.9) +
      wisp(226, 318, 0.9, '#c8b8ff70') +
      wisp(530, 322, 0.9, '#c8b8ff70'),
    ground: ['#a898dc', '#8c78cc 14%', '#5c4ca4 42%', '#34286c 72%', '#120c30'],
    light: '#e8d8ff',
    near:
      joints('#34286c', 0.24) +
      sides(pillar(30, 150, 450, ['#c8b8f0', '#8c7cc8', '#4c3c8c'])) +
      specks(200, 1200, 50, 15, ['#ffffff', '#e0d4ff'], 2.6),
    edge: '#100a2c',
  });

/**
 * The stairs to the moon above use this and lilacStairs, which is possible only because they read
 * them when called. A call while this module is still loading, before these lines have run, would
 * throw.
 */
const lilac: Paint = ['#c0b0ec', '#8474c0', '#4c3c8c'];
/** Steps that get narrower the higher they lie; their foot is at the origin. */
const lilacStairs = (many: number, half: number, high: number) =>
  times(many, (at) => {
    // Each step loses 8.5 percent of the lowest one's half width. From 118, the eighth step still
    // has about 48. Twelve steps are the limit, as a thirteenth would get a negative width.
    const wide = half * (1 - at * 0.085);
    // One unit of extra height lets a step overlap the one below, which was painted before it, so
    // no gap opens between them. Eight steps of 17 rise 136 above the origin.
    return rect(-wide, -(at + 1) * high, wide * 2, high + 1, 2, down('#d8ccff', '#8c7ccc'), 'stroke="#3c2c74" stroke-width="2.4"');
  });
