/*
 * Lets a newcomer live through fifteen days, reading the mailbox each day, and then collects
 * everything to count the orders.
 */
import { expect, test } from 'vitest';
import { DAY } from '#utils/seconds';
import { countItems } from '../player/bag';
import { enter, start } from '../testClient';

const ORDER = 207012;

test('a newcomer finds orders for summons in a letter, once a day for two weeks', async () => {
  const server = await start({ switches: { gifts: false } });
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const before = countItems(player, ORDER);
  // The fifteenth day shows that no further letter comes after the fourteenth.
  for (let day = 1; day <= 15; day++) {
    ann.ask('8.1');
    // One has welcomed her.
    expect((await ann.hear('8.2')).mails).toHaveLength(1 + Math.min(day, 14));
    world.switches.ahead += DAY;
    world.tick();
  }
  // Mail id 0 collects from all letters at once.
  ann.ask('8.5', { dwMailID: 0 });
  await ann.hear('8.24');
  // The first seven letters hold 30 orders together, the other seven 10 each.
  expect(countItems(player, ORDER) - before).toBe(100);
});
