/** Clocks that were behind for a while, as with an empty battery, and were corrected. */

import { expect, test } from 'vitest';
import { ActPanelType as Kind } from '#enmu/hddef';
import { Pass } from '#enmu/Pass';
import { isBundle } from '#logic/entity/dayPacks';
import { COINS } from '#logic/entity/market';
import { levelsOf } from '#logic/entity/passTerms';
import { priceOfDays, Side } from '#logic/entity/races';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { DAY, MINUTE } from '#utils/seconds';
import { role } from './core/accounts';
import { Deed, did } from './deeds';
import { runOfKind, runs } from './features/activities/timetable';
import { hasPass } from './features/passes/passes';
import { countOf, give } from './goods';
import { letterBox } from './player/mail';
import { daysHere, serverDay } from './player/role';
import { enter, fetchFrom, passDays, type Server, start, type TestClient } from './testClient';

async function begin() {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  server.world.run(() => {
    role(ann.player).level = 80;
  });
  return { server, ann, world: server.world };
}

/** Lets the clock jump by days while she stays online. */
async function jump({ world }: Server, ann: TestClient, days: number) {
  // Negative days set the clock back. However far it jumps, there is one tick, so the days between
  // aren't lived through one by one.
  world.switches.ahead += days * DAY;
  world.tick();
  // The answer doesn't matter: a request makes the server start the day of a player who is behind,
  // before it is served.
  await ann.codeOf('3.122', { param1: 1 });
}

const lettersOf = ({ player }: TestClient, title: string) =>
  letterBox(player).all.filter(({ szTitle }) => szTitle === title);

test('ages of server and players are restored after a clock correction, also for players who joined meanwhile', async () => {
  const { server, ann, world } = await begin();
  passDays(server, 3);
  let bob = await enter(server, 'Bob');
  // Each round ends where it began, so the ages stay the same: the server counts its first day as
  // 1, players theirs as 0. Bob logs in while the clock is behind the time he joined.
  for (const days of [1, 9, 1000]) {
    await jump(server, ann, -days);
    bob = await enter(server, 'Bob');
    await jump(server, ann, days);
    const ages = [serverDay(world), daysHere(ann.player), daysHere(bob.player)];
    expect(ages, `${days} days`).toEqual([4, 3, 0]);
  }
});

test('daily gifts and market coins are given once although the clock was behind', async () => {
  const { server, ann, world } = await begin();
  while (!runOfKind(world, Kind.NiHongDuiHuan)) passDays(server, 1);
  const { player } = ann;
  const goodsid = GetLB('recharge_cp').where({ needMoney: 648 })[0]!.id;
  const order = { accountid: 'Ann', openid: 'Ann', goodsid, exts: `${player.id}|80` };
  await fetchFrom(server, '/platform/order', order);
  await fetchFrom(server, '/test/PayCallback.php', order);
  for (const index of [0, 1]) expect(await ann.codeOf('13.44', { index })).toBe(0);
  // These coins are never spent, so that the market has something left to settle when days change.
  world.run(() => give(player, [[COINS, 5000]]));

  const texts = () => lettersOf(ann, '忘了领的都在这').map(({ szNotice }) => szNotice);
  const before = texts();
  // Ends at the starting time after 1 and 5 days back, each undone in one step. Nothing may be
  // sent for that.
  for (const days of [-1, 1, -5, 5]) await jump(server, ann, days);
  expect(texts()).toEqual(before);
  // The offsets are -5, -4, 0 and the same again: here a day also begins while the clock is
  // behind. The market may settle the coins just once, and the gifts claimed above must not come
  // again.
  for (const days of [-5, 1, 4, -5, 1, 4]) await jump(server, ann, days);
  expect(texts().join()).not.toContain('每日首充');
  expect(texts().filter((text) => text.includes('霓虹市场'))).toHaveLength(1);
  expect(countOf(player, COINS)).toBe(0);
});

