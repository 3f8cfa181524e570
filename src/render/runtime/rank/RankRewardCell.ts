/** Something that somebody was the first to reach: who it was, all others who did, and the gift for everybody. */

import type { Handler } from '#engine';
import { LT } from '#utils/StrUtils';
import { type Gift, GiftRow } from '../runtime/GiftRow';
import type { Seen } from '../runtime/PlayerHead';

export interface FirstGift extends Gift {
  /** Nobody yet: 虚位以待. */
  first?: (Seen & { name: string }) | undefined;
  /** Shows all who have done it. */
  look: Handler;
}

const NOBODY = 100318;

export class RankRewardCell extends GiftRow {
  override created() {
    super.created();
    this.getChildByName('look')!.on('click', this, () => this.dataSource?.look.run());
  }

  protected override showData(gift: FirstGift | null) {
    super.showData(gift);
    if (!gift) return;
    const { first } = gift;
    this.fillChildren({
      title: { y: 14 },
      person: { visible: !!first, dataSource: first ?? null },
      name: { text: first?.name ?? LT(NOBODY), x: first ? 100 : 22 },
      look: { visible: !!first },
    });
  }
}
