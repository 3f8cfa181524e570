/*
 * Drives a running game server through simulated clients and checks its answers, its stored
 * records and the state of its world. A test usually starts a server, logs an account in or enters
 * with a role, sends numbered requests with ask and awaits numbered messages with hear. Tests
 * about persistence start servers on one temporary folder or its subfolders, and close a server
 * before opening the same folder again. Tests about time move switches.ahead and call world.tick
 * instead of waiting. Spies on the console and stubbed environment variables affect the whole
 * process, so several tests restore them.
 */
import { once } from 'node:events';
import { copyFileSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { open } from 'lmdb';
import { expect, test, vi } from 'vitest';
import { Failure } from '#enmu/cmn/Failure';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { makeFrame } from '#logic/net/frames';
import { MAX_REQUEST } from '#logic/net/ServerLine';
import { DAY, HOUR, MINUTE } from '#utils/seconds';
import { onRequest } from '../tests/intercept';
import { accountOf, role } from './core/accounts';
import { Features } from './core/features';
import { Store, type Written } from './core/store';
import type { Switches } from './core/switches';
import { refuse } from './feature';
import { bossesForAll } from './features/bosses/forAll';
import { companion } from './features/companion';
import { crystal } from './features/crystal';
import { escort } from './features/escort/road';
import { garden } from './features/garden';
import { orders } from './features/orders';
import { variables } from './features/variables';
import { lords } from './player/lords';
import { opensAt, serverDay } from './player/role';
import { campaign, huntsSince } from './player/stages';
import { enter, fetchFrom, login, passDays, reenter, start, TestClient } from './testClient';

/**
 * Created once when the module loads. One test uses the folder itself and the others take
 * subfolders with names of their own, so that their databases don't mix.
 */
const data = mkdtempSync(join(tmpdir(), 'game-'));

/**
 * A store whose disk can be filled and emptied in the middle of a test. It throws before the
 * inherited put runs, so nothing of the batch reaches the database.
 */
class SmallStore extends Store {
  isFull = false;

  protected override put(records: readonly Written[]) {
    if (this.isFull) throw new Error('no space left on the disk');
    super.put(records);
  }
}

test('a new player receives his state in the order the client needs', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const codes = ann.atLogin.map(({ code }) => code);
  // Only the first 15 messages have a fixed order, and 3.3 is expected twice in a row. The order
  // of the later ones is left open.
  expect(codes.slice(0, 15)).toEqual(
    '1.5 2.13 2.15 3.3 3.3 3.25 3.24 3.45 7.16 2.12 7.1 2.60 2.62 2.27 2.148'.split(' '),
  );
  // Every amount, bag and activity group has a message of its own,
  const others = ann.atLogin
    .filter(({ code }) => !['2.2', '3.3', '28.20'].includes(code))
    .map(({ code, body }) => {
      // Messages that may come once per group get their group in the key: two 2.33 with different
      // funcType stay distinct, while two with the same one count as a repetition.
      if (code === '2.33') return `${code}/${body.funcType}`;
      if (code === '13.63') return `${code}/${body.ver}`;
      return code === '10.35' ? `${code}/${body.pageId}` : code;
    });
  // A Set drops repetitions but keeps the order, so the lists are equal only if nothing was sent
  // twice. The three codes filtered out above may repeat.
  expect(others).toEqual([...new Set(others)]);

  const { cards } = ann.told('3.45');
  const base = ann.told('2.12');
  expect(ann.told('2.15').feature!.dwOnlyID).toBe(base.onlyid);
  expect(cards).toHaveLength(85);
  // The first card has to be the one that 2.12 names as selected, so the two messages must agree
  // on its id.
  expect(cards[0]).toMatchObject({ cardid: 190205, cardonlyid: base.selmaincard });
  expect(base).toMatchObject({ dwLevel: 1, finalherobagsize: 100, dwGold: 1_000_000 });
});

