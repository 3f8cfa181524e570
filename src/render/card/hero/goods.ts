/** Items and resources that the development of heroes costs. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalData } from '#logic/data/GlobalData';
import type { GoodsCost } from '#logic/entity/starRules';
import { StrUtils } from '#utils/StrUtils';

const ENOUGH = '#5c3b38';
const SHORT = '#cb192b';

interface Costs {
  items: readonly GoodsCost[];
  resources: readonly GoodsCost[];
}

export function hasGoods({ items, resources }: Costs): boolean {
  return (
    items.every(({ id, count }) => itemsOwned(id) >= count) &&
    resources.every(({ id, count }) => ResTypeEm.GetOwnResNum(id) >= count)
  );
}

export function itemsOwned(id: number): number {
  return GlobalData.data.GetBag.GetItemCnt(id);
}

/** Data for a list of `GoodsCell`. */
export function goodsCells({ items, resources }: Costs) {
  return [
    ...items.map(({ id, count }) => cell(id, itemsOwned(id), count)),
    ...resources.map(({ id, count }) =>
      cell(ResTypeEm.GetResItemID(id), ResTypeEm.GetOwnResNum(id), count),
    ),
  ];
}

function cell(itemID: number, have: number, need: number) {
  const text = `${StrUtils.ShowCoinStr(have)}/${StrUtils.ShowCoinStr(need)}`;
  return { imgIcon: { itemID }, labCnt: { text, color: have < need ? SHORT : ENOUGH } };
}
