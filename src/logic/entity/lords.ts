/** The four lords according to the tables: skills, requirements, and their bonuses for heroes. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbSingleGodWeapon } from '#netData';
import { memoize } from '#utils/memoize';
import { GetLB, type Row } from '../tables/CmnTable';

/** In the order in which they wake. */
export const LORDS: readonly number[] = [10001, 20001, 30001, 40001];
/** Bit mask of the four tasks that wake a lord. */
export const AWAKE = 15;

export type LordRow = Row<'chaowu_base_cp'>;
export type LordSkill = Row<'chaowu_jinhua_cp'>;
/** A lord's progress. */
type Grown = Pick<pbSingleGodWeapon, 'index' | 'lev' | 'exp' | 'task'>;

export function lordAt(relicID: number, grade = 1): LordRow | undefined {
  return GetLB('chaowu_base_cp').where({ relicID, grade })[0];
}
/** Id of a lord's figure in fights, whose records tell his level but not his grade. */
export function figureInFight(relicID: number, level: number): number {
  const grades = GetLB('chaowu_base_cp').where({ relicID });
  return (grades.find(({ maxLev }) => level <= maxLev) ?? grades.at(-1))?.sceneEff ?? 0;
}
/** Achievements that wake a lord. */
export function tasksOf(lord: number): number[] {
  return lordAt(lord)?.tasks.split('|').map(Number) ?? [];
}
export const isAwake = (lord: Pick<Grown, 'task'> | undefined) => (lord?.task ?? 0) >= AWAKE;

/** Attributes of a lord's level, and the cost of the next. */
export function lordLevel(lord: number, level: number): Row<'chaowu_shengji_cp'> | undefined {
  return GetLB('chaowu_shengji_cp').find(lord)?.[level];
}

/** Skills that a lord can learn, in table order. */
export function skillsOf(type: number): LordSkill[] {
  return GetLB('chaowu_jinhua_cp').where({ type });
}
/** Skills that a lord can choose from at a grade. */
export function choicesAt(relicID: number, charGrade: number): Row<'chooseskill_cp'>[] {
  return GetLB('chooseskill_cp').where({ relicID, charGrade });
}
/** Id of a skill in a lord's cast order; undefined if the lord hasn't got it. */
export function orderId(relicID: number, skill: number): number | undefined {
  const rows = GetLB('chooseskill_cp').where({ relicID });
  return rows.find(({ skillInfo }) => skillInfo[0] === skill)?.id;
}

/** A lord's attributes, including a share of the next level in proportion to its experience. */
export function lordAttrs({ index, lev, exp }: Pick<Grown, 'index' | 'lev' | 'exp'>): Attr[] {
  const level = lordLevel(index, lev);
  if (!level) return [];
  const attrs = AttrKind.GetStrToPair(level.attr);
  // The last level has no cost, and experience doesn't count there.
  if (!level.cost) return attrs;
  const next = AttrKind.GetStrToPair(level.expattr);
  return AttrKind.AddAttrsByArray(attrs, AttrKind.GetScaledAttrArray(next, exp / level.cost));
}

/** Power that a lord adds to its line-up. */
export const powerOfLord = (lord: Parameters<typeof lordAttrs>[0]): number =>
  Math.round(AttrKind.GetFightScoreByAttrArray(lordAttrs(lord)));

const sumOf = memoize((lords: readonly Parameters<typeof lordAttrs>[0][]): readonly Attr[] =>
  AttrKind.AddAttrsByArray([], lords.flatMap(lordAttrs)),
);

/** Total bonus of all awake lords for each hero. */
export const sharedByLords = (lords: readonly Grown[]): readonly Attr[] =>
  sumOf(lords.filter(isAwake).map(({ index, lev, exp }) => ({ index, lev, exp })));
