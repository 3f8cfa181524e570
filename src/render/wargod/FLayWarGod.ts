/** The field of the war god's season, whose fights are only watched. */

import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../battle/FProcMgr';
import { MgrCyMain } from './MgrCyMain';

export class FLayWarGod extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = MgrCyMain.getMe();
    this.playsOn(InsMapType.IMT_WuShen);
  }
}
