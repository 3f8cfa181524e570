/** Results from outside (socket messages, loaded files), handed to the program at the start of a frame. */

import { callSafely, type Method } from './errors';

type Result = [owner: unknown, method: Method, args: readonly unknown[]];

let waiting: Result[] = [];

/** A hidden page gets no frames: what arrives then is handled at once, and what still waits as soon as it is hidden. */
function isHidden(): boolean {
  return typeof document !== 'undefined' && document.hidden;
}

globalThis.document?.addEventListener('visibilitychange', () => isHidden() && deliver());

/** Keeps the order of arrival. */
export function receive(owner: unknown, method: Method, args: readonly unknown[] = []) {
  waiting.push([owner, method, args]);
  if (isHidden()) deliver();
}

/** Hands over all that has arrived; called by the stage in every frame. */
export function deliver() {
  const results = waiting;
  waiting = [];
  for (const [owner, method, args] of results) callSafely(owner, method, args);
}
