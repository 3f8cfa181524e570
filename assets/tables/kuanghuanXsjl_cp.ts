/** What the carnival's bounties bring, by the damage that the day's best attack has dealt. */

import { gift } from '../activities/make';
import { bounties, DAYS, damageOn } from './fightfuben_cp/bounties';

const ORDER = 207012;
const TICKET = 206130;
/** Orders for summons, by the day: heroes are needed most at first. */
const ORDERS = [2, 2, 2, 2, 2, 3, 3];

/** Two digits are enough to remember. */
function rounded(damage: number): number {
  const unit = 10 ** (Math.floor(Math.log10(damage)) - 1);
  return Math.round(damage / unit) * unit;
}

/**
 * For each step the damage, as a share of what a regular player deals, and what comes with its
 * gift.
 */
function stepsOf(at: number): [share: number, extra: string][] {
  if (at >= DAYS) return [[0.8, at % DAYS ? '' : `${TICKET}_1`]];
  return [
    [0.2, `${TICKET}_2`],
    [0.8, `${ORDER}_${ORDERS[at]}`],
  ];
}

export default bounties.instances.flatMap(({ 副本id: bossid }, at) =>
  stepsOf(at).map(([share, extra], step) => ({
    编号: (at + 1) * 10 + step + 1,
    天数: at + 1,
    伤害: rounded(share * damageOn(at + 1)),
    奖励: [gift(30, 480001), extra].filter(Boolean).join('|'),
    副本id: bossid,
  })),
);
