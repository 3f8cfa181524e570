/**
 * Formats a date in the server's time zone, regardless of the device's:
 * `chinaDate('[momo].[dd]', ms)`.
 */

import { AHEAD } from './calendar';
import { SECOND } from './ms';
import { TimerOfSvr } from './TimerOfSvr';

export const chinaDate = (format: string, ms: number): string =>
  TimerOfSvr.FmtDateMs(format, ms, false, AHEAD * SECOND);
