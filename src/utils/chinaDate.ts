/**
 * Formats a date in the server's time zone, regardless of the device's:
 * `chinaDate('[momo].[dd]', ms)`.
 */

import { AHEAD } from './calendar';
import { SECOND } from './ms';
import { MINUTE } from './seconds';
import { TimerOfSvr } from './TimerOfSvr';

export function chinaDate(format: string, ms: number): string {
  const behind = new Date(ms).getTimezoneOffset() * MINUTE * SECOND;
  return TimerOfSvr.FmtDateMs(format, ms + AHEAD * SECOND + behind);
}
