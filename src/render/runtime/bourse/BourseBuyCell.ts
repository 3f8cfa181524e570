/** A listing that can be bought. While it is only published, it costs 10% more. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem } from '#logic/cusCmd/BourdeRet';
import { type Phase, surcharge } from '#logic/entity/auction';
import { ListingCell, MAX_LINES } from './ListingCell';

/** A fifth line of traits takes the usual place of the time. */
const [BELOW, BESIDE] = [144, 330];

export class BourseBuyCell extends ListingCell {
  override created() {
    super.created();
    this.getChildByName('buy')?.on('click', this, this.buy);
  }

  protected override parts({ price }: AuctionItem, phase: Phase) {
    const isFree = phase === 'published' || phase === 'onSale';
    const more = phase === 'published' ? surcharge(price) : 0;
    return {
      buy: { visible: isFree, dataSource: { price: { dataSource: { sum: `${price}` } } } },
      wait: { visible: !isFree },
      more: { visible: more > 0, dataSource: { sum: `+${more}` } },
    };
  }
  protected override placeOfTime(lines: number) {
    return lines < MAX_LINES ? BELOW : BESIDE;
  }
  protected override ended(phase: Phase) {
    if (phase === 'onSale') GlobalRef.s_Purchase.ReqList();
  }

  private buy() {
    if (this.listing) GlobalRef.s_Purchase.buy(this.listing);
  }
}
