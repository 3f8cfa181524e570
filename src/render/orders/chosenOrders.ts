/** Which orders are sent at a tap, and whether a refresh for ingots asks first: kept on this device. */

import { storage } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';

const QUICK = 'xsTaskQuick';
const key = () => `${GlobalData.data.Only64ID}.TaskId`;

export const chosenOrders = {
  /** Their rows in `waimaiorder_cp`. */
  get rows(): readonly number[] {
    try {
      const rows: unknown = JSON.parse(storage.getItem(key()) || '[]');
      return Array.isArray(rows) ? rows : [];
    } catch {
      return [];
    }
  },
  set rows(rows: readonly number[]) {
    storage.setItem(key(), JSON.stringify(rows));
  },

  get isQuick(): boolean {
    return storage.getItem(QUICK) === '1';
  },
  set isQuick(isQuick: boolean) {
    storage.setItem(QUICK, isQuick ? '1' : '0');
  },
};
