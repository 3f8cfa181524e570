/**
 * The window where one pays. Whatever is sold there is a page of its own, and its tab shows as soon as there is one:
 *
 *   RTNav.AddNav('tabRecharge', 'bV', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
 */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { showDue } from '../base/duePages';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { type RechargeTab, tabs } from './tabs';

export class MgrRechargeMain extends MgrCmn<Views['chongzhi']> {
  override leavesOthers = true;

  /** The page that was asked for before the window was there. */
  private asked: RechargeTab | undefined;

  constructor() {
    super(view('chongzhi'));
  }

  get view() {
    return this.uiView;
  }

  openTag(tag: RechargeTab) {
    this.asked = tag;
    if (this.isOpen) this.showAsked();
    else if (!this.TurnOn()) this.asked = undefined;
  }
  private showAsked() {
    const { asked } = this;
    this.asked = undefined;
    this.uiView!.tabRecharge.selectShown(asked);
  }

  /** Whether the player may see the funds yet. */
  jiJinCanOpen(): boolean {
    const { level, vip } = GetLB('yeqiancontrol_cp').getDetail(tabs.indulgence)!;
    return GlobalData.MyLev() >= level && GlobalData.VipLev >= vip;
  }

  override InitLay() {
    const lay = this.uiView!;
    const { DBind } = RedDotBinder;
    DBind(lay.imgTipVipPre, RedEm.RedEm_VIP);
    DBind(lay.imgTipVipPre, RedEm.RedEm_Vip_6);
    DBind(lay.imgTipLimit, RedEm.RedEm_xianGou_MAIN);
    DBind(lay.imgTipSP, RedEm.RedEm_SMShop);
    DBind(lay.imgTipIndulgence, RedEm.RedEm_Jijin2);
  }
  override drawLocks() {
    showDue(this.uiView!.tabRecharge, (tag) => tabs[tag as RechargeTab]);
  }
  override Opened() {
    this.showAsked();
  }
  override Closed() {
    this.uiView!.tabRecharge.leave();
    this.uiView!.boxTabs.reveal(0, 0);
  }

  /** Whoever closes it himself goes on hunting, unless he came from a page or something else that waits for him. */
  override click2Close() {
    const stage = StageMgr.GetMe();
    if (stage.getMustClickCloseLy().floatLay || stage.hasPageBelow(this)) this.TurnOff();
    else if (GlobalRef.s_Guaji.isOpen) stage.CloseFloats();
    else GlobalRef.s_FunEntry.Turn2Combat();
  }
}
