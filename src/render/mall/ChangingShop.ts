/** Base of the page and the window for shops with changing goods. */

import { handler, type Label, type List, type Node, type View } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import {
  changingShops,
  packOf,
  periodOf,
  type ShopRow,
  untilFilled,
  waresIn,
} from '#logic/entity/changingShops';
import { makeItem } from '#logic/entity/ItemTool';
import type { Messages } from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { onPick } from '../runtime/onPick';
import type { Ware } from '../runtime/runtime/WareCell';
import type { CoinIcon } from '../runtime/shop/CoinIcon';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { type RandomGoods, RandShopTip } from './RandShopTip';

/**
 * Shows the goods, the restocking countdown and the refresh button of one shop, while subclasses
 * set m_Lb and connect refresh to a button. DrawUI rebuilds the display from changingShops and not
 * from the messages themselves, so shop, bag and resource updates can all simply call it. The
 * countdown is separate: Opened starts it, and it starts itself again at the end of a period. A
 * refresh goes out directly or after a confirmation, and its result comes back through answered.
 */
const [DONE, SOLD_OUT] = [0, 6];

/**
 * Sent by sendRefresh and compared in answered, to tell a refresh from other requests with the
 * same answer.
 */
const REFRESH = 0;
/** Texts for the restocking interval, by the bit of its period. */
const PERIODS: Record<number, number> = { 1: 100362, 8: 100832, 16: 100833 };
const ONCE = 100245;
const FREE = 100834;

type ShopView = View & {
  listItem: List;
  imgArrow: Node;
  imgIcon: CoinIcon;
  labNum: Label;
  labTime: Label;
  labRefresh: Label;
  labReset: Label;
  imgResetIcon: CoinIcon;
};

export abstract class ChangingShop<V extends ShopView> extends MgrCmn<V> {
  /** The displayed shop. Must be set before opening. */
  m_Lb: ShopRow | undefined;
  private readonly m_TimerReset = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  protected override takes(): Takes {
    return {
      '2.51': this.DrawUI,
      '2.53': this.answered,
      UIE_URes: this.DrawUI,
      itemCmdUpdateBagItem: this.DrawUI,
    };
  }
  override CanOpen() {
    return !!this.m_Lb;
  }

  private answered({ thecode, shoptype, querytype }: Messages['2.53']) {
    // The page and the window both listen to this message, so each skips answers about a shop that
    // it isn't showing.
    if (!this.isOpen || shoptype !== this.m_Lb?.type) return;
    const isRenewed = thecode === DONE && querytype === REFRESH;
    if (isRenewed) TipMsg.message('换上新货了');
    else TipMsg.StrErr('2.53', thecode);
    if (thecode === DONE) this.DrawUI();
  }

  override InitLay() {
    const { listItem, imgArrow } = this.uiView!;
    onPick(listItem, handler(this, this.pick));
    BindLSTip(listItem, imgArrow);
  }
  override Opened() {
    this.uiView!.listItem.scrollTo(0);
    this.DrawUI();
    this.DrawLabTime();
  }
  override Closed() {
    // Without m_Lb the layer can't open again until a shop is set, and a confirmation that is
    // still on screen no longer sends anything.
    this.m_TimerReset.EndRun();
    this.m_Lb = undefined;
  }

  /** Counts down to the next restocking. The server then sends the new goods unasked. */
  private DrawLabTime() {
    // A shop without a next restocking time gets no countdown, and its label stays empty.
    const left = this.m_Lb && untilFilled(this.m_Lb.resetType, serverSeconds());
    this.uiView!.labTime.text = '';
    if (!left) return;
    this.m_TimerReset.ListenFun = handler(this, this.timeWent);
    this.m_TimerReset.StartRun(left * SECOND);
  }
  private timeWent(left: number, time: string) {
    this.uiView!.labTime.text = `${time} 后补货`;
    // At zero the time to the following restocking is calculated, and the countdown starts over.
    if (left <= 0) this.DrawLabTime();
  }

  // ---- goods ------------------------------------------------------------------------------------

