/** The page gives each browser an account of its own. */

import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';

const [, script] = /<script>(.*?)<\/script>/s.exec(readFileSync('index.html', 'utf8'))!;

/** The account that plays when a browser opens the page. */
function accountIn(localStorage: object, document = { cookie: '' }, search = '') {
  const page = { localStorage, document, location: { search }, URLSearchParams };
  const window = { gameArgsUrl: '' };
  runInNewContext(script!, { ...page, window, addEventListener() {} });
  return new URLSearchParams(window.gameArgsUrl.split('?')[1]).get('account');
}

test('browsers have different accounts, and keep them', () => {
  const [browser, document] = [{}, { cookie: 'other=1' }];
  const ann = accountIn(browser, document);
  expect(accountIn({})).not.toBe(ann);
  expect(accountIn(browser, document, '?account=bob')).toBe('bob');
  expect(accountIn(browser)).toBe(ann);
  // On another port there are the same cookies, but nothing is stored.
  expect(accountIn({}, document)).toBe(ann);

  expect(accountIn({ hasPlayed: 1 }, document)).toBe('player');
  expect(accountIn({ hasPlayed: 1, account: '安若晴' })).toBe('安若晴');
});
