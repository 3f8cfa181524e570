/** The order in which heroes are used up automatically. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { isInvested } from '#logic/entity/invested';
import { tasksOf } from '#logic/entity/rise';
import { costsOfTask, starRule } from '#logic/entity/starRules';
import { ratingFrom } from '../../icon/heroMarks';
import { isStandIn, type Material } from '../IStarUp';

/** Orders of magnitude, so that each outweighs the ratings, which are below 150. */
const NEEDED = 1000;
const INVESTED = 2000;

/**
 * Sorts material by how little the player will miss it: stand-ins, then the lowest ratings and, at
 * the same rating, spare copies. Copies that the hero `raised` soon needs itself come late, and
 * those in which something was invested last. The sort is stable.
 */
export function leastMissed(candidates: readonly Material[], raised: number): Material[] {
  const needed = neededCopies(raised, candidates);
  const spare = spareCopies(candidates);
  const lossOf = (material: Material): number => {
    if (isStandIn(material)) return -1;
    if (isInvested(material, false)) return INVESTED;
    const rating = ratingFrom(material.Tpl) + (spare.has(material) ? 0 : 0.5);
    return needed.has(material) ? NEEDED + rating : rating;
  };
  const losses = new Map(candidates.map((one) => [one, lossOf(one)]));
  return [...candidates].sort((one, other) => losses.get(one)! - losses.get(other)!);
}

/** All but the last copy of each hero, if the player has no other one. */
function spareCopies(candidates: readonly Material[]): Set<Material> {
  const left = new Map<number, number>();
  const isSpare = ({ Sign }: EntityCard) => {
    const others = (left.get(Sign) ?? CardUtils.getCardsBySign(Sign).length) - 1;
    left.set(Sign, others);
    return others > 0;
  };
  return new Set(candidates.filter((one) => !isStandIn(one) && isSpare(one)));
}

/**
 * Copies that the hero who gains a star now needs for the next one, or for other tasks of the same
 * star.
 */
function neededCopies(raised: number, candidates: readonly Material[]): Set<Material> {
  const rule = starRule(CardUtils.getCard(raised)?.CardID ?? 0);
  if (!rule) return new Set();
  const { starTpl, task } = rule;
  const next = starRule(starTpl.newID);
  const costs = task.length ? tasksOf(starTpl.id).map(costsOfTask) : next ? [next] : [];
  const copies = costs.flatMap(({ cost }) => cost);
  return new Set(
    copies.flatMap(({ id, count }) =>
      candidates.filter((one) => !isStandIn(one) && one.CardID === id).slice(-count),
    ),
  );
}
