/*
 * Sets up the player's tasks directly inside world.run, calls served to recalculate the stored
 * progress, and then checks the code that claiming returns.
 */
import { expect, test } from 'vitest';
import { isHighest } from '#logic/entity/belief';
import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { winStages } from '../player/stages';
import { enter, passDays, start } from '../testClient';
import { stars } from './belief';
import { quests } from './quests';

test('a task for which nothing is left to do is complete', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const { world } = server;
  const { id, condition } = CmnTable.GetLBList('renwu_cp').findLast(
    ({ type }) => type === Deed.BELIEF,
  )!;
  const claim = () => ann.codeOf('9.3', { taskid: id });
  world.run(() => {
    role(player).level = 60;
    Object.assign(quests(player), { task: id, before: 0 });
    // One short of the condition, so the first claim is refused with 2.
    did(player, Deed.BELIEF, condition - 1);
    world.features.served(player);
  });
  expect(await claim()).toBe(2);
  world.run(() => {
    const { lit } = stars(player);
    // Raises each kind of star to its highest. The deeds still stand at condition - 1, so the
    // second claim succeeds only because nothing is left to do.
    for (const kind of lit.keys()) while (!isHighest(kind, lit[kind]!)) lit[kind]!++;
    world.features.served(player);
  });
  expect(await claim()).toBe(0);

  // The bridge unlocks three tasks a day. The first is to fight for stages, the next one comes on
  // the sixth day.
  passDays(server, 7);
  const take = (index: number) => ann.codeOf('28.193', { index });
  expect(await take(1)).toBe(2);
  world.run(() => winStages(player, CmnTable.GetLBList('maoxian_cp').length));
  // Beating every stage completes only the first of these three; 2 and 21 still answer 2.
  expect([await take(1), await take(2), await take(21)]).toEqual([0, 2, 2]);
});
