/** How often the fox lays out other goods: now and then for nothing, else for a price. For client and server. */

import { HOUR } from '#utils/seconds';
import type { TryRule } from './tries';

/** The type of her rows in `shenmishop_cp`. */
export const MYSTIC = 2;

/** The VIP level may add free ones. */
export const refreshRule = (more: number): TryRule => ({
  free: 3 + more,
  back: 4 * HOUR,
  prices: [20, 40, 60],
  most: 100,
});
