/** All steps of the camp bonus for lists, with those that a team has reached. */

import { type CampStep, reachedSteps } from '#logic/entity/campBonus';
import { CmnTable } from '#logic/tables/CmnTable';

export interface ShownStep {
  row: CampStep;
  /** Number of the team's camps that have this as their highest step. */
  count: number;
}

/** Returns the steps by group: mixed teams, the first camps, all other camps. */
export function campSteps(camps: readonly number[]): ShownStep[][] {
  const reached = reachedSteps(camps);
  const rows = [...CmnTable.GetLBList('zhenyingattr_cp')].sort((a, b) => a.reqNum - b.reqNum);
  const groups = [...new Set(rows.map(({ camp }) => camp))].sort((a, b) => a - b);
  return groups.map((group) =>
    rows
      .filter(({ camp }) => camp === group)
      .map((row) => ({ row, count: reached.filter(({ id }) => id === row.id).length })),
  );
}
