/** Battlefield of the purgatory tower. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

/**
 * Ties the battle flow of `FProcMgr` to maps of type `IMT_ZouQuan`, with `m_TowerLianYu` as its
 * `m_Lay2Open`.
 */
export class FLayLianYuTa extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.m_TowerLianYu;
    this.playsOn(InsMapType.IMT_ZouQuan);
  }
}
