/**
 * Shows what the player got, and may offer another try:
 *
 *   LayGotItm.getMe().OpenLay(items, { again: handler(this, this.drawAgain), againLabel: '再来一次' });
 *
 * Who wants to show something else first holds it back with `asyncWait()`, and lets it go with `asyncWait(false)`.
 */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Results, Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { resPath } from '#logic/loader/resTypes';
import { isResource } from '#logic/tables/isResource';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GotItems } from './GotItems';

/** Where the button to confirm stands, beside the other one and alone. */
const BESIDE = 226;
const ALONE = 375;

export class LayGotItm extends GotItems<Views['gongxihuode2']> {
  protected override readonly hasButtons = true;
  private isHeld = false;
  /** Something has come while it waits. */
  private hasMore = false;

  constructor() {
    super(view('gongxihuode2'));
  }

  /** Nothing comes after a refusal for which anybody could wait. */
  protected override takes(): Takes {
    return { '3.153': ({ code }) => void (code && this.asyncWait(false)) };
  }
  protected override results(): Results {
    return { '3.152': ({ dwRet }) => void (dwRet && this.asyncWait(false)) };
  }

  /** What comes while it waits is shown as soon as it is let go. */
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
    const { description = '', again, againLabel = '' } = this.offer;
    htmlDesc.innerHTML = description;
    btnConfirm.x = again ? BESIDE : ALONE;
    btnAgain.visible = !!again;
    btnAgain.label = againLabel;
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
