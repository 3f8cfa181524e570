import { beforeAll, expect, test } from 'vitest';
import { HOUR } from '#utils/seconds';
import { loadTable } from '../../../tests/loadTable';
import { isWorthAVisit } from './worth';

beforeAll(() => loadTable('ziyuanmeiju_cp', 'id,item', '2,701002'));

test.each([
  ['a small gift waits for others', ['701002_10'], undefined, false],
  ['until together they are worth the way', ['701002_40', '2_30'], undefined, true],
  ['or until it would be lost', ['701002_10'], HOUR, true],
  ['nothing calls nobody', [], HOUR, false],
])('%s', (_, gifts, left, calls) => {
  expect(isWorthAVisit(gifts, 60, left)).toBe(calls);
});
