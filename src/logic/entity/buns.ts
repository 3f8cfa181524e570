/** When the bun shop has buns, for client and server. */

import { CmnTable, type Row } from '../tables/CmnTable';

export interface Bun {
  row: Row<'baozipu_cp'>;
  /** In seconds since 1970; at its end they are gone. */
  begins: number;
  ends: number;
}

/** Those of a day that begins at `midnight`. They go by the age of the server: the newest rows that stand already. */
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

/** "11:30" */
function secondsOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 3600 + minutes * 60;
}
