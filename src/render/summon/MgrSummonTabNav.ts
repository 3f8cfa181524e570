/** The summon hall's frame: its pages are summons, wishes and the heroes of a season. */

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
    // Whoever lacks an order or a lotus goes on here once he has bought it.
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_WCStepRwd, GlobalRef.s_ShopMgr);
  }

  override Opened() {
    this.uiView!.tabNav1.showLast();
  }

  /** The bar makes way while somebody is called, and comes back. */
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
