/**
 * The browser's back button, heard on the stage as the key "BrowserBack". Browsers tell of it only after they have gone one
 * entry back in the page's history, so some entries are kept there to go back to. Unless the program prevents what the
 * button does, the page is left after all.
 */

import type { Stage } from '../node/stage';

/**
 * So many times it can be pressed between two taps. Browsers skip entries that were made without a tap, so that no page can
 * hold anybody.
 */
const ENTRIES = 10;

/** How many of them lie behind the present one; none at the page's own. */
const entriesBehind = (): number => history.state?.entriesBehind ?? 0;

function addEntries() {
  for (let at = entriesBehind() + 1; at <= ENTRIES; at++) {
    history.pushState({ entriesBehind: at }, '');
  }
}

export function listenToBack(stage: Stage) {
  // Hosts of mini games have no history.
  if (!globalThis.history?.pushState) return;
  let before = entriesBehind();
  let isLeaving = false;

  window.addEventListener('pointerup', () => {
    if (!isLeaving) addEntries();
    before = entriesBehind();
  });
  window.addEventListener('popstate', () => {
    const now = entriesBehind();
    const isForward = now > before;
    before = now;
    if (isForward) return;
    isLeaving ||= !isTaken(stage);
    if (!isLeaving) return;
    // From the page's own entry the next press leaves, too, where no other page lies before it.
    isLeaving = now > 0;
    history.go(-now || -1);
  });
}

/** Whether the program does something else in its place. */
function isTaken(stage: Stage): boolean {
  let isPrevented = false;
  stage.emit('keyDown', {
    key: 'BrowserBack',
    code: 'BrowserBack',
    repeat: false,
    ctrlKey: false,
    shiftKey: false,
    altKey: false,
    preventDefault() {
      isPrevented = true;
    },
  });
  return isPrevented;
}
