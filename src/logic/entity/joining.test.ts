/*
 * Checks which result code a hero gets against a team, and which heroes are picked from a list.
 * Heroes are built with defaults that raise no objection, so that each case adds just the facts it
 * is about.
 */
import { expect, test } from 'vitest';
import { fitting, IN_TOWN, type Joiner, whyNot } from './joining';

/**
 * The family defaults to the id, so two heroes clash only if a case says so.
 */
const hero = (id: number, more: Partial<Joiner> = {}): Joiner => ({
  id,
  family: id,
  stars: 5,
  duties: [],
  ...more,
});
const lent = (id: number, standsFor: number, isActive = true) =>
  hero(id, { lent: { standsFor, isActive } });

test('gives the reason against a hero, in either order', () => {
  // A link or replacement is recorded on one hero only, but must count from both sides. The last
  // two stand for absent heroes, which leaves only the limit on lent ones.
  const pairs: [one: Joiner, other: Joiner, code: number | undefined][] = [
    [hero(1), hero(2), undefined],
    [hero(1, { link: 2 }), hero(2), 27],
    [hero(1, { family: 7 }), hero(2, { family: 7 }), 7],
    [lent(1, 2), hero(2), 3],
    [lent(1, 8), lent(2, 9), 20],
  ];
  for (const [one, other, code] of pairs) {
    const codes = [whyNot(one, [other]), whyNot(other, [one])].map((why) => why?.codes['7.2']);
    expect(codes, JSON.stringify([one, other])).toEqual([code, code]);
  }
  // Harmless duties before an excluding one must not hide it.
  const alone: [Joiner, number | undefined][] = [
    [hero(1, { duties: ['locked', 'onErrand', 'hasStandIn', 'fights'] }), undefined],
    [hero(1, { duties: ['linked', 'enshrined'] }), 26],
    [hero(1, { duties: ['serves'] }), 3],
    [hero(1, { stars: 3 }), 3],
    [hero(1, { stars: 3, duties: ['leads'] }), undefined],
    [lent(1, 2, false), 23],
    [hero(1, { against: IN_TOWN }), 25],
  ];
  for (const [one, code] of alone) {
    // The hero may be in the team already.
    expect(whyNot(one, [one])?.codes['7.2'], JSON.stringify(one)).toBe(code);
  }
});

test('picks in order, without duplicates', () => {
  const [first, copy, friend] = [hero(1), hero(2, { family: 1 }), hero(3)];
  expect(fitting([first, copy, first, friend])).toEqual([first, friend]);
});
