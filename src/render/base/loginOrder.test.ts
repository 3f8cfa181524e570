/*
 * Logs a player of level 60 in while the login messages are forced into an order that ends with
 * 2.12 and 2.47, then expects a newly bound red dot to light up. The order is patched before
 * `play`, since it matters only during the login.
 */
import { expect, test, vi } from 'vitest';
import { Image } from '#engine';
import { pushes } from '#enmu/cmn/messages';
import { RedEm } from '#enmu/RedEm';
import { Connection } from '../../../server/core/connection';
import { play } from '../../../tests/play';
import { until } from '../../../tests/player';
import { RedDotBinder } from './RedDotBinder';

// Only the first login of a page begins without a level.
test('what is unlocked is known from the start, even if the level arrives at the end of the login', async () => {
  const others = Object.keys(pushes).filter((code) => !['2.12', '2.47'].includes(code));
  const { sort } = Connection.prototype;
  const sorted = vi.spyOn(Connection.prototype, 'sort').mockImplementation(function (
    this: Connection,
  ) {
    sort.call(this, [...others, '2.12', '2.47']);
  });
  await play({ level: 60 });
  const marker = new Image();
  RedDotBinder.DBind(marker, RedEm.ThousandSummons);
  await until(() => marker.visible);
  // Without this, the test could pass in the usual order.
  expect(sorted).toHaveBeenCalled();
  sorted.mockRestore();
});
