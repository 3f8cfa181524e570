/**
 * A milestone with the first player who reached it, a list of all others, and a gift for everybody.
 */

import type { Handler } from '#engine';
import { LT } from '#utils/StrUtils';
import { type Gift, GiftRow } from '../runtime/GiftRow';
import type { Seen } from '../runtime/PlayerHead';

export interface FirstGift extends Gift {
  /** Undefined until somebody has reached it: 虚位以待. */
  first?: (Seen & { name: string }) | undefined;
  /** Opens the list of players who have reached it. */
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
