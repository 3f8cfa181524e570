/** How much of a recipe can be composed now. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { isPlain, type Recipe } from '#logic/entity/recipes';

/** Number of copies without improvements. */
export function copiesOf(id: number): number {
  const plain = (item: EntityItem) => item.dwBaseId === id && isPlain(item);
  const copies = [...GlobalData.data.GetBag.items.values()].filter(plain);
  return copies.reduce((sum, { dwCount }) => sum + dwCount, 0);
}

export function canCompose({ source, count, gold }: Recipe): boolean {
  return copiesOf(source) >= count && GlobalData.data.CoinRes.Gold >= gold;
}