test('roles need a valid name, and each account can have one per server', async () => {
  const server = await start();
  const line = await login(server, 'ann');
  expect(await line.hear('1.3')).toMatchObject({ nErrorCode: 0, players: [] });
  // Both names with 244 have a length of 11 if a Chinese character counts as two: eleven letters,
  // or 5 × 2 + 1. The name accepted below, 一二三四五, comes to exactly 10.
  const refused = {
    '': 241,
    ABCDEFGHIJK: 244,
    一二三四五a: 244,
    'a b': 245,
    '<b>': 245,
    傻瓜: 240,
    系统小二: 240,
  };
  for (const [name, errorcode] of Object.entries(refused)) {
    line.ask('1.9', { name });
    expect(await line.hear('1.10'), name).toMatchObject({ errorcode });
  }
  line.ask('1.9', { name: '青岚', sex: 2 });
  expect(await line.hear('1.10')).toMatchObject({ errorcode: 224 });

  line.ask('1.9', { name: '一二三四五', sex: 1 });
  const made = await line.hear('1.10');
  // The server number becomes part of the name. That is why the same name is taken for Bob on
  // server 1 but free on server 2, where it becomes s2.一二三四五.
  expect(made).toMatchObject({ errorcode: 0, szPlayerName: 's1.一二三四五' });
  expect((await line.hear('1.13')).players).toMatchObject([
    { szName: 's1.一二三四五', sex: 1, nLevel: 1, dwUserOnlyId: made.dwOnlyId },
  ]);
  // The name is valid and free, so 225 can only come from the role that this account already has
  // here.
  line.ask('1.9', { name: 'Ann' });
  expect(await line.hear('1.10')).toMatchObject({ errorcode: 225 });

  const bob = await login(server, 'bob');
  bob.ask('1.9', { name: '一二三四五' });
  expect(await bob.hear('1.10')).toMatchObject({ errorcode: 242 });
  const elsewhere = await login(server, 'bob', 2);
  elsewhere.ask('1.9', { name: '一二三四五' });
  expect(await elsewhere.hear('1.10')).toMatchObject({ szPlayerName: 's2.一二三四五' });
});

test('one sender can create only some dozen roles a day, and accounts without one are not stored', async () => {
  const server = await start({ site: new URL('https://game.example/') });
  const { world } = server;
  await enter(server, 'Ann');
  // Ann's role has left the only entry in newRoles, whose key is the sender. Setting its count to
  // 50 replaces the creation of 50 roles, and Bob connects from the same sender.
  const [sender] = world.newRoles.keys();
  world.newRoles.set(sender!, 50);
  const bob = await login(server, 'Bob');
  bob.ask('1.9', { name: 'Bob' });
  expect(await bob.hear('1.10')).toMatchObject({ errorcode: 223 });
  // Bob has logged in by now, but an account is recorded only together with its first role.
  expect(accountOf(world, 'Bob')).toBeUndefined();
  // The count applies to one day, so the same connection can repeat the same request successfully
  // on the next.
  passDays(server, 1);
  bob.ask('1.9', { name: 'Bob' });
  expect(await bob.hear('1.10')).toMatchObject({ errorcode: 0 });
  expect(accountOf(world, 'Bob')).toBeDefined();
});

test('one address can hold only so many connections', async () => {
  const server = await start({ site: new URL('https://game.example/') });
  const connectFrom = (sender: string) => new TestClient(server, sender).connect();
  // All 200 connections must succeed and stay open, because the limit concerns connections held at
  // the same time. The next one from this address fails, while another address is unaffected.
  await Promise.all(Array.from({ length: 200 }, () => connectFrom('203.0.113.7')));
  await expect(connectFrom('203.0.113.7')).rejects.toThrow();
  await connectFrom('203.0.113.8');
});

test('logins without a token, to a closed server or as another player are refused', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const server = await start();
  const closed = await login(server, 'ann', 3);
  expect(await closed.hear('1.3')).toMatchObject({ nErrorCode: 55 });
  // A client may ignore the refusal in 1.3 and go on, so creating a role has to be refused
  // separately.
  closed.ask('1.9', { name: 'Ann' });
  expect(await closed.hear('1.10')).toMatchObject({ errorcode: 222 });

  await enter(server, 'Ann');
  // This must be read before Bob enters, while Ann is the only player online.
  const [ann] = server.world.online;
  await enter(server, 'Bob');
  const bob = await login(server, 'Bob');
  bob.ask('1.6', { onlyId: ann.id });
  expect(await bob.hear('1.7')).toMatchObject({ nErrorCode: 100 });

  const { tokencheck, logintoken } = await (await login(server, 'Bob')).hear('1.8');
  // Opens a new connection for each attempt and returns the error code of 1.5. The role asked for
  // is Ann's, while the proof comes from Bob's login.
  const enterWith = async (proof: object) => {
    const client = await new TestClient(server).connect();
    client.ask('1.4', { dwUserOnlyId: ann.id, ...proof });
    return (await client.hear('1.5')).nErrorCode;
  };
  // A valid proof for somebody else's role gives -100, and a wrong or absent one gives -26. As the
  // role is wrong in all three cases, the proof must be judged before the ownership.
  expect(await enterWith({ tokencheck, token: logintoken })).toBe(-100);
  expect(await enterWith({ tokencheck: tokencheck + 1, token: logintoken })).toBe(-26);
  expect(await enterWith({})).toBe(-26);

  // A login that was replaced is told so, as on a connection that stayed open.
  await login(server, 'Bob');
  const late = await new TestClient(server).connect();
  late.ask('1.4', { dwUserOnlyId: ann.id, tokencheck, token: logintoken });
  await late.hear('1.16');

  // A game request on a connection that hasn't logged in gets no answer; the connection is closed.
  const impatient = await new TestClient(server).connect();
  impatient.ask('2.147', { key: 1, value: 1 });
  await impatient.closed();
});

