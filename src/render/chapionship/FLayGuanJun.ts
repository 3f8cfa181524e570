/** Battlefield of the city championship. Players only watch its fights. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayGuanJun extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_GJSMgr;
    this.playsOn(InsMapType.IMT_GuanJunSai);
  }
}
