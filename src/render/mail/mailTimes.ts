/** Age and expiry of letters. */

import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { DAY, HOUR, MINUTE } from '#utils/seconds';

/**
 * Turns a letter's sending time and storage days into the seconds left and into short texts,
 * measured against the server's clock.
 */
interface Kept {
  tSendTime: number;
  keepDay: number;
}

export const secondsLeft = ({ tSendTime, keepDay }: Kept) =>
  tSendTime + keepDay * DAY - serverSeconds();

export function ageOf({ tSendTime }: Kept): string {
  const age = serverSeconds() - tSendTime;
  if (age < MINUTE) return LT(100743);
  if (age < HOUR) return Math.floor(age / MINUTE) + LT(100658);
  if (age < DAY) return Math.floor(age / HOUR) + LT(100659);
  return Math.floor(age / DAY) + LT(100744);
}

export function expiryOf(mail: Kept): string {
  const left = secondsLeft(mail);
  const units: [number, number][] = [
    [DAY, 100327],
    [HOUR, 100598],
    [MINUTE, 100618],
  ];
  // The largest unit that fits wins: 90000 seconds left give 1 day, 5400 give 1 hour. Below a
  // minute, or after expiry, none fits and a fixed text is used.
  const unit = units.find(([length]) => left >= length);
  const time = unit ? Math.floor(left / unit[0]) + LT(unit[1]) : LT(100745);
  return time + LT(100746);
}
