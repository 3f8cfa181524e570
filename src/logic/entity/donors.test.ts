/*
 * Checks how donors are spread over ranks with minimum amounts, and which prize a rank and amount
 * earn, using small hand-made tables instead of the game's own.
 */
import { describe, expect, test } from 'vitest';
import { type Prize, place, prizeFor } from './donors';

const bands = [
  { rank: 3, param4: 100 },
  { rank: 10, param4: 50 },
];
const placesOf = (values: number[]) =>
  place(
    values.map((dwValue) => ({ dwValue })),
    bands,
  ).map(({ entry, needed }) => entry?.dwValue ?? `free ${needed}`);

test('a rank stays free if no player has given enough for it', () => {
  expect(placesOf([120, 80, 60])).toEqual([120, 'free 100', 'free 100', 80, 60]);
  expect(placesOf([])).toEqual(['free 100', 'free 50', 'free 0']);
  // The lone donor misses even the 50 for rank 10, so all ten ranks stay free and the entry itself
  // is dropped.
  expect(placesOf([10])).toHaveLength(10);
});

describe('prizes', () => {
  // A `subRwds` that is empty or '0' would stop a lower band's prize from counting.
  const prize = (rank: number, subGoal: number) =>
    ({ rank, subGoal, rwds: `prize ${rank}`, subRwds: 'better' }) as Prize;
  const all = [prize(1, 900), prize(2, 600), prize(3, 300), prize(10, 0)];

  // With 400 at rank 2, 300 is met but 600 is not: prize 3, 200 short.
  test.each([
    ['reaches their goal', 2, 700, 'prize 2', 0],
    ['reaches only the one below', 2, 400, 'prize 3', 200],
    ['reaches none', 2, 100, 'prize 2', 200],
    ['is beyond the first three', 7, 1, 'prize 10', 0],
  ])('who %s', (_who, rank, given, goods, short) => {
    expect(prizeFor(rank, given, all)).toEqual({ goods, short });
  });
  test('there is no prize beyond the last rank', () => {
    expect(prizeFor(11, 5000, all)).toBeUndefined();
  });
});
