/** The field of the war god's season, whose fights are only watched. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayWarGod extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_KF_GodFight;
    this.playsOn(InsMapType.IMT_WuShen);
  }
}
