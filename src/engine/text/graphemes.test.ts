/*
 * Checks grapheme splitting with and without `Intl.Segmenter`, and that oversized clusters fall
 * apart into code points.
 */
import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

test.each([
  ['supports', Intl, ['👍🏽', '好']],
  ['does not support', { Segmenter: undefined }, ['👍', '🏽', '好']],
])('a text is split into graphemes if the browser %s them', async (_, intl, signs) => {
  vi.stubGlobal('Intl', intl);
  // The segmenter is created when the module loads, so the stubbed `Intl` takes effect only in a
  // freshly imported copy.
  vi.resetModules();
  const { graphemesOf } = await import('./graphemes');
  await import('./balanceLines');
  expect([...graphemesOf('👍🏽好')]).toEqual(signs);
});

test.each([
  ['ế', 1],
  ['👩🏽‍❤️‍💋‍👨🏽', 1],
  [`a${'\u0301'.repeat(190)}`, 191],
  ['😀\u200d'.repeat(50), 100],
])('only real characters stay in one piece: %s', async (text, count) => {
  const { graphemesOf } = await import('./graphemes');
  expect([...graphemesOf(text.normalize('NFD'))]).toHaveLength(count);
});
