/** Window of limited-time activities with an icon of their own. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Uses the same scene as LimitedHub but its own group, icon and dot, so the two windows register
 * and light up independently through the logic in the base class.
 */
export class LimitedMainHub extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_LimitNew];
  override readonly ButtonID = ButtonIdDefine.BID_XianShiHuoDong;
  override readonly RdType = RedEm.RedEm_LimitZhu;

  constructor() {
    super(view('xianshihdzhu'), false);
  }
}
