/** Celebrates a new prestige level. */

import { EffUtils } from '#render/eff/EffUtils';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { type Views, view } from '#views';
import { RenderMgr } from '../../cmn/RenderMgr';

const LIGHT = '11126';

export class LayPrestigeLevChange extends MgrCmn<Views['shengwangshengji']> {
  override readonly goesFirst = true;
  override leavesOthers = true;

  private levels = { old: 0, now: 0 };

  constructor() {
    super(view('shengwangshengji'));
  }

  /**
   * The levels are stored first because `draw` reads them, be it directly or through `Opened`. An
   * open window is only redrawn, so a second level gained meanwhile replaces the numbers.
   */
  OpenLay(old: number, now: number) {
    this.levels = { old, now };
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: RenderMgr.m_Float, maxZOrder: true });
    StageMgr.GetMe().addSpeCmder(this);
    lay.on('click', this, this.click2Close);
  }
  override Opened() {
    this.draw();
    const light = EffUtils.playSkEffect(this.uiView!.boxEff, LIGHT, 'show');
    // Once the opening animation has ended, the light loops until the window closes.
    light.once('stopped', light, light.play, ['loop', true]);
  }
  override Closed() {
    // Removes the light, as each opening adds a new one.
    this.uiView!.boxEff.destroyChildren();
  }

  private draw() {
    const { labOldLev, labCurLev } = this.uiView!;
    labOldLev.text = `${this.levels.old}`;
    labCurLev.text = `${this.levels.now}`;
  }
}
