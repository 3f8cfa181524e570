/*
 * Checks with three test clients that an announcement reaches only the players it concerns, and
 * that 31.192 returns just what a player missed.
 */
import { expect, test } from 'vitest';
import { role } from '../core/accounts';
import { enter, start } from '../testClient';
import { announce, announceAtHome } from './notices';

const FAR = 2611;
const FIRST_IN_TOWN = 2701;

test('achievements within a city are announced only there, and later to those who were offline', async () => {
  const server = await start();
  const { world } = server;
  await enter(server, 'Ann');
  const ben = await enter(server, 'Ben');
  const [first, other] = world.online;
  world.run(() => {
    // Has to come first, because zones are compared when an announcement is sent.
    role(other!).zone = 2;
    announceAtHome(first!, FIRST_IN_TOWN);
    announce(first!, FAR);
  });
  expect(await ben.hear('2.28')).toMatchObject({ nID: FAR });
  ben.ask('31.192');
  // Empty, as Ben has heard FAR and the other belongs to another zone.
  expect(await ben.hear('31.193')).toMatchObject({ base: [] });
  const cleo = await enter(server, 'Cleo');
  cleo.ask('31.192');
  expect(await cleo.hear('31.193')).toMatchObject({ base: [{ nID: FIRST_IN_TOWN }, { nID: FAR }] });
});
