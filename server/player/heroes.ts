/** The player's heroes, and the room for them. */

import { isDeepStrictEqual } from 'node:util';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { stSingleCardInfo } from '#netData';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { has, take } from '../goods';
import { changesIn } from '../singles';
import { vipRow } from './recharge';

/**
 * Heroes of new players. Template ids consist of the family and, in the last two digits, the stars.
 * The leader depends on the sex.
 */
const LEADERS = [190205, 190105] as const;
const FIRST_HERO = 100105;
const FIRST_COMPANION = 102502;
export const FAMILY = 100;
const HEROES = 40;

/** Initial room, in the table of global values. */
const FIRST_ROOM = 61;

/** Result codes of buying room. */
const BOUGHT = 0;
const TOO_EXPENSIVE = 1;
const NO_MORE_ROOM = 2;

/** Change type "levels" in "2.10". */
const LEVELS = 1;

/** Fields that are 0 or empty are omitted. */
export type Hero = Pick<stSingleCardInfo, 'cardonlyid' | 'cardid' | 'lev'> &
  Partial<stSingleCardInfo>;

export const heroes = ofPlayer(
  'heroes',
  {
    all: [] as Hero[],
    lastId: 0,
    /** How often the player has bought room. */
    purchases: 0,
    /** The highest star count any hero has ever had. */
    best: 0,
  },
  (player, now, before) => {
    if (!before) {
      const buyopencount = boughtRoom(player);
      const told = { buyedtime: now.purchases, buyopencount, beststar: bestStars(player) };
      player.send('3.45', { cards: now.all, ...told });
      return;
    }
    const { changed, gone } = changesIn(now.all, before.all, ({ cardonlyid }) => cardonlyid);
    if (gone.length) player.send('3.21', { cardonlyid: gone.map(({ cardonlyid }) => cardonlyid) });
    const risen = changed.filter((hero) => hasOnlyRisen(hero, before.all));
    if (risen.length) {
      const changes = risen.map(({ cardonlyid, lev }) => ({ itemid: cardonlyid, itemcount: lev }));
      player.send('2.10', { changetype: LEVELS, changes });
    }
    const others = changed.filter((hero) => !risen.includes(hero));
    for (const cardinfo of others) {
      const old = before.all.find(({ cardonlyid }) => cardonlyid === cardinfo.cardonlyid);
      const isSame = old && isDeepStrictEqual({ ...old, lsitms: cardinfo.lsitms }, cardinfo);
      const worked = workedOrnaments(cardinfo, old);
      if (!isSame || !worked.length) player.send('3.46', { cardinfo });
      for (const ls of worked) player.send('3.159', { cardoid: cardinfo.cardonlyid, ls });
    }
  },
  (_player, now, before) => {
    now.best = Math.max(now.best, ...[...before.all, ...now.all].map(starsOf));
  },
);

/**
 * Whether only the level changed. Many heroes gain levels together with the player, so these are
 * sent in one message.
 */
function hasOnlyRisen(hero: Hero, before: readonly Hero[]): boolean {
  const old = before.find(({ cardonlyid }) => cardonlyid === hero.cardonlyid);
  return !!old && isDeepStrictEqual({ ...old, lev: hero.lev }, hero);
}

/** Ornaments that were improved while worn. These have a message of their own. */
function workedOrnaments({ lsitms = [] }: Hero, old: Hero | undefined) {
  const before = old?.lsitms ?? [];
  const ids = (all: typeof before) => all.map(({ onlyid }) => onlyid);
  if (!isDeepStrictEqual(ids(lsitms), ids(before))) return [];
  return changesIn(lsitms, before, ({ onlyid }) => onlyid).changed;
}

export function addHero(player: Player, template: number): Hero {
  const owned = heroes(player);
  const hero = { cardonlyid: ++owned.lastId, cardid: template, lev: 1 };
  owned.all.push(hero);
  return hero;
}

