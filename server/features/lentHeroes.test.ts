/*
 * Follows one loan from the choice of an own hero to the end of the lent one's time, using a
 * started server and a client. Requests go through the client, while line-ups and loans are read
 * straight from the player's state. The steps build on each other: the line-up, the chosen hero
 * and the pause left by one are the starting point of the next, so they can't be reordered.
 */
import { expect, test } from 'vitest';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { addHero, familyOf, heroOf, leaderOf } from '../player/heroes';
import { lentBy, lentHeroes } from '../player/lentHeroes';
import { idsInLineUp, placedIn, placesOf } from '../player/lineUps';
import { server as opening } from '../player/role';
import { teamOf } from '../player/team';
import { enter, start } from '../testClient';

const EVENT = 3431;
const OTHER = 100605;
const RISING = 3;
const Asks = { bind: 0, turn: 1, choose: 2 };

test('a lent hero takes the places of an own one, and returns them when its time is up', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const leader = leaderOf(player);
  // Always sends both ids. `choose` needs just the own hero, so `lent` stays 0 there.
  const ask = async (opttype: number, own: number, lent = 0, iswork = false) => {
    const [bindcardonlyid, tryusecardonlyid] = [own, lent];
    ann.ask('3.195', { opttype, bindcardonlyid, tryusecardonlyid, iswork });
    return (await ann.hear('3.195')).retcode;
  };
  const claim = async () => {
    ann.ask('28.12', { mainid: EVENT, subid: 1, num: 1 });
    return (await ann.hear('28.12')).code;
  };
  // Puts the heroes on the places of formation 1 in the given order, so the index in `ids` decides
  // the position.
  const save = (ids: readonly number[], ftype = 0) => {
    const places = placesOf(player, 1);
    const cardids = ids.map((cardonlyid, at) => ({ cardonlyid, postype: places[at]! }));
    return ann.codeOf('7.2', { ftype, cardids, zhenxingindex: 1 });
  };
  // Level 60 allows trials up to level 80, which is why the one at 78 is expected below. `same`
  // belongs to the family of the lent hero, 1013.
  const [own, another, same] = world.run(() => {
    role(player).level = 60;
    opening(world).opened -= 8 * DAY;
    return [OTHER, 100205, 101305].map((id) => addHero(player, id).cardonlyid);
  }) as [number, number, number];

  expect(await save([leader, own])).toBe(0);
  // The leader is ruled out by his duty, the other hero by being of the same family as the lent
  // one.
  expect([await ask(Asks.choose, leader), await ask(Asks.choose, same)]).toEqual([5, 5]);
  // A refused choice also clears the previous one.
  expect([await ask(Asks.choose, own), await ask(Asks.choose, 999)]).toEqual([0, 2]);
  expect(await claim()).not.toBe(0);
  expect(await ask(Asks.choose, own)).toBe(0);
  expect(await claim()).toBe(0);
  // The first claim used up the choice, so another one has nobody to replace.
  expect(await claim()).not.toBe(0);
  const [lent] = lentHeroes(player).all;
  const { id, trial } = lent!;
  // He comes with what strong heroes have at the player's level.
  expect(GetLB('shiyong_cp').getDetail(trial)).toMatchObject({ cardId: 101310, sycLv: 78 });
  expect([idsInLineUp(player, 0), idsInLineUp(player, RISING)]).toEqual([[leader, id], []]);
  expect(world.features.dutiesOf(player, own)).toEqual(['hasStandIn']);

  expect(await save([leader, id, own])).toBe(3);
  expect(await save([leader, id, another])).toBe(0);
  expect(placedIn(player, 0).map(({ hero }) => familyOf(hero))).toContain(1013);
  expect(teamOf(player, 0).fighters[1]!.level).toBe(78);
  expect(await ask(Asks.bind, another, id)).toBe(0);
  // Binding first gives `own` its place back, then puts the lent hero where `another` stood:
  // [leader, id, another] becomes [leader, own, another], then [leader, own, id].
  expect(idsInLineUp(player, 0)).toEqual([leader, own, id]);
  expect(await ask(Asks.bind, another, id)).toBe(3);
  // Lent heroes can't be used for anything else.
  expect(heroOf(player, id)).toBeUndefined();

  expect(await ask(Asks.turn, another, id, false)).toBe(0);
  expect(idsInLineUp(player, 0)).toEqual([leader, own, another]);
  // While paused, the lent hero can't be put in a line-up.
  expect(await save([leader, id])).toBe(23);
  expect(await ask(Asks.turn, another, id, true)).toBe(0);
  expect(idsInLineUp(player, 0)).toEqual([leader, own, id]);

  // Emptied so that the messages heard below are those caused by the expiry.
  ann.inbox = [];
  world.switches.ahead += 3 * DAY;
  // The own hero is back in the line-up even before the tick that removes the lent one.
  expect(placedIn(player, 0).map(({ hero }) => hero.cardonlyid)).toEqual([leader, own, another]);
  world.tick();
  expect((await ann.hear('26.5')).szBuf).toContain('位置还给了');
  expect(await ann.hear('3.194')).toMatchObject({ updatecards: [] });
  expect([idsInLineUp(player, 0), lentBy(player, id)]).toEqual([[leader, own, another], undefined]);
  // The code differs from the 23 of a paused hero, as this one no longer exists.
  expect(await save([leader, id])).toBe(5);
});
