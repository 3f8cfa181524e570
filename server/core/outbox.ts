/** Sends messages down a socket, with the faults that the switches want. */

import { setTimeout } from 'node:timers/promises';
import type { WebSocket } from 'ws';
import { makeFrame } from '#logic/net/frames';
import type { Switches } from './switches';

const UNKNOWN = makeFrame('99.99');
const HEAD = 6;
/** What the wire's own pings say. */
export const PING = 'heard?';

/** The code of a message that is written already. */
export function codeOf(frame: Uint8Array): string {
  return `${frame[0]}.${frame[1]}`;
}

export class Outbox {
  /** Done when all has gone out that is held back; nothing overtakes it. */
  private sent = Promise.resolve();

  constructor(
    private readonly socket: WebSocket,
    private readonly switches: Switches,
  ) {}

  /** Frames go out when what they tell of is `saved`, or never. */
  send(frames: readonly Uint8Array[], saved: Promise<void>) {
    let isTrue = true;
    const isLost = () => {
      isTrue = false;
    };
    this.sent = this.sent.then(() => saved.catch(isLost));
    const { cut, lose, spoil } = this.switches;
    const end = frames.findIndex((frame) => cut.includes(codeOf(frame)));
    const sent = frames
      .slice(0, end < 0 ? undefined : end)
      .filter((frame) => !lose.includes(codeOf(frame)))
      .map((frame) => (spoil.includes(codeOf(frame)) ? spoilt(frame) : frame));
    for (const piece of this.piecesOf(sent)) this.later(() => isTrue && this.socket.send(piece));
    if (end >= 0) this.later(() => this.socket.terminate());
  }

  private piecesOf(frames: Uint8Array[]): Uint8Array[] {
    const { split, join, unknown } = this.switches;
    const whole = unknown ? frames.flatMap((frame) => [UNKNOWN, frame]) : frames;
    if (!split && !join) return whole;
    const bytes = Buffer.concat(whole);
    const size = split || bytes.length || 1;
    return Array.from({ length: Math.ceil(bytes.length / size) }, (_, i) =>
      bytes.subarray(i * size, (i + 1) * size),
    );
  }

  /** Follows all that was sent before; other pings have no content. */
  ping() {
    this.later(() => this.socket.readyState === this.socket.OPEN && this.socket.ping(PING));
  }

  /** Ends the connection when everything has gone out. */
  close() {
    this.later(() => this.socket.close());
  }

  private later(action: () => void) {
    const due = performance.now() + this.switches.slow;
    this.sent = this.sent.then(() => until(due)).then(action);
  }
}

async function until(due: number) {
  const left = due - performance.now();
  if (left > 0) await setTimeout(left);
}

/** The head stays whole, else all that follows would be lost too. */
function spoilt(frame: Uint8Array): Uint8Array {
  return makeFrame(codeOf(frame), new Uint8Array(Math.max(frame.length - HEAD, 1)).fill(0xff));
}
