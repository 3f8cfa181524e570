/*
 * Checks that room for heroes is sold only at its price, and that giving up heroes refuses
 * unsuitable ids without losing any.
 */
import { expect, test } from 'vitest';
import { loadTable } from '../../tests/loadTable';
import { Refusal } from '../feature';
import { takeMaterial } from '../material';
import { enter, start } from '../testClient';

test('room for heroes can be bought while the table has offers and the player can pay', async () => {
  const server = await start();
  loadTable('buyherobag_cp', 'id,cost,grid', '1,60000,5', '2,60000,5');
  const ann = await enter(server, 'Ann');
  ann.ask('3.36');
  // The player starts with 100000, so 40000 remain. The second offer costs 60000 again and is
  // refused with code 1, although the table still has it.
  expect(await ann.hear('2.2')).toMatchObject({ type: 5, changed: -60000, finalValue: 40000 });
  expect(await ann.hear('3.37')).toEqual({ thecode: 0, finalherobagsize: 105, finalbuytime: 1 });
  ann.ask('3.36');
  expect(await ann.hear('3.37')).toEqual({ thecode: 1, finalherobagsize: 105, finalbuytime: 1 });
});

test("heroes that are needed or listed twice can't be given up", async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  ann.ask('3.122', { param1: 9 });
  await ann.hear('2.6');
  const { world } = server;
  const take = (...ids: number[]) =>
    world.run(() => takeMaterial(world.online[0]!, ids, { missing: 5, inUse: 5 }));
  for (const id of [1, 9, 99, 20]) expect(() => take(20, id)).toThrow(Refusal);
  // Succeeds only if the refused attempts above, which all listed 20 first, left that hero in
  // place.
  take(20, 21);
  expect(await ann.hear('3.21')).toEqual({ cardonlyid: [20, 21] });
});
