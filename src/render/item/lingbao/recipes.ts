/** Treasure recipes and their available material. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';

type Recipe = Row<'itemmerage_cp'>;

/** Type of recipes in the table. */
const TREASURES = 3;
/** Maximum number of materials in a cell. */
const MOST_MATERIAL = 4;

export function treasureRecipes(): Recipe[] {
  return GetLB('itemmerage_cp').where({ panelType: TREASURES });
}

export function materialOf({ cost }: Recipe): { item: EntityItem; isMet: boolean }[] {
  return IntPair.parseToArray(cost)
    .slice(0, MOST_MATERIAL)
    .map(({ type, value }) => ({
      item: makeItem(type, value),
      isMet: GlobalData.data.GetBag.GetItemCnt(type) >= value,
    }));
}

export const canMake = (recipe: Recipe) => materialOf(recipe).every(({ isMet }) => isMet);
