/** Field of the VIP bosses. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayBossVip extends FProcMgr {
  /**
   * Differs from the personal boss field just in the page and the map type set here.
   */
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_VBoss;
    this.playsOn(InsMapType.IMT_BossVip);
  }
}
