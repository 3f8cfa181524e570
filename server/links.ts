/** The link between one of the most gifted heroes and a partner, whose stars and grade he has as long as it holds. */

import { SUPERB } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import type { Hero } from './features/heroes';

const FAMILY = 100;
const STARS_AT_BIRTH = 5;

const familyOf = ({ cardid }: Hero) => Math.floor(cardid / FAMILY);
const rowOf = ({ cardid }: Hero) => GetLB('cards_cp').getDetail(cardid)!;

export const isSuperb = (hero: Hero) => rowOf(hero).zizhi >= SUPERB;

/** The same hero with other stars, if there is one. */
export function withStars(hero: Hero, stars: number): number | undefined {
  const id = familyOf(hero) * FAMILY + stars;
  return GetLB('cards_cp').find(id) && id;
}

/** Linked heroes rise with their partners, and are what they were when the link is broken. */
export function followPartners(all: readonly Hero[]) {
  for (const hero of all) {
    if (!hero.nLinkOid || !isSuperb(hero)) continue;
    const partner = all.find(({ cardonlyid }) => cardonlyid === hero.nLinkOid);
    if (!partner) continue;
    hero.cardid = withStars(hero, rowOf(partner).star) ?? hero.cardid;
    hero.insqua = partner.insqua;
  }
}

export function join(hero: Hero, partner: Hero) {
  hero.nLinkOid = partner.cardonlyid;
  partner.nLinkOid = hero.cardonlyid;
}
export function part(hero: Hero, partner: Hero) {
  hero.nLinkOid = partner.nLinkOid = 0;
  hero.cardid = withStars(hero, STARS_AT_BIRTH) ?? hero.cardid;
  hero.insqua = 0;
}
