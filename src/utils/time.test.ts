/*
 * Checks dates, spans and timers against clocks that the tests control. For days and flags, a test
 * writes the server's seconds to `player.record`, and the functions it calls take the current time
 * from there. The timers run on Vitest's fake clock, which `pass` moves on in frames, calling
 * `TimerOfSvr.Update` after each one. The record is shared by all tests of the file, so it is
 * cleared after each of them.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { chinaDate } from './chinaDate';
import { LHelp } from './LHelp';
import { HOUR } from './ms';
import { player, serverNow } from './player';
import { TimerOfSvr } from './TimerOfSvr';

/** Sets the server time to a time in the device's time zone. */
function setNow(...[year, month, day, hour, minute, second]: number[]) {
  // Months count from 0 in `Date`, hence the subtraction. Parts that are left out become 0, so
  // `setNow(2023, 2, 1)` is midnight at the start of 1 February.
  const moment = new Date(year, month - 1, day, hour ?? 0, minute ?? 0, second ?? 0);
  player.record = { SvrSecs: moment.getTime() / 1000 } as typeof player.record;
}

afterEach(() => {
  player.record = undefined;
});

describe('days and weeks', () => {
  // Takes a day of March 2023 and an hour in China, which is 8 hours ahead of UTC. `Date.UTC`
  // carries parts that are out of range, so day 5, hour 24 and second -1 give 23:59:59 on the 5th.
  const inChina = (day: number, hour: number, second = 0) => {
    const moment = Date.UTC(2023, 2, day, hour - 8, 0, second);
    player.record = { SvrSecs: moment / 1000 } as typeof player.record;
  };

  test('the time to a weekday is measured from midnight in China, and negative if it has passed', () => {
    inChina(5, 24, -1); // a Sunday
    expect(TimerOfSvr.getWeekDay()).toBe(7);
    // Sunday began 23:59:59 ago, which is a day less one second. Hour 24 in the next line is the
    // end of the day, one second ahead, and weekday 8 is the Monday after, here at half past
    // midnight.
    expect(TimerOfSvr.CalLeftSecs(7, 0)).toBe(-24 * HOUR + 1000);
    expect(TimerOfSvr.CalLeftSecs(0, 24)).toBe(1000);
    expect(TimerOfSvr.CalLeftSecs(8, 0.5)).toBe(HOUR / 2 + 1000);
    inChina(6, 0);
    expect(TimerOfSvr.getWeekDay()).toBe(1);
    expect(TimerOfSvr.CalLeftSecs(1, 0)).toBe(0);
  });

  test('the next day starts at midnight in China', () => {
    const left = () => TimerOfSvr.GetNextDayTime(false) - serverNow();
    inChina(5, 24, -1);
    expect(left()).toBe(1000);
    // At midnight itself a whole day is left, not 0, as the day that has just begun doesn't count
    // as the next one.
    inChina(6, 0);
    expect(left()).toBe(24 * HOUR);
  });

  test('weekdays in China change at 16:00 UTC, regardless of the device', () => {
    const sunday = Date.UTC(2023, 2, 4, 16) / 1000;
    // `map` calls `getDay` as a bare function and adds the index as a second argument, so it must
    // depend on neither. It returns 0 for Sunday, where `getWeekDay` returns 7.
    expect([sunday - 1, sunday, sunday + 86400].map(TimerOfSvr.getDay)).toEqual([6, 0, 1]);
    // 1 January 1970 was a Thursday, in China too, where it was already 8:00.
    expect(TimerOfSvr.getDay(0)).toBe(4);
    expect(TimerOfSvr.ChinaMoment('2023-03-05-00-00-00')).toBe(sunday * 1000);
  });

  // In 2027 clocks change on 14 March and 7 November in New York, and on 3 October in Sydney. A
  // calculation with the device's local hours could be off by one on these days.
  test.each(['America/New_York', 'Australia/Sydney'])(
    'dates are the same on devices in %s, also on the night when their clocks change',
    (zone) => {
      vi.stubEnv('TZ', zone);
      const days = ['2027-01-01', '2027-03-14', '2027-10-03', '2027-11-07'];
      const shown = days.map((day) =>
        chinaDate('[yy]-[momo]-[dd] [hh]', Date.parse(`${day}T00:00+08:00`)),
      );
      // The zone is restored before the comparison, so that a failure doesn't leave it set for the
      // following tests.
      vi.unstubAllEnvs();
      expect(shown).toEqual(days.map((day) => `${day} 00`));
    },
  );

  test('a daily flag ends at midnight', () => {
    setNow(2023, 1, 31, 23, 59, 59);
    LHelp.saveTodayDoneFlag('flag');
    expect(LHelp.getTodayDoneFlag('flag')).toBe(true);
    // The flag is stored as a stamp of its day, not as `true`. It lapses without being deleted, as
    // the stamp no longer fits on the next day.
    expect(LHelp.getLocalstorage('flag')).toBe('2023031');
    setNow(2023, 2, 1);
    expect(LHelp.getTodayDoneFlag('flag')).toBe(false);
    expect(LHelp.getLocalstorage('never set')).toBeUndefined();
  });
});

