/*
 * Buys offers over eight simulated weeks, each with a player of its own who leaves without
 * claiming, and checks after the runs have ended that the letter found at the next login holds at
 * least the goods owed. Each offer both makes the purchase and returns the expected goods, so the
 * final comparison works the same for every kind. Two smaller tests declare their own runs with
 * `ofRun`, for saves without a stored day and for state leaking into the next run. Time passes by
 * raising `world.switches.ahead`.
 */
import { expect, test, vi } from 'vitest';
import { QueryType } from '#enmu/cmn/QueryType';
import { Pass } from '#enmu/Pass';
import { rewardsOf } from '#logic/entity/activities';
import { rechargeSums } from '#logic/entity/activityTerms';
import { goesByDays, levelsOf, pointAmounts, roundPoints } from '#logic/entity/passTerms';
import { daysOf, priceOfDays, Side } from '#logic/entity/races';
import { GetLB } from '#logic/tables/CmnTable';
import { type Goods, pairsOf, summed } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { did } from '../deeds';
import { runs, weekOfCycle } from '../features/activities/timetable';
import { kinds, roundOf } from '../features/passes/kinds';
import { itemsIn } from '../goods';
import { enter, fetchFrom, type Server, start, type TestClient } from '../testClient';
import { letterBox } from './mail';
import { isOpen } from './role';
import { ofRun } from './runs';
import { plain, wealth } from './wealth';

/** Buys something, optionally completes its goals, and defines what must be mailed. */
type Offer = (server: Server, ann: TestClient) => Goods[] | Promise<Goods[]>;

const CARD = 2951;
const BOX = 4711;
const PACK = 4702;
const TOP_UP = 7;
const INGOTS = 2;
/**
 * Must equal the title that `end` in runs.ts gives its letter, because `findsLetter` recognises
 * the letter by it.
 */
const TITLE = '忘了领的都在这';

/**
 * Calls the features' payment hook directly: there is no order, no money is taken, and the
 * recharge totals stay as they are. Offers that depend on those totals must pay over HTTP instead.
 */
const pay = ({ world }: Server, { player }: TestClient, goods: number) =>
  world.run(() => world.features.paid(player, goods, ''));

const ofPass =
  (pass: number): Offer =>
  (server, ann) => {
    const levels = levelsOf(pass, 1);
    pay(server, ann, levels[0]!.rechargeid);
    if (goesByDays(pass)) return levels.map(({ rmb }) => rmb ?? []);
    const points = pointAmounts[pass] ?? plain(roundPoints[pass]!);
    // With the points of the last level, the levels before it count as reached too, so free
    // rewards are owed as well as paid ones. Passes that go by days have returned above with the
    // paid ones alone.
    server.world.run(() => {
      wealth(ann.player)[points] = levels.at(-1)!.con;
    });
    const atOnce = pass === Pass.CHOICE ? levels[0]!.actRwd! : [];
    return [atOnce, ...levels.flatMap(({ free, rmb }) => [free ?? [], rmb ?? []])];
  };

/** Everything on sale, by names chosen here. */
function offersOf({ world }: Server): [string, Offer][] {
  const passes = Object.keys(kinds)
    .map(Number)
    // This season ends only when testers advance it.
    .filter((pass) => pass !== Pass.PIONEER && roundOf(world, pass))
    .map((pass): [string, Offer] => [`p${pass}`, ofPass(pass)]);
  const events = runs(world).flatMap(({ activity }): [string, Offer][] => {
    const { mainID, subType } = activity;
    if (subType === Side.bargain) {
      const buyDays: Offer = (server, ann) => {
        pay(server, ann, priceOfDays(activity));
        return daysOf(activity).map(({ rwd0 }) => rwd0);
      };
      return [[`b${mainID}`, buyDays]];
    }
    if (!rechargeSums.includes(subType as never)) return [];
    const recharge: Offer = async (server, { player }) => {
      const goodsid = GetLB('recharge_cp').where({ needMoney: 648 })[0]!.id;
      // `exts` ends after the level, so the order's extra data is empty. The payment sends the
      // same fields without an order id and therefore finds the order by goods and extra data.
      const order = { accountid: role(player).account, goodsid, exts: `${player.id}|60` };
      await fetchFrom(server, '/platform/order', order);
      await fetchFrom(server, '/test/PayCallback.php', order);
      return rewardsOf(mainID).map(({ rwd0 }) => rwd0);
    };
    return [[`s${mainID}`, recharge]];
  });
  const card: Offer = (server, ann) => {
    pay(server, ann, CARD);
    return [[[INGOTS, 30 * 60]]];
  };
  const box: Offer = async (server, ann) => {
    ann.ask('28.158', { code: 0 });
    await ann.hear('28.159');
    pay(server, ann, BOX);
    return ['207011_2'];
  };
  const road: Offer = async (server, ann) => {
    await ann.resultOf('2.7', { thequerytype: QueryType.QT_LOOPPACKFREE, parm1: 0, parm2: 1 });
    pay(server, ann, PACK);
    const [opened] = GetLB('shunxulibao_cp').where({ type: 0, round: 0, order: 3 });
    return [opened!.rwds];
  };
  const week: Offer = (server, ann) => {
    const { player } = ann;
    const { world } = server;
    pay(server, ann, TOP_UP);
    const goals = GetLB('daymubiao_cp').where({ panelType: 1 });
    world.run(() => {
      // Goals of locked functions are fulfilled too, but the filter below keeps their rewards out
      // of the expected goods.
      for (const { type, cnt4Cpl } of goals) did(player, type, cnt4Cpl);
      world.features.served(player);
    });
    const open = goals.filter(({ funid }) => isOpen(player, funid));
    return [...open, ...GetLB('meirijiangli_cp').where({ type: 1 })].map(({ rwd }) => rwd);
  };
  const boxes: [string, Offer][] = weekOfCycle(world) === 2 ? [['box', box]] : [];
  return [...passes, ...events, ...boxes, ['card', card], ['road', road], ['week', week]];
}

