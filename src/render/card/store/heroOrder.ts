/** In which order the player's heroes are listed, and how panels go through that list. */

import { CardFormatDefine } from '#enmu/card';
import { assists } from '#logic/entity/assists';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';

/** Up to so many stars heroes are material. */
const MATERIAL_STARS = 3;

/** What heroes are compared by, the most important first; the higher value stands before the lower one. */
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
  ranked.sort((one, other) => {
    const at = one.values.findIndex((value, rank) => value !== other.values[rank]);
    if (at >= 0) return other.values[at]! - one.values[at]!;
    // The score takes long to work out, and rarely decides.
    return other.hero.CP2 - one.hero.CP2 || one.hero.ECardID - other.hero.ECardID;
  });
  ranked.forEach(({ hero }, at) => {
    heroes[at] = hero;
  });
}

/** Gives each hero his neighbours in the list. Deputies are passed over, and heroes who are material end it. */
export function linkHeroes(heroes: readonly EntityCard[]) {
  let before: EntityCard | undefined;
  for (const hero of heroes) {
    if (isDeputy(hero)) continue;
    hero.Left = before;
    before = hero;
  }
  let after: EntityCard | undefined;
  for (let at = heroes.length - 1; at >= 0; at--) {
    const hero = heroes[at]!;
    if (isDeputy(hero)) continue;
    const next = heroes[at + 1];
    hero.Right = next && !isMaterial(next) ? after : undefined;
    after = hero;
  }
}

/** Whether a hero serves another one. */
export function isDeputy(hero: EntityCard): boolean {
  return CardUtils.checkGray(hero);
}

/** Whether a hero is only there to be used up; such heroes have no panel. */
export function isMaterial({ Star }: EntityCard): boolean {
  return Star <= MATERIAL_STARS;
}
