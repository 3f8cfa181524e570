/**
 * Shop whose goods unlock with the player's progress, such as that of a tower:
 * `GlobalRef.s_XGShop.openType(6, -1, { topfloor })`.
 */

import type { Results, Takes } from '#frame/Notice';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { fitRows } from '../windows/fitRows';
import { ALL, hasUnlocked, showPurse, unitOf, waresOnTheWay } from './goods';
import { TipBuyItm } from './TipBuyItm';

const PASSED = 102003;

export class MgrXGShop extends MgrCmn<Views['shop6']> {
  override leavesOthers = true;

  private m_MainType = 0;
  private m_SubType = ALL;
  private progress = 0;

  constructor() {
    super(view('shop6'));
  }

  protected override takes(): Takes {
    return { UIE_URes: this.DrawUI, itemCmdUpdateBagItem: this.DrawUI, '4.20': this.DrawUI };
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }

  /** Opens all shops of a type, or a single one. `topfloor` is the player's progress. */
  openType(type: number, shop: number, { topfloor }: { topfloor: number }) {
    // The three fields are set before the shop opens because DrawUI reads them, both now and on
    // later messages. An open shop is redrawn through Opened, so it also gets resized and scrolled
    // for the new type.
    this.m_MainType = type;
    this.m_SubType = shop;
    this.progress = topfloor;
    if (this.isOpen) this.Opened();
    else this.TurnOn();
  }

  /**
   * Uses the progress it is given, not the stored one, so it can be asked before openType and
   * changes nothing.
   */
  chkGoods(type: number, progress: number): boolean {
    return hasUnlocked(type, progress);
  }

  override InitLay() {
    const lay = this.uiView!;
    TipBuyItm.sellFrom(lay.listItem);
    BindLSTip(lay.listItem, lay.imgArrow);
  }
  /**
   * Fitting and scrolling are done here, after the list is filled, and not in DrawUI, so redraws
   * caused by messages do not repeat them.
   */
  override Opened() {
    this.DrawUI();
    fitRows(this.uiView!, this.uiView!.listItem, { minRows: 1 });
    this.uiView!.listItem.scrollTo(0);
  }

  DrawUI() {
    if (!this.isOpen) return;
    const { shopTitle, htmlDesc, listItem, imgIcon, labNum } = this.uiView!;
    const wares = waresOnTheWay(listItem, this.m_MainType, this.progress, this.m_SubType);
    listItem.array = wares;
    const [first] = wares;
    // Title, unit and currency are all read from the first ware. Without wares the list is emptied
    // and those labels keep their previous content.
    if (!first) return;
    shopTitle.text = first.goods.shopName;
    htmlDesc.innerHTML =
      cStr(LT(PASSED), '#5c3b38', 25) +
      cStr(` ${this.progress} `, '#d0620b', 28) +
      cStr(unitOf(first.goods), '#5c3b38', 25);
    showPurse(first.goods, imgIcon, labNum);
  }
}
