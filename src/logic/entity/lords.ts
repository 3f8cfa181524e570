/** The four lords as the tables have them: who they are, what they ask for, and what they add to heroes. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbSingleGodWeapon } from '#netData';
import { memoize } from '#utils/memoize';
import { GetLB, type Row } from '../tables/CmnTable';

/** In the order in which they wake. */
export const LORDS: readonly number[] = [10001, 20001, 30001, 40001];
/** A bit for each of the four tasks that wake a lord. */
export const AWAKE = 15;

export type LordRow = Row<'chaowu_base_cp'>;
export type LordSkill = Row<'chaowu_jinhua_cp'>;
/** How far a lord has come. */
type Grown = Pick<pbSingleGodWeapon, 'index' | 'lev' | 'exp' | 'task'>;

export function lordAt(relicID: number, grade = 1): LordRow | undefined {
  return GetLB('chaowu_base_cp').where({ relicID, grade })[0];
}
/** The achievements that wake a lord. */
export function tasksOf(lord: number): number[] {
  return lordAt(lord)?.tasks.split('|').map(Number) ?? [];
}
export const isAwake = (lord: Pick<Grown, 'task'> | undefined) => (lord?.task ?? 0) >= AWAKE;

/** What a lord's level gives, and costs to leave. */
export function lordLevel(lord: number, level: number): Row<'chaowu_shengji_cp'> | undefined {
  return GetLB('chaowu_shengji_cp').find(lord)?.[level];
}

/** The skills that a lord can learn, in the order of the table. */
export function skillsOf(type: number): LordSkill[] {
  return GetLB('chaowu_jinhua_cp').where({ type });
}
/** What a lord can choose from when he reaches a grade. */
export function choicesAt(relicID: number, charGrade: number): Row<'chooseskill_cp'>[] {
  return GetLB('chooseskill_cp').where({ relicID, charGrade });
}
/** The id under which a skill stands in a lord's cast order; nothing for a skill that isn't his. */
export function orderId(relicID: number, skill: number): number | undefined {
  const rows = GetLB('chooseskill_cp').where({ relicID });
  return rows.find(({ skillInfo }) => skillInfo[0] === skill)?.id;
}

/** What a lord gives at a level, with the share of the next one that his experience has filled. */
export function lordAttrs({ index, lev, exp }: Pick<Grown, 'index' | 'lev' | 'exp'>): Attr[] {
  const level = lordLevel(index, lev);
  if (!level) return [];
  const attrs = AttrKind.GetStrToPair(level.attr);
  // The highest level costs nothing, and no experience counts there.
  if (!level.cost) return attrs;
  const next = AttrKind.GetStrToPair(level.expattr);
  return AttrKind.AddAttrsByArray(attrs, AttrKind.GetScaledAttrArray(next, exp / level.cost));
}

/** What a lord adds to the power of the line-up with which he goes. */
export const powerOfLord = (lord: Parameters<typeof lordAttrs>[0]): number =>
  Math.round(AttrKind.GetFightScoreByAttrArray(lordAttrs(lord)));

const sumOf = memoize((lords: readonly Parameters<typeof lordAttrs>[0][]): readonly Attr[] =>
  AttrKind.AddAttrsByArray([], lords.flatMap(lordAttrs)),
);

/** What all lords who are awake add to each hero. */
export const sharedByLords = (lords: readonly Grown[]): readonly Attr[] =>
  sumOf(lords.filter(isAwake).map(({ index, lev, exp }) => ({ index, lev, exp })));
