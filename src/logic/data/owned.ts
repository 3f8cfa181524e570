/** How much the player has of a resource or an item, by the number that tables have for it. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { type Goods, pairsOf } from '#utils/pairs';
import { isResource } from '../tables/isResource';
import { GlobalData } from './GlobalData';

export const owned = (id: number): number =>
  isResource(id) ? ResTypeEm.GetOwnResNum(id) : GlobalData.data.GetBag.GetItemCnt(id);

/** Whether he has all that something costs. */
export const ownsAll = (goods: Goods): boolean =>
  pairsOf(goods).every(([id, count]) => !id || owned(id) >= count);
