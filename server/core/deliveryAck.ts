/**
 * Calls back when a client has received what was sent to it. Uses WebSocket pings, which browsers
 * answer by themselves; only one is pending at a time, because some browsers drop connections with
 * many.
 */

export class DeliveryAck {
  private readonly waiting: (() => void)[] = [];
  /** How many of the waiting callbacks the pending ping covers. */
  private covered = 0;

  /** `ping` must go out after everything sent before. */
  constructor(private readonly ping: () => void) {}

  /** Calls back once everything sent so far has arrived; never, if the connection is lost first. */
  whenReceived(done: () => void) {
    this.waiting.push(done);
    if (!this.covered) this.ask();
  }
  /** Called when the ping was answered. */
  answered() {
    for (const done of this.waiting.splice(0, this.covered)) done();
    this.ask();
  }

  private ask() {
    this.covered = this.waiting.length;
    if (this.covered) this.ping();
  }
}
