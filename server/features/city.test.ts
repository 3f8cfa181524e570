/*
 * Drives clients against a started server to check that a road chest can be taken once, and that
 * online players come before residents among the people in the city.
 */
import { expect, test } from 'vitest';
import { QueryType } from '#enmu/cmn/QueryType';
import { enter, start } from '../testClient';

const TAKE = QueryType.QT_FunBox_CityGot;

test('each chest on the road can be taken once, and a request gets all its chests or none', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const [first, second] = ann.told('3.188').citybox;
  const take = async (...items: { itemid: number; itemcount: number }[]) => {
    ann.ask('2.7', { thequerytype: TAKE, items });
    const { maincmd, subcmd, code, items: taken } = await ann.hear('2.6');
    return [`${maincmd}.${subcmd}`, code, taken.length];
  };
  // In these requests itemcount carries the place on the road, starting at 1, not an amount.
  const [one, two] = [first, second].map(({ itemid }, at) => ({ itemid, itemcount: at + 1 }));
  expect(await take(one)).toEqual(['3.141', 0, 1]);
  expect(await take(one, two)).toEqual(['3.141', 1, 0]);
  // The first pair already fails, as this item is never laid out on the road.
  expect(await take({ itemid: 400011, itemcount: 2 }, { itemid: 0, itemcount: 1 })).toEqual([
    '3.141',
    1,
    0,
  ]);
  // The refused requests have left the second chest in its place.
  expect(await take(two)).toEqual(['3.141', 0, 1]);
});

test('players see each other in the city', async () => {
  const server = await start();
  await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  const { info } = bob.told('2.178');
  // Bob doesn't see himself; residents fill the four places after Ann.
  expect([info.length, info[0]!.name]).toEqual([5, 's1.Ann']);
});
