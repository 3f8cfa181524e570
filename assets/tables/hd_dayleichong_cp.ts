/**
 * What a day's recharge brings: half of it again. In the first week, and up to the thirtieth day,
 * it is more.
 */

import { forNewcomers, worthOf } from '../activities/make';

const SUMS = [6, 30, 98, 198, 328, 648];
const AGES = [
  { daysOpen: 7, share: 0.7 },
  { daysOpen: 30, share: 0.6 },
  { daysOpen: 9999, share: 0.5 },
];

export default AGES.flatMap(({ daysOpen, share }, age) =>
  SUMS.map((units, at) => {
    const id = (age + 1) * 100 + at + 1;
    const before = SUMS[at - 1] ?? 0;
    const gift = worthOf(units - before, { times: share });
    const rwd = age ? gift : forNewcomers(gift);
    return { index: id, id, daysOpen, rechargeNum: units, text: `今天充值${units}元`, rwd };
  }),
);
