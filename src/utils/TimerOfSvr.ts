/**
 * Countdowns on labels and buttons, time formatting, and days and weeks by server time.
 *
 *   this.timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');
 *   this.timer.ListenFun = handler(this, this.drawTime); // receives the remaining ms and the text
 *   this.timer.StartRun(60000);
 */

import type { Handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { CommonColor } from './CommonColor';
import { AHEAD, beginOf, dayOf, weekdayOf } from './calendar';
import { DAY, HOUR, MINUTE, SECOND } from './ms';
import { serverNow, serverSeconds } from './player';
import { LT } from './StrUtils';

const HOURS = /\[(h|hh|hour)\]/;
const CLOCK = /^\[(h|hh|hour)\]:\[mm\]:\[ss\]$/;

export class TimerOfSvr {
  /** All running timers. */
  private static readonly m_Vecs = new Set<TimerOfSvr>();

  /** Called with the time and its text: immediately, then once per period, and finally with 0. */
  ListenFun: Handler<[time: number, text: string]> | undefined;

  private startedAt = 0;
  private total = 0;
  private period = SECOND;
  /** Time of the next call, in ms since the start. */
  private due = 0;
  private isDaily = false;

  /** The listener receives ms, or seconds without `inMs`. */
  constructor(
    private readonly kind: TimerCountType = TimerCountType.CTT_Down,
    private readonly inMs = true,
    /** Format of the text. */
    public showmod = '',
  ) {}

  /** Called in every frame. */
  static Update() {
    for (const timer of [...TimerOfSvr.m_Vecs]) timer.update();
  }

  /** Counts down from `ms`, or up from it. Restarts a running timer. */
  StartRun(ms: number, period = SECOND, first = 0) {
    this.isDaily = false;
    this.startedAt = Date.now();
    this.total = ms;
    this.period = period;
    this.due = first;
    TimerOfSvr.m_Vecs.add(this);
  }

  /** Counts down to the server's next midnight, then to the following one. */
  runToMidnight() {
    this.StartRun(TimerOfSvr.GetNextDayTime(false) - serverNow());
    this.isDaily = true;
  }

  EndRun() {
    this.isDaily = false;
    TimerOfSvr.m_Vecs.delete(this);
  }

  get IsWorking(): boolean {
    return TimerOfSvr.m_Vecs.has(this);
  }

  /** The current value in ms. */
  get cdTime(): number {
    return this.timeAt(Date.now() - this.startedAt);
  }

  private update() {
    const passed = Date.now() - this.startedAt;
    if (passed < this.due) return;
    const isOver = this.kind === TimerCountType.CTT_Down && passed >= this.total;
    if (isOver) TimerOfSvr.m_Vecs.delete(this);
    // Reports the scheduled time instead of the actual one, which may be later: 3000, 2000, 1000,
    // 0.
    const late = (passed - this.due) % this.period;
    const moment = isOver ? this.total : passed - late;
    this.due = moment + this.period;
    if (this.kind === TimerCountType.CTT_Down) this.due = Math.min(this.due, this.total);
    const time = this.timeAt(moment);
    const isSpan = this.kind !== TimerCountType.CTT_SYS;
    // Spans of more than a day have a common format.
    const isLong = isSpan && time > DAY && CLOCK.test(this.showmod);
    const text = isLong
      ? TimerOfSvr.ShowLeftStrBySec(time)
      : TimerOfSvr.FmtDateMs(this.showmod, time, isSpan);
    this.ListenFun?.run(this.inMs ? time : time / SECOND, text);
    if (isOver && this.isDaily) this.runToMidnight();
  }

  private timeAt(passed: number): number {
    if (this.kind === TimerCountType.CTT_SYS) return serverNow();
    if (this.kind === TimerCountType.CTT_Up) return this.total + passed;
    return Math.max(this.total - passed, 0);
  }

  // Texts

  /**
   * Formats a time in the device's time zone, "[yy]-[momo]-[dd] [hh]:[mm]:[ss]", or a duration,
   * "[day]天[hh]小时". "[hour]" isn't limited to 24, and in a format without hours minutes aren't
   * limited to 60; "[h]", "[m]" and "[s]" have no leading zeros. `ahead` is the offset of another
   * time zone from UTC, in ms.
   */
  static FmtDateMs(
    format: string,
    ms: number,
    isDuration = false,
    ahead = -new Date(ms).getTimezoneOffset() * MINUTE,
  ): string {
    const parts = isDuration ? partsOfSpan(ms, format) : partsOfDate(new Date(ms + ahead));
    const all: Record<string, string | number> = {
      ...parts,
      hh: pad(parts.h),
      hour: pad(parts.hour),
      mm: pad(parts.m),
      ss: pad(parts.s),
    };
    return format.replace(/\[(\w+)\]/g, (token, name) => String(all[name] ?? token));
  }

  /** Formats the remaining time for labels; `ms` is in ms, despite the name of the method. */
  static ShowLeftStrBySec(ms: number): string {
    return TimerOfSvr.FmtDateMs(LT(ms >= DAY ? 100931 : 101882), ms, true);
  }

  static GetCountDownCol(ms: number, isAlternative = false): string {
    if (ms <= 0) return '';
    if (ms < MINUTE) return CommonColor.CC_Hong;
    return isAlternative ? CommonColor.CC_Lianglv : CommonColor.CC_YB;
  }
  static GetCountDownColSimple(_ms: number): string {
    return CommonColor.CC_Huang;
  }

  // Days and weeks follow China's time zone, like the server.

  /**
   * Time in ms until a weekday of this week, from 1 (Monday) to 7 (Sunday), at an hour that may
   * have a fraction. Negative if it has passed.
   */
  static CalLeftSecs(weekday = 7, hour = 0): number {
    const now = serverNow();
    const days = (weekday || 7) - TimerOfSvr.getWeekDay();
    return TimerOfSvr.ChinaDayStart(now) + days * DAY + hour * HOUR - now;
  }

  /** From 1 (Monday) to 7 (Sunday). */
  static getWeekDay(): number {
    return TimerOfSvr.getDay(serverSeconds()) || 7;
  }

  /** Start of the day in China. */
  static ChinaDayStart(ms: number): number {
    return beginOf(dayOf(ms / SECOND)) * SECOND;
  }

  /** Parses a time in China such as "2024-02-10-00-00-00", the format of tables. */
  static ChinaMoment(text: string): number {
    const [year = 0, month = 1, ...rest] = text.split('-').map(Number);
    return Date.UTC(year, month - 1, ...rest) - AHEAD * SECOND;
  }

  /**
   * Start of the server's next day, regardless of the device's time zone; in seconds by default.
   */
  static GetNextDayTime(inSeconds = true): number {
    const midnight = TimerOfSvr.ChinaDayStart(serverNow()) + DAY;
    return inSeconds ? midnight / SECOND : midnight;
  }

  static GetDayStartTime(ms: number): number {
    return new Date(ms).setHours(0, 0, 0, 0);
  }

  /** Weekday of a server time in China, from 0 (Sunday) to 6 (Saturday). */
  static getDay(seconds: number): number {
    return weekdayOf(dayOf(seconds)) % 7;
  }
}

function partsOfSpan(ms: number, format: string) {
  const seconds = Math.floor(Math.max(ms, 0) / SECOND);
  const hour = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60);
  return {
    day: Math.floor(hour / 24),
    hour,
    h: hour % 24,
    m: HOURS.test(format) ? minutes % 60 : minutes,
    s: seconds % 60,
  };
}

/** The parts of a time that was shifted to its zone. */
function partsOfDate(date: Date) {
  return {
    yy: date.getUTCFullYear(),
    momo: pad(date.getUTCMonth() + 1),
    dd: pad(date.getUTCDate()),
    hour: date.getUTCHours(),
    h: date.getUTCHours(),
    m: date.getUTCMinutes(),
    s: date.getUTCSeconds(),
  };
}

function pad(number: number): string {
  return String(number).padStart(2, '0');
}
