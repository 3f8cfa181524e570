/** The line-up of the endless trial. What follows a save stays until it opens again: the trial asks for its blessings then. */

import { MgrYZFormation } from './MgrYZFormation';

const FIGHT = 100266;

export class MgrWuJinFormation extends MgrYZFormation {
  override readonly saveText = FIGHT;

  override Closed() {
    const { saved } = this;
    super.Closed();
    this.saved = saved;
  }
}
