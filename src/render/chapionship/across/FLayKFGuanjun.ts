/** The field of the championship across cities, whose fights are only watched. */

import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from '../../battle/FProcMgr';

export class FLayKFGuanjun extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_KF_Guanjunsai);
  }
}
