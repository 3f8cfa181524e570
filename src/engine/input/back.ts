/**
 * Emits the browser's back button on the stage as the key "BrowserBack". Browsers report it only
 * after going back one entry in the page's history, so spare entries are added there. Unless the
 * event is prevented, the page is left after all.
 */

import type { Stage } from '../node/stage';

/**
 * Number of times the button works between two taps. Browsers skip entries added without a user
 * gesture, so that pages can't trap their visitors.
 */
const ENTRIES = 10;

/** Number of spare entries behind the current one. */
const entriesBehind = (): number => history.state?.entriesBehind ?? 0;

function addEntries() {
  for (let at = entriesBehind() + 1; at <= ENTRIES; at++) {
    history.pushState({ entriesBehind: at }, '');
  }
}

export function listenToBack(stage: Stage) {
  // Mini-game hosts have no history.
  if (!globalThis.history?.pushState) return;
  let before = entriesBehind();
  let isLeaving = false;

  window.addEventListener('pointerup', () => {
    if (!isLeaving) addEntries();
    before = entriesBehind();
  });
  window.addEventListener('popstate', () => {
    const now = entriesBehind();
    const steps = before - now;
    before = now;
    if (steps < 0) return; // forward
    isLeaving ||= !isTaken(stage);
    if (!isLeaving) {
      // Firefox skips all entries without a tap of their own, so one press may use up all.
      if (steps > 1) history.go(steps);
      return;
    }
    // If there is no previous page, the browser stays here, and the next press must leave, too.
    isLeaving = now > 0;
    history.go(-now || -1);
  });
}

/** Whether a listener has prevented the default action. */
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
