/**
 * A price with the player's balance, red if that is too low: `view.boxCost.showPrice(1, 500)` for
 * 500 copper, or with an item's id. A tap opens the item's tip, which shows where to get it.
 */

import { HBox, type HTMLDivElement, type PointerInput } from '#engine';
import { owned } from '#logic/data/owned';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { type CoinIcon, tapAreaAround } from '../shop/CoinIcon';

const OUTLINE = 4;

export class CostHtml extends HBox {
  /** Colours of the text if the balance is sufficient, and if not. */
  _color1: string = CommonColor.blue_normal;
  _color2: string = CommonColor.CC_Lianghong;

  created() {
    this.on('click', this, this.tapped);
    this.on('resize', this, this.reach);
    this.reach();
  }
  private reach() {
    this.hitArea = tapAreaAround(this);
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
  /** For prices in two currencies. */
  get Icon1(): CoinIcon | undefined {
    return this.getChildByName<CoinIcon>('icon1');
  }

  /** Hides itself if there is no price. Returns false if the balance is too low. */
  showPrice(id = 0, count = 0, enough?: string, short?: string): boolean {
    this.visible = id > 0;
    if (!id) return true;
    const have = owned(id);
    this.Icon!.coinType = id;
    this.setCost(have, count, enough, short);
    return have >= count;
  }

  /** `isOutlined` makes the text readable on pictures; `fontSize` 0 keeps the scene's size. */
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
