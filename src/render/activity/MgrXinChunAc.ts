/** Window of the spring festival, under the name of the feast that is on. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { FeastHub } from './fest/FeastHub';

export class MgrXinChunAc extends FeastHub {
  override readonly MainID = [ActivityDefine.AD_XinChunAc];
  override readonly ButtonID = ButtonIdDefine.BID_XinChunAcEnter;
  override readonly RdType = RedEm.RedEm_XinChunEnter;

  constructor() {
    super(view('XinChunAcZhu'));
  }
}
