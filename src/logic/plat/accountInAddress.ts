/**
 * Keeps the account in the page's address. Bookmarks, the history, icons on the home screen and
 * copied addresses then all lead back to the same character.
 */

import { storage } from '#engine';

const PARAMETER = 'account';
/** Storage keys in which earlier versions remembered the account. The server does that now. */
const FORMER_KEYS = ['account', 'hasPlayed'];

let account = '';

/** History entries that were added before get the account when the player returns to them. */
export function putAccountInAddress(name: string) {
  // Mini-game hosts have no address.
  if (!globalThis.history?.replaceState) return;
  if (!account) window.addEventListener('popstate', update);
  account = name;
  update();
}

function update() {
  const address = new URL(location.href);
  const before = address.searchParams.get(PARAMETER);
  if (before === account) return;
  if (before === null) for (const key of FORMER_KEYS) storage.removeItem(key);
  address.searchParams.set(PARAMETER, account);
  history.replaceState(history.state, '', address);
}
