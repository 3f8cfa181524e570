/**
 * Field of the arena. After a fight, the player returns to the arena's page and sees the result
 * there.
 */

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
