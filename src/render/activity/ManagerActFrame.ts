/**
 * Window of a group of activities. It has a tab for each one that is running, and contains the page
 * of the selected tab. Such a window takes only a few lines:
 *
 *   export class ManagerRecharge extends ManagerActFrame {
 *     override readonly MainID = [ActivityDefine.AD_Recharge];
 *     override readonly ButtonID = ButtonIdDefine.BID_Recharge;
 *     override readonly RdType = RedEm.RedEm_DayRecharge;
 *     constructor() {
 *       super(view('qirihdzhu'));
 *     }
 *   }
 */

import { type Box, handler, type List, type View } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type Activity, activities } from '#logic/entity/activities';
import { takesMoney } from '#logic/entity/packs';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type { stLeftRedDot } from '#netData';
import { RedDotBinder } from '../base/RedDotBinder';
import type { HuntIcon } from '../base/WantedIcons';
import { MgrCmn } from '../MgrCmn';
import type { BarScroll } from '../runtime/runtime/BarScroll';
import { TipMsg } from '../tips/TipMsg';
import { tellOver } from './tellOver';

/** Fields of such a window's scene. The piece `Hub` has all of them. */
export interface HubView extends View {
  boxContent: Box;
  boxTabs?: BarScroll;
  listTab?: List;
}

/** A tab: the activity's row, and whether it has a dot. */
export interface ActTab {
  tpl: Activity;
  dot: boolean;
}

/** Name, text and picture at the head of an activity's page. */
export type Face = Pick<Activity, 'name' | 'desc' | 'picRes'>;

/** Width of a tab in pixels. */
export const TAB = 110;

const NOT_NOW = 100942;

export abstract class ManagerActFrame<V extends View = HubView> extends MgrCmn<V> {
  override leavesOthers = true;

  /** Groups whose activities are shown, usually one. */
  abstract readonly MainID: readonly number[];
  /** Icon above the hunt that opens this window, or 0. */
  abstract readonly ButtonID: HuntIcon | 0;
  /** Dot of that icon, or 0. */
  abstract readonly RdType: number;
  /** Common title of all pages, if there is one. The tabs show the names of the activities. */
  readonly feast: string = '';
  /** False for windows that draw their activity themselves instead of opening a page. */
  protected readonly hasPages: boolean = true;

  /** The open page and the id of its activity. */
  private page: MgrCmn | undefined;
  private shown = 0;
  /** Kind of the page to select when the window opens. */
  protected wanted: number | undefined;
  /** Keys of the dots set by `setActTip`. */
  private readonly lit = new Set<unknown>();

  private static readonly all = new Map<number, ManagerActFrame<any>>();
  /** Returns the window of a group, if its manager exists. */
  static of(group: number): ManagerActFrame<any> | undefined {
    return ManagerActFrame.all.get(group);
  }
  override MgrInit() {
    for (const group of this.MainID) ManagerActFrame.all.set(group, this);
  }

  get UI(): HubView | undefined {
    return this.uiView as unknown as HubView | undefined;
  }
  get ActList(): List | undefined {
    return this.UI?.listTab;
  }

  protected override takes(): Takes {
    return {
      '28.4': this.updateActState,
      '28.10': this.refreshTip,
      '28.20': this.SyncSubAc,
      '28.29': this.dayEnds,
      '28.122': this.renderTab,
      UIE_MainPLev: this.renderTab,
      UIE_ConInited: this.ChkRD,
    };
  }

  // ---- running activities -----------------------------------------------------------------------

  /**
   * The visible tabs. An activity with a `hook` has no tab of its own: it appears behind the one it
   * hooks onto. While payments are closed, what takes money is hidden unless a gift is left there.
   */
  get tabs(): ActTab[] {
    const tabs = new Map<number, ActTab>();
    const canPay = PlatformInterface.getMe().canPay();
    for (const { subid, hasdot } of this.MainID.flatMap((group) => activities.of(group))) {
      const row = GetLB('hdmain_cp_utf8').getDetail(subid)!;
      const tpl = GetLB('hdmain_cp_utf8').find(row.hook) ?? row;
      const isHidden = tpl.openLev > GlobalData.MyLev();
      if (isHidden || activities.shut.activities.includes(tpl.mainID)) continue;
      if (!canPay && !hasdot && takesMoney(tpl, GlobalData.data.SvrOpenDay)) continue;
      const dot = !!hasdot || !!tabs.get(tpl.mainID)?.dot;
      tabs.set(tpl.mainID, { tpl, dot });
    }
    return [...tabs.values()].sort((one, other) => one.tpl.rankID - other.tpl.rankID);
  }
  /** Returns the running activity of a kind. */
  protected activityOf(kind: number): Activity | undefined {
    const rows = this.MainID.flatMap((group) => activities.of(group)).map(
      ({ subid }) => GetLB('hdmain_cp_utf8').getDetail(subid)!,
    );
    return rows.findLast(({ subType }) => subType === kind);
  }
  get actIsOpen(): boolean {
    return !!activities.group(this.MainID[0]!) && this.tabs.length > 0;
  }

