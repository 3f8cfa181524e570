/** A client's connection. Its first message tells whether it speaks to the login server or to the game server. */

import type { WebSocket } from 'ws';
import { HEARTBEAT } from '#logic/net/frames';
import { type Request, ServerLine } from '#logic/net/ServerLine';
import type { Pushes } from '#netData';
import { Refusal, refuse } from '../feature';
import { DeliveryAck } from './deliveryAck';
import { GameProtocol } from './gameProtocol';
import { LoginProtocol } from './loginProtocol';
import { codeOf, Outbox, PING } from './outbox';
import type { Player } from './player';
import { safely } from './safely';
import type { World } from './world';

/** One side of what is said on a connection. */
export interface Talk {
  take(request: Request): void;
  /** This goes out to the client. */
  says?(frames: readonly Uint8Array[]): void;
  /** What it took stands. */
  done?(): void;
  /** Tells the client why a request wasn't carried out. */
  refuse(request: Request, refusal: Refusal): void;
  /** Tells it that something went wrong here. */
  fail(request: Request): void;
}

/** After so many seconds without a word the client is asked whether it is there, and given up. */
const QUESTION = 30;
const PATIENCE = 60;
/** A client is served for so many ms, then others have a turn. */
const TURN = 10;
/** With so many bytes of answers that it hasn't read it waits for its next turn, in ms. */
const MOST_UNREAD = 2 ** 20;
const REST = 100;

export class Connection {
  readonly line: ServerLine;
  /** Messages that go out when what is under way has been done. */
  said: Uint8Array[] = [];
  /** Who has come in. */
  player: Player | undefined;

  readonly deliveryAck = new DeliveryAck(() => this.outbox.ping());

  private talk: Talk | undefined;
  private readonly outbox: Outbox;
  /** What has come in and waits for its turn; last what made no sense, if anything did. */
  private readonly waiting: (Request | typeof HEARTBEAT | Error)[] = [];
  private isServed = false;
  /** Seconds since the client was last heard. */
  private silence = 0;

  constructor(
    readonly socket: WebSocket,
    /** Where the client has reached us. */
    readonly port: number,
    private readonly world: World,
  ) {
    this.outbox = new Outbox(socket, world.switches);
    this.line = new ServerLine(world.schemas, (bytes) => this.said.push(bytes));
    socket.on('message', (bytes: Buffer) => this.receive(bytes));
    socket.on('pong', (answer) => answer.toString() === PING && this.deliveryAck.answered());
    socket.on('error', (error) => console.warn(`connection: ${error.message}`));
    // What came just before the end has its turn first.
    socket.on('close', () => setImmediate(() => this.lose()));
    world.connections.add(this);
  }

  flush() {
    if (!this.said.length) return;
    const frames = this.said.splice(0);
    this.talk?.says?.(frames);
    this.repeat(frames);
  }
  /** Sends what was said before. */
  repeat(frames: readonly Uint8Array[]) {
    this.outbox.send(frames, this.world.saved);
  }

  /** Puts the messages that are to go out into this order; those not in it follow. */
  sort(codes: readonly string[]) {
    const places = new Map(codes.map((code, place) => [code, place]));
    const placeOf = (frame: Uint8Array) => places.get(codeOf(frame)) ?? codes.length;
    this.said.sort((one, other) => placeOf(one) - placeOf(other));
  }

  /** Says a last thing and ends the connection. */
  close(code?: keyof Pushes) {
    if (code) this.line.send(code);
    this.flush();
    this.outbox.close();
    this.leave();
  }

  /** To be called every second. */
  check() {
    this.silence++;
    if (this.silence === QUESTION) {
      this.line.send('2.48');
      this.flush();
    }
    if (this.silence === PATIENCE) this.socket.terminate();
  }

  /** The other end is gone, or the server ends. */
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
    this.waiting.length = 0;
  }

  private receive(bytes: Buffer) {
    // What still comes in after the end counts no more.
    if (!this.world.connections.has(this)) return;
    this.silence = 0;
    try {
      for (const request of this.line.receive(bytes)) this.waiting.push(request);
    } catch (error) {
      this.waiting.push(error as Error);
    }
    if (this.isServed) return;
    // Each request may be a message of its own, and thousands come in at a time: all of these share one turn.
    this.isServed = true;
    setImmediate(() => this.serve());
  }

  /** Answers what waits, in turns: who sends thousands of requests at once holds up nobody but himself. */
  private serve() {
    const { socket, waiting } = this;
    const isDeaf = socket.bufferedAmount > MOST_UNREAD;
    const end = performance.now() + TURN;
    while (!isDeaf && waiting.length && performance.now() < end) {
      const request = waiting.shift()!;
      this.answer(request);
      // Before the next one, which may fail and take back all that was said.
      this.flush();
      this.world.saved.catch(() => this.answerAgain(request));
    }
    this.isServed = waiting.length > 0;
    if (!this.isServed) socket.resume();
    else {
      socket.pause();
      if (isDeaf) setTimeout(() => this.serve(), REST);
      else setImmediate(() => this.serve());
    }
  }

  private answer(request: Request | typeof HEARTBEAT | Error) {
    try {
      if (request instanceof Error) throw request;
      if (request === HEARTBEAT) this.line.pong();
      else this.take(request);
    } catch (error) {
      // What comes in makes no sense any more.
      console.warn(`connection: ${(error as Error).message}`);
      this.close();
    }
  }

  /** Nothing has gone out of the first answer, as it couldn't be saved. */
  private answerAgain(request: Request | typeof HEARTBEAT | Error) {
    if (request instanceof Error || !this.world.connections.has(this)) return;
    if (request === HEARTBEAT) this.line.pong();
    else this.talk?.fail(request);
    this.flush();
  }

  private take(request: Request) {
    this.talk ??= this.begin(request);
    const { talk, world } = this;
    try {
      world.run(() => {
        this.refuseOnDemand(request);
        talk.take(request);
      });
      talk.done?.();
    } catch (error) {
      if (error instanceof Refusal) {
        talk.refuse(request, error);
        return;
      }
      console.error(`request ${request.code}:`, error);
      talk.fail(request);
    }
  }

  private begin({ code }: Request): Talk {
    if (code === '1.1') return new LoginProtocol(this, this.world);
    if (code === '1.4') return new GameProtocol(this, this.world);
    throw new Error(`${code} can't be the first message`);
  }

  private refuseOnDemand({ code }: Request) {
    const wanted = this.world.switches.refuse.find((one) => one.startsWith(`${code}=`));
    if (wanted) refuse(Number(wanted.split('=')[1]));
  }
}
