/*
 * Runs the client's `NetConnectHandler` against a WebSocket server in the same process, over real
 * sockets. The client, its listeners and the `heard` log are created once and shared by all tests,
 * while the server and its behaviour are set up anew for each. Tests post notices or requests,
 * then wait with `hear` and `ask` for what has reached either side. Both compare the complete log
 * and empty it, so a test has to account for logged messages in their exact order. The last test
 * needs no server: it drives `Reconnect` by the timer alone.
 */
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type WebSocket, WebSocketServer } from 'ws';
import { handler, mainTimer, onError } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import { CmnModuleContext } from '#frame/CmnModuleContext';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice } from '#frame/Notice';
import { runResultQueue } from '../../engine/core/resultQueue';
import { BootStore } from './BootStore';
import { endOfAnswer, HEARTBEAT, makeFrame } from './frames';
import { NetConnectHandler } from './NetConnectHandler';
import { Reconnect } from './Reconnect';
import { type Request, ServerLine } from './ServerLine';
import { readSchemas, schemaFiles } from './schemas';

/**
 * The paths are relative, so the tests must be started in the directory that contains `assets`.
 */
const schemas = readSchemas(
  schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8')),
);

/** A server that records requests and accepts every login. */
let server: WebSocketServer;
let asked: Request[];
/**
 * Replaced with each connection, so it belongs to the latest client. Use it only after the server
 * has accepted one, for example after hearing 1.5.
 */
let line: ServerLine;
/** How it replies to a ping. */
let echo: () => void;
/** Answers that it replays before accepting a login. */
let replayAnswers: () => void;

function accept(socket: WebSocket) {
  // Frames arrive in pieces.
  line = new ServerLine(schemas, (bytes) => {
    for (let at = 0; at < bytes.length; at += 5) socket.send(bytes.subarray(at, at + 5));
  });
  socket.on('message', (bytes: Buffer) => {
    line.add(bytes);
    // Received bytes may complete several requests or none. Pings are answered but not logged, so
    // `ask` never has to list them.
    for (let request = line.next(); request; request = line.next()) {
      if (request === HEARTBEAT) {
        echo();
        continue;
      }
      asked.push(request);
      if (request.code !== '1.4') continue;
      replayAnswers();
      line.send('1.5');
    }
  });
}

/** The client's other leaders. */
class Listener extends CmnModuleLeader {
  readonly heard: AnyNotice[] = [];
  /**
   * Only these notices get into `heard`. A test that waits for another one must add it here.
   */
  override GetLNoticeList() {
    return ['1.2', '1.5', '2.2', '2.13', '16.2', 'SpeSOffLine'];
  }
  override Exec(notice: AnyNotice) {
    this.heard.push(notice);
  }
}

const frame = CmnFrame.GetIns;
frame.resume();
function join<Leader extends CmnModuleLeader>(
  totem: string,
  type: new (context: CmnModuleContext) => Leader,
): Leader {
  const context = new CmnModuleContext(frame, { Symb: totem, Totem: totem, creator: undefined! });
  const leader = new type(context);
  context.addBundle(leader);
  return leader;
}
const net = join('netconnection', NetConnectHandler);
const { heard } = join('listener', Listener);
/** Saves the player's changes when it closes for the next player. */
class Settings extends CmnModuleLeader {
  override GetLNoticeList() {
    return ['GoResetLogin'];
  }
  override Exec() {
    net.checkSendSes2Srv('2.147', { key: 3, value: 1 });
  }
}
join('settings', Settings);

function connect(btNeedPreLogin = false) {
  const { port } = server.address() as AddressInfo;
  // The login is posted without waiting for the connection, so the client has to hold it back
  // until the socket is open.
  frame.post('Spe_TryToGetCon', { ip: 'localhost', port, btNeedPreLogin });
  if (!btNeedPreLogin) frame.post('Spe_Send2Svr', { szAccount: 'me' }, '1.4');
}

/** Waits until the client has received these messages, and clears the log. */
async function hear(...names: string[]) {
  // Results are only delivered by `runResultQueue`, so each attempt runs it before comparing. The
  // order counts, and one notice too many fails as well.
  await vi.waitFor(() => {
    runResultQueue();
    expect(heard.map(({ name }) => name)).toEqual(names);
  });
  return heard.splice(0).map(({ body }) => body as any);
}

/** Waits until the server has received these requests, and clears the log. */
async function ask(...codes: string[]) {
  await vi.waitFor(() => {
    runResultQueue();
    expect(asked.map(({ code }) => code)).toEqual(codes);
  });
  return asked.splice(0).map(({ body }) => body as any);
}

beforeEach(async () => {
  BootStore.pbRoot = schemas;
  asked = [];
  replayAnswers = () => {};
  echo = () => line.pong();
  server = new WebSocketServer({ port: 0 });
  server.on('connection', accept);
  await once(server, 'listening');
});
afterEach(async () => {
  for (const socket of server.clients) socket.terminate();
  server.close();
  net.m_Socket.close();
  // `asked` gets a new array for each test, but `heard` belongs to the shared listener and can
  // only be emptied.
  heard.length = 0;
});