test('progress and login survive a restart of the server', async () => {
  const server = await start({ data });
  const ann = await enter(server, 'Ann');
  ann.ask('2.147', { key: 20, value: 7 });
  await ann.hear('2.147');
  ann.ask('3.122', { param1: 3 });
  expect(await ann.hear('3.123')).toMatchObject({ alllockedcards: [3] });
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 3, subcmd: 122, code: 0 });
  // Taken from the first server and used on the second one, so the login itself has to be stored,
  // not only the role.
  const proof = await (await login(server, 'Ann')).hear('1.8');
  await server.close();

  const back = await reenter(await start({ data }), proof, ann.told('2.12').onlyid);
  expect(back.told('2.148').alldata).toContainEqual({ itemid: 20, itemcount: 7 });
  expect(back.told('3.123')).toMatchObject({ alllockedcards: [3] });
  // Locking the same card again gives 2 instead of 0. The restored list is therefore used by the
  // rules and not merely sent to the client.
  back.ask('3.122', { param1: 3 });
  expect(await back.hear('2.6')).toMatchObject({ code: 2 });
});

test('a failed write rolls back all records of the transaction', async () => {
  const folder = join(data, 'whole');
  const store = new Store(folder);
  const gift = { owner: 'players/1', name: 'friends', text: '{"given":[2]}' };
  store.write([gift]);
  await store.saved;
  // The name of 5000 characters makes this record fail. It comes second in the batch, so the valid
  // change before it has to be undone as well.
  const tooLong = { owner: 'players/2', name: 'x'.repeat(5000), text: '{}' };
  const said = vi.spyOn(console, 'error').mockReturnValue();
  // The call itself returns normally; the failure arrives through store.saved, which has to be
  // awaited to see it.
  store.write([{ ...gift, text: '{}' }, tooLong]);
  await expect(store.saved).rejects.toThrow();
  said.mockRestore();
  expect(store.read('players/1')).toEqual({ friends: gift.text });
  // A failed transaction must not block the store: the next write succeeds, and saved then
  // resolves again.
  store.write([{ ...gift, text: '{"given":[3]}' }]);
  await store.saved;
  expect(store.read('players/1')).toEqual({ friends: '{"given":[3]}' });
  await store.close();
});

test('folders with one file per player are imported', async () => {
  const server = await start({ data: join(data, 'new') });
  const ann = await enter(server, 'Ann');
  expect(await ann.codeOf('3.122', { param1: 3 })).toBe(0);
  const { id } = ann.player;
  await server.close();

  const old = join(data, 'old');
  mkdirSync(join(old, 'players'), { recursive: true });
  const kept = new Store(join(data, 'new'));
  // Rebuilds the former layout, world.json and players/<id>.json, from the records of the new
  // store. The server that used this folder has been closed before.
  for (const owner of ['world', `players/${id}`]) {
    // The stored text is JSON already and is inserted without quotes: a record friends with the
    // text {"given":[2]} becomes "friends": {"given":[2]}.
    const records = Object.entries(kept.read(owner)).map(([name, text]) => `"${name}": ${text}`);
    writeFileSync(join(old, `${owner}.json`), `{\n${records.join(',\n')}\n}\n`);
  }
  await kept.close();
  // The keys are the contents of the files: one is JSON that breaks off, the other is the valid
  // JSON null, which holds no records. The import must report both and still bring in the
  // remaining players.
  const damaged = { '{"role": {': join(old, 'players/7.json'), null: join(old, 'players/8.json') };
  for (const [text, file] of Object.entries(damaged)) writeFileSync(file, text);
  const said = vi.spyOn(console, 'error').mockReturnValue();
  const back = await enter(await start({ data: old }), 'Ann');
  for (const file of Object.values(damaged))
    expect(said.mock.calls.join()).toContain(`${file} is damaged`);
  said.mockRestore();
  expect(back.player.id).toBe(id);
  expect(back.told('3.123')).toMatchObject({ alllockedcards: [3] });
});

/**
 * Sizes in bytes of a database page and of its header, and the value that marks a page holding
 * records.
 */
const [PAGE, HEADER, LEAF] = [4096, 24, 2];
/**
 * Clears the last record's header in each page of the database. Reading stops at the first one
 * without an error.
 */
function withoutLastRecords(whole: Buffer): Buffer {
  // Works on a copy, because the caller derives several kinds of damage from the same bytes.
  const damaged = Buffer.from(whole);
  // Here page points just behind a page's header, at 24, 4120 and so on. Fields of the header are
  // therefore read at negative offsets.
  for (let page = HEADER; page < whole.length; page += PAGE) {
    const [kind, listEnd] = [whole.readUInt16LE(page - 6), whole.readUInt16LE(page - 4)];
    if (kind !== LEAF) continue;
    // The header is followed by a list of two-byte offsets, which count from the end of the
    // header. With page = 4120 and listEnd = 10, the last entry is read at 4128; if it holds 3000,
    // the record starts at 7120 and bytes 7120 to 7127 are cleared.
    const record = page + whole.readUInt16LE(page + listEnd - 2);
    damaged.fill(0, record, record + 8);
  }
  return damaged;
}

