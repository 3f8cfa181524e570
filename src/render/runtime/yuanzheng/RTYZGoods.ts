/**
 * One of the goods of a stall, on the expedition or on the road of 神秘探险. A tap buys it, once.
 * Warnings don't block the request: the server decides.
 */

import { classOf } from '#classes';
import { Box } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AdventureAsk } from '#logic/entity/adventure';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stRsGoods } from '#netData';
import { LT } from '#utils/StrUtils';
import { RequestLock } from '../../RequestLock';
import { TipMsg } from '../../tips/TipMsg';
import { limitText } from '../../windows/limitText';

const BOUGHT = 101933;
const TOO_LITTLE = 100830;

export interface StallGoods extends stRsGoods {
  tpl?: Row<'shenmishop_cp'>;
  item?: EntityItem;
  /** Whether it is sold on the road of 神秘探险. */
  adventure?: boolean;
}

export class RTYZGoods extends Box {
  /** Goods are bought one at a time. */
  private static readonly requestLock = new RequestLock();
  private goods: StallGoods | undefined;

  created() {
    this.on('click', this, this.buy);
  }

  protected override showData(goods: StallGoods | null) {
    if (!goods) return;
    this.goods = goods;
    goods.tpl ??= GetLB('shenmishop_cp').getDetail(goods.nIndex)!;
    goods.item ??= thingsOf(goods.tpl.goodsInfo)[0]!;
    const { costType, costNum, discount } = goods.tpl;
    const stall = goods.adventure ? classOf('AdventureShop').getMe() : classOf('LayYZShop').getMe();
    const isOff = goods.bBuy || !stall.ChkCanBuy;
    this.fillChildren({
      ware: {
        dataSource: {
          item: goods.item,
          limit: limitText(Number(isOff), 1),
          price: { id: costType, count: costNum },
          state: isOff ? 'sold' : 'open',
          flag: discount === '0' ? '' : discount,
        },
      },
    });
  }

  private buy() {
    const { i64Id, bBuy, adventure, tpl } = this.goods!;
    const { costType, costNum } = tpl!;
    if (bBuy) TipMsg.messageLocal(BOUGHT);
    else if (costNum > ResTypeEm.GetOwnResNum(costType)) {
      TipMsg.message(ResTypeEm.GetResItemName(costType) + LT(TOO_LITTLE));
    }
    if (!RTYZGoods.requestLock.acquire()) return;
    if (!adventure) GlobalRef.send2svr('2.35', { goodsID: i64Id });
    else GlobalRef.send2svr('28.84', { opttype: AdventureAsk.deal, param1: i64Id });
  }
}
