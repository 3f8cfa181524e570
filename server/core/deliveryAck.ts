/**
 * Tells when a client has received what was sent to it. It is pinged for that, which every browser answers by itself: once at a
 * time, as some give up a line with many pings.
 */

export class DeliveryAck {
  private readonly waiting: (() => void)[] = [];
  /** So many of them are told by the next answer. */
  private covered = 0;

  /** `ping` goes out after all that was said before. */
  constructor(private readonly ping: () => void) {}

  /** Calls back when all that was said until now has arrived; never, if the line is lost before. */
  whenHeard(done: () => void) {
    this.waiting.push(done);
    if (!this.covered) this.ask();
  }
  /** The ping was answered. */
  answered() {
    for (const done of this.waiting.splice(0, this.covered)) done();
    this.ask();
  }

  private ask() {
    this.covered = this.waiting.length;
    if (this.covered) this.ping();
  }
}
