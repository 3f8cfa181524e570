/*
 * Moves a server's opening back by 131 days, lets a new player draw rivals, and compares the bots'
 * strength in arena and ladder with `powerOn` for young and old servers.
 */
import { expect, test } from 'vitest';
import { powerOn } from '#balance';
import { PLACES } from '#logic/entity/ladder';
import { DAY } from '#utils/seconds';
import { role } from './core/accounts';
import { drawRivals } from './features/arena/fights';
import { arena, places, rivalWith, seen } from './features/arena/places';
import { botWith } from './features/ladder/places';
import { server as opening } from './player/role';
import { enter, start } from './testClient';

test('in an old city newcomers can beat the last opponents, and the first are a match for veterans', async () => {
  const server = await start();
  const { world } = server;
  world.run(() => {
    opening(world).opened = world.tomorrow - 131 * DAY;
  });
  const { player } = await enter(server, 'Ann');
  world.run(() => drawRivals(player));
  const drawn = arena(player).rivals.map((id) => rivalWith(world, id)!);
  const weak = drawn.filter((one) => seen(one).fightscore! < powerOn(1));
  expect(weak.length).toBeGreaterThan(2);
  // Residents who aren't bots are skipped, so this is the highest bot of the zone.
  const best = places(world, role(player).zone).find(({ bot }) => bot)!;
  expect(seen(best).fightscore).toBeGreaterThan(powerOn(131));

  const FIRST_DAY_ON_LADDER = 4;
  // Places count downwards: `PLACES` is the last and must stay beatable early, 1 is the first and
  // must outgrow day 131.
  expect(botWith(world, PLACES).cp).toBeLessThan(powerOn(FIRST_DAY_ON_LADDER));
  expect(botWith(world, 1).cp).toBeGreaterThan(powerOn(131));
});
