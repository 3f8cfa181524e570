/*
 * Starts a server with one searching player and three others of very different strength, who all
 * own the wanted piece, and checks whom the search offers.
 */
import { expect, test } from 'vitest';
import { RaidAsk } from '#logic/entity/raids';
import { give } from '../../goods';
import { heroes } from '../../player/heroes';
import { enter, fetchFrom, type Server, start } from '../../testClient';

const PIECE = 206301;

async function enterWith(server: Server, account: string, heroLevel: number) {
  const client = await enter(server, account);
  await fetchFrom(server, '/test/gifts', { account, level: 60, day: 8 });
  server.world.run(() => {
    for (const hero of heroes(client.player).all) hero.lev = heroLevel;
  });
  return client;
}

test('only people of similar strength are offered as targets', async () => {
  const server = await start();
  const ann = await enterWith(server, 'Ann', 200);
  for (const [name, level] of [
    ['Weak', 1],
    ['Equal', 210],
    ['Strong', 600],
  ] as const) {
    const { player } = await enterWith(server, name, level);
    server.world.run(() => give(player, [[PIECE, 1]]));
  }
  ann.ask('31.42', { opttype: RaidAsk.find, param1: PIECE });
  const { targetinfos } = await ann.hear('31.47');
  // Bots are listed with a `robotid` and dropped here, which leaves the people.
  const names = targetinfos.flatMap(({ robotid, name }) => (robotid ? [] : name));
  // Only one owner is close enough in strength, so a resident fills the second place. The next
  // check ignores that resident, whose name isn't known in advance.
  expect(names).toHaveLength(2);
  expect(names.filter((name) => ['s1.Weak', 's1.Equal', 's1.Strong'].includes(name))).toEqual([
    's1.Equal',
  ]);
});
