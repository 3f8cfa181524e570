/**
 * Gifts of the carnival for levels: the first week's bring orders for summons and a hero, as these
 * are needed most then. When the carnival comes again a regular player has reached some more, and
 * can turn the wheel with what they bring.
 */

import { forNewcomers, gift } from '../activities/make';

const ORDER = 207012;
const [CROWN, HEARTS] = [206193, 207011];
/** 雪女, on the sixth or seventh day. */
const HERO = { level: 40, rwd: '411021_1' };
/** For the wheel: half of what it takes to win all that lies there. */
const TICKET = 206130;
const TICKETS = 2;
/** How many orders come with each of the first levels. */
const ORDERS: Record<number, number> = { 10: 1, 15: 1, 20: 2, 25: 2, 30: 2, 35: 2, 45: 2 };
const EARLY = [10, 15, 20, 25, 30, 35, 40, 45, 50, 55];
const LATE = Array.from({ length: 35 }, (_, i) => 60 + 10 * i);

function giftOf(level: number): string {
  if (level > 45) {
    const more = level > 55 && level % 50 === 0 ? `|${CROWN}_1|${HEARTS}_1` : '';
    return `${gift(40)}|${TICKET}_${TICKETS}${more}`;
  }
  const prize = level === HERO.level ? HERO.rwd : `${ORDER}_${ORDERS[level]}`;
  return [forNewcomers(gift(40)), prize, `${TICKET}_${TICKETS}`].join('|');
}

export default [...EARLY, ...LATE].map((level, at) => ({
  索引: at + 1,
  等级: level,
  奖励: giftOf(level),
}));
