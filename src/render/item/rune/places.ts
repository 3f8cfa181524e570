/** A hero's two amulet slots: what he can wear, and whether something better is available. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { canWear } from '#logic/entity/amulets';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { SkyBook } from '#logic/entity/SkyBook';

export const PLACES = [0, 1] as const;

export function wornAt({ rune }: EntityCard, place: number): SkyBook | undefined {
  return rune.find(({ pos }) => pos === place);
}

/** Ids of the amulets that these heroes should put on, without using one twice. */
export function amuletsWantedBy(heroes: readonly EntityCard[]): ReadonlySet<number> {
  const wanted = new Set<number>();
  const bag = [...GlobalRef.s_BookMgr.runeBag].sort((a, b) => b.tpl!.quality - a.tpl!.quality);
  for (const hero of heroes) {
    for (const place of PLACES) {
      const worn = wornAt(hero, place)?.tpl?.quality ?? -1;
      const better = bag.find(
        ({ onlyid, tpl }) => tpl!.quality > worn && tpl!.limit <= hero.Star && !wanted.has(onlyid),
      );
      if (better && canWear(hero, place)) wanted.add(better.onlyid);
    }
  }
  return wanted;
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
