/** Gifts for the points of opened chests, a chest each: a tenth of what was opened comes back. */

import { worth } from '#balance';

const CHESTS = [400008, 400009, 400010, 400011];
const ROUNDS = 8;
const SHARE = 0.1;

let score = 0;

export default Array.from({ length: ROUNDS * CHESTS.length }, (_, at) => {
  const item = CHESTS[at % CHESTS.length]!;
  score += worth(item) / SHARE;
  return { 编号: at + 1, 奖励: item, 需要积分: score };
});
