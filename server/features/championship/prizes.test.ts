import { expect, test } from 'vitest';
import { DAY, HOUR } from '#utils/seconds';
import { letterBox } from '../../player/mail';
import { enter, fetchFrom, start } from '../../testClient';

test('prizes arrive even if the server was down until the next championship, and at most two after a month', async () => {
  const server = await start({ switches: { quiet: false } });
  const { world } = server;
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { account: 'Ann', level: 200, day: 30 });
  /** Number of letters from both championships after some time. */
  const after = (time: number) => {
    letterBox(ann.player).all = [];
    world.switches.ahead += time;
    world.tick();
    const titles = letterBox(ann.player).all.map(({ szTitle }) => szTitle);
    return ['冠军赛奖励', '跨服冠军赛奖励'].map((one) => titles.filter((t) => t === one).length);
  };
  // From Wednesday morning to the evening, when both city championships have ended, and to Thursday
  // afternoon.
  expect(after(8.5 * HOUR)).toEqual([0, 0]);
  expect(after(DAY - 5 * HOUR)).toEqual([1, 0]);
  // The championship across cities ends on Sunday at half past eight.
  expect(after(3 * DAY + 7 * HOUR)).toEqual([2, 0]);
  expect(after(7 * DAY)).toEqual([2, 1]);
  expect(after(30 * DAY)).toEqual([2, 2]);
});
