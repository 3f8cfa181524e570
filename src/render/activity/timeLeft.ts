/** How pages of activities say how much time is left. */

import { DAY, HOUR, MINUTE } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';

const FORMATS = { days: 100931, hours: 100941, minutes: 100933, seconds: 100930 };
const OVER = 100289;
const [CLOCK, DAYS] = [101881, 100327];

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
  if (left > DAY) return FORMATS.days;
  if (left > HOUR) return FORMATS.hours;
  return left > MINUTE ? FORMATS.minutes : FORMATS.seconds;
}

/** As short as icons need it: whole days, and a clock on the last one. */
export const briefly = (left: number) =>
  TimerOfSvr.FmtDateMs(left >= DAY ? `[day]${LT(DAYS)}` : LT(CLOCK), left, true);
