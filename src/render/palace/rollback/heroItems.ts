/** Shows refunded heroes and goods as items in lists. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import type { ItemData } from '#logic/entity/ItemUtils';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';

/** A hero item whose row is used for heroes without their own item. */
const ANY_HERO = 411001;

export type Shown = EntityItem & ItemData;

/** Creates a list item for an item id, a resource or a hero template. */
export function asItem(id: number, count: number): Shown {
  const hero = GetLB('cards_cp').find(id);
  if (hero) return heroAsItem(id, count);
  return makeItem(id, count);
}

export function heroAsItem(template: number, count = 1): Shown {
  const { name, quality, icon, fakecamp: fakeCamp } = GetLB('cards_cp').getDetail(template)!;
  const id = Number(CardUtils.getCardItem(template)) || ANY_HERO;
  const item = makeItem(id, count);
  item.baseInfo = item.templateInfo = {
    ...CmnTable.GetItemLB(id)!,
    cardID: template,
    quality,
    name,
    icon: icon.replace('.png', ''),
    fakeCamp,
  };
  return item;
}
