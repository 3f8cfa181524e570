/** The window of two cities that have become one. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class MgrMerageSvrMain extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_MERAGESVR];
  override readonly ButtonID = ButtonIdDefine.BID_HeFuAC;
  override readonly RdType = RedEm.RedEm_Jineng8;

  constructor() {
    super(view('Hefuzhu'));
  }
}
