/** All steps of the camp bonus as lists show them, with those that a team has reached. */

import { type CampStep, reachedSteps } from '#logic/entity/campBonus';
import { CmnTable } from '#logic/tables/CmnTable';

export interface ShownStep {
  row: CampStep;
  /** How many camps of the team have it as their highest. */
  count: number;
}

/** By their groups: those for teams of many camps, for the first camps, and for all others. */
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
