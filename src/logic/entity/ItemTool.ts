/** Creates items for icon lists from rewards and costs in tables and messages. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { stBaseItemInfo } from '#netData';
import { type Goods, pairsOf } from '#utils/pairs';
import { serverNow } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import type { IdCount } from '../tables/IdCount';
import { EntityItem } from './EntityItem';
import { type ItemData, ItemUtils } from './ItemUtils';
import { makeEach } from './makeEach';

type Filled = EntityItem & ItemData;

export class ItemTool {
  /**
   * Parses "1001_5|2003_1" for windows that send an item's place in the list. All others use
   * `thingsOf`, which skips unknown items instead of throwing.
   */
  static Parse2Itm(text: string, outer = '|', inner = '_'): Filled[] {
    const pairs = StrUtils.GetNumArrParm2(text, outer, inner).filter(([id]) => id);
    return pairs.map(([id, count]) => makeItem(id, count));
  }

  /** Parses "1001_5". */
  static splitAsItem(text: string, inner = '_'): Filled {
    const [id, count] = StrUtils.GetNumArr(text, inner);
    return makeItem(id, count);
  }

  /** Creates the item of a pair from a table. */
  static splitFromIdCount({ id, cnt }: IdCount): Filled {
    return makeItem(id, cnt);
  }
  /** Items from the answer to a request, for popups. */
  static querySrvItems(items: readonly stBaseItemInfo[]): Filled[] {
    return thingsOf(items);
  }
  /** Items from any other message. */
  static srv2Client(items: readonly stBaseItemInfo[]): Filled[] {
    return thingsOf(items);
  }

  /** Adds items to a list, merging counts of equal ones. */
  static updateItemArray(list: EntityItem[], additions: readonly EntityItem[]) {
    for (const { dwBaseId, dwCount } of additions) {
      const same = list.find((item) => item.dwBaseId === dwBaseId);
      if (same) same.dwCount += dwCount;
      else list.push(makeItem(dwBaseId, dwCount));
    }
  }

  /** Returns the ways to obtain an item. */
  static getAccessList(item: { baseInfo?: Row<'wuping_cp_utf8'> | undefined }): Row<'tujing_cp'>[] {
    const ids = item.baseInfo?.getWay ?? '';
    if (StrUtils.isEmpty(ids)) return [];
    const ways = ids.split('_').map((id) => GetLB('tujing_cp').find(id));
    return ways.filter((way) => way !== undefined);
  }

  /** Whether it hasn't expired. */
  static available({ endtime = 0 }: { endtime?: number }): boolean {
    return !endtime || endtime * 1000 > serverNow();
  }
}

/**
 * Returns the items to display for costs or rewards in any format: text of a cell, a parsed field,
 * a list from a message, pairs. Skips items that this client doesn't know yet.
 */
export function thingsOf(goods: Goods): Filled[] {
  const all = pairsOf(goods).filter(([id]) => id);
  return makeEach(all, ([id, count]) => makeItem(id, count));
}

/**
 * Creates an item with its table data; resources get the item that represents them. Throws if there
 * is no such item.
 */
export function makeItem(id: number, count = 1): Filled {
  return ItemUtils.GetItemData(new EntityItem(ResTypeEm.GetResItemID(id), count));
}
