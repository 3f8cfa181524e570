/** Asks how many of some goods the player wants, and buys them. */

import { handler, type List } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Goods } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { skinRow } from '#logic/entity/skins';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Taps } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { BuyTip, type Offer } from './BuyTip';
import { type GoodsWare, left, wareOf, whyUseless } from './goods';

/** Why goods can't be had, in the server's words for a purchase that it refuses. */
const REFUSED = { sold: 2, vip: 9, locked: 12 };

export class TipBuyItm extends BuyTip<Goods> {
  /** Lets the player buy from a list of wares by tapping them. */
  static sellFrom(list: List) {
    list.selectHandler = handler(null, (at: number) => {
      const ware: GoodsWare | undefined = list.array[at];
      if (!ware) return;
      list.selectedIndex = -1;
      TipBuyItm.getMe().offerWare(ware);
    });
  }
  /** Says why not, if it can't be had. */
  private offerWare(ware: GoodsWare) {
    const useless = whyUseless(ware.goods);
    if (ware.state === 'open') this.open(ware.goods);
    else if (useless) TipMsg.message(useless);
    else TipMsg.StrErr('4.18', REFUSED[ware.state]);
  }

  /** For an item that the mall sells to everybody. */
  openByID(item: number) {
    const rows = CmnTable.GetLBList('shangcheng_cp');
    const row = rows.find(({ dwBaseId, unlockNum }) => dwBaseId === item && !unlockNum);
    if (row) this.offerWare(wareOf(row));
  }

  protected override taps(): Taps<'daojugoumai'> {
    return { ...super.taps(), btnTry: this.tryOn };
  }
  override Draw() {
    super.Draw();
    this.uiView!.btnTry.visible = !!this.skin;
  }

  protected offer(): Offer {
    const goods = this.m_Data!;
    const { item, price, flag } = wareOf(goods);
    const max = Math.max(0, left(goods, purchases.of(goods.id)));
    return { item, price, max, flag };
  }

  private get skin() {
    return skinRow(CmnTable.GetItemLB(this.m_Data!.dwBaseId)?.fashion ?? 0);
  }
  private tryOn() {
    GlobalRef.s_CardDisTip.showFashion({ fashionTpl: this.skin! });
  }

  protected reqBuy(count: number) {
    this.send2svr('4.19', { dwGoodsID: this.m_Data!.id, nCount: count });
  }
}
