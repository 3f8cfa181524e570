import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

test.each([
  ['knows', Intl, ['👍🏽', '好']],
  ['does not know', { Segmenter: undefined }, ['👍', '🏽', '好']],
])('a text is taken apart where the browser %s what belongs together', async (_, intl, signs) => {
  vi.stubGlobal('Intl', intl);
  vi.resetModules();
  const { graphemesOf } = await import('./graphemes');
  await import('./balanceLines');
  expect([...graphemesOf('👍🏽好')]).toEqual(signs);
});
