/*
 * Starts a test server, lets the client Ann enter, and checks achievement claims ('9.44'), gifts
 * for points ('9.43') and the insights that achievements unlock ('9.40' and '3.131'). Requests go
 * through `ask`, which yields the result code, while direct changes to the player run inside
 * `world.run`. Such a change reaches the achievements only at the next count, so some tests send a
 * request merely to have one served. The last test needs no server and compares tables.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { missionsOf } from '#logic/entity/insights';
import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { countOf } from '../goods';
import { addHero, heroes, heroOf, leaderOf, takeHeroes } from '../player/heroes';
import { powerOf } from '../player/lineUps';
import { teamOf } from '../player/team';
import { enter, start } from '../testClient';
import { achievements } from './achievements';
import { insights } from './insightBook';

/** The insight 先声夺人 and the three achievements that unlock it. */
const INSIGHT = 55001;
const MISSIONS = [2, 206, 209] as const;
const OTHER = 55006;
/** The achievement to own three heroes with five stars. */
const THREE_FIVE_STARS = 14;
/** Templates of seven-star heroes. */
const LEADER = 190207;
const SEVEN_STARS = 100507;

async function enterAt(level: number) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  world.run(() => {
    role(player).level = level;
  });
  const ask = (code: '9.40' | '9.43' | '9.44' | '3.131', body: object) => ann.codeOf(code, body);
  return { world, player, ann, ask };
}

test('a completed achievement is announced and pays once, and its points unlock gifts', async () => {
  const { world, player, ann, ask } = await enterAt(24);
  const claim = (nIndex: number) => ask('9.44', { nIndex });
  expect(await claim(206)).toBe(2);
  world.run(() => did(player, Deed.QUICK_FIGHT, 5));
  // The answer doesn't matter. Serving any request runs the count, which finds 206 reached after
  // the five quick fights and announces it in '9.41'.
  ann.ask('9.44', { nIndex: 1 });
  expect((await ann.hear('9.41')).doneindex).toContain(206);
  await ann.hear('2.6');
  // The handler marks the gift with `once` before it compares the points, so the 0 that the same
  // gift gets below also shows that a refusal leaves it untaken.
  expect(await ask('9.43', { getpoint: 20 })).toBe(1);

  const ingots = countOf(player, Resource.INGOTS);
  expect([await claim(206), await claim(206)]).toEqual([0, 8]);
  expect(countOf(player, Resource.INGOTS)).toBe(ingots + 10);
  expect(await claim(9011), 'belongs to lords').toBe(8);

  expect(await claim(2)).toBe(0);
  expect([await ask('9.43', { getpoint: 20 }), await ask('9.43', { getpoint: 20 })]).toEqual([
    0, 2,
  ]);
  // No gift exists for exactly 21 points. The number is looked up as a row id, not as a threshold.
  expect(await ask('9.43', { getpoint: 21 })).toBe(3);
});

test('an achievement stays reached when the heroes that count for it are used up', async () => {
  const { world, player, ask } = await enterAt(24);
  const others = heroes(player)
    .all.map(({ cardonlyid }) => cardonlyid)
    .filter((id) => id !== leaderOf(player));
  // Has the achievements counted while all heroes are still owned, so that 14 is in `reached`
  // before they go.
  await ask('9.44', { nIndex: 1 });
  world.run(() => takeHeroes(player, others));
  // Only the leader is left, who can't make up three heroes, so this succeeds through `reached`
  // alone.
  expect(await ask('9.44', { nIndex: THREE_FIVE_STARS })).toBe(0);
});

test('an insight is learned through its achievements, serves one hero at a time, and returns when that hero leaves', async () => {
  const { world, player, ask } = await enterAt(30);
  const learn = () => ask('9.40', { skillid: INSIGHT });
  expect(await learn()).toBe(2);
  world.run(() => achievements(player).submitted.push(...MISSIONS));
  expect([await learn(), await learn()]).toEqual([0, 1]);

  const first = leaderOf(player);
  const [second, young] = world.run(() => {
    // Changes the leader in place instead of adding a hero, because the leader already stands in
    // team 0, where the skills are checked below.
    heroOf(player, first)!.cardid = LEADER;
    return [SEVEN_STARS, 100505].map((id) => addHero(player, id).cardonlyid);
  }) as [number, number];
  const give = (cardonlyid: number, skillid = INSIGHT, npos = 0) =>
    ask('3.131', { cardonlyid, npos, skillid });
  const holders = () => insights(player).learned.map(({ cardonlyid }) => cardonlyid);
  const power = (id: number) => powerOf(player, heroOf(player, id)!);

  // Measured after the template change, so that the difference of 120 comes from the insight
  // alone.
  const plain = power(first);
  expect([await give(young), await give(first, INSIGHT, 1), await give(first, INSIGHT, 2)]).toEqual(
    [4, 4, 2],
  );
  expect([await give(first, OTHER), await give(first, 1), await give(first, 0)]).toEqual([6, 5, 8]);
  expect(await give(first)).toBe(0);
  expect(power(first)).toBe(plain + 120);
  const { skills } = teamOf(player, 0).fighters.find(({ template }) => template === LEADER)!;
  expect(skills).toContainEqual([INSIGHT, 1]);
  expect(await give(second)).toBe(0);
  // An insight has a single holder: giving it to the second hero takes it, and its 120 power, from
  // the first.
  expect([holders(), power(first)]).toEqual([[second], plain]);
  expect([await give(second, 0), holders()]).toEqual([9, [0]]);

  await give(second);
  world.run(() => takeHeroes(player, [second]));
  await ask('9.44', { nIndex: 1 });
  expect(holders()).toEqual([0]);
});

test('all achievements that teach insights exist', () => {
  const claimed = CmnTable.GetLBList('chengjiu_cp').filter(({ tasktype }) => tasktype);
  const ids = new Set(claimed.map(({ index }) => index));
  const taught = CmnTable.GetLBList('xinde_cp').flatMap(missionsOf);
  // The count of 60 keeps the test from passing on an empty list, and comparing the unknown ids
  // themselves makes a failure show them.
  expect([taught.length, taught.filter((id) => !ids.has(id))]).toEqual([60, []]);
});
