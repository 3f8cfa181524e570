/** Opening times of the bun shop, shared by client and server. */

import { CmnTable, type Row } from '../tables/CmnTable';

export interface Bun {
  row: Row<'baozipu_cp'>;
  /** In seconds since 1970; unclaimed buns are lost at the end. */
  begins: number;
  ends: number;
}

/**
 * The buns of the day that starts at `midnight`. Rows depend on the server's age: the newest that
 * already apply are used.
 */
export function bunsOf(serverDay: number, midnight: number): Bun[] {
  const rows = CmnTable.GetLBList('baozipu_cp').filter(({ server }) => server <= serverDay);
  const newest = Math.max(...rows.map(({ server }) => server));
  return rows
    .filter(({ server }) => server === newest)
    .map((row) => ({
      row,
      begins: midnight + secondsOf(row.begainTime),
      ends: midnight + secondsOf(row.endTime),
    }));
}

/** Parses "11:30". */
function secondsOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 3600 + minutes * 60;
}
