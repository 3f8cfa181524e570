/**
 * How heroes go beyond ten stars: they do tasks, one after the other, and then stand up to the thunder. On the way they
 * learn an art, which they cast when their energy is full, and skills, of which they keep one. For client and server.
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

/** Each task that is done is a bit, and they are done in order. */
export function tasksDone(bits = 0): number {
  return bits.toString(2).replaceAll('0', '').length;
}

/** The art of a hero, an id and a level; nothing before his first task is done. */
export function artOf({ star, XSshow }: Row<'cards_cp'>, bits = 0): [number, number] | undefined {
  const first = GlobalID.getVal(GameValue.riseByTasks);
  const [id, level, works] = StrUtils.isEmpty(XSshow) ? [] : StrUtils.GetNumArr(XSshow);
  const hasBegun = star > first || (star === first && !!bits);
  return hasBegun && works ? [id, level] : undefined;
}

/** A skill that he can learn on the way. */
export interface RiseSkill {
  id: number;
  level: number;
  /** The task that teaches it. */
  task: RiseTask;
  isOpen: boolean;
  /** It comes from his last rise. */
  isOld: boolean;
}

/** Each skill once, at the highest level that is open to him. */
export function riseSkills({ cardid = 0, task: bits = 0 }: Hero): RiseSkill[] {
  const done = tasksDone(bits);
  // Stars are the last digits of a template.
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