/** Logs in again and expects one letter. */
async function findsLetter(server: Server, name: string) {
  const { player } = await enter(server, name);
  const [letter, more] = letterBox(player).all.filter(({ szTitle }) => szTitle === TITLE);
  expect(more, name).toBeUndefined();
  // Stacks of one item are added up: [7, 2] and [7, 3] become 7 → 5.
  return new Map(summed(letter!.stItems.map(({ dwItemId, dwItemNum }) => [dwItemId, dwItemNum])));
}

test('unclaimed paid or reached rewards of a finished run are mailed in one letter', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const { world } = server;
  const owed = new Map<string, { week: number; goods: Goods[] }>();
  async function visit(name: string, buy: Offer) {
    const ann = await enter(server, name);
    world.run(() => {
      role(ann.player).level = 60;
    });
    const goods = await buy(server, ann);
    const { player } = ann;
    await ann.close();
    // The server notices the closed connection a little later. Without waiting, the clock could
    // move on while the player still counts as online.
    await vi.waitFor(() => expect(player.connection).toBeUndefined());
    return goods;
  }
  // Until the last hero pass was on. Each week, a player without purchases serves as comparison.
  for (let week = 0; week < 8; week++) {
    // Makes the same bare payment as `week`, so whatever that alone earns is subtracted there, and
    // the reached goals must account for the rest.
    await visit(`idle${week}`, (_server, ann) => {
      pay(server, ann, TOP_UP);
      return [];
    });
    for (const [name, buy] of offersOf(server)) {
      // An offer is bought once, in the first week it is on sale. The week is kept to pick the
      // right comparison player.
      if (!owed.has(name)) owed.set(name, { week, goods: await visit(name, buy) });
    }
    world.switches.ahead += 7 * DAY;
    world.tick();
  }

  // Lets the runs of the last weeks end too, before anybody logs in again.
  world.switches.ahead += 30 * DAY;
  const missing: string[] = [];
  for (let week = 0; week < 8; week++) {
    const anyway = await findsLetter(server, `idle${week}`);
    for (const [name, { goods }] of [...owed].filter(([, one]) => one.week === week)) {
      const found = await findsLetter(server, name);
      const due = itemsIn(goods.flatMap(pairsOf));
      for (const [id, count] of summed(due.map((one) => [one.itemid, one.itemcount]))) {
        // Leaves what the purchase added: with 15 in this letter and 5 in the idle player's, 10
        // were gained. More than is due passes as well.
        const got = (found.get(id) ?? 0) - (anyway.get(id) ?? 0);
        if (got < count) missing.push(`${name}: ${got} of ${count} of ${id}`);
      }
    }
  }
  expect(missing).toEqual([]);
});

/**
 * Registered for the whole module, so it is also checked in the test above. There `paid` stays 0,
 * which adds nothing to the letters.
 */
const day = ofRun(
  'trialDay',
  { day: 0, paid: 0 },
  {
    name: '试',
    now: ({ world }) => ({ day: world.today }),
    legacyFields: (player) => ({ day: role(player).day }),
    unclaimed: ({ world }, last) => (last.paid ? [[[INGOTS, world.today - last.day]]] : []),
  },
);

test('state from before days were stored belongs to the day of the last login', async () => {
  const server = await start();
  const { world } = server;
  const { player } = await enter(server, 'Ann');
  world.run(() => Object.assign(day(player), { day: 0, paid: 7 }));
  // The stored day 0 is replaced by the role's day, which is today, so the run isn't over and the
  // payment stays.
  world.run(() => world.features.eachSafely('before', player));
  expect(day(player).paid).toBe(7);
  world.switches.ahead += 2 * DAY;
  world.tick();
  expect(day(player)).toEqual({ day: world.today, paid: 0 });
  // The run began two days earlier, so 2 ingots were unclaimed; they arrive as item 701002.
  expect(await findsLetter(server, 'Ann')).toEqual(new Map([[701002, 2]]));
});

/**
 * `begins` returns this same object each time. The test below relies on `ofRun` cloning it:
 * otherwise the pushed 1 would end up in here and show up in the next run.
 */
const nothing = { taken: [] as number[] };
const taken = ofRun(
  'takenToday',
  { day: 0, ...nothing },
  { now: ({ world }) => ({ day: world.today }), begins: () => nothing },
);

test("progress of one run doesn't count for the next, even if both start with the same values", async () => {
  const server = await start();
  const { world } = server;
  const { player } = await enter(server, 'Ann');
  const onNextDay = () => {
    world.switches.ahead += DAY;
    world.run(() => world.features.eachSafely('before', player));
    return taken(player).taken;
  };
  world.run(() => onNextDay().push(1));
  expect(onNextDay()).toEqual([]);
});
