import { type Cells, type Key, keyOf, packBundle } from '#logic/tables/bundle';
import type { TableName } from '#logic/tables/CmnTable';
import { TableParser } from '#logic/tables/TableParser';

/**
 * Loads a table for a test. The first line contains the titles, and the first cell of each row is
 * its key.
 */
export function loadTable(name: TableName, ...lines: string[]) {
  const [titles = [], ...all] = lines.map((line) => line.split(','));
  const rows = new Map<Key, Cells[]>();
  for (const cells of all) {
    const key = keyOf(cells[0]!);
    rows.set(key, [...(rows.get(key) ?? []), cells]);
  }
  new TableParser().parse(packBundle([{ name, titles, rows }]));
}
