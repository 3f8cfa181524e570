/**
 * Heroes who don't stand in a line-up but take the place of one who falls: how likely they are to come, and the skills
 * that they are lent. For the client and the server.
 */

import { CardCampType } from '#enmu/card';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Whether heroes of a camp only help. */
export const assists = (camp: number): boolean => camp === CardCampType.CardCampType_HUNDUN;

/** How somebody comes at a level, and what it costs; nothing above the highest. */
export function descentAt(level: number): Row<'hundunjianglin_cp'> | undefined {
  return GetLB('hundunjianglin_cp').where({ Lv: level })[0];
}

/** The ids of all skills that can be lent, in the order of the table. */
export function lentSkills(): number[] {
  return [...new Set(CmnTable.GetLBList('tibujineng_cp').map(({ id }) => id))];
}

/** What a level of such a skill costs; nothing above the highest. */
export function lessonFor(id: number, lev: number): Row<'tibujineng_cp'> | undefined {
  return GetLB('tibujineng_cp').where({ id, lev })[0];
}
