/** The altar's hero exchange. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GetWayTip } from '../tips/GetWayTip';
import { WISH_GOODS } from './goods';
import { HeroExchange } from './HeroExchange';

const RULES = 100136;

export class MgrLongShenTrans extends MgrCmn<Views['longshenjitan2']> {
  /**
   * The exchange itself runs in `HeroExchange`; this class supplies the view, prices and tabs. The
   * callbacks look up `uiView` when called, as it isn't there yet while the fields are
   * initialised.
   */
  private readonly exchange = new HeroExchange(this, {
    codes: ['3.102', '3.103', '3.104'],
    rules: RULES,
    // Cost from the first row matching `worth`, or undefined without one.
    priceOf: (worth) => GetLB('herozhuanhuan_cp').where(worth)[0]?.cost,
    tab: () => this.uiView!.tabType.selectedIndex,
    // The tabs take no taps during a wait, so the player can't switch them then.
    waits: (isWaiting) => {
      this.uiView!.tabType.mouseEnabled = !isWaiting;
    },
  });

  constructor() {
    super(view('longshenjitan2'));
  }

  /** Object id of the hero who may be replaced, 0 without an offer. */
  get TransID(): number {
    return this.exchange.source;
  }

  override MgrInit() {
    this.backToMgr = GlobalRef.s_XuYuanSummon;
  }
  protected override takes(): Takes {
    return { itemCmdUpdateBagItem: this.drawPurses };
  }
  protected override listeners() {
    return [this.exchange];
  }

  /**
   * Purses and `WISH_GOODS` are paired by position, so there may be no more goods than the three
   * purses.
   */
  override InitLay() {
    for (const [at, item] of WISH_GOODS.entries()) {
      const purse = this.purses[at]!;
      purse.itemID = item;
      purse.on('click', null, () => GetWayTip.getMe().openID(item));
    }
    this.exchange.begin();
    this.uiView!.tabType.selectHandler = handler(this, this.OnSelType);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = 0;
    this.drawPurses();
    this.exchange.open();
  }
  /**
   * Resetting the index to -1 makes the 0 set by the next `Opened` a change, which draws the
   * exchange through `OnSelType`. The -1 itself is ignored there.
   */
  override Closed() {
    this.exchange.close();
    this.uiView!.tabType.selectedIndex = -1;
  }

  private OnSelType(tab: number) {
    if (tab >= 0) this.exchange.draw();
  }
  private get purses() {
    const { boxCost0, boxCost1, boxCost2 } = this.uiView!;
    return [boxCost0, boxCost1, boxCost2];
  }
  /**
   * Skipped while closed; `Opened` catches up on amounts that changed meanwhile.
   */
  private drawPurses() {
    if (this.isOpen) for (const purse of this.purses) purse.refresh();
  }
}
