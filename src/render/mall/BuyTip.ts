/** The base of the dialogs that ask how many of something the player wants to buy. */

import { handler } from '#engine';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { TipsCmn } from '../tips/TipsCmn';

const ENOUGH = '#5c3b38';
const SHORT = '#b3121f';

export interface Offer {
  item: EntityItem;
  /** Of one purchase, in a resource or an item. */
  price: { id: number; count: number };
  /** How many can be bought; 0 when none is left. */
  max: number;
  /** With how many the dialog begins, if not with one. */
  start?: number;
  /** On the red flag, such as 7折. */
  flag?: string;
}

export abstract class BuyTip<Data> extends TipsCmn<Views['daojugoumai'], Data> {
  protected counter!: Counter;
  private price!: Offer['price'];

  constructor() {
    super(view('daojugoumai'), false);
  }

  protected abstract offer(): Offer;
  protected abstract reqBuy(count: number): void;
  /** What so many cost together. */
  protected totalOf(count: number): number {
    return this.price.count * count;
  }

  override InitLay() {
    const { sliderNum, btnReduce, btnAdd, btnTry } = this.uiView!;
    btnTry.visible = false;
    this.counter = new Counter([sliderNum, btnReduce, btnAdd], handler(this, this.countChanged));
  }

  override Draw() {
    const { imgCtn, imgCost, imgCount, labCounts } = this.uiView!;
    const { item, price, max, start = 1, flag = '' } = this.offer();
    this.price = price;
    imgCtn.dataSource = item;
    imgCost.coinType = price.id;
    imgCount.visible = !!flag;
    labCounts.text = flag;
    this.counter.offer(1, max, start);
  }

  private countChanged(count: number) {
    const { labNum, labTotal, btnBuy } = this.uiView!;
    const total = this.totalOf(count);
    labNum.text = `${count}`;
    labTotal.text = StrUtils.ShowCoinStr(total);
    labTotal.color = owned(this.price.id) < total ? SHORT : ENOUGH;
    btnBuy.disabled = !count;
  }

  protected override taps(): Taps<'daojugoumai'> {
    return this.closingAfter({ btnBuy: () => this.reqBuy(this.counter.count) });
  }
}
