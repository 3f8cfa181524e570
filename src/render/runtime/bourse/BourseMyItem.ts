/**
 * One of the player's own listings: it can be taken down or, once expired, taken back or listed
 * again.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Phase } from '#logic/entity/auction';
import { ListingCell, type ShownListing } from './ListingCell';

const [ALONE, BEHIND_PRICE] = [144, 264];

export class BourseMyItem extends ListingCell {
  override created() {
    super.created();
    for (const act of ['takeDown', 'takeBack', 'relist', 'share'] as const) {
      this.getChildByName(act)?.on('click', this, this.act, [act]);
    }
  }
  private act(act: 'takeDown' | 'takeBack' | 'relist' | 'share') {
    if (this.listing) GlobalRef.s_Stall[act](this.listing);
  }

  protected override parts({ price, isGone }: ShownListing, phase: Phase) {
    const isOver = phase === 'expired';
    return {
      ground: `ui/baseImg/row${isOver || isGone ? '_pale' : ''}.png`,
      price: { visible: !isOver, dataSource: { sum: `${price}` } },
      like: { visible: !isOver },
      share: { visible: !isOver && !isGone },
      takeDown: { visible: !isOver && !isGone },
      takeBack: { visible: isOver && !isGone },
      relist: { visible: isOver && !isGone },
    };
  }
  protected override placeOfTime(_lines: number, phase: Phase) {
    return phase === 'expired' ? ALONE : BEHIND_PRICE;
  }
  /** Unclaimed listings are eventually returned to the bag. */
  protected override ended(phase: Phase) {
    if (phase === 'expired') GlobalRef.s_Stall.ask();
  }
}
