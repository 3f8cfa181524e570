/** Which orders are sent at a tap, and whether a refresh for ingots asks first: kept on this device. */

import { storage } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { keepNumbers, keptNumbers } from '#utils/keptNumbers';

const QUICK = 'xsTaskQuick';
const key = () => `${GlobalData.data.Only64ID}.TaskId`;

export const chosenOrders = {
  /** Their rows in `waimaiorder_cp`. */
  get rows(): readonly number[] {
    return keptNumbers(key());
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