/** Damages the list of free pages, which is only read by the first large write. */
function withoutFreePages(whole: Buffer): Buffer {
  const damaged = Buffer.from(whole);
  // Unlike above, page is the start of the page, so the header's size has to be added to reach the
  // same field.
  for (let page = 0; page < whole.length; page += PAGE) {
    // latin1 turns each byte into one character, so binary pages can be searched for the owners'
    // names. Pages that contain players or the world are spared, or the damage would concern more
    // than the free list.
    const hasRecords = /players|world/.test(whole.toString('latin1', page, page + PAGE));
    if (whole.readUInt16LE(page + HEADER - 6) === LEAF && !hasRecords)
      damaged.fill('noise', page, page + PAGE);
  }
  return damaged;
}

test('a damaged or missing database is reported at start with its last good backup', async () => {
  const folder = join(data, 'damaged');
  const [path, copy] = ['records.mdb', 'records.copy.mdb'].map((file) => join(folder, file));
  await (await start({ data: folder })).close();
  const whole = readFileSync(path!);
  const middle = whole.length >> 1;
  // For zeros and noise, middle >> 1 is a quarter of the length: in a file of 65536 bytes, the
  // damage starts at 16384. The beginning stays intact, so merely opening the file may not reveal
  // it.
  const damaged = {
    half: whole.subarray(0, middle),
    zeros: Buffer.from(whole).fill(0, middle >> 1),
    noise: Buffer.from(whole).fill('noise', middle >> 1),
    empty: Buffer.alloc(0),
    fewerRecords: withoutLastRecords(whole),
  };
  await (await start({ data: folder })).close();
  // Read after a second run and before any damage is done, as the state that the backup must still
  // have at the end.
  const backup = readFileSync(copy!);
  for (const [how, bytes] of Object.entries(damaged)) {
    writeFileSync(path!, bytes);
    // The message has to contain the path of the backup, so that the operator knows what to
    // restore. The second argument of expect names the kind of damage if a case fails.
    await expect(start({ data: folder }), how).rejects.toThrow(copy);
  }
  rmSync(path!);
  await expect(start({ data: folder })).rejects.toThrow(copy);
  // None of the failed starts may have replaced the good backup with a copy of the damaged
  // database.
  expect(readFileSync(copy!).equals(backup)).toBe(true);
});

test('a world goes on from its backups, and with a damaged list of free pages or a full disk', async () => {
  const folder = join(data, 'renewed');
  const file = (name: string) => join(folder, `records.${name}`);
  // Runs a server through one change of day and returns the id of Ann's role. Entering creates a
  // role if there is none, so only an unchanged id proves that the world was kept.
  const liveForADay = async () => {
    const server = await start({ data: folder });
    const { id } = (await enter(server, 'Ann')).player;
    passDays(server, 1);
    await server.close();
    return id;
  };
  const ann = await liveForADay();
  expect(await liveForADay()).toBe(ann);
  // A backup must work as the main database just by being copied to its place.
  copyFileSync(file('copy.mdb'), file('mdb'));
  expect(await liveForADay()).toBe(ann);
  writeFileSync(file('mdb'), withoutFreePages(readFileSync(file('mdb'))));
  expect(await liveForADay()).toBe(ann);

  // Backups of earlier versions were compacted.
  const database = open({ path: file('copy.mdb') });
  rmSync(file('mdb'));
  // The second argument asks lmdb for a compacted copy, which goes where the server expects its
  // main database.
  await database.backup(file('mdb'), true);
  await database.close();
  expect(await liveForADay()).toBe(ann);

  // Like a full disk, this leaves no room for a new file.
  mkdirSync(file('new.mdb'));
  const said = vi.spyOn(console, 'warn').mockReturnValue();
  // The lack of room may cost no more than a warning: the server starts, and the role is still
  // there.
  expect(await liveForADay()).toBe(ann);
  expect(said).toHaveBeenCalledWith(expect.stringContaining('The disk may be full'));
  said.mockRestore();
});

