/** The field of the campaign's bosses. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { FProcMgr } from './FProcMgr';

export class StageBoss extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_LiLian_Boss);
  }

  protected override get victory() {
    return classOf('layBossFightRet').getMe();
  }
}