test('the login server is greeted, and the game server receives the login before anything else', async () => {
  connect(true);
  expect(await ask('1.1')).toMatchObject([{ fclientver: 17 }]);
  line.send('1.2', { fsvrver: 17 });
  expect(await hear('1.2')).toMatchObject([{ fsvrver: 17 }]);

  // Requested while only the login server is connected. It must wait for the game server: if it
  // went out now, it would be logged before 1.4.
  net.checkSendSes2Srv('2.9', { szChatMsg: '早' });
  connect();
  net.checkSendSes2Srv('2.5');
  expect(await hear('1.5')).toMatchObject([{ nErrorCode: 0 }]);
  const [login, chat, ready] = await ask('1.4', '2.9', '2.5');
  expect(login).toMatchObject({ szAccount: 'me' });
  expect(chat).toMatchObject({ szChatMsg: '早', nLev: 0 });
  expect(ready).toBeUndefined();
});

test('requests made while disconnected are sent once, after the next login', async () => {
  connect();
  await hear('1.5');
  net.checkSendSes2Srv('2.7', { parm1: 1 });
  await ask('1.4', '2.7');
  for (const socket of server.clients) socket.terminate();
  await hear('SpeSOffLine');
  // The second one is a double tap.
  for (const parm1 of [2, 3, 3]) net.checkSendSes2Srv('2.7', { parm1 });
  connect();
  await hear('1.5');
  // The request with 1 went out before the loss and isn't repeated. Of 2, 3 and 3, the last is
  // dropped as a duplicate although nothing has been sent yet.
  expect(await ask('1.4', '2.7', '2.7')).toMatchObject([{}, { parm1: 2 }, { parm1: 3 }]);
});

/** Requests a ranking, and logs the answer among the notices. */
function askFor(_type: number) {
  const answered = (body: object) => heard.push({ name: 'own', body } as never);
  // `askFor` is the owner of the callback. A second tap therefore replaces the callback of the
  // first, and one answer logs `own` only once.
  net.checkSendSes2Srv('16.1', { _type }, handler(askFor, answered));
}

test('a callback receives its own answer, once, after all other listeners', async () => {
  connect();
  await hear('1.5');
  for (const type of [1, 1]) askFor(type);
  net.checkSendSes2Srv('16.1', { _type: 2 });
  await ask('1.4', '16.1', '16.1');
  // The first answers the double tap, the second a request without a callback, and the third
  // nothing at all. Listeners hear all three, but `own` follows only the first.
  for (const _type of [1, 2, 3]) line.send('16.2', { _type });
  const [, own] = await hear('16.2', 'own', '16.2', '16.2');
  expect(own).toMatchObject({ _type: 1 });
});

test('an answer lost with the connection reaches its callback when replayed, but never the next player', async () => {
  connect();
  await hear('1.5');
  const loseLine = async () => {
    for (const socket of server.clients) socket.terminate();
    await hear('SpeSOffLine');
    connect();
  };
  askFor(1);
  await ask('1.4', '16.1');
  await loseLine();
  await hear('1.5');
  // The request was lost and its answer not replayed before the login, so this message belongs to
  // nobody and calls no callback.
  line.send('16.2');
  await hear('16.2');

  askFor(2);
  await ask('1.4', '16.1');
  replayAnswers = () => {
    line.send('16.2', { _type: 2 });
    line.pong();
  };
  await loseLine();
  await hear('16.2', 'own', '1.5');

  replayAnswers = () => {};
  askFor(3);
  await ask('1.4', '16.1');
  frame.post('GoResetLogin');
  await ask('2.147');
  // The same request as before the reset. If that one were still pending, this would be dropped as
  // a duplicate, and the server would receive no 16.1 after the login.
  askFor(3);
  connect();
  await hear('1.5');
  await ask('1.4', '16.1');
  line.send('16.2');
  await hear('16.2', 'own');
});

test('an answer that had arrived is not taken for that of a later request', async () => {
  /** Sends a ranking, and behind it the number of this answer. */
  const answer = (_type: number) => {
    line.send('16.2', { _type });
    [...server.clients].at(-1)!.send(endOfAnswer(_type));
  };
  connect();
  await hear('1.5');
  askFor(1);
  await ask('1.4', '16.1');
  answer(1);
  await hear('16.2', 'own');
  // Each round loses the connection while a ranking is pending, which any 16.2 would seem to
  // answer. Answer 1 had arrived, so replaying it delivers nothing. Of 1 and 2 only 2 is new and
  // reaches the callback. In the last round 2 has arrived too, although only as a replay.
  for (const [replayed, taken] of [
    [[1], []],
    [
      [1, 2],
      ['16.2', 'own'],
    ],
    [[2], []],
  ] as const) {
    askFor(3);
    await ask('16.1');
    replayAnswers = () => replayed.forEach(answer);
    for (const socket of server.clients) socket.terminate();
    await hear('SpeSOffLine');
    connect();
    await hear(...taken, '1.5');
    await ask('1.4');
  }
});

