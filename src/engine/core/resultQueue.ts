/**
 * Queues results of asynchronous work (socket messages, loaded files) until the start of the next
 * frame.
 */

import { callSafely, type Method } from './errors';

type Result = [owner: unknown, method: Method, args: readonly unknown[]];

const waiting: Result[] = [];

/**
 * Hidden pages get no frames, so their results are processed immediately, including those already
 * queued.
 */
function isHidden(): boolean {
  return typeof document !== 'undefined' && document.hidden;
}

globalThis.document?.addEventListener('visibilitychange', () => isHidden() && runResultQueue());

/** Preserves the order of arrival. */
export function queueResult(owner: unknown, method: Method, args: readonly unknown[] = []) {
  waiting.push([owner, method, args]);
  if (isHidden()) runResultQueue();
}

/** Whether results are still queued: after a burst, a slow device may need many frames for them. */
export function hasUnread(): boolean {
  return waiting.length > 0;
}

/**
 * Processes queued results for at most `ms`; the rest waits for the next frame, so that none takes
 * too long.
 */
export function runResultQueue(ms = Number.POSITIVE_INFINITY) {
  const end = performance.now() + ms;
  for (let left = waiting.length; left > 0 && waiting.length; left--) {
    const [owner, method, args] = waiting.shift()!;
    callSafely(owner, method, args);
    if (performance.now() >= end) return;
  }
}
