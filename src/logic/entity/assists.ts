/**
 * Substitutes: heroes outside the line-up who may replace a fallen one. Their chance to appear and
 * the skills lent to them, shared by client and server.
 */

import { CardCampType } from '#enmu/card';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Whether heroes of a camp can only be substitutes. */
export const assists = (camp: number): boolean => camp === CardCampType.CardCampType_HUNDUN;

/** Chance to appear at a level, and its cost; undefined above the highest level. */
export function descentAt(level: number): Row<'hundunjianglin_cp'> | undefined {
  return GetLB('hundunjianglin_cp').where({ Lv: level })[0];
}

/** Ids of all skills that can be lent, in table order. */
export function lentSkills(): number[] {
  return [...new Set(CmnTable.GetLBList('tibujineng_cp').map(({ id }) => id))];
}

/** Cost of a lent skill's level; undefined above the highest. */
export function lessonFor(id: number, lev: number): Row<'tibujineng_cp'> | undefined {
  return GetLB('tibujineng_cp').where({ id, lev })[0];
}
