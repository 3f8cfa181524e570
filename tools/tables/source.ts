/**
 * Reads the source of a table: `<table>.csv`, or a folder of CSV files and generating scripts that
 * each contain some of the rows.
 */

import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Cells, type Key, keyOf, type Table } from '#logic/tables/bundle';
import type * as declared from '#logic/tables/declared/index';
import { readSheet, SOURCE } from './sheet';

type Declaration = (typeof declared)[keyof typeof declared];

/**
 * Returns the table with all declared columns, even if the source lacks some. Empty without a
 * source.
 */
export function readTable(folder: string, name: string, { titles, idsOf }: Declaration): Table {
  const rows = new Map<Key, Cells[]>();
  const found = new Map<string, string>();
  for (const file of filesOf(join(folder, name))) {
    for (const row of rowsOf(file, titles)) {
      const ids = idsOf(row);
      const id = ids.join(', ');
      if (ids.includes('NaN') || ids.includes('')) throw new Error(`${file}: a row without a key`);
      if (found.has(id)) throw new Error(`${file}: ${id} is already in ${found.get(id)}`);
      found.set(id, file);
      const key = keyOf(ids[0]!);
      rows.set(key, [...(rows.get(key) ?? []), titles.map((title) => row[title] ?? '')]);
    }
  }
  return { name, titles, rows };
}

function filesOf(path: string): string[] {
  const single = ['csv', 'ts'].map((kind) => `${path}.${kind}`).filter(existsSync);
  if (single.length || !existsSync(path)) return single;
  const names = readdirSync(path).filter((name) => SOURCE.test(name));
  return names.sort().map((name) => join(path, name));
}

function rowsOf(file: string, titles: readonly string[]): Record<string, string>[] {
  try {
    const sheet = readSheet(file);
    const unknown = sheet.titles.filter((title) => !titles.includes(title));
    if (unknown.length) {
      throw new Error(`no such column: ${unknown.join(', ')}; there are: ${titles.join(', ')}`);
    }
    return sheet.rows;
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`);
  }
}
