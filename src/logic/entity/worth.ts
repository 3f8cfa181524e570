/**
 * Value of things in minutes of hunting, including those without a price, as they are rare in
 * rewards: gear, heroes, gems, fates.
 */

import { hasPrice, worth } from '#balance/prices';
import { type Goods, pairsOf } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';
import { resourceOf } from '../tables/isResource';

/** Values by quality or stars, starting with the lowest. */
const EQUIPMENT = [2, 7, 70, 190, 500, 900];
const HEROES = [0, 16, 50, 160, 800, 3000];
const ORNAMENTS = [10, 30, 60, 140, 320];
const FATES = [3, 10, 30, 80, 240];
const Kind = { equipment: 1, fate: 13, ornament: 28 } as const;

/** 0 for things that are only a means to others, such as event tokens. */
export function worthOf(id: number, level: number): number {
  const { id: resource = id, item = id } = resourceOf(id) ?? {};
  const priced = [id, resource].find(hasPrice);
  return priced ? worth(priced, level) : rareWorth(item);
}

/** Total value for a player of this level. */
export const worthOfAll = (goods: Goods, level: number): number =>
  pairsOf(goods).reduce((sum, [id, count]) => sum + count * worthOf(id, level), 0);

/** What most goods have to be worth for a popup, in minutes of hunting. */
export const RARE = 200;

/**
 * Whether goods deserve a popup when the player gets them: heroes and robes always do, others if
 * they are worth at least `rare` minutes. The rest flies to the purse.
 */
export const isRareGain = (goods: Goods, level: number, rare: number): boolean =>
  pairsOf(goods).some(([id]) => hasFace(id)) || worthOfAll(goods, level) >= rare;

const hasFace = (id: number) =>
  !!GetLB('cards_cp').find(id) ||
  (GetLB('wuping_cp_utf8').find(id)?.cardID ?? 0) > 0 ||
  !!GetLB('shizhuang_cp').where({ itemID: id })[0];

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
