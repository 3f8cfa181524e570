/** The frame for the pages of companions and beasts. */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const MAIDS = 0;
const BEASTS = 1;

/**
 * Choosing the index in `TabBeauty` decides which page is shown. `MgrLordLv` adds its page at
 * index 0.
 */
export class MgrTabBeauty extends MgrCmn<Views['xiulianzhu']> {
  override readonly opensWith = FunctionID.FID_beast;
  override leavesOthers = true;

  /** Whether to open on the page of the beasts. */
  private OpenLv = false;

  constructor() {
    super(view('xiulianzhu'));
  }

  get view() {
    return this.uiView;
  }

  /** Opens the page of the beasts. */
  OpenTab() {
    this.OpenLv = true;
    // `Opened` reads the flag, so it is set before `TurnOn`. If opening is refused, it must be
    // reset, or the next normal visit would start with the beasts.
    if (!this.TurnOn()) this.OpenLv = false;
  }
  override CanOpen(): boolean {
    return super.CanOpen() && PlatformInterface.getMe().canPay();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    // Two dots share each picture, one pair for the companions and one for the beasts.
    RedDotBinder.DBind(lay.imgTipMake, RedEm.RedEm_Girl);
    RedDotBinder.DBind(lay.imgTipMake, RedEm.RedEM_LordDev);
    RedDotBinder.DBind(lay.imgTipUp, RedEm.RedEm_Beast);
    RedDotBinder.DBind(lay.imgTipUp, RedEm.RedEm_BeastFight);
  }

  override Opened() {
    this.uiView!.TabBeauty.selectedIndex = this.OpenLv ? BEASTS : MAIDS;
    // The wish holds for one opening only.
    this.OpenLv = false;
  }
  override Closed() {
    // Makes the choice in the next `Opened` a change, even for the same page.
    this.uiView!.TabBeauty.selectedIndex = -1;
  }
}
