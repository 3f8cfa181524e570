/*
 * Checks the phases and prices of listings on three made-up items that differ only in their
 * protection period.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '#utils/seconds';
import { loadTable } from '../../../tests/loadTable';
import { costOf, phaseOf, surcharge } from './auction';

const [WITH_PROTECTION, WITHOUT, LONG_PROTECTED] = [1, 2, 3];

// 25_100_1_3600 reads as lowest price, highest price, pieces per listing and seconds of
// protection. 10800 seconds equal the publicity period, so that item goes on sale without being
// published.
loadTable(
  'wuping_cp_utf8',
  '物品编号,上架信息',
  `${WITH_PROTECTION},25_100_1_3600`,
  `${WITHOUT},25_100_1_0`,
  `${LONG_PROTECTED},25_100_1_10800`,
);

test.each([
  [WITH_PROTECTION, 0, 'protected', HOUR],
  [WITH_PROTECTION, HOUR - 1, 'protected', HOUR],
  [WITH_PROTECTION, HOUR, 'published', 3 * HOUR],
  [WITH_PROTECTION, 3 * HOUR, 'onSale', DAY],
  [WITH_PROTECTION, DAY, 'expired', 41 * DAY],
  [WITHOUT, 0, 'published', 3 * HOUR],
  [LONG_PROTECTED, 3 * HOUR - 1, 'protected', 3 * HOUR],
  [LONG_PROTECTED, 3 * HOUR, 'onSale', DAY],
])('a listing of item %d is after %d seconds %s', (itemid, now, phase, ends) => {
  const listing = { itemid, auctiontime: 0, auctionendtime: DAY, price: 5 };
  expect(phaseOf(listing, now)).toEqual({ phase, ends });
});

// The sum is rounded, not each piece: 4 * 3 * 11 = 132 tenths make 13, while 55 tenths make 6.
test.each([
  [4, 1, 4],
  [4, 3, 13],
  [5, 1, 6],
  [10, 1, 11],
])('%d each, %d of them cost %d during the publicity period', (price, count, sum) => {
  expect(costOf(price, count, 'published')).toBe(sum);
  expect(costOf(price, count, 'onSale')).toBe(price * count);
});

test('the surcharge of a tenth is rounded down up to four tenths', () => {
  expect([4, 5, 64].map(surcharge)).toEqual([0, 1, 6]);
});
