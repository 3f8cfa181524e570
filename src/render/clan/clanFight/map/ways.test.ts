/*
 * Checks the route search on two kinds of map: small ones written as letters, where a route reads
 * as a string, and a full grid where the goal doesn't exist.
 */
import { expect, test } from 'vitest';
import { wayTo } from './ways';

/** Islands with their neighbours; upper-case ones belong to the guild. */
const sea = (near: Record<string, string>) => {
  const names = Object.keys(near);
  const indexOf = (name: string) => names.indexOf(name);
  const isOurs = (island: number) => /[A-Z]/.test(names[island]!);
  const to = (goal: string, from: string) =>
    wayTo(indexOf(goal), indexOf(from), {
      near: (one) => [...near[names[one]!]!].map(indexOf),
      isOurs,
    })
      ?.map((one) => names[one])
      .join('');
  return { to };
};

test('ships go through islands of the guild, by the way that is found last within a step', () => {
  const { to } = sea({ S: 'AB', A: 'B', B: 'g', g: 'Bx', x: 'g' });
  // From S, the first step stores SA and SB. In the second step A comes first and replaces SB with
  // SAB, so B, handled next, finds g by the longer way.
  expect(to('g', 'S')).toBe('SABg');
  expect(to('B', 'S')).toBe('SB');
  expect(to('x', 'S')).toBeUndefined();
  expect(sea({ S: 'gA', A: 'g', g: '' }).to('g', 'S')).toBe('Sg');
});

test('where no way leads it says so at once, however many islands the guild has', () => {
  const size = 8;
  const all = Array.from({ length: size * size }, (_, at) => at);
  const near = (tile: number) =>
    all.filter((other) => {
      const dx = Math.abs((tile % size) - (other % size));
      const dy = Math.abs(Math.floor(tile / size) - Math.floor(other / size));
      return dx + dy === 1;
    });
  // The grid has tiles 0 to 63, so 99 is nobody's neighbour.
  expect(wayTo(99, 0, { near, isOurs: () => true })).toBeUndefined();
});
