/** A pack of the season's recruiting with contents, remaining purchases and price. */

import { Box, type Button, handler } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { Resource } from '#enmu/item';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { CostMessageBox } from '../../msgBox/CostMessageBox';
import { TipMsg } from '../../tips/TipMsg';

export interface LimitGift {
  tpl: Row<'zhaomulibao_cp'>;
  count: number;
  leftCount: number;
}

const FREE = 100248;
const SOLD_OUT = 101971;
const LEFT = 100563;
const TIMES = 100354;
/** Error code of a purchase. */
const TOO_EXPENSIVE = 4;
const PLAIN = '#151515';

/**
 * A pack is sold in one of three ways: for money if it has a `rechargeId`, for ingots if it has a
 * `diamond` price, and otherwise free. `showData` and `buy` both give money precedence and have to
 * agree on this.
 */
export class RTLimitGiftBox extends Box {
  private gift: LimitGift | null = null;

  created() {
    this.button.on('click', this, this.buy);
  }
  private get button(): Button {
    return this.getChildByName<Button>('btnbuy')!;
  }

  protected override showData(gift: LimitGift | null) {
    this.gift = gift;
    if (!gift) return;
    const { tpl, leftCount } = gift;
    this.isFree = !tpl.rechargeId && !tpl.diamond;
    // The remaining count matters only for limited packs; others never sell out.
    const isSoldOut = isLimited(tpl) && leftCount <= 0;
    // The ingot price is drawn by the `cost` child, so the button's own label stays empty in that
    // case to avoid overlapping it.
    const hasPrice = !isSoldOut && !tpl.rechargeId && tpl.diamond > 0;
    this.button.disabled = isSoldOut;
    this.button.label = isSoldOut ? LT(SOLD_OUT) : hasPrice ? '' : this.price;
    const cost = this.button.getChildByName<Box>('cost')!;
    cost.visible = hasPrice;
    cost.dataSource = { coin: { coinType: ResTypeEm.RTE_YB }, num: `${tpl.diamond}` };
    this.fillChildren({
      item: thingsOf(tpl.reward),
      labcount: { visible: isLimited(tpl), innerHTML: leftText(leftCount) },
    });
  }
  /** The price in money, or "free". */
  private get price(): string {
    const { rechargeId } = this.gift!.tpl;
    // The name of the recharge row serves as the price text.
    return rechargeId ? GetLB('recharge_cp').getDetail(rechargeId)!.name : LT(FREE);
  }

  private buy() {
    const { index, rechargeId, diamond: price } = this.gift!.tpl;
    // Payment in money takes its own path and sends no request from here.
    if (rechargeId) return EconomySrv.rechargeGoods(rechargeId);
    // One handler for both remaining ways: it runs at once for a free pack, and is handed to the
    // confirmation box for one that costs ingots. Too few ingots end in a message, before the
    // player is asked.
    const fun = handler(null, request, [index]);
    if (!price) fun.run();
    else if (owned(Resource.INGOTS) < price) TipMsg.StrErr('3.210', TOO_EXPENSIVE);
    else
      CostMessageBox.getMe().open({
        desc: `花费${price}元宝，买下这份礼包？`,
        fun,
        deed: 'recruitPack',
        price,
      });
  }
}

function request(parm1: number) {
  GlobalRef.send2svr('2.7', { thequerytype: QueryType.QT_TLChouka_BuyGift, parm1 });
}

/**
 * A limit of 0 still counts as limited; only a negative one means no limit.
 */
const isLimited = ({ limit }: Row<'zhaomulibao_cp'>) => limit >= 0;

/**
 * A count below zero is shown as 0, and the number changes colour once nothing is left.
 */
const leftText = (left: number) =>
  cStr(LT(LEFT), PLAIN, 22) +
  cStr(`${Math.max(0, left)}`, left > 0 ? '#d0620b' : '#cb192b', 22) +
  cStr(LT(TIMES), PLAIN, 22);
