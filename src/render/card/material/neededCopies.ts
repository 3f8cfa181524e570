/** Copies of a hero that shouldn't be used up yet, because it soon needs them itself. */

import { CardUtils } from '#logic/entity/CardUtils';
import { tasksOf } from '#logic/entity/rise';
import { costsOfTask, starRule } from '#logic/entity/starRules';
import { isStandIn, type Material } from '../IStarUp';

/**
 * Returns the candidates that the hero who gains a star now needs for the next one, or for other
 * tasks of the same star. All further copies are spare.
 */
export function neededCopies(raised: number, candidates: readonly Material[]): Set<Material> {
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
