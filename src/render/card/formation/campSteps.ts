/** The steps of the camp bonus, and which of them a team has reached. */

import { CmnTable, type Row } from '#logic/tables/CmnTable';

export type OfCamp = { camp: number; pos?: number };

export interface CampStep {
  row: Row<'zhenyingattr_cp'>;
  isActive: boolean;
  /** How many camps of the team have it as their highest. */
  count: number;
}

/** Rows for teams of many camps, then those of the first two camps, then those of all others. */
const GROUPS = [-1, 1, 3] as const;
const [MIXED, FIRST, OTHERS] = GROUPS;

const groupOf = (camp: number) => (camp === MIXED ? MIXED : camp < OTHERS ? FIRST : OTHERS);

/** How many heroes stand together; for the mixed steps, how many camps. */
export function countOf(camp: number, team: readonly OfCamp[]): number {
  if (camp !== MIXED) return team.filter((one) => one.camp === camp).length;
  return new Set(team.flatMap((one) => (one.camp > 0 ? [one.camp] : []))).size;
}

/** All steps by their groups. A mixed team gains as such, or by its camps, never both. */
export function campSteps(team: readonly OfCamp[]): CampStep[][] {
  const rows = CmnTable.GetLBList('zhenyingattr_cp');
  const groups = GROUPS.map((group) =>
    rows
      .filter(({ camp }) => camp === group)
      .sort((a, b) => a.reqNum - b.reqNum)
      .map((row): CampStep => ({ row, isActive: false, count: 0 })),
  );
  const reach = (camp: number) => {
    const steps = groups[GROUPS.indexOf(groupOf(camp))]!;
    const reached = steps.filter(({ row }) => row.reqNum <= countOf(camp, team));
    for (const step of reached) step.isActive = true;
    if (reached.length) reached.at(-1)!.count++;
    return reached.length > 0;
  };
  if (!reach(MIXED)) {
    for (const camp of new Set(team.map((one) => one.camp))) if (camp > 0) reach(camp);
  }
  return groups;
}
