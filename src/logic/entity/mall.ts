/** Prices and availability of goods in the mall, shared by client and server. */

import { GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';

export type Goods = Row<'shangcheng_cp'>;

/** Types of goods: rare ones, and those with a stock shared by the whole server. */
export const [RARE, TRADE] = [3, 4];

/** Price of a single purchase, in a resource or item. */
export function priceOf({ itemCost, moneyType, price }: Goods): { id: number; count: number } {
  const [item] = IntPair.parseToArray(itemCost);
  return item ? { id: item.first, count: item.second } : { id: moneyType, count: price };
}

/** Results of a paid restock. */
export const RestockCode = { done: 0, notHere: 1, tooExpensive: 2, nothingBought: 4 } as const;

/** Goods that a paid restock brings back; there are several shops for points. */
export const restocked = (type: number, shop: number): Goods[] =>
  GetLB('shangcheng_cp')
    .where({ type })
    .filter(({ canReset, ptTab }) => canReset && (!shop || ptTab === shop));

/** Whether the player's level and the server's age suffice. */
export const isOffered = ({ openLev, openDay }: Goods, level: number, serverDay: number) =>
  openLev <= level && Number.parseInt(openDay || '0', 10) < serverDay;

/** Whether the player's best ladder rank, counted from 0, meets the requirement. */
export const hasClimbed = ({ reqLadder }: Goods, best: number) =>
  !reqLadder || (best >= 0 && best < reqLadder);
