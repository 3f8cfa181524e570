/**
 * The recharge window. Everything sold there is a page that registers itself; its tab appears
 * automatically:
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

  /** Page to select when the window opens. */
  private requested: RechargeTab | undefined;

  constructor() {
    super(view('chongzhi'));
  }

  override get takesMoney() {
    return true;
  }
  get view() {
    return this.uiView;
  }

  openTag(tag: RechargeTab) {
    this.requested = tag;
    if (this.isOpen) this.showAsked();
    if (!this.TurnOn()) this.requested = undefined;
  }
  private showAsked() {
    const { requested } = this;
    this.requested = undefined;
    this.uiView!.tabRecharge.selectShown(requested);
  }

  /** Whether funds are unlocked. */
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
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_BossList);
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

  /** Closing the window leads to the hunt, unless another page or window is open below. */
  override click2Close() {
    const stage = StageMgr.GetMe();
    if (stage.getMustClickCloseLy().floatLay || stage.hasPageBelow(this)) this.TurnOff();
    else if (GlobalRef.s_Guaji.isOpen) stage.CloseFloats();
    else GlobalRef.s_FunEntry.Turn2Combat();
  }
}
