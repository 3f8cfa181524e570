/*
 * Plays fights against a running test server, with a fresh one for each test. Most tests speak as
 * a client: "7.14" asks for a stage fight or the spoils of the hunt, "7.11" brings the record,
 * "7.12" claims and "7.13" answers with the result. Closing the connection and entering again
 * shows what survives a login, and moving the server's clock replaces waiting. The tests of
 * wounded heroes and of replays call `fightNow` directly, inside `world.run`, and look at what it
 * returns.
 */
import { expect, test } from 'vitest';
import { TypeOfFight } from '#enmu/battle';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Deed, timesDone } from '../deeds';
import { enter, fetchFrom, passDays, start, type TestClient } from '../testClient';
import { fightNow, replayOf } from './fights';
import { type Hero, heroes } from './heroes';
import { fightsOf, keptFight } from './keptFights';
import { hold } from './privileges';
import { teamWith } from './team';

/**
 * Gifts that make the player strong enough to win the stages fought here.
 */
const WON = { level: 100, heroes: '100105' };

/** Requests the fight of the next stage. Returns the record, or the refusal code. */
async function challenge(ann: TestClient) {
  ann.ask('7.14', { opttype: 2 });
  return ann.hear('7.11');
}
async function refusal(ann: TestClient, opttype: number) {
  // Waits for "7.15", so it suits only requests that are expected to fail. A started stage fight
  // answers with "7.11".
  ann.ask('7.14', { opttype });
  return (await ann.hear('7.15')).thecode;
}

test('a stage is fought once, claimed once, and unlocks the next one', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  // Three stages are done, so the next fight is the fourth, 1004.
  await fetchFrom(server, '/test/gifts', { ...WON, stage: 3 });
  const record = await challenge(ann);
  expect(record).toMatchObject({ insid: 1004, win: true });
  expect(record.newroundsize).toBe(record.newrounds!.rounds.length);
  // The first fight is still unclaimed, which blocks another one.
  expect(await refusal(ann, 2)).toBe(10);

  // A wrong type is turned down before anything is settled, so the proper claim below still finds
  // the fight.
  ann.ask('7.12', { fighttype: 99 });
  expect((await ann.hear('7.13')).thecode).toBe(3);
  ann.ask('7.12', { fighttype: 1 });
  expect(await ann.hear('7.16')).toMatchObject({ curroundindex: 5, finishedroundindex: 4 });
  const result = await ann.hear('7.13');
  expect(result).toMatchObject({ thecode: 0, win: true, expdetail: { oldlevel: 100 } });
  expect(result.items.map(({ itemid }) => itemid)).toEqual([300101]);
  expect(result.res.map(({ itemid }) => itemid)).toEqual([701001]);
  ann.ask('7.12', { fighttype: 1 });
  // The first claim used up the result, and code 1 says that none is left.
  expect((await ann.hear('7.13')).thecode).toBe(1);
});

test('an unclaimed result is settled at the next login and can be requested once', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', WON);
  const record = await challenge(ann);
  await ann.close();
  // The record is sent again until its result is claimed, because the connection may have been lost
  // before.
  const between = await enter(server, 'Ann');
  // This login sends the record and then settles the fight, but keeps the result for a claim.
  expect(between.told('7.11')).toEqual(record);
  await between.close();
  const again = await enter(server, 'Ann');
  // Only a claim clears the record, so a second login sends it once more.
  expect(again.told('7.11')).toEqual(record);
  // The stage already counts as finished before the claim, because the previous login settled it.
  expect(again.told('7.16').finishedroundindex).toBe(1);
  again.ask('7.12', { fighttype: 1 });
  expect(await again.hear('7.13')).toMatchObject({ thecode: 0, win: true, insid: 1001 });
  again.ask('7.12', { fighttype: 1 });
  expect((await again.hear('7.13')).thecode).toBe(1);
  const { dwGold } = again.told('2.12');
  await again.close();
  const last = await enter(server, 'Ann');
  // The gold was paid when the fight was settled, so the claim in between must not have added any.
  expect(last.told('2.12').dwGold).toBe(dwGold);
  expect(last.atLogin.some(({ code }) => code === '7.11')).toBe(false);
});

test('a fight that is still being watched at midnight counts for the day on which it began', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', WON);
  await challenge(ann);
  // The end of the day settles the fight while the old day still counts. Hence the total is 1 and
  // the new day starts at 0.
  passDays(server, 1);
  expect(timesDone(ann.player, Deed.STAGE)).toBe(1);
  expect(timesDone(ann.player, Deed.STAGE, 'day')).toBe(0);
  ann.ask('7.12', { fighttype: 1 });
  expect(await ann.hear('7.13')).toMatchObject({ thecode: 0, win: true, insid: 1001 });
});

test('a result lost with the connection is sent again without a second reward', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', WON);
  await challenge(ann);
  ann.ask('7.12', { fighttype: 1 });
  const told = await ann.hear('7.13');
  await ann.close();
  const again = await enter(server, 'Ann');
  const { dwGold } = again.told('2.12');
  again.ask('7.12', { fighttype: 1 });
  // The login turns the last claimed result into one that can be claimed again, and it comes back
  // unchanged.
  expect(await again.hear('7.13')).toEqual(told);
  await again.close();
  // Compares the gold before and after the repeated claim, as told by two logins.
  expect((await enter(server, 'Ann')).told('2.12').dwGold).toBe(dwGold);
});

