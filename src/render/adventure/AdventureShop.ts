/** The stall on the road of 神秘探险. It stays until the player leaves it or rolls again. */

import { AdventureAsk, LEAVES } from '#logic/entity/adventure';
import type { stRsGoods } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { StallGoods } from '../runtime/yuanzheng/RTYZGoods';
import { TipsCmn } from '../tips/TipsCmn';

const LEAVE = 100256;
/** Of the window, with a single row. */
const HEIGHT = 440;

interface ShopInfo {
  readonly goods: readonly stRsGoods[];
}

export class AdventureShop extends TipsCmn<Views['yuanzheng5'], ShopInfo> {
  constructor() {
    // The expedition's stall is higher.
    super(view('yuanzheng5'), false);
  }

  /** Opens or updates the stall, or closes it if everything was bought. */
  checkShowGoods(info: ShopInfo | null = this.m_Data) {
    if (!info) return;
    const goods = info.goods.map((one): StallGoods => ({ ...one, adventure: true }));
    if (goods.some(({ bBuy }) => !bBuy)) this.open({ goods });
    else this.TurnOff();
  }
  get ChkCanBuy(): boolean {
    return true;
  }

  override InitLay() {
    this.uiView!.height = HEIGHT;
  }
  override Draw() {
    const { listGoods, btnOper } = this.uiView!;
    listGoods.array = this.m_Data!.goods;
    btnOper.disabled = false;
    btnOper.label = LT(LEAVE);
  }

  protected override taps(): Taps<'yuanzheng5'> {
    const leave = { opttype: AdventureAsk.deal, param1: LEAVES };
    return this.closingAfter({ btnOper: () => this.send2svr('28.84', leave) });
  }
}
