/** A date as the server's calendar has it, wherever the device is: `chinaDate('[momo].[dd]', ms)`. */

import { SECOND } from '#utils/ms';
import { HOUR, MINUTE } from './seconds';
import { TimerOfSvr } from './TimerOfSvr';

const CHINA = 8 * HOUR * SECOND;

export function chinaDate(format: string, ms: number): string {
  const behind = new Date(ms).getTimezoneOffset() * MINUTE * SECOND;
  return TimerOfSvr.FmtDateMs(format, ms + CHINA + behind);
}
