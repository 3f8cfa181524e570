/**
 * Players who are online at midnight receive everything that changes with the day, without a new
 * login.
 */

import { afterEach, expect, test, vi } from 'vitest';
import { DAWN_SECONDS, Failure } from '#enmu/cmn/Failure';
import { DAY, MINUTE } from '#utils/seconds';
import { role } from './core/accounts';
import { enter, start, type TestClient } from './testClient';

const WEEK = 7;
/** Help packs, whose end the client computes itself. */
const HELP = '13.70';

// A clock left shifted would be taken for the real one by the next test, which would add its own
// shift to it.
afterEach(() => vi.restoreAllMocks());

/** Messages received meanwhile, by code. */
async function toldBy(ann: TestClient, act: () => void): Promise<Record<string, string>> {
  const { player } = ann;
  ann.inbox = [];
  act();
  // Sent after `act`, so that whatever `act` has sent comes before it.
  player.world.run(() => player.send('2.47'));
  await ann.comeIn();
  const told: Record<string, string> = {};
  // Several messages with one code are joined in their order, so a change in any of them makes the
  // texts differ.
  for (const { code, body } of ann.atLogin)
    told[code] = `${told[code] ?? ''}${JSON.stringify(body)}`;
  return told;
}

test('the day begins on the clocks of clients before they hear of it', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  // Taken before the spy is set, as the replacement would otherwise call itself forever.
  const { now } = Date;
  const left = world.tomorrow - world.now;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + left * 1000);
  ann.inbox = [];
  world.tick();
  const { dwSystemTime } = await ann.hear('2.13');
  // After the tick `tomorrow` is the next midnight, so a day less is the one that has just passed.
  expect(dwSystemTime).toBeGreaterThanOrEqual(world.tomorrow - DAY);
  await ann.hear('28.29');
});

test('a request that is refused right after midnight begins the day for good', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  world.run(() => Object.assign(role(ann.player), { level: 60 }));
  const { now } = Date;
  // 20 seconds past midnight. The mocked clock reads `passed` at each call, so raising it later
  // moves the time on.
  let passed = world.tomorrow - world.now + 20;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + passed * 1000);
  const refreshOrders = () => ann.codeOf('9.15', { rType: 1 });
  expect(await refreshOrders()).toBe(Failure.NEW_DAY);
  // The second request passes only if the day counts as told since the refused one; had the
  // refusal undone that, the wait would start again.
  passed += DAWN_SECONDS;
  expect(await refreshOrders()).toBe(0);
});

test('a new day is sent without a new login, through a whole week', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  world.run(() => Object.assign(role(ann.player), { level: 60 }));
  world.tick();
  // Advance real time: the testers' clock switch would resend everything.
  const { now } = Date;
  let passed = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + passed * 1000);
  const everything = () => toldBy(ann, () => world.run(() => ann.player.tellEverything()));

  const missed = new Set<string>();
  for (let day = 0; day < WEEK; day++) {
    // Stops two minutes before midnight, then one minute before, then a second after it. With
    // 43200 seconds left, the first step is 43080.
    passed += world.tomorrow - world.now - 2 * MINUTE;
    const earlier = await everything();
    passed += MINUTE;
    const before = await everything();
    passed += world.tomorrow - world.now + 1;
    const told = await toldBy(ann, () => world.tick());
    const after = await everything();
    for (const code of Object.keys(after)) {
      // Ignore countdowns.
      const isSteady = earlier[code] === before[code];
      // A code sent for the first time after midnight counts too: it is undefined in both earlier
      // records, hence steady. `told` needs only some message with that code, whatever its
      // content.
      if (isSteady && after[code] !== before[code] && !told[code]) missed.add(code);
    }
  }
  missed.delete(HELP);
  expect([...missed]).toEqual([]);
});
