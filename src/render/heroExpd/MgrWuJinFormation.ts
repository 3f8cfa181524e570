/** The line-up of the endless trial. What follows a save stays until it opens again: the trial asks for its blessings then. */

import { MgrYZFormation } from './MgrYZFormation';

export class MgrWuJinFormation extends MgrYZFormation {
  override Closed() {
    const { saved } = this;
    super.Closed();
    this.saved = saved;
  }
  refresh() {
    this.Refresh();
  }
}
