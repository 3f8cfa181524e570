/** Which of the fox's goods buy themselves, and whether they do so now: kept on this device for each player. */

import { storage } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';

const keyOf = (name: string) => `${GlobalData.data.Only64ID}.${name}`;

export const markedOffers = {
  /** Their rows in `shenmishop_cp`, in the order in which they were marked. */
  get rows(): readonly number[] {
    try {
      const rows: unknown = JSON.parse(storage.getItem(keyOf('BuyId')) || '[]');
      return Array.isArray(rows) ? rows : [];
    } catch {
      return [];
    }
  },
  set rows(rows: readonly number[]) {
    storage.setItem(keyOf('BuyId'), JSON.stringify(rows));
  },

  get isOn(): boolean {
    return storage.getItem(keyOf('check')) === '1';
  },
  set isOn(isOn: boolean) {
    storage.setItem(keyOf('check'), isOn ? '1' : '0');
  },
};
