/** A binary WebSocket connection that can be reopened. */

import { mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { reportError } from '../core/errors';
import { queueResult } from '../core/resultQueue';

/** Connection timeout in ms. */
const CONNECT_TIMEOUT_MS = 10000;

export interface SocketEvents {
  open: [];
  message: [bytes: Uint8Array];
  /** Followed by "close". */
  error: [];
  /** The connection was closed by either side, or couldn't be opened. */
  close: [];
}

export class Socket extends Emitter<SocketEvents> {
  private socket: WebSocket | undefined;

  get isConnected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  /** Replaces the current connection without emitting "close" for it. */
  connect(address: string) {
    this.drop();
    try {
      this.socket = this.open(address);
      mainTimer.once(CONNECT_TIMEOUT_MS, this, this.close);
    } catch (error) {
      reportError(error, 'connect');
      queueResult(this, this.emit, ['error']);
      queueResult(this, this.emit, ['close']);
    }
  }

  /** Drops the message if there is no connection. */
  send(bytes: Uint8Array) {
    if (this.isConnected) this.socket!.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Doesn't wait for the other side, which may be unreachable. */
  close() {
    if (!this.socket) return;
    this.drop();
    this.emit('close');
  }

  private open(address: string): WebSocket {
    const socket = new WebSocket(address);
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => queueResult(this, this.opened, [socket]);
    socket.onmessage = ({ data }) => queueResult(this, this.came, [socket, new Uint8Array(data)]);
    socket.onerror = () => queueResult(this, this.failed, [socket]);
    socket.onclose = () => queueResult(this, this.ended, [socket]);
    return socket;
  }

  private drop() {
    mainTimer.clear(this, this.close);
    this.socket?.close();
    this.socket = undefined;
  }

  // Events of replaced connections are ignored.

  private opened(socket: WebSocket) {
    if (socket !== this.socket) return;
    mainTimer.clear(this, this.close);
    this.emit('open');
  }

  private came(socket: WebSocket, bytes: Uint8Array) {
    if (socket === this.socket) this.emit('message', bytes);
  }

  private failed(socket: WebSocket) {
    if (socket === this.socket) this.emit('error');
  }

  private ended(socket: WebSocket) {
    if (socket === this.socket) this.close();
  }
}
