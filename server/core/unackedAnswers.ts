/**
 * The newest answers to a player's own requests, until his page has received them. When the line breaks in between and the same
 * page comes back, it hears them again, and `logic/net/ReplayedAnswers.ts` takes those for which it still waits.
 */

import { HEARTBEAT, makeFrame } from '#logic/net/frames';
import { MINUTE } from '#utils/seconds';
import type { DeliveryAck } from './deliveryAck';

/** An answer, with the changes and prizes that came with it, and its end. */
type Answer = readonly Uint8Array[];

const MOST = 20;
/** So long they are kept after the last one, in ms. */
const PATIENCE = 10 * MINUTE * 1000;

/** Starts at the time, so that numbers don't repeat after a restart. */
let lastNumber = Date.now();

/** Follows each answer with its number, by which the page recognizes it when it is sent again. */
export function endOfAnswer(): Uint8Array {
  return makeFrame(HEARTBEAT, Buffer.from(`${++lastNumber}`));
}

export class UnackedAnswers {
  private answers: Answer[] = [];
  /** The login to which the page belongs; one that was loaded anew has another. */
  private token = '';
  private end: NodeJS.Timeout | undefined;

  keep(answer: Answer, deliveryAck: DeliveryAck) {
    this.answers = [...this.answers, answer].slice(-MOST);
    deliveryAck.whenHeard(() => this.heardUntil(answer));
    clearTimeout(this.end);
    this.end = setTimeout(() => this.forget(), PATIENCE).unref();
  }

  /** It couldn't be saved. */
  drop(answer: Answer) {
    this.answers = this.answers.filter((one) => one !== answer);
  }

  /** What the page of this login has missed. */
  of(token: string): Uint8Array[] {
    if (token !== this.token) this.forget();
    this.token = token;
    return this.answers.flat();
  }
  /** The page has come in with all that it had missed. */
  told(deliveryAck: DeliveryAck) {
    const last = this.answers.at(-1);
    if (last) deliveryAck.whenHeard(() => this.heardUntil(last));
  }

  private heardUntil(answer: Answer) {
    this.answers = this.answers.slice(this.answers.indexOf(answer) + 1);
  }
  private forget() {
    this.answers = [];
  }
}
