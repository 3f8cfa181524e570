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

/** File and key of each row, for error messages. */
export const places = new WeakMap<Cells, string>();

/**
 * Returns the table with all declared columns, even if the source lacks some. Empty without a
 * source.
 */
export function readTable(folder: string, name: string, declaration: Declaration): Table {
  const { titles, idsOf } = declaration;
  const numbers = numbersIn(declaration);
  const rows = new Map<Key, Cells[]>();
  const found = new Map<string, string>();
  for (const file of filesOf(join(folder, name))) {
    for (const row of rowsOf(file, titles)) {
      const ids = idsOf(row);
      const id = ids.join(', ');
      const place = `${file}, row ${id}`;
      const wrong = numbers.find((title) => isMisread(row[title] ?? ''));
      if (wrong) throw new Error(`${place}, ${wrong}: "${row[wrong]}" isn't a plain number`);
      if (ids.includes('NaN') || ids.includes('')) throw new Error(`${file}: a row without a key`);
      if (found.has(id)) throw new Error(`${file}: ${id} is already in ${found.get(id)}`);
      found.set(id, file);
      const key = keyOf(ids[0]!);
      const cells = titles.map((title) => row[title] ?? '');
      places.set(cells, place);
      rows.set(key, [...(rows.get(key) ?? []), cells]);
    }
  }
  return { name, titles, rows };
}

/** Returns the columns that the game reads only as numbers. */
const numbersIn = ({ titles, columns }: Declaration): string[] =>
  titles.filter((title) =>
    columns.every((column) => column.title !== title || column.read('1', {}) === 1),
  );

/**
 * Whether the game reads only the first digits of a number, or none: "1,000" and "1E+05" as 1,
 * "１００" as nothing. Units and notes may follow a number, and of a list the game uses the first one.
 */
function isMisread(cell: string): boolean {
  if (/[_|]/.test(cell)) return false;
  const rest = cell.replace(/^\s*[+-]?\d*(\.\d+)?/, '');
  return rest === cell ? /\p{N}/u.test(cell) : /^([\p{P}\p{Z}]|[eElO]\W?)?\p{N}/u.test(rest);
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
