/** Dimming overlay below the topmost panel with a shield. A tap on it closes that panel. */

import { Ease, type Handler, handler, Image, mainTimer, stage, Tween, type View } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';

const ALPHA = 0.7;
/** Same duration as the fade of windows. */
const FADE_MS = 100;
const TIP_WIDTH = 236;
const TIP_HEIGHT = 42;
/**
 * The hint is placed directly below the window or, if that is as high as the screen, above the bar
 * that most screens have.
 */
const TIP_BELOW_WINDOW = 24;
const TIP_ABOVE_BOTTOM = 124;
const MIN_BOTTOM = 16;

export class LayShield {
  readonly sheet = new Image();
  /** Hint that a tap beside the panel closes it. */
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

  /** Sets the pictures once they are loaded. */
  setSkins() {
    this.sheet.skin = resPath('uiBaseImg', 'zhezhao.jpg');
    this.sheet.sizeGrid = '3,3,3,3';
    this.tip.skin = resPath('uiBaseImg', 'tx_kbqy.png');
    this.fit();
  }

  /** Places the sheet directly below a panel that is open or opening. */
  layBelow(top: View, alpha = ALPHA) {
    const { sheet } = this;
    const float = RenderMgr.m_Float;
    if (sheet.parent) sheet.removeSelf();
    else sheet.alpha = 0;
    const index = float.childIndex(top);
    sheet.zOrder = top.zOrder;
    sheet.mouseEnabled = true;
    float.addChildAt(sheet, index < 0 ? float.children.length : index);
    this.top = top;
    top.on('resize', this, this.placeTipSoon);
    this.fit();
    this.fade(alpha || ALPHA);
  }

  /** Some panels can't be closed this way, or have their own hint. */
  wantTip(isWanted: boolean) {
    this.isTipWanted = isWanted;
    this.placeTip();
  }
  /** Windows are centred only after they have been resized. */
  private placeTipSoon() {
    mainTimer.callLater(this, this.placeTip);
  }
  private placeTip() {
    const { y = 0, height = 0 } = this.top ?? {};
    const room = RenderMgr.m_Float.height - y - height;
    // If the window leaves little space, the hint is centred in it. If it doesn't fit, it is
    // hidden.
    const min = Math.min(MIN_BOTTOM, (room - TIP_HEIGHT) / 2);
    this.tip.bottom =
      y > 0 ? Math.max(min, room - TIP_BELOW_WINDOW - TIP_HEIGHT) : TIP_ABOVE_BOTTOM;
    this.tip.visible = this.isTipWanted && (y <= 0 || room >= TIP_HEIGHT);
  }

  /** Fades out in place, together with the panel above. */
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

  /** Windows stay clear of a phone's camera; the sheet also covers the area beside it. */
  private fit() {
    this.sheet.y = (RenderMgr.m_Float?.height ?? stage.height) - stage.height;
    this.sheet.size(2 * Math.ceil(stage.width / 2) + 10, stage.height);
    // A panel that is just opening, or whose screen was rotated, hasn't been positioned yet.
    this.placeTipSoon();
  }
}
