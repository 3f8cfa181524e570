/** Window of the harbour event. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Adds no behaviour of its own to `ManagerActFrame`: it fixes the group `AD_KAIFU`, the button,
 * the dot and `feast`, and passes the scene `kaifuzhu` to the base constructor.
 */
export class ManagerNewSer extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_KAIFU];
  override readonly ButtonID = ButtonIdDefine.BID_XinFu;
  override readonly RdType = RedEm.RedEm_Kaifuhuodong;
  override readonly feast = '赶海换宝';

  constructor() {
    super(view('kaifuzhu'));
  }
}
