/** Field of the personal bosses. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayBossPerson extends FProcMgr {
  /**
   * Ties the fight logic inherited from FProcMgr to the personal boss page and its map type.
   */
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_PBoss;
    this.playsOn(InsMapType.IMT_BossGeren);
  }
}
