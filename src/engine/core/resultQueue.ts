/** Results from outside (socket messages, loaded files), handed to the program at the start of a frame. */

import { callSafely, type Method } from './errors';

type Result = [owner: unknown, method: Method, args: readonly unknown[]];

const waiting: Result[] = [];

/** A hidden page gets no frames: what arrives then is handled at once, and what still waits as soon as it is hidden. */
function isHidden(): boolean {
  return typeof document !== 'undefined' && document.hidden;
}

globalThis.document?.addEventListener('visibilitychange', () => isHidden() && runResultQueue());

/** Keeps the order of arrival. */
export function queueResult(owner: unknown, method: Method, args: readonly unknown[] = []) {
  waiting.push([owner, method, args]);
  if (isHidden()) runResultQueue();
}

/** Something has arrived that the program hasn't heard of yet: a slow device may need many frames for much at once. */
export function hasUnread(): boolean {
  return waiting.length > 0;
}

/** Hands over what has arrived; after so many ms the rest waits for the next frame, so that none takes too long. */
export function runResultQueue(ms = Number.POSITIVE_INFINITY) {
  const end = performance.now() + ms;
  for (let left = waiting.length; left > 0 && waiting.length; left--) {
    const [owner, method, args] = waiting.shift()!;
    callSafely(owner, method, args);
    if (performance.now() >= end) return;
  }
}
