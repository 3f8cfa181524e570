/** The order in which heroes are used up automatically. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { isInvested } from '#logic/entity/invested';
import { lineUps } from '#logic/entity/LineUps';
import { tasksOf } from '#logic/entity/rise';
import { costsOfTask, starRule } from '#logic/entity/starRules';
import { isStandIn, type Material } from '../IStarUp';

/**
 * Takes material in the order of the list, which begins with stand-ins and the weakest heroes. Last
 * come copies of heroes who fight, copies that the same star of `raised` asks for by name, and
 * then heroes in which something was invested.
 */
export function leastMissed(listed: readonly Material[], raised: number): Material[] {
  const named = namedCopies(raised, listed);
  const lossOf = (material: Material): number => {
    if (isStandIn(material)) return 0;
    if (isInvested(material, false)) return 2;
    return Number(named.has(material) || hasFightingCopy(material));
  };
  const losses = new Map(listed.map((one) => [one, lossOf(one)]));
  return [...listed].sort((one, other) => losses.get(one)! - losses.get(other)!);
}

/** Whether a hero of the same family is in a line-up, whose next stars need copies. */
function hasFightingCopy({ Sign }: EntityCard): boolean {
  return CardUtils.getCardsBySign(Sign).some(({ OId }) => lineUps.has(OId));
}

/** Copies that the star, or another of its tasks, asks for by name. */
function namedCopies(raised: number, listed: readonly Material[]): Set<Material> {
  const rule = starRule(CardUtils.getCard(raised)?.CardID ?? 0);
  const costs = rule?.task.length ? tasksOf(rule.starTpl.id).map(costsOfTask) : [rule];
  const copies = costs.flatMap((cost) => cost?.cost ?? []);
  return new Set(
    copies.flatMap(({ id, count }) =>
      listed.filter((one) => !isStandIn(one) && one.CardID === id).slice(-count),
    ),
  );
}
