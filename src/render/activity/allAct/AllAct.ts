/** Generic page for activities without one of their own: a list with a row per reward. */

import { cascade } from '#engine';
import { type Views, view } from '#views';
import { takenLast } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { MgrActBase } from '../MgrActBase';
import { giftRow } from './giftRow';

export class AllAct extends MgrActBase<Views['activity']> {
  constructor() {
    super(view('activity'), false);
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    cascade(this.uiView!.listRwd);
  }

  override DrawUI() {
    const { listRwd } = this.uiView!;
    // Rebuilds every row from the current reward state, so a claimed gift changes its button only
    // with the next redraw. `giftRow` also needs the activity's own table row, from which it reads
    // the terms of the reward.
    listRwd.array = takenLast(listRwd, this.rewards).map((one) =>
      giftRow(this.m_BaseACMainLB!, one),
    );
  }
  protected override RedDot() {
    this.showDot(this.hasGift);
  }
}
