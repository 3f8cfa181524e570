/** Tab navigation of the summoning hall: summons, wishes, and seasonal heroes. */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

export class MgrSummonTabNav extends MgrCmn<Views['ZhaoHuanTab']> {
  constructor() {
    super(view('ZhaoHuanTab'));
  }

  get view() {
    return this.uiView;
  }

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipZhao, RedEm.RedEm_SummonTab);
    RedDotBinder.DBind(lay.imgTipXY, RedEm.RedEm_SummonXY);
    RedDotBinder.DBind(lay.imgTipLimit, RedEm.RedEm_SummonLimit);
    // Return here after buying missing currency or making room for heroes.
    const { s_WCStepRwd, s_ShopMgr, s_ShenDian } = GlobalRef;
    StageMgr.GetMe().leadsTo(this, s_WCStepRwd, s_ShopMgr, s_ShenDian);
  }

  override Opened() {
    this.uiView!.tabNav1.showLast();
  }

  /** Hides the bar during the summoning animation. */
  tween2Hide() {
    const { ani1, imgTabBg } = this.uiView!;
    ani1.play(0, false);
    imgTabBg.mouseEnabled = false;
  }
  tween2Show() {
    const { ani1, imgTabBg } = this.uiView!;
    ani1.stop();
    imgTabBg.mouseEnabled = true;
    imgTabBg.bottom = 0;
  }
}
