/** Writes what is done to amulets costs: an item, and a resource. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalData } from '#logic/data/GlobalData';
import { pairIn } from '#logic/entity/amulets';
import type { CostHtml } from '../../runtime/runtime/CostHtml';

const LAST_RESOURCE = 100;

/** "390051_2" or "1_20000", as tables have them; nothing hides the line. */
export function showCost(line: CostHtml, cell: readonly string[] | string): boolean {
  const [id, price] = pairIn(cell) ?? [];
  line.visible = !!id;
  if (!id) return true;
  const isResource = id <= LAST_RESOURCE;
  const have = isResource ? ResTypeEm.GetOwnResNum(id) : GlobalData.data.GetBag.GetItemCnt(id);
  if (isResource) line.Icon!.coinType = id;
  else line.Icon!.itemID = id;
  line.setCost(have, price!);
  return have >= price!;
}
