/*
 * Pins down the order, replacement and cancellation of timers, and the calls deferred to the end
 * of a frame. A `Diary` serves as the owner of the timers and notes the clock's time with each
 * line, so the expected strings show order and time together.
 */
import { describe, expect, test } from 'vitest';
import { Clock } from './clock';

/** An owner that records its calls with their times. */
class Diary {
  lines: string[] = [];
  constructor(readonly clock: Clock) {}
  write(line: string) {
    this.lines.push(`${line}@${this.clock.now}`);
  }
  /**
   * A second method, since timers with the same owner and method would replace each other.
   */
  other(line: string) {
    this.write(line);
  }
}

function diary() {
  const clock = new Clock();
  return { clock, diary: new Diary(clock) };
}

describe('timers', () => {
  test('run in order of their due times; of simultaneous ones, a one-shot follows the last tick of a loop', () => {
    const { clock, diary: d } = diary();
    clock.once(100, d, d.write, ['end']);
    clock.loop(50, d, d.other, ['tick']);
    clock.advance(120);
    // Both ticks, due at 50 and 100, are caught up in one frame and see its time, 120. The
    // one-shot due at 100 comes last although it was started first.
    expect(d.lines).toEqual(['tick@120', 'tick@120', 'end@120']);
  });

  test("loops don't drift, so their last tick is never late for what follows it", () => {
    for (let start = 0; start < 50; start++) {
      const { clock, diary: d } = diary();
      // Starts at fractions such as 1/7, where repeatedly adding 1000 could accumulate rounding
      // errors.
      clock.advance(start / 7);
      clock.once(60_000, d, d.write, ['end']);
      clock.loop(1000, d, d.other, ['tick']);
      for (let second = 0; second < 60; second++) clock.advance(1000);
      // A little extra time, so that rounding can't leave the one-shot just short of its due time.
      clock.advance(1);
      expect(d.lines.at(-1)).toContain('end');
    }
  });

  test('a timer replaces the one with the same owner and method, unless both are kept', () => {
    const { clock, diary: d } = diary();
    clock.once(10, d, d.write, ['a']);
    clock.once(20, d, d.write, ['b']);
    // The last argument keeps both timers, so "b" survives while "a" was replaced.
    clock.once(20, d, d.write, ['c'], true);
    clock.advance(30);
    expect(d.lines).toEqual(['b@30', 'c@30']);
  });

  test('a timer cancelled by an earlier one in the same frame does not run', () => {
    const { clock, diary: d } = diary();
    // Due first, it removes both the later timer and the frame loop of the diary.
    clock.once(10, clock, clock.clearAll, [d]);
    clock.once(20, d, d.write, ['late']);
    clock.loopFrame(1, d, d.other, ['frame']);
    clock.advance(30);
    expect(d.lines).toEqual([]);
  });

  test('a timer without delay started in a callback runs in the next frame', () => {
    const { clock, diary: d } = diary();
    const again = () => {
      d.write('again');
      // If this ran within the same frame, the callback would restart itself endlessly.
      clock.once(0, d, again);
    };
    clock.once(0, d, again);
    clock.advance(16);
    clock.advance(16);
    expect(d.lines).toEqual(['again@16', 'again@32']);
  });

  test('scale 0 pauses time but not frames', () => {
    const { clock, diary: d } = diary();
    clock.scale = 0;
    clock.once(10, d, d.write, ['time']);
    clock.onceFrame(d, d.other, ['frame']);
    clock.advance(100);
    // The frame callback runs, but the clock still reads 0, so the timer of 10 ms isn't due.
    expect(d.lines).toEqual(['frame@0']);
  });
});

test('deferred calls run once at the end of the frame, with the latest arguments', () => {
  const { clock, diary: d } = diary();
  clock.callLater(d, d.write, ['first']);
  clock.callLater(d, d.write, ['second']);
  expect(d.lines).toEqual([]);
  clock.endFrame();
  // The queue was emptied by the first call, so this one must add nothing.
  clock.endFrame();
  expect(d.lines).toEqual(['second@0']);
});
