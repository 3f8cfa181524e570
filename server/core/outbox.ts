/** Sends frames to a socket, with the faults that the switches simulate. */

import { setTimeout } from 'node:timers/promises';
import type { WebSocket } from 'ws';
import { makeFrame } from '#logic/net/frames';
import type { Switches } from './switches';

const UNKNOWN = makeFrame('99.99');
const HEADER_SIZE = 6;
/** Content of the pings that confirm delivery. */
export const PING = 'heard?';

/** The message code of an encoded frame. */
export function codeOf(frame: Uint8Array): string {
  return `${frame[0]}.${frame[1]}`;
}

export class Outbox {
  /** Resolves when all frames that are held back have gone out; keeps them in order. */
  private sent = Promise.resolve();

  constructor(
    private readonly socket: WebSocket,
    private readonly switches: Switches,
  ) {}

  /** Sends frames once their changes are `saved`; drops them if saving fails. */
  send(frames: readonly Uint8Array[], saved: Promise<void>) {
    let isSaved = true;
    const savingFailed = () => {
      isSaved = false;
    };
    this.sent = this.sent.then(() => saved.catch(savingFailed));
    const { cut, lose, spoil } = this.switches;
    const end = frames.findIndex((frame) => cut.includes(codeOf(frame)));
    const sent = frames
      .slice(0, end < 0 ? undefined : end)
      .filter((frame) => !lose.includes(codeOf(frame)))
      .map((frame) => (spoil.includes(codeOf(frame)) ? corrupted(frame) : frame));
    for (const piece of this.piecesOf(sent))
      this.schedule(() => isSaved && this.socket.send(piece));
    if (end >= 0) this.schedule(() => this.socket.terminate());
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

  /** Sends a ping after everything sent before. Other pings have no content. */
  ping() {
    this.schedule(() => this.socket.readyState === this.socket.OPEN && this.socket.ping(PING));
  }

  /** Closes the socket after everything has gone out. */
  close() {
    this.schedule(() => this.socket.close());
  }

  private schedule(action: () => void) {
    const due = performance.now() + this.switches.slow;
    this.sent = this.sent.then(() => until(due)).then(action);
  }
}

async function until(due: number) {
  const left = due - performance.now();
  if (left > 0) await setTimeout(left);
}

/** Replaces the body but keeps the header, so that the frames after it can still be read. */
function corrupted(frame: Uint8Array): Uint8Array {
  return makeFrame(
    codeOf(frame),
    new Uint8Array(Math.max(frame.length - HEADER_SIZE, 1)).fill(0xff),
  );
}
