/** Asks for the quantity and buys goods. */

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

/** Reasons for refusing a purchase, by the server's result codes. */
const REFUSED = { sold: 2, vip: 9, locked: 12 };
const SOLD_FOR_GOOD = '已经卖完了，看看别的吧';

export class TipBuyItm extends BuyTip<Goods> {
  /** Opens the dialog when a ware of the list is tapped. */
  static sellFrom(list: List) {
    list.selectHandler = handler(null, (at: number) => {
      const ware: GoodsWare | undefined = list.array[at];
      if (!ware) return;
      list.selectedIndex = -1;
      TipBuyItm.getMe().offerWare(ware);
    });
  }
  /** Initial quantity. */
  private start = 1;

  /** Opens the dialog, or explains why the ware isn't available. */
  private offerWare(ware: GoodsWare, start = 1) {
    this.start = start;
    const useless = whyUseless(ware.goods);
    if (ware.state === 'open') this.open(ware.goods);
    else if (useless) TipMsg.message(useless);
    else if (ware.state === 'sold' && !ware.goods.resetType) TipMsg.message(SOLD_FOR_GOOD);
    else TipMsg.StrErr('4.18', REFUSED[ware.state]);
  }

  /** Offers an item that the mall sells without conditions, at first as many as the player lacks. */
  openByID(item: number, lacked = 1) {
    const rows = CmnTable.GetLBList('shangcheng_cp');
    const row = rows.find(({ dwBaseId, unlockNum }) => dwBaseId === item && !unlockNum);
    if (row) this.offerWare(wareOf(row), lacked);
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
    return { item, price, max, start: this.start, flag };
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
