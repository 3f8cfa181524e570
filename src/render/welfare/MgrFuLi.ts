/**
 * The welfare window, with daily gifts. Its own pages come first, followed by those of activities.
 */

import { handler } from '#engine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { ManagerActFrame, TAB } from '../activity/ManagerActFrame';
import { isDue, showDue } from '../base/duePages';
import { RedDotBinder } from '../base/RedDotBinder';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { CODE, tabs, type WelfareTab } from './tabs';

/** Pages by the numbers used in links. */
const LINKS: readonly (WelfareTab | undefined)[] = [undefined, 'sign', 'moncard', 'leap'];
const ICON = 1;
const FROM_LEVEL = 101768;
const LEVEL = 100446;

export class MgrFuLi extends ManagerActFrame<Views['fuli']> {
  override readonly MainID = [ActivityDefine.AD_FULI];
  /** None, as the hunt has a fixed button for it. */
  override readonly ButtonID = 0;
  override readonly RdType = RedEm.RedEm_FULI_MAIN;

  /** Page to select when the window opens. */
  private requested: WelfareTab | undefined;

  constructor() {
    super(view('fuli'));
  }

  openTag(tag: WelfareTab) {
    this.requested = tag;
    if (this.isOpen) this.showRequested();
    this.TurnOn();
  }
  /**
   * Opens a page by link: 1 is signing in, 2 the month cards, 3 the days of recharge, 0 the default
   * page.
   */
  openID(link: number) {
    const tag = LINKS[link];
    if (tag) this.openTag(tag);
    else this.TurnOn();
  }

  // ---- tabs -------------------------------------------------------------------------------------

  override get actIsOpen(): boolean {
    return true;
  }
  protected override get showsOwnPage(): boolean {
    return this.wanted === undefined && this.uiView!.tabWelfare.selectedIndex >= 0;
  }

  override drawLocks() {
    const { tabWelfare: own, btnTime, btnCode, listTab } = this.uiView!;
    showDue(own, (tag) => tabs[tag as WelfareTab].row);
    btnCode.visible = isDue(CODE);
    btnTime.x = own.width;
    btnCode.x = btnTime.x + TAB;
    listTab.x = btnCode.x + TAB * Number(btnCode.visible);
  }

  private showRequested() {
    const { requested } = this;
    this.requested = undefined;
    this.uiView!.tabWelfare.selectShown(requested);
  }

  /** Deselects the activity when one of the window's own pages is selected. */
  private leaveActivity(index: number) {
    if (index < 0) return;
    const { boxTabs, tabWelfare, listTab } = this.uiView!;
    boxTabs.reveal(tabWelfare.items[index]!.x, TAB);
    listTab.selectedIndex = -1;
  }
  protected override choose(index: number) {
    if (index >= 0) this.uiView!.tabWelfare.leave();
    super.choose(index);
  }

  // ---- open and close ---------------------------------------------------------------------------

  override CanOpen(): boolean {
    const { level } = GetLB('zhujiemianicon_cp').getDetail(ICON)!;
    const canOpen = GlobalData.MyLev() >= level;
    if (!canOpen) TipMsg.message(`${LT(FROM_LEVEL)}${level}${LT(LEVEL)}`);
    return canOpen;
  }
  override InitLay() {
    super.InitLay();
    const lay = this.uiView!;
    lay.tabWelfare.selectHandler = handler(this, this.leaveActivity);
    RedDotBinder.DBind(lay.imgTipSign, tabs.sign.dot);
    RedDotBinder.DBind(lay.imgTipMonCard, tabs.moncard.dot);
    RedDotBinder.DBind(lay.LongCardTip, tabs.lifelong.dot);
    RedDotBinder.DBind(lay.imgTipLeap, tabs.leap.dot);
    RedDotBinder.DBind(lay.imgTipDayC, tabs.DayRecharge.dot);
    RedDotBinder.DBind(lay.BaoziRed, tabs.baozi.dot);
    RedDotBinder.DBind(lay.imgTipTime, RedEm.TimeGifts);
  }
  override Opened() {
    if (this.wanted === undefined) this.showRequested();
    super.Opened();
  }
  override Closed() {
    this.uiView!.tabWelfare.leave();
    super.Closed();
  }
  protected override taps(): Taps<'fuli'> {
    return {
      btnTime: () => GlobalRef.p_OnlineRwd.TurnOn(),
      btnCode: () => GlobalRef.s_jihuo.TurnOn(),
    };
  }
  /** Closing the window leads to the hunt, unless it was opened from another page. */
  override click2Close() {
    const goesBack = StageMgr.GetMe().hasPageBelow(this);
    super.click2Close();
    if (!goesBack) GlobalRef.s_FunEntry.Turn2Combat();
  }
}
