/** Items and resources that improving heroes costs. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { owned } from '#logic/data/owned';
import type { GoodsCost } from '#logic/entity/starRules';
import { StrUtils } from '#utils/StrUtils';

const ENOUGH = '#5c3b38';
const SHORT = '#cb192b';

/** Data for a list of `GoodsCell`. */
export const goodsCells = (costs: readonly GoodsCost[]) =>
  costs.map(({ id, count }) => cell(ResTypeEm.GetResItemID(id), owned(id), count));

function cell(itemID: number, have: number, need: number) {
  const text = `${StrUtils.ShowCoinStr(have)}/${StrUtils.ShowCoinStr(need)}`;
  return { imgIcon: { itemID }, labCnt: { text, color: have < need ? SHORT : ENOUGH } };
}