test('a database is damaged only if its check has run, or if it is missing', async () => {
  const folder = join(data, 'unchecked');
  const live = async () => (await start({ data: folder })).close();
  await live();
  await live();
  const said = vi.spyOn(console, 'warn').mockReturnValue();
  // Like a folder whose files can't be mapped into memory, this permits no lock file.
  const lock = join(folder, 'records.mdb-lock');
  rmSync(lock);
  mkdirSync(lock);
  // The file itself is intact but couldn't be opened, so the message has to speak of the disk and
  // not of damage.
  await expect(live()).rejects.toThrow('on a local disk');
  rmSync(lock, { recursive: true });
  // Any Node process started from now on fails, because it can't load this file, while the current
  // one is already running. The server must start nevertheless and only warn that there is no
  // backup.
  vi.stubEnv('NODE_OPTIONS', '--require /updated/away.js');
  await live();
  expect(said).toHaveBeenCalledWith(expect.stringMatching(/^No backup.*\/updated\/away.js/));
  // The variable is still set, so a missing database must be noticed even when the check can't
  // run.
  rmSync(join(folder, 'records.mdb'));
  await expect(live()).rejects.toThrow('missing');
  vi.unstubAllEnvs();
  said.mockRestore();
});

test('errors are reported to the client and rolled back', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  const store = new SmallStore(join(data, 'small'));
  const server = await start({ store });
  const ann = await enter(server, 'Ann');
  ann.ask('28.49');
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 28, subcmd: 49, code: 10001 });

  // Both logins are made while the store still works. They are used later, when it is full.
  const bob = await login(server, 'bob');
  const again = await login(server, 'Ann');
  const { tokencheck, logintoken: token } = await again.hear('1.8');
  store.isFull = true;
  // Emptied so that the two messages counted below can only be answers to the requests that
  // follow.
  ann.inbox = [];
  for (const param1 of [3, 4]) ann.ask('3.122', { param1 });
  await vi.waitFor(() => expect(ann.inbox).toHaveLength(2));
  // splice(0) returns the messages and empties the inbox in one step. Each request gets an answer
  // of its own, so the first failure doesn't stop the second request.
  for (const { body } of ann.inbox.splice(0))
    expect(body).toMatchObject({ maincmd: 3, subcmd: 122, code: 10000 });
  // Moves the clock by one day, so that tick has a change of day to process while nothing can be
  // stored. It must return without throwing.
  server.world.switches.ahead = 86400;
  server.world.tick();
  bob.ask('1.9', { name: 'Bob' });
  expect(await bob.hear('1.10')).toMatchObject({ errorcode: 2 });

  store.isFull = false;
  // The answer is 0, where a card that is already locked would give 2. The failed attempt has thus
  // left no trace in memory. Bob's name and account are likewise still free.
  ann.ask('3.122', { param1: 3 });
  expect(await ann.hear('2.6')).toMatchObject({ subcmd: 122, code: 0 });
  bob.ask('1.9', { name: 'Bob' });
  expect(await bob.hear('1.10')).toMatchObject({ errorcode: 0 });

  const { player } = ann;
  store.isFull = true;
  const visit = await new TestClient(server).connect();
  visit.ask('1.4', { tokencheck, token, dwUserOnlyId: player.id });
  // The visit replaces Ann's connection only if it can be stored. Here it is told -2 and closed.
  expect(await visit.hear('1.5')).toMatchObject({ nErrorCode: -2 });
  await visit.closed();
  // The previous connection stays logged in.
  store.isFull = false;
  expect(server.world.online).toEqual([player]);
  expect(await ann.codeOf('3.122', { param1: 4 })).toBe(0);
  vi.restoreAllMocks();
});

test('a refused login leaves the current one alone', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  // Installed after Ann has entered, since it makes the server refuse whatever calls changed. The
  // code 7 must reach the client as it is, unlike the -2 for a failing store.
  const changed = vi.spyOn(Features.prototype, 'changed').mockImplementation(() => refuse(7));
  const again = await login(server, 'Ann');
  const { tokencheck, logintoken: token } = await again.hear('1.8');
  const visit = await new TestClient(server).connect();
  visit.ask('1.4', { tokencheck, token, dwUserOnlyId: player.id });
  expect(await visit.hear('1.5')).toMatchObject({ nErrorCode: 7 });
  changed.mockRestore();
  expect(server.world.online).toEqual([player]);
  expect(await ann.codeOf('3.122', { param1: 4 })).toBe(0);
});

test('requests of locked functions are refused', async () => {
  const ann = await enter(await start(), 'Ann');
  const takeLesson = { thequerytype: QueryType.QT_GETGONGLUE_AWARD, parm1: 61 };
  expect(await ann.codeOf('2.7', takeLesson)).toBe(Failure.CLOSED);
  // Sets the level directly to the one at which the function opens, so the boundary itself must be
  // accepted.
  role(ann.player).level = opensAt(FunctionID.FID_Strategy);
  expect(await ann.codeOf('2.7', takeLesson)).toBe(0);
});

