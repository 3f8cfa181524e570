/** When the way to a page of small gifts shows a dot: not for each by itself, but before any is lost. */

import { DAY } from '#utils/ms';

const ENOUGH = 5;

/** `left`: how long they can still be claimed, in ms. */
export const isWorthAVisit = (gifts: number, left = Infinity): boolean =>
  gifts >= ENOUGH || (gifts > 0 && left <= DAY);
