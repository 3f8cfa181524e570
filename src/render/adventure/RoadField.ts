/** Battlefield on the road of 神秘探险. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

export class RoadField extends FProcMgr {
  /**
   * A fight on the road belongs to the adventure page; both links are set once at start.
   */
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_Adventure;
    this.playsOn(InsMapType.IMT_Adventure);
  }
}
