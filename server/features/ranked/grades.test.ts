/*
 * Plays short runs of victories and defeats through the standing rules and compares points, buffer
 * and grade. The tables are opened once beforehand, because the limits of grades come from them.
 */
import { beforeAll, expect, test } from 'vitest';
import { beginOf, completedWith } from '#logic/entity/ranked';
import { openTables } from '../../core/tables';
import { afterMatch, firstStanding, inNewSeason, type Standing } from './grades';

beforeAll(openTables);

const standing = (more: Partial<Standing>): Standing => ({ ...firstStanding, ...more });
const play = (from: Standing, ...results: boolean[]) =>
  results.reduce((now, hasWon) => afterMatch(now, hasWon, 25), from);

test('points fill a lantern, and winning two of three matches lights the next one', () => {
  const full = play(firstStanding, true, true, true, true);
  expect(full).toMatchObject({ points: 100, grade: 1 });
  expect(play(full, true, false)).toMatchObject({ grade: 1, series: { played: 2, won: 1 } });
  // The promoting victory adds 25 to the full 100; earlier matches of the series leave the points
  // alone.
  expect(play(full, true, false, true)).toMatchObject({ points: 125, grade: 2, best: 2 });

  const failed = play(full, false, false);
  expect(failed).toMatchObject({ points: 70, grade: 1, series: { played: 0, won: 0 } });
});

test('a defeat takes the buffer first, then points, then the grade', () => {
  // Three defeats at 25 each: the buffer drops from 40 to 15; then 15 buffer and 10 points go;
  // then 25 points, which falls below the start of grade 3.
  const before = standing({ grade: 3, best: 3, points: 210, buffer: 40 });
  expect(play(before, false)).toMatchObject({ points: 210, buffer: 15, grade: 3 });
  expect(play(before, false, false)).toMatchObject({ points: 200, buffer: 0, grade: 3 });
  expect(play(before, false, false, false)).toMatchObject({ points: 175, grade: 2, best: 3 });
  expect(play(firstStanding, false)).toMatchObject({ points: 0, grade: 1 });
});

test('the highest grade has no limit of points, and starts the next season two grades lower', () => {
  // Two victories promote from 1800 to 1825, and four more add 100 without a limit.
  const king = play(standing({ grade: 18, points: 1800 }), true, true, true, true, true, true);
  expect(king).toMatchObject({ grade: 19, points: 1925 });
  expect(inNewSeason(king)).toMatchObject({ grade: 17, best: 17, points: beginOf(17) });
  expect([99, 100, 1799, 5000].map(completedWith)).toEqual([0, 1, 17, 19]);
});
