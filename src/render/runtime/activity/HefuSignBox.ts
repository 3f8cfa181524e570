/** Daily gift with its day on a lantern, which is lit from that day on. */

import { type Gift, GiftRow } from '../runtime/GiftRow';

export interface DayGift extends Gift {
  /** Number of the day within its tab, starting at 1. */
  order: number;
  /** Text on the lantern. */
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
  /** The lantern stands in place of a title. */
  protected override get titleEnd(): number {
    const { x, width } = this.getChildByName('day')!;
    return x + width;
  }
}
