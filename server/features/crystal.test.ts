/*
 * Walks one player through the crystal's requests on a single server: placing and removing a hero,
 * resting places, buying places and raising the light. The steps build on each other, since each
 * starts from the places, rests and levels that the previous one left. World.run makes changes
 * outside a request, and the clock is moved by hand through switches.ahead.
 */
import { expect, test } from 'vitest';
import { REST } from '#logic/entity/crystal';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { give } from '../goods';
import { addHero, heroes, heroOf, takeHeroes } from '../player/heroes';
import { powerOf } from '../player/lineUps';
import { enter, start } from '../testClient';
import { crystal } from './crystal';

test('placed heroes share the level of the best, and lose it when they leave', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  Object.assign(role(player), { level: 60 });
  const newest = world.run(() => addHero(player, 102502)).cardonlyid;
  const ask = (code: '3.113' | '3.114' | '3.115' | '3.116' | '3.117', body: object) =>
    ann.resultOf(code, body as never);
  const { level } = role(player);
  const place = { cellIndex: 1, cardonlyid: newest };

  // The third value is the hero's level before sharing, read before shareLevel raises it.
  expect(await ask('3.114', place)).toMatchObject({ code: 19, parm1: newest, parm2: 1 });
  expect(heroOf(player, newest)!.lev).toBe(level);
  expect((await ask('3.114', { ...place, cellIndex: 2 })).code).toBe(15);
  const leader = heroes(player).all[0]!.cardonlyid;
  // The leader is refused before the place is examined. The next line needs a hero who exists and
  // does not lead, or its code would be 16 or 34 instead of 11.
  expect((await ask('3.114', { cellIndex: 2, cardonlyid: leader })).code).toBe(34);
  expect((await ask('3.114', { cellIndex: 4, cardonlyid: leader + 1 })).code).toBe(11);

  expect((await ask('3.115', { cellIndex: 1 })).code).toBe(18);
  expect(heroOf(player, newest)!.lev).toBe(1);
  expect((await ask('3.114', place)).code).toBe(12);
  // A place is free again as soon as the end of its rest is no longer later than now, so moving
  // the clock by exactly REST is enough.
  world.switches.ahead += REST;
  expect((await ask('3.114', place)).code).toBe(19);
  await ask('3.115', { cellIndex: 1 });
  const spent = spending(player);
  expect((await ask('3.116', { fromType: 1, index: 1 })).code).toBe(0);
  expect((await ask('3.114', place)).code).toBe(19);
  expect((await ask('3.113', { fromType: 1 })).code).toBe(20);
  // One sum for two payments: ending the rest and opening a place.
  expect(spent()).toBe('2_70');

  // A new hero among the best six has the level immediately.
  const best = world.run(() => addHero(player, 100108)).cardonlyid;
  expect(heroOf(player, best)!.lev).toBe(level);
  world.run(() => takeHeroes(player, [best]));

  // A hero who has become one of the best six meanwhile counts as such, and keeps the level.
  const { stars } = crystal(player);
  world.run(() => Object.assign(heroOf(player, newest)!, { cardid: 100110 }));
  expect(crystal(player).stars).toBeGreaterThan(stars);
  // Leaving first restores level 1, but shareLevel runs after the answer and finds the hero among
  // the six best, so the level rises again at once.
  expect((await ask('3.115', { cellIndex: 1 })).code).toBe(18);
  expect(heroOf(player, newest)!.lev).toBe(level);

  world.run(() => give(player, '480001_100|8_1000000'));
  const before = powerOf(player, heroes(player).all[0]!);
  const spentOnLight = spending(player);
  expect((await ask('3.117', {})).code).toBe(21);
  expect(spentOnLight()).toBe('8_31000|480001_7');
  expect(powerOf(player, heroes(player).all[0]!)).toBeGreaterThan(before);
});
