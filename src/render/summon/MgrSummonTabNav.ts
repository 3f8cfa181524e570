/** The summon hall's frame: its pages are summons, wishes and the heroes of a season. */

import { built } from '#classes';
import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const SUMMONS = 0;

export class MgrSummonTabNav extends MgrCmn<Views['ZhaoHuanTab']> {
  constructor() {
    super(view('ZhaoHuanTab'));
  }

  get view() {
    return this.uiView;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { noShield: true });
    RedDotBinder.DBind(lay.imgTipZhao, RedEm.RedEm_SummonTab);
    RedDotBinder.DBind(lay.imgTipXY, RedEm.RedEm_SummonXY);
    RedDotBinder.DBind(lay.imgTipLimit, RedEm.RedEm_SummonLimit);
    lay.tabNav1.selectHandler = handler(this, this.selectPage);
  }

  override Opened() {
    this.uiView!.tabNav1.showLast();
  }

  /** A page that isn't there yet says so, and the summons stay. */
  private selectPage(index: number) {
    const page = [undefined, GlobalRef.s_XuYuanSummon, GlobalRef.s_SummonLimit][index];
    if (!page || built(page)) return;
    page.TurnOn();
    this.uiView!.tabNav1.selectedIndex = SUMMONS;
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
