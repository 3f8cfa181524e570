/*
 * Follows one hero through locking and sharing, with a second client online to see him in the
 * chat. The list of locks arrives in a message of its own, apart from the result code.
 */
import { expect, test } from 'vitest';
import { enter, start, type TestClient } from '../testClient';

const [LOCK, UNLOCK, SHARE] = [0, 1, 2];
const WORLD = 7;
const GUILD = 5;

test('heroes are locked once, and shared with everyone online', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  const ask = (client: TestClient, opttype: number, param1: number, param2 = 0) =>
    client.codeOf('3.122', { opttype, param1, param2 });

  expect(await ask(ann, LOCK, 99)).toBe(1);
  expect(await ask(ann, UNLOCK, 3)).toBe(3);
  ann.ask('3.122', { opttype: LOCK, param1: 3 });
  expect(await ann.hear('3.123')).toMatchObject({ alllockedcards: [3] });
  expect((await ann.hear('2.6')).code).toBe(0);
  expect(await ask(ann, LOCK, 3)).toBe(2);

  expect(await ask(ann, SHARE, 3, GUILD)).toBe(6);
  expect(await ask(ann, SHARE, 3, WORLD)).toBe(0);
  const shown = { btChatType: WORLD, szName: 's1.Ann', sharecardinfo: { cardonlyid: 3 } };
  expect(await bob.hear('2.9')).toMatchObject(shown);
  // Another hero, but the same channel: the wait belongs to the player, not to the hero shared.
  expect(await ask(ann, SHARE, 4, WORLD)).toBe(5);
});
