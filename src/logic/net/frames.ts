/**
 * Framing of messages: main code and sub code in one byte each, the length of the body in four
 * bytes (big-endian), then the body.
 */

/** Heartbeat of either side; its two bytes aren't a message code. */
export const HEARTBEAT = 'fffe';

const HEADER_BYTES = 6;
/** Far above any length that a server sends: a longer body means that the stream is corrupted. */
const MAX_LENGTH = 1 << 24;

export interface Frame {
  /** Such as "2.6", or the heartbeat. */
  code: string;
  body: Uint8Array;
}

export function makeFrame(code: string, body: Uint8Array = new Uint8Array()): Uint8Array {
  const frame = new Uint8Array(HEADER_BYTES + body.length);
  const [main, sub] = code === HEARTBEAT ? [0xff, 0xfe] : code.split('.').map(Number);
  frame[0] = main;
  frame[1] = sub;
  new DataView(frame.buffer).setUint32(2, body.length);
  frame.set(body, HEADER_BYTES);
  return frame;
}

/** Begins the body of a heartbeat that ends an answer; the answer's number follows. */
const END_OF_ANSWER = 'answer ';

/** Marks the end of an answer, so that the client recognizes it if it is sent again. */
export function endOfAnswer(number: number): Uint8Array {
  return makeFrame(HEARTBEAT, new TextEncoder().encode(END_OF_ANSWER + number));
}
/** Returns the number in such a heartbeat; undefined if it is a normal one. */
export function numberOfAnswer(body: Uint8Array): string | undefined {
  const text = new TextDecoder().decode(body);
  return text.startsWith(END_OF_ANSWER) ? text.slice(END_OF_ANSWER.length) : undefined;
}

/** Reassembles frames from a stream of bytes. */
export class FrameReader {
  private bytes = new Uint8Array(1024);
  private start = 0;
  private end = 0;

  constructor(private readonly maxLength = MAX_LENGTH) {}

  add(received: Uint8Array) {
    if (this.end + received.length > this.bytes.length) this.reserve(received.length);
    this.bytes.set(received, this.end);
    this.end += received.length;
  }

  /** Returns the next complete frame. Its body is valid only until more bytes are added. */
  next(): Frame | undefined {
    const { bytes, start, end } = this;
    if (end - start < HEADER_BYTES) return undefined;
    const length = new DataView(bytes.buffer).getUint32(start + 2);
    if (length > this.maxLength) throw new Error(`a message of ${length} bytes`);
    const next = start + HEADER_BYTES + length;
    if (next > end) return undefined;
    this.start = next;
    const isHeartbeat = bytes[start] === 0xff;
    return {
      code: isHeartbeat ? HEARTBEAT : `${bytes[start]}.${bytes[start + 1]}`,
      body: bytes.subarray(start + HEADER_BYTES, next),
    };
  }

  clear() {
    this.start = 0;
    this.end = 0;
  }

  private reserve(needed: number) {
    const waiting = this.bytes.subarray(this.start, this.end);
    const size = waiting.length + needed;
    // Doubles the buffer, so that a long message in many parts isn't copied for each of them.
    const roomy = size * 2 > this.bytes.length ? new Uint8Array(size * 2) : this.bytes;
    roomy.set(waiting);
    this.bytes = roomy;
    this.start = 0;
    this.end = waiting.length;
  }
}
