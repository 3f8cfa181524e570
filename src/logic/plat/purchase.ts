/**
 * The purchase in progress. There is only one at a time: on a slow connection players tap again,
 * and would pay twice.
 */

import { type Handler, handler, http, mainTimer } from '#engine';

/**
 * While it is ordered or being paid, a service's answer is pending. In between, a window may ask
 * the player to pay.
 */
type Stage = 'idle' | 'ordered' | 'asking' | 'paying';

/** Time in ms after each stage in which a tap still belongs to the same purchase. */
const REPEATED_TAP_MS = 1500;

interface Callbacks {
  answer?: 'text' | 'json';
  done: Handler;
  failed: Handler;
}

export const purchase = {
  stage: 'idle' as Stage,
  /** When the stage began, in ms. Payments without a question continue the wait for the order. */
  since: Number.NEGATIVE_INFINITY,
  /** The window that asks. It keeps its order until it is closed, for whatever reason. */
  asker: undefined as { isOpen: boolean; isComing: boolean } | undefined,

  get isPending(): boolean {
    return this.stage === 'ordered' || this.stage === 'paying';
  },
  /** Whether an answer has been pending since before the current frame. */
  get isWaiting(): boolean {
    return this.isPending && this.since < mainTimer.now;
  },
  get mayBegin(): boolean {
    const isAsking = this.stage === 'asking' && (this.asker!.isOpen || this.asker!.isComing);
    return !this.isPending && !isAsking && mainTimer.now - this.since > REPEATED_TAP_MS;
  },

  enter(stage: Stage) {
    this.stage = stage;
    this.since = mainTimer.now;
  },

  order(address: string, body: string, callbacks: Callbacks) {
    this.enter('ordered');
    this.post(address, body, callbacks);
  },
  ask(asker: NonNullable<typeof this.asker>) {
    this.asker = asker;
    this.enter('asking');
  },
  /** Does nothing if a payment is pending already. */
  pay(address: string, body: object, callbacks: Callbacks) {
    if (this.stage === 'paying') return;
    if (this.stage === 'ordered') this.stage = 'paying';
    else this.enter('paying');
    this.post(address, body, callbacks);
  },

  post(address: string, body: string | object, { answer = 'text', done, failed }: Callbacks) {
    http.post(address, body, {
      answer,
      done: handler(this, this.answered, [this.stage, done]),
      failed: handler(this, this.answered, [this.stage, failed]),
    });
  },
  /** The purchase ends here, unless the callback asks the player or pays. */
  answered(stage: Stage, callback: Handler, result: unknown) {
    try {
      callback.run(result);
    } finally {
      if (this.stage === stage) this.enter('idle');
    }
  },
};
