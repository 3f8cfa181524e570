/*
 * Plays summons through a test client that sends requests to a started server, then compares the
 * replies with the player's heroes, bag and counters. Each test begins with `play`, which prepares
 * the player and returns a shortcut for premium summons. States that would take long to reach by
 * requests are written directly inside `server.world.run`.
 */
import { expect, test } from 'vitest';
import { COUNTERS } from '#logic/entity/eventSummons';
import { POINTS } from '#logic/entity/summons';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { countOf, give } from '../goods';
import { bag } from '../player/bag';
import { addHero, freePlaces, heroes } from '../player/heroes';
import { enter, passDays, start } from '../testClient';
import { summons } from './summons';

/**
 * Pays for premium summons, one for each. The 41 from `play` cover the first test exactly: 1 + 4 ×
 * 10, after a free one.
 */
const ORDER = 207012;
const PREMIUM = 3;
/**
 * Items that don't stand for a hero add nothing, because `flatMap` drops their empty lists.
 */
const starsOf = (items: readonly (number | string)[]) =>
  items.flatMap((id) => {
    const { cardID } = CmnTable.GetItemLB(Number(id))!;
    return cardID ? GetLB('cards_cp').getDetail(cardID)!.star : [];
  });

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  server.world.run(() => {
    heroes(player).purchases = 40;
    role(player).level = 10;
    give(player, [[ORDER, 41]]);
  });
  // `more` is spread last so that it can replace the type, as the summons for points does.
  const summon = (counttype: number, more: object = {}) =>
    ann.resultOf('3.62', { choukatype: PREMIUM, counttype, ...more });
  return { server, ann, player, summon };
}

test('one summon a day is free, and one of the best heroes comes with the thirtieth at the latest', async () => {
  const { player, summon } = await play();
  const orders = countOf(player, ORDER);
  expect(starsOf((await summon(0)).erritems)).toEqual([4]);
  expect(countOf(player, ORDER)).toBe(orders);
  await summon(0);
  expect(countOf(player, ORDER)).toBe(orders - 1);

  // These ten are fixed and leave `sinceBest` alone, so it's the thirty drawn after them that must
  // bring a best hero.
  expect(starsOf((await summon(1)).erritems)).toHaveLength(10);
  const later = [await summon(1), await summon(1), await summon(1)];
  expect(later.flatMap(({ erritems }) => starsOf(erritems))).toContain(5);
  expect(countOf(player, ORDER)).toBe(orders - 41);
});

test('common heroes are sacrificed on request, and fifty summons bring a gift', async () => {
  const { ann, player, summon } = await play();
  const before = heroes(player).all.length;
  // Counted before the draw, because a refund can add to stacks that are already in the bag.
  const had = new Map(bag(player).items.map(({ dwBaseID, dwCount }) => [dwBaseID, dwCount]));
  const { erritems, deleteitems, parm3 } = await summon(2, { autosacrifice: true });
  expect(parm3).toBe(2);
  expect(starsOf(erritems).every((stars) => stars > 3)).toBe(true);
  expect(heroes(player).all).toHaveLength(before + starsOf(erritems).length);
  expect(deleteitems).toHaveLength(erritems.length);
  // The player also gets the refund for sacrificed heroes.
  const left = erritems.map(Number).filter((id) => !starsOf([id]).length);
  expect(left).not.toEqual([]);
  for (const id of left) expect(countOf(player, id)).toBeGreaterThan(had.get(id) ?? 0);

  const claim = async () => {
    const { code, parm1 } = await ann.resultOf('28.172');
    return [code, parm1];
  };
  // A hundred summons pay for two gifts at 50 each. The third claim is refused and takes nothing.
  expect([await claim(), await claim(), await claim()]).toEqual([
    [0, 50],
    [0, 0],
    [3, 0],
  ]);
  expect(countOf(player, 490014)).toBe(2);

  // Summons for points count, too.
  expect((await summon(0, { choukatype: POINTS })).code).toBe(0);
  expect(timesDone(player, Deed.SUMMON)).toBe(101);
});

test('nothing is drawn without room for all, unless common heroes are sacrificed: then the others wait in the bag', async () => {
  const { server, player, summon } = await play();
  server.world.run(() => {
    while (freePlaces(player) > 1) addHero(player, 100105);
  });
  const [orders, had] = [countOf(player, ORDER), heroes(player).all.length];
  expect(await summon(1)).toMatchObject({ code: 12, parm1: PREMIUM });
  // Room is checked before payment, so the refusal costs no orders.
  expect(countOf(player, ORDER)).toBe(orders);

  const { code, erritems } = await summon(2, { autosacrifice: true });
  const staying = erritems.map(Number).filter((id) => starsOf([id]).length);
  const contracts = bag(player).items.filter(({ dwBaseID }) => starsOf([dwBaseID]).length);
  expect([code, heroes(player).all.length]).toEqual([0, had + 1]);
  // One hero takes the last place and the others wait as contracts. These can stack, hence the sum
  // of counts: with 12 staying, 11 wait.
  expect(contracts.reduce((sum, { dwCount }) => sum + dwCount, 0)).toBe(staying.length - 1);
});

test('summons since the last hero of an event carry over to the next event', async () => {
  const { server, player } = await play();
  const ofEvent = () => summons(player).events[COUNTERS.NEW_HERO];
  const comes = () => {
    do passDays(server, 1);
    while (!ofEvent()?.began);
  };
  comes();
  server.world.run(() => {
    ofEvent()!.sinceHero = 70;
  });
  // The running event must end first, or `comes` would stop within the same one and prove nothing.
  while (ofEvent()!.began) passDays(server, 1);
  comes();
  expect(ofEvent()).toMatchObject({ sinceHero: 70 });
});
