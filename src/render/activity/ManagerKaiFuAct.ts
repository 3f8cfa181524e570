/** The window of the carnival of a new city. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class ManagerKaiFuAct extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_OpenSvr];
  override readonly ButtonID = ButtonIdDefine.BID_OpenSvr;
  override readonly RdType = RedEm.RedEm_OpenSvr;

  constructor() {
    super(view('kaifuhdzhu'));
  }
}
