/*
 * Runs the check on small tables and compares what it reports. Each case writes a cell into a gift
 * table on disk, reads it back and checks it beside three tables that supply the known ids. The
 * cell in the second row decides which rules the first one has to meet.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { Table } from '#logic/tables/bundle';
import { TplUpGift } from '#logic/tables/declared/index';
import { readTable } from '../tables/source';
import { checkGoods } from './goods';

const table = (name: string, ...ids: number[]): Table => ({
  name,
  titles: [],
  rows: new Map(ids.map((id) => [id, []])),
});
const things = [
  table('wuping_cp_utf8', 480001, 206192),
  table('ziyuanmeiju_cp', 2),
  table('cards_cp', 100105),
];

/** Checks a gift that consists of these goods, beside another one. */
function checked(goods: string, other = '480001_1') {
  const folder = mkdtempSync(join(tmpdir(), 'goods-'));
  // The quotes keep a comma, as in "480001_1,000", inside the cell. By default the other cell is a
  // known item with its count, which makes the column one of goods. With "2_10" it isn't, so only
  // oddly typed numbers are reported.
  const rows = `索引,等级,奖励\n7,20,"${goods}"\n8,30,${other}\n`;
  writeFileSync(join(folder, 'UpgradeGoodGift_cp.csv'), rows);
  return () => checkGoods([...things, readTable(folder, 'UpgradeGoodGift_cp', TplUpGift)]);
}

// A full-width "｜" doesn't split the cell, so the fault quotes both entries as one.
test.each([
  ['480010_5', 'there is no item 480010'],
  ['48001_5', 'there is no item 48001'],
  ['480001_5|5_100', 'there is no item 5'],
  ['480001|2_100', '"480001" isn'],
  ['2_100|480001', '"480001" isn'],
  ['480001_5｜2_100', '"480001_5｜2_100" isn'],
  ['2_100｜480001_5', '"2_100｜480001_5" isn'],
  ['480001_1,000', '"480001_1,000" isn'],
  ['480001_5OO', '"480001_5OO" isn'],
  ['480001-50', '"480001-50" isn'],
  ['480001_1.5', '1.5 is no number of items'],
  ['2_10|480001_-1', '-1 is no number of items'],
])('mistyped goods fail, with their place: %s', (goods, fault) => {
  expect(checked(goods)).toThrow(`UpgradeGoodGift_cp.csv, row 7, 奖励: ${fault}`);
});

test.each(['2_1,000', '2_１００', '2_10｜1_500'])('so do resources alone: %s', (goods) => {
  expect(checked(goods, '2_10')).toThrow(`奖励: "${goods}" isn't made of plain numbers`);
});

// The unknown 470000 passes, as ids are only looked up in entries of exactly two numbers.
test.each([
  '480001_5|2_100|100105_1',
  '480001:5|2:100',
  '480001_5_-1|206192_2_3',
  '480001|206192',
  '480001',
  '470000:206192_1',
  '0',
  '480001_1|0_0',
  '20:00登录就有',
  '1-3名',
])('other lists are valid: %s', (goods) => {
  expect(checked(goods)).not.toThrow();
});

test('texts of digits are no lists', () => {
  for (const text of ['3，2，1……', '20：00']) expect(checked(text, '2_10')).not.toThrow();
});
