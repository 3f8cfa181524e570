/**
 * Requests to the payment services. Until they are answered, and for a moment afterwards, no other
 * purchase begins: on a slow connection players tap again, and would pay twice.
 */

import { type Handler, handler, http, mainTimer } from '#engine';

/** Time in ms after the last answer in which a tap still belongs to the previous purchase. */
const REPEATED_TAP_MS = 1500;

interface Callbacks {
  answer?: 'text' | 'json';
  done: Handler;
  failed: Handler;
}

export const pendingPurchase = {
  /** Number of unanswered requests, and the frame in which the first of them was sent. */
  requests: 0,
  frame: 0,
  /** Time of the last answer in ms. */
  endedAt: Number.NEGATIVE_INFINITY,

  /** Whether a purchase that began before the current frame waits for an answer. */
  get isWaiting(): boolean {
    return this.requests > 0 && this.frame < mainTimer.frame;
  },
  get blocksOthers(): boolean {
    return this.requests > 0 || mainTimer.now - this.endedAt <= REPEATED_TAP_MS;
  },

  post(address: string, body: string | object, { answer = 'text', done, failed }: Callbacks) {
    if (!this.requests) this.frame = mainTimer.frame;
    this.requests++;
    http.post(address, body, {
      answer,
      done: handler(this, this.answered, [done]),
      failed: handler(this, this.answered, [failed]),
    });
  },

  /** The callback may send the next request of the same purchase. */
  answered(callback: Handler, result: unknown) {
    callback.run(result);
    this.requests--;
    this.endedAt = mainTimer.now;
  },
};
