/**
 * Fails tests in which a request leaves a profile that can't be sent: whatever players do, others
 * can view them and fight against them.
 */

import { afterEach, expect } from 'vitest';
import { nameOf } from '../server/core/features';
import { shown } from '../server/people';
import { onRequest } from './intercept';

const faults = new Set<string>();

onRequest((player, request, answer) => {
  answer();
  if (!player.connection || !player.records.isChanged) return;
  try {
    const displayInfo = player.world.look(() => shown(player));
    player.connection.line.frameOf('2.17', { errorcode: 0, displayInfo });
  } catch (error) {
    faults.add(`${nameOf(request)}: ${error}`);
  }
});

afterEach(() => {
  const all = [...faults];
  faults.clear();
  expect(all, 'requests after which others no longer see the player').toEqual([]);
});
