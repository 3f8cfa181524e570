/** Asks for the quantity and buys rare goods, which may be limited for the whole server. */

import { owned } from '#logic/data/owned';
import { makeItem } from '#logic/entity/ItemTool';
import { type Goods, priceOf } from '#logic/entity/mall';
import { BuyTip, type Offer } from './BuyTip';

const NO_LIMIT = -1;
const MAX_COUNT = 99;

export interface RareGoods {
  tpl: Goods;
  limit: number;
  gotted: number;
  /** 0 for goods exchanged for an item that is named in their row. */
  price: number;
  cointype: number;
}

export class RareShopTip extends BuyTip<RareGoods> {
  protected offer(): Offer {
    const { tpl, limit, gotted, price, cointype } = this.m_Data!;
    const left = limit === NO_LIMIT ? MAX_COUNT : limit - gotted;
    const max = price ? Math.min(Math.floor(owned(cointype) / price), left) : left;
    return {
      item: makeItem(tpl.dwBaseId, tpl.dwCount),
      price: price ? { id: cointype, count: price } : priceOf(tpl),
      max: max || tpl.singleBuyMax,
    };
  }

  protected reqBuy(count: number) {
    this.send2svr('4.19', { dwGoodsID: this.m_Data!.tpl.id, nCount: count });
  }
}
