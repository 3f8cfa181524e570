/** Window of the gifts for divinations. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Takes its whole behaviour from `ManagerActFrame`; what is set here is the group `AD_MINGGEUP`,
 * the button, the dot and the scene `divinationEvent`.
 */
export class MgrLieMingUp extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_MINGGEUP];
  override readonly ButtonID = ButtonIdDefine.BID_LieMingUp;
  override readonly RdType = RedEm.RedEm_yunshiup;

  constructor() {
    super(view('divinationEvent'));
  }
}
