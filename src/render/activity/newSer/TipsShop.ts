/** Asks how many the player wants of what an activity exchanges, and buys them. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import type { Reward } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { BuyTip, type Offer } from '../../mall/BuyTip';

/** Where there is no limit. */
const MOST = 99;

interface ShopReward {
  tpl: Reward;
  /** Of one, in a resource or an item. */
  price: { id: number; count: number };
  /** How many were bought. */
  gotted: number;
}

export class TipsShop extends BuyTip<ShopReward> {
  protected offer(): Offer {
    const { tpl, price, gotted } = this.m_Data!;
    const left = tpl.limitCnt ? tpl.limitCnt - gotted : MOST;
    const affordable = price.count ? Math.floor(owned(price.id) / price.count) : MOST;
    // One can be tried with too little: the server says what is missing.
    const max = Math.max(1, Math.min(left, affordable));
    return { item: thingsOf(tpl.rwd0)[0]!, price, max };
  }

  protected reqBuy(num: number) {
    const { mainID: mainid, subID: subid } = this.m_Data!.tpl;
    GlobalRef.send2svr('28.12', { mainid, subid, num });
  }
}
