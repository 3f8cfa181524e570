/** What a team gains when its heroes are of one camp, or of four different ones. For client and server. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, type Row } from '../tables/CmnTable';

export type CampStep = Row<'zhenyingattr_cp'>;

/** The rows for many different camps stand under this one. */
const DIFFERENT = -1;

/**
 * The steps that a team has reached, by the camps of all its heroes; the leader's may be 0 and goes with none. A mixed team
 * gains as such, or each camp its highest step, never both.
 */
export function reachedSteps(camps: readonly number[]): CampStep[] {
  const rows = CmnTable.GetLBList('zhenyingattr_cp');
  const own = camps.filter((camp) => camp > 0);
  const many = best(rows, DIFFERENT, new Set(own).size);
  if (many) return [many];
  return [...new Set(own)].flatMap((camp) => {
    // A row holds for its camp and for those after it that have none.
    const rowsOf = Math.max(...rows.filter((row) => row.camp <= camp).map((row) => row.camp));
    return best(rows, rowsOf, own.filter((other) => other === camp).length) ?? [];
  });
}

export const campBonus = (camps: readonly number[]): Attr[] =>
  AttrKind.AddAttrsByArray(
    [],
    reachedSteps(camps).flatMap(({ attrs }) => AttrKind.GetStrToPair(attrs)),
  );

/** Only the highest step counts that is reached. */
function best(rows: readonly CampStep[], camp: number, count: number): CampStep | undefined {
  const reached = rows.filter((row) => row.camp === camp && row.reqNum <= count);
  return reached.sort((a, b) => b.reqNum - a.reqNum)[0];
}
