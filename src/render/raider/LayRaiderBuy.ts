/** Dialog to buy stamina for raids. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { makeItem } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { BuyTip, type Offer } from '../mall/BuyTip';

/**
 * Sells raid stamina for ingots: the opener hands over the price and how many are left, and the
 * chosen count goes to s_Grab, which sends the request.
 */
const STAMINA = 206113;
/** Whether the tables have what the dialog shows. */
export const sellsStamina = () => GetLB('wuping_cp_utf8').find(STAMINA) !== undefined;

export class LayRaiderBuy extends BuyTip<{ left: number; price: number }> {
  /**
   * The maximum is the lower of what is left and what the ingots pay for: 5 left, price 50 and 120
   * ingots give 2.
   */
  protected offer(): Offer {
    const { left, price } = this.m_Data!;
    return {
      item: makeItem(STAMINA, GlobalID.getVal(GameValue.staminaOfRaids)),
      price: { id: Resource.INGOTS, count: price },
      max: Math.min(left, Math.floor(owned(Resource.INGOTS) / price)),
    };
  }
  protected reqBuy(count: number) {
    GlobalRef.s_Grab.buyStamina(count);
  }
}
