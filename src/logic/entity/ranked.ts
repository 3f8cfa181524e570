/** The ranked season's rules that client, server and tables share. Grades are numbered from 1 on, as in `paiweisai_cp`. */

import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { TryRule } from './tries';

export type Grade = Row<'paiweisai_cp'>;

const FREE_MATCHES = 3;
const PRICE = 1;

/** Three steps of each lantern, and then the king's. */
export const STEPS = 3;
export const stepOf = (grade: number): number => ((grade - 1) % STEPS) + 1;

/** Nothing for numbers outside the table. */
export const gradeOf = (id: number): Grade | undefined => GetLB('paiweisai_cp').find(id);

/** With how many points of the season a grade begins. */
export const beginOf = (id: number): number => gradeOf(id - 1)?.totalPoints ?? 0;

/** How many grades somebody with so many points has completed. */
export function completedWith(points: number): number {
  const grades = CmnTable.GetLBList('paiweisai_cp');
  return grades.filter(({ totalPoints }) => points >= totalPoints).length;
}

/** Matches a day, and what more of them cost; a higher VIP level may buy more. */
export function matchesFor(vip: number): TryRule {
  const open = CmnTable.GetLBList('paiweisaicost_cp').filter(({ reqVIPLev }) => reqVIPLev <= vip);
  return { free: FREE_MATCHES, prices: open.map(({ cost }) => cost[PRICE]!) };
}

/** The first grade above the one last paid for that has a reward for reaching it. */
export function nextReward(claimed: number): Grade | undefined {
  return CmnTable.GetLBList('paiweisai_cp').find(
    ({ id, levRwdStr }) => id > claimed && levRwdStr !== '0',
  );
}
