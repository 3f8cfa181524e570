/** Recipes for stars in the palace, and the player's progress in each. */

import type { StarRecipe } from '#logic/entity/CardData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { leastInvested } from '#logic/entity/invested';
import { isSameByCamp, type StarRule, starRule } from '#logic/entity/starRules';
import { CmnTable } from '#logic/tables/CmnTable';
import { summed } from '#utils/pairs';
import { standInsOwned } from '../card/hero/starMaterial';
import { isDeputy } from '../card/store/heroOrder';

/** Rows with this value are recipes. All other stars are given in the hero's panel. */
const BY_RECIPE = 1;

export interface PalaceRecipe extends StarRule {
  progress?: StarRecipe['progress'];
  /** The hero with the new star. */
  result: EntityCard;
}

/** Reads the recipes. The hero to upgrade is the first part of each cost. */
export function readRecipes(): PalaceRecipe[] {
  const rows = CmnTable.GetLBList('heroshengxing_cp').filter(({ way }) => way === BY_RECIPE);
  return rows.flatMap(({ id, newID }) => {
    const rule = starRule(id);
    if (!rule) return [];
    const result = new EntityCard({ cardid: newID, lev: 0 });
    if (!result.Tpl) return [];
    const cost = [{ ...rule.cardTpl, count: 1 }, ...rule.cost];
    const recipe = { ...rule, cost, srcCost: [], result };
    result.Data.starTpl = recipe;
    return [recipe];
  });
}

/** Heroes that aren't needed elsewhere, by template. */
export type Free = ReadonlyMap<number, readonly EntityCard[]>;

export function freeHeroes(): Free {
  const free = new Map<number, EntityCard[]>();
  for (const hero of EntityCardMgr.getMe().Cards) {
    if (hero.DisMiss()) continue;
    const same = free.get(hero.CardID);
    if (same) same.push(hero);
    else free.set(hero.CardID, [hero]);
  }
  return free;
}

/**
 * Returns the copy that gains the star: the one with the most invested, wherever it serves. Among
 * equals, those that can't be used up come first.
 */
export function riserFor({ starTpl }: StarRule): EntityCard | undefined {
  const copies = CardUtils.getCardsById(starTpl.id).filter(
    (hero) => !hero.isTryUse && !isDeputy(hero),
  );
  const serves = new Set(copies.filter((hero) => hero.DisMiss()));
  copies.sort(
    (one, other) => Number(serves.has(one)) - Number(serves.has(other)) || one.Lev - other.Lev,
  );
  return leastInvested(copies).at(-1);
}

/**
 * Counts how many of the required heroes the player has. A hero that fits several parts counts
 * once.
 */
export function progressOf(rule: StarRule, free: Free) {
  const { cost, camp: others, starTpl } = rule;
  const wanted = summed(cost.map(({ id, count }) => [id, count]));
  const left = new Map([...free].map(([id, heroes]) => [id, heroes.length]));
  const riser = riserFor(rule);
  if (riser?.DisMiss()) left.set(starTpl.id, (left.get(starTpl.id) ?? 0) + 1);
  let have = 0;
  let needed = 0;
  const take = (id: number, most: number) => {
    const taken = Math.min(left.get(id) ?? 0, most);
    left.set(id, (left.get(id) ?? 0) - taken);
    have += taken;
    return taken;
  };
  for (const [id, count] of wanted) {
    needed += count;
    take(id, count);
  }
  for (const { camp, star, count } of others) {
    needed += count;
    let missing = count;
    for (const [id, [one]] of free) {
      if (missing && isSameByCamp(one.Camp, camp, one.Star, star)) missing -= take(id, missing);
    }
    have += Math.min(missing, standInsOwned({ camp, star }));
  }
  return { have, needed };
}
