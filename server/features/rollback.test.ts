/*
 * Tries out rollbacks and rises on a test server, through client requests and heroes that are put
 * directly into the player's state. The first test only looks at the calendar. The second takes
 * one player through plain, limited and weekly rollbacks in turn, so its expected counts build on
 * the calls before them. The third wins the same fight twice with a rollback in between, then
 * empties the stored rewards and lets the login fill them again.
 */
import { expect, test } from 'vitest';
import { CardFormatDefine } from '#enmu/card';
import { InsMapType } from '#enmu/InsMapType';
import { familyOfWeek } from '#logic/entity/rollback';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { countItems } from '../player/bag';
import { addHero, bestStars, heroes, heroOf, leaderOf } from '../player/heroes';
import { enter, start } from '../testClient';
import { rewards } from './rise';

/** Leaders belong to families above this number. */
const LEADERS = 1900;
/**
 * Values of rollbacktype in request 3.130.
 */
const [PLAIN, LIMITED, OF_WEEK] = [0, 1, 2];
const STAND_IN = 441002;
const SUMMONS = 207012;
/** Bits of the ten tasks before a star. */
const ALL_TASKS = 1023;

test('the free family of a week can be rolled back, and changes on Monday', async () => {
  await start();
  // Takes the first and last minute of twenty weeks, Monday to Sunday at UTC+8. The first week
  // crosses the turn of the year.
  const weeks = Array.from({ length: 20 }, (_, week) =>
    ['2026-12-28T00:00', '2027-01-03T23:59'].map((time) =>
      familyOfWeek(Date.parse(`${time}+08:00`) / 1000 + week * 7 * DAY),
    ),
  );
  for (const [monday, sunday] of weeks) expect(monday).toBe(sunday);
  const families = new Set(weeks.flat());
  expect(families.size).toBeGreaterThan(5);
  expect([...families].filter((family) => family > LEADERS)).toEqual([]);
});

test('a rollback refunds what stars and grades have cost', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  Object.assign(role(player), { level: 60 });
  // The template ends in the number of stars, so 8 gives 100108. Each hero starts at grade 6.
  const risen = (stars: number) =>
    world.run(() => Object.assign(addHero(player, 100100 + stars), { insqua: 6 })).cardonlyid;
  const ask = (cardonlyid: number, rollbacktype: number) =>
    ann.resultOf('3.130', { cardonlyid, rollbacktype });
  const [eight, seven, five] = [risen(8), risen(7), risen(5)] as [number, number, number];
  const copies = () => heroes(player).all.filter(({ cardid }) => cardid === 100105).length;
  // Counted after the five-star hero was added, so that one is already among the copies.
  const before = { copies: copies(), cards: countItems(player, STAND_IN) };

  expect((await ask(leaderOf(player), PLAIN)).code).toBe(20);
  // With five stars a plain rollback is refused, though a limited one is accepted further down.
  expect((await ask(five, PLAIN)).code).toBe(10);
  expect((await ask(eight, LIMITED)).code).toBe(10);
  // Here parm4 counts the free plain rollbacks of this month and parm6 all plain ones.
  expect(await ask(eight, PLAIN)).toMatchObject({ code: 0, parm1: 100105, parm4: 1, parm6: 1 });
  // The hero and two copies, at the highest grade for five stars.
  expect(copies()).toBe(before.copies + 3);
  expect(countItems(player, STAND_IN)).toBe(before.cards + 6);
  expect(heroOf(player, eight)).toMatchObject({ cardid: 100105, insqua: 5 });
  // What the former stars have unlocked stays unlocked, on the server and in the client.
  expect(bestStars(player)).toBe(8);
  player.world.run(() => player.tellEverything());
  expect((await ann.hear('3.45')).beststar).toBe(8);

  expect(await ask(seven, LIMITED)).toMatchObject({ code: 0, parm5: 1 });
  expect(countItems(player, STAND_IN)).toBe(before.cards + 6 + 5);
  expect(heroOf(player, seven)!.insqua).toBe(0);
  expect((await ask(five, LIMITED)).code).toBe(0);
  // The rollback just before has left nothing to take back.
  expect((await ask(five, LIMITED)).code).toBe(10);
  // It counts from each player's own first day, however old the server is.
  const last = risen(7);
  // The refusal comes first: it leaves the hero unchanged, so the same one can still be rolled
  // back with 29 days.
  for (const [days, code] of [
    [30, 15],
    [29, 0],
  ] as const) {
    world.run(() => Object.assign(role(player), { born: world.now - days * DAY }));
    expect((await ask(last, LIMITED)).code).toBe(code);
  }

  const guests = 100 * familyOfWeek(world.now);
  const [six, nine] = [6, 9].map(
    (stars) => world.run(() => addHero(player, guests + stars)).cardonlyid,
  );
  expect((await ask(risen(8), OF_WEEK)).code).toBe(20);
  // Both counts stay at 1 from the plain rollback above, because the week's family isn't counted.
  expect(await ask(six, OF_WEEK)).toMatchObject({
    code: 0,
    parm1: guests + 5,
    parm4: 1,
    parm6: 1,
  });
  expect((await ask(nine, OF_WEEK)).code).toBe(0);
});

test('each star of a family is rewarded once, however often the hero is rolled back', async () => {
  const server = await start();
  const ann = await enter(server, 'tester');
  const { player } = ann;
  const hero = server.world.run(() => Object.assign(addHero(player, 100110), { lev: 400 }));
  const id = hero.cardonlyid;
  const arrange = (...ids: number[]) => {
    const cardids = ids.map((cardonlyid, at) => ({ cardonlyid, postype: 4 + at }));
    const ftype = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
    return ann.codeOf('7.2', { ftype, cardids, zhenxingindex: 1 });
  };
  const rise = async () => {
    // Setting the template and tasks directly makes each round start from 100110, whatever the
    // rollback has left.
    server.world.run(() => Object.assign(heroOf(player, id)!, { cardid: 100110, task: ALL_TASKS }));
    const before = countItems(player, SUMMONS);
    expect(await arrange(id, leaderOf(player))).toBe(0);
    ann.ask('7.22', { cardonlyid: id });
    expect((await ann.hear('7.23')).thecode).toBe(0);
    // The star arrives only when the fight is settled, so the template is checked after the answer
    // to this request.
    ann.ask('7.12', { fighttype: InsMapType.IMT_JieShu });
    await ann.hear('7.13');
    expect(heroOf(player, id)!.cardid).toBe(100111);
    return countItems(player, SUMMONS) - before;
  };
  expect(await rise()).toBe(5);
  // Takes the hero out of the line-up, since heroes that fight can't be rolled back.
  expect(await arrange(leaderOf(player))).toBe(0);
  expect((await ann.resultOf('3.130', { cardonlyid: id, rollbacktype: PLAIN })).code).toBe(0);
  expect(await rise()).toBe(0);

  // In older saves, the rewards of stars that heroes have were not stored.
  server.world.run(() => {
    // Imitates an older save. The login then finds 100111 again through the stars that the hero
    // has now.
    Object.assign(rewards(player), { had: [], isComplete: false });
    server.world.features.eachSafely('login', player);
  });
  expect(rewards(player).had).toContain(100111);
});
