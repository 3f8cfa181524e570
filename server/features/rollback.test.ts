import { expect, test } from 'vitest';
import { familyOfWeek } from '#logic/entity/rollback';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { countItems } from '../player/bag';
import { addHero, bestStars, heroes, heroOf, leaderOf } from '../player/heroes';
import { enter, start } from '../testClient';

/** All looks of leaders. */
const LEADERS = 1900;
const [PLAIN, LIMITED, OF_WEEK] = [0, 1, 2];
const STAND_IN = 441002;

test('the free partner of a week is one who can go back, from Monday to Sunday', async () => {
  await start();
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

test('a hero who goes back brings all that his stars and grades have taken', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  Object.assign(role(player), { level: 60 });
  const risen = (stars: number) =>
    world.run(() => Object.assign(addHero(player, 100100 + stars), { insqua: 6 })).cardonlyid;
  const ask = (cardonlyid: number, rollbacktype: number) =>
    ann.resultOf('3.130', { cardonlyid, rollbacktype });
  const [eight, seven, five] = [risen(8), risen(7), risen(5)] as [number, number, number];
  const copies = () => heroes(player).all.filter(({ cardid }) => cardid === 100105).length;
  const before = { copies: copies(), cards: countItems(player, STAND_IN) };

  expect((await ask(leaderOf(player), PLAIN)).code).toBe(20);
  expect((await ask(five, PLAIN)).code).toBe(10);
  expect((await ask(eight, LIMITED)).code).toBe(10);
  expect(await ask(eight, PLAIN)).toMatchObject({ code: 0, parm1: 100105, parm4: 1, parm6: 1 });
  // Himself and two copies; the grade that five stars can have stays.
  expect(copies()).toBe(before.copies + 3);
  expect(countItems(player, STAND_IN)).toBe(before.cards + 6);
  expect(heroOf(player, eight)).toMatchObject({ cardid: 100105, insqua: 5 });
  // What his stars have opened stays open, here and in the game.
  expect(bestStars(player)).toBe(8);
  player.world.run(() => player.tellEverything());
  expect((await ann.hear('3.45')).beststar).toBe(8);

  expect(await ask(seven, LIMITED)).toMatchObject({ code: 0, parm5: 1 });
  expect(countItems(player, STAND_IN)).toBe(before.cards + 6 + 5);
  expect(heroOf(player, seven)!.insqua).toBe(0);
  expect((await ask(five, LIMITED)).code).toBe(0);
  expect((await ask(five, LIMITED)).code).toBe(10);

  const guests = 100 * familyOfWeek(world.now);
  const [six, nine] = [6, 9].map(
    (stars) => world.run(() => addHero(player, guests + stars)).cardonlyid,
  );
  expect((await ask(risen(8), OF_WEEK)).code).toBe(20);
  expect(await ask(six, OF_WEEK)).toMatchObject({
    code: 0,
    parm1: guests + 5,
    parm4: 1,
    parm6: 1,
  });
  expect((await ask(nine, OF_WEEK)).code).toBe(0);
});
