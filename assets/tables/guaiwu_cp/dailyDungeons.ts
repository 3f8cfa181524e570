/** Who guards the daily dungeons: all kinds of dungeon share a set for each difficulty. */

import { teamRows } from '#balance';

const LEVELS = [9, 15, 22, 30, 40, 50, 60, 75, 90, 110, 135, 160];
const NAMES = ['铁鬃猪', '偷炭贼', '火星灵', '炉渣岩'];

export default LEVELS.flatMap((level, i) => teamRows(1_600_011 + i * 10, NAMES, level, 0.9));
