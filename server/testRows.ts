/** Puts rows into a table for a test: `setRows('buyherobag_cp', 'id,cost,grid', '1,100,5')`. */

import { keyOf, packBundle } from '#logic/tables/bundle';
import { TableParser } from '#logic/tables/TableParser';

export function setRows(name: string, titles: string, ...lines: string[]) {
  const cells = lines.map((line) => line.split(','));
  const rows = new Map(cells.map((row) => [keyOf(row[0]!), [row]]));
  new TableParser().parse(packBundle([{ name, titles: titles.split(','), rows }]));
}
