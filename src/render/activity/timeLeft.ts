/** How pages of activities say how much time is left. */

import { DAY, HOUR, MINUTE } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';

const FORMATS = { days: 100931, hours: 100941, minutes: 100933, seconds: 100930 };
const OVER = 100289;
const [DAYS, HOURS] = [100327, 100598];

/** Words and colour on paper for a time in ms; the last minute looks different. */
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

/** As short as icons need it: whole days, whole hours on the last one, and a clock in the last hour. */
export function briefly(left: number): string {
  const hours = left >= HOUR ? `[h]${LT(HOURS)}` : '[mm]:[ss]';
  return TimerOfSvr.FmtDateMs(left >= DAY ? `[day]${LT(DAYS)}` : hours, left, true);
}
