/** The wardrobe, in which the player chooses their appearance. */

import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';

/** Index of the first tab whose items come with purchases. */
const FIRST_BOUGHT = 3;

/**
 * Holds the tab bar of the wardrobe and decides which tabs can be seen; the contents of the pages
 * are drawn by their own classes.
 */
export class ManagerFeature extends MgrCmn<Views['changeappearancezhu']> {
  constructor() {
    super(view('changeappearancezhu'));
  }

  protected override takes(): Takes {
    return { UIE_UpdateCanPay: this.showTabs };
  }

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipTitle, RedEm.RedEm_Chenghao);
  }
  override Opened() {
    this.showTabs();
    this.uiView!.tabFeature.showLast();
  }
  override Closed() {
    // Leaves no tab selected while the window is closed; Opened selects one again through
    // showLast.
    this.uiView!.tabFeature.selectedIndex = -1;
  }

  private showTabs() {
    const canPay = PlatformInterface.getMe().canPay();
    // The notice can arrive before the view exists, hence the `?.`. Tabs 0 to 2 stay visible;
    // those from 3 on depend on canPay.
    this.uiView?.tabFeature.items.forEach((item, tab) => {
      item.visible = tab < FIRST_BOUGHT || canPay;
    });
  }
}
