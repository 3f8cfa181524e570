/** What the carnival's bounties bring, by the damage that the day's best attack has dealt. */

import { gift } from '../activities/make';
import { bounties, DAYS, damageOn } from './fightfuben_cp/bounties';

const ORDER = 207012;
const TICKET = 206130;
/** Of what a regular player deals. */
const STEPS = [0.2, 0.5, 0.8, 1.1];
/** Orders for summons, by the day: heroes are needed most at first. */
const ORDERS = [2, 2, 2, 2, 2, 3, 3];

/** Two digits are enough to remember. */
function rounded(damage: number): number {
  const unit = 10 ** (Math.floor(Math.log10(damage)) - 1);
  return Math.round(damage / unit) * unit;
}

export default bounties.instances.flatMap(({ 副本id: bossid }, at) => {
  const isFirstRun = at < DAYS;
  const isFirstDay = at % DAYS === 0;
  const ticket = `${TICKET}_1`;
  const extras = isFirstRun
    ? [ticket, ticket, `${ORDER}_${ORDERS[at]}`]
    : isFirstDay
      ? [ticket]
      : [];
  return STEPS.map((share, step) => ({
    编号: (at + 1) * 10 + step + 1,
    天数: at + 1,
    伤害: rounded(share * damageOn(at + 1)),
    奖励: [gift(isFirstRun ? 10 + 5 * step : 5, 480001), extras[step]].filter(Boolean).join('|'),
    副本id: bossid,
  }));
});
