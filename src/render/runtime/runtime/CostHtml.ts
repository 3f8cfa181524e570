/**
 * What something costs, beside what the player has of it; red when that isn't enough: `view.boxCost.showPrice(1, 500)` for
 * 500 copper, or with the number of an item. A tap opens the tip of it, which leads to where it can be got.
 */

import { HBox, type HTMLDivElement, type PointerInput } from '#engine';
import { owned } from '#logic/data/owned';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { type CoinIcon, reachAround } from '../shop/CoinIcon';

const OUTLINE = 4;

export class CostHtml extends HBox {
  /** Of the text when the player has enough, and when not. */
  _color1: string = CommonColor.blue_normal;
  _color2: string = CommonColor.CC_Lianghong;

  created() {
    this.on('click', this, this.tapped);
    this.on('resize', this, this.reach);
    this.reach();
  }
  private reach() {
    this.hitArea = reachAround(this);
  }
  private tapped(input: PointerInput) {
    if (this.contains(input.target)) this.Icon?.explain(input);
  }

  get html(): HTMLDivElement {
    return this.getChildByName<HTMLDivElement>('html')!;
  }
  get Icon(): CoinIcon | undefined {
    return this.getChildByName<CoinIcon>('icon');
  }
  /** Where two things are asked for. */
  get Icon1(): CoinIcon | undefined {
    return this.getChildByName<CoinIcon>('icon1');
  }

  /** Without anything to pay it hides. False when the player has too little. */
  showPrice(id = 0, count = 0, enough?: string, short?: string): boolean {
    this.visible = id > 0;
    if (!id) return true;
    const have = owned(id);
    this.Icon!.coinType = id;
    this.setCost(have, count, enough, short);
    return have >= count;
  }

  /** An outline makes the text readable on pictures; without a size it has that of the scene. */
  setCost(
    have: number,
    need: number,
    enough?: string | null,
    short?: string | null,
    isOutlined = false,
    fontSize = 0,
  ) {
    const colour = have >= need ? enough || this._color1 : short || this._color2;
    const { html } = this;
    if (isOutlined) {
      html.stroke = OUTLINE;
      html.strokeColor = CommonColor.STROKE_HEI;
    }
    const text = `${StrUtils.ShowCoinStr(have)}/${StrUtils.ShowCoinStr(need)}`;
    html.innerHTML = cStr(text, colour, fontSize || undefined);
  }
}
