/**
 * Team bonus for heroes of the same camp, or of at least four different ones, shared by client and
 * server.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, type Row } from '../tables/CmnTable';

export type CampStep = Row<'zhenyingattr_cp'>;

/** Pseudo camp of the rows for different camps. */
const DIFFERENT = -1;

/**
 * Returns the bonus steps that a team has reached, from the camps of all its heroes. The leader's
 * may be 0, which counts for none. A team gets either the bonus for different camps or the highest
 * step of each camp, never both.
 */
export function reachedSteps(camps: readonly number[]): CampStep[] {
  const rows = CmnTable.GetLBList('zhenyingattr_cp');
  const own = camps.filter((camp) => camp > 0);
  const many = best(rows, DIFFERENT, new Set(own).size);
  if (many) return [many];
  return [...new Set(own)].flatMap((camp) => {
    // Rows apply to their camp and to the following ones without rows.
    const rowsOf = Math.max(...rows.filter((row) => row.camp <= camp).map((row) => row.camp));
    return best(rows, rowsOf, own.filter((other) => other === camp).length) ?? [];
  });
}

export const campBonus = (camps: readonly number[]): Attr[] =>
  AttrKind.AddAttrsByArray(
    [],
    reachedSteps(camps).flatMap(({ attrs }) => AttrKind.GetStrToPair(attrs)),
  );

/** Returns the highest step reached. */
function best(rows: readonly CampStep[], camp: number, count: number): CampStep | undefined {
  const reached = rows.filter((row) => row.camp === camp && row.reqNum <= count);
  return reached.sort((a, b) => b.reqNum - a.reqNum)[0];
}
