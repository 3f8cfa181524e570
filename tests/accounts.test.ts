/** The page asks for the account in its address, or the one that earlier versions stored. */

import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';

/**
 * Takes the page's real inline script, so that the test follows changes to it. The `s` flag lets
 * the dot match line breaks.
 */
const [, script] = /<script>(.*?)<\/script>/s.exec(readFileSync('index.html', 'utf8'))!;

test.each([
  [{}, '', null],
  [{}, '?account=%E5%AE%89&debug=true', '安'],
  [{ account: 'ann', hasPlayed: 1 }, '', 'ann'],
  [{ account: 'ann' }, '?account=bob', 'bob'],
  [{ hasPlayed: 1 }, '?debug=true', 'player'],
])('with %o stored, "%s" is played by %s', (localStorage, search, account) => {
  const window = { gameArgsUrl: '' };
  // `localStorage` is a plain object here, so the script can read stored values as properties, but
  // not through `getItem`.
  const page = { localStorage, location: { search }, navigator: {}, URLSearchParams, window };
  runInNewContext(script!, { ...page, addEventListener() {} });
  // If the script leaves the URL empty, there is nothing after a "?", and `get` returns null as in
  // the first case.
  const asked = new URLSearchParams(window.gameArgsUrl.split('?')[1]);
  expect(asked.get('account')).toBe(account);
  expect(asked.has('debug')).toBe(search.includes('debug'));
});
