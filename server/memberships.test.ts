/*
 * Checks guild changes and timed privileges on a started server with a logged-in player.
 * Membership is read back from both the player and the guild's member list, which have to agree.
 * Privileges are compared as the server adds them up and as they follow from the message sent to
 * the client.
 */
import { expect, test } from 'vitest';
import { addedBy, isHeld } from '#logic/entity/privileges';
import { loadTable } from '../tests/loadTable';
import { type Guild, guildOf, guilds, jobOf, join, leave, membersOf } from './guilds';
import { hasPrivilege, hold, privilegesAdd } from './player/privileges';
import { enter, start } from './testClient';

test('joining another guild leaves the old one', async () => {
  const server = await start();
  const { player: ann } = await enter(server, 'Ann');
  const { world } = server;
  expect([guildOf(ann), jobOf(ann)]).toEqual([undefined, undefined]);
  const [old, newGuild] = guilds(world).all as [Guild, Guild];
  // Copied, because `join` pushes into this very array.
  const others = [...old.members];
  join(ann, old, 2);
  join(ann, newGuild);
  expect([guildOf(ann), jobOf(ann), old.members]).toEqual([newGuild, 0, others]);
  expect(membersOf(world, newGuild)).toContain(ann);
  leave(ann);
  expect([guildOf(ann), membersOf(world, newGuild).includes(ann)]).toEqual([undefined, false]);
});

test('privileges add up until they expire, and client and server agree on it', async () => {
  const server = await start();
  // Row 1 lasts 30 days, row 7 with its 0 doesn't end. Both add to privilege 0: 2 + 3 = 5.
  loadTable('tequanshop_cp', '礼包id,存续时间,激活特权', '1,30,0_2|5_1', '7,0,0_3');
  const line = await enter(server, 'Ann');
  const { player: ann, player } = line;
  expect([hasPrivilege(ann, 1), privilegesAdd(ann, 0)]).toEqual([false, 0]);
  server.world.run(() => {
    hold(player, 1);
    hold(player, 7);
  });
  const { infos } = await line.hear('28.56');
  const { now } = server.world;
  const end = now + 30 * 86400;
  expect([privilegesAdd(ann, 0), addedBy(infos, 0, now), addedBy(infos, 5, now)]).toEqual([
    5, 5, 1,
  ]);
  // The 9 seconds allow for time passing between `hold` and the reading of `now`.
  expect([isHeld(infos, 1, end - 9), isHeld(infos, 1, end + 9), isHeld(infos, 7, end)]).toEqual([
    true,
    false,
    true,
  ]);
  // A day more than row 1 lasts, so only the 3 of row 7 remain.
  server.world.switches.ahead += 31 * 86400;
  expect([hasPrivilege(ann, 1), privilegesAdd(ann, 0)]).toEqual([false, 3]);
});
