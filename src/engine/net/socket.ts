/** A connection to a server that carries bytes both ways. */

import { mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { reportError } from '../core/errors';
import { queueResult } from '../core/resultQueue';

/** So long a connection may take to come up, in ms. */
const PATIENCE = 10000;

export interface SocketEvents {
  open: [];
  message: [bytes: Uint8Array];
  /** Something went wrong; "close" follows. */
  error: [];
  /** The connection ended, by either side, or could not be made. */
  close: [];
}

export class Socket extends Emitter<SocketEvents> {
  private line: WebSocket | undefined;

  get isConnected(): boolean {
    return this.line?.readyState === WebSocket.OPEN;
  }

  /** Takes the place of the connection before; nobody is told that that one ends. */
  connect(address: string) {
    this.drop();
    try {
      this.line = this.open(address);
      mainTimer.once(PATIENCE, this, this.close);
    } catch (error) {
      reportError(error, 'connect');
      queueResult(this, this.emit, ['error']);
      queueResult(this, this.emit, ['close']);
    }
  }

  /** Nothing is kept while there is no connection. */
  send(bytes: Uint8Array) {
    if (this.isConnected) this.line!.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Does not wait for the other side, which may be gone. */
  close() {
    if (!this.line) return;
    this.drop();
    this.emit('close');
  }

  private open(address: string): WebSocket {
    const line = new WebSocket(address);
    line.binaryType = 'arraybuffer';
    line.onopen = () => queueResult(this, this.opened, [line]);
    line.onmessage = ({ data }) => queueResult(this, this.came, [line, new Uint8Array(data)]);
    line.onerror = () => queueResult(this, this.failed, [line]);
    line.onclose = () => queueResult(this, this.ended, [line]);
    return line;
  }

  private drop() {
    mainTimer.clear(this, this.close);
    this.line?.close();
    this.line = undefined;
  }

  // What a connection tells that is no longer the current one is of no interest.

  private opened(line: WebSocket) {
    if (line !== this.line) return;
    mainTimer.clear(this, this.close);
    this.emit('open');
  }

  private came(line: WebSocket, bytes: Uint8Array) {
    if (line === this.line) this.emit('message', bytes);
  }

  private failed(line: WebSocket) {
    if (line === this.line) this.emit('error');
  }

  private ended(line: WebSocket) {
    if (line === this.line) this.close();
  }
}
