/**
 * A stall beside the road, where each of the goods can be bought once. Warnings don't block the
 * request: the server decides.
 */

import { handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { thingsOf } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { stRsGoods } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { limitText } from '../windows/limitText';

const BOUGHT = 101933;
const TOO_LITTLE = 100830;

/**
 * The window needs nothing but the goods, so a subclass can open it with any message that contains
 * them.
 */
interface Stall {
  readonly goods: readonly stRsGoods[];
}

export abstract class StallWindow extends TipsCmn<Views['yuanzheng5'], Stall> {
  private readonly requestLock = new RequestLock();

  /** Requests a good by the server's id of the offer. */
  protected abstract buy(id: OnlyId): void;

  override InitLay() {
    onPick(this.uiView!.listGoods, handler(this, this.pick));
  }
  override Draw() {
    // The list keeps the order and length of the goods, because `pick` finds the tapped one by its
    // index. Filtering or sorting here would request the wrong good.
    this.uiView!.listGoods.array = this.m_Data!.goods.map(({ nIndex, bBuy }) => {
      // `nIndex` leads to the table row with the contents and price, while `i64Id` names the offer
      // in the request. A good without a table row would throw here.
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

  private pick(index: number) {
    const { nIndex, i64Id, bBuy } = this.m_Data!.goods[index]!;
    const { costType, costNum } = GetLB('shenmishop_cp').getDetail(nIndex)!;
    if (bBuy) TipMsg.messageLocal(BOUGHT);
    else if (costNum > ResTypeEm.GetOwnResNum(costType)) {
      TipMsg.message(ResTypeEm.GetResItemName(costType) + LT(TOO_LITTLE));
    }
    // Acquired after the warnings, so a tap still explains itself while an earlier request holds
    // the lock. With 300 owned and a price of 500, both the warning and the request go out.
    if (this.requestLock.acquire()) this.buy(i64Id);
  }
}
