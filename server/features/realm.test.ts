/*
 * Plays one player through the realm's requests and compares the result codes, from the closed
 * feature to a page being worn and taken off again. The steps build on each other: points spent
 * early decide which later requests are refused, so their order matters.
 */
import { expect, test } from 'vitest';
import { strengthOf } from '#logic/entity/heroStrength';
import { role } from '../core/accounts';
import { give } from '../goods';
import { heroes } from '../player/heroes';
import { enter, start } from '../testClient';

/** Two talents of the first tier, and the first one of the second. */
const [LIFE, ATTACK, CRITICAL] = [101, 102, 201];

/** Testers start at level 15. */
test('levels bring points to every page, and a tier requires points spent on those below', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const [hero] = heroes(player).all;
  const ask = async (opttype: number, parm1 = 0, nPage = 1, parm2 = 0) => {
    ann.ask('2.174', { opttype, onlyId: hero.cardonlyid, nPage, parm1, parm2 });
    return (await ann.hear('2.175')).errorcode;
  };
  const attack = () =>
    strengthOf(world.features.grown(player, heroes(player).all[0]!)).find(({ type }) => type === 2)!
      .value;
  const times = async (count: number, talent: number) => {
    for (let at = 0; at < count; at++) expect(await ask(3, talent)).toBe(17);
  };

  // At level 15 the realm is closed (1). At 42 it is open but pills are missing (2), and with 500
  // of them it rises (16).
  expect(await ask(1)).toBe(1);
  world.run(() => {
    role(player).level = 42;
  });
  expect(await ask(1)).toBe(2);
  world.run(() => give(player, '480002_500'));
  expect(await ask(1)).toBe(16);

  const before = attack();
  await times(5, LIFE);
  expect([await ask(3, LIFE), await ask(3, CRITICAL)]).toEqual([11, 8]);
  await times(3, ATTACK);
  // Talents have no effect until a hero wears the page, so attack is still the same.
  expect(attack()).toBe(before);
  for (const talent of [CRITICAL, CRITICAL + 1]) await times(3, talent);
  await times(2, CRITICAL + 2);
  // No points are left on this page, and all of them on the next; the second tier needs the first.
  expect([await ask(3, ATTACK), await ask(4, ATTACK), await ask(3, ATTACK, 2)]).toEqual([7, 8, 17]);

  expect([await ask(6, 0, 9), await ask(6)]).toEqual([4, 0]);
  const worn = attack();
  expect(worn).toBeGreaterThan(before + 100);
  // Slot 1 has a skill to choose, and slot 5 is refused. Resetting the page then empties it, so no
  // talent is left to lower.
  expect([await ask(5, 1, 1, 1), await ask(5, 5, 1, 1), await ask(2), await ask(4, LIFE)]).toEqual([
    19, 15, 0, 9,
  ]);
  expect([await ask(6, 0, 0), attack()]).toEqual([0, before]);
});
