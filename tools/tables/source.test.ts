/*
 * Writes small sources into temporary folders and reads them back with `readTable`, to check how
 * files are merged and which mistakes are reported. Tables with real declarations are used, so the
 * titles in the sources must be among the declared ones.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { TblFate, TplQuanju } from '#logic/tables/declared/index';
import { readTable } from './source';

/** Creates a folder with the sources of a table. */
function sources(table: string, files: Record<string, string>): string {
  // A new folder for each call also gives new paths, so sheets kept from an earlier case are never
  // returned.
  const folder = mkdtempSync(join(tmpdir(), 'tables-'));
  mkdirSync(join(folder, table));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, table, name), text);
  return folder;
}

test('the files of a table are merged, even with different columns', () => {
  const folder = sources('fate_base_cp', {
    'b.csv': '等级,运势id,运势名称\n2,5,乙\n',
    'a.csv': '运势id,等级\n5,1\n7,1\n',
  });
  const { titles, rows } = readTable(folder, 'fate_base_cp', TblFate);
  // Files are read in order of name, so `a.csv` adds keys 5 and 7 before `b.csv` adds a second row
  // to 5. The row from `a.csv` has no name column and gets an empty cell.
  expect([...rows.keys()]).toEqual([5, 7]);
  expect(rows.get(5)!.map((cells) => cells[titles.indexOf('运势名称')])).toEqual(['', '乙']);
});

test('a script can complement CSV files', () => {
  const folder = sources('fate_base_cp', {
    'a.csv': '运势id,等级\n5,1\n',
    'b.ts': `export default [1, 2].map((lev) => ({ 运势id: 7, 等级: lev, 运势名称: lev > 1 ? '乙' : undefined }));`,
  });
  const { titles, rows } = readTable(folder, 'fate_base_cp', TblFate);
  expect(rows.get(5)).toHaveLength(1);
  expect(rows.get(7)!.map((cells) => cells[titles.indexOf('运势名称')])).toEqual(['', '乙']);
});

test.each([
  [
    'a key in two files',
    { 'a.csv': 'id\n1\n', 'b.csv': 'id\n1\n' },
    /b\.csv: 1 is already in .*a\.csv/,
  ],
  ['a row without a key', { 'a.csv': 'id,desc\n,x\n' }, /without a key/],
  ['a misspelt title', { 'a.csv': 'id,dsc\n1,x\n' }, /no such column: dsc/],
  [
    'a recipe that works out no number',
    { 'a.ts': 'export default [{ "id": NaN }]' },
    /a\.ts: .*not a number/,
  ],
  ['a recipe without rows', { 'a.ts': 'export const made = 1' }, /a\.ts: .*as default/],
  ['a row that is too long', { 'a.csv': 'id\n1,2\n' }, /a\.csv: .*line 2/],
])('%s fails', (_, files, message) => {
  // The cases write `id` for the key column. Only its first occurrence is replaced, which is the
  // title in the header or in the recipe's object.
  const titled = Object.entries(files).map(([name, text]) => [
    name,
    text.replace('id', TplQuanju.titles[0]!),
  ]);
  const folder = sources('globalvalue_cp', Object.fromEntries(titled));
  expect(() => readTable(folder, 'globalvalue_cp', TplQuanju)).toThrow(message);
});

test('a number that the game would read as another one fails, with its place', () => {
  // Returns a function, as `toThrow` has to call the code itself to catch the error.
  const read = (exp: string) => () => {
    const folder = sources('fate_base_cp', { 'a.csv': `运势id,等级,升级经验\n5,2,"${exp}"\n` });
    return readTable(folder, 'fate_base_cp', TblFate);
  };
  for (const exp of ['1,000', '１００', '1E+05', '1O0']) {
    expect(read(exp)).toThrow(`a.csv, row 5, 2, 升级经验: "${exp}" isn't a plain number`);
  }
  // "1次/7天" passes because a character that is neither punctuation nor a space follows the 1, and
  // "10|20" because lists are exempt.
  const valid = ['', ' 100 ', '-1', '1.5', '.5', '3次', '1次/7天', '200（原价300）', '无', '10|20'];
  for (const exp of valid) expect(read(exp)).not.toThrow();
});
