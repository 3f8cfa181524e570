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

  /** Adds received bytes. */
  add(bytes: Uint8Array) {
    this.reader.add(bytes);
  }
  /** Returns the next complete request or the client's ping, which `pong` answers. */
  next(): Request | typeof HEARTBEAT | undefined {
    const frame = this.reader.next();
    return frame?.code === HEARTBEAT ? HEARTBEAT : frame && this.requestOf(frame);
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
