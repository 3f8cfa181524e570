/** Window of the gifts for seven days. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Runs entirely on the logic of `ManagerActFrame`: only the group `AD_Recharge`, its button, its
 * dot and the scene `qirihdzhu` are set here, and `feast` is not overridden.
 */
export class ManagerRecharge extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_Recharge];
  override readonly ButtonID = ButtonIdDefine.BID_Recharge;
  override readonly RdType = RedEm.RedEm_DayRecharge;

  constructor() {
    super(view('qirihdzhu'));
  }
}
