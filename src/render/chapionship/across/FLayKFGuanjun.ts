/** Battlefield of the cross-server championship. Players only watch its fights. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../../battle/FProcMgr';

export class FLayKFGuanjun extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_KF_Chapion;
    this.playsOn(InsMapType.IMT_KF_Guanjunsai);
  }
}
