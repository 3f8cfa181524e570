/** Buys stamina for visits, as often as the player selects. */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeItem } from '#logic/entity/ItemTool';
import { STAMINA_BOUGHT } from '#logic/entity/maids';
import { BuyTip, type Offer } from '../mall/BuyTip';

const STAMINA = 206189;

export class LayBuyBeautyPower extends BuyTip {
  private get YbCost(): number {
    return GlobalRef.m_LordLev.Price;
  }
  chkMax(): number {
    const { MaxDayBuyCnt, BuyCnt } = GlobalRef.m_LordLev;
    const affordable = Math.floor(ResTypeEm.GetOwnResNum(ResTypeEm.RTE_YB) / this.YbCost);
    // The smaller of the purchases left today and those the player can pay for. With a limit of
    // 10, 7 bought and ingots for 5, that is 3. It never falls below 0.
    return Math.max(0, Math.min(MaxDayBuyCnt - BuyCnt, affordable));
  }

  /**
   * The selection starts at the maximum, so the player lowers it to buy less.
   */
  protected offer(): Offer {
    const max = this.chkMax();
    return {
      item: makeItem(STAMINA, STAMINA_BOUGHT),
      price: { id: ResTypeEm.RTE_YB, count: this.YbCost },
      max,
      start: max,
    };
  }
  protected reqBuy(count: number) {
    GlobalRef.m_LordLev.BuyPower(count);
  }
}
