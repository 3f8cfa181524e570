/**
 * Shows rewards, optionally with a button to draw again:
 *
 *   LayGotItm.getMe().OpenLay(items, { again: handler(this, this.drawAgain), againLabel: '再来一次' });
 *
 * `asyncWait()` holds the popup back until `asyncWait(false)`, for example during an animation.
 */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Results, Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { resPath } from '#logic/loader/resTypes';
import { isResource } from '#logic/tables/isResource';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GotItems } from './GotItems';

/** Positions of the confirm button, beside another and alone. */
export const BESIDE = 226;
export const ALONE = 375;

export class LayGotItm extends GotItems<Views['gongxihuode2']> {
  protected override readonly hasButtons = true;
  private isHeld = false;
  /** Whether rewards have arrived while waiting. */
  private hasMore = false;

  constructor() {
    super(view('gongxihuode2'));
  }

  /** After a refusal, nothing will arrive to end the wait. */
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '3.153': ({ code }) => void (code && this.asyncWait(false)),
    };
  }
  protected override results(): Results {
    return { '3.152': ({ dwRet }) => void (dwRet && this.asyncWait(false)) };
  }

  /** Holds the popup back, or shows what has arrived meanwhile. */
  asyncWait(isHeld = true) {
    this.isHeld = isHeld;
    if (this.hasMore && !isHeld) this.showStored();
  }
  protected override showStored() {
    this.hasMore = this.isHeld;
    if (!this.isHeld) super.showStored();
  }

  protected get list() {
    return this.uiView!.listRwd;
  }
  protected get lightBox() {
    return this.uiView!.imgBg;
  }

  override Draw() {
    super.Draw();
    const { htmlDesc, btnConfirm, btnAgain } = this.uiView!;
    const { description = '', again, againLabel = '', drawnWith } = this.offer;
    htmlDesc.innerHTML = description;
    btnConfirm.x = again ? BESIDE : ALONE;
    btnAgain.visible = !!again;
    btnAgain.label = againLabel;
    btnAgain.continues = drawnWith;
    this.drawCost();
  }

  private drawCost() {
    const { boxCost, imgItem, labItem } = this.uiView!;
    const { cost } = this.offer;
    boxCost.visible = !!cost;
    if (!cost) return;
    const { id, price } = cost;
    imgItem.skin = isResource(id)
      ? ResTypeEm.GetResSmallIcon(id)
      : resPath('icon', ResTypeEm.GetItemNormalIcon(id));
    labItem.text = `${StrUtils.ShowCoinStr(owned(id))}/${price}`;
  }

  protected override taps(): Taps<'gongxihuode2'> {
    return {
      ...super.taps(),
      btnConfirm: this.TurnOff,
      btnAgain: () => this.offer.again?.run(),
    };
  }
}
