/**
 * Offers of the fox's shop to buy automatically, and whether that is switched on. Stored on the
 * device for each player.
 */

import { storage } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { keepNumbers, keptNumbers } from '#utils/keptNumbers';

const keyOf = (name: string) => `${GlobalData.data.Only64ID}.${name}`;

export const markedOffers = {
  /** Rows of `shenmishop_cp` in the order in which they were marked. */
  get rows(): readonly number[] {
    return keptNumbers(keyOf('BuyId'));
  },
  set rows(rows: readonly number[]) {
    keepNumbers(keyOf('BuyId'), rows);
  },

  get isOn(): boolean {
    return storage.getItem(keyOf('check')) === '1';
  },
  set isOn(isOn: boolean) {
    storage.setItem(keyOf('check'), isOn ? '1' : '0');
  },
};
