/** Window with the remaining time of the draws. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class MgrDuoDuo1 extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_ActCount];
  override readonly ButtonID = ButtonIdDefine.BID_Discount;
  override readonly RdType = 0;

  constructor() {
    super(view('huodongzi11'));
  }

  /** Its icon is in the city, not above the hunt. */
  override updateOAIcon(isShown: boolean) {
    GlobalRef.s_HDEntry.setIconState(this.ButtonID, isShown, this);
  }
}
