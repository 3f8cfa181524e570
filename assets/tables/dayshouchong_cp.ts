/**
 * What the day's first payments bring, on top of the goods: the first two weeks have days of their
 * own, then weekdays.
 */

import { goods } from '#balance';
import { forNewcomers } from '../activities/make';

const UNIT = 20;
const INGOTS = 2;
const TIERS = [
  { units: 6, things: [480011, 207011, 480002] },
  { units: 30, things: [206193, 480012, 207021, 206101] },
];
const DAYS = [
  { type: 1, count: 14 },
  { type: 2, count: 7 },
];

export default DAYS.flatMap(({ type, count }) =>
  Array.from({ length: count }, (_, time) =>
    TIERS.map(({ units, things }, at) => {
      const third = ((units - (TIERS[at - 1]?.units ?? 0)) * UNIT) / 3;
      const isNew = type === 1 && time < 7;
      const others = [0, 1].map((more) => things[(time + more) % things.length]!);
      const gift = [INGOTS, ...others].map((thing) => goods(third, thing)).join('|');
      return {
        序号: type * 1000 + time * 10 + at + 1,
        类型: type,
        档位: at + 1,
        奖励: isNew ? forNewcomers(gift) : gift,
        需求金额: units,
        页签文字: `${units}元`,
        时间要求: time,
      };
    }),
  ).flat(),
);
