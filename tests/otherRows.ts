/**
 * Gives a running game different tables, like those of another server:
 *
 *   otherRows('paihangbang_cp', (rows) => rows.map((row) => ({ ...row, index: '1' })));
 *
 * Rows have the names of a record's fields, and the texts of their cells.
 */

import { onTestFinished } from 'vitest';
import { type Cells, type Key, keyOf, packBundle } from '#logic/tables/bundle';
import type { Row, TableName } from '#logic/tables/CmnTable';
import { TableBase } from '#logic/tables/TableBase';
import { TableParser } from '#logic/tables/TableParser';

type Texts<Name extends TableName> = { [Field in keyof Row<Name>]?: string | number };

/** Until the end of the test. */
export function otherRows<Name extends TableName>(
  name: Name,
  change: (rows: Texts<Name>[]) => Texts<Name>[],
) {
  const titles = TableBase.m_Sessions.get(name)!;
  const own = TableBase.m_LoaderBaseFiles.get(name)!;
  const { columns } = TableBase.m_LBObj.get(name) as unknown as {
    columns: { name: string; title: string | null }[];
  };
  const fields = columns.filter(({ title }) => titles.includes(title!));
  const textsOf = (cells: Cells) =>
    Object.fromEntries(fields.map((one) => [one.name, cells[titles.indexOf(one.title!)]!]));
  const cellsOf = (texts: Record<string, unknown>) =>
    titles.map((title) => {
      const field = fields.find((one) => one.title === title);
      return String((field && texts[field.name]) ?? '');
    });

  const rows = new Map<Key, Cells[]>();
  const before = own.keys().flatMap((key) => own.get(key).map(textsOf));
  for (const texts of change(before as Texts<Name>[])) {
    const cells = cellsOf(texts);
    const key = keyOf(cells[0]!);
    rows.set(key, [...(rows.get(key) ?? []), cells]);
  }
  new TableParser().parse(packBundle([{ name, titles: [...titles], rows }]));
  TableBase.m_decodeRecObj.get(name)?.clear();
  onTestFinished(() => {
    TableBase.store(name, titles, own);
    TableBase.m_decodeRecObj.get(name)?.clear();
  });
}
