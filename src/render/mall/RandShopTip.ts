/** Asks how many the player wants of goods that a shop draws anew each day, and buys them. */

import type { Takes } from '#frame/Notice';
import { makeItem } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { BuyTip, type Offer } from './BuyTip';

const BUY = 1;
const MOST = 99;
/** 折 */
const OFF = 100247;

/** Goods in one of the shop's places. */
export interface RandomGoods {
  /** The place. */
  id: number;
  /** The shop. */
  type: number;
  dwBaseId: number;
  dwCount: number;
  cost: number;
  /** What is paid: an item or, where that is 0, a resource. */
  costItem: number;
  costCoin: number;
  buyed: number;
  /** 0 is no limit. */
  limit: number;
  singleBuyMax: number;
  /** The bits of how often the shop is filled anew. */
  resetType?: number;
  /** The price in thousandths of a tenth of the usual one, "0" for none. */
  count: string;
}

export class RandShopTip extends BuyTip<RandomGoods> {
  /** The purchase names a place, where something else lies now. */
  protected override takes(): Takes {
    return { '2.51': () => this.TurnOff() };
  }

  protected offer(): Offer {
    const { dwBaseId, dwCount, cost, costItem, costCoin, count, ...goods } = this.m_Data!;
    const rest = goods.limit ? goods.limit - goods.buyed : MOST;
    return {
      item: makeItem(dwBaseId, dwCount),
      price: { id: costItem || costCoin, count: cost },
      max: Math.min(rest, goods.singleBuyMax || rest),
      flag: Number(count) ? Number(count) / 1000 + LT(OFF) : '',
    };
  }

  protected reqBuy(count: number) {
    const { type: shoptype, id: itemindex } = this.m_Data!;
    this.send2svr('2.52', { querytype: BUY, shoptype, itemindex, buynum: count });
  }
}
