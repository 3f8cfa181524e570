/** The base of the dialogs that ask how many of something the player wants to buy. */

import { handler } from '#engine';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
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
  protected _buyNum = 0;
  protected _max = 0;
  private price!: Offer['price'];

  constructor() {
    super(view('daojugoumai'), false);
  }

  protected abstract offer(): Offer;
  protected abstract reqBuy(): void;

  override InitLay() {
    const { sliderNum, btnTry } = this.uiView!;
    btnTry.visible = false;
    sliderNum.changeHandler = handler(this, this.slide);
  }
  protected override taps(): Taps<'daojugoumai'> {
    return {
      btnReduce: () => this.change(-1),
      btnAdd: () => this.change(1),
      btnBuy: this.buy,
    };
  }

  override Draw() {
    const { imgCtn, sliderNum, imgCost, imgCount, labCounts } = this.uiView!;
    const { item, price, max, start = 1, flag = '' } = this.offer();
    this.price = price;
    this._max = max;
    imgCtn.dataSource = item;
    imgCost.coinType = price.id;
    imgCount.visible = !!flag;
    labCounts.text = flag;
    sliderNum.min = max > 1 ? 1 : 0;
    sliderNum.max = Math.max(1, max);
    sliderNum.disabled = max <= 1;
    this.choose(Math.min(start, max));
  }

  /** Numbers that can't be bought are ignored. */
  set BuyNum(count: number) {
    if (count >= 1 && count <= this._max) this.choose(count);
  }
  private choose(count: number) {
    const { labNum, labTotal, sliderNum, btnBuy } = this.uiView!;
    const total = this.price.count * count;
    this._buyNum = count;
    labNum.text = `${count}`;
    labTotal.text = StrUtils.ShowCoinStr(total);
    labTotal.color = owned(this.price.id) < total ? SHORT : ENOUGH;
    sliderNum.value = count;
    btnBuy.disabled = !count;
  }
  private slide(count: number) {
    if (count !== this._buyNum) this.BuyNum = count;
  }
  private change(by: number) {
    this.BuyNum = this._buyNum + by;
  }

  private buy() {
    this.reqBuy();
    this.TurnOff();
  }
}
