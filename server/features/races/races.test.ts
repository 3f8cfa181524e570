/*
 * Runs races on a test server whose clock is moved by hand, and checks claims, rankings and
 * letters. A test enters players with begin, raises their scores by recording deeds, and moves
 * time with goOn or goTo, whose tick makes the server finish races and start new ones. Scores must
 * be raised before the ranking is final to count for a place. Some tests only compare the prize
 * tables and use no player.
 */
import { expect, test } from 'vitest';
import { roundPrizes } from '#logic/entity/market';
import { bandsOf, isRace, priceOfDays, wonAt } from '#logic/entity/races';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { DAY, HOUR } from '#utils/seconds';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { letterBox } from '../../player/mail';
import { enter, type Server, start, type TestClient } from '../../testClient';

const SUMMONS = { race: 404, board: 32, bargain: 4042, targets: 4043 };
const ACROSS = { targets: 4613 };
/**
 * These targets belong to a race that isn't running in the first week, so claiming one answers 1.
 */
const SECOND_WEEK = { targets: 4063 };
const LETTER = '争先榜奖励';

async function begin() {
  const server = await start({ switches: { gifts: false, quiet: true } });
  return { server, ann: await enter(server, 'Ann') };
}
/**
 * The tick makes the features look at the new time; moving the clock alone ends no race.
 */
function goOn({ world }: Server, seconds: number) {
  world.switches.ahead += seconds;
  world.tick();
}
/** The first race ends after seven midnights. */
const endOf = ({ world }: Server) => world.tomorrow + 6 * DAY;
const goTo = (server: Server, time: number) => goOn(server, time - server.world.now);
const summon = ({ world }: Server, { player }: TestClient, times: number) =>
  world.run(() => did(player, Deed.SUMMON, times));

const letters = ({ player }: TestClient, title = LETTER) =>
  letterBox(player).all.filter(({ szTitle }) => szTitle === title);

async function ranking(ann: TestClient) {
  ann.ask('16.1', { _type: SUMMONS.board });
  return (await ann.hear('16.2')).info;
}

test('a target can be claimed once, if its score was reached since the race began', async () => {
  const { server, ann } = await begin();
  const [first, second] = GetLB('huodongzi_cp').where({ mainID: SUMMONS.targets });
  server.world.run(() => {
    // Below the activity's openLev, unclaimed rewards that weren't paid for aren't sent, so the
    // level matters for the letter at the end.
    role(ann.player).level = 60;
  });
  const take = (taskid: number, actid = SUMMONS.targets) => ann.codeOf('28.227', { actid, taskid });
  expect(await take(1)).toBe(3);
  summon(server, ann, first!.param2);
  expect(await take(1)).toBe(0);
  expect(await take(1)).toBe(4);
  expect(await take(2)).toBe(3);
  expect(await take(99)).toBe(2);
  expect(await take(1, SECOND_WEEK.targets)).toBe(1);

  // Three weeks later, the same race starts at 0 again.
  summon(server, ann, second!.param2);
  goOn(server, 21 * DAY);
  expect(await take(1)).toBe(3);
  const [late] = letters(ann, '忘了领的都在这');
  // rwd0 lists goods as id:count, separated by |, so '2:50|7:1' gives 2 and 50.
  const [dwItemId, dwItemNum] = second!.rwd0.split('|')[0]!.split(':').map(Number);
  // The letter may bring the same goods for other events.
  const sent = late!.stItems.find((one) => one.dwItemId === dwItemId);
  expect(sent?.dwItemNum).toBeGreaterThanOrEqual(dwItemNum!);
  summon(server, ann, first!.param2);
  expect(await take(1)).toBe(0);
});

test('a bargain brings something each day once it is paid', async () => {
  const { server, ann } = await begin();
  const take = (day: number) => ann.codeOf('28.229', { actid: SUMMONS.bargain, day });
  const goods = priceOfDays(GetLB('hdmain_cp_utf8').getDetail(SUMMONS.bargain)!);
  const pay = ({ player }: TestClient) =>
    server.world.run(() => server.world.features.paid(player, goods, ''));
  // The payment is checked before the day, so the code is 5 even for a day that has come.
  expect(await take(1)).toBe(5);
  pay(ann);
  expect(await ann.hear('28.231')).toMatchObject({
    datalist: [{ actid: SUMMONS.bargain, isPay: true, nGot: 0 }, { isPay: false }],
  });
  expect(await take(1)).toBe(0);
  expect(await take(1)).toBe(4);
  expect(await take(2)).toBe(3);
  goOn(server, DAY);
  expect(await take(2)).toBe(0);

  // A late payment brings all days at once.
  goOn(server, 7 * DAY);
  expect(await take(3)).toBe(1);
  const bob = await enter(server, 'Bob');
  pay(bob);
  const days = GetLB('huodongzi_cp').where({ mainID: SUMMONS.bargain, type: 94 });
  // The days are joined into one reward, so the message is expected to show the ingots of all days
  // as one sum.
  const ingots = days.reduce((sum, { rwd0 }) => sum + Number(/2:(\d+)/.exec(rwd0)![1]), 0);
  const { infos } = await bob.hear('28.43');
  expect(infos.map(({ itemcount }) => itemcount)).toContain(ingots);
});

