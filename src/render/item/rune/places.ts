/** A hero's two amulet slots: what he can wear, and whether something better is available. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { canWear } from '#logic/entity/amulets';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { SkyBook } from '#logic/entity/SkyBook';

export const PLACES = [0, 1] as const;

export function wornAt({ rune }: EntityCard, place: number): SkyBook | undefined {
  return rune.find(({ pos }) => pos === place);
}

/** An empty slot counts for any amulet, even one the hero can't wear yet. */
export function isWaitingAt(hero: EntityCard, place: number): boolean {
  const bag = GlobalRef.s_BookMgr.runeBag;
  if (!hero.OId || hero.isTryUse || !bag.length || !canWear(hero, place)) return false;
  const worn = wornAt(hero, place);
  if (!worn) return true;
  const { quality } = worn.tpl!;
  return bag.some(({ tpl }) => tpl!.limit <= hero.Star && tpl!.quality > quality);
}
