/** The line-up of the endless trial. What follows a save stays until it opens again: the trial asks for its blessings then. */

import { LT } from '#utils/StrUtils';
import { MgrYZFormation } from './MgrYZFormation';

const FIGHT = 100266;

export class MgrWuJinFormation extends MgrYZFormation {
  override Opened() {
    super.Opened();
    this.uiView!.btnSave.label = LT(FIGHT);
  }
  override Closed() {
    const { saved } = this;
    super.Closed();
    this.saved = saved;
  }
}
