/*
 * Plays one player's divinations through requests "3.65" and their answers "3.66". Chance decides
 * which lamp is lit, so the test accepts either outcome of a draw and fixes only what doesn't
 * depend on it: payment, places and result codes.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { countOf, give, take } from '../goods';
import { enter, start } from '../testClient';
import { fates } from './fateBag';

test('the first fate of a day is free, ten can wait to be collected, and luck has a daily limit', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const ask = async (opttype: number, more = {}) => {
    ann.ask('3.65', { opttype, ...more });
    return ann.hear('3.66');
  };
  // Without any insight, only the free fate can succeed, and the second draw must fail with 4.
  server.world.run(() => {
    role(player).level = 40;
    take(player, [[Resource.INSIGHT, countOf(player, Resource.INSIGHT)]], 0);
  });
  const held = fates(player).bag.length;
  const free = await ask(0);
  // 0 means that the next lamp was lit, 1 that the first one burns again. Both are successful
  // draws.
  expect(free.errcode).toBeLessThan(2);
  expect((await ask(0)).errcode).toBe(4);

  server.world.run(() =>
    give(player, [
      [Resource.INSIGHT, 50_000],
      [2, 1000],
    ]),
  );
  // Nine more fill the ten places, so the next is refused with 3.
  for (let i = 1; i < 10; i++) expect((await ask(0)).errcode).toBeLessThan(2);
  expect((await ask(0)).errcode).toBe(3);
  const all = Array.from({ length: 10 }, (_, at) => at);
  expect((await ask(3, { itempos: [0] })).errcode).toBe(10);
  // Place 0 was just sold, so asking for all ten yields nine.
  expect(await ask(2, { itempos: all })).toMatchObject({ errcode: 9, items: { length: 9 } });
  expect(fates(player).bag).toHaveLength(held + 9);

  // The last lamp may be burning by chance, and then luck could light no other.
  while ((await ask(0)).errcode === 0);
  const spent = spending(player);
  // The second request fails because lamp 5 already burns, so only the first is paid.
  const lucky = [await ask(1, { param: 5 }), await ask(1, { param: 5 })];
  expect(lucky.map(({ errcode }) => errcode)).toEqual([2, 5]);
  expect(spent()).toBe('2_80');
});
