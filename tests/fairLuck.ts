/**
 * Fails tests in which a request was refused after it had drawn: a refusal undoes everything, so
 * players would try again until they are lucky. Check everything first, then draw.
 */

import { afterEach, expect } from 'vitest';
import { nameOf } from '../server/core/features';
import { Refusal } from '../server/feature';
import { draws } from './draws';
import { onRequest } from './intercept';

const unfair = new Set<string>();

onRequest((_player, request, answer) => {
  const before = draws.count;
  try {
    answer();
  } catch (error) {
    if (error instanceof Refusal && draws.count > before) unfair.add(nameOf(request));
    throw error;
  }
});

afterEach(() => {
  const all = [...unfair];
  unfair.clear();
  expect(all, 'requests that were refused after they had drawn').toEqual([]);
});