test("a message whose handler throws doesn't block the next ones", async () => {
  const errors: string[] = [];
  onError((error) => errors.push((error as Error).message));
  connect();
  await hear('1.5');
  const [socket] = server.clients;
  const broken = makeFrame('2.2', new Uint8Array([16]));
  // All three frames arrive at once: an unknown code, a body that can't be decoded, and a valid
  // message. The first two cause one error each, and the third must still be delivered.
  socket.send(Buffer.concat([makeFrame('99.9'), broken, makeFrame('2.2', new Uint8Array([8, 6]))]));
  line.send('2.13', { platid: 3 });
  expect(await hear('2.2', '2.13')).toMatchObject([{ type: 6, finalValue: 0 }, { platid: 3 }]);
  expect(errors).toHaveLength(2);

  // These bytes form no valid frame. Unlike a broken body, which costs only its own message, they
  // end the connection.
  socket.send(new Uint8Array(6).fill(255));
  await hear('SpeSOffLine');
});

/**
 * Advances the clocks while connected; real messages are delivered between the steps. Returns the
 * elapsed seconds.
 */
async function run(seconds: number): Promise<number> {
  for (let passed = 0; passed < seconds; passed++) {
    if (!net.m_Socket.IsConnected) return passed;
    mainTimer.advance(1000);
    vi.advanceTimersByTime(1000);
    // `setTimeout` isn't faked, so this is a real pause in which sockets can deliver. 60 seconds
    // of game time take a little over one second.
    await new Promise((done) => setTimeout(done, 20));
    runResultQueue();
  }
  return seconds;
}

test("a silent server counts as disconnected within ten seconds, one that answers doesn't", async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  connect();
  await hear('1.5');
  line.send('2.48');
  await ask('1.4', '2.49');
  expect(await run(60)).toBe(60);
  // The server stops reading but keeps its sockets open, so the client can notice the silence only
  // by its missing answers.
  for (const socket of server.clients) socket.pause();
  expect(await run(60)).toBeLessThanOrEqual(10);
  await hear('SpeSOffLine');
});

test.each([
  ['never answers pings', []],
  ['answers pings with a body', [makeFrame(HEARTBEAT, new Uint8Array([1]))]],
])('a server that %s keeps the player, and requests can be repeated', async (_, frames) => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  echo = () => {
    for (const frame of frames) for (const socket of server.clients) socket.send(frame);
  };
  connect();
  await hear('1.5');
  expect(await run(60)).toBe(60);
  for (let time = 0; time < 3; time++) {
    // Each second one is a double tap, and this server has its own way to answer.
    for (let tap = 0; tap < 2; tap++) net.checkSendSes2Srv('2.111', { srcitem: 1 });
    // Just reaches the 10 seconds after which a request without an answer may be repeated. Six
    // taps thus become three requests.
    await run(10);
  }
  await ask('1.4', '2.111', '2.111', '2.111');
});

test('reconnect attempts keep their interval, and end in a reload', () => {
  const done: [string, number][] = [];
  const note = (what: string) => done.push([what, Math.round((mainTimer.now - start) / 10) * 10]);
  const game = {
    isConnected: false,
    isLogining: false,
    isOver: false,
    openPrompt: () => {},
    reconnect: () => note('try'),
    reloadGame: () => note('reload'),
  };
  const reconnect = new Reconnect(game);
  const advance = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 10) mainTimer.advance(10);
  };
  const start = mainTimer.now;
  // Reacts at 500 and tries 10 ms later, as there was no attempt before. The next loss at 2000 is
  // handled at 2500, only 1990 ms after that attempt, so it waits another 3010 until 5510. The one
  // at 14,000 comes late enough to be tried at 14,510. The fourth attempt exceeds the limit of 3
  // and reloads the game, which also resets the count.
  reconnect.DoReLink();
  advance(2000);
  reconnect.DoReLink();
  advance(12_000);
  reconnect.DoReLink();
  advance(1000);
  reconnect.DoReLink();
  advance(5000);
  expect(done).toEqual([
    ['try', 510],
    ['try', 5510],
    ['try', 14_510],
    ['reload', 19_510],
  ]);
  expect(reconnect.reconnectCount).toBe(0);

  game.isLogining = true;
  // The reaction after 500 ms finds a login in progress and gives up without setting another
  // timer.
  reconnect.DoReLink();
  advance(10_000);
  game.isLogining = false;
  reconnect.DoReLink();
  // Stops 10 ms before the reaction is due, so that `done` has a timer left to cancel.
  advance(490);
  game.isConnected = true;
  reconnect.done();
  advance(10_000);
  expect(done).toHaveLength(4);
  expect(reconnect.reconnectCount).toBe(0);
});
