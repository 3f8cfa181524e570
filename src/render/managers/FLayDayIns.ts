/** Battlefield of the daily dungeons. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';

/**
 * When initialised, registers for the maps of type IMT_DayFuben and sets m_DayInsMgr as its
 * m_Lay2Open.
 */
export class FLayDayIns extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.m_DayInsMgr;
    this.playsOn(InsMapType.IMT_DayFuben);
  }
}