test('giving up counts as defeat', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', WON);
  await challenge(ann);
  // The fight itself is won with these gifts; giving up overrides that when the result is settled.
  ann.ask('7.12', { fighttype: 1, Giveup: 1 });
  expect(await ann.hear('7.13')).toMatchObject({ win: false, items: [], res: [] });
  // A defeat doesn't advance the player, so the same stage comes again.
  expect((await challenge(ann)).insid).toBe(1001);
});

test('stages require a level, and end', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { stage: 50 });
  expect(await refusal(ann, 2)).toBe(6);
  // The high level rules out the refusal above, so the other code can only come from the missing
  // stage.
  await fetchFrom(server, '/test/gifts', { stage: 1000, level: 200 });
  expect(await refusal(ann, 2)).toBe(18);
});

test('heroes hunt while the player is offline, up to half a day', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  // No time has passed since the player entered, so there is nothing to collect.
  expect(await refusal(ann, 0)).toBe(3);
  server.world.switches.ahead += 3600;
  ann.ask('7.14', { opttype: 0 });
  const hour = await ann.hear('7.15');
  // A precision of -1 allows a difference of less than 5 seconds, for the time that the test
  // itself takes.
  expect(hour).toMatchObject({ thecode: 0, totaltime: expect.closeTo(3600, -1) });
  expect(hour.addgold).toBeGreaterThan(118 * 59);
  expect(hour.items.map(({ itemid }) => itemid)).toContain(430031);
  // Collecting restarts the hunt, so asking again at once is refused.
  expect(await refusal(ann, 0)).toBe(3);
  server.world.switches.ahead += 10 * 86400;
  ann.ask('7.14', { opttype: 0 });
  // Ten days are 864000 seconds, but only 43200, twelve hours, count. The limit makes the value
  // exact.
  expect((await ann.hear('7.15')).totaltime).toBe(43200);
});

test('the ad-free privilege doubles the hunt as often as ads could be watched', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const claim = async () => {
    // Time passes meanwhile: up to an hour makes no difference.
    server.world.switches.ahead += 3570;
    ann.ask('7.14', { opttype: 0, useggtime: true });
    return (await ann.hear('7.15')).addgold;
  };
  // Asks for doubling like the later claims, but without the privilege, and so gives the plain
  // amount to compare with.
  const once = await claim();
  server.world.run(() => hold(ann.player, 8));
  const max = GlobalID.getVal(GameValue.huntVideosADay);
  // If the limit were 3, claims one to three would be doubled and the fourth would be plain again.
  for (let time = 0; time < max; time++) expect(await claim()).toBe(2 * once);
  expect(await claim()).toBe(once);
  ann.ask('28.195');
  // The plain claims aren't counted, so the count stops at the limit.
  expect((await ann.hear('28.197')).nHangUpCount).toBe(max);
});

test("wounded and hired heroes fight with their remaining life, and fallen ones don't", async () => {
  const server = await start();
  const ann = (await enter(server, 'Ann')).player;
  const bob = (await enter(server, 'Bob')).player;
  const [first, second] = heroes(ann).all as [Hero, Hero];
  const own = teamWith(ann, [
    { hero: first, place: 0, life: 0.3 },
    { hero: second, place: 1, life: 0 },
    { hero: heroes(bob).all[0]!, place: 4, owner: bob },
  ]);
  const { left, record } = server.world.run(() => fightNow(ann, 1001, { own }));
  // The fallen hero has no entry in the record, so the second entry is the hired one.
  const [wounded, hired] = record.carobjs as { cardpos: number; nowhp: number; maxhp: number }[];
  // Compared as a ratio within 0.005, which leaves room for rounding the life.
  expect(wounded!.nowhp / wounded!.maxhp).toBeCloseTo(0.3, 2);
  // The hired hero keeps place 4 rather than moving up, and starts with full life because none was
  // given.
  expect([hired!.cardpos, hired!.nowhp]).toEqual([4, hired!.maxhp]);
  expect(left[0]).toHaveLength(2);
});

test('the latest twenty fights can be replayed unchanged', async () => {
  const server = await start();
  const ann = (await enter(server, 'Ann')).player;
  const bob = (await enter(server, 'Bob')).player;
  const duel = () =>
    server.world.run(() => fightNow(ann, 2301, { rival: bob, keepAs: TypeOfFight.TF_FIGHT }));
  const { kept, record } = duel();
  // Bob loses all heroes but one after the fight. The replay must still show the team that he had.
  server.world.run(() => heroes(bob).all.splice(1));
  const fight = keptFight(server.world, kept!)!;
  expect(replayOf(fight)).toEqual(record);
  // A different seed stands for changed rules.
  expect(replayOf({ ...fight, seed: fight.seed + 1 })).toEqual(record);
  const second = duel().kept!;
  // With the two fights before, this makes 21, one more than is kept, so the first drops out.
  for (let more = 0; more < 19; more++) duel();
  expect(keptFight(server.world, kept!)).toBeUndefined();
  // The newest fight comes first, so the second duel is now the last in the list.
  expect(fightsOf(ann).at(-1)!.id).toBe(second);
  // Older saves have fights without a record.
  server.world.run(() => Object.assign(fightsOf(ann)[0]!, { record: undefined }));
  // The fight whose record was just removed is no longer listed, which leaves 19 of 20.
  expect(fightsOf(ann)).toHaveLength(19);
  // Ids that can't belong to a fight give undefined instead of an error.
  expect([0, -5, 1e15, Number.NaN].map((id) => keptFight(server.world, id))).toEqual(
    Array(4).fill(undefined),
  );
});
