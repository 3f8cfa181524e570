/** The window that says how long the draws go on. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

export class MgrDuoDuo1 extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_ActCount];
  override readonly ButtonID = ButtonIdDefine.BID_Discount;
  override readonly RdType = 0;

  constructor() {
    super(view('huodongzi11'));
  }
}
