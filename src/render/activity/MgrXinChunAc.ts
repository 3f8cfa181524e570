/** Window of the spring festival. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class MgrXinChunAc extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_XinChunAc];
  override readonly ButtonID = ButtonIdDefine.BID_XinChunAcEnter;
  override readonly RdType = RedEm.RedEm_XinChunEnter;
  override readonly feast = '新春';

  constructor() {
    super(view('XinChunAcZhu'));
  }
}
