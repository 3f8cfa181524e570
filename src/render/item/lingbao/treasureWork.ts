/** Wearers, possible actions and scores of treasures. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { costOfStep, ownTreasure, treasureScore, treasureSteps } from '#logic/entity/treasures';
import { heroAtHand } from '../heroAtHand';

/** Data of a treasure that may not exist yet. */
export interface ShownTreasure {
  dwBaseId: number;
  param1?: number;
}

export function wearerOf(treasure: Partial<EntityItem>): EntityCard | undefined {
  const id = GlobalRef.s_CEquipMgr.GetOidByEquip(treasure.i64Id ?? 0);
  return id > 0 ? CardUtils.getCard(id) : undefined;
}

/** The treasure a hero can activate, in its initial state. */
export function ownOf({ Sign }: EntityCard): EntityItem | undefined {
  const row = ownTreasure(Sign);
  return row && makeItem(row.id);
}

/** Whether it can be activated or, with `next`, upgraded now by its wearer or the current hero. */
export function canUp(
  treasure: ShownTreasure & Partial<EntityItem>,
  next = false,
  hero = wearerOf(treasure) ?? heroAtHand(),
): boolean {
  const step = treasureSteps(treasure.dwBaseId)[(treasure.param1 ?? 0) + (next ? 1 : 0)];
  if (!step) return false;
  return !!hero && hero.Star >= step.needStar && ownsAll(costOfStep(step));
}

/** Its score for the wearer or the current hero. */
export function scoreOf(
  treasure: ShownTreasure & Partial<EntityItem>,
  hero = (wearerOf(treasure) ?? heroAtHand())?.Tpl,
): number {
  return treasureScore(treasure.dwBaseId, treasure.param1, hero);
}
