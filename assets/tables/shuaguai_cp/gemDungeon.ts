/** Where the guards of the gem mine stand: a tank, two fighters, a mage and a support. */

import { mine } from '../fightfuben_cp/gemDungeon';

const PLACES = [
  [1, 0],
  [2, 4],
  [2, 5],
  [3, 6],
  [4, 3],
];

export default mine.map(({ index, insID }) => ({
  副本id: `${insID}`,
  显示怪物: PLACES.map(([who, place]) => `${1_700_000 + index * 10 + who!}_${place}`).join('|'),
}));
