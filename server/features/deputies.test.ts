/*
 * Checks deputies through requests to a started server, and the power bonus by calling the logic
 * directly. The first test follows one deputy from refused appointments through service to
 * release, and compares the owner's attack before, during and after. Its steps build on each
 * other, so their order matters.
 */
import { expect, test } from 'vitest';
import { deputyGives } from '#logic/entity/deputies';
import { strengthOf } from '#logic/entity/heroStrength';
import { addHero, heroOf } from '../player/heroes';
import { enter, start } from '../testClient';

/** Heroes of one camp: an owner, a deputy, and one with as many stars as the owner. */
const [OWNER, DEPUTY, EQUAL] = [100508, 100505, 100508];

test('deputies strengthen a hero with more stars, and are reserved until they are released', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const add = (template: number) => world.run(() => addHero(player, template));
  const [owner, deputy, equal] = [add(OWNER), add(DEPUTY), add(EQUAL)];
  // Calculates the strength anew on each call, so the same function serves for all comparisons.
  const attack = () =>
    strengthOf(world.features.grown(player, heroOf(player, owner.cardonlyid)!)).find(
      ({ type }) => type === 2,
    )!.value;
  const appoint = async (targetonlyid: number, gridindex: number) => {
    ann.ask('2.89', { srconlyid: owner.cardonlyid, targetonlyid, gridindex });
    return (await ann.hear('2.90')).thecode;
  };
  const alone = attack();

  // Both heroes come from the same template, so their stars are equal, and a deputy must have
  // fewer.
  expect(await appoint(equal.cardonlyid, 0)).toBe(6);
  // Place 1 exists but doesn't want this hero, which gives 4. Place 3 is beyond the owner's
  // places, which gives 3.
  expect([await appoint(deputy.cardonlyid, 1), await appoint(deputy.cardonlyid, 3)]).toEqual([
    4, 3,
  ]);
  expect(await appoint(deputy.cardonlyid, 0)).toBe(0);
  expect(attack()).toBeGreaterThan(alone);
  expect(world.features.dutiesOf(player, deputy.cardonlyid)).toEqual(['serves']);
  ann.ask('7.2', { cardids: [{ cardonlyid: deputy.cardonlyid, postype: 1 }], zhenxingindex: 1 });
  expect((await ann.hear('2.6')).code, "deputies can't fight").toBe(3);

  ann.ask('2.91', { cardonlyid: owner.cardonlyid, gridindex: 0 });
  expect((await ann.hear('2.92')).thecode).toBe(0);
  // Exact equality shows that the release leaves no part of the bonus behind.
  expect([attack(), world.features.dutiesOf(player, deputy.cardonlyid)]).toEqual([alone, []]);
});

test("a deputy above the highest power bracket gives that bracket's bonus", () => {
  const given = (power: number) =>
    deputyGives(1005, { sign: 1005, star: 5, power, place: 0 }).byPower[1]!.value;
  // The second comparison is needed because the first would also hold if power had no effect at
  // all.
  expect(given(10_000_000)).toBe(given(149_000));
  expect(given(10_000_000)).toBeGreaterThan(given(1000));
});
