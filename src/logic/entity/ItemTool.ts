/** Makes items for icon lists: out of the rewards and costs in tables, and out of what the server says was gained. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { type Goods, pairsOf } from '#utils/pairs';
import { serverNow } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { EntityItem } from './EntityItem';
import { type ItemData, ItemUtils } from './ItemUtils';
import { makeEach } from './makeEach';

type Filled = EntityItem & ItemData;

export class ItemTool {
  /** The items of "1001_5|2003_1"; none of "0". */
  static Parse2Itm(text: string, outer = '|', inner = '_'): Filled[] {
    const pairs = StrUtils.GetNumArrParm2(text, outer, inner).filter(([id]) => id);
    return pairs.map(([id, count]) => makeItem(id, count));
  }

  /** The one item of "1001_5". */
  static splitAsItem(text: string, inner = '_'): Filled {
    const [id, count] = StrUtils.GetNumArr(text, inner);
    return makeItem(id, count);
  }

  /** Adds items to a list, in which each stands once. */
  static updateItemArray(list: EntityItem[], additions: readonly EntityItem[]) {
    for (const { dwBaseId, dwCount } of additions) {
      const same = list.find((item) => item.dwBaseId === dwBaseId);
      if (same) same.dwCount += dwCount;
      else list.push(makeItem(dwBaseId, dwCount));
    }
  }

  /** The ways to get an item. */
  static getAccessList(item: { baseInfo?: Row<'wuping_cp_utf8'> | undefined }): Row<'tujing_cp'>[] {
    const ids = item.baseInfo?.getWay ?? '';
    if (StrUtils.isEmpty(ids)) return [];
    const ways = ids.split('_').map((id) => GetLB('tujing_cp').find(id));
    return ways.filter((way) => way !== undefined);
  }

  /** It hasn't expired. */
  static available({ endtime = 0 }: { endtime?: number }): boolean {
    return !endtime || endtime * 1000 > serverNow();
  }
}

/**
 * The things to be shown for costs and rewards, however they are written: a cell's text, what any field makes of it, a
 * message's list, pairs. What this client doesn't know yet is left out.
 */
export function thingsOf(goods: Goods): Filled[] {
  const all = pairsOf(goods).filter(([id]) => id);
  return makeEach(all, ([id, count]) => makeItem(id, count));
}

/** An item, or what stands for a resource, with all that the tables say of it. Throws when there is no such item. */
export function makeItem(id: number, count = 1): Filled {
  return ItemUtils.GetItemData(new EntityItem(ResTypeEm.GetResItemID(id), count));
}
