/*
 * Runs game servers inside the test process and checks the services around the game: launch
 * arguments, accounts, server lists, orders and payments. Requests go over HTTP, and `login` or
 * `enter` opens a game connection where an account or a character is needed. Answers feed later
 * requests: the time and signature from the launch arguments go to the login check, and an order
 * returns what is needed to pay it. As server and tests share a process, some tests also reach
 * into `server.world` to move its clock, raise a level or read what was paid.
 */
import { mkdtempSync } from 'node:fs';
import { get } from 'node:http';
import { networkInterfaces, tmpdir } from 'node:os';
import { json } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';
import { BootStartorDefine } from '#enmu/startor';
import { packsIn } from '#logic/entity/giftRoad';
import { helpPacks } from '#logic/entity/help';
import { priceOfDays, Side } from '#logic/entity/races';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { loadTable } from '../../tests/loadTable';
import { role } from '../core/accounts';
import { countOf } from '../goods';
import { priceInIngots, rechargedBy } from '../player/recharge';
import { server as opening } from '../player/role';
import { enter, fetchFrom, login, start } from '../testClient';
import { runs } from './activities/timetable';

test('the server list begins with the one last played, and logins are signed', async () => {
  const server = await start();
  const args = await fetchFrom(server, '/gameArgs?account=Ann');
  const { account, time, sign } = Object.fromEntries(new URLSearchParams(args.urlVal));
  // The time and signature stay those issued to Ann, so only the name decides the result: the
  // signature covers it, and Bob can't use hers.
  const check = (openId: string) =>
    fetchFrom(server, '/platform/checkLogin', { openId, timestamp: time, sign });
  expect(await check(account)).toEqual({ code: 0 });
  expect(await check('Bob')).toEqual({ code: 1 });
  expect(args.hasRole).toBe('false');

  const line = await login(server, 'Ann', 2);
  line.ask('1.9', { name: 'Ann' });
  // Waits for the answer, because `hasRole` turns true only once the character exists.
  await line.hear('1.10');
  expect((await fetchFrom(server, '/gameArgs?account=Ann')).hasRole).toBe('true');
  const list = await fetchFrom(server, '/platform/serverlist.php?account=Ann');
  // Server 2 has Ann's character and comes first. The other two have no place in her order and
  // keep their usual sequence, 1 before 3.
  expect(list.data.map(({ id }: { id: number }) => id)).toEqual([2, 1, 3]);
  expect(list.data[0]).toMatchObject({ server: '127.0.0.1', loginPort: server.port });
});

test('a browser keeps its own account once that has a character, whatever address is opened', async () => {
  const server = await start();
  // Passing a form turns the request into a POST. The returned cookie is ready to be sent back,
  // placed behind an unrelated one so that the server has to pick its own out of several.
  const ask = async (query: string, cookie = '', form?: object) => {
    const options = form && { method: 'POST', body: new URLSearchParams({ ...form }) };
    const address = `http://127.0.0.1:${server.port}/gameArgs${query}`;
    const response = await fetch(address, { headers: { cookie }, ...options });
    const [cookies, ...others] = response.headers.getSetCookie();
    // There must be exactly one Set-Cookie header. A line break in an account name that reached
    // the headers unescaped could add a second.
    expect(others).toEqual([]);
    const { account, urlVal } = await response.json();
    return { account, urlVal, cookie: `other=1; ${cookies!.split(';')[0]}` };
  };
  // Opens the page as a browser does, and checks that the login arguments name the same account as
  // the answer itself.
  const open = async (query: string, cookie?: string) => {
    const { urlVal, ...answer } = await ask(query, cookie);
    expect(new URLSearchParams(urlVal).get('account')).toBe(answer.account);
    return answer;
  };
  const first = await open('');
  expect(await open('', first.cookie)).toEqual(first);
  expect((await open('')).account).not.toBe(first.account);
  // This value is cut off inside a percent escape and can't be decoded. The page must still open
  // with some account.
  expect((await open('', 'gameAccount=%E0%A4%A')).account).toBeTruthy();
  // Names from a cookie are cut to the 100 characters that an account may have, so 200 become 100.
  expect((await open('', `gameAccount=${'a'.repeat(200)}`)).account).toBe('a'.repeat(100));

  // Contains a line break, quotes, a percent sign and separators of cookies and queries, all of
  // which must survive the way into the cookie and back.
  const name = '安\r\nSet-Cookie: a=b; "%" &=';
  const other = await open(`?account=${encodeURIComponent(name)}`, first.cookie);
  expect(other.account).toBe(name);
  expect(await open('', other.cookie)).toEqual(other);
  const own = await open('?account=Ann', other.cookie);
  await enter(server, 'Ann');
  // Ann has a character by now, so the address decides who is played this time, but the cookie
  // still holds Ann.
  expect(await open('?account=Bob', own.cookie)).toEqual({ ...own, account: 'Bob' });
  // Switching accounts by POST does replace the cookie, even though Ann has a character. The next
  // visit without a name therefore plays Bob.
  const { cookie } = await ask('?account=Ann', own.cookie, { account: 'Bob' });
  expect(await open('', cookie)).toEqual({ account: 'Bob', cookie });
});

