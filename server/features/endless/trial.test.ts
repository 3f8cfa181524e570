import { expect, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { rewardsOf } from '#logic/entity/endless';
import { itemsIn } from '../../goods';
import { heroes, takeHeroes } from '../../player/heroes';
import { enter, fetchFrom, passDays, start } from '../../testClient';
import { endless } from './trial';

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { level: 100, day: 3 });
  return { server, ann, player: ann.player };
}

test('a wave that is claimed after midnight counts and is paid once', async () => {
  const { server, ann, player } = await play();
  ann.ask('13.5');
  const { buff } = await ann.hear('13.5');
  await ann.codeOf('13.6', { buffid: buff[0]!.itemid });
  ann.ask('13.8');
  await ann.hear('7.11');
  passDays(server, 1);
  ann.ask('7.12', { fighttype: InsMapType.IMT_WuJing });
  const { win, items = [] } = await ann.hear('7.13');
  expect(win).toBe(true);
  expect(items).toMatchObject(itemsIn(rewardsOf(1, 1)));
  expect(endless(player)).toMatchObject({ top: 1, won: 0 });
});

test('a player who has lost the lent hero can lend another one', async () => {
  const { server, ann, player } = await play();
  const [, first, second] = heroes(player).all.map(({ cardonlyid }) => cardonlyid);
  const lend = (cardonlyId: number) => ann.codeOf('13.11', { cardonlyId });
  expect([await lend(first!), await lend(second!)]).toEqual([0, 2]);
  server.world.run(() => takeHeroes(player, [first!]));
  expect(await lend(second!)).toBe(0);
});
