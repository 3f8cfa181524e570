/**
 * Keeps the account in the page's address. Bookmarks, the history, icons on the home screen and
 * copied addresses then all lead back to the same character.
 */

const PARAMETER = 'account';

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
  if (address.searchParams.get(PARAMETER) === account) return;
  address.searchParams.set(PARAMETER, account);
  history.replaceState(history.state, '', address);
}
