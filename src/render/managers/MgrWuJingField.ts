/** The field of the endless trial: after a victory the next wave comes at once. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';

export class MgrWuJingField extends FProcMgr {
  /** The player has given the fight up, and needs nobody to tell him that it is lost. */
  private hasLeft = false;

  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_WuJingMgr;
    this.playsOn(InsMapType.IMT_WuJing);
  }
  override EndFightPlay(keepStage = false) {
    this.hasLeft = GlobalRef.s_Combat.disContinue;
    super.EndFightPlay(keepStage);
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    if (result.thecode) return;
    if (result.win) GlobalRef.s_WuJingMgr.goOn();
    else if (this.hasLeft) this.CloseRelativeLay();
    else super.FightRet(result, instance);
  }
}
