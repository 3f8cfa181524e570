/** What things are worth in minutes of hunting, also those that rewards seldom hold: gear, heroes, gems, fates. */

import { hasPrice, worth } from '#balance/prices';
import { type Goods, pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { GetLB } from '../tables/CmnTable';
import { resourceOf } from '../tables/isResource';

/** By quality or stars, from the plainest on. */
const EQUIPMENT = [2, 7, 70, 190, 500, 900];
const HEROES = [0, 16, 50, 160, 800, 3000];
const ORNAMENTS = [10, 30, 60, 140, 320];
const FATES = [3, 10, 30, 80, 240];
const Kind = { equipment: 1, fate: 13, ornament: 28 } as const;

/** Nothing for what only leads to something else, such as the tokens of events. */
export function worthOf(id: number, level: number): number {
  const { id: resource = id, item = id } = resourceOf(id) ?? {};
  const priced = [id, resource].find(hasPrice);
  return priced ? worth(priced, level) : rareWorth(item);
}

/** To a player of this level. */
export const worthOfAll = (goods: Goods, level: number): number =>
  pairsOf(goods).reduce((sum, [id, count]) => sum + count * worthOf(id, level), 0);

/**
 * A dot is for what one would miss: gifts that stay wait for one another until together they are worth the way, or until
 * their last day. `left` is how long they can still be claimed, in seconds.
 */
export const isWorthAVisit = (
  gifts: readonly Goods[],
  level: number,
  left = Number.POSITIVE_INFINITY,
): boolean =>
  gifts.length > 0 &&
  (left <= DAY || gifts.reduce((sum, gift) => sum + worthOfAll(gift, level), 0) >= VISIT);
const VISIT = 120;

function rareWorth(id: number): number {
  if (hasPrice(id)) return worth(id);
  const hero = GetLB('cards_cp').find(id);
  if (hero) return HEROES[Math.min(hero.star, HEROES.length - 1)]!;
  const item = GetLB('wuping_cp_utf8').find(id);
  if (!item) return 0;
  if (item.cardID > 0) return rareWorth(item.cardID);
  if (item.gemID) return 10 * 3 ** ((item.gemID % 100) - 1);
  if (item.type === Kind.equipment) return EQUIPMENT[item.quality] ?? 0;
  if (item.type === Kind.ornament) return ORNAMENTS[item.quality] ?? 0;
  if (item.type === Kind.fate) return FATES[item.quality] ?? 1;
  return 0;
}

export const nameOf = (id: number) =>
  (
    GetLB('ziyuanmeiju_cp').find(id) ??
    GetLB('cards_cp').find(id) ??
    GetLB('wuping_cp_utf8').find(id)
  )?.name ?? id;
