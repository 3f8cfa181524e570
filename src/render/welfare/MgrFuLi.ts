/** The window of welfare: what comes back day by day. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from '../activity/ManagerActFrame';

export class MgrFuLi extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_FULI];
  override readonly ButtonID = ButtonIdDefine.BID_Fuli;
  override readonly RdType = RedEm.RedEm_FULI_MAIN;

  constructor() {
    super(view('fuli'));
  }

  /** Opens one of its own pages: 1 is signing in, 2 the cards, 3 the days of recharge. */
  openID(_page: number) {
    this.TurnOn();
  }
}
