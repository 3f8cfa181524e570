/** What the forge can do right now with what heroes wear. */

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

/** The heroes who fight first. */
export function lineUp(): EntityCard[] {
  return CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
}

/** What a hero wears in the places that all have; nothing in an empty one. */
export function wornBy(hero: number): (EntityItem | undefined)[] {
  return SLOTS.map((slot) => GlobalRef.s_CEquipMgr.getEquip(hero, slot));
}

// ---- strengthening ---------------------------------------------------------------------------------

/** The server is too young for its next level. */
export function isHeld({ swlev }: EntityItem): boolean {
  return isHeldBack(swlev, GlobalData.data.SvrOpenDay);
}

export function hasNextLevel({ equipInfo, swlev }: EntityItem): boolean {
  return !!stepsOf(equipInfo?.index ?? -1)?.[swlev + 1];
}

/** The next level can be had right now. */
export function mayRise(piece: EntityItem): boolean {
  return canStrengthen(piece) && !isHeld(piece);
}

/** There is enough even for the level after the next, so that what is spent is not missed at once. */
export function isWaiting(piece: EntityItem): boolean {
  const after = stepsOf(piece.equipInfo?.index ?? -1)?.[piece.swlev + 1];
  const hasBoth = !!after?.consumeProp && !!after.consumeRes;
  return hasBoth && canPay(after) && mayRise(piece);
}

// ---- divine weapons --------------------------------------------------------------------------------

const inBag = () => [...GlobalData.data.GetBag.items.values()];

export function canInfuse({ dwBaseId, nparm }: EntityItem): boolean {
  if (!divineRow(dwBaseId) || isFull(dwBaseId, nparm)) return false;
  return inBag().some((item) => nourishment(dwBaseId, item.dwBaseId) > 0);
}

export function canBreakThrough({ dwBaseId, nparm }: EntityItem): boolean {
  const needed = othersNeeded(dwBaseId);
  return needed > 0 && isFull(dwBaseId, nparm) && materialFor(dwBaseId).length >= needed;
}

/** The divine weapons in the bag that its breakthrough could take. */
export function materialFor(weapon: number): EntityItem[] {
  return inBag().filter(({ dwBaseId }) => servesBreakthrough(weapon, dwBaseId));
}
