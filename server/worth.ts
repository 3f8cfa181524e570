/** What a thing is worth, also one of those that rewards seldom hold: gear, heroes, gems, fates. In minutes of hunting. */

import { hasPrice, worth } from '#balance';
import { GetLB } from '#logic/tables/CmnTable';

/** By quality or stars, from the plainest on. */
const EQUIPMENT = [2, 7, 70, 190, 500, 900];
const HEROES = [0, 16, 50, 160, 800, 3000];
const ORNAMENTS = [10, 30, 60, 140, 320];
const FATES = [3, 10, 30, 80, 240];
const Kind = { equipment: 1, fate: 13, ornament: 28 } as const;

/** Nothing for what only leads to something else, such as the tokens of events. */
export const worthOf = (id: number, level: number): number =>
  hasPrice(id) ? worth(id, level) : rareWorth(GetLB('ziyuanmeiju_cp').find(id)?.item ?? id);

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
