/** The stall on the road of 神秘探险. It stays until the player leaves it or rolls again. */

import { AdventureAsk, LEAVES } from '#logic/entity/adventure';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbFAOperateRet, stRsGoods } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, view } from '#views';
import { StallWindow } from '../heroExpd/StallWindow';
import { TipMsg } from '../tips/TipMsg';

const LEAVE = 100256;
/** Of the window, with a single row. */
const HEIGHT = 440;

interface ShopInfo {
  readonly goods: readonly stRsGoods[];
}

export class AdventureShop extends StallWindow {
  constructor() {
    // The expedition's stall listens to a view of its own.
    super(view('yuanzheng5'), false);
  }

  /** Opens or updates the stall, or closes it if everything was bought. */
  checkShowGoods(info: ShopInfo | null = this.m_Data) {
    if (!info) return;
    if (info.goods.some(({ bBuy }) => !bBuy)) this.open({ goods: info.goods });
    else this.TurnOff();
  }
  get ChkCanBuy(): boolean {
    return true;
  }

  override InitLay() {
    super.InitLay();
    this.uiView!.height = HEIGHT;
  }
  override Draw() {
    super.Draw();
    const { btnOper } = this.uiView!;
    btnOper.disabled = false;
    btnOper.label = LT(LEAVE);
  }

  protected buy(param1: OnlyId) {
    this.send2svr('28.84', { opttype: AdventureAsk.deal, param1 }, this.answered);
  }
  private answered({ errcode }: pbFAOperateRet) {
    TipMsg.StrErr('28.85', errcode);
  }

  protected override taps(): Taps<'yuanzheng5'> {
    return this.closingAfter({ btnOper: () => this.buy(LEAVES) });
  }
}
