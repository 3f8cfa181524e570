/*
 * Checks how the total value of gifts and the time left decide about the dot, with a single
 * resource row loaded before the cases run.
 */
import { beforeAll, expect, test } from 'vitest';
import { HOUR } from '#utils/seconds';
import { loadTable } from '../../../tests/loadTable';
import { isWorthAVisit } from './worth';

beforeAll(() => loadTable('ziyuanmeiju_cp', 'id,item', '2,701002'));

test.each([
  ['a small gift is not worth a dot', ['701002_10'], undefined, false],
  ['several are, once their total value suffices', ['701002_40', '2_30'], undefined, true],
  ['a small gift is, shortly before it expires', ['701002_10'], HOUR, true],
  ['no gifts, no dot', [], HOUR, false],
])('%s', (_, gifts, left, calls) => {
  // The first parameter only fills `%s` in the title.
  expect(isWorthAVisit(gifts, 60, left)).toBe(calls);
});
