/** How much the player has of a resource or an item, by any number that tables have for it. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { type Goods, pairsOf } from '#utils/pairs';
import { isResource, resourceOf } from '../tables/isResource';
import { GlobalData } from './GlobalData';

export function owned(id: number): number {
  const resource = isResource(id) ? id : resourceOf(id)?.id;
  return resource ? ResTypeEm.GetOwnResNum(resource) : GlobalData.data.GetBag.GetItemCnt(id);
}

/** Whether he has all that something costs. */
export const ownsAll = (goods: Goods): boolean =>
  pairsOf(goods).every(([id, count]) => !id || owned(id) >= count);
