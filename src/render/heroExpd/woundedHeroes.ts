/**
 * Heroes of modes in which wounds carry over: copies of own heroes, and hired ones. Own heroes that
 * were given up meanwhile are omitted.
 */

import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import type { stHerosimpleInfo, stSyncHeroList } from '#netData';

export function woundedHeroes(list: stSyncHeroList | undefined): EntityCard[] {
  return list ? [...list.myHeros.flatMap(ownHero), ...hiredHeroes(list)] : [];
}

const hiredHeroes = ({ hireHrros }: stSyncHeroList): EntityCard[] =>
  hireHrros.map((info) => {
    const hero = new EntityCard(info.hero!);
    hero.ext = info;
    hero.CP2 = info.hireScoreVal;
    return hero;
  });

function ownHero(info: stHerosimpleInfo): EntityCard[] {
  const known = CardUtils.getCard(info.hero!.cardonlyid);
  if (!known) return [];
  const hero = new EntityCard(known.Data, known.Tpl);
  hero.isOwn = true;
  hero.m_ShiZhuang = known.m_ShiZhuang;
  hero.ext = info;
  return [hero];
}

/** Remaining life as a share. */
export const lifeOf = ({ ext }: EntityCard): number =>
  ext?.hpMax ? Math.min(1, (ext.hpnow ?? 0) / ext.hpMax) : 1;

/** Sorts by wounds, heaviest first, then by power. */
export const byWounds = (heroes: readonly EntityCard[]): EntityCard[] =>
  [...heroes].sort((one, other) => lifeOf(one) - lifeOf(other) || other.CP2 - one.CP2);
