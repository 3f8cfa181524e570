/** The server's end of a connection: decodes requests and encodes messages. */

import type { Root } from 'protobufjs';
import { bodyNameOf, NONEMSG, pushes } from '#enmu/cmn/messages';
import type { Given, Pushes, Requests } from '#netData';
import { decodeBody } from './decoder';
import { encodeBody } from './encoder';
import { type Frame, FrameReader, HEARTBEAT, makeFrame } from './frames';
import { typeOf } from './schemas';

/** `switch (request.code)` narrows the type of its body. */
export type Request = {
  [Code in keyof Requests]: { code: Code; body: Requests[Code] };
}[keyof Requests];

/** Maximum size of a request in bytes; those for thousands of items have some ten thousand. */
export const MAX_REQUEST = 2 ** 18;

export class ServerLine {
  private readonly reader = new FrameReader(MAX_REQUEST);

  constructor(
    private readonly schemas: Root,
    private readonly write: (bytes: Uint8Array) => void,
  ) {}

  /** Yields complete requests, and the client's pings in between, to be answered with `pong`. */
  *receive(bytes: Uint8Array): Generator<Request | typeof HEARTBEAT> {
    this.reader.add(bytes);
    for (let frame = this.reader.next(); frame; frame = this.reader.next()) {
      yield frame.code === HEARTBEAT ? HEARTBEAT : this.requestOf(frame);
    }
  }

  pong() {
    this.write(makeFrame(HEARTBEAT));
  }

  send<Code extends keyof Pushes>(code: Code, body: Given<Pushes[Code]> = {}) {
    this.write(this.frameOf(code, body));
  }
  /** Encodes a message, so that the same bytes can be sent to many players. */
  frameOf<Code extends keyof Pushes>(code: Code, body: Given<Pushes[Code]>): Uint8Array {
    return makeFrame(code, encodeBody(this.typeOf(pushes[code]), body));
  }

  private requestOf({ code, body }: Frame): Request {
    const name = bodyNameOf(code);
    if (!name) throw new Error(`no request has the code ${code}`);
    return {
      code,
      body: name === NONEMSG ? undefined : decodeBody(this.typeOf(name), body),
    } as Request;
  }

  private typeOf(name: string) {
    return typeOf(this.schemas, name)!;
  }
}
