/** The dark sheet below the topmost panel that wants one; a tap on it closes that panel. */

import { Ease, type Handler, handler, Image, mainTimer, stage, Tween, type View } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';

const ALPHA = 0.7;
/** The sheet comes and goes together with its window. */
const FADE_MS = 100;
const TIP_WIDTH = 236;
const TIP_HEIGHT = 42;
/** The tip stands right below the window; below one as high as the screen it stands above the bar that most screens have. */
const TIP_BELOW_WINDOW = 24;
const TIP_ABOVE_BOTTOM = 124;
const LEAST_BOTTOM = 16;

export class LayShield {
  readonly sheet = new Image();
  /** Says that a tap beside the panel closes it. */
  readonly tip = new Image();
  private top: View | undefined;
  private isTipWanted = false;

  constructor() {
    this.sheet.name = 'shield';
    this.sheet.centerX = 0;
    this.sheet.mouseEnabled = true;
    this.tip.size(TIP_WIDTH, TIP_HEIGHT);
    this.tip.centerX = 0;
    this.tip.bottom = TIP_ABOVE_BOTTOM;
    this.sheet.addChild(this.tip);
    stage.on('resize', this, this.fit);
  }

  /** Gives the sheet its pictures, once they are loaded. */
  dress() {
    this.sheet.skin = resPath('uiBaseImg', 'zhezhao.jpg');
    this.sheet.sizeGrid = '3,3,3,3';
    this.tip.skin = resPath('uiBaseImg', 'tx_kbqy.png');
    this.fit();
  }

  /** Lays the sheet right below a panel that is open or just opens. */
  layBelow(top: View, alpha = ALPHA) {
    const { sheet } = this;
    const float = RenderMgr.m_Float;
    if (sheet.parent) sheet.removeSelf();
    else sheet.alpha = 0;
    const at = float.childIndex(top);
    sheet.zOrder = top.zOrder;
    sheet.mouseEnabled = true;
    float.addChildAt(sheet, at < 0 ? float.children.length : at);
    this.top = top;
    top.on('resize', this, this.placeTip);
    this.fit();
    this.fade(alpha || ALPHA);
  }

  /** Some panels don't close so, or say it themselves. */
  wantTip(isWanted: boolean) {
    this.isTipWanted = isWanted;
    this.placeTip();
  }
  private placeTip() {
    const { y = 0, height = 0 } = this.top ?? {};
    const room = RenderMgr.m_Float.height - y - height;
    // Below a window that leaves little room it stands in the middle of that; where there is none it would be half hidden.
    const least = Math.min(LEAST_BOTTOM, (room - TIP_HEIGHT) / 2);
    this.tip.bottom =
      y > 0 ? Math.max(least, room - TIP_BELOW_WINDOW - TIP_HEIGHT) : TIP_ABOVE_BOTTOM;
    this.tip.visible = this.isTipWanted && (y <= 0 || room >= TIP_HEIGHT);
  }

  /** Leaves the sheet where it is, to go with the panel above it. */
  fadeOut() {
    if (!this.sheet.parent || !this.sheet.mouseEnabled) return;
    this.sheet.mouseEnabled = false;
    this.fade(0, handler(this.sheet, this.sheet.removeSelf));
  }

  private fade(alpha: number, done?: Handler) {
    Tween.clearAll(this.sheet);
    Tween.to(
      this.sheet,
      { alpha },
      FADE_MS,
      done ? { ease: Ease.linear, done } : { ease: Ease.linear },
    );
  }

  /** Windows keep clear of a phone's camera; the sheet reaches up beside it. */
  private fit() {
    this.sheet.y = (RenderMgr.m_Float?.height ?? stage.height) - stage.height;
    this.sheet.size(2 * Math.ceil(stage.width / 2) + 10, stage.height);
    // A panel that just opens, or whose screen was turned, has no place yet.
    mainTimer.callLater(this, this.placeTip);
  }
}
