/** A shop on the expedition. It is gone once the player leaves it or moves on. */

import { handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { stReturnExpeditionGoods } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { limitText } from '../windows/limitText';

const BOUGHT = 101933;
const TOO_LITTLE = 100830;

export class LayYZShop extends TipsCmn<Views['yuanzheng5'], stReturnExpeditionGoods> {
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('yuanzheng5'));
  }

  override InitLay() {
    onPick(this.uiView!.listGoods, handler(this, this.buy));
  }
  override Draw() {
    this.uiView!.listGoods.array = this.m_Data!.goods.map(({ nIndex, bBuy }) => {
      const { goodsInfo, costType, costNum, discount } = GetLB('shenmishop_cp').getDetail(nIndex)!;
      return {
        item: thingsOf(goodsInfo)[0]!,
        limit: limitText(Number(bBuy), 1),
        price: { id: costType, count: costNum },
        state: bBuy ? ('sold' as const) : ('open' as const),
        flag: discount === '0' ? '' : discount,
      };
    });
  }

  /** Warnings don't block the request: the server decides. */
  private buy(index: number) {
    const { nIndex, i64Id: goodsID, bBuy } = this.m_Data!.goods[index]!;
    const { costType, costNum } = GetLB('shenmishop_cp').getDetail(nIndex)!;
    if (bBuy) TipMsg.messageLocal(BOUGHT);
    else if (costNum > ResTypeEm.GetOwnResNum(costType)) {
      TipMsg.message(ResTypeEm.GetResItemName(costType) + LT(TOO_LITTLE));
    }
    if (this.requestLock.acquire()) this.send2svr('2.35', { goodsID });
  }

  protected override taps(): Taps<'yuanzheng5'> {
    return this.closingAfter({ btnOper: () => this.send2svr('2.35', { giveup: true }) });
  }
}
