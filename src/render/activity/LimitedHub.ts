/** Window of limited-time activities. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Sets up the shared tabbed window for the AD_LIMIT group: the base class derives the tabs, icon
 * and dot from these three fields, so no logic is needed here.
 */
export class LimitedHub extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_LIMIT];
  override readonly ButtonID = ButtonIdDefine.BID_XianShiHD;
  override readonly RdType = RedEm.RedEm_Limit;

  constructor() {
    super(view('xianshihdzhu'), false);
  }
}
