/** Animation of a rising combat power: `TipsCPChange.getMe().showCPChange(1000, 1300)`. */

import { Ease, handler, loader, mainTimer, Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/** Fonts of the power and of the gain. */
const FONTS = ['gold', 'green'];
/** Duration and interval of the counting animation in ms. */
const COUNT_MS = 600;
const STEP_MS = 30;
/** Time in ms for which the result stays visible. */
const HOLD_MS = 800;
/** Bounce animation of the gain after counting. */
const BOUNCE_MS = 200;
const FADE_MS = 300;
const COMES_MS = 150;
const COMES_FROM = 24;

/** Vertical position as a share of the screen's height, below the toasts and the hero. */
const PLACE = 0.425;
const ICON_ROOM = 60;
const MARGINS = 200;
/** Left margin, and the gap before the gain. */
const BEFORE = 92;
const SPACE = 20;

export class TipsCPChange extends MgrCmn<Views['zhanlibianhua']> {
  private _lastCP = 0;
  private _curCP = 0;
  /** Final vertical position of the gain. */
  private _addCPY = 0;
  private start = 0;

  constructor() {
    super(view('zhanlibianhua'));
  }

  /** Closes when a fight begins. */
  protected override takes(): Takes {
    return { UIE_MapChanged: (fight) => fight && this.TurnOff() };
  }

  showCPChange(before: number, now: number) {
    const wasOpen = this.isOpen;
    this._lastCP = before;
    this._curCP = now;
    this.TurnOn();
    if (wasOpen) this.Opened();
  }

  /** Preloads the fonts, so that the first animation is complete. */
  fetchDigits() {
    for (const font of FONTS) loader.load(resPath('bitmapFont', font), 'bitmapFont');
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: RenderMgr.m_TpLay, fixUI: true });
    this._addCPY = lay.boxAddCP.y;
    lay.mouseEnabled = false;
    // The numbers have no width until their fonts are loaded.
    lay.labCurCP.on('loaded', this, this.updatePos);
    lay.labAddCP.on('loaded', this, this.updatePos);
    lay.centerX = 0;
  }

  override Opened() {
    const lay = this.uiView!;
    const { boxAddCP, imgadd } = lay;
    for (const node of [lay, boxAddCP, imgadd]) Tween.clearAll(node);
    this.start = mainTimer.now;
    const y = RenderMgr.m_TpLay.height * PLACE;
    lay.alpha = 0;
    lay.y = y + COMES_FROM;
    Tween.to(lay, { alpha: 1, y }, COMES_MS, { ease: Ease.cubicOut });
    boxAddCP.y = this._addCPY - 1;
    imgadd.y = -3;
    mainTimer.loop(STEP_MS, this, this.cpChange);
    this.updatePos();
    Tween.to(imgadd, { y: 3 }, 300);
    Tween.to(boxAddCP, { y: this._addCPY }, BOUNCE_MS, { delay: COUNT_MS });
    mainTimer.once(COUNT_MS + HOLD_MS, this, this.leave);
  }

  /** Lays out the final numbers, then displays the current ones. */
  private updatePos() {
    const { imgBg, labCurCP, labAddCP, boxAddCP, width } = this.uiView!;
    labCurCP.text = `${this._curCP}`;
    labAddCP.text = `${this._curCP - this._lastCP}`;
    const room = labCurCP.textWidth + labAddCP.textWidth + MARGINS;
    imgBg.width = room;
    imgBg.centerX = 0;
    labCurCP.x = (width - room) / 2 + BEFORE + labCurCP.textWidth;
    boxAddCP.x = labCurCP.x + SPACE;
    this.cpChange();
  }

  private cpChange() {
    const passed = Math.min(COUNT_MS, mainTimer.now - this.start);
    const gained = Math.floor(((this._curCP - this._lastCP) * passed) / COUNT_MS);
    const { labCurCP, labAddCP, zhanlipic } = this.uiView!;
    labCurCP.text = `${this._lastCP + gained}`;
    labAddCP.text = `${gained}`;
    zhanlipic.x = labCurCP.x - labCurCP.textWidth - ICON_ROOM;
    if (passed === COUNT_MS) mainTimer.clear(this, this.cpChange);
  }

  private leave() {
    Tween.to(this.uiView!, { alpha: 0 }, FADE_MS, { done: handler(this, this.TurnOff) });
  }
}
