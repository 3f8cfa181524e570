/** Checks which gems can be improved or should be worn. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { canFeed, costOf, type GemRow, gemRowOf, refineCost, worthOf } from '#logic/entity/gems';
import type { OnlyId } from '#logic/net/onlyId';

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

/** Ids of the gems that these pieces should hold, without using one twice. */
export function gemsWantedBy(pieces: readonly EntityItem[]): ReadonlySet<OnlyId> {
  const wanted = new Set<OnlyId>();
  const bag = GlobalRef.s_GemMgr.GetGemBag().sort((a, b) => b.lev - a.lev);
  for (const piece of pieces) {
    const { inlayGem, index = 0 } = piece.equipInfo ?? {};
    const level = GlobalRef.s_GemMgr.gemIn(piece)?.lev ?? 0;
    const better = bag.find(
      ({ tpl, lev, i64Id }) => tpl.pos?.includes(index) && lev > level && !wanted.has(i64Id),
    );
    if (inlayGem && better) wanted.add(better.i64Id);
  }
  return wanted;
}
