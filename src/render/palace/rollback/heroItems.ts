/** Heroes and goods that come back, as items that lists can show. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import type { ItemData } from '#logic/entity/ItemUtils';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';

/** Any item that brings a hero; those who have none of their own borrow its row. */
const ANY_HERO = 411001;

export type Shown = EntityItem & ItemData;

/** An item, a resource or, by his template, a hero. */
export function asItem(id: number, count: number): Shown {
  const hero = GetLB('cards_cp').find(id);
  if (hero) return heroAsItem(id, count);
  return makeItem(id, count);
}

export function heroAsItem(template: number, count = 1): Shown {
  const { name, quality } = GetLB('cards_cp').getDetail(template)!;
  const id = Number(CardUtils.getCardItem(template)) || ANY_HERO;
  const item = makeItem(id, count);
  item.baseInfo = item.templateInfo = {
    ...CmnTable.GetItemLB(id)!,
    cardID: template,
    quality,
    name,
  };
  return item;
}
