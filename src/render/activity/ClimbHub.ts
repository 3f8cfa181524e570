/** Window of the climb during the first days. Its page has a tab per day. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class ClimbHub extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_PANSHENG];
  override readonly ButtonID = ButtonIdDefine.BID_Rise;
  override readonly RdType = RedEm.RedEm_FS1;

  constructor() {
    super(view('denglujihua'));
  }
}
