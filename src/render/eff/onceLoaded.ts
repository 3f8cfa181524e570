/**
 * Starts a presentation as soon as its files are loaded: otherwise its first seconds would pass
 * without the hero or the number that they are about.
 */

import { loader, mainTimer } from '#engine';

/** Maximum delay. */
const TIMEOUT_MS = 1000;

/** `mainTimer.clearAll(owner)` cancels it. */
export function onceLoaded(owner: object, files: readonly string[], begin: () => void) {
  const latest = mainTimer.now + TIMEOUT_MS;
  const check = () => {
    if (mainTimer.now <= latest && !files.every((file) => loader.get(file))) return;
    mainTimer.clear(owner, check);
    begin.call(owner);
  };
  mainTimer.loopFrame(1, owner, check);
  check();
}
