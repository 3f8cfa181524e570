/*
 * Follows the exchange for yin and yang heroes before the event, on its last day and after its
 * end. It is one long test because each phase goes on with the heroes, the dew and the offer that
 * the phase before has left.
 */
import { expect, test } from 'vitest';
import { ActPanelType as Kind } from '#enmu/hddef';
import { GetLB } from '#logic/tables/CmnTable';
import { countOf, give, take } from '../goods';
import { addHero, heroes, heroOf, leaderOf } from '../player/heroes';
import { letterBox } from '../player/mail';
import { server as opening } from '../player/role';
import { enter, start } from '../testClient';
import { runOfKind } from './activities/timetable';

const DEW = 701015;
const DAY = 86_400;

test('heroes change to yin or yang during the event, and an undecided exchange is refunded at its end', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const exchange = async (cardonlyid: number, more: object = {}) => {
    ann.ask('28.81', { cardonlyid, ...more });
    return ann.hear('28.82');
  };
  const [first, second, yin] = world.run(() => {
    take(player, [[DEW, countOf(player, DEW)]], 0);
    // Enough for two exchanges at 40 each: one is saved, and the other is left undecided.
    give(player, [[DEW, 80]]);
    return [100205, 100605, 101105].map((id) => addHero(player, id).cardonlyid);
  }) as [number, number, number];
  expect((await exchange(first)).thecode).toBe(12);

  // The event's last day.
  world.run(() => {
    // Makes the server 20 days older instead of moving the clock, which puts the event on its
    // seventh day.
    opening(world).opened -= 20 * DAY;
  });
  expect(runOfKind(world, Kind.YinYang)!.day).toBe(7);
  // Neither the leader nor a hero who is already yin can be exchanged. Both refusals leave the 80
  // dew untouched.
  expect((await exchange(leaderOf(player))).thecode).toBe(2);
  expect((await exchange(yin)).thecode).toBe(2);

  const { newcard } = await exchange(first);
  const [old, next] = [100205, newcard!.cardid].map((id) => GetLB('cards_cp').getDetail(id)!);
  expect([4, 5]).toContain(next!.camp);
  expect(next).toMatchObject({ star: old!.star, starUp: old!.starUp, rare: old!.rare });
  // The hero can't be exchanged at the altar at the same time.
  ann.ask('3.102', { cardonlyid: first });
  expect((await ann.hear('3.103')).thecode).toBeGreaterThan(0);
  expect(await exchange(first, { issave: true })).toMatchObject({ cardonlyiddel: first });
  expect(heroOf(player, first)).toBeUndefined();
  expect(heroes(player).all.at(-1)!.cardid).toBe(newcard!.cardid);

  expect((await exchange(second)).thecode).toBe(0);
  expect(countOf(player, DEW)).toBe(0);
  ann.inbox = [];
  // Moves the clock past the event's end. The tick then closes the open offer without a request
  // from the player.
  world.switches.ahead += DAY;
  world.tick();
  expect(await ann.hear('28.83')).toMatchObject({ newcard: null, srccardonlyid: 0 });
  expect(world.features.dutiesOf(player, second)).toEqual([]);
  expect(heroOf(player, second)).toBeDefined();
  // Only the undecided exchange is paid back; the saved one has used its 40 dew.
  expect(letterBox(player).all.at(-1)!.stItems).toEqual([{ dwItemId: DEW, dwItemNum: 40 }]);
  expect((await exchange(second, { issave: true })).thecode).toBe(12);
});
