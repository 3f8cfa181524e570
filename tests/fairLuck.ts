/**
 * Fails tests in which a request was refused after it had drawn: a refusal undoes everything, so players would try again
 * until they are lucky. Check everything first, then draw.
 */

import { afterAll, afterEach, expect } from 'vitest';
import { Features, nameOf } from '../server/core/features';
import { Refusal } from '../server/feature';
import { draws } from './draws';

const unfair = new Set<string>();
const { answer } = Features.prototype;

Features.prototype.answer = function (player, request) {
  const before = draws.count;
  try {
    answer.call(this, player, request);
  } catch (error) {
    if (error instanceof Refusal && draws.count > before) unfair.add(nameOf(request));
    throw error;
  }
};

afterEach(() => {
  const all = [...unfair];
  unfair.clear();
  expect(all, 'requests that were refused after they had drawn').toEqual([]);
});
afterAll(() => {
  Features.prototype.answer = answer;
});
