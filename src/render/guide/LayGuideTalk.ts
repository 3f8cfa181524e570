/** Dialogue of the tutorial. The first tap completes the text, the next one continues. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/**
 * One above the overlays of Highlight and Spotlight at 100, one below the skip button at 102, all
 * in the same layer.
 */
const ABOVE_THE_EVENING = 101;
/** Default speaker 云川. */
const GUIDE = '190350';
const GUIDE_NAME = 100740;
const HEIGHT = 500;

export class LayGuideTalk extends MgrCmn<Views['guideTalk']> {
  private row: Row<'yindao_cp'> | undefined;
  private _tickTextFinish = false;

  constructor() {
    super(view('guideTalk'));
  }

  /** Whether the text is complete. */
  get isFinish(): boolean {
    return this._tickTextFinish;
  }

  /** Preload the first speaker, so that he appears with his text. */
  fetch({ words, speakerID }: Row<'yindao_cp'>) {
    if (words) EffUtils.preload(speakerID || GUIDE, 'avatar');
  }

  speak(row: Row<'yindao_cp'>) {
    this.row = row;
    // An open dialogue is redrawn in place; otherwise Opened draws it. Both read the row, so it is
    // stored first.
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    const options = { noShield: true, noTween: true, strict4Close: true, isIgnore: true, type: 2 };
    StageMgr.GetMe().SetLayCfg(lay, { ...options, fixUI: true, uiStage: RenderMgr.m_TpLay });
    lay.zOrder = ABOVE_THE_EVENING;
  }
  override Opened() {
    this.draw();
  }
  override Closed() {
    const { boxMyModel, boxFoeModel } = this.uiView!;
    // Both boxes are emptied because draw clears just the one it fills; the hidden side may still
    // hold the figure of an earlier row.
    for (const box of [boxMyModel, boxFoeModel]) box.removeChildren();
  }

  private draw() {
    const lay = this.uiView!;
    const { dir, speakerID, speakerName, words } = this.row!;
    const isOwnSide = !dir;
    lay.boxMe.visible = isOwnSide;
    lay.boxFoe.visible = !isOwnSide;
    const [name, box, rise] = isOwnSide
      ? [lay.labMyName, lay.boxMyModel, lay.ani2]
      : [lay.labFoeName, lay.boxFoeModel, lay.ani3];
    // The string '0' is truthy, so it needs its own check to count as no name.
    name.text = !speakerName || speakerName === '0' ? LT(GUIDE_NAME) : speakerName;
    const figure = FeatureUtils.getFigure(speakerID || GUIDE, HEIGHT);
    // The sign depends on the side alone, whatever the figure came with: 0.8 and -0.8 both become
    // -0.8 on the foe's side.
    figure.scaleX = isOwnSide ? Math.abs(figure.scaleX) : -Math.abs(figure.scaleX);
    box.removeChildren();
    box.addChild(figure);
    rise.play(0, false);
    // Reset before the new text starts, or the first tap would continue instead of completing it.
    this._tickTextFinish = lay.imgMore.visible = false;
    lay.labContent.tickText(words, handler(this, this.written));
  }
  private written() {
    this._tickTextFinish = this.uiView!.imgMore.visible = true;
  }

  override MClick() {
    // Until written has run, a tap just ends the ticking; after that, ChkSkip hands it to the
    // current step.
    if (!this._tickTextFinish) this.uiView!.labContent.endTick();
    else GlobalRef.s_YinDao.ChkSkip();
  }
}
