/**
 * Gifts for days on which a player comes. The first round brings him a hundred summons; of the
 * later ones, which follow each other for good, every second is for money.
 */

import { goods } from '#balance';
import { worthOf } from '../activities/make';

const [INGOTS, ORDER, PILL] = [2, 207012, 480004];
const DAYS = [1, 2, 3, 4, 5, 6, 8, 10, 12, 14];

/** What a round costs as a whole: 30 units that are worth eight times as much. */
const PAID = { id: 4701, units: 30 };
export const sold = [PAID];
const TIMES = 8;

const rounds = [
  { price: 0, things: `${ORDER}_10` },
  { price: PAID.id, things: worthOf(PAID.units, { times: TIMES / DAYS.length }) },
  { price: 0, things: goods(30, INGOTS), last: `${PILL}_1` },
];

export default rounds.flatMap(({ price, things, last = things }, at) =>
  DAYS.map((day, place) => ({
    编号: at * DAYS.length + place + 1,
    天数: day,
    轮数: at + 1,
    参数: day,
    价格: price,
    奖励: day === DAYS.at(-1) ? last : things,
    文本: `登录${day}天`,
    展示图: 'event_hundred.jpg',
  })),
);
