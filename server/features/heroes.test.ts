/*
 * Checks hero storage, giving heroes away and saving line-ups through a test client that sends
 * numbered requests and waits for numbered answers. Each test starts its own server, and two of
 * them replace table rows so that prices and formations are known. Steps within a test build on
 * each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { Refusal } from '../feature';
import { enter, start } from '../testClient';
import { setRows } from '../testRows';
import { takeHeroes } from './heroes';

test('room for heroes is bought as long as the table offers some and the player can pay', async () => {
  const server = await start();
  setRows('buyherobag_cp', 'id,cost,grid', '1,60000,5', '2,60000,5');
  const ann = await enter(server, 'Ann');
  ann.ask('3.36');
  // The balance falls from 100000 to 40000, so the second purchase is refused for lack of money
  // although the table still has a row.
  expect(await ann.hear('2.2')).toMatchObject({ type: 5, changed: -60000, finalValue: 40000 });
  expect(await ann.hear('3.37')).toEqual({ thecode: 0, finalherobagsize: 105, finalbuytime: 1 });
  ann.ask('3.36');
  expect(await ann.hear('3.37')).toEqual({ thecode: 1, finalherobagsize: 105, finalbuytime: 1 });
});

test('heroes who are needed somewhere are not given away', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  ann.ask('3.122', { param1: 9 });
  await ann.hear('2.6');
  const { world } = server;
  const take = (...ids: number[]) => world.run(() => takeHeroes(world.online[0]!, ids, 5));
  // Hero 20 is in each refused call as well, so the successful call below also shows that a
  // refusal gives nobody away.
  for (const id of [1, 9, 99]) expect(() => take(20, id)).toThrow(Refusal);
  take(20, 21);
  expect(await ann.hear('3.21')).toEqual({ cardonlyid: [20, 21] });
});

test('line-ups keep the rules', async () => {
  const server = await start();
  setRows('zhenxing_cp', '序号,阵型目标', '1,4|1|3|5|7');
  const ann = await enter(server, 'Ann');
  const first = ann.told('7.1').teams[0]!.infos;
  expect(first.map(({ cardonlyid, postype }) => [cardonlyid, postype])).toEqual([
    [1, 4],
    [2, 1],
    [3, 3],
    [4, 5],
    [5, 7],
  ]);

  // Fields in `more` come last and therefore override the defaults, such as the formation index.
  const save = async (heroes: number[][], more = {}) => {
    const cardids = heroes.map(([cardonlyid, postype]) => ({ cardonlyid, postype }));
    ann.ask('7.2', { cardids, zhenxingindex: 1, ...more });
    const { maincmd, subcmd, code } = await ann.hear('2.6');
    expect([maincmd, subcmd]).toEqual([7, 3]);
    return code;
  };
  expect(await save([[1, 4]], { ftype: 15 })).toBe(1);
  expect(await save([])).toBe(2);
  expect(
    await save([
      [1, 4],
      [1, 1],
    ]),
  ).toBe(4);
  expect(
    await save([
      [1, 4],
      [99, 1],
    ]),
  ).toBe(5);
  expect(
    await save([
      [1, 4],
      [2, 4],
    ]),
  ).toBe(8);
  // Place 0 is not among the formation's places 4, 1, 3, 5 and 7.
  expect(
    await save([
      [1, 4],
      [2, 0],
    ]),
  ).toBe(8);
  expect(await save([[1, 4]], { zhenxingindex: 2 })).toBe(17);
  expect(await save([[2, 4]])).toBe(24);
  expect(
    await save(
      [
        [1, 4],
        [9, 1],
      ],
      { ftype: 2 },
    ),
  ).toBe(0);

  // Hero 9 may leave the line-up saved above, which keeps hero 1. Taking out hero 1 is then
  // refused, so the two codes below are 0 and 1.
  ann.ask('7.8', { cardonlyid: 9 });
  expect((await ann.hear('7.1')).teams[2]!.infos).toHaveLength(1);
  ann.ask('7.8', { cardonlyid: 1 });
  expect(await ann.hear('2.6')).toMatchObject({ code: 0 });
  expect(await ann.hear('2.6')).toMatchObject({ code: 1 });
});