test('the ranking is final an hour before the end, and the prizes are sent at the end', async () => {
  const { server, ann } = await begin();
  const bob = await enter(server, 'Bob');
  summon(server, ann, 5000);
  summon(server, bob, 4000);
  // Computed before the clock moves, since world.tomorrow moves along with it.
  const end = endOf(server);
  goTo(server, end - HOUR - 60);
  expect((await ranking(ann)).slice(0, 2).map(({ dwValue }) => dwValue)).toEqual([5000, 4000]);

  goTo(server, end - HOUR + 60);
  // Bob's count rises to 8000, above Ann's 5000, but the ranking was stored by the tick before
  // this.
  summon(server, bob, 4000);
  await bob.close();
  expect((await ranking(ann))[1]).toMatchObject({ guid: bob.player.id, dwValue: 4000 });
  expect(letters(ann)).toHaveLength(0);

  goTo(server, end + 60);
  const bands = bandsOf(GetLB('hdmain_cp_utf8').getDetail(SUMMONS.race)!);
  expect(wonAt(1, 5000, bands)!.short).toBe(0);
  expect(letters(ann)).toHaveLength(1);
  expect(letters(bob)).toHaveLength(1);
  expect(letters(bob)[0]!.szNotice).toContain('第2名');
});

test('rankings that begin after a hundred days bring no skill books or essence, whatever the place', async () => {
  await begin();
  const races = CmnTable.GetLBList('hdmain_cp_utf8').filter(
    (one) => isRace(one) && bandsOf(one).length,
  );
  const outdated = (day: number) =>
    [...races.map((race) => bandsOf(race, day)), roundPrizes(day)].filter((bands) =>
      bands.some(({ rwds, subRwds }) => /480011|480002/.test(`${rwds}|${subRwds}`)),
    );
  // Each begins again within three weeks.
  expect(outdated(100)).toHaveLength(races.length + 1);
  // Day 100 must find every race, plus 1 for roundPrizes, which proves that the pattern matches.
  // 21 days later the same search must find none.
  expect(outdated(121)).toEqual([]);
});

test('with the same score, a better place never brings less', async () => {
  await begin();
  const bands = bandsOf(GetLB('hdmain_cp_utf8').getDetail(SUMMONS.race)!);
  // A band's param4 is used as the score, so that a better place with the score of a lower band
  // can be compared with a place in that band.
  const [first, second] = bands.map(({ param4 }) => param4) as [number, number];
  expect(wonAt(2, second, bands)!.goods).toBe(wonAt(3, second, bands)!.goods);
  expect(wonAt(1, first, bands)!.goods).toBe(wonAt(2, first, bands)!.goods);
});

test('players who were offline when a race ended get their prize, too', async () => {
  const { server, ann } = await begin();
  goOn(server, 1);
  summon(server, ann, 5000);
  await ann.close();
  // The clock jumps past both the final hour and the end, so a single tick has to decide the
  // ranking and send the letters.
  goOn(server, 10 * DAY);
  expect(letters(ann)).toHaveLength(1);
});

test('so do players who come back before the server has noticed that the same race runs again', async () => {
  const { server, ann } = await begin();
  goOn(server, 1);
  summon(server, ann, 5000);
  // Without a tick, the old race is still listed when the day starts. It has to be finished before
  // the player's new start is noted, or the score of 5000 would be gone.
  server.world.switches.ahead += 21 * DAY;
  server.world.run(() => ann.player.startDay());
  server.world.tick();
  expect(letters(ann)).toHaveLength(1);
});

test('a regular player ends around place ten', async () => {
  const { server, ann } = await begin();
  const rankWith = async (times: number) => {
    summon(server, ann, times);
    goTo(server, endOf(server) - HOUR - 60);
    // A player who isn't listed gets place 0, which is 10 away from the expected place and fails.
    return (await ranking(ann)).findIndex(({ guid }) => guid === ann.player.id) + 1;
  };
  // Newcomers get more summons than in any later week.
  expect(Math.abs((await rankWith(320)) - 10)).toBeLessThan(3);
  // The clock stands on the last day of the first run, so this is a minute after the same race
  // begins again, 21 days after its first start.
  goTo(server, server.world.tomorrow + 14 * DAY + 60);
  expect(Math.abs((await rankWith(60)) - 10)).toBeLessThan(3);
});

test("races between cities send the player's progress, and letters of their own", async () => {
  const { server, ann } = await begin();
  goOn(server, 1);
  expect(await ann.hear('2.103')).toMatchObject({ value: 0, thegot: 0 });
  const [first] = GetLB('huodongzi_cp').where({ mainID: ACROSS.targets });
  server.world.run(() => did(ann.player, Deed.WISH, first!.param2));
  expect(await ann.hear('2.103')).toMatchObject({ value: first!.param2, thegot: 0 });
  ann.ask('28.227', { actid: ACROSS.targets, taskid: 1 });
  // Task 1 sets bit 1, so thegot is 2 and not 1.
  expect(await ann.hear('2.103')).toMatchObject({ value: first!.param2, thegot: 2 });
  goOn(server, 7 * DAY);
  expect(letters(ann, '跨服榜奖励')).toHaveLength(1);
});
