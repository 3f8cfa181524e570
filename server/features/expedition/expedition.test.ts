/*
 * Checks that a fight won in one expedition still counts when its result is claimed in the next.
 * The player chooses a way, is put before a single guard at the very end of it and starts the
 * fight; then the clock moves on and the expedition restarts before the claim arrives.
 */
import { expect, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { YZTypeDef } from '#enmu/YZTypeDef';
import { Deed, timesDone } from '../../deeds';
import { enter, fetchFrom, start } from '../../testClient';
import { expedition } from './expedition';

test('a victory that is claimed after the expedition has ended counts and is paid', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { level: 100, day: 3 });
  const { player } = ann;
  ann.ask('2.118', { nModel: 1 });
  await ann.hear('2.29');
  // A weak guard at the end of the last floor.
  const foe = { name: '打盹的更夫', cards: [[10000011, 0]], left: [1] };
  const rows = [[{ type: YZTypeDef.YD_Start, isDone: true }], [{ type: YZTypeDef.YD_Mob, foe }]];
  // Floor 3 with the guard in its last row makes this fight the one that completes the way.
  server.world.run(() => Object.assign(expedition(player), { floor: 3, rows }));
  ann.ask('2.30', { subId: 1, pos: 0, parm: 1 });
  await ann.hear('7.11');
  await fetchFrom(server, '/test/next', { event: 'expedition' });
  server.world.switches.ahead++;
  server.world.tick();
  // The way is reset, so the claim below really is late.
  expect(expedition(player).model).toBe(0);
  ann.ask('7.12', { fighttype: InsMapType.IMT_YuanZheng });
  const { win, items = [], res = [] } = await ann.hear('7.13');
  expect(win).toBe(true);
  expect(items.length + res.length).toBeGreaterThan(0);
  expect(timesDone(player, Deed.EXPEDITION)).toBe(1);
  // The completed way is noted, while the position in the new expedition stays untouched.
  expect(expedition(player)).toMatchObject({ row: 0, walked: { 1: 1 } });
});
