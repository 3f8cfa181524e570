/** Battlefield of the peach orchard. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';

export class FLayArmyFlag extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_Baozi;
    this.playsOn(InsMapType.IMT_Baozi);
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    // After a defeat, stop today's reminder about remaining peaches.
    if (!result.thecode && !result.win) GlobalRef.s_Baozi.tip = false;
    super.FightRet(result, instance);
  }
}
