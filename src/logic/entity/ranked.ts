/**
 * Rules of the ranked season, shared by client, server and tables. Grades are numbered from 1, as
 * in `paiweisai_cp`.
 */

import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { TryRule } from './tries';

export type Grade = Row<'paiweisai_cp'>;

const FREE_MATCHES = 3;
const PRICE = 1;

/** Three steps per lantern, with the king's on top. */
export const STEPS = 3;
export const stepOf = (grade: number): number => ((grade - 1) % STEPS) + 1;

/** Undefined for numbers outside the table. */
export const gradeOf = (id: number): Grade | undefined => GetLB('paiweisai_cp').find(id);

/** Season points at which a grade begins. */
export const beginOf = (id: number): number => gradeOf(id - 1)?.totalPoints ?? 0;

/** Number of grades completed with these points. */
export function completedWith(points: number): number {
  const grades = CmnTable.GetLBList('paiweisai_cp');
  return grades.filter(({ totalPoints }) => points >= totalPoints).length;
}

/** Free matches per day, and prices of further ones, whose number depends on the VIP level. */
export function matchesFor(vip: number): TryRule {
  const open = CmnTable.GetLBList('paiweisaicost_cp').filter(({ reqVIPLev }) => reqVIPLev <= vip);
  return { free: FREE_MATCHES, prices: open.map(({ cost }) => cost[PRICE]!) };
}

/** The next grade with a reward after the last claimed one. */
export function nextReward(claimed: number): Grade | undefined {
  return CmnTable.GetLBList('paiweisai_cp').find(
    ({ id, levRwdStr }) => id > claimed && levRwdStr !== '0',
  );
}