test('no input can stop the server', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const server = await start();
  const send = async (...lines: string[]) => {
    // Errors on this side are ignored, because the server may reset the connection and an
    // unhandled error event would end the test run.
    const socket = connect(server.port, '127.0.0.1').on('error', () => {});
    socket.write(`${['GET / HTTP/1.1', 'Host: localhost', ...lines].join('\r\n')}\r\n\r\n`);
    return socket;
  };
  // Asks for a subprotocol the server doesn't know. The connection has to be closed, not left
  // hanging.
  const strange = await send(
    'Connection: Upgrade',
    'Upgrade: websocket',
    'Sec-WebSocket-Protocol: x',
  );
  await once(strange, 'close');
  // Resets the connection right after the request for an upgrade, so that the server may still be
  // answering when its socket disappears.
  (await send('Connection: Upgrade', 'Upgrade: websocket')).resetAndDestroy();
  for (const path of ['//', '/%E0%A4%A', '/gameArgs?%']) {
    const answer = connect(server.port, '127.0.0.1');
    answer.write(`GET ${path} HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n\r\n`);
    // Accepts codes such as 200, 400 and 404, but not 500. The text is complete only when the
    // server ends the connection, hence the Connection: close in the request.
    expect(await text(answer), path).toMatch(/^HTTP\/1.1 [24]0/);
  }
  const range = connect(server.port, '127.0.0.1');
  range.write(
    'GET /index HTTP/1.1\r\nHost: localhost\r\nRange: bytes=10-5\r\nConnection: close\r\n\r\n',
  );
  await text(range);

  // Its rest would fill the memory.
  const long = await new TestClient(server).connect();
  // The frame is built for a body one byte over the limit, but only its first 100 bytes are sent.
  // The server has to refuse it by the announced length, without waiting for the rest.
  long.socket.send(makeFrame('1.1', new Uint8Array(MAX_REQUEST + 1)).subarray(0, 100));
  await long.closed();
  await enter(server, 'Ann');
});

test('a change that cannot be stored is rolled back, and later ones are saved', async () => {
  const server = await start();
  const { player } = await enter(server, 'Ann');
  // JSON.parse can build 10,000 nested arrays, but turning them back into text exceeds the call
  // stack. That is the RangeError expected below.
  const nested = JSON.parse(`${'['.repeat(10_000)}${']'.repeat(10_000)}`);
  const spoil = () => server.world.run(() => Object.assign(variables(player), { nested }));
  expect(spoil).toThrow(RangeError);
  expect(variables(player)).not.toHaveProperty('nested');
  // Entering stores a new role, so it shows that the failed change doesn't spoil later ones.
  await enter(server, 'Bob');
});

test('versioned files are cached and texts are compressed', async () => {
  const server = await start();
  const get = (path: string) =>
    fetch(`http://127.0.0.1:${server.port}${path}`, { headers: { 'accept-encoding': 'br' } });
  const page = await get('/resCfg/resCfg');
  expect(page.headers.get('content-security-policy')).toBe("frame-ancestors 'self'");
  const versions = JSON.parse(readFileSync('build/stamps/versions.json', 'utf8'));
  const tables = await get(`/template/sgTabs?v=${versions['template/sgTabs']}`);
  expect(tables.headers.get('cache-control')).toContain('immutable');
  expect(tables.headers.get('content-encoding')).toBe('br');
  const sent = Buffer.from(await tables.arrayBuffer());
  // fetch has already decompressed the body, so it is compared with the plain file, although the
  // header still says br.
  expect(sent.equals(readFileSync('build/world/template/sgTabs'))).toBe(true);
  // The version belongs to the folder avatar/1001, not to the single file inside it.
  const figure = await get(`/avatar/1001/1001.sk?v=${versions['avatar/1001']}`);
  expect(figure.headers.get('cache-control')).toContain('immutable');
  // A page opened before an update gets the new file, but doesn't keep it under the old number.
  for (const path of ['template/sgTabs', 'avatar/1001/1001.sk'])
    expect((await get(`/${path}?v=7`)).headers.get('cache-control')).toBe('no-cache');
  const list = await get('/resCfg/resCfg');
  expect(list.headers.get('cache-control')).toBe('no-cache');
  // no-cache lets browsers keep the list but makes them ask each time. The etag allows the answer
  // that nothing has changed.
  expect(list.headers.has('etag')).toBe(true);
  // Uses a bare socket because fetch would resolve the two dots before sending the path.
  const outside = connect(server.port, '127.0.0.1');
  const header = ['Host: localhost', 'Accept-Encoding: br', 'Connection: close'].join('\r\n');
  outside.write(`GET /../../package.json HTTP/1.1\r\n${header}\r\n\r\n`);
  expect(await text(outside)).toMatch(/^HTTP\/1.1 404/);
});

