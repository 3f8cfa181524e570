/** Who is there at midnight hears of all that begins anew, as if he had come in again. */

import { afterEach, expect, test, vi } from 'vitest';
import { MINUTE } from '#utils/seconds';
import { role } from './core/accounts';
import { enter, start, type TestClient } from './testClient';

const WEEK = 7;
/** These help packs end by the client's own clock. */
const HELP = '13.70';

afterEach(() => vi.restoreAllMocks());

/** What she is told meanwhile, by the codes of the messages. */
async function toldBy(ann: TestClient, act: () => void): Promise<Record<string, string>> {
  const { player } = ann;
  ann.inbox = [];
  act();
  player.world.run(() => player.send('2.47'));
  await ann.comeIn();
  const told: Record<string, string> = {};
  for (const { code, body } of ann.atLogin)
    told[code] = `${told[code] ?? ''}${JSON.stringify(body)}`;
  return told;
}

test('the new day is told without coming in anew, through a whole week', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  world.run(() => Object.assign(role(ann.player), { level: 60 }));
  world.tick();
  // Testers' jumps of the clock tell everything by themselves: here time itself goes on.
  const { now } = Date;
  let passed = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + passed * 1000);
  const everything = () => toldBy(ann, () => world.run(() => ann.player.tellEverything()));

  const missed = new Set<string>();
  for (let day = 0; day < WEEK; day++) {
    passed += world.tomorrow - world.now - 2 * MINUTE;
    const earlier = await everything();
    passed += MINUTE;
    const before = await everything();
    passed += world.tomorrow - world.now + 1;
    const told = await toldBy(ann, () => world.tick());
    const after = await everything();
    for (const code of Object.keys(after)) {
      // Clocks that run down are none of the day's news.
      const isSteady = earlier[code] === before[code];
      if (isSteady && after[code] !== before[code] && !told[code]) missed.add(code);
    }
  }
  missed.delete(HELP);
  expect([...missed]).toEqual([]);
});
