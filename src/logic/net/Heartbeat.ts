/**
 * Notices a dead line that doesn't say so: the server is asked for a sign of life every few seconds, and at once when an answer
 * is late, the page wakes or the browser has lost its network. Where none comes, the line is given up.
 */

import { hasUnread, mainTimer } from '#engine';

/** How often to ask, and after what time an answer is late, in ms. */
const BEAT = 5000;
const LATE = 3000;
/** So many seconds a sign of life may take. */
const PATIENCE = 5;

interface Line {
  /** Whether something that was asked for so many ms ago still waits for its answer. */
  isLate(ms: number): boolean;
  askForSign(): void;
  giveUp(): void;
}

export class Heartbeat {
  private askedAt = 0;
  /** Counts the seconds without a byte while a sign is awaited. */
  private watch: ReturnType<typeof setInterval> | undefined;
  private silence = 0;

  constructor(private readonly line: Line) {
    globalThis.document?.addEventListener(
      'visibilitychange',
      () => document.hidden || this.doubt(),
    );
    globalThis.addEventListener?.('offline', () => this.doubt());
  }

  /** The line is there. */
  start() {
    this.stop();
    this.askedAt = mainTimer.now;
    mainTimer.loop(1000, this, this.look);
  }
  stop() {
    mainTimer.clear(this, this.look);
    this.signHeard();
  }

  /** Anything has come in: on a slow line the sign may follow much else. */
  heard() {
    this.silence = 0;
  }
  signHeard() {
    clearInterval(this.watch);
    this.watch = undefined;
  }

  private look() {
    if (mainTimer.now - this.askedAt >= BEAT || this.line.isLate(LATE)) this.ask();
  }

  /** What went by until now counts no more: nobody could hear while the device slept. */
  private doubt() {
    this.silence = 0;
    if (mainTimer.has(this, this.look)) this.ask();
  }

  private ask() {
    if (this.watch) return;
    this.silence = 0;
    this.askedAt = mainTimer.now;
    this.line.askForSign();
    // Real seconds, one by one: while the device sleeps or is busy with something else, nothing can be heard.
    this.watch = setInterval(() => this.wait(), 1000);
  }

  private wait() {
    if (hasUnread()) this.silence = 0;
    else if (++this.silence >= PATIENCE) this.line.giveUp();
  }
}
