/** The dark sheet below the topmost panel that wants one; a tap on it closes that panel. */

import { Image, stage, type View } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';
import type { LayCfg } from './LayCfg';

const ALPHA = 0.7;
const TIP_WIDTH = 190;
const TIP_HEIGHT = 27;
const TIP_ABOVE_BOTTOM = 80;

export class LayShield {
  readonly sheet = new Image();
  /** Says that a tap beside the panel closes it. */
  readonly tip = new Image();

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
    this.sheet.alpha = ALPHA;
    this.tip.skin = resPath('uiBaseImg', 'tx_kbqy.png');
    this.fit();
  }

  /** Lays the sheet right below the topmost of the shielded views; with none it goes. */
  update(shielded: readonly View[], cfgOf: (view: View) => LayCfg, opening?: LayCfg) {
    this.sheet.removeSelf();
    if (!shielded.length) return;
    const float = RenderMgr.m_Float;
    const places = shielded.map((view) => float.childIndex(view));
    const at = places.includes(-1) ? float.children.length : Math.max(...places);
    const zOrder = Math.max(0, ...shielded.map((view) => view.zOrder));
    const top = shielded.findLast((view) => view.zOrder === zOrder) ?? shielded.at(-1)!;
    this.sheet.alpha = (opening ?? cfgOf(top)).shieldAlpha || ALPHA;
    this.sheet.zOrder = zOrder;
    float.addChildAt(this.sheet, at);
    this.fit();
  }

  private fit() {
    this.sheet.size(2 * Math.ceil(stage.width / 2) + 10, RenderMgr.m_Float?.height ?? stage.height);
  }
}
