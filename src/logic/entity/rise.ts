/**
 * Rules for rising beyond ten stars, shared by client and server: heroes complete tasks in order,
 * and then face the thunder. On the way they learn an art, cast when their energy is full, and
 * skills, of which one can be selected.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { stSingleCardInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { getStarTasks } from './heroAttrs';

export type RiseTask = Row<'gradestartask_cp'>;
type Hero = Partial<Pick<stSingleCardInfo, 'cardid' | 'task'>>;

export function tasksOf(template: number): RiseTask[] {
  return getStarTasks(template).flatMap((id) => GetLB('gradestartask_cp').getDetail(id) ?? []);
}

/** Counts completed tasks from their bit mask; they are completed in order. */
export function tasksDone(bits = 0): number {
  return bits.toString(2).replaceAll('0', '').length;
}

/** A hero's art as id and level; undefined before the first task is completed. */
export function artOf({ star, XSshow }: Row<'cards_cp'>, bits = 0): [number, number] | undefined {
  const first = GlobalID.getVal(GameValue.riseByTasks);
  const [id, level, works] = StrUtils.isEmpty(XSshow) ? [] : StrUtils.GetNumArr(XSshow);
  const hasBegun = star > first || (star === first && !!bits);
  return hasBegun && works ? [id, level] : undefined;
}

/** A skill that a hero can learn by rising. */
export interface RiseSkill {
  id: number;
  level: number;
  task: RiseTask;
  isOpen: boolean;
  /** Learned during the previous rise. */
  isOld: boolean;
}

/** All skills without duplicates, each at the highest level available. */
export function riseSkills({ cardid = 0, task: bits = 0 }: Hero): RiseSkill[] {
  const done = tasksDone(bits);
  // The previous star's template has the previous id.
  const before = tasksOf(cardid - 1).flatMap((task) => taughtBy(task, true, true));
  const now = tasksOf(cardid).flatMap((task, at) => taughtBy(task, at < done, false));
  const best = new Map<number, RiseSkill>();
  for (const skill of [...before, ...now]) {
    if (skill.isOpen || !best.has(skill.id)) best.set(skill.id, skill);
  }
  return [...best.values()].sort((one, other) => one.id - other.id);
}

function taughtBy(task: RiseTask, isOpen: boolean, isOld: boolean): RiseSkill[] {
  const pairs = StrUtils.isEmpty(task.optBuff) ? [] : StrUtils.GetNumArrParm2(task.optBuff);
  return pairs.map(([id = 0, level = 0]) => ({ id, level, task, isOpen, isOld }));
}
