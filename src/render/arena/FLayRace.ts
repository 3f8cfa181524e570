/** The field of the arena: after a fight the player is back there, and sees what it has changed. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import { LayFightRet } from './LayFightRet';

export class FLayRace extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_Jingji);
  }

  protected override endScreen() {
    return LayFightRet.getMe();
  }

  override FightRet({ thecode }: pbQueryFightResultRet) {
    if (thecode) return;
    this.CloseRelativeLay(false);
    GlobalRef.s_RaceMgr.showResult();
  }
}
