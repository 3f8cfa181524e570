/** Battlefield of cart robberies. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayJunXu extends FProcMgr {
  /**
   * Names the escort page in `m_Lay2Open` and ties this battlefield to the map type of cart
   * robberies.
   */
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_JunXu;
    this.playsOn(InsMapType.IMT_JunXuHuSong);
  }
}