test('durations and dates are formatted', () => {
  // 50 hours, 3 minutes and 4.999 seconds. The last 999 ms are dropped, not rounded up to a fifth
  // second.
  const span = 50 * HOUR + 3 * 60000 + 4999;
  const write = (format: string) => TimerOfSvr.FmtDateMs(format, span, true);
  // The largest unit of the format takes up whatever is above it: 50 hours stay 50 without days,
  // become 2 days and 2 hours with them, and 50 * 60 + 3 = 3003 minutes without hours. Single
  // letters write no leading zero, and unknown names in brackets stay as they are.
  expect(write('[hour]:[mm]:[ss]')).toBe('50:03:04');
  expect(write('[day]天[hh]小时')).toBe('2天02小时');
  expect(write('[h]-[m]-[s] [what]')).toBe('2-3-4 [what]');
  expect(write('[mm]:[ss]')).toBe('3003:04');
  // Without the third argument the number is a moment instead of a span, and is written in the
  // device's time zone, in which this one is made.
  const moment = new Date(2023, 0, 5, 6, 7, 8).getTime();
  expect(TimerOfSvr.FmtDateMs('[yy]-[momo]-[dd] [hh]:[mm]:[ss]', moment)).toBe(
    '2023-01-05 06:07:08',
  );
});

describe('timers', () => {
  let heard: [number, string][];
  const listener = { hear: (time: number, text: string) => heard.push([time, text]) };
  const start = (
    kind: TimerCountType,
    inMs: boolean,
    ...run: Parameters<TimerOfSvr['StartRun']>
  ) => {
    // `StartRun` takes milliseconds in either case. `inMs` decides what the listener gets: with
    // `false`, a run of 60000 reports 60.
    const timer = new TimerOfSvr(kind, inMs, '[ss]');
    timer.ListenFun = handler(listener, listener.hear);
    timer.StartRun(...run);
    return timer;
  };
  // Moves the clock on in frames of 16 ms. The last frame is shorter if need be, so that exactly
  // `ms` pass: 40 becomes 16, 16 and 8.
  const pass = (ms: number) => {
    for (let frame = 0; frame < ms; frame += 16) {
      vi.advanceTimersByTime(Math.min(16, ms - frame));
      TimerOfSvr.Update();
    }
  };

  beforeEach(() => {
    vi.useFakeTimers();
    heard = [];
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  test('a countdown calls its listener every second, then once with 0', () => {
    const timer = start(TimerCountType.CTT_Down, true, 2500);
    pass(2400);
    expect(timer.IsWorking).toBe(true);
    expect(timer.cdTime).toBe(100);
    // This goes 2900 ms beyond the end, which shows that the final 0 comes just once.
    pass(3000);
    expect(heard).toEqual([
      [2500, '02'],
      [1500, '01'],
      [500, '00'],
      [0, '00'],
    ]);
    expect(timer.IsWorking).toBe(false);
  });

  test('a countdown to midnight restarts for the next day until it is stopped', () => {
    // The fake clock starts at the real time, so the next midnight in China has to be calculated
    // from it.
    const midnight = TimerOfSvr.ChinaDayStart(Date.now()) + 24 * HOUR;
    const begin = (at: number) => {
      player.record = { SvrSecs: at / 1000 } as typeof player.record;
    };
    begin(midnight - 1000);
    const timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');
    timer.ListenFun = handler(listener, listener.hear);
    timer.runToMidnight();
    pass(500);
    // The server's time is moved to midnight before the first second is over, so that the restart
    // finds a whole new day ahead.
    begin(midnight);
    pass(2500);
    const texts = heard.map(([, text]) => text);
    expect(texts).toEqual(['00:00:01', '00:00:00', '00:00:00', '23:59:59']);
    // This countdown doesn't end by itself, as it starts anew at each midnight.
    timer.EndRun();
    expect(timer.IsWorking).toBe(false);
  });

  test("seconds missed while the device was asleep aren't made up for", () => {
    start(TimerCountType.CTT_Down, false, 60000);
    pass(16);
    // The clock moves without `Update`, as if no frames ran. The next frame makes a single call
    // with 30 instead of one for each of the 30 seconds, and after the second gap the countdown
    // just ends with 0.
    vi.advanceTimersByTime(30500);
    pass(16);
    vi.advanceTimersByTime(100000);
    pass(16);
    expect(heard.map(([seconds]) => seconds)).toEqual([60, 30, 0]);
  });

  test('a listener may restart its timer without affecting others', () => {
    const timer = start(TimerCountType.CTT_Down, true, 0);
    const again = { start: () => timer.StartRun(0) };
    // Replacing the listener after the start is early enough: `heard` gets no entry for this
    // timer, so `StartRun` doesn't call the listener itself. If it did, restarting with 0 from
    // within the listener would never return.
    timer.ListenFun = handler(again, again.start);
    start(TimerCountType.CTT_Up, true, 5000, 1000, 1000);
    pass(2000);
    expect(heard).toEqual([
      [6000, '06'],
      [7000, '07'],
    ]);
  });
});