test.each(['one message', 'a message for each'])(
  'whoever asks for thousands of things in %s gets all answers, and others have theirs between',
  async (how) => {
    const server = await start();
    const [ann, bob] = [await enter(server, 'Ann'), await enter(server, 'Bob')];
    const COUNT = 3000;
    const refused = makeFrame('28.49');
    vi.spyOn(console, 'warn').mockReturnValue();
    const all = Array(COUNT).fill(refused);
    // Sends the same 3000 frames either joined in one socket message or one by one, so the server
    // has to pause between requests in both cases.
    for (const bytes of how === 'one message' ? [Buffer.concat(all)] : all) ann.socket.send(bytes);
    const answers = () => ann.inbox.filter(({ code }) => code === '2.6').length;
    await vi.waitFor(() => expect(answers()).toBeGreaterThan(0));
    bob.ask('8.1');
    await bob.hear('8.2');
    // Bob's answer has to arrive while some of Ann's are still outstanding; otherwise he would
    // have waited for the whole batch.
    expect(answers()).toBeLessThan(COUNT);
    await vi.waitFor(() => expect(answers()).toBe(COUNT));
    vi.restoreAllMocks();
  },
);

test('a second login closes the first', async () => {
  const server = await start();
  const first = await enter(server, 'Ann');
  await enter(server, 'Ann');
  await first.hear('1.16');
  await first.closed();
  expect(server.world.online).toHaveLength(1);
});

/** Each request takes some time. */
function slowDown() {
  onRequest((_player, _request, answer) => {
    // Waits in a loop and not with a timer, because only a blocked thread resembles a busy
    // machine.
    for (const end = performance.now() + 15; performance.now() < end; );
    answer();
  });
}

test('what a player does right before leaving counts, also on a busy machine', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  slowDown();
  // 20 requests of 15 ms take about 300 ms, so some are still waiting when Ann leaves.
  const keys = Array.from({ length: 20 }, (_, i) => 1000 + i);
  for (const key of keys) ann.ask('2.147', { key, value: 1 });
  await ann.close();
  await vi.waitFor(() => expect(player.connection).toBeUndefined());
  expect(Object.keys(variables(player).values)).toEqual(expect.arrayContaining(keys.map(String)));
});

test('a flood of requests is no longer answered ten seconds after its sender has left', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  slowDown();
  // 1000 requests of 15 ms would take about 15 seconds, longer than the ten that are granted.
  const COUNT = 1000;
  // All requests set the same key to rising values, so the value left at the end tells how far the
  // server got.
  for (let value = 1; value <= COUNT; value++) ann.ask('2.147', { key: 1000, value });
  ann.socket.close();
  let seconds = 0;
  // Each attempt of waitFor calls tick once, which stands for one second, and fails until the
  // player is logged out. More than 9 attempts show that he wasn't dropped early.
  const isGone = () => {
    server.world.tick();
    seconds++;
    expect(player.connection).toBeUndefined();
  };
  await vi.waitFor(isGone, { timeout: 10_000 });
  expect(seconds).toBeGreaterThan(9);
  expect(variables(player).values[1000]).toBeLessThan(COUNT);
});

test('others see the time of the last logout, not login', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  // Makes the login an hour old, so a time within the last minute can only come from the logout.
  server.world.switches.ahead += HOUR;
  await ann.close();
  await vi.waitFor(() => expect(role(player).seen).toBeGreaterThan(server.world.now - MINUTE));
});

test('a new day begins at midnight', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  server.world.tick();
  expect(ann.inbox.map(({ code }) => code)).not.toContain('28.29');
  await fetchFrom(server, '/test/next', { event: 'day' });
  server.world.tick();
  expect(ann.inbox.map(({ code }) => code)).not.toContain('28.29');
  // The request above stops just short of midnight, so one more second begins the new day.
  server.world.switches.ahead++;
  server.world.tick();
  await ann.hear('28.29');
  // Also on the clients' clocks.
  await vi.waitFor(async () => {
    // An earlier 2.13 may still carry the old time, so messages are read until one fits. After
    // midnight, tomorrow is the following midnight, and a day less is the start of today.
    const { dwSystemTime } = await ann.hear('2.13');
    expect(dwSystemTime).toBeGreaterThanOrEqual(server.world.tomorrow - 86400);
  });
});

test('a request in the first second of a day counts for that day', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  // Without ticks, only the request itself can notice that a new day has begun.
  const tick = vi.spyOn(world, 'tick').mockImplementation(() => {});
  world.switches.ahead += DAY;
  const [DONE, HAD_TODAY] = [1, 3];
  expect(await ann.codeOf('13.34')).toBe(DONE);
  tick.mockRestore();
  world.tick();
  // The tick that follows must not start the same day a second time, or the request would succeed
  // again.
  expect(await ann.codeOf('13.34')).toBe(HAD_TODAY);
});

