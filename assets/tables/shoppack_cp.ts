/**
 * What the places of the changing shop are filled from: above all what skills need, at four fifths
 * of its price.
 */

import { worth } from '#balance';

const [COPPER, INGOTS] = [1, 2];
const OFF = 0.8;
/** Copper is worth what it is to a player of this level. */
const LEVEL = 35;

/** Each has what may lie there, and how often it can be bought. */
const packs: readonly [currency: number, ...goods: [id: number, count: number, limit: number][]][] =
  [
    [INGOTS, [480011, 4, 2], [430038, 1, 2]],
    [INGOTS, [480012, 2, 1], [206193, 1, 1], [430032, 6, 2]],
    [INGOTS, [206101, 1, 1], [207011, 2, 2], [207021, 1, 1]],
    [COPPER, [480011, 2, 1], [480022, 2, 1]],
    [COPPER, [390002, 10, 2], [480001, 10, 2]],
    [COPPER, [430032, 5, 2], [480021, 20, 2]],
  ];

const priceOf = (currency: number, id: number, count: number) => {
  const price = (OFF * worth(id) * count) / worth(currency, LEVEL);
  return currency === COPPER ? Math.round(price / 1000) * 1000 : Math.round(price);
};

export default packs.map(([currency, ...goods], at) => ({
  id: at + 1,
  packID: at + 1,
  items: goods
    .map(([id, count, limit]) => [id, count, limit, priceOf(currency, id, count)].join('_'))
    .join('|'),
  cost1: 0,
  cost2: currency,
}));
