/*
 * Follows two payments through repeated logins, comparing the payment ids announced each time. An
 * id disappears only after its confirmation has aged enough.
 */
import { expect, test } from 'vitest';
import { reward } from '../goods';
import { enter, start } from '../testClient';
import { asPaidFor } from './paidGoods';

test('paid goods are shown at each login until a page has had time to display them', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const { player } = await enter(server, 'Ann');
  const pay = () => server.world.run(() => asPaidFor(player, () => reward(player, '701002_1')));
  const comeIn = async () => {
    const ann = await enter(server, 'Ann');
    const told = ann.atLogin.flatMap(({ code, body }) => (code === '28.43' ? [body] : []));
    return { ann, numbers: told.map((body) => (body as { payment: number }).payment) };
  };
  pay();
  pay();
  const { numbers } = await comeIn();
  // Identical goods still get separate ids, so each payment is confirmed by itself.
  expect(new Set(numbers).size).toBe(2);
  const { ann, numbers: again } = await comeIn();
  expect(again).toEqual(numbers);
  ann.ask('6.55', { onlyid: numbers[0]! });
  // Any later answer shows that the confirmation was processed.
  ann.ask('10.28');
  await ann.hear('10.29');
  // Confirmed less than 10 seconds ago, the first payment is still repeated.
  expect((await comeIn()).numbers).toEqual(numbers);
  server.world.switches.ahead += 10;
  // The second was never confirmed, so no time limit applies to it.
  expect((await comeIn()).numbers).toEqual([numbers[1]]);
});
