/** What a team gains when its heroes are of one camp, or of four different ones. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, type Row } from '../tables/CmnTable';

/** The rows for many different camps stand under this one. */
const DIFFERENT = -1;

/** The camps of the whole team; the leader's is 0 and goes with none. */
export function campBonus(camps: readonly number[]): Attr[] {
  const rows = CmnTable.GetLBList('zhenyingattr_cp');
  const own = camps.filter((camp) => camp > 0);
  const many = best(rows, DIFFERENT, new Set(own).size);
  if (many) return AttrKind.GetStrToPair(many.attrs);
  const attrs: Attr[] = [];
  for (const camp of new Set(own)) {
    // A row holds for its camp and for those after it that have none.
    const rowsOf = Math.max(...rows.filter((row) => row.camp <= camp).map((row) => row.camp));
    const row = best(rows, rowsOf, own.filter((other) => other === camp).length);
    AttrKind.AddMoreAttrs(attrs, row?.attrs ?? '');
  }
  return attrs;
}

/** Only the highest step counts that is reached. */
function best(rows: readonly Row<'zhenyingattr_cp'>[], camp: number, count: number) {
  const reached = rows.filter((row) => row.camp === camp && row.reqNum <= count);
  return reached.sort((a, b) => b.reqNum - a.reqNum)[0];
}
