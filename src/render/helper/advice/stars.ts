/** Suggests the hero's next star, with the total power that it leads to. */

import { GlobalData } from '#logic/data/GlobalData';
import { EntityCard } from '#logic/entity/EntityCard';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { SUPERB, starRule } from '#logic/entity/starRules';
import { type Advice, advise, powerIf } from './advice';

/**
 * Offers nothing at SUPERB strength, without a star rule, or while the leader's level is below the
 * rule's limitlev.
 */
export function starAdvice(hero: EntityCard): Advice<EntityCard> | undefined {
  const rule = hero.strength < SUPERB ? starRule(hero.CardID) : undefined;
  if (!rule || rule.starTpl.limitlev > GlobalData.MyLev()) return undefined;
  const { Lev: lev, GLev: insqua, Task: task } = hero;
  const next = new EntityCard({ cardid: rule.starTpl.newID, lev, insqua });
  // Only the base attributes are swapped, for those of the next template at the same level, insqua
  // and task. The difference to Cp is thus what the star alone brings.
  const power = powerIf(hero, { base: getBaseAttr({ lev, insqua }, next.Tpl, task) });
  return advise({ things: [hero], power: hero.Cp }, { things: [next], power });
}
