/*
 * Checks that star rules naming heroes absent from the card table come out undefined instead of
 * throwing.
 */
import { expect, test, vi } from 'vitest';
import { loadTable } from '../../../tests/loadTable';
import { game } from '../tables/game';
import { starRule } from './starRules';

test('a row with a missing hero disables only that star', () => {
  loadTable('cards_cp', '英雄ID,星级', '100304,4', '100305,5');
  // Neither hero of the first row is loaded above; the second row lacks only 777705, in its cost.
  loadTable(
    'heroshengxing_cp',
    '英雄ID,升星英雄,升星消耗英雄池1',
    '999905,999906,',
    '100304,100305,777705_1',
  );
  // Replaced before the lookups, since only later calls are recorded.
  const failed = vi.spyOn(game.log, 'error').mockImplementation(() => {});
  expect([999905, 100304].map(starRule)).toEqual([undefined, undefined]);
  expect(failed.mock.calls.flat().join()).toContain('未找到英雄数据 : 999905');
  failed.mockRestore();
});
