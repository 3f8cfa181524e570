/** Sells part of a stack, or melts items without a price. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { priceOf } from '#logic/entity/sale';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../../runtime/Counter';
import { StageMgr } from '../../StageMgr';
import { nameIn } from '../../tips/itemName';
import { TipsCmn } from '../../tips/TipsCmn';
import { ManagerItemSell } from '../ManagerItemSell';

const CELL = 108;
const SELL = 100424;

export class TipSellCardSoul extends TipsCmn<Views['daojuchushou'], EntityItem> {
  /**
   * Created in InitLay, which therefore has to run before Draw and sell.
   */
  private counter!: Counter;

  constructor() {
    super(view('daojuchushou'));
  }

  override InitLay() {
    const { sliderNum, btnRec, btnAdd } = this.uiView!;
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
    // The slider and both buttons drive one counter, and its changes arrive in countChanged.
    this.counter = new Counter([sliderNum, btnRec, btnAdd], handler(this, this.countChanged));
  }

  override Draw() {
    const { boxItem, labName, labPanelTitle, btnDone } = this.uiView!;
    const { dwBaseId, dwCount, baseInfo } = this.m_Data!;
    // Decides between selling and melting, but just for the wording; the gains come from priceOf
    // and the request is the same in both cases.
    const isSold = !StrUtils.isEmpty(baseInfo!.sellPrice);
    boxItem.dataSource = makeItem(dwBaseId);
    nameIn(labName, baseInfo!);
    labPanelTitle.text = btnDone.label = isSold ? LT(SELL) : '熔炼';
    // The choice runs from 1 to the whole stack. The number and the gains are not filled here but
    // in countChanged.
    this.counter.offer(1, dwCount);
  }

  private countChanged(count: number) {
    const { labNum, listRes } = this.uiView!;
    const gains = priceOf(this.m_Data!.baseInfo!);
    labNum.text = `${count}`;
    // The list is as wide as its cells: two kinds of gain make 216.
    listRes.width = CELL * gains.length;
    // priceOf gives the gain for one piece, so 5 each becomes 15 for a count of 3.
    listRes.array = gains.map(([id, num]) => makeItem(id, num * count));
  }

  private sell() {
    const { i64Id } = this.m_Data!;
    // Ids and counts are parallel lists, here with one entry each. The window closes right away
    // without waiting for an answer.
    ManagerItemSell.getMe().sellItems([i64Id], [this.counter.count]);
    this.TurnOff();
  }

  protected override taps(): Taps<'daojuchushou'> {
    return { btnDone: this.sell, btnCancel: this.TurnOff };
  }
}
