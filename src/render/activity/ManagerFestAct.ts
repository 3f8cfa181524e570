/** Window of the lantern festival. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class ManagerFestAct extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_FEST];
  override readonly ButtonID = ButtonIdDefine.BID_Fest;
  override readonly RdType = RedEm.RedEm_Fest;
  override readonly feast = '元宵灯会';

  constructor() {
    super(view('jierihdzhu'));
  }
}
