/** Asks how many the player wants of rare goods, of which there may be only so many for the whole server, and buys them. */

import { IntPair } from '#logic/tables/IntPair';
import { isResource } from '#logic/tables/isResource';
import { BuyTip, type Offer } from './BuyTip';
import { type Goods, type Price, priceIn, priceOf } from './goods';

const NO_LIMIT = -1;
const MOST = 99;

export interface RareGoods {
  tpl: Goods;
  limit: number;
  gotted: number;
  /** 0 for goods that are exchanged for an item of their row. */
  price: number;
  cointype: number;
}

export class RareShopTip extends BuyTip<RareGoods> {
  protected offer(): Offer {
    const { tpl, limit, gotted, price } = this.m_Data!;
    const left = limit === NO_LIMIT ? MOST : limit - gotted;
    const paid = this.price;
    const max = price ? Math.min(Math.floor(paid.have / price), left) : left;
    return {
      item: new IntPair(tpl.dwBaseId, tpl.dwCount).toEntityItem(),
      price: paid,
      max: max || tpl.singleBuyMax,
    };
  }

  private get price(): Price {
    const { tpl, price, cointype } = this.m_Data!;
    if (!price) return { ...priceOf(tpl), have: Number.POSITIVE_INFINITY };
    return isResource(cointype) ? priceIn(price, cointype) : priceIn(price, 0, cointype);
  }

  protected reqBuy() {
    this.send2svr('4.19', { dwGoodsID: this.m_Data!.tpl.id, nCount: this._buyNum });
  }
}
