/** The row of a day that brings a gift: it says which day on a lantern, which is lit once that has come. */

import { type Gift, GiftRow } from '../runtime/GiftRow';

export interface DayGift extends Gift {
  /** Which day of its tab it is, from 1 on. */
  order: number;
  /** What the lantern says, in place of the title. */
  day: string;
}

export class HefuSignBox extends GiftRow {
  protected override showData(gift: DayGift | null) {
    super.showData(gift);
    if (!gift) return;
    const isDark = gift.state === 'locked';
    this.fillChildren({
      lantern: { skin: `ui/days/${isDark ? 'dark' : 'lit'}.png`, alpha: isDark ? 0.7 : 1 },
      day: gift.day,
    });
  }
}
