/** Base of dialogs that ask for the quantity to buy. */

import { handler } from '#engine';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { openBesideFinger } from '../msgBox/besideFinger';
import { Counter } from '../runtime/Counter';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Shows an offer, lets the player choose a quantity and displays the total, while subclasses
 * supply the offer and send the request. Draw fetches the offer, keeps its price and sets the
 * counter's range. The counter reports quantities to countChanged, which redraws the total, and
 * the buy button passes the current quantity to reqBuy.
 */
const AFFORDABLE = '#5c3b38';
const UNAFFORDABLE = '#b3121f';

export interface Offer {
  item: EntityItem;
  /** Price of one, in a resource or an item. */
  price: { id: number; count: number };
  /** Maximum quantity, 0 if sold out. */
  max: number;
  /** Initial quantity, 1 by default. */
  start?: number;
  /** Text on the red flag, such as 7折. */
  flag?: string;
}

export abstract class BuyTip<Data = undefined> extends TipsCmn<Views['daojugoumai'], Data> {
  protected counter!: Counter;
  private price!: Offer['price'];

  constructor() {
    super(view('daojugoumai'), false);
  }

  protected abstract offer(): Offer;
  protected abstract reqBuy(count: number): void;
  /** Total price. */
  protected totalOf(count: number): number {
    return this.price.count * count;
  }

  override InitLay() {
    const { sliderNum, btnReduce, btnAdd, btnTry } = this.uiView!;
    btnTry.visible = false;
    this.counter = new Counter([sliderNum, btnReduce, btnAdd], handler(this, this.countChanged));
  }

  override Opened() {
    super.Opened();
    openBesideFinger(this.uiView!, this.uiView!.btnBuy);
  }
  override Draw() {
    const { imgCtn, imgCost, imgCount, labCounts } = this.uiView!;
    const { item, price, max, start = 1, flag = '' } = this.offer();
    // Stored before the counter is set below, because countChanged and totalOf need the price as
    // soon as a quantity is reported.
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
    // A total that is too high changes the colour but doesn't block the button: at a price of 30,
    // 4 pieces cost 120 and turn red for an owner of 100. A quantity of 0 does disable it.
    labTotal.color = owned(this.price.id) < total ? UNAFFORDABLE : AFFORDABLE;
    btnBuy.disabled = !count;
  }

  protected override taps(): Taps<'daojugoumai'> {
    return this.closingAfter({ btnBuy: () => this.reqBuy(this.counter.count) });
  }
}
