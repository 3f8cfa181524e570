/** Formats the remaining time on pages of activities. */

import { DAY, HOUR, MINUTE } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';

const FORMATS = { days: 100931, hours: 100941, minutes: 100933, seconds: 100930 };
const OVER = 100289;
const [DAYS, HOURS] = [100327, 100598];

/**
 * Text and colour for light backgrounds. The last minute has a different colour. `left` is in ms.
 */
export function GetTimeShowMod(left: number) {
  const isShort = left <= MINUTE;
  return {
    str: left > 0 ? TimerOfSvr.FmtDateMs(LT(formatOf(left)), left, true) : LT(OVER),
    col: isShort ? '#c45050' : '#d0620b',
    isShort,
  };
}

function formatOf(left: number): number {
  if (left >= DAY) return FORMATS.days;
  if (left >= HOUR) return FORMATS.hours;
  return left >= MINUTE ? FORMATS.minutes : FORMATS.seconds;
}

/**
 * Short format for icons: whole days, whole hours on the last day, and minutes and seconds in the
 * last hour.
 */
export function briefly(left: number): string {
  const hours = left >= HOUR ? `[h]${LT(HOURS)}` : '[mm]:[ss]';
  return TimerOfSvr.FmtDateMs(left >= DAY ? `[day]${LT(DAYS)}` : hours, left, true);
}