  faceOf({ name, desc, picRes }: Activity): Face {
    return { name: this.feast || name, desc, picRes };
  }
  /** Whether an activity is running. */
  checkActOpen(id: number): boolean {
    return activities.isRunning(id);
  }

  /** Groups have begun or ended. */
  updateActState() {
    this.ChkRD();
  }
  /** There is something new to do. */
  refreshTip() {
    this.renderTab();
  }
  protected SyncSubAc({ mainid }: stLeftRedDot) {
    if (this.MainID.includes(mainid)) this.renderTab();
  }

  // ---- icon and dots ----------------------------------------------------------------------------

  /** Updates the icon and its dot. */
  ChkRD() {
    const isOpen = this.actIsOpen;
    this.updateOAIcon(isOpen);
    const hasDot =
      this.lit.size > 0 ||
      this.tabs.some(({ dot }) => dot) ||
      this.MainID.some((group) => activities.hasIconDot(group));
    RedDotBinder.STip(this, this.RdType, isOpen && hasDot);
  }
  updateOAIcon(isShown: boolean) {
    const { ButtonID, RdType, MainID } = this;
    if (!ButtonID) return;
    const { s_ActIcons: icons } = GlobalRef;
    icons.setEnd(ButtonID, activities.group(MainID[0]!)?.endtime ?? Infinity);
    icons.SetButtonStateMainLay(ButtonID, isShown, this, RdType);
  }

  /** Sets a tab's dot for something that only the client can determine. */
  updateSubActTip(group: number, kind: number, isOn: boolean) {
    const tab = this.tabOf(group, kind);
    if (!tab) return;
    activities.setDot(tab.tpl.mainID, isOn);
    if (this.getSubTip(group, kind) !== Number(tab.dot)) this.renderTab();
  }
  getSubTip(group: number, kind: number): number {
    return Number(!!this.tabOf(group, kind)?.dot);
  }
  private tabOf(group: number, kind: number): ActTab | undefined {
    return this.tabs.find(({ tpl }) => tpl.type === group && tpl.subType === kind);
  }
  /** Sets a dot of the whole window, for things without a tab. */
  setActTip(key: unknown, isOn: boolean) {
    if (isOn) this.lit.add(key);
    else this.lit.delete(key);
    this.ChkRD();
  }

  // ---- the window -------------------------------------------------------------------------------

  /** Opens the window with the page of a kind, or brings it to the front. */
  OpenType(_group: number, kind: number) {
    this.wanted = kind;
    if (this.isOpen) this.renderTab();
    if (!this.TurnOn()) this.wanted = undefined;
  }
  /** Selects the tab of an activity. */
  ChangeAct(id: number) {
    const at = this.tabs.findIndex(({ tpl }) => tpl.mainID === id);
    if (at >= 0 && this.ActList) this.ActList.selectedIndex = at;
  }

  override CanOpen(): boolean {
    return !this.hasPages || this.isStillOn();
  }
  /** Tells the player if the event is over. */
  protected isStillOn(): boolean {
    if (!this.actIsOpen) tellOver(this.MainID);
    return this.actIsOpen;
  }
  override InitLay() {
    if (this.ActList) this.ActList.selectHandler = handler(this, this.choose);
  }
  override Opened() {
    this.renderTab();
  }
  override Closed() {
    if (this.ActList) this.ActList.selectedIndex = -1;
    this.showPage(undefined);
  }

  /**
   * Redraws the tabs and keeps the selection as long as its activity is running. A window without a
   * list shows the first activity.
   */
  renderTab() {
    this.ChkRD();
    if (!this.isOpen || !this.hasPages) return;
    const { tabs, ActList: list } = this;
    if (!tabs.length && !this.showsOwnPage) {
      this.eventEnds();
      return;
    }
    const index = this.showsOwnPage ? -1 : this.placeIn(tabs);
    if (list) {
      list.width = tabs.length * TAB;
      list.array = tabs;
      list.selectedIndex = index;
    }
    this.showPage(tabs[index]);
  }
  /** True while a page that belongs to no activity is shown. */
  protected get showsOwnPage(): boolean {
    return false;
  }
  private placeIn(tabs: readonly ActTab[]): number {
    const { wanted } = this;
    this.wanted = undefined;
    const asked = tabs.findIndex(({ tpl }) => tpl.subType === wanted);
    if (asked >= 0) return asked;
    if (wanted !== undefined) TipMsg.messageLocal(NOT_NOW);
    const shown = tabs.findIndex(({ tpl }) => tpl.mainID === this.shown);
    return Math.max(0, shown);
  }

  protected choose(index: number) {
    const list = this.ActList!;
    if (index >= 0) this.UI!.boxTabs?.reveal(list.x + index * TAB, TAB);
    this.showPage(list.array[index]);
  }
  /** Replaces the current page by that of a tab. */
  private showPage(tab: ActTab | undefined) {
    const id = tab?.tpl.mainID ?? 0;
    if (id === this.shown) return;
    this.page?.TurnOff(this);
    this.shown = id;
    this.page = tab && GlobalRef.s_ActMainMgr.OpenAct(tab, this);
  }
}
