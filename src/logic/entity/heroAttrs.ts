/**
 * Computes a hero's base attributes: those of its template, increased by level, grade, stars and
 * star tasks.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';

/** Scale of the factors for stars and grades in tables. */
const UNIT = 100000;

const { ATAT_HP, ATAT_Attack, ATAT_Def, ATAT_Speed, ATAT_XS_Att, ATAT_XS_Def } = AttrKind;

/** Rates that apply only to a hero's base attributes. */
export const growthRates: ReadonlySet<number> = new Set([5, 6, 7, 8, 62, 63]);

/** Ids of global values: how many levels a grade is worth, in ten-thousandths, by attribute. */
const gradeLevels: Record<number, number> = {
  [ATAT_HP]: 1090,
  [ATAT_Attack]: 1088,
  [ATAT_Def]: 1089,
  [ATAT_Speed]: 1091,
  [ATAT_XS_Att]: 1092,
  [ATAT_XS_Def]: 1093,
};

/**
 * Returns a hero's base attributes at a level and grade. `tasksDone` is a bit mask of star tasks.
 */
export function getBaseAttr(
  hero: { lev: number; insqua: number },
  template: Row<'cards_cp'> | Row<'guaiwu_cp'>,
  tasksDone = 0,
): Attr[] {
  const attrs = AttrKind.GetStrToPair(template.attrs);
  // Monsters have final values in their table.
  if (!('starFixed' in template)) return attrs;

  const tasks = getCardTask(template.id, tasksDone).flatMap(
    (task) => GetLB('gradestartask_cp').getDetail(task) ?? [],
  );
  const grade = hero.insqua ? GetLB('herograde_cp').getDetail(hero.insqua) : undefined;

  const growth = growthOf(hero, template);
  const byStars = AttrKind.GetStrToPair(template.starFixed);
  for (const type of AttrKind.s_xianshuKinds)
    AttrKind.AddAttrsByArray(byStars, [{ type, value: 0 }]);
  for (const { fixAttr } of tasks) AttrKind.AddMoreAttrs(byStars, fixAttr);
  AttrKind.MultiplyAttrArray(growth, AttrKind.GetScaledAttrArray(byStars, 1 / UNIT));
  const byGrade = AttrKind.GetStrToPair(grade?.prop ?? '');
  AttrKind.MultiplyAttrArray(growth, AttrKind.GetScaledAttrArray(byGrade, 1 / UNIT));

  AttrKind.AddAttrsByArray(attrs, growth);
  AttrKind.AddMoreAttrs(attrs, grade?.attr ?? '');
  AttrKind.AddAttrsByArray(attrs, AttrKind.GetScaledAttrArray(perStar(), template.starUp || 0));
  AttrKind.setNoAttrZero(attrs, growth);
  for (const { attr } of tasks) AttrKind.AddMoreAttrs(attrs, attr);
  return attrs;
}

/** The attributes gained by levels. */
function growthOf({ lev, insqua }: { lev: number; insqua: number }, { id, sign }: Row<'cards_cp'>) {
  const perLevel = AttrKind.GetStrToPair(GetLB('chengzhangattr_cp').getDetail(sign)?.attrs ?? '');
  const hasTasks = getStarTasks(id).length > 0;
  for (const entry of perLevel) {
    const { type } = entry;
    const isStill = !hasTasks && AttrKind.s_xianshuKinds.includes(type);
    const byGrade = GlobalID.getVal(gradeLevels[type] ?? 0) / 10000;
    entry.value *= isStill ? 0 : getLev(lev, type) + insqua * byGrade;
  }
  return perLevel;
}

/**
 * The level that counts for growth. Above a threshold it grows faster, but is capped for some
 * attributes.
 */
export function getLev(level: number, kind: number): number {
  if (level <= GlobalID.getVal(GlobalID.EGF_LEV_PARMLIMIT)) return level;
  const limits: Record<number, number> = {
    [ATAT_Speed]: GlobalID.EGF_SPEED_LEVPARM_LIMIT,
    [ATAT_Def]: GlobalID.EGF_DEF_LEVPARM_LIMIT,
  };
  const limit = limits[kind];
  const counted = limit ? Math.min(level, GlobalID.getVal(limit)) : level;
  const square = GlobalID.getVal(GlobalID.EGF_DXS_3);
  const linear = GlobalID.getVal(GlobalID.EGF_DXS_2);
  return (square * counted ** 2 + linear * counted + GlobalID.getVal(GlobalID.EGF_DXS_1)) / UNIT;
}

/** Attributes that each star adds, the same for all heroes. */
function perStar(): Attr[] {
  const value = (type: number, id: number, unit: number) => ({
    type,
    value: GlobalID.getVal(id) / unit,
  });
  return [
    value(ATAT_Attack, 116, UNIT),
    value(ATAT_Def, 117, UNIT),
    value(ATAT_HP, 118, UNIT),
    value(ATAT_Speed, 119, UNIT),
    value(ATAT_XS_Att, 357, 1),
    value(ATAT_XS_Def, 358, 1),
  ];
}

export function getStarTasks(templateId: number): number[] {
  const row = GetLB('heroshengxing_cp').find(templateId);
  return row && !StrUtils.isEmpty(row.task) ? StrUtils.GetNumArr(row.task, '|') : [];
}

/** The completed star tasks of a template. */
export function getCardTask(templateId: number, done: number): number[] {
  return getStarTasks(templateId).filter((_task, place) => done & (1 << place));
}
