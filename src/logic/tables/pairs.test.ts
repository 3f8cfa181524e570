/*
 * Checks how lists of number pairs are read from text such as "1001_5|2003_1", and how such lists
 * become dictionaries keyed by the first number.
 */
import { expect, test } from 'vitest';
import { AttrPair } from './AttrPair';
import { IdCount } from './IdCount';
import { IntPair } from './IntPair';

const plain = (pairs: readonly IntPair[]) => pairs.map((pair) => [pair.first, pair.second]);

test('lists skip malformed pairs', () => {
  // Dropped are the two empty parts, "7" with one number and "1_2_3" with three.
  expect(plain(IdCount.parseToArray('1001_5||7|1_2_3|2003_1|'))).toEqual([
    [1001, 5],
    [2003, 1],
  ]);
  // The separator of the list comes first, that of a pair second.
  expect(plain(IdCount.parseToArray('1001:5|1002:6', '|:'))).toEqual([
    [1001, 5],
    [1002, 6],
  ]);
  expect(IdCount.parseToArray('')).toEqual([]);
  expect(IdCount.parseFrom('5')).toBeUndefined();
});

test('attributes may be fractions, and rates are scaled from ten-thousandths', () => {
  expect(plain(AttrPair.parseToArray('3_12.5'))).toEqual([[3, 12.5]]);
  expect(plain(AttrPair.parseToArray('3_150', '|_', true))).toEqual([[3, 0.015]]);
  // Values of a repeated attribute add up: 10 + 5 = 15.
  expect(AttrPair.parseToDict('1_10|2_3|1_5')).toEqual({ 1: 15, 2: 3 });
});

test('of pairs with the same first number, the last one wins', () => {
  const pairs = IntPair.parseToArray('1_5|1_7');
  expect(IntPair.genDictFirst2Obj(pairs)[1]).toBe(pairs[1]);
});
