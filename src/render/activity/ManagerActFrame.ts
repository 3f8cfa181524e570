/**
 * The window of a group of activities: its bar has a tab for each that runs, and the page of the chosen one lies in it.
 * A window of its own is a few lines:
 *
 *   export class ManagerFestAct extends ManagerActFrame {
 *     override readonly MainID = [ActivityDefine.AD_FEST];
 *     override readonly ButtonID = ButtonIdDefine.BID_Fest;
 *     override readonly RdType = RedEm.RedEm_Fest;
 *     constructor() {
 *       super(view('jierihdzhu'));
 *     }
 *   }
 */

import { type Box, handler, type List, type View } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type Activity, activities } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import type { stLeftRedDot } from '#netData';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import type { BarScroll } from '../runtime/runtime/BarScroll';
import { TipMsg } from '../tips/TipMsg';

/** What the scene of such a window has; the piece `Hub` has it all. */
export interface HubView extends View {
  boxContent: Box;
  boxTabs?: BarScroll;
  listTab?: List;
}

/** A tab: the row that it shows, and whether something waits there. */
export interface ActTab {
  tpl: Activity;
  dot: boolean;
}

/** Width of a tab. */
export const TAB = 110;

const OVER = 100289;
const NOT_NOW = 100942;

export abstract class ManagerActFrame<V extends View = HubView> extends MgrCmn<V> {
  override leavesOthers = true;

  /** The groups whose activities it shows, mostly one. */
  abstract readonly MainID: readonly number[];
  /** The icon above the hunt that leads here, or 0. */
  abstract readonly ButtonID: number;
  /** The dot of that icon, or 0. */
  abstract readonly RdType: number;
  /** The name that all its pages bear, if it is a feast; the tabs say what each is for. */
  readonly feast: string = '';
  /** False for windows that are their own only page, and open whatever runs. */
  protected readonly hasPages: boolean = true;

  /** The page that lies in it now, and the activity that it shows. */
  private page: MgrCmn | undefined;
  private shown = 0;
  /** The kind of the page that was asked for before the window was there. */
  protected wanted: number | undefined;
  /** Dots that pages have lit by names of their own. */
  private readonly lit = new Set<unknown>();

  private static readonly all = new Map<number, ManagerActFrame<any>>();
  /** The window of a group, if it is built. */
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
      '28.4': this.ChkRD,
      '28.10': this.renderTab,
      '28.20': this.SyncSubAc,
      '28.29': this.dayEnds,
      '28.122': this.renderTab,
      UIE_MainPLev: this.renderTab,
      UIE_ConInited: this.ChkRD,
    };
  }

  // ---- what runs -------------------------------------------------------------------------------------

  /** Those that the player can see. Some rows only stand behind another one, whose tab then shows for them. */
  get tabs(): ActTab[] {
    const tabs = new Map<number, ActTab>();
    for (const { subid, hasdot } of this.MainID.flatMap((group) => activities.of(group))) {
      const row = GetLB('hdmain_cp_utf8').getDetail(subid)!;
      const tpl = GetLB('hdmain_cp_utf8').find(row.hook) ?? row;
      const isHidden = tpl.openLev > GlobalData.MyLev();
      if (isHidden || activities.shut.activities.includes(tpl.mainID)) continue;
      const dot = !!hasdot || !!tabs.get(tpl.mainID)?.dot;
      tabs.set(tpl.mainID, { tpl, dot });
    }
    return [...tabs.values()].sort((one, other) => one.tpl.rankID - other.tpl.rankID);
  }
  /** The running activity of a kind. */
  protected activityOf(kind: number): Activity | undefined {
    const rows = this.MainID.flatMap((group) => activities.of(group)).map(
      ({ subid }) => GetLB('hdmain_cp_utf8').getDetail(subid)!,
    );
    return rows.findLast(({ subType }) => subType === kind);
  }
  get actIsOpen(): boolean {
    return !!activities.group(this.MainID[0]!) && this.tabs.length > 0;
  }

  protected SyncSubAc({ mainid }: stLeftRedDot) {
    if (this.MainID.includes(mainid)) this.renderTab();
  }

  // ---- icon and dots ---------------------------------------------------------------------------------

  /** Shows or hides the icon and its dot. */
  ChkRD() {
    const isOpen = this.actIsOpen;
    this.updateOAIcon(isOpen);
    const hasDot = this.lit.size > 0 || this.tabs.some(({ dot }) => dot);
    RedDotBinder.STip(this, this.RdType, isOpen && hasDot);
  }
  updateOAIcon(isShown: boolean) {
    const { ButtonID, RdType, MainID } = this;
    if (!ButtonID) return;
    const { s_ActIcons: icons } = GlobalRef;
    icons.setEnd(ButtonID, activities.group(MainID[0]!)?.endtime ?? Infinity);
    icons.SetButtonStateMainLay(ButtonID, isShown, this, RdType);
  }

  /** For pages that find something to do there of which the server doesn't know. */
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
  /** A dot of the whole window, for what has no tab. */
  setActTip(key: unknown, isOn: boolean) {
    if (isOn) this.lit.add(key);
    else this.lit.delete(key);
    this.ChkRD();
  }

  // ---- the window ------------------------------------------------------------------------------------

  /** Opens it on the page of a kind. */
  OpenType(_group: number, kind: number) {
    this.wanted = kind;
    if (this.isOpen) this.renderTab();
    else if (!this.TurnOn()) this.wanted = undefined;
  }
  /** Chooses the tab of an activity. */
  ChangeAct(id: number) {
    const at = this.tabs.findIndex(({ tpl }) => tpl.mainID === id);
    if (at >= 0 && this.ActList) this.ActList.selectedIndex = at;
  }

  override CanOpen(): boolean {
    return !this.hasPages || this.isStillOn();
  }
  /** Tells the player when it is over. */
  protected isStillOn(): boolean {
    if (!this.actIsOpen) TipMsg.messageLocal(OVER);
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
   * Draws the tabs anew. The chosen one stays where it is as long as its activity runs. A window without a list shows the
   * first activity.
   */
  renderTab() {
    this.ChkRD();
    if (!this.isOpen || !this.hasPages) return;
    const { tabs, ActList: list } = this;
    if (!tabs.length && !this.showsOwnPage) {
      this.eventEnds();
      return;
    }
    const at = this.showsOwnPage ? -1 : this.placeIn(tabs);
    if (list) {
      list.width = tabs.length * TAB;
      list.array = tabs;
      list.selectedIndex = at;
    }
    this.showPage(tabs[at]);
  }
  /** For windows with pages of their own besides those of activities. */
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

  protected choose(at: number) {
    const list = this.ActList!;
    if (at >= 0) this.UI!.boxTabs?.reveal(list.x + at * TAB, TAB);
    this.showPage(list.array[at]);
  }
  /** Puts the page of a tab into the window, in place of the one before. */
  private showPage(tab: ActTab | undefined) {
    const id = tab?.tpl.mainID ?? 0;
    if (id === this.shown) return;
    this.page?.TurnOff(this);
    this.shown = id;
    this.page = tab && GlobalRef.s_ActMainMgr.OpenAct(tab, this);
  }
}
