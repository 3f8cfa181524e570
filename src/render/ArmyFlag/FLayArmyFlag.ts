/** The field of the fights for peaches. */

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
    // Who has lost needn't be reminded today that peaches are left.
    if (!result.thecode && !result.win) GlobalRef.s_Baozi.tip = false;
    super.FightRet(result, instance);
  }
}
