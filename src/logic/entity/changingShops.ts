/** Shops whose slots the server refills from packs of goods, with their current content. */

import type { Takes } from '#frame/Notice';
import type { pbSingleSpecialShop, pbSpecialShopOperateRet, pbSyncSpecialShop } from '#netData';
import { AHEAD, MONDAY } from '#utils/calendar';
import { DAY } from '#utils/seconds';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type ShopRow = Row<'randomshop_cp'>;

const ALL = -1;

class ChangingShops {
  private all = new Map<number, pbSingleSpecialShop>();

  takes(): Takes {
    return { '2.51': this.filled, '2.53': this.answered };
  }
  private filled({ shoptype, shopinfos }: pbSyncSpecialShop) {
    if (shoptype === ALL) this.all.clear();
    for (const shop of shopinfos) this.all.set(shop.shoptype, shop);
  }
  private answered({ shoptype, index, itemupdate }: pbSpecialShopOperateRet) {
    const shop = this.all.get(shoptype);
    if (shop && itemupdate) shop.items[index] = itemupdate;
  }

  of(type: number): pbSingleSpecialShop | undefined {
    return this.all.get(type);
  }
}

export const changingShops = new ChangingShops();

/** The row of a shop, or undefined if the level is too low for it. */
export const openShop = (type: number, level: number): ShopRow | undefined =>
  openShops(level).find((row) => row.type === type);

export const openShops = (level: number): ShopRow[] =>
  CmnTable.GetLBList('randomshop_cp').filter(({ dwOpenLev }) => !(dwOpenLev > level));

/** Bits for the refill interval of a shop, with its length in seconds. Weeks begin on Monday. */
const PERIODS = [
  { bit: 1, length: DAY, offset: 0 },
  { bit: 8, length: 7 * DAY, offset: MONDAY * DAY },
  { bit: 16, length: 30 * DAY, offset: 0 },
];
/** The shortest interval counts; undefined for shops without refills. */
export const periodOf = (resetType: number) => PERIODS.find(({ bit }) => resetType & bit);

/** Seconds until the next refill; undefined for shops without refills. */
export function untilFilled(resetType: number, now: number): number | undefined {
  const period = periodOf(resetType);
  return period && period.length - ((now + AHEAD + period.offset) % period.length);
}

/** Whether a shop last filled at `filled` is due for a refill. */
export const isDue = (resetType: number, filled: number, now: number) =>
  now - filled >= (untilFilled(resetType, filled) ?? Number.POSITIVE_INFINITY);

/** Parses the goods that a pack may offer in a slot: `item_count_limit_price`, joined by "|". */
export const waresIn = (pack: Pick<Row<'shoppack_cp'>, 'items'> | undefined) =>
  (pack?.items.split('|') ?? []).map((one) => {
    const [item = 0, count = 0, limit = 0, price = 0] = one.split('_').map(Number);
    return { item, count, limit, price };
  });

/** Undefined if an update has removed the pack. Slots filled before still name it. */
export const packOf = (id: number): Row<'shoppack_cp'> | undefined =>
  GetLB('shoppack_cp').where({ packID: id })[0];
