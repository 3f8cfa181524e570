/** Base of the mall's pages for goods with special conditions. */

import { handler, type Label, type List, type Node, type View } from '#engine';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import type { Ware } from '../runtime/runtime/WareCell';
import type { CoinIcon } from '../runtime/shop/CoinIcon';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { TipMsg } from '../tips/TipMsg';
import { showPurse, whyUseless } from './goods';
import { type RareGoods, RareShopTip } from './RareShopTip';

type PageView = View & { listItem: List; imgArrow: Node; imgIcon: CoinIcon; labNum: Label };

/** A list entry with the data for the dialog. */
export interface RareWare extends Ware {
  goods: RareGoods;
}

/**
 * A subclass supplies the wares and the message for sold-out goods; drawing and taps are handled
 * here. A subclass with more messages has to spread super.takes(), or it loses these redraws.
 */
export abstract class RarePage<V extends PageView> extends MgrCmn<V> {
  /** Message for tapping something that is sold out. */
  protected abstract readonly soldOut: number;
  /**
   * Called for every draw and again for every tap, so it should have no side effects and keep a
   * stable order.
   */
  protected abstract wares(): RareWare[];

  protected override takes(): Takes {
    return { UIE_URes: this.DrawUI, itemCmdUpdateBagItem: this.DrawUI, '4.20': this.DrawUI };
  }

  override InitLay() {
    const { listItem, imgArrow } = this.uiView!;
    onPick(listItem, handler(this, this.onClick));
    BindLSTip(listItem, imgArrow);
  }
  override Opened() {
    this.uiView!.listItem.scrollTo(0);
    this.DrawUI();
  }

  DrawUI() {
    // Messages can call this while the page is closed.
    if (!this.isOpen) return;
    const { listItem, imgIcon, labNum } = this.uiView!;
    const wares = this.wares();
    listItem.array = wares;
    // The list may be empty for new players.
    showPurse(wares[0]?.goods.tpl, imgIcon, labNum);
  }

  private onClick(index: number) {
    // The wares are built afresh, so the tap is judged by the current state and not by what was
    // last drawn. The index has to mean the same item in both.
    const { goods, price, state } = this.wares()[index]!;
    // The first obstacle decides, so a sold-out item never sends the player looking for currency.
    // With a price of 100, owning 99 opens the hint on getting more, and owning exactly 100 opens
    // the purchase dialog.
    const useless = whyUseless(goods.tpl);
    if (useless) TipMsg.message(useless);
    else if (state === 'sold') TipMsg.messageLocal(this.soldOut);
    else if (owned(price.id) < price.count) GetWayTip.getMe().openID(price.id);
    else RareShopTip.getMe().open(goods);
  }
}
