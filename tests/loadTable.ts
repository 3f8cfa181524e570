import { type Cells, type Key, keyOf, packBundle } from '#logic/tables/bundle';
import type { TableName } from '#logic/tables/CmnTable';
import { TableBase } from '#logic/tables/TableBase';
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
  // Earlier tests may have read the same rows.
  for (const key of rows.keys()) TableBase.m_decodeRecObj.get(name)?.delete(key);
}
