/** How much the player has of a resource or an item, by any number that tables have for it. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { type Goods, pairsOf } from '#utils/pairs';
import type { EntityItem } from '../entity/EntityItem';
import { wornEquipment } from '../entity/wornEquipment';
import type { OnlyId } from '../net/onlyId';
import { isResource, resourceOf } from '../tables/isResource';
import { GlobalData } from './GlobalData';

export function owned(id: number): number {
  const resource = isResource(id) ? id : resourceOf(id)?.id;
  return resource ? ResTypeEm.GetOwnResNum(resource) : GlobalData.data.GetBag.GetItemCnt(id);
}

/** Whether he has all that something costs. */
export const ownsAll = (goods: Goods): boolean =>
  pairsOf(goods).every(([id, count]) => !id || owned(id) >= count);

/** A thing of his own as the server last told of it, whether somebody wears it or it lies in the bag. */
export const itemNow = (id: OnlyId): EntityItem | undefined =>
  wornEquipment.pieces.get(id) ?? GlobalData.data.GetBag.items.get(id);
