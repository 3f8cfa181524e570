/** What goods of the mall cost, and from when on it has them. For client and server. */

import type { Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';

export type Goods = Row<'shangcheng_cp'>;

/** Types of goods: rare ones, and those of which the whole server has one. */
export const [RARE, TRADE] = [3, 4];

/** Of one purchase: so much of a resource or an item. */
export function priceOf({ itemCost, moneyType, price }: Goods): { id: number; count: number } {
  const [item] = IntPair.parseToArray(itemCost);
  return item ? { id: item.first, count: item.second } : { id: moneyType, count: price };
}

/** Whether the player and the server have come so far. */
export const isOffered = ({ openLev, openDay }: Goods, level: number, serverDay: number) =>
  openLev <= level && Number.parseInt(openDay || '0', 10) < serverDay;

/** Whether his best place on the ladder, counted from 0 on, is good enough for goods that ask for one. */
export const hasClimbed = ({ reqLadder }: Goods, best: number) =>
  !reqLadder || (best >= 0 && best < reqLadder);
