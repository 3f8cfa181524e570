/** Asks for the quantity of an activity's goods, and buys them. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import type { Reward } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { BuyTip, type Offer } from '../../mall/BuyTip';

/** Maximum quantity if there is no limit. */
const MAX_COUNT = 99;

interface ShopReward {
  tpl: Reward;
  /** Price of one, in a resource or an item. */
  price: { id: number; count: number };
  /** Number already bought. */
  gotted: number;
}

export class TipsShop extends BuyTip<ShopReward> {
  protected offer(): Offer {
    const { tpl, price, gotted } = this.m_Data!;
    const left = tpl.limitCnt ? tpl.limitCnt - gotted : MAX_COUNT;
    const affordable = price.count ? Math.floor(owned(price.id) / price.count) : MAX_COUNT;
    // At least one, so that the server can tell the player what is missing.
    const max = Math.max(1, Math.min(left, affordable));
    return { item: thingsOf(tpl.rwd0)[0]!, price, max };
  }

  protected reqBuy(num: number) {
    const { mainID: mainid, subID: subid } = this.m_Data!.tpl;
    GlobalRef.send2svr('28.12', { mainid, subid, num });
  }
}
