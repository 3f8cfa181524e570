/** A connection that carries whole messages. */

import { Emitter, Socket } from '#engine';
import { type Frame, FrameReader } from '../frames';

interface Events {
  connect: [];
  /** Messages are waiting to be taken with `next`. */
  update: [];
  /** The connection ended or could not be made. */
  close: [];
}

export class SocketBytes extends Emitter<Events> {
  private readonly m_Sock = new Socket();
  private readonly m_DecodeBytes = new FrameReader();
  /** Written before the connection was up. */
  private waiting: Uint8Array[] = [];

  created() {
    this.m_Sock.on('open', this, this.opened);
    this.m_Sock.on('message', this, this.Resolve);
    this.m_Sock.on('close', this, this.emit, ['close']);
  }

  get IsConnected(): boolean {
    return this.m_Sock.isConnected;
  }

  /** Leaves the connection before; nothing that was received or written on it survives. */
  connect(host: string, port: number) {
    this.waiting = [];
    this.m_DecodeBytes.clear();
    // A page that came encrypted may only speak to servers that are.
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

  /** The next message that came in whole. */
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
