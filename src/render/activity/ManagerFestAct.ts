/** Window of the lantern festival, under the name of the feast that is on. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { FeastHub } from './fest/FeastHub';

export class ManagerFestAct extends FeastHub {
  override readonly MainID = [ActivityDefine.AD_FEST];
  override readonly ButtonID = ButtonIdDefine.BID_Fest;
  override readonly RdType = RedEm.RedEm_Fest;

  constructor() {
    super(view('jierihdzhu'));
  }
}
