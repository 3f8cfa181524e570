/** Checks whether the player can pay for a star before any heroes are selected, for red dots. */

import { owned, ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { type CampCost, isSameByCamp, type StarCosts, standInsFor } from '#logic/entity/starRules';
import { LayHeroChoose } from '../LayHeroChoose';
import { poolOwned } from '../rise/pool';

/** Number of heroes and stand-in items that could fill a cost. */
export function ChkUpStarNum(cost: CampCost, raised: EntityCard | undefined): number {
  const chooser = LayHeroChoose.getMe();
  const heroes = EntityCardMgr.getMe().Cards.filter(
    (hero) =>
      isSameByCamp(hero.Camp, cost.camp, hero.Star, cost.star) &&
      hero !== raised &&
      !chooser.GetSelCard(hero.OId) &&
      !hero.DisMiss(),
  );
  return heroes.length + standInsOwned(cost);
}

/** Number of owned items that can stand in for such heroes. */
export const standInsOwned = (cost: Pick<CampCost, 'camp' | 'star'>): number =>
  standInsFor(cost).reduce((sum, { id }) => sum + owned(id), 0);

/**
 * Number of heroes missing for a star or one of its tasks. Counts only heroes that aren't needed
 * elsewhere.
 */
export function heroesLacking(
  raised: EntityCard,
  { cost, camp }: Pick<StarCosts, 'cost' | 'camp'>,
) {
  const named = cost.map(({ id, count }) => ({ id, left: count }));
  const others = camp.map((one) => ({ ...one, left: one.count - standInsOwned(one) }));
  for (const hero of EntityCardMgr.getMe().Cards) {
    if (hero === raised) continue;
    const wanted =
      named.find(({ id, left }) => left > 0 && id === hero.CardID) ??
      others.find(
        ({ left, camp, star }) => left > 0 && isSameByCamp(hero.Camp, camp, hero.Star, star),
      );
    if (wanted && !hero.DisMiss()) wanted.left--;
  }
  return { named, others };
}

/** Whether the player can pay for a hero's next star, or for one of its tasks. */
export function CanGradeStar(raised: EntityCard, costs: StarCosts): boolean {
  const { srcCost, resCost, pool } = costs;
  const { named, others } = heroesLacking(raised, costs);
  const hasHeroes = [...named, ...others].every(({ left }) => left <= 0);
  const hasPool = !pool?.ids.length || poolOwned(pool) >= pool.count;
  return hasHeroes && hasPool && ownsAll([...srcCost, ...resCost]);
}
