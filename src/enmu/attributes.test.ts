/*
 * Checks the arithmetic on attribute lists: applying rates, growing, adding, rounding, formatting
 * and parsing. Lists are written as text such as "1_100|5_2000", turned into entries by `list` and
 * back by `text`, so the expected strings also fix the order of the entries. Rates are in
 * ten-thousandths, so 1000 means 10%. The tables must be parsed before the first test.
 */
import { readFileSync } from 'node:fs';
import { beforeAll, expect, test } from 'vitest';
import { AttrPair } from '#logic/tables/AttrPair';
import { TableParser } from '#logic/tables/TableParser';
import { type Attr, AttrKind } from './AttrKind';

beforeAll(() => {
  new TableParser().parse(readFileSync('build/world/template/sgTabs'));
});

/** Converts between "1_100|5_2000" and lists. */
const list = (text: string) => AttrKind.GetStrToPair(text);
/**
 * Rounding to two decimals hides floating-point noise: 100 raised twice by 10% is slightly more
 * than 121.
 */
const text = (entries: readonly Attr[]) =>
  entries.map(({ type, value }) => `${type}_${Math.round(value * 100) / 100}`).join('|');

// The two steps multiply instead of adding up: 1000 becomes 1100 and then 1210, not 1200. Used
// rates vanish from the result, and the last check proves that the input stays unchanged.
test.each([
  // Growth rates apply first, then the others to the result.
  ['1_1000|5_1000|9_1000', '1_1210'],
  ['9_1000|1_1000|5_1000', '1_1210'],
  ['56_100|60_1000|62_1000|12_500', '56_121'],
  // Rates without a matching attribute, zeros and reductions.
  ['5_1000|2_0|3_200|11_-5000|54_700', '3_100|54_700'],
])('applies the rates of %s: %s', (before, after) => {
  const entries = list(before);
  expect(text(AttrKind.GetPercentAbiIntoFinal(entries))).toBe(after);
  expect(text(entries)).toBe(before);
});

test('can keep rates for display, and add speed per level', () => {
  expect(text(AttrKind.GetPercentAbiIntoFinal(list('1_1000|5_1000'), false))).toBe('1_1100|5_1000');
  // Half a point per level at level 10 adds 5 to a speed of 100; a negative rate takes nothing
  // away.
  expect(text(AttrKind.GetPercentAbiIntoFinal(list('4_100|54_5000'), true, 10))).toBe('4_105');
  expect(text(AttrKind.GetPercentAbiIntoFinal(list('4_100|54_-5000'), true, 10))).toBe('4_100');
});

test('growth rates raise base attributes, inner rates only their own list', () => {
  const grown = AttrKind.MultiplyAttrWithNewArray(list('1_100|56_50|20_5'), list('5_2000|62_1000'));
  expect(text(grown)).toBe('1_120|20_5|56_55');
  // Two equal inner rates compound, 100 to 110 to 121, and stay in the list, which is changed in
  // place.
  const inner = list('1_100|70_1000|70_1000|3_10');
  AttrKind.addFinalMultiplyAttr(inner);
  expect(text(inner)).toBe('1_121|70_1000|70_1000|3_10');
});

test("adding lists doesn't change the source, such as table records", () => {
  const ofTable = AttrPair.parseToArray('1_100|2_30');
  const sum = AttrKind.AddAttrsByArray([], ofTable);
  // Adding the same list again would alter the table's records if the first sum had taken over its
  // entries instead of copying them.
  AttrKind.AddAttrsByArray(sum, ofTable);
  AttrKind.AddMoreAttrs(sum, '1_5|7_1|0');
  expect(text(sum)).toBe('1_205|2_60|7_1');
  expect(text(ofTable)).toBe('1_100|2_30');
});

test('panels show rounded values, attack first, without hidden kinds', () => {
  // Values that round to 0 stay in the list, as 3_0.4 shows.
  expect(text(AttrKind.GetRoundAttr(list('1_10.5|2_3.2|999_7|3_0.4|12345_1')))).toBe(
    '2_3|1_11|3_0',
  );
  expect(AttrKind.GetFightScoreByAttrArray(list('999_50|12345_7'))).toBe(50);
});

test('formats rates as percentages, and keeps any text after them', () => {
  // Takes the first of these kinds that is shown as a percentage, so the test doesn't depend on a
  // particular one.
  const rate = [9, 10, 11, 12].find(AttrKind.PrecentShow)!;
  const show = (value: number | string) => AttrKind.GetAttrShowStr(rate, value);
  expect([show(1250), show(-1234), show('1000（+5）')]).toEqual([
    '12.5%',
    '-12.34%',
    '10.0%（+5）',
  ]);
  expect(AttrKind.GetAttrShowStr(1, 1250)).toBe('1250');
});

test('parses attributes for jobs, and pairs in either order', () => {
  expect(AttrKind.GetAttrStrToArray1('1_2_30|3_1_5')).toEqual([
    { job: 1, type: 2, value: 30 },
    { job: 3, type: 1, value: 5 },
  ]);
  // With the last argument true, the second number of each pair becomes the key.
  expect(AttrKind.GetAttrStrToObj('1000001_3|1000002_5', '|', '_', true)).toEqual({
    3: 1000001,
    5: 1000002,
  });
  expect(AttrKind.AttrTypeFromJobAttrType(AttrKind.AttrTypeToJobAttr(2, 3))).toBe(2);
});
