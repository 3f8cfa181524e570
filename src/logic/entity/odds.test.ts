/*
 * Checks which rows `holdingOn` keeps, including on a period's last day.
 */
import { expect, test } from 'vitest';
import { holdingOn } from './odds';

test.each([
  [1, [3, 3]],
  [5, [7]],
  [30, [30]],
  [31, [0]],
])('on day %i the odds of the first period that has not ended count', (day, periods) => {
  // Day 31 exceeds every end, so only 0 remains.
  const rows = [3, 3, 7, 30, 0].map((openday) => ({ openday }));
  expect(holdingOn(day, rows).map(({ openday }) => openday)).toEqual(periods);
});
