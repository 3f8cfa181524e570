/** Checks what can be done for a lord, for the red dots of the lords' pages. */

import { ownsAll } from '#logic/data/owned';
import { achievementBook } from '#logic/entity/achievementBook';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { isAwake, type LordSkill, lordLevel, skillsOf, tasksOf } from '#logic/entity/lords';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';

/** Parses a price such as "8_2900". Returns undefined if there is none. */
export function priceOf(cost: string): { id: number; count: number } | undefined {
  const [price] = IntPair.parseToArray(cost);
  return price?.value ? { id: price.type, count: price.value } : undefined;
}

// ---- awakening ----------------------------------------------------------------------------------

export interface WakingTask {
  tpl: Row<'chengjiu_cp'>;
  done: number;
  isClaimed: boolean;
  /** Id of the lord, and index of the task in the lord's list. */
  index: number;
  order: number;
}

export function wakingTasks({ index, task }: EntityLeadrole): WakingTask[] {
  return tasksOf(index).map((id, order) => ({
    tpl: GetLB('chengjiu_cp').getDetail(id)!,
    done: achievementBook.countOf(id),
    isClaimed: !!(task & (1 << order)),
    index,
    order,
  }));
}

export const isClaimable = ({ tpl, done, isClaimed }: WakingTask) =>
  !isClaimed && done >= tpl.cnt4Cpl;

export const hasTaskDone = (lord: EntityLeadrole | undefined) =>
  !!lord && wakingTasks(lord).some(isClaimable);

// ---- levels and skills --------------------------------------------------------------------------

/** Whether the player can pay for the lord's next level, or request the next grade. */
export function canRise(lord: EntityLeadrole): boolean {
  if (!isAwake(lord)) return false;
  const level = lordLevel(lord.index, lord.lev);
  if (!level?.cost) return false;
  if (lord.lev >= (lord.tblChar?.maxLev ?? 0)) return true;
  return ownsAll(level.costres) && ownsAll(level.costitem);
}

export const knows = ({ AllSkill }: EntityLeadrole, skill: number, level: number) =>
  AllSkill.some(({ SkillId, SkillLev }) => SkillId === skill && SkillLev === level);

export function canLearn(lord: EntityLeadrole, node: LordSkill): boolean {
  const { skillid, skilllev, beforeskill, beforeskilllev, cost } = node;
  if (!isAwake(lord) || knows(lord, skillid, skilllev)) return false;
  return (!beforeskill || knows(lord, beforeskill, beforeskilllev)) && ownsAll(cost);
}

export const canLearnAny = (lord: EntityLeadrole) =>
  skillsOf(lord.index).some((node) => canLearn(lord, node));
