/** A connection that transfers complete messages. */

import { Emitter, Socket } from '#engine';
import { type Frame, FrameReader } from '../frames';

interface Events {
  connect: [];
  /** Messages can be read with `next`. */
  update: [];
  /** The connection was closed or couldn't be opened. */
  close: [];
}

export class SocketBytes extends Emitter<Events> {
  private readonly m_Sock = new Socket();
  private readonly m_DecodeBytes = new FrameReader();
  /** Messages queued until the connection is open. */
  private waiting: Uint8Array[] = [];

  created() {
    this.m_Sock.on('open', this, this.opened);
    this.m_Sock.on('message', this, this.Resolve);
    this.m_Sock.on('close', this, this.emit, ['close']);
  }

  get IsConnected(): boolean {
    return this.m_Sock.isConnected;
  }

  /** Replaces the current connection and drops its unread and unsent data. */
  connect(host: string, port: number) {
    this.waiting = [];
    this.m_DecodeBytes.clear();
    // Pages served over HTTPS may only use secure connections.
    const scheme = globalThis.location?.protocol === 'https:' ? 'wss' : 'ws';
    this.m_Sock.connect(`${scheme}://${host}:${port}`);
  }

  close() {
    this.m_Sock.close();
  }

  Write(frame: Uint8Array) {
    if (this.IsConnected) this.m_Sock.send(frame);
    else this.waiting.push(frame);
  }

  /** Returns the next complete message. */
  next(): Frame | undefined {
    return this.m_DecodeBytes.next();
  }

  private opened() {
    for (const frame of this.waiting) this.m_Sock.send(frame);
    this.waiting = [];
    this.emit('connect');
  }

  private Resolve(bytes: Uint8Array) {
    this.m_DecodeBytes.add(bytes);
    this.emit('update');
  }
}