test('a login stays valid when the server restarts', async () => {
  const data = mkdtempSync(`${tmpdir()}/platform-`);
  // Both servers use the same folder, because the key that signs logins is stored with the world.
  // With another key the old signature would no longer match.
  const before = await start({ data });
  const args = await fetchFrom(before, '/gameArgs?account=Ann');
  const { time: timestamp, sign } = Object.fromEntries(new URLSearchParams(args.urlVal));
  await before.close();
  const server = await start({ data });
  const login = { openId: 'Ann', timestamp, sign };
  expect(await fetchFrom(server, '/platform/checkLogin', login)).toEqual({ code: 0 });
});

test('a page that was opened before an update gets another version', async () => {
  const server = await start();
  const { build } = await fetchFrom(server, '/gameArgs');
  const versionFor = async (query: string) => {
    const address = `http://127.0.0.1:${server.port}/platform/getVer.php${query}`;
    return Number(await (await fetch(address)).text());
  };
  expect(await versionFor(`?build=${build}`)).toBe(BootStartorDefine.s_CVer);
  expect(await versionFor('')).toBe(BootStartorDefine.s_CVer);
  // Any build other than the current one counts as old and is answered with the current number: if
  // that is 54321, a page that sends 54320 gets 54321.
  expect(await versionFor(`?build=${build - 1}`)).toBe(build);
});

test('requests from other sites in the browser are refused', async () => {
  const server = await start();
  // Browsers add this header to requests that a page sends to another site. The other tests send
  // none.
  const headers = { origin: 'http://elsewhere.example' };
  const response = await fetch(`http://127.0.0.1:${server.port}/gameArgs`, { headers });
  expect(response.status).toBe(404);
});

test('players at a published address get all services there, and other names are reported once', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const server = await start({ site: new URL('https://game.example/city/') });
  // Connects to this machine but names another host, as a proxy that forwards requests would; the
  // fetch standard doesn't let callers set Host. Resolves to the parsed answer, or to false for
  // any status but 200.
  const ask = (path: string, host: string) =>
    new Promise<any>((done, failed) => {
      const options = {
        port: server.port,
        path,
        headers: { host, 'x-forwarded-for': '203.0.113.9' },
      };
      const answered = get(options, (answer) => done(answer.statusCode === 200 && json(answer)));
      answered.on('error', failed);
    });
  const args = await ask('/gameArgs', 'game.example');
  const services = Object.values<string>(args).filter((value) => /^https?:/.test(value));
  // Without this minimum the next check would also pass if no address had been found at all.
  expect(services.length).toBeGreaterThan(10);
  expect(services.filter((one) => !one.startsWith('https://game.example/city/'))).toEqual([]);
  const { data } = await ask('/platform/serverlist.php', 'game.example');
  // The published address names no port, so players are sent to 443, the default of https, and not
  // to the port on which the server listens.
  expect(data[0]).toMatchObject({ server: 'game.example', loginPort: 443, gamePort2: 443 });
  // Whoever opens the server locally still gets local addresses, although a site is published.
  expect((await fetchFrom(server, '/gameArgs')).cp_pfAPIHost).toMatch('http://127.0.0.1:');

  expect(warn).not.toHaveBeenCalled();
  expect(await ask('/gameArgs', 'other.example')).toBe(false);
  expect(await ask('/gameArgs', 'third.example')).toBe(false);
  // Two unknown names were refused, but only the first is reported.
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/at other\.example\..* --site https/)]]);
});

