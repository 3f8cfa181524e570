/** Battlefield of the ladder. The result arrives with the fight and is shown afterwards. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';
import { FLayKFJJRet } from './FLayKFJJRet';

export class FLayKFJJ extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_KF_Race;
    this.playsOn(InsMapType.IMT_TianTi);
  }

  protected override endScreen() {
    return FLayKFJJRet.getMe();
  }
  override FightRet() {
    this.CloseRelativeLay(false);
    GlobalRef.s_KF_Race.showResult();
  }
}
