/** Sort order of the player's heroes, and their neighbours in panels. */

import { CardFormatDefine } from '#enmu/card';
import { assists } from '#logic/entity/assists';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';

/** Heroes with at most this many stars are only material. */
const MAX_MATERIAL_STARS = 3;

/** Sort criteria by priority, each in descending order. */
const ranks: readonly ((hero: EntityCard) => number | boolean)[] = [
  (hero) => hero.isLeader(),
  ({ isTryUse }) => isTryUse,
  ({ OId, Camp }) =>
    !assists(Camp) && CardUtils.IsInFormation(OId, CardFormatDefine.CardFormatDefine_Normal),
  ({ glory }) => !!glory?.itemid,
  ({ OId }) => lineUps.isAssist(OId),
  isDeputy,
  ({ XingLev }) => XingLev,
  ({ Lev }) => Lev,
  ({ strength }) => strength,
  ({ FakeCamp }) => -FakeCamp,
];

/** Sorts a list in place. */
export function sortHeroes(heroes: EntityCard[]) {
  const ranked = heroes.map((hero) => ({ hero, values: ranks.map((rank) => Number(rank(hero))) }));
  ranked.sort((a, b) => {
    const at = a.values.findIndex((value, rank) => value !== b.values[rank]);
    if (at >= 0) return b.values[at]! - a.values[at]!;
    // The score is expensive to calculate and rarely needed.
    return b.hero.CP2 - a.hero.CP2 || a.hero.ECardID - b.hero.ECardID;
  });
  ranked.forEach(({ hero }, at) => {
    heroes[at] = hero;
  });
}

/**
 * Links each hero to its neighbours in the list. Skips deputies, and ends before heroes that are
 * only material.
 */
export function linkHeroes(heroes: readonly EntityCard[]) {
  let before: EntityCard | undefined;
  for (const hero of heroes) {
    if (isDeputy(hero)) continue;
    hero.Left = before;
    before = hero;
  }
  let after: EntityCard | undefined;
  for (let i = heroes.length - 1; i >= 0; i--) {
    const hero = heroes[i]!;
    if (isDeputy(hero)) continue;
    const next = heroes[i + 1];
    hero.Right = next && !isMaterial(next) ? after : undefined;
    after = hero;
  }
}

/** Whether a hero is a deputy of another one. */
export function isDeputy(hero: EntityCard): boolean {
  return CardUtils.checkGray(hero);
}

/** Whether a hero is only there to be used up. Such heroes have no panel. */
export function isMaterial({ Star }: EntityCard): boolean {
  return Star <= MAX_MATERIAL_STARS;
}
