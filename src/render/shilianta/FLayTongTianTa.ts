/** Battlefield of the Tower of Babel. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

/**
 * Ties the battle flow of `FProcMgr` to maps of type `IMT_TongTian`, with `m_TowerTongTian` as its
 * `m_Lay2Open`.
 */
export class FLayTongTianTa extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.m_TowerTongTian;
    this.playsOn(InsMapType.IMT_TongTian);
  }
}
