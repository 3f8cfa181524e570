/*
 * Drives the error watcher with an event target and a clock of its own, and reads what reaches the
 * platform's recordError.
 */
import { expect, test, vi } from 'vitest';
import { reportError } from '#engine';
import { PlatformInterface } from '../plat/PlatformInterface';
import { watchErrors } from './errors';

test('each error is reported once, and none of a page that the player leaves', () => {
  // The watcher measures leaving with performance.now. No time passes between beforeunload and
  // 'interrupted', so that is dropped; after 10000 ms, above the limit of 5000, 'broken' gets
  // through.
  vi.useFakeTimers({ toFake: ['performance'] });
  const window = new EventTarget();
  vi.stubGlobal('addEventListener', window.addEventListener.bind(window));
  vi.stubGlobal('gameArgs', { errorLogURL: 'platform/error' });
  const recordError = vi.fn();
  vi.spyOn(PlatformInterface, 'getMe').mockReturnValue({ recordError } as never);
  watchErrors();
  reportError('lost', 'test');
  reportError('lost', 'test');
  window.dispatchEvent(new Event('beforeunload'));
  reportError('interrupted', 'test');
  // The player has only saved a file.
  vi.advanceTimersByTime(10_000);
  reportError('broken', 'test');
  expect(recordError.mock.calls.map(([text]) => text)).toEqual(['lost', 'broken']);
});
