/** How likely the fox lays out each of her goods at one place; it is the same on all days. */

import { offers } from './shenmishop_cp/mysticShop';

const MYSTIC = 99;
const EVER = 9999;
/** Hundredths of a percent. */
const ALL = 10000;

const items = offers.map((one) => Number.parseInt(one.物品和数量, 10));

export default [...new Set(items)].map((item, at) => ({
  index: at + 1,
  type: MYSTIC,
  kfdaynum: EVER,
  probability: Math.round((ALL * items.filter((one) => one === item).length) / items.length),
  dwBaseId: item,
}));
