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
  vi.resetModules();
  const { graphemesOf } = await import('./graphemes');
  await import('./balanceLines');
  expect([...graphemesOf('👍🏽好')]).toEqual(signs);
});
