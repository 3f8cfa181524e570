/** A page whose scripts don't come reloads as soon as there is a version whose scripts do. */

import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';

const [, script] = /<script>(.*?)<\/script>/s.exec(readFileSync('index.html', 'utf8'))!;

test('while a new version is being published, the page waits for it and then reloads', async () => {
  const handlers: Record<string, (event: object) => void> = {};
  const reload = vi.fn();
  const fetch = vi
    .fn(async (file: string) => ({ ok: file === 'page' }))
    .mockRejectedValueOnce(new Error('the server restarts'))
    .mockResolvedValueOnce({ ok: true })
    .mockResolvedValueOnce({ ok: false });
  runInNewContext(script!, {
    URLSearchParams,
    navigator: {},
    window: { isNewEnough: true },
    location: { search: '', href: 'page', reload },
    document: { querySelectorAll: () => [{ src: 'old.js' }] },
    addEventListener: (name: string, handler: () => void) => (handlers[name] = handler),
    removeEventListener() {},
    fetch,
    setTimeout: (act: () => void) => setTimeout(act),
  });
  handlers.error!({ target: { tagName: 'SCRIPT' } });
  await vi.waitFor(() => expect(reload).toHaveBeenCalled());
  // The script of the old version is gone for good, so only the page decides.
  expect(fetch.mock.calls.map(([file]) => file)).toEqual(Array(3).fill(['page', 'old.js']).flat());
});
