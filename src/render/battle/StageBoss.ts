/** Field of the campaign's bosses. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { MgrCmn } from '../MgrCmn';
import { FProcMgr } from './FProcMgr';

export class StageBoss extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_LiLian_Boss);
  }

  /** Also preloads the road, where the player goes next and may not have been since the login. */
  protected override endScreen(hasWon: boolean): MgrCmn {
    GlobalRef.s_Guaji.prepare();
    return super.endScreen(hasWon);
  }
  protected override get victory() {
    return classOf('layBossFightRet').getMe();
  }
}
