/**
 * Heroes as a mode knows them in which wounds stay: one's own, apart from those of all other screens, and hired ones. Who
 * was given up since isn't among them.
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

/** What he has left of his life, as a share. */
export const lifeOf = ({ ext }: EntityCard): number =>
  ext?.hpMax ? Math.min(1, (ext.hpnow ?? 0) / ext.hpMax) : 1;

/** Those first who have lost most; who stands in the line-up before others. */
export const byWounds = (heroes: readonly EntityCard[]): EntityCard[] =>
  [...heroes].sort((one, other) => lifeOf(one) - lifeOf(other) || other.CP2 - one.CP2);
