/** What the forge can do with worn equipment right now. */

import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import {
  divineRow,
  isFull,
  nourishment,
  othersNeeded,
  servesBreakthrough,
} from '#logic/entity/divineWeapons';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { isHeldBack, stepsOf } from '#logic/entity/strengthening';
import { canPay, canStrengthen, SLOTS } from '../item/MgrHeroEquip';

/** Heroes of the main line-up, with own heroes in place of lent ones. */
export function lineUp(): EntityCard[] {
  return CardUtils.getOwnLineUp(CardFormatDefine.CardFormatDefine_Normal);
}

/** A hero's equipment in the four basic slots; undefined for empty ones. */
export function wornBy(hero: number): (EntityItem | undefined)[] {
  return SLOTS.map((slot) => GlobalRef.s_CEquipMgr.getEquip(hero, slot));
}

// ---- strengthening ------------------------------------------------------------------------------

/** Whether the next level is locked until the server is older. */
export function isHeld({ swlev }: EntityItem): boolean {
  return isHeldBack(swlev, GlobalData.data.SvrOpenDay);
}

export function hasNextLevel({ equipInfo, swlev }: EntityItem): boolean {
  return !!stepsOf(equipInfo?.index ?? -1)?.[swlev + 1];
}

/** Whether the next level is available and affordable. */
export function mayRise(piece: EntityItem): boolean {
  return canStrengthen(piece) && !isHeld(piece);
}

/**
 * Whether even two levels are affordable, so that a red dot doesn't exhaust the player's resources.
 */
export function isWaiting(piece: EntityItem): boolean {
  const after = stepsOf(piece.equipInfo?.index ?? -1)?.[piece.swlev + 1];
  const hasBoth = !!after?.consumeProp && !!after.consumeRes;
  return hasBoth && canPay(after) && mayRise(piece);
}

// ---- divine weapons -----------------------------------------------------------------------------

const inBag = () => [...GlobalData.data.GetBag.items.values()];

export function canInfuse({ dwBaseId, nparm }: EntityItem): boolean {
  if (!divineRow(dwBaseId) || isFull(dwBaseId, nparm)) return false;
  return inBag().some((item) => nourishment(dwBaseId, item.dwBaseId) > 0);
}

export function canBreakThrough({ dwBaseId, nparm }: EntityItem): boolean {
  const needed = othersNeeded(dwBaseId);
  return needed > 0 && isFull(dwBaseId, nparm) && materialFor(dwBaseId).length >= needed;
}

/** Divine weapons in the bag that can be used for a breakthrough. */
export function materialFor(weapon: number): EntityItem[] {
  return inBag().filter(({ dwBaseId }) => servesBreakthrough(weapon, dwBaseId));
}