const addLeader = (player: Player) => addHero(player, LEADERS[role(player).sex ? 1 : 0]);

export function heroOf(player: Player, id: number): Hero | undefined {
  return heroes(player).all.find(({ cardonlyid }) => cardonlyid === id);
}

export const templateOf = ({ cardid }: Hero): Row<'cards_cp'> =>
  GetLB('cards_cp').getDetail(cardid)!;

/** The family's template with this many stars, or the closest one. */
export function withStars(family: number, stars: number): number {
  const apart = ({ star }: Row<'cards_cp'>) => Math.abs(star - stars);
  const known = GetLB('cards_cp').whereNumbers({ sign: family });
  return known.reduce((best, row) => (apart(row) < apart(best) ? row : best)).id;
}
export const starsOf = (hero: Hero): number => templateOf(hero).star;

/** Identifies a hero regardless of his stars. */
export function familyOf({ cardid }: Hero): number {
  return Math.floor(cardid / FAMILY);
}

export const hasFamily = (player: Player, family: number): boolean =>
  heroes(player).all.some((hero) => familyOf(hero) === family);

/** Removes heroes unconditionally. `takeMaterial` checks first whether they are free. */
export function takeHeroes(player: Player, ids: readonly number[]) {
  for (const id of ids) player.world.features.each('losesHero', player, id);
  const owned = heroes(player);
  owned.all = owned.all.filter(({ cardonlyid }) => !ids.includes(cardonlyid));
}

/** The highest star count any hero has ever had. What it unlocked stays unlocked. */
export function bestStars(player: Player): number {
  const { all, best } = heroes(player);
  return Math.max(best, ...all.map(starsOf));
}

/** The hero who represents the player. */
export function leaderOf(player: Player): number {
  return heroes(player).all[0]!.cardonlyid;
}

/** The maximum number of heroes. */
function roomForHeroes(player: Player): number {
  return GlobalID.getVal(FIRST_ROOM) + boughtRoom(player) + vipRow(player).slotLimit;
}

/** How many more heroes the player can get. */
export const freePlaces = (player: Player) =>
  Math.max(0, roomForHeroes(player) - heroes(player).all.length);

/** Refuses the request if there isn't room for this many more heroes. */
export function needRoom(player: Player, more: number, code: number) {
  if (heroes(player).all.length + more > roomForHeroes(player)) refuse(code);
}

function boughtRoom(player: Player): number {
  const offers = CmnTable.GetLBList('buyherobag_cp');
  return offers.slice(0, heroes(player).purchases).reduce((room, { grid }) => room + grid, 0);
}

/** Buys the next expansion on offer and returns a result code. */
function buyRoom(player: Player): number {
  const owned = heroes(player);
  const offer = GetLB('buyherobag_cp').find(owned.purchases + 1);
  if (!offer) return NO_MORE_ROOM;
  const price = [[Resource.INGOTS, offer.cost]] as const;
  if (!has(player, price)) return TOO_EXPENSIVE;
  take(player, price, TOO_EXPENSIVE);
  owned.purchases++;
  return BOUGHT;
}

export const feature: Feature = {
  newPlayer(player) {
    addLeader(player);
    addHero(player, FIRST_COMPANION);
  },
  newTester(player) {
    addLeader(player);
    for (let i = 0; i < HEROES; i++) addHero(player, FIRST_HERO + i * FAMILY);
  },

  atLogin: {
    '2.12': (player) => ({
      selmaincard: leaderOf(player),
      finalherobagsize: roomForHeroes(player),
      buyherobagcount: heroes(player).purchases,
    }),
  },

  usesHero: (player, id) => id === leaderOf(player) && 'leads',

  requests: {
    /** Buys room for more heroes. */
    '3.36'(player) {
      const thecode = buyRoom(player);
      const finalherobagsize = roomForHeroes(player);
      player.send('3.37', { thecode, finalherobagsize, finalbuytime: heroes(player).purchases });
    },
  },
};
