/**
 * Decides whose request is answered next: first comes whoever has taken the least time lately, so
 * that a flood of requests delays only its sender.
 */

import type { Connection } from './connection';

/** Time in ms until new input is read. */
const TIME_SLICE = 10;

export class Turns {
  private readonly waiting = new Set<Connection>();
  /** Time in ms that senders have taken lately. One person can open many connections. */
  private readonly taken = new Map<string, number>();
  private isServing = false;

  add(connection: Connection) {
    this.waiting.add(connection);
    if (this.isServing) return;
    // Thousands of small messages may arrive at once: they share one scheduled turn.
    this.isServing = true;
    setImmediate(() => this.serve());
  }

  private serve() {
    const end = performance.now() + TIME_SLICE;
    while (this.waiting.size && performance.now() < end) this.serveNext();
    this.isServing = this.waiting.size > 0;
    if (this.isServing) setImmediate(() => this.serve());
  }

  private serveNext() {
    const takenBy = ({ sender }: Connection) => this.taken.get(sender) ?? 0;
    const next = [...this.waiting].reduce((one, other) =>
      takenBy(other) < takenBy(one) ? other : one,
    );
    this.waiting.delete(next);
    const begin = performance.now();
    next.serveNext();
    this.taken.set(next.sender, takenBy(next) + performance.now() - begin);
  }

  /** Runs every second. */
  tick() {
    for (const [sender, time] of this.taken) {
      if (time < 1) this.taken.delete(sender);
      else this.taken.set(sender, time / 2);
    }
  }
}
