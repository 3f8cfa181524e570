/**
 * Keeps the latest answers to a player's requests until his page has received them. If the same
 * page reconnects, they are sent again, and `logic/net/ReplayedAnswers.ts` takes those that are
 * still pending.
 */

import { endOfAnswer } from '#logic/net/frames';
import { MINUTE } from '#utils/seconds';
import type { DeliveryAck } from './deliveryAck';

/** The frames of one answer: its changes and rewards, the answer itself, and the end marker. */
type Answer = readonly Uint8Array[];

const MAX_ANSWERS = 20;
/** Answers are dropped this long after the last one, in ms. */
const EXPIRY = 10 * MINUTE * 1000;

/** Starts at the current time, so that numbers don't repeat after a restart. */
let lastNumber = Date.now();

export function nextEndOfAnswer(): Uint8Array {
  return endOfAnswer(++lastNumber);
}

export class UnackedAnswers {
  private answers: Answer[] = [];
  /** The login the page belongs to; a reloaded page has a new one. */
  private token = '';
  private end: NodeJS.Timeout | undefined;

  keep(answer: Answer, deliveryAck: DeliveryAck) {
    this.answers = [...this.answers, answer].slice(-MAX_ANSWERS);
    // Otherwise, the pending callback goes on with this answer. One for each would fill the memory
    // if the client confirms nothing.
    if (this.answers.length === 1) this.told(deliveryAck);
    clearTimeout(this.end);
    this.end = setTimeout(() => this.forget(), EXPIRY).unref();
  }

  /** Removes an answer whose changes couldn't be saved. */
  drop(answer: Answer) {
    this.answers = this.answers.filter((one) => one !== answer);
  }

  /** The answers that the page of this login hasn't received. */
  of(token: string): Uint8Array[] {
    if (token !== this.token) this.forget();
    this.token = token;
    return this.answers.flat();
  }
  /** Called when the page has logged in again, with the missed answers sent. */
  told(deliveryAck: DeliveryAck) {
    const last = this.answers.at(-1);
    if (!last) return;
    deliveryAck.whenReceived(() => {
      this.received(last);
      this.told(deliveryAck);
    });
  }

  private received(answer: Answer) {
    this.answers = this.answers.slice(this.answers.indexOf(answer) + 1);
  }
  private forget() {
    this.answers = [];
  }
}
