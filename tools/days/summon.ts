/** Summons heroes with all tickets and hearts, and selects the team. */

import { AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { strengthOf } from '#logic/entity/heroStrength';
import { isAwake, powerOfLord } from '#logic/entity/lords';
import { SUPERB } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../../server/core/accounts';
import { countOf } from '../../server/goods';
import { wornBy } from '../../server/player/equipment';
import { familyOf, type Hero, heroes, heroOf, leaderOf, starsOf } from '../../server/player/heroes';
import { lordIn, onlyAssists, placedIn, together, waitingIn } from '../../server/player/lineUps';
import { lords } from '../../server/player/lords';
import { isOpen } from '../../server/player/role';
import { type Regular, repeat } from './Regular';

/** Summoning type of the first pond. */
const WISH = 13;
/** Summoning types with their currency. */
const KINDS = [
  [2, 207011],
  [3, 207012],
  [WISH, 207013],
] as const;
const ONE = 0;
const TEN = 1;
const LANTERNS = 20;

const FIGHTERS = 5;
const HELPERS = 3;
/** Bonus for heroes already in the team, in whom much was invested. */
const STAYS = 1.15;
/** Jobs of which the team needs one each, and the bonus for them. */
const NEEDED = [CardJobDefine.CJ_RUNDUN, CardJobDefine.CJ_FUZHU] as const;
const NEED = 1.4;
/** Number of additional stars for which a link pays off. */
const MORE_STARS = 3;
export const LINK_PRICE = 100;
/** Places by job, with tanks in front. */
export const PLACES = [0, 4, 5, 3, 6];
export const SHAPE = 1;
const OFF = 1;

const jobOf = (hero: Hero) => rowOf(hero).job;
export const rowOf = ({ cardid }: Hero) => GetLB('cards_cp').getDetail(cardid)!;
export const team = ({ player }: Regular) => placedIn(player, 0).map(({ hero }) => hero);
/** Heroes to raise for the team: linked heroes use the stars of a partner outside the team. */
export const risers = (regular: Regular) =>
  team(regular).map((hero) => (isSuperb(hero) && partnerOf(regular, hero)) || hero);

const isSuperb = (hero: Hero) => rowOf(hero).zizhi >= SUPERB;
/** Excludes linked partners and assists. */
const isFree = (hero: Hero) => (!hero.nLinkOid || isSuperb(hero)) && !onlyAssists(hero);
const partnerOf = ({ player }: Regular, { nLinkOid = 0 }: Hero) => heroOf(player, nLinkOid);

/** The lord with the highest power, 0 if none is awake. */
export function bestLord({ player }: Regular): number {
  const awake = lords(player).all.filter(isAwake);
  return awake.sort((one, other) => powerOfLord(other) - powerOfLord(one))[0]?.index ?? 0;
}

export function summon(regular: Regular) {
  for (const [choukatype, order] of KINDS) {
    const isLeft = () => countOf(regular.player, order) >= 10;
    regular.ask('3.62', { choukatype, counttype: ONE });
    repeat(() => isLeft() && regular.ask('3.62', { choukatype, counttype: TEN }));
  }
  for (let nindex = 1; nindex <= LANTERNS; nindex++) {
    regular.ask('3.133', { nindex });
    regular.ask('3.135', { nindex });
  }
  link(regular);
  lineUp(regular);
}

/** Links one of the most gifted heroes to his best other hero, who leaves the team. */
function link(regular: Regular) {
  const { player } = regular;
  const [gifted, partner] = linkWanted(regular) ?? [];
  if (!gifted || !partner || countOf(player, Resource.INGOTS) < LINK_PRICE) return;
  undress(regular, partner);
  regular.ask('7.8', { cardonlyid: partner.cardonlyid });
  const [parm1, parm2] = [gifted.cardonlyid, partner.cardonlyid];
  regular.ask('3.211', { optype: GiftedAct.LINK, parm1, parm2 });
}

/** The next worthwhile link, if any. */
export function linkWanted(regular: Regular): [gifted: Hero, partner: Hero] | undefined {
  const leader = leaderOf(regular.player);
  const fighters = team(regular);
  // A team can't have two copies of a hero, so a copy of a linked one would take a partner in vain.
  const superb = heroes(regular.player).all.filter(isSuperb);
  const linked = superb.filter(({ nLinkOid }) => nLinkOid).map(familyOf);
  const gifted = superb.find((hero) => !hero.nLinkOid && !linked.includes(familyOf(hero)));
  // Don't remove the only tank or healer, unless the gifted hero has the same job.
  const isSpare = (hero: Hero) =>
    [gifted, ...fighters].some((one) => one && one !== hero && jobOf(one) === jobOf(hero));
  const [partner] = fighters
    .filter((hero) => !isSuperb(hero) && hero.cardonlyid !== leader && isSpare(hero))
    .sort((one, other) => starsOf(other) - starsOf(one));
  const pays = gifted && partner && starsOf(partner) >= starsOf(gifted) + MORE_STARS;
  // Someone else must be able to fill the free place.
  const others = together(regular.player, heroes(regular.player).all.filter(isFree));
  return pays && others.length > FIGHTERS ? [gifted, partner] : undefined;
}

/** Power without transferable upgrades. */
function powerAlone({ player }: Regular, hero: Hero): number {
  const { cardid, task } = hero;
  const bare = { cardid, task, lev: role(player).level, insqua: starsOf(hero) };
  return AttrKind.GetFightScoreByAttrArray(strengthOf({ hero: bare }));
}

/**
 * The leader must be included. Otherwise the strongest heroes are selected, with a preference for
 * the current team and for one tank and one healer. Assists are added separately.
 */
function lineUp(regular: Regular) {
  const before = team(regular);
  const leader = leaderOf(regular.player);
  const able = heroes(regular.player).all.filter(isFree);
  const power = new Map(able.map((hero) => [hero, powerAlone(regular, hero)]));
  const staying = (hero: Hero) => power.get(hero)! * (before.includes(hero) ? STAYS : 1);
  const needed = NEEDED.map(
    (job) =>
      able
        .filter((hero) => jobOf(hero) === job)
        .sort((one, other) => staying(other) - staying(one))[0],
  );
  const worth = (hero: Hero) =>
    hero.cardonlyid === leader
      ? Number.POSITIVE_INFINITY
      : staying(hero) * (needed.includes(hero) ? NEED : 1);
  const fighters = together(
    regular.player,
    able.sort((one, other) => worth(other) - worth(one)),
  )
    .slice(0, FIGHTERS)
    .sort((one, other) => rowOf(one).job - rowOf(other).job);
  const lord = bestLord(regular);
  const helpers = helpersOf(regular);
  const areSame = (now: readonly Hero[], then: readonly Hero[]) =>
    now.length === then.length && now.every((one) => then.includes(one));
  const waiting = waitingIn(regular.player, 0).map(({ hero }) => hero);
  const isSame = areSame(fighters, before) && areSame(helpers, waiting);
  if (isSame && lord === lordIn(regular.player, 0)) return;
  for (const hero of before) if (!fighters.includes(hero)) undress(regular, hero);
  regular.ask('7.2', {
    cardids: fighters.map(({ cardonlyid }, at) => ({ cardonlyid, postype: PLACES[at]! })),
    afinfos: helpers.map(({ cardonlyid }, afpostype) => ({ cardonlyid, afpostype })),
    zhenxingindex: SHAPE,
    godweaponindex: lord,
    syncother: true,
  });
}

function helpersOf({ player }: Regular): Hero[] {
  if (!isOpen(player, FunctionID.FID_ZhuZhan)) return [];
  return heroes(player)
    .all.filter(onlyAssists)
    .sort((one, other) => rowOf(other).star - rowOf(one).star)
    .slice(0, HELPERS);
}

function undress(regular: Regular, { cardonlyid, lsitms = [] }: Hero) {
  for (const { i64ItemID: itemid } of wornBy(regular.player, cardonlyid)) {
    regular.ask('3.7', { itemid, cardonlyid });
  }
  const itms = lsitms.map(({ onlyid }) => ({ itemid: onlyid, itemcount: 1 }));
  if (itms.length) regular.ask('3.165', { optype: OFF, cardonlyid, itms });
}
