/** Battlefield of the challenge book. A victory leads to the next chapter. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../battle/FProcMgr';

export class FLayFightBook extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_TiaoZhanShu);
  }
  protected override get victory() {
    return classOf('layBossFightRet').getMe();
  }
}
