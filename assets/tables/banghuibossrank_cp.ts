/** What those bring who have hurt a guild's boss most: `rank` is the last place of each band. */

import { goods } from '#balance';
import { rows as bosses } from './fightfuben_cp/guildBoss';

const POINTS = 6;
const PARTS = 480035;
const bands: [last: number, m: number][] = [
  [1, 30],
  [2, 25],
  [3, 20],
  [10, 15],
  [30, 10],
];

const prizes = bands.map(([rank, m]) => ({
  rank,
  rwds: `${goods(m / 2, POINTS)}|${goods(m / 2, PARTS)}`,
}));

export default bosses.flatMap(({ id: bossID }, number) =>
  prizes.map((prize, at) => ({ id: number * bands.length + at + 1, bossID, ...prize })),
);
