/** The leader's window with the pages for appearance and prestige. */

import { RedEm } from '#enmu/RedEm';
import { RedDotBinder } from '#render/base/RedDotBinder';
import { MgrCmn } from '#render/MgrCmn';
import { type Views, view } from '#views';

export class MgrTabLeader extends MgrCmn<Views['ZhuJueTab']> {
  constructor() {
    super(view('ZhuJueTab'));
  }

  get view() {
    return this.uiView;
  }

  override InitLay() {
    const lay = this.uiView!;
    // The same dot that `MgrPrestige` sets while a reward is waiting.
    RedDotBinder.DBind(lay.imgtipsw, RedEm.RedEm_ShengWang);
  }
  override Opened() {
    this.uiView!.TabLeader.selectedIndex = 0;
  }
  override Closed() {
    // Leaves no page selected, so that index 0 in `Opened` is a change again even if the first
    // page was shown last.
    this.uiView!.TabLeader.selectedIndex = -1;
  }
}