test('a bundle of ten daily packs brings ten', async () => {
  const { server, ann, world } = await begin();
  const packs = CmnTable.GetLBList('xiangoushop_cp');
  const bundle = packs.find((pack) => isBundle(pack) && pack.shiChang === 10)!;
  world.run(() => world.features.paid(ann.player, bundle.nrechargeid, ''));
  // The offsets are 2, -3, -2, -3, 2 and 3, so some days begin repeatedly. Nine more days then
  // lead past the tenth, where a surplus pack would show.
  for (const days of [2, -5, 1, -1, 5, 1]) await jump(server, ann, days);
  passDays(server, 9);
  // Adds up the first number in each letter instead of counting letters. Nine of the ten packs
  // come this way.
  const counts = lettersOf(ann, '今日礼包到了').map(({ szNotice }) => /\d+/.exec(szNotice)![0]);
  expect(counts.reduce((sum, count) => sum + Number(count), 0)).toBe(9);
});

test('purchases in a pass and a race survive a clock correction', async () => {
  const { server, ann, world } = await begin();
  const { player } = ann;
  // Looked up anew at each call, as the runs change while days pass.
  const bargainNow = () => runs(world).find(({ activity }) => activity.subType === Side.bargain);
  while (!bargainNow()) passDays(server, 1);
  const { activity } = bargainNow()!;
  const [first] = levelsOf(Pass.DAILY, 1);
  for (const goods of [first!.rechargeid, priceOfDays(activity)!])
    world.run(() => world.features.paid(player, goods, ''));
  world.run(() => did(player, Deed.DAY_POINTS, first!.con));
  expect(await ann.codeOf('28.229', { actid: activity.mainID, day: 1 })).toBe(0);

  // First a short correction, then two days: only paid runs are kept that long.
  for (const days of [-3, 3, -40, 40]) await jump(server, ann, days);
  expect(lettersOf(ann, '忘了领的都在这')).toEqual([]);
  // Returns in two steps, by offsets of -9, -7 and 0, so that a day also begins in the past.
  for (const days of [-9, 2, 7]) await jump(server, ann, days);
  expect(hasPass(player, Pass.DAILY)).toBe(true);
  expect(await ann.codeOf('13.38', { type: Pass.DAILY, order: 1 })).toBe(1);
  const HAD = 4;
  // The same request was answered with 0 before the jumps, so the claim must have been remembered.
  expect(await ann.codeOf('28.229', { actid: activity.mainID, day: 1 })).toBe(HAD);

  // If the clock stays there, the earlier time was wrong, and paid content must not be blocked.
  await jump(server, ann, -40);
  expect(hasPass(player, Pass.DAILY)).toBe(true);
  passDays(server, 7);
  // This is 33 days before the purchase, so the pass can only have ended because its term was
  // counted anew from the earlier time.
  expect(hasPass(player, Pass.DAILY)).toBe(false);
});

test('a challenge book received while the clock was ahead has a first round of normal length', async () => {
  const { server, world } = await begin();
  const secondsLeft = async () => (await enter(server, 'Ann')).told('9.36').secVal;
  const usual = await secondsLeft();
  // An end kept from the earlier clock would leave about 40 days more than usual.
  world.switches.ahead -= 40 * DAY;
  passDays(server, 2);
  // The first login may have taken longer.
  expect(await secondsLeft()).toBeLessThan(usual + MINUTE);
});

test('offers made while the clock was ahead end no later than usual', async () => {
  const { server, ann, world } = await begin();
  passDays(server, 1);
  await jump(server, ann, -1000);
  const again = await enter(server, 'Ann');
  const encounters = again.told('9.24').infos.map(({ uEndtime }) => uEndtime);
  const packs = again.told('13.70').infos.map(({ endtime }) => endtime);
  for (const ends of [encounters, packs]) {
    // Also fails if no offers were sent, since `Math.max()` of nothing is -Infinity.
    expect(Math.max(...ends)).toBeGreaterThan(world.now);
    // The latest end is checked, so this holds for all offers. One kept from before the jump would
    // end about 1000 days later.
    expect(Math.max(...ends)).toBeLessThan(world.now + 4 * DAY);
  }
});
