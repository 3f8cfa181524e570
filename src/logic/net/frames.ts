/**
 * How messages travel: main code and sub code, a byte each, the length of the body in four bytes, highest first, then
 * the body.
 */

/** Sent to show that one is still there; its two bytes are no code. */
export const HEARTBEAT = 'fffe';

const HEAD = 6;
/** No body comes near this: a longer one means that the two sides no longer understand each other. */
const LONGEST = 1 << 24;

export interface Frame {
  /** "2.6", or the heartbeat. */
  code: string;
  body: Uint8Array;
}

export function makeFrame(code: string, body: Uint8Array = new Uint8Array()): Uint8Array {
  const frame = new Uint8Array(HEAD + body.length);
  const [main, sub] = code === HEARTBEAT ? [0xff, 0xfe] : code.split('.').map(Number);
  frame[0] = main;
  frame[1] = sub;
  new DataView(frame.buffer).setUint32(2, body.length);
  frame.set(body, HEAD);
  return frame;
}

/** Puts frames together again, however they were cut and joined on their way. */
export class FrameReader {
  private bytes = new Uint8Array(1024);
  private start = 0;
  private end = 0;

  add(received: Uint8Array) {
    if (this.end + received.length > this.bytes.length) this.makeRoom(received.length);
    this.bytes.set(received, this.end);
    this.end += received.length;
  }

  /** The next whole frame, or nothing. Its body is only good until more bytes are added. */
  next(): Frame | undefined {
    const { bytes, start, end } = this;
    if (end - start < HEAD) return undefined;
    const length = new DataView(bytes.buffer).getUint32(start + 2);
    if (length > LONGEST) throw new Error(`a message of ${length} bytes`);
    const next = start + HEAD + length;
    if (next > end) return undefined;
    this.start = next;
    const isHeartbeat = bytes[start] === 0xff;
    return {
      code: isHeartbeat ? HEARTBEAT : `${bytes[start]}.${bytes[start + 1]}`,
      body: bytes.subarray(start + HEAD, next),
    };
  }

  clear() {
    this.start = 0;
    this.end = 0;
  }

  private makeRoom(needed: number) {
    const waiting = this.bytes.subarray(this.start, this.end);
    const size = waiting.length + needed;
    // Twice the room that is needed, so that a long message in many parts isn't moved for each of them.
    const roomy = size * 2 > this.bytes.length ? new Uint8Array(size * 2) : this.bytes;
    roomy.set(waiting);
    this.bytes = roomy;
    this.start = 0;
    this.end = waiting.length;
  }
}
