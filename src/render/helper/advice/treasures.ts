/** Suggests upgrading the hero's own treasure to the maximum for their stars. */

import { FunctionID } from '#enmu/FunctionID';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { pieceAttrs } from '#logic/entity/gearAttrs';
import { costOfStep, type Step, treasureSteps } from '#logic/entity/treasures';
import { summed } from '#utils/pairs';
import { ownOf } from '../../item/lingbao/treasureWork';
import { type Advice, advise, gainCalculator } from './advice';

/** Level of a treasure that isn't activated. */
const NONE = -1;

/**
 * Compares the worn treasure with the hero's own one at two levels: the highest that their stars
 * permit, and the highest that the goods pay for now. The second only supplies the power passed as
 * the last argument.
 */
export function treasureAdvice(hero: EntityCard): Advice<EntityItem> | undefined {
  const { s_FOpen, s_LingBaoMgr, s_CEquipMgr } = GlobalRef;
  const own = ownOf(hero);
  const mayWear = s_FOpen.FunOK(FunctionID.FID_Lingbao) && hero.Star >= s_LingBaoMgr.cardStar;
  if (!own || !mayWear) return undefined;
  // Positions in this list serve as levels below, so the filter may only drop steps from the end.
  const steps = treasureSteps(own.dwBaseId).filter(({ needStar }) => needStar <= hero.Star);
  const worn = s_CEquipMgr.getEquip(hero.OId, EquipDefine.EquipPos_Gebo);
  const attrsOf = (treasure?: EntityItem) => (treasure ? pieceAttrs(treasure, hero.Tpl) : []);
  const weigh = gainCalculator(hero, attrsOf(worn));
  const sideOf = (treasure?: EntityItem) => ({
    things: [treasure],
    power: weigh(attrsOf(treasure)),
  });
  // A level of -1 gives a side without a treasure and without attributes.
  const risenTo = (level: number) =>
    sideOf(level > NONE ? Object.assign(ownOf(hero)!, { param1: level }) : undefined);
  const payable = payableLevel(steps, worn ? worn.param1 : NONE);
  return advise(sideOf(worn), risenTo(steps.length - 1), risenTo(payable).power);
}

/** Highest level that the player can pay for now. */
function payableLevel(steps: readonly Step[], level: number): number {
  // The current level is already paid for: from level 2 to 4, slice(3, 5) adds up steps 3 and 4.
  const costsTo = (next: number) => summed(steps.slice(level + 1, next + 1).flatMap(costOfStep));
  // Levels up to the current one pass without a cost check, so lacking goods never lower the
  // result below it. Without a treasure and without goods for step 0 it is -1.
  return steps.findLastIndex((_, at) => at <= level || ownsAll(costsTo(at)));
}
