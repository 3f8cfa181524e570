/** Formats the time since an event: "刚刚", "12分钟前", "3小时前", "2天前". */

import { SECOND } from './ms';
import { serverSeconds } from './player';
import { LT } from './StrUtils';
import { DAY, HOUR, MINUTE } from './seconds';
import { TimerOfSvr } from './TimerOfSvr';

const Text = { now: 100743, minutes: 100658, hours: 100659, days: 101440 };

/** `time` is in seconds since 1970. */
export function timeAgo(time: number): string {
  const seconds = Math.max(0, serverSeconds() - time);
  if (seconds < MINUTE) return LT(Text.now);
  if (seconds < HOUR) return Math.floor(seconds / MINUTE) + LT(Text.minutes);
  if (seconds < DAY) return Math.floor(seconds / HOUR) + LT(Text.hours);
  return TimerOfSvr.FmtDateMs(LT(Text.days), seconds * SECOND, true);
}
