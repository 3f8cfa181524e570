/*
 * Checks the box with the remaining tries of a mode: the count, buying more, and tries that come
 * back with time. `setTries` takes the player's state, the rule and the action that buys. The
 * tests call it again with new numbers to play the part of an update from the server.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Box, handler, Label } from '#engine';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { cellOf } from '../../../../tests/cellOf';
import { LayTipCost } from '../../msgBox/LayTipCost';
import { TriesBox } from './TriesBox';

afterEach(() => vi.useRealTimers());

function boxWith() {
  const [labLeft, btnMore] = [new Label(), new Box()];
  return { labLeft, btnMore, box: cellOf(TriesBox, { labLeft, btnMore }) };
}

test('shows the remaining tries, and the button only while more are for sale', () => {
  const { labLeft, btnMore, box } = boxWith();
  const rule = { free: 3, prices: [20, 30] };
  // Left are the free and the bought ones less the used: 3 + 1 - 4 = 0. Once both prices are paid,
  // nothing is for sale.
  box.setTries({ used: 4, bought: 1 }, rule, handler(null, vi.fn()));
  expect([labLeft.text, btnMore.visible]).toEqual(['剩余0次', true]);
  box.setTries({ used: 4, bought: 2 }, rule, handler(null, vi.fn()));
  expect([labLeft.text, btnMore.visible]).toEqual(['剩余1次', false]);
});

test('asks again if the price has risen since the question', () => {
  const { btnMore, box } = boxWith();
  const [open, buy] = [vi.spyOn(LayTipCost.getMe(), 'open').mockReturnValue(), vi.fn()];
  const show = (bought: number) =>
    box.setTries({ used: 9, bought }, { free: 3, prices: [20, 30] }, handler(null, buy));
  const agree = () => open.mock.lastCall![0].fun!.run(false);
  show(0);
  btnMore.emit('click', {} as never);
  // The price goes from 20 to 30 while the question is open. Agreeing to the old one must ask
  // again and buy nothing.
  show(1);
  agree();
  expect([open.mock.lastCall![0].desc, buy.mock.calls.length]).toEqual([
    expect.stringContaining('30'),
    0,
  ]);
  agree();
  expect(buy).toHaveBeenCalledOnce();
});

test('restores a try while it is visible', () => {
  vi.useFakeTimers({ now: 1_000_000_000, toFake: ['Date'] });
  const { labLeft, box } = boxWith();
  // It is second 1,000,000, and the last try came back 10 s ago, so the next one is due in 60 - 10
  // = 50 s.
  box.setTries({ used: 2, bought: 0, since: 999_990 }, { free: 5, back: 60 });
  const later = (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    TimerOfSvr.Update();
    return labLeft.text;
  };
  expect(later(0)).toBe('剩余3次\n00:00:50');
  expect(later(51)).toBe('剩余4次');
  expect(later(1)).toBe('剩余4次\n00:00:58');
  // With all five back there is nothing to wait for, and the countdown disappears.
  expect(later(60)).toBe('剩余5次');
});
