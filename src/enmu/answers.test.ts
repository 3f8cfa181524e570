/*
 * Checks small lookups of this folder against the real game tables: damage masks, replay labels,
 * resource amounts and the numbering of red dots. The tables are parsed once before all tests, so
 * the template file must have been built and the tests must run from the folder that contains
 * `build`. The player's record is the only state a test changes here, and it is cleared after each
 * one.
 */
import { readFileSync } from 'node:fs';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { TableParser } from '#logic/tables/TableParser';
import { player } from '#utils/player';
import { BattleDmgDefine } from './battle';
import { ResTypeEm } from './item/ResTypeEm';
import { RedEm } from './RedEm';
import { VideoOperType } from './VideoOperType';

beforeAll(() => {
  new TableParser().parse(readFileSync('build/world/template/sgTabs'));
});
afterEach(() => {
  player.record = undefined;
});

test('the sign bit of a damage mask works like all others', () => {
  // The functions are taken off the class, so they must work without `this`.
  const { HaveDamageType, GetReliveDamageType, IsDirectInjury } = BattleDmgDefine;
  const revival = GetReliveDamageType(2);
  expect(HaveDamageType(revival | 4, revival)).toBe(true);
  // This mask has every bit except the sign bit, so a revival must not be found in it.
  expect(HaveDamageType(0x7fffffff, revival)).toBe(false);
  // Hit, dodge, status effect, reflected.
  expect([1, 2, 1 | (1 << 20), 64].map(IsDirectInjury)).toEqual([true, true, false, false]);
});

test.each([
  [2, '0', '全部'],
  [2, '3', '3名以内'],
  [2, '3_5', '3-5名'],
  [18, '40', '40级以上'],
  [18, '40_60', '40级'],
  [9, '1', '四强赛'],
  [16, '7', '全部'],
  [-1, '5', ''],
  [7, '0', ''],
])('the label of replays of kind %i for %s', (type, range, label) => {
  expect(VideoOperType.getDesc(type, range, true)).toBe(label);
});

test("resource amounts come from the server's counters, and are never negative", () => {
  const wealth: Record<number, number> = { 3: 500, 37: 8, 62: -1 };
  const record = {
    CoinRes: { GetValue: (id: number) => wealth[id] ?? 0 },
    coinCotainer: { 5555: 6 },
  };
  // Before login there is no record, and the amount must be 0 instead of an error.
  expect(ResTypeEm.GetOwnResNum(1)).toBe(0);
  player.record = record as unknown as typeof player.record;
  expect([1, 6, 55, 5555, 5556, 0, -3].map(ResTypeEm.GetOwnResNum)).toEqual([
    500, 8, 0, 6, 0, 0, 0,
  ]);
  expect(ResTypeEm.GetResType(62)).toBe(55);
  expect(ResTypeEm.GetResItemID(5555)).toBe(5555);
});

test('red dots have unique numbers, with 200 reserved for passes', () => {
  const ranges: Record<string, number> = { RedEm_ZL_P1: 200, RedEm_ZL_P2: 200 };
  const dots = Object.entries(RedEm);
  // A dot clashes if its number lies within another's range: one at 200 with 200 reserved covers
  // 200 to 399. Names are collected so that a failure shows the pairs.
  const sharing = dots.flatMap(([name, id]) =>
    dots
      .filter(([other, at]) => other !== name && at >= id && at < id + (ranges[name] ?? 1))
      .map(([other]) => `${name} and ${other}`),
  );
  expect(sharing).toEqual([]);
});
