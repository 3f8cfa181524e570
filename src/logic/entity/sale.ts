/**
 * Proceeds of sold or melted items, shared by client and server, so that the server pays what the
 * client shows.
 */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { refineRefund } from './gems';

interface Gem {
  gemitemid: number;
  ExpandLev?: number;
}
type Priced = Pick<Row<'wuping_cp_utf8'>, 'sellPrice' | 'meltMat' | 'meltItem'>;

/**
 * Proceeds of one piece: its price or, if it has none, what it melts into. Ids up to 100 are
 * resources.
 */
export function priceOf({ sellPrice, meltMat, meltItem }: Priced): Pair[] {
  const goods = StrUtils.isEmpty(sellPrice) ? [meltMat, meltItem] : [sellPrice];
  return goods.flatMap(pairsOf);
}

export const canBeSold = (row: Priced) => priceOf(row).length > 0;

/** Refund for upgrades of a piece of equipment: its level and its gems. */
export function refundOf(item: {
  dwBaseID: number;
  level?: number;
  gems?: readonly Gem[];
}): Pair[] {
  const part = GetLB('zhuangbei_cp').find(item.dwBaseID)?.index;
  const levels = GetLB('baseinten_cp').find(part ?? -1);
  const spent = (item.level && levels?.[item.level]?.backItem) || '';
  const gems = (item.gems ?? []).filter(({ gemitemid }) => gemitemid > 0);
  return [
    ...pairsOf(spent),
    ...gems.flatMap((gem) => [[gem.gemitemid, 1], ...refineRefund(gem)]),
  ] as Pair[];
}

/** Yield of gems that are taken apart, merged by item. Refining costs are refunded. */
export function refundOfGems(gems: readonly Gem[]): Pair[] {
  return summed(
    gems.flatMap((gem) => [...priceOf(CmnTable.GetItemLB(gem.gemitemid)!), ...refineRefund(gem)]),
  );
}