test('large uploads and names of accounts that nobody has are not stored', async () => {
  const server = await start();
  // "accepted" only means that the request was answered. The login check itself fails here, as
  // nothing is signed.
  const send = (upload: object) =>
    fetchFrom(server, '/platform/checkLogin', upload).then(
      () => 'accepted',
      () => 'refused',
    );
  // The limit lies between 3,000 and 4,000 of these characters, each of which takes three bytes in
  // UTF-8.
  expect(await send({ text: '仙'.repeat(3_000) })).toBe('accepted');
  expect(await send({ text: '仙'.repeat(4_000) })).toBe('refused');

  // One character more than a name may have.
  const long = 'a'.repeat(101);
  const line = await login(server, long);
  expect(await line.hear('1.3')).toMatchObject({ nErrorCode: 8 });
  await fetchFrom(server, '/platform/serverlist.php', { account: long, id: 2 });
  const listed = async (account: string) => {
    const { data } = await fetchFrom(server, `/platform/serverlist.php?account=${account}`);
    return data.map(({ id }: { id: number }) => id);
  };
  // Choosing server 2 for a name without an account left no trace, or 2 would come first.
  expect(await listed(long)).toEqual([1, 2, 3]);
  // A server entered without creating a character comes after the one that has hers.
  await enter(server, 'Ann');
  await fetchFrom(server, '/platform/serverlist.php', { account: 'Ann', id: 3 });
  // Her character puts server 1 at place 0, the server chosen last gets place 1, and 2 has no
  // place and goes to the end.
  expect(await listed('Ann')).toEqual([1, 3, 2]);
});

/**
 * The first IPv4 address that other devices could use. It is undefined on a machine without a
 * network, where the next test is skipped.
 */
const ownAddress = Object.values(networkInterfaces())
  .flatMap((all) => all ?? [])
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

test.skipIf(!ownAddress)('phones can play and pay, but not change the world', async () => {
  const { port } = await start({ inNetwork: true });
  const ask = async (method: string, path: string, host = ownAddress) =>
    (await fetch(`http://${host}:${port}${path}`, { method })).status;
  expect(await ask('GET', '/gameArgs')).toBe(200);
  expect(await ask('POST', '/test/getBalance.php')).toBe(200);
  for (const path of ['/switches', '/test/next', '/test/gifts', '/test/menu', '/test/fight']) {
    expect(await ask('POST', path), path).toBe(404);
    // The same path must exist locally. Otherwise a misspelled one would pass the check above.
    expect(await ask('POST', path, '127.0.0.1'), path).not.toBe(404);
  }
  expect(await ask('GET', '/switches')).toBe(404);
});

/** A player, and a bag of ingots on sale for 30. */
async function buyer() {
  const server = await start();
  // The payment tests count on this row: goods 7 cost 30 and bring 300 ingots.
  loadTable(
    'recharge_cp',
    '编号|id,名称,需要金额|needMoney,获得元宝,首充赠送元宝,付费类型,渠道类型',
    '7,一袋元宝,30,300,100,34,1',
  );
  const ann = await enter(server, 'Ann');
  const exts = `${ann.told('2.12').onlyid}|1|`;
  return { server, ann, exts };
}

test('an order is paid once, at the price of the table', async () => {
  const { server, ann, exts } = await buyer();
  // The amount of 1 is only the client's claim. The voucher below shows 30, the price in the
  // table.
  const order = { goodsid: 7, accountid: 'Ann', exts, amount: 1 };
  const long = { ...order, exts: exts + 'x'.repeat(100) };
  await expect(fetchFrom(server, '/platform/order', long)).rejects.toThrow();
  const [, voucher] = await fetchFrom(server, '/platform/order', order);
  expect(voucher).toMatchObject({ goodsname: '一袋元宝', amount: 30, surplus: 5000 });

  const pay = () => fetchFrom(server, '/test/PayCallback.php', { goodsid: 7, openid: 'Ann', exts });
  let isKept = false;
  // Makes saving take 100 ms and records when it is done. An answer sent without waiting for it
  // would leave `isKept` false.
  vi.spyOn(server.world, 'saved', 'get').mockImplementation(async () => {
    await setTimeout(100);
    isKept = true;
  });
  // A repeated confirmation may mean that the first answer was lost. It succeeds without a second
  // payment.
  const answers = await Promise.all([pay(), pay()]);
  expect(answers.map(({ body }) => body)).toEqual(['支付成功', '支付成功']);
  // The payment is saved before it is confirmed, so that a server that stops now won't forget it.
  expect(isKept).toBe(true);
  vi.restoreAllMocks();
  // The two confirmations add up to 300, not 600.
  expect(await ann.hear('9.10')).toEqual({ nMoney: 300, nDayMoney: 300 });
  expect(await ann.hear('2.22')).toMatchObject({ viplevel: 2 });
  expect(await fetchFrom(server, '/platform/payWithVouchers', voucher)).toEqual({
    body: '支付成功',
  });
});

