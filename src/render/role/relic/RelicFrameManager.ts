/** The frame for the pages of the lords. */

import { classOf } from '#classes';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { free } from '../../free';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';

/**
 * Holds the tabs into which `MgrLord` and `MgrLordSkill` add themselves as pages 0 and 1, and
 * opens the last one used. The talents button passes the lord of the open page to `TipLordBase`.
 */
export class RelicFrameManager extends MgrCmn<Views['shenqizhu']> {
  override leavesOthers = true;

  constructor() {
    super(view('shenqizhu'));
  }

  get View() {
    return this.uiView;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    // These dots only listen here; `MgrLord.ChkRD` switches the first and `MgrLordSkill.ChkRD` the
    // second.
    RedDotBinder.DBind(lay.imgTipLords, RedEm.RedEm_XQ1);
    RedDotBinder.DBind(lay.imgTipSkills, RedEm.RedEm_XQ6);
  }

  override Opened() {
    const { tabRelicSys, tianfu } = this.uiView!;
    // Before the first awakening there is no lord whose gifts could be listed, so the button is
    // hidden.
    tianfu.visible = EntityLeadroleMgr.getMe().awake.length > 0;
    tabRelicSys.showLast();
  }

  protected override taps(): Taps<'shenqizhu'> {
    return free({ tianfu: this.showTalents });
  }
  private showTalents() {
    // The page of skills has a choice of its own.
    const lord = GlobalRef.m_LordSkill.GetOpLord() ?? GlobalRef.s_Lord.CurrRelic;
    if (lord) classOf('TipLordBase').getMe().open(lord);
  }
}
