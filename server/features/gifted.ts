/**
 * Special abilities of the most gifted heroes. They break their limits by consuming copies of
 * themselves, and link to a partner to share that hero's stars and grade.
 */

import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { costOf, limitOf } from '#logic/entity/limits';
import { SUPERB } from '#logic/entity/starRules';
import { pricesOf, talentOf } from '#logic/entity/talents';
import { GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../deeds';
import { type Feature, type Player, type Result, refuse } from '../feature';
import { handOver, take } from '../goods';
import { type Codes, takeMaterial } from '../material';
import { FAMILY, familyOf, type Hero, heroes, heroOf, starsOf, templateOf } from '../player/heroes';
import { lineUpsWith } from '../player/lineUps';

const STARS_AT_BIRTH = 5;

const DONE = 0;
const NO_SUCH_WORK = 1;
const NO_SUCH_HERO = 2;
const IS_ORDINARY = 3;
const PARTNER_IS_GIFTED = 4;
const IS_LINKED = 5;
const HAS_NO_PARTNER = 6;
const IN_ONE_LINE_UP = 7;
const NO_SUCH_STARS = 8;
const NO_NEXT_LEVEL = 9;
/**
 * Shares its number with LACKS_HEROES. The request tells them apart: linking and unlinking cost
 * goods, breaking limits costs heroes.
 */
const TOO_EXPENSIVE = 10;
const LACKS_HEROES = 10;
const HAS_DEPUTIES = 11;
const CANNOT_BE_GIVEN = 33;
const inUse: Codes = {
  missing: NO_SUCH_HERO,
  leads: 30,
  fights: 22,
  locked: 21,
  inUse: CANNOT_BE_GIVEN,
};

const isSuperb = (hero: Hero) => templateOf(hero).zizhi >= SUPERB;

/** Template of the same hero with other stars, if it exists. */
function withStars(hero: Hero, stars: number): number | undefined {
  // A template ID consists of the hero's family and the number of stars, so changing the stars
  // means changing the cardid.
  const id = familyOf(hero) * FAMILY + stars;
  return GetLB('cards_cp').find(id) && id;
}

/** Linked heroes adopt the stars and grade of their partners. */
function copyPartners(player: Player) {
  const { all } = heroes(player);
  for (const hero of all) {
    // Both sides of a link carry nLinkOid, but link admits just one superb hero. This test
    // therefore makes stars and grade flow from the ordinary partner to the superb hero and not
    // back.
    if (!hero.nLinkOid || !isSuperb(hero)) continue;
    const partner = all.find(({ cardonlyid }) => cardonlyid === hero.nLinkOid);
    if (!partner) continue;
    // If the table has no such template, the hero keeps the present one, while the grade is still
    // copied.
    hero.cardid = withStars(hero, starsOf(partner)) ?? hero.cardid;
    hero.insqua = partner.insqua;
  }
}

/**
 * Only records the link. The stars and grade follow when copyPartners runs, which is also how
 * later growth of the partner reaches the hero.
 */
function link(player: Player, hero: Hero, partnerId: number): Result {
  const partner = heroOf(player, partnerId) ?? refuse(NO_SUCH_HERO);
  if (isSuperb(partner)) refuse(PARTNER_IS_GIFTED);
  if (hero.nLinkOid || partner.nLinkOid) refuse(IS_LINKED);
  // The two may not fight side by side, so a single kind of line-up that contains both is enough
  // to refuse.
  const kinds = lineUpsWith(player, hero.cardonlyid);
  if (lineUpsWith(player, partnerId).some((kind) => kinds.includes(kind))) refuse(IN_ONE_LINE_UP);
  // Checked before paying, because copyPartners would silently leave the stars as they are.
  if (!withStars(hero, starsOf(partner))) refuse(NO_SUCH_STARS);
  take(player, GlobalID.getStrVal(GameValue.linkPrice), TOO_EXPENSIVE);
  // Each side stores the other's ID. Set and clear them together: link, unlink and usesHero rely
  // on both.
  hero.nLinkOid = partner.cardonlyid;
  partner.nLinkOid = hero.cardonlyid;
  return { code: DONE, parm1: GiftedAct.LINK, parm2: hero.cardonlyid, parm3: partnerId };
}

/**
 * Unlinks a hero, who returns to the initial stars and grade. This isn't possible with deputies,
 * and refunds talents that require more stars.
 */
function unlink(player: Player, hero: Hero): Result {
  const partner = heroOf(player, hero.nLinkOid ?? 0) ?? refuse(HAS_NO_PARTNER);
  if (hero.siscards?.length) refuse(HAS_DEPUTIES);
  take(player, GlobalID.getStrVal(GameValue.linkPrice), TOO_EXPENSIVE);
  const { vtalentid: talents = [] } = hero;
  // One talent that needs more than 5 stars is enough to refund and reset the whole list. If the
  // highest requirement is 5, all talents stay.
  if (talents.some((id) => (talentOf(id)?.star ?? 0) > STARS_AT_BIRTH)) {
    handOver(player, pricesOf(talents));
    Object.assign(hero, { vtalentid: [], ntalentunlocklev: 0 });
  }
  // The link has to go along with the borrowed stars and grade, or copyPartners would bring them
  // back.
  hero.nLinkOid = partner.nLinkOid = 0;
  hero.cardid = withStars(hero, STARS_AT_BIRTH) ?? hero.cardid;
  hero.insqua = 0;
  return { code: DONE, parm1: GiftedAct.UNLINK, parm2: hero.cardonlyid };
}

function breakLimit(player: Player, hero: Hero, copies: readonly number[]): Result {
  // A missing level counts as 0, so the first break leads to level 1.
  const lev = (hero.nBreakLimitLv ?? 0) + 1;
  const cost = costOf(limitOf({ Sign: familyOf(hero) }, lev));
  if (!cost) refuse(NO_NEXT_LEVEL);
  // Copies must have exactly the template named by the cost. The same hero with other stars isn't
  // accepted, and neither is the hero who is to break the limit.
  const isFit = (copy: number) =>
    copy !== hero.cardonlyid && heroOf(player, copy)?.cardid === cost.id;
  if (!copies.every(isFit)) refuse(CANNOT_BE_GIVEN);
  // Distinct IDs are counted: with a cost of 2, sending the same copy twice gives a size of 1 and
  // is refused. Sending more heroes than needed is refused too.
  if (new Set(copies).size !== cost.count) refuse(LACKS_HEROES);
  takeMaterial(player, copies, inUse);
  hero.nBreakLimitLv = lev;
  did(player, Deed.GROWTH);
  return { code: DONE, parm1: GiftedAct.BREAK_LIMIT, parm2: hero.cardonlyid };
}

export const feature: Feature = {
  changed: copyPartners,

  requests: {
    '3.211': (player, { optype, parm1, parm2, cardoidlist }) => {
      const hero = heroOf(player, parm1) ?? refuse(NO_SUCH_HERO);
      if (!isSuperb(hero)) refuse(IS_ORDINARY);
      // The entries are functions, so that building the table runs none of them. Just the one
      // chosen by optype is called, and an unknown type finds none.
      const work: Record<number, () => Result> = {
        [GiftedAct.LINK]: () => link(player, hero, parm2),
        [GiftedAct.UNLINK]: () => unlink(player, hero),
        [GiftedAct.BREAK_LIMIT]: () => breakLimit(player, hero, cardoidlist),
      };
      return (work[optype] ?? refuse(NO_SUCH_WORK))();
    },
  },

  /** Linked heroes and their partners can't be given away. */
  usesHero: (player, id) => !!heroOf(player, id)?.nLinkOid && 'linked',
};