  private get goods(): RandomGoods[] {
    const { type, resetType } = this.m_Lb!;
    const places = changingShops.of(type)?.items ?? [];
    // The id is the position among all slots, taken before unusable ones are dropped. If the
    // second of three slots is dropped, the list has indexes 0 and 1, but the goods keep the ids 0
    // and 2.
    return places.flatMap(({ itemid, itempack, itemcount: limit, buyedcount: buyed }, id) => {
      const pack = packOf(itempack);
      const ware = waresIn(pack).find(({ item }) => item === itemid);
      // An update may have removed what the slot offers.
      if (!pack || !ware) return [];
      const { count: dwCount, price: cost } = ware;
      const paid = { cost, costItem: pack.cost1, costCoin: pack.cost2 };
      const thing = { id, type, dwBaseId: itemid, dwCount, buyed, limit };
      return { ...thing, ...paid, resetType, singleBuyMax: 0, count: '0' };
    });
  }

  DrawUI() {
    if (!this.isOpen || !this.m_Lb) return;
    const { listItem, imgIcon, labNum } = this.uiView!;
    const { goods } = this;
    listItem.array = goods.map((one) => this.wareOf(one));
    // The purse shows the coin of the first ware, or coin 0 if the list is empty.
    const coin = goods[0]?.costCoin ?? 0;
    imgIcon.coinType = coin;
    labNum.text = StrUtils.ShowCoinStr(owned(coin));
    this.drawRefresh();
  }

  private wareOf({ dwBaseId, dwCount, cost, costItem, costCoin, buyed, limit }: RandomGoods): Ware {
    // A shop without a period, or with a bit that isn't in the table, gets the text for ONCE.
    const period = PERIODS[periodOf(this.m_Lb!.resetType)?.bit ?? 0] ?? ONCE;
    // A limit of 0 means no limit: no text, and the ware stays open. With a limit of 5, 2 bought
    // pieces show 2/5, and 5 make it sold.
    return {
      item: makeItem(dwBaseId, dwCount),
      price: { id: costItem || costCoin, count: cost },
      limit: limit ? `${LT(period)} ${buyed}/${limit}` : '',
      state: limit && buyed >= limit ? 'sold' : 'open',
    };
  }

  private pick(index: number) {
    // The index fits because DrawUI fills the list from the same getter, in the same order.
    const goods = this.goods[index]!;
    if (goods.limit && goods.buyed >= goods.limit) TipMsg.StrErr('2.53', SOLD_OUT);
    else RandShopTip.getMe().open(goods);
  }

  // ---- refreshing -------------------------------------------------------------------------------

  private get freeLeft(): number {
    return changingShops.of(this.m_Lb!.type)?.freerefreshcount ?? 0;
  }
  private drawRefresh() {
    const { labRefresh, imgResetIcon, labReset } = this.uiView!;
    const { free, resetCost } = this.m_Lb!;
    const { freeLeft } = this;
    // The cost is written as coin and price with an underscore between them: 2_50 gives coin 2 and
    // price 50. Both are hidden while free refreshes are left.
    const [coin = 0, price = 0] = resetCost.split('_').map(Number);
    imgResetIcon.visible = labReset.visible = !freeLeft;
    labRefresh.text = freeLeft ? `${LT(FREE)}${freeLeft}/${free})` : '刷新';
    imgResetIcon.coinType = coin;
    labReset.text = `${price}`;
  }

  /** Asks for confirmation unless the refresh is free. */
  protected refresh() {
    const [, price] = this.m_Lb!.resetCost.split('_');
    if (this.freeLeft) this.sendRefresh();
    else
      TipBox.STip(
        cStr(`花费${price}元宝，换一批货？`, '#5c3b38', 26),
        handler(this, this.sendRefresh),
      );
  }
  private sendRefresh() {
    // The player may confirm after the shop was closed, and Closed has cleared m_Lb by then.
    if (!this.m_Lb) return;
    this.send2svr('2.52', { querytype: REFRESH, shoptype: this.m_Lb.type });
  }
}
