/** Whether the player has what a star costs, before anybody is chosen for it: for red dots. */

import { owned, ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { type CampCost, isSameByCamp, type StarCosts, standInsFor } from '#logic/entity/starRules';
import { LayHeroChoose } from '../LayHeroChoose';
import { poolOwned } from '../rise/pool';

/** How many heroes and items could fill a cost. */
export function ChkUpStarNum(cost: CampCost, raised: EntityCard): number {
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

/** How many items the player has that stand in for such heroes. */
export const standInsOwned = (cost: Pick<CampCost, 'camp' | 'star'>): number =>
  standInsFor(cost).reduce((sum, { id }) => sum + owned(id), 0);

/** How many heroes are left to find for a star, or for a task on the way there. Only those who are free are counted. */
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

/** Whether a hero could have his next star, or do a task on the way there. */
export function CanGradeStar(raised: EntityCard, costs: StarCosts): boolean {
  const { srcCost, resCost, pool } = costs;
  const { named, others } = heroesLacking(raised, costs);
  const hasHeroes = [...named, ...others].every(({ left }) => left <= 0);
  const hasPool = !pool?.ids.length || poolOwned(pool) >= pool.count;
  return hasHeroes && hasPool && ownsAll([...srcCost, ...resCost]);
}
