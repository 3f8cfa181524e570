/** Returns the owned amount of a resource or an item, by any number that tables use for it. */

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

/** Whether the player can afford a price. */
export const ownsAll = (goods: Goods): boolean =>
  pairsOf(goods).every(([id, count]) => !id || owned(id) >= count);

/** The current state of an item, whether it is worn or in the bag. */
export const itemNow = (id: OnlyId): EntityItem | undefined =>
  wornEquipment.pieces.get(id) ?? GlobalData.data.GetBag.items.get(id);
