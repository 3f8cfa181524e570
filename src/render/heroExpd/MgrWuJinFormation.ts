/**
 * Line-up editor of the endless trial. The `saved` callback is kept when the editor closes, because
 * the trial then asks for its blessings.
 */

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
