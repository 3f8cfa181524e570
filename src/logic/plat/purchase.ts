/**
 * The purchase in progress. There is only one at a time: on a slow connection players tap again,
 * and would pay twice.
 */

import { type Handler, handler, http, mainTimer } from '#engine';

/** Time in ms after each step in which a tap still belongs to the same purchase. */
const REPEATED_TAP_MS = 1500;

interface Callbacks {
  answer?: 'text' | 'json';
  done: Handler;
  failed: Handler;
}

export const purchase = {
  /** The order or payment whose answer is pending. In between, a window may ask to pay. */
  pending: undefined as Callbacks | undefined,
  /** The window that asks. It keeps its order until it is closed, for whatever reason. */
  asker: undefined as { isOpen: boolean; isComing: boolean } | undefined,
  /** Whether the last step has failed. A payment may have succeeded all the same. */
  hasFailed: false,
  /** When the last step began, in ms. */
  since: Number.NEGATIVE_INFINITY,

  /** Whether an answer has been pending since before the current frame. */
  get isWaiting(): boolean {
    return !!this.pending && this.since < mainTimer.now;
  },
  get mayBegin(): boolean {
    const isAsking = this.asker?.isOpen || this.asker?.isComing;
    return !this.pending && !isAsking && mainTimer.now - this.since > REPEATED_TAP_MS;
  },

  /** Orders or pays, unless an answer is pending already. */
  post(address: string, body: string | object, callbacks: Callbacks) {
    if (this.pending) return;
    this.pending = callbacks;
    this.since = mainTimer.now;
    const { answer = 'text', done, failed } = callbacks;
    http.post(address, body, {
      answer,
      done: handler(this, this.answered, [callbacks, done]),
      failed: handler(this, this.answered, [callbacks, failed]),
    });
  },
  answered(callbacks: Callbacks, callback: Handler, result: unknown) {
    // The player who asked has logged out.
    if (callbacks !== this.pending) return;
    this.pending = undefined;
    this.hasFailed = callback === callbacks.failed;
    this.since = mainTimer.now;
    callback.run(result);
  },
  ask(asker: NonNullable<typeof this.asker>) {
    this.asker = asker;
    this.since = mainTimer.now;
  },
};
