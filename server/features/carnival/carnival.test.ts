/*
 * Plays the carnival's wheel, level gifts and bounties against a test server, mostly through the
 * messages that a client would send. Each test starts its own server, enters a player and then
 * moves the server's clock to see what the end of a day or of a carnival does to the kept state. A
 * request has to be followed by `hear` for its answer before the next step relies on it. What a
 * test can't ask for, such as tickets or a level, is set directly inside `world.run`.
 */
import { expect, onTestFinished, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../../core/accounts';
import { Deed, timesDone } from '../../deeds';
import { countOf, give } from '../../goods';
import { letterBox } from '../../player/mail';
import { enter, fetchFrom, passDays, skipDays, start, type TestClient } from '../../testClient';
import { ClaimCode } from '../activities/results';
import { bounty } from './bounty';

const ORDER = 207012;
const TICKET = 206130;
const WHEEL = 633;
/**
 * The other codes are written as bare numbers because their meaning depends on the request: 3 is a
 * lack of tickets for the wheel, but an unknown gift for "28.218".
 */
const DONE = 0;

async function begin(gifts = false) {
  const server = await start({ switches: { gifts, quiet: true } });
  return { server, ann: await enter(server, 'Ann') };
}
async function turn(ann: TestClient) {
  ann.ask('28.224');
  return ann.hear('28.225');
}

test('the wheel gives each prize once, for more and more tickets, and then restarts', async () => {
  const { server, ann } = await begin();
  const { player } = ann;
  expect((await turn(ann)).code).toBe(3);
  // Its prizes can't be claimed like gifts.
  ann.ask('28.12', { mainid: WHEEL, subid: 1, num: 1 });
  expect((await ann.hear('28.12')).code).toBe(ClaimCode.WRONG);

  // The ten prizes cost 1, 1, 2, 2, 3, 3, 4, 4, 5 and 5 tickets, 30 in all. One of the 31 is left
  // over, just enough for the first turn of the restarted wheel.
  server.world.run(() => give(player, [[TICKET, 31]]));
  const slots = new Set<number>();
  const left: number[] = [];
  for (let at = 0; at < 10; at++) {
    const { code, index } = await turn(ann);
    expect(code).toBe(DONE);
    slots.add(index);
    left.push(countOf(player, TICKET));
  }
  expect(slots.size).toBe(10);
  expect(left).toEqual([30, 29, 27, 25, 22, 19, 15, 11, 6, 1]);
  expect((await turn(ann)).code).toBe(DONE);
  expect(countOf(player, TICKET)).toBe(0);

  server.world.run(() => give(player, [[TICKET, 2]]));
  expect((await turn(ann)).code).toBe(DONE);
  // The second turn of this round left one ticket, but the third costs two.
  expect((await turn(ann)).code).toBe(3);
  passDays(server, 7);
  // The wheel checks for an open carnival before it takes tickets, so this is 1 and not the 3 of
  // the line above.
  expect((await turn(ann)).code).toBe(1);
  // The next carnival continues the wheel, so the leftover ticket doesn't buy a cheap first prize.
  skipDays(server, 14);
  expect((await turn(ann)).code).toBe(3);
});

test('a level gift is given once, by letter if it was forgotten', async () => {
  const { server, ann } = await begin();
  const claim = async (index: number) => {
    ann.ask('28.218', { opttype: 0, index });
    return (await ann.hear('28.219')).code;
  };
  expect(await claim(1)).toBe(4);
  server.world.run(() => {
    role(ann.player).level = 10;
  });
  expect(await claim(1)).toBe(DONE);
  expect(await claim(1)).toBe(6);
  // Gift 2 needs a higher level than 10. It is reached below and deliberately left unclaimed.
  expect(await claim(2)).toBe(4);
  expect(await claim(999)).toBe(3);

  server.world.run(() => {
    role(ann.player).level = 15;
  });
  passDays(server, 7);
  expect(await claim(2)).toBe(1);
  const letter = letterBox(ann.player).all.find(({ szNotice }) => szNotice.includes('冲级有礼'));
  expect(letter?.stItems).toContainEqual({ dwItemId: ORDER, dwItemNum: 1 });
  skipDays(server, 14);
  // Gift 2 went out by letter, and the start of this carnival added it to `taken`, hence 6. Gift 3
  // is still beyond level 15.
  expect([await claim(1), await claim(2), await claim(3)]).toEqual([6, 6, 4]);
});

test('the best attack of a day earns its gifts, and the next day has another boss', async () => {
  const { server, ann } = await begin(true);
  const ask = async (opttype: number, index = 0) => {
    ann.ask('28.221', { opttype, index });
    return (await ann.hear('28.222')).code;
  };
  const [first, second] = GetLB('kuanghuanXsjl_cp').where({ day: 1 });
  const [tomorrow] = GetLB('kuanghuanXsjl_cp').where({ day: 2 });
  expect(await ask(0, first!.id)).toBe(7);
  // The day is compared before the damage, so a row of tomorrow gives 8 although its goal isn't
  // reached either.
  expect(await ask(0, tomorrow!.id)).toBe(8);

  expect(await ask(1)).toBe(DONE);
  expect(await ask(1)).toBe(11);
  // The refused second attack isn't counted, since `did` comes after `startFight`.
  expect(timesDone(ann.player, Deed.BOSS)).toBe(1);
  ann.ask('7.12', { fighttype: InsMapType.IMT_KaiFuBoss });
  const { nMaxDamage, taskdata } = await ann.hear('28.223');
  expect(nMaxDamage).toBeGreaterThan(0);
  // Whether a new player reaches the first goal isn't fixed here, only that the flag agrees with
  // the damage.
  expect(taskdata[0]!.data!.bComp).toBe(nMaxDamage >= first!.damage);
  expect(second!.damage).toBeGreaterThan(first!.damage);

  // A fight that began today doesn't count against tomorrow's boss.
  expect(await ask(1)).toBe(DONE);
  passDays(server, 1);
  expect(await ann.hear('28.223')).toMatchObject({ nDay: 2, nMaxDamage: 0 });
  expect(first!.bossid).not.toBe(tomorrow!.bossid);
});

test('if an update raises the goal of a claimed gift, it can be claimed again once that is reached', async () => {
  const { server, ann } = await begin(true);
  await fetchFrom(server, '/test/gifts', { level: 100 });
  ann.ask('28.221', { opttype: 1 });
  await ann.hear('7.11');
  ann.ask('7.12', { fighttype: InsMapType.IMT_KaiFuBoss });
  await ann.hear('28.223');
  const [first] = GetLB('kuanghuanXsjl_cp').where({ day: 1 });
  const { damage } = first!;
  ann.ask('28.221', { opttype: 0, index: first!.id });
  expect((await ann.hear('28.222')).code).toBe(DONE);
  // Entering again runs the feature's `login`, which drops claimed rows whose goals are no longer
  // reached.
  const stateOf = async () => (await enter(server, 'Ann')).told('28.223').taskdata[0]!.data;
  expect(await stateOf()).toMatchObject({ bComp: true, bGet: true });
  Object.assign(first!, { damage: 1e12 });
  // The server reads this very row, so a goal left at 1e12 would spoil later tests that use the
  // table.
  onTestFinished(() => void Object.assign(first!, { damage }));
  expect(await stateOf()).toMatchObject({ bComp: false, bGet: false });
});

test('an attack that is still being watched at midnight earns the gifts of its day', async () => {
  const { server, ann } = await begin(true);
  await fetchFrom(server, '/test/gifts', { level: 100 });
  ann.ask('28.221', { opttype: 1 });
  await ann.hear('7.11');
  passDays(server, 1);
  // The letter has to be there before "7.12" is sent, so the fight must count without the player
  // watching its end.
  const gifts = letterBox(ann.player).all.flatMap(({ stItems }) => stItems);
  expect(gifts.map(({ dwItemId }) => dwItemId)).toContain(TICKET);
  ann.ask('7.12', { fighttype: InsMapType.IMT_KaiFuBoss });
  await ann.hear('7.13');
  expect(bounty(ann.player).best).toBe(0);
});

test('players who join later start with the bosses of the first carnival', async () => {
  const server = await start({ switches: { quiet: true } });
  skipDays(server, 21);
  const ben = await enter(server, 'Ben');
  // The number is weeks * 7 + day of the carnival, so 1 means that Ben's weeks came out as 0
  // although an earlier carnival has passed.
  expect(ben.told('28.223')).toMatchObject({ nDay: 1 });
});
