/** Asks for the quantity and buys goods of a shop that changes daily. */

import type { Takes } from '#frame/Notice';
import { makeItem } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { BuyTip, type Offer } from './BuyTip';

const BUY = 1;
const MAX_COUNT = 99;
/** The character 折 */
const OFF = 100247;

/** Goods in one of the shop's slots. */
export interface RandomGoods {
  /** Index of the slot. */
  id: number;
  /** Type of the shop. */
  type: number;
  dwBaseId: number;
  dwCount: number;
  cost: number;
  /** Currency: an item, or if that is 0, a resource. */
  costItem: number;
  costCoin: number;
  buyed: number;
  /** 0 for unlimited. */
  limit: number;
  singleBuyMax: number;
  /** Bits of the restocking period. */
  resetType?: number;
  /** Discounted price in ten-thousandths of the regular one, "0" for none. */
  count: string;
}

export class RandShopTip extends BuyTip<RandomGoods> {
  /** Purchases name a slot, which now contains something else. */
  protected override takes(): Takes {
    return { '2.51': () => this.TurnOff() };
  }

  protected offer(): Offer {
    const { dwBaseId, dwCount, cost, costItem, costCoin, count, ...goods } = this.m_Data!;
    const rest = goods.limit ? goods.limit - goods.buyed : MAX_COUNT;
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