test('orders of the same goods can be paid late, in any order, and each counts once', async () => {
  const { server, exts } = await buyer();
  const order = { goodsid: 7, accountid: 'Ann', exts };
  const [first] = await fetchFrom(server, '/platform/order', order);
  const [second] = await fetchFrom(server, '/platform/order', order);
  const paid = async (one: object) => {
    expect(await fetchFrom(server, '/test/PayCallback.php', one)).toEqual({ body: '支付成功' });
    return rechargedBy(server.world.online[0]!);
  };
  // Paying the newer order leaves the older one open. The total goes from 300 to 600 only when the
  // first is paid, and repeating the second changes nothing.
  expect(await paid(second)).toBe(300);
  expect(await paid(second)).toBe(300);
  expect(await paid(first)).toBe(600);
  expect(await paid(second)).toBe(600);
  const unknown = { ...first, orderid: 'x' };
  expect(await fetchFrom(server, '/test/PayCallback.php', unknown)).toEqual({
    body: '没有待支付的订单',
  });
});

test('an order can be paid for a month', async () => {
  const { server, ann, exts } = await buyer();
  const order = { goodsid: 7, accountid: 'Ann', exts };
  const [old] = await fetchFrom(server, '/platform/order', order);
  const pay = () => fetchFrom(server, '/test/PayCallback.php', old);
  // Moves the world's clock, in seconds. A new order follows each move, so the old one has to
  // outlast it: it can be paid after 29 days, but not after 31.
  server.world.switches.ahead += 29 * DAY;
  await fetchFrom(server, '/platform/order', order);
  expect(await pay()).toEqual({ body: '支付成功' });
  server.world.switches.ahead += 2 * DAY;
  await fetchFrom(server, '/platform/order', order);
  expect(await pay()).toEqual({ body: '没有待支付的订单' });
  expect(rechargedBy(ann.player)).toBe(300);
});

test('goods that are sold once are delivered once, and further payments return their price', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const { world } = server;
  // The events of the first week and those that begin on its sixth day.
  world.run(() => {
    opening(world).opened -= 5 * DAY;
  });
  const { player } = await enter(server, 'Ann');
  world.run(() => {
    role(player).level = 80;
    // Writing the level runs no handlers, so the features have to be told of it here.
    world.features.eachSafely('levelUp', player);
  });
  const BUNDLE = 5419;
  const bargain = runs(world).find(({ activity }) => activity.subType === Side.bargain)!;
  const NEWCOMERS_WEEK = 631;
  const SUMMONS = 1311;
  const [helpPack] = helpPacks();
  // Only packs with a `rechargeid` are sold for money, so the others are left out.
  const [roadPack] = packsIn(0, 0).filter(({ rechargeid }) => rechargeid);
  const dayGifts = GetLB('huodongzi_cp').where({ mainID: NEWCOMERS_WEEK });
  // The keys serve as messages that tell which goods failed.
  const goods = {
    'a pack of the day': 5411,
    'ten days of packs': BUNDLE,
    'a gift for each day of an event': dayGifts[7]!.param2,
    'a pack of an event': GetLB('rmbgifts_cp').where({ mainID: 0 })[0]!.id,
    'help with a function': helpPack!.recharge,
    'a pack on the road': roadPack!.rechargeid,
    'a pack for summons': SUMMONS,
    'the bargain of a race': priceOfDays(bargain.activity)!,
  };
  for (const [name, id] of Object.entries(goods)) {
    // Pays once and returns how many ingots that added, which is the price if nothing was left to
    // deliver.
    const pay = () => {
      const before = countOf(player, 2);
      world.run(() => world.features.paid(player, id, '0'));
      return countOf(player, 2) - before;
    };
    const rows = dayGifts.filter(({ param2 }) => param2 === id);
    // An id may stand in several rows of the event, one for each gift. It is paid once per row
    // first, so with three rows only the fourth payment returns its price.
    for (const _ of rows.length ? rows : [id]) pay();
    expect([pay(), pay()], name).toEqual([priceInIngots(id), priceInIngots(id)]);
  }
});
