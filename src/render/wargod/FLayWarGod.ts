/** Battlefield of the war god season. Players only watch its fights. */

import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../battle/FProcMgr';
import { MgrCyMain } from './MgrCyMain';

export class FLayWarGod extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = MgrCyMain.getMe();
    this.playsOn(InsMapType.IMT_WuShen);
  }
}