test('after a clock that was ahead is corrected, players neither wait nor get anything twice', async () => {
  const server = await start();
  const { world } = server;
  const setClock = (ahead: number) => {
    world.switches.ahead = ahead;
    world.tick();
  };
  setClock(30 * DAY);
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  ann.ask('2.9', { btChatType: 7, szChatMsg: 'future' });
  await ann.hear('2.9');
  setClock(0);
  expect(campaign(player).since).toBeLessThanOrEqual(world.now);
  expect(serverDay(world)).toBe(1);
  // Before the world's first day, the count stays at 1 instead of falling to zero or below.
  setClock(-9 * DAY);
  expect(serverDay(world)).toBe(1);
  setClock(0);
  // The previous message was sent 30 days ahead. Its time must not make the player wait until the
  // clock gets there again.
  ann.ask('2.9', { btChatType: 7, szChatMsg: 'now' });
  await ann.hear('2.9');
  setClock(DAY);
  // Serves as a mark for this day: going back and returning to the same day must keep the 2, and
  // only the following day resets it to 0.
  campaign(player).free = 2;
  world.tick();
  setClock(0);
  setClock(DAY);
  expect(campaign(player).free).toBe(2);
  setClock(2 * DAY);
  expect(campaign(player).free).toBe(0);
});

test('the clock stays ahead after a restart, until it is set back', async () => {
  // Starts a server on the same folder each time and returns its clock's lead after one tick. No
  // ahead in switches keeps the stored value, while an explicit 0 replaces it.
  const aheadWith = async (switches: Partial<Switches>) => {
    const server = await start({ data: join(data, 'ahead'), switches });
    server.world.tick();
    await server.close();
    return server.world.switches.ahead;
  };
  expect(await aheadWith({ ahead: DAY })).toBe(DAY);
  expect(await aheadWith({})).toBe(DAY);
  expect(await aheadWith({ ahead: 0 })).toBe(0);
  expect(await aheadWith({})).toBe(0);
});

test('timers started while the clock was ahead take no longer than normal', async () => {
  const server = await start({ switches: { ahead: 30 * DAY } });
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  // One hour from now by the clock that is ahead. Left as it is, this would be 30 days and one
  // hour away once the clock is right.
  const ends = world.now + HOUR;
  world.tick();
  world.run(() => {
    Object.assign(role(player), { level: 100 });
    orders(player).all[0]!.endsAt = ends;
    const bed = { soil: 1, seed: 1, quality: 1, isSown: true, endsAt: ends, next: 0 };
    garden(player).beds[1] = bed;
    const cart = { quality: 1, isDouble: false, since: ends - 600, ends, robbed: 0 };
    escort(player).cart = cart;
    crystal(player).resting[1] = ends;
    companion(player).cmendtime = ends;
    lords(player).all[0]!.cooldowntime = ends;
    bossesForAll(world).all[0]!.back = ends;
  });
  world.tick();
  world.switches.ahead = 0;
  world.tick();
  const clocks = {
    errand: orders(player).all[0]!.endsAt,
    bed: garden(player).beds[1]!.endsAt,
    cart: escort(player).cart!.ends,
    place: crystal(player).resting[1],
    tea: companion(player).cmendtime,
    training: lords(player).all[0]!.cooldowntime,
    boss: bossesForAll(world).all[0]!.back,
  };
  for (const [name, end] of Object.entries(clocks)) {
    // A corrected timer still has to lie in the future, so it isn't finished for nothing, but less
    // than a day away.
    expect(end, name).toBeGreaterThan(world.now);
    expect(end, name).toBeLessThan(world.now + DAY);
  }
});

test('a hunt is paid once although the clock was behind for a while', async () => {
  const server = await start();
  const { world } = server;
  const { player } = await enter(server, 'Ann');
  const hunted = () => world.now - huntsSince(player);
  const before = hunted();
  // If the start of the hunt stayed a day back after the clock's return, 86400 more seconds would
  // be paid. The limit of 60 only leaves room for the duration of the test.
  for (const ahead of [-DAY, 0]) {
    world.switches.ahead = ahead;
    world.tick();
    expect(hunted()).toBeLessThan(before + 60);
  }
});

test('the switches simulate slow, faulty and refusing servers', async () => {
  const server = await start();
  const { switches } = server.world;
  // Set before Ann enters, so that the messages of her login are affected already.
  Object.assign(switches, { split: 7, unknown: true, spoil: ['7.1'], lose: ['2.60'] });
  const ann = await enter(server, 'Ann');
  const codes: string[] = ann.atLogin.map(({ code }) => code);
  expect(codes).toContain('99.99');
  expect(codes).not.toContain('2.60');
  expect(ann.told('7.1')).toBeUndefined();
  // The spoiled 7.1 can't be read, but a message after it still arrives intact.
  expect(ann.told('2.148')).toBeDefined();

  Object.assign(switches, { split: 0, unknown: false, join: true, slow: 50, refuse: ['3.36=5'] });
  const asked = performance.now();
  ann.ask('3.36');
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 3, subcmd: 36, code: 5 });
  // Leaves one millisecond of tolerance to the delay of 50, since timers and the clock are rounded
  // differently.
  expect(performance.now() - asked).toBeGreaterThan(49);

  await fetchFrom(server, '/switches', { do: 'kick', account: 'Ann' });
  await ann.hear('2.188');
  await ann.closed();
  switches.cut = ['1.3'];
  await (await login(server, 'Bob')).closed();
});
