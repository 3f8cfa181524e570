/** Window with the remaining time of the draws. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class MgrDuoDuo1 extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_ActCount];
  /** Its icon is in the city, not above the hunt. */
  override readonly ButtonID = 0;
  override readonly RdType = 0;

  constructor() {
    super(view('huodongzi11'));
  }

  override updateOAIcon(isShown: boolean) {
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_Discount, isShown, this);
  }
}
