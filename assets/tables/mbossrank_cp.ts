/** What those bring who have hurt the boss for many most: `rank` is the last place of each band. */

import { goods } from '#balance';
import { many } from './fightfuben_cp/bosses';

const STONES = 430037;
const bands: [last: number, rwds: string][] = [
  [1, `480004_1|${goods(150, STONES)}`],
  [2, `480004_1|${goods(100, STONES)}`],
  [3, `480004_1|${goods(70, STONES)}`],
  [10, `480004_1`],
  [50, goods(150, STONES)],
  [100, goods(70, STONES)],
];

export default many.instances.flatMap((_, at) =>
  bands.map(([rank, rwds], band) => ({ id: (at + 1) * 10 + band, bossIndex: at + 1, rank, rwds })),
);
