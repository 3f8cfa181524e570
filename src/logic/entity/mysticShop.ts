/**
 * Refreshes of the mystic shop: a free one every few hours, more for a price. Shared by client and
 * server.
 */

import { HOUR } from '#utils/seconds';
import type { TryRule } from './tries';

/** Type of its rows in `shenmishop_cp`. */
export const MYSTIC = 2;

/** `more` is the number of extra free refreshes for VIPs. */
export const refreshRule = (more: number): TryRule => ({
  free: 3 + more,
  back: 4 * HOUR,
  prices: [20, 40, 60],
  most: 100,
});
