/** Battlefield of the trial tower. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

/**
 * Ties the battle flow of `FProcMgr` to maps of type `IMT_Ta`, with `m_TowerMgr` as its
 * `m_Lay2Open`.
 */
export class FLayShiLianTa extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.m_TowerMgr;
    this.playsOn(InsMapType.IMT_Ta);
  }
}
