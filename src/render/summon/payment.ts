/** The currency for a number of summons: an item or, if there are too few, a resource. */

import { owned } from '#logic/data/owned';
import { costIn, itemCost, priceOf, resourceCost, type SummonKind } from '#logic/entity/summons';

export function payment(kind: SummonKind, count: number) {
  const rarer = costIn(kind.itemCost2);
  const item = rarer && owned(rarer.id) >= rarer.count * count ? rarer : itemCost(kind);
  const resource = resourceCost(kind);
  const isItem = !!item && (owned(item.id) >= item.count * count || !resource);
  const { id } = (isItem ? item : resource) ?? { id: 0 };
  const need = isItem ? item.count * count : priceOf(kind, count);
  return { isItem, id, need, have: owned(id) };
}
