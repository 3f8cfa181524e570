/**
 * Orders to send with one tap, and whether refreshes for ingots skip the confirmation. Stored on
 * the device.
 */

import { storage } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { NORMAL } from '#logic/entity/orders';
import { GetLB } from '#logic/tables/CmnTable';
import { keepNumbers, keptNumbers } from '#utils/keptNumbers';

const QUICK = 'xsTaskQuick';
const key = () => `${GlobalData.data.Only64ID}.TaskId`;

export const chosenOrders = {
  /** Selected rows of `waimaiorder_cp`, by default all. */
  get rows(): readonly number[] {
    const kept = keptNumbers(key());
    return kept.length
      ? kept
      : GetLB('waimaiorder_cp')
          .where({ type: NORMAL })
          .map(({ id }) => id);
  },
  set rows(rows: readonly number[]) {
    keepNumbers(key(), rows);
  },

  get isQuick(): boolean {
    return storage.getItem(QUICK) === '1';
  },
  set isQuick(isQuick: boolean) {
    storage.setItem(QUICK, isQuick ? '1' : '0');
  },
};
