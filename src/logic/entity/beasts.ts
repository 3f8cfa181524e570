/**
 * Rules of the beasts. All forms share one level and grade. A hero bound to a form gets its
 * attributes, and those of its skills that the grade has unlocked.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { BagUpgradeDefine } from '#enmu/item';
import { memoize } from '#utils/memoize';
import { CmnTable, type Row } from '../tables/CmnTable';
import { TblUpgradeMgr } from '../tables/TblUpgradeMgr';

/** Request types of "2.168". */
export const IslandAct = { fight: 0, claim: 1, log: 2 } as const;

export const FORMS: readonly number[] = [1, 2, 3];

/** Level and grade; level 0 until the player has the beasts. */
export interface Beast {
  level: number;
  grade: number;
}
/** The form that a hero is bound to, with its level and grade. */
export interface BoundBeast extends Beast {
  form: number;
}

export type BeastGrade = Row<'shenshoubase_cp'>;

const gradesOf = (form: number): BeastGrade[] =>
  CmnTable.GetLBList('shenshoubase_cp').filter(({ id }) => id === form);

export const gradeOf = (form: number, grade: number): BeastGrade | undefined =>
  gradesOf(form).find(({ order }) => order === grade);

const levelOf = (form: number, level: number): Row<'shenshoulv_cp'> | undefined =>
  CmnTable.GetLBList('shenshoulv_cp').find(({ id, lev }) => id === form && lev === level);

const sumOf = memoize((form: number, grade: number, level: number): readonly Attr[] => {
  const attrs = [...(gradeOf(form, grade)?.attr ?? []), ...(levelOf(form, level)?.attr ?? [])];
  return AttrKind.AddAttrsByArray([], attrs);
});

export const beastAttrs = ({ form, grade, level }: BoundBeast): readonly Attr[] =>
  form && level > 0 ? sumOf(form, grade, level) : [];

// ---- skills -------------------------------------------------------------------------------------

export interface BeastSkill {
  id: number;
  level: number;
  /** Grade that unlocks it. */
  from: number;
}

export function skillsAt(form: number, grade: number): BeastSkill[] {
  const shown = gradeOf(form, grade)?.showskill ?? '';
  const entries = shown.split('|').map((entry) => entry.split('_').map(Number));
  return entries.flatMap(([id, level = 1, from = 0]) => (id ? { id, level, from } : []));
}

/** The skills of a bound hero, in the format of tables. */
export function beastSkills({ form, grade, level }: BoundBeast): string {
  const open = level > 0 ? skillsAt(form, grade).filter(({ from }) => grade >= from) : [];
  return open.map((skill) => `${skill.id}_${skill.level}`).join('|');
}

// ---- growth -------------------------------------------------------------------------------------

/** The highest level that any grade allows. */
export const lastLevel = (): number => gradesOf(FORMS[0]!).at(-1)?.maxlev ?? 0;

/** Whether the next level needs a higher grade first. */
export const isAtCap = ({ level, grade }: Beast): boolean =>
  gradeOf(FORMS[0]!, grade)?.maxlev === level;

export type Price = { id: number; count: number };

function priceOf(line: number, step: number): Price[] {
  const row = TblUpgradeMgr.getMe().findTblUpgrade(line, step, 0);
  return (row?.itemCost ?? [])
    .slice(0, 2)
    .map(({ first, second }) => ({ id: first, count: second }));
}
export const priceOfGrade = ({ grade }: Beast) => priceOf(BagUpgradeDefine.BeastOrder, grade);
export const priceOfLevel = ({ level }: Beast) => priceOf(BagUpgradeDefine.BeastUp, level);

/** Refund for resetting the beasts, as "480001_20|480004_1". */
export function refundOf({ level, grade }: Beast): string {
  const spent = [gradeOf(FORMS[0]!, grade)?.upOrder, levelOf(FORMS[0]!, level)?.uplev];
  return spent.filter((goods) => goods && goods !== '0').join('|');
}
