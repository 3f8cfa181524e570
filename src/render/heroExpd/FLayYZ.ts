/** Battlefield of the expedition. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';
import { LayYZStage } from './LayYZStage';

/**
 * Runs expedition fights on the shared battlefield, and names the expedition's manager as the
 * window to open afterwards.
 */
export class FLayYZ extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_YuanZhengMgr;
    this.playsOn(InsMapType.IMT_YuanZheng);
  }
  override SetFight(...fight: Parameters<FProcMgr['SetFight']>) {
    // Both preparation windows must go, or they would stay open during the fight.
    LayYZStage.getMe().TurnOff();
    GlobalRef.s_YZFormationMgr.TurnOff();
    super.SetFight(...fight);
  }
  override CloseRelativeLay(reopen = true) {
    // The server gets this message only while the expedition is open.
    if (GlobalRef.s_YuanZhengMgr.isOpen) this.send2svr('2.34');
    super.CloseRelativeLay(reopen);
  }
}
