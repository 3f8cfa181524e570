/*
 * Sends remould requests through a test client to a started server and checks the result codes,
 * the goods spent, the counted deed and which hero gains attributes. The goods given at the start
 * have to last until part 2 is at its highest level.
 */
import { expect, test } from 'vitest';
import { levelsOf } from '#logic/entity/remould';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { give } from '../goods';
import { heroes } from '../player/heroes';
import { enter, start } from '../testClient';
import { feature } from './remould';

test('only the leader gains by remoulded parts, each with its own prices and highest level', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const remould = (parm1: number) => ann.codeOf('2.7', { thequerytype: 6, parm1 });
  world.run(() => {
    role(player).level = 40;
    give(player, '480035_9000|8_100000000|1_300000000');
  });

  const spent = spending(player);
  expect([await remould(7), await remould(2)]).toEqual([1, 0]);
  expect(spent()).toBe('8_4000|480035_3');
  expect(timesDone(player, Deed.GROWTH, 'day')).toBe(1);
  const [leader, other] = heroes(player).all;
  expect(feature.grown!(player, leader).gains![0]!.value).toBeGreaterThan(0);
  expect(feature.grown!(player, other).gains).toBeUndefined();

  // Part 2 is at level 1 by now. With 5 rows, lev runs through 2, 3 and 4, which lifts the part to
  // 4, the last row.
  for (let lev = 2; lev < levelsOf(2).length; lev++) expect(await remould(2)).toBe(0);
  expect(await remould(2)).toBe(1);
});
