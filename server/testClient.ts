/**
 * A server and clients without a user interface, for tests:
 *
 *   const server = await start();
 *   const ann = await enter(server, 'Ann');
 *   ann.ask('3.122', { opttype: 0, param1: 1 });
 *   expect(await ann.hear('3.123')).toMatchObject({ alllockedcards: [1] });
 *   expect(await ann.codeOf('3.36')).toBe(0);
 *   expect(heroes(ann.player).purchases).toBe(1);
 */

import { once } from 'node:events';
import { expect, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { bodyNameOf, NONEMSG, pushes } from '#enmu/cmn/messages';
import { decodeBody } from '#logic/net/decoder';
import { encodeBody } from '#logic/net/encoder';
import { FrameReader, HEARTBEAT, makeFrame } from '#logic/net/frames';
import type { OnlyId } from '#logic/net/onlyId';
import { typeOf } from '#logic/net/schemas';
import type { Given, Pushes, Requests, stUserUpdateToken } from '#netData';
import { DAY } from '#utils/seconds';
import { inNewWorld } from '../tests/newWorld';
import { timeStops } from '../tests/steady';
import type { Store } from './core/store';
import type { Player } from './feature';
import { type Options, startServer } from './startServer';

export type Server = Awaited<ReturnType<typeof startServer>>;
type Message = { [Code in keyof Pushes]: { code: Code; body: Pushes[Code] } }[keyof Pushes];

const WAIT = { interval: 2 };

export class TestClient {
  /** Received messages that no test has read yet. */
  inbox: Message[] = [];
  /** Messages received during the login. */
  atLogin: Message[] = [];
  private readonly frames = new FrameReader();
  readonly socket: WebSocket;

  /** `sender` is an address elsewhere, as the web server in front of "game.example" names it. */
  constructor(
    private readonly server: Server,
    sender?: string,
  ) {
    const headers = sender ? { host: 'game.example', 'x-forwarded-for': sender } : {};
    this.socket = new WebSocket(`ws://127.0.0.1:${server.port}`, { headers });
    this.socket.on('message', (bytes: Buffer) => this.receive(bytes));
  }

  get isConnected(): boolean {
    return this.socket.readyState === WebSocket.OPEN;
  }

  /** The player on the server. */
  get player(): Player {
    return this.server.world.player(this.told('2.12').onlyid)!;
  }

  async connect(): Promise<this> {
    await once(this.socket, 'open');
    return this;
  }

  async comeIn() {
    // Messages caused by other players may follow the login.
    const end = () => this.inbox.findIndex(({ code }) => code === '2.47');
    await vi.waitFor(() => expect(end()).toBeGreaterThan(-1), WAIT);
    this.atLogin = this.inbox.splice(0, end() + 1);
  }

  ask<Code extends keyof Requests>(code: Code, body: Given<Requests[Code]> = {} as never) {
    const name = bodyNameOf(code)!;
    const bytes = name === NONEMSG ? undefined : encodeBody(this.typeOf(name), body as object);
    this.socket.send(makeFrame(code, bytes));
  }

  /** Waits for a message and discards those before it. */
  async hear<Code extends keyof Pushes>(code: Code): Promise<Pushes[Code]> {
    await vi.waitFor(() => expect(this.inbox.map((message) => message.code)).toContain(code), WAIT);
    const place = this.inbox.findIndex((message) => message.code === code);
    return this.inbox.splice(0, place + 1).pop()!.body as Pushes[Code];
  }

  /** Sends a request that is answered with the generic result. */
  resultOf<Code extends keyof Requests>(code: Code, body?: Given<Requests[Code]>) {
    this.ask(code, body);
    return this.hear('2.6');
  }
  async codeOf<Code extends keyof Requests>(code: Code, body?: Given<Requests[Code]>) {
    return (await this.resultOf(code, body)).code;
  }

  /** The content of a message received during the login. */
  told<Code extends keyof Pushes>(code: Code): Pushes[Code] {
    return this.atLogin.find((message) => message.code === code)!.body as Pushes[Code];
  }

  /** Waits until the server has closed the connection. */
  async closed() {
    if (this.socket.readyState !== WebSocket.CLOSED) await once(this.socket, 'close');
  }

  async close() {
    this.socket.close();
    await this.closed();
  }

  private receive(bytes: Buffer) {
    this.frames.add(bytes);
    for (let frame = this.frames.next(); frame; frame = this.frames.next()) {
      if (frame.code === HEARTBEAT) continue;
      const code = frame.code as keyof Pushes;
      this.inbox.push({ code, body: this.decode(code, frame.body) } as Message);
    }
  }

  /** Undefined for malformed content. */
  private decode(code: keyof Pushes, body: Uint8Array) {
    try {
      return decodeBody(this.typeOf(pushes[code]), body);
    } catch {
      return undefined;
    }
  }

  private typeOf(name: string) {
    return typeOf(this.server.world.schemas, name)!;
  }
}

/**
 * Runs a server until the end of the test. Its clock stands still, and its timers only advance with
 * `world.tick()`, so that nothing happens between two requests, however busy the machine is.
 */
export async function start(options: Options = {}): Promise<Server> {
  timeStops();
  const switches = { quiet: true, ...options.switches };
  const begin = (store?: Store) =>
    startServer({ port: 0, store, ticks: false, ...options, switches });
  const isKept = options.data || options.store;
  const server = await (isKept ? begin() : inNewWorld(switches, begin));
  onTestFinished(() => server.close());
  return server;
}

/** Lets days pass one by one, as on a running server. */
export function passDays({ world }: Pick<Server, 'world'>, days: number) {
  for (let day = 0; day < days; day++) {
    world.switches.ahead += DAY;
    world.tick();
  }
}

/** Jumps over days on which nothing matters, which takes much less time. */
export function skipDays({ world }: Pick<Server, 'world'>, days: number) {
  world.switches.ahead += days * DAY;
  world.tick();
}

/** Requests an address; a record is posted. */
export async function fetchFrom(server: Server, path: string, record?: object) {
  const options = record && { method: 'POST', body: JSON.stringify(record) };
  const response = await fetch(`http://127.0.0.1:${server.port}${path}`, options);
  return response.json();
}

/** Logs an account in, up to the list of its roles. */
export async function login(server: Server, szAccount: string, zoneidphp = 1) {
  const client = await new TestClient(server).connect();
  client.ask('1.1', { fclientver: 17 });
  await client.hear('1.2');
  client.ask('1.14', { szAccount, zoneidphp });
  return client;
}

/** Logs an account into the game. Creates a role named after the account if it has none. */
export async function enter(server: Server, account: string): Promise<TestClient> {
  const line = await login(server, account);
  let { players } = await line.hear('1.3');
  const proof = await line.hear('1.8');
  if (!players.length) {
    line.ask('1.9', { name: account });
    players = (await line.hear('1.13')).players;
  }
  line.ask('1.6', { onlyId: players[0]!.dwUserOnlyId });
  const { dwUserOnlyId } = await line.hear('1.7');
  await line.close();

  return reenter(server, proof, dwUserOnlyId);
}

/** Logs in again with the login server's token. */
export async function reenter(
  server: Server,
  { tokencheck, logintoken }: stUserUpdateToken,
  dwUserOnlyId: OnlyId,
): Promise<TestClient> {
  const client = await new TestClient(server).connect();
  client.ask('1.4', { tokencheck, token: logintoken!, dwUserOnlyId });
  await client.comeIn();
  return client;
}
