/*
 * Replays a return through the browser's history without a browser: `at` selects one of two
 * entries, and the simulated `location` and `history` read and write the selected one.
 */
import { expect, test, vi } from 'vitest';
import { putAccountInAddress } from './accountInAddress';

/** History entries, as a browser keeps them. */
const entries = [
  { state: null, address: 'http://localhost/city/?debug=true' },
  { state: { entriesBehind: 1 }, address: 'http://localhost/city/?debug=true' },
];
let at = 1;
const listeners: (() => void)[] = [];
vi.stubGlobal('window', {
  addEventListener: (_: 'popstate', listener: () => void) => listeners.push(listener),
});
vi.stubGlobal('location', {
  get href() {
    return entries[at]!.address;
  },
});
vi.stubGlobal('history', {
  get state() {
    return entries[at]!.state;
  },
  replaceState(state: never, _: string, address: URL) {
    entries[at] = { state, address: `${address}` };
  },
});

test('every entry of the history gets the account as soon as the player returns to it', () => {
  putAccountInAddress('安 & "b"');
  putAccountInAddress('bob');
  // Going back moves the index first, because `update` works on the entry that is current when the
  // event arrives.
  at = 0;
  for (const listener of listeners) listener();
  expect(entries).toEqual([
    { state: null, address: 'http://localhost/city/?debug=true&account=bob' },
    { state: { entriesBehind: 1 }, address: 'http://localhost/city/?debug=true&account=bob' },
  ]);
});
