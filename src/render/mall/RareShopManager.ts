/** Page of rare goods, paid with coins from limited packs. */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RARE } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { TipItm } from '../item/TipItm';
import { RTNav } from '../runtime/runtime/RTNav';
import { goodsOf, opensAt, showPurse, wareOf } from './goods';
import { RarePage, type RareWare } from './RarePage';

/**
 * Fills a page of the mall with the goods of type `RARE`. `wares` gives each one the usual list
 * data and, as its `goods`, the fields that `RareGoods` asks for. A result of '4.18' redraws the
 * page, and if the list is empty then, the page names the unlock level instead.
 */
const NO_LIMIT = -1;
/** Currency of this page. */
const COIN = 400097;

export class RareShopManager extends RarePage<Views['shangcheng1']> {
  protected readonly soldOut = 101509;

  constructor() {
    super(view('shangcheng1'));
  }
  override MgrInit() {
    RTNav.AddNav('tabShop', 4, this, 'boxContent', GlobalRef.s_ShopMgr);
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }

  protected override taps(): Taps<'shangcheng1'> {
    return { imgIcon: () => TipItm.getMe().openId(COIN) };
  }

  override DrawUI() {
    super.DrawUI();
    if (this.isOpen && !this.uiView!.listItem.array.length) this.tellUnlockLevel();
  }
  /** Tells new players at which level the goods unlock, and shows their currency. */
  private tellUnlockLevel() {
    const { labNone, imgIcon, labNum } = this.uiView!;
    // Reads the table directly, because `goodsOf` applies the player's level and other conditions
    // and would leave out the very goods whose level is wanted.
    const goods = GetLB('shangcheng_cp').where({ type: RARE });
    labNone.text = opensAt(goods, '珍宝阁');
    showPurse(goods[0], imgIcon, labNum);
  }

  protected wares(): RareWare[] {
    return goodsOf(RARE).map((tpl) => {
      const ware = wareOf(tpl);
      const gotted = purchases.of(tpl.id);
      const { id: cointype } = ware.price;
      // A limit of 0 becomes -1, which `RareShopTip` takes as unlimited. With price 0 it asks
      // `priceOf(tpl)` for the price.
      return { ...ware, goods: { tpl, limit: tpl.limit || NO_LIMIT, gotted, price: 0, cointype } };
    });
  }
}
