/** Whether the player can afford to improve a gem. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { canFeed, costOf, type GemRow, gemRowOf, refineCost, worthOf } from '#logic/entity/gems';

/** Only for higher gems: lower ones can be combined in the bag, which then offers a better one. */
export function canRaise(row: GemRow): boolean {
  const { canUp, canCom, needCount, upSrcCost, upItemCost } = row;
  if (!canUp || canCom) return false;
  const material = GlobalRef.s_GemMgr.GetGemBag().filter((gem) => canFeed(gem, row));
  const worth = material.reduce((sum, { gemitemid }) => sum + worthOf(gemRowOf(gemitemid)!.lev), 0);
  return worth >= needCount && ownsAll([...costOf(upSrcCost), ...costOf(upItemCost)]);
}

export function canRefine(row: GemRow, level: number): boolean {
  const cost = refineCost(row, level);
  return cost.length > 0 && ownsAll(cost);
}
