/**
 * A client's connection. Its first message decides whether it uses the login or the game protocol.
 */

import type { IncomingMessage } from 'node:http';
import type { WebSocket } from 'ws';
import { HEARTBEAT } from '#logic/net/frames';
import { type Request, ServerLine } from '#logic/net/ServerLine';
import type { Pushes } from '#netData';
import { Refusal, refuse } from '../feature';
import { DeliveryAck } from './deliveryAck';
import { GameProtocol } from './gameProtocol';
import { LoginProtocol } from './loginProtocol';
import { senderOf } from './network';
import { codeOf, Outbox, PING } from './outbox';
import type { Player } from './player';
import { safely } from './safely';
import type { World } from './world';

/** The server's side of a protocol. */
export interface ServerProtocol {
  take(request: Request): void;
  /** Called with the frames that go out to the client. */
  sent?(frames: readonly Uint8Array[]): void;
  /** Called after a request's transaction was committed. */
  committed?(): void;
  /** Reports to the client why a request was refused. */
  refuse(request: Request, refusal: Refusal): void;
  /** Reports an internal error to the client. */
  fail(request: Request): void;
}

/**
 * Seconds of silence after which the client is sent a heartbeat, and after which the connection is
 * closed.
 */
const HEARTBEAT_AFTER = 30;
const CLIENT_TIMEOUT = 60;
/** Seconds for which requests are still served after the connection was closed. */
const LAST_REQUESTS = 10;
/**
 * Backpressure: with more unread bytes than this, the client isn't served for the next
 * `RETRY_DELAY` ms.
 */
const MAX_UNREAD = 2 ** 20;
const RETRY_DELAY = 100;

export class Connection {
  readonly line: ServerLine;
  /** Frames queued until the current transaction is committed. */
  queued: Uint8Array[] = [];
  /** The player logged in on this connection. */
  player: Player | undefined;

  readonly deliveryAck = new DeliveryAck(() => this.outbox.ping());

  private protocol: ServerProtocol | undefined;
  private readonly outbox: Outbox;
  /** Whether something received is still to be served. */
  private isServed = false;
  /** Seconds since the last message from the client, or since the connection was closed. */
  private silence = 0;

  /** The port the client connected to, and from which address. */
  readonly port: number;
  readonly sender: string;

  constructor(
    readonly socket: WebSocket,
    request: IncomingMessage,
    private readonly world: World,
  ) {
    this.port = request.socket.localPort!;
    this.sender = senderOf(request);
    this.outbox = new Outbox(socket, world.switches);
    this.line = new ServerLine(world.schemas, (bytes) => this.queued.push(bytes));
    socket.on('message', (bytes: Buffer) => this.receive(bytes));
    socket.on('pong', (answer) => answer.toString() === PING && this.deliveryAck.answered());
    socket.on('error', (error) => console.warn(`connection: ${error.message}`));
    socket.on('close', () => {
      this.silence = 0;
      this.closed();
    });
    world.connections.add(this);
  }

  flush() {
    if (!this.queued.length) return;
    const frames = this.queued.splice(0);
    this.protocol?.sent?.(frames);
    this.repeat(frames);
  }
  /** Sends frames again that were sent before. */
  repeat(frames: readonly Uint8Array[]) {
    this.outbox.send(frames, this.world.saved);
  }

  /** Sorts the queued messages by this order of codes; others follow. */
  sort(codes: readonly string[]) {
    const places = new Map(codes.map((code, place) => [code, place]));
    const placeOf = (frame: Uint8Array) => places.get(codeOf(frame)) ?? codes.length;
    this.queued.sort((one, other) => placeOf(one) - placeOf(other));
  }

  /** Sends a last message and closes the connection. */
  close(code?: keyof Pushes) {
    if (code) this.line.send(code);
    this.flush();
    this.outbox.close();
    this.leave();
  }

  /** Runs every second. */
  check() {
    this.silence++;
    if (this.silence === HEARTBEAT_AFTER) {
      this.line.send('2.48');
      this.flush();
    }
    if (this.silence === CLIENT_TIMEOUT) this.socket.terminate();
  }

  /** Requests that arrived right before the socket closed still count, unless they are a flood. */
  private closed() {
    if (this.isServed && this.silence < LAST_REQUESTS) setImmediate(() => this.closed());
    else this.lose();
  }
  /** Called when the player is gone or the server shuts down. */
  lose() {
    const { player } = this;
    this.leave();
    this.socket.terminate();
    if (player) safely(() => this.world.run(() => player.noteSeen()));
  }

  private leave() {
    this.world.connections.delete(this);
    if (this.player?.connection === this) this.player.connection = undefined;
    this.player = undefined;
  }

  private receive(bytes: Buffer) {
    // Ignore input after the connection was closed.
    if (!this.world.connections.has(this)) return;
    this.silence = 0;
    this.line.add(bytes);
    if (this.isServed) return;
    this.isServed = true;
    this.socket.pause();
    this.world.turns.add(this);
  }

  /** Called when it is this client's turn. */
  serveNext() {
    const { socket, world } = this;
    if (socket.readyState === socket.OPEN && socket.bufferedAmount > MAX_UNREAD) {
      setTimeout(() => world.turns.add(this), RETRY_DELAY);
      return;
    }
    const request = this.nextRequest();
    this.isServed = !!request;
    if (!request) {
      socket.resume();
      return;
    }
    this.answer(request);
    // Flush before the next request, whose rollback would drop everything queued.
    this.flush();
    world.saved.catch(() => this.reportUnsaved(request));
    world.turns.add(this);
  }

  /** Returns an error if the input is malformed. */
  private nextRequest(): Request | typeof HEARTBEAT | Error | undefined {
    // The rest is ignored after the connection was closed.
    if (!this.world.connections.has(this)) return undefined;
    try {
      return this.line.next();
    } catch (error) {
      return error as Error;
    }
  }

  private answer(request: Request | typeof HEARTBEAT | Error) {
    try {
      if (request instanceof Error) throw request;
      if (request === HEARTBEAT) this.line.pong();
      else this.take(request);
    } catch (error) {
      // The stream is out of sync after malformed input.
      console.warn(`connection: ${(error as Error).message}`);
      this.close();
    }
  }

  /** The answer was held back because its changes couldn't be saved: report the failure instead. */
  private reportUnsaved(request: Request | typeof HEARTBEAT | Error) {
    if (request instanceof Error || !this.world.connections.has(this)) return;
    if (request === HEARTBEAT) this.line.pong();
    else this.protocol?.fail(request);
    this.flush();
  }

  private take(request: Request) {
    this.protocol ??= this.begin(request);
    const { player, protocol, world } = this;
    // The request may arrive between midnight and the next tick.
    if (player?.isBehind) world.startDay(player);
    try {
      world.run(() => {
        this.refuseOnDemand(request);
        protocol.take(request);
      });
      protocol.committed?.();
    } catch (error) {
      if (error instanceof Refusal) {
        protocol.refuse(request, error);
        return;
      }
      console.error(`request ${request.code}:`, error);
      protocol.fail(request);
    }
  }

  private begin({ code }: Request): ServerProtocol {
    if (code === '1.1') return new LoginProtocol(this, this.world);
    if (code === '1.4') return new GameProtocol(this, this.world);
    throw new Error(`${code} can't be the first message`);
  }

  private refuseOnDemand({ code }: Request) {
    const wanted = this.world.switches.refuse.find((one) => one.startsWith(`${code}=`));
    if (wanted) refuse(Number(wanted.split('=')[1]));
  }
}
