/** The field of the city's championship, whose fights are only watched. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayGuanJun extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_GJSMgr;
    this.playsOn(InsMapType.IMT_GuanJunSai);
  }
}
