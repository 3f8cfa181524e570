/*
 * Checks the passes and their tasks against a running server: points, claims, purchases, round
 * ends and late payments. The tests get a fresh server and one logged-in player from `begin`, then
 * act either as the client, through numbered messages, or inside `world.run`, where deeds and
 * payments are entered directly. Results are read from answer codes and from how many of an item
 * the player holds. Time moves only when a test moves it, so the order of deeds, payments and
 * passed days decides which round something counts for.
 */
import { expect, test } from 'vitest';
import { Pass } from '#enmu/Pass';
import { levelsOf, pointAmounts } from '#logic/entity/passTerms';
import { type Goods, type Pair, pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { countOf, give, itemsIn } from '../../goods';
import { letterBox } from '../../player/mail';
import { wealth } from '../../player/wealth';
import {
  enter,
  fetchFrom,
  passDays,
  type Server,
  skipDays,
  start,
  type TestClient,
} from '../../testClient';
import { kinds } from './kinds';
import { passes } from './passes';

const INGOTS = 2;

async function begin() {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  server.world.run(() => {
    role(ann.player).level = 60;
    give(ann.player, [[INGOTS, 1000]]);
  });
  return { server, ann };
}

/**
 * Codes in the answer: 1 for success, 4 for a pass or level that doesn't exist, 5 for a level not
 * reached, 6 if nothing was left to claim.
 */
const claim = (ann: TestClient, type: number, ...order: number[]) =>
  ann.codeOf('13.62', { type, order });
/**
 * Calls the payment handlers directly, without an order. The goods id is taken from the first
 * level of the first set, which is enough to find the pass.
 */
const pay = ({ world }: Server, { player }: TestClient, pass: number) =>
  world.run(() => world.features.paid(player, levelsOf(pass, 1)[0]!.rechargeid, ''));

test('points unlock levels, and buying the pass adds their paid gifts', async () => {
  const { server, ann } = await begin();
  const [first, second] = levelsOf(Pass.DAILY, 1);
  expect(await claim(ann, Pass.DAILY, 1)).toBe(5);
  // Brings exactly the points that level 1 asks for. A claim is refused only below that number, so
  // the next one succeeds.
  server.world.run(() => did(ann.player, Deed.DAY_POINTS, first!.con));

  const ingots = (goods: Goods = []) => Object.fromEntries(pairsOf(goods))[INGOTS]!;
  const [free, paid] = [ingots(first!.free), ingots(first!.rmb)];
  const before = countOf(ann.player, INGOTS);
  expect(await claim(ann, Pass.DAILY, 1)).toBe(1);
  expect(await claim(ann, Pass.DAILY, 1)).toBe(6);
  expect(countOf(ann.player, INGOTS)).toBe(before + free);
  // Level 1 has nothing left, but the unreached level 2 decides the answer: a level that isn't
  // reached refuses the request before the check for an empty result.
  expect(await claim(ann, Pass.DAILY, 1, 2)).toBe(5);

  pay(server, ann, Pass.DAILY);
  // The purchase itself brings 680 ingots at once. The paid gift of level 1 isn't included and has
  // to be claimed.
  expect(countOf(ann.player, INGOTS)).toBe(before + free + 680);
  // The same level can be claimed again, because free and paid gifts are recorded in separate bits
  // and only the free one is set so far.
  expect(await claim(ann, Pass.DAILY, 1)).toBe(1);
  expect(await claim(ann, Pass.DAILY, 1, 1)).toBe(6);
  expect(countOf(ann.player, INGOTS)).toBe(before + free + 680 + paid);

  // Points are sold for some passes only.
  ann.ask('13.61', { nType: Pass.DAILY, nRet: 0 });
  expect((await ann.hear('13.61')).nRet).toBe(4);
  // Checks the table, not the server: level 2 has to lie less than 100 points above level 1.
  expect(first!.con + 100).toBeGreaterThan(second!.con);
  expect(await claim(ann, Pass.DAILY, 2)).toBe(1);
  ann.ask('13.61', { nType: Pass.RANKED, nRet: 0 });
  expect((await ann.hear('13.61')).nRet).toBe(3);
  // These points come on top of the earlier ones, so the last level is certainly reached and the
  // sale answers 5, complete.
  server.world.run(() => did(ann.player, Deed.DAY_POINTS, levelsOf(Pass.DAILY, 1).at(-1)!.con));
  ann.ask('13.61', { nType: Pass.DAILY, nRet: 0 });
  expect((await ann.hear('13.61')).nRet).toBe(5);
});

test('a round ends completely, and a late payment still brings what it paid for', async () => {
  const { server, ann } = await begin();
  const { world } = server;
  world.run(() => did(ann.player, Deed.ARENA, 10));
  expect(await claim(ann, Pass.ARENA, 1, 2, 3)).toBe(1);
  pay(server, ann, Pass.ARENA);
  passDays({ world }, 14);
  // The ten earlier fights don't count again: a new round sets the points to 0 and remembers how
  // often the deed had been done by then.
  expect(await claim(ann, Pass.ARENA, 1)).toBe(5);
  world.run(() => did(ann.player, Deed.ARENA, 2));
  const before = countOf(ann.player, 480011);
  // The new round is unpaid although the last one was bought, so this claim brings the free gift
  // alone.
  expect(await claim(ann, Pass.ARENA, 1)).toBe(1);
  expect(countOf(ann.player, 480011)).toBe(before);

  // The second hero pass has replaced the first.
  const ingots = countOf(ann.player, INGOTS);
  expect(await claim(ann, Pass.HERO_1, 1)).toBe(4);
  pay(server, ann, Pass.HERO_1);
  // No round of this pass is running, so nothing can be marked as bought, but the immediate reward
  // of 300 ingots is still given.
  expect(countOf(ann.player, INGOTS)).toBe(ingots + 300);
});

test.each([
  ['in a round from before day 100', 105, 480011],
  ['in the first round after it', 121, 480035],
])('a level brings what the client is told to show, %s', async (_, day, thing) => {
  const { server, ann } = await begin();
  // The server starts on day 1, so day 105 is reached by skipping 104 days.
  skipDays(server, day - 1);
  const { info } = await ann.hear('13.39');
  // The client picks its table by `step`. Looking up the level with the same value proves that
  // server and client use the same set.
  const { step } = info.find(({ type }) => type === Pass.DAILY)!;
  const { con, order, free } = levelsOf(Pass.DAILY, step)[9]!;
  const [[shown, count]] = pairsOf(free!) as [Pair];
  expect(shown).toBe(thing);

  const before = countOf(ann.player, thing);
  server.world.run(() => did(ann.player, Deed.DAY_POINTS, con));
  expect(await claim(ann, Pass.DAILY, order)).toBe(1);
  expect(countOf(ann.player, thing)).toBe(before + count);
});

test('the grand prize is chosen once, and given as soon as it is both chosen and paid for', async () => {
  const { server, ann } = await begin();
  const PRIZE = 206193;
  const before = countOf(ann.player, PRIZE);
  const isSold = () =>
    server.world.features.offers(ann.player, levelsOf(Pass.CHOICE, 1)[0]!.rechargeid);
  expect(isSold()).toBe(false);
  pay(server, ann, Pass.CHOICE);
  // The pass is now marked as paid, but without a chosen set there is no prize to give yet.
  expect(countOf(ann.player, PRIZE)).toBe(before);
  const choose = async (type: number) => {
    ann.ask('13.65', { type });
    return (await ann.hear('13.65')).errcode;
  };
  // An unknown set must leave the choice open, or the next call would answer 1, already chosen.
  expect(await choose(99)).toBe(3);
  expect(await choose(3)).toBe(0);
  expect(countOf(ann.player, PRIZE)).toBe(before + 8);
  expect(await choose(1)).toBe(1);
  // The offer depends on the choice and not on whether the pass was bought. A second payment would
  // be refunded.
  expect(isSold()).toBe(true);
});

test('a task gives its points once a day, at midnight if they were not claimed', async () => {
  const { server, ann } = await begin();
  const LOGIN = 821;
  const STAGES = 824;
  const take = async (index: number) => {
    ann.ask('13.64', { index });
    return (await ann.hear('13.64')).nRet;
  };
  expect(await take(LOGIN)).toBe(5);
  expect(await take(LOGIN)).toBe(3);
  expect(await take(STAGES)).toBe(4);
  expect(await take(1)).toBe(2);
  server.world.run(() => did(ann.player, Deed.STAGE_FIGHT, 5));
  expect(await take(STAGES)).toBe(5);
  expect(countOf(ann.player, 37)).toBe(40);

  const { world } = server;
  const sleep = () => {
    world.switches.ahead += DAY;
    world.tick();
    return countOf(ann.player, 37);
  };
  expect(sleep()).toBe(40);
  // `served` has the tasks counted. Without a count since midnight, `claimAll` returns early and
  // gives nothing at the end of the day.
  world.run(() => {
    did(ann.player, Deed.STAGE_FIGHT, 5);
    world.features.served(ann.player);
  });
  // On the second day, the player does nothing but log in.
  expect([sleep(), sleep()]).toEqual([80, 100]);
});

test("deeds of a round's last day count for that round", async () => {
  const { server, ann } = await begin();
  const { world } = server;
  pay(server, ann, Pass.LIMITED);
  passDays({ world }, 13);
  const [first] = levelsOf(Pass.LIMITED, 1);
  world.run(() => {
    // Leaves the player 40 points short, so level 1 is reached only if the tasks of the last day
    // are paid out before the round is closed.
    wealth(ann.player)[pointAmounts[Pass.LIMITED]!] = first!.con - 40;
    did(ann.player, Deed.STAGE_FIGHT, 5);
    world.features.served(ann.player);
  });
  passDays({ world }, 1);
  const letters = letterBox(ann.player).all.filter(({ szTitle }) => szTitle === '忘了领的都在这');
  const goods = letters.flatMap(({ stItems }) => stItems.map(({ dwItemId }) => dwItemId));
  for (const { itemid } of itemsIn(first!.rmb ?? [])) expect(goods).toContain(itemid);
});

test('the points of a pass cost more ingots than they bring back', async () => {
  await begin();
  const passesSold = Object.values(Pass).filter((pass) => kinds[pass]?.isSold);
  const gains = passesSold.filter((pass) => {
    const levels = levelsOf(pass, 1);
    const goods = levels.flatMap(({ free = [], rmb = [] }) => [...pairsOf(free), ...pairsOf(rmb)]);
    const ingots = goods.reduce((sum, [id, count]) => sum + (id === INGOTS ? count : 0), 0);
    // A point costs one ingot, so the points of the last level are also the price of the whole
    // pass. Breaking even already counts as a gain.
    return ingots >= levels.at(-1)!.con;
  });
  expect(gains).toEqual([]);
});

test('a pass that was ordered before its round ended, and paid afterwards, brings what was reached', async () => {
  const { server, ann } = await begin();
  const { world } = server;
  const [first] = levelsOf(Pass.ARENA, 1);
  const purchase = { accountid: 'Ann', goodsid: first!.rechargeid, exts: `${ann.player.id}|60` };
  const order = () => fetchFrom(server, '/platform/order', purchase);
  const pay = () => fetchFrom(server, '/test/PayCallback.php', purchase);
  const isPaid = () => passes(ann.player).all[Pass.ARENA]!.isPaid;
  world.run(() => did(ann.player, Deed.ARENA, Math.ceil(first!.con / 30)));
  // Turns the fights into points before the round ends, since the record kept for late payments
  // takes the points as they stand.
  world.run(() => world.features.served(ann.player));
  await order();
  passDays({ world }, 14);

  // Drops earlier messages, so that the goods heard next come from the payment.
  ann.inbox = [];
  await pay();
  expect((await ann.hear('28.43')).infos).toMatchObject(itemsIn(first!.rmb!));
  // The new round is unlocked by the next order.
  expect(isPaid()).toBe(false);
  await order();
  await pay();
  expect(isPaid()).toBe(true);
});
