/**
 * Finds the page of an activity, keeps the progress that pages show up to date, and reports the
 * result of claims to the player.
 */

import { classes, create, mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type Activity, activities, rewardsOf } from '#logic/entity/activities';
import { isShop } from '#logic/entity/activityTerms';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSyncBlockMainIds, stClickOAItem } from '#netData';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { AllAct } from './allAct/AllAct';
import { OneGift } from './allAct/OneGift';
import { PackAct } from './allAct/PackAct';
import type { ActTab, ManagerActFrame } from './ManagerActFrame';
import type { MgrActBase } from './MgrActBase';
import { PanelRMBGift } from './PanelRMBGift';

type PageClass = typeof MgrActBase & { getMe(): MgrActBase };

/** Requests for the progress and rankings of activities, which don't change them. */
const QUESTIONS = ['16.1', '28.11', '28.21'];
/** After a login, answers to the other managers' questions arrive for so long, in ms. */
const LOGIN_MS = 2000;

export class ManagerActivity extends MgrCmn {
  /** Generic pages by window, for activities without a page of their own. */
  private readonly plainPages = new Map<unknown, readonly MgrActBase[]>();

  /** The activities that each page shows, for as long as it is open. */
  private readonly shown = new Map<MgrCmn<any>, readonly number[]>();

  protected override takes(): Takes {
    return {
      '2.47': () => mainTimer.once(LOGIN_MS, this, this.requestShown),
      '28.10': this.update,
      '28.12': this.claimed,
      '28.15': this.update,
      // A dot has changed, and with it the progress.
      '28.20': this.update,
      '28.29': this.update,
      '28.122': this.updateBlock,
      Spe_ChongZhiGengxin: this.update,
      UIE_Answered: (request) => {
        if (!QUESTIONS.includes(request)) this.update();
      },
    };
  }
  private claimed({ code, mainid }: stClickOAItem) {
    if (code) TipMsg.StrErr('28.12', code);
    const activity = GetLB('hdmain_cp_utf8').find(mainid);
    // Activities without a page of their own, such as the gifts of a race, have only these dots.
    if (activity) this.send2svr('28.11', { mainid: activity.type });
    this.request(mainid);
  }
  /** Whether the server keeps an activity closed. */
  isBlock(id: number): boolean {
    return activities.shut.activities.includes(id);
  }
  /**
   * Takes the list of what is closed. Icons appear or disappear with it, so the city's icon bar
   * opens if it is visible to the player.
   */
  updateBlock(closed: pbSyncBlockMainIds) {
    activities.shutCame(closed);
    const { s_FunEntry, s_HDEntry } = GlobalRef;
    const isInCity = s_FunEntry.HomeMode && StageMgr.GetMe().noLargeLay();
    if (isInCity && !s_HDEntry.isOpen) s_HDEntry.TurnOn();
  }

  // ---- progress ---------------------------------------------------------------------------------

  /**
   * Requests the progress of activities for a page: now, and again after whatever the player does
   * or buys while the page is open, and when a dot changes. The server reports it only on request.
   * The first request is the page's own, so that it is repeated after a reconnect.
   */
  follow(page: MgrCmn<any>, ids: readonly number[]) {
    this.shown.set(page, ids);
    for (const id of ids) this.request(id, page);
  }
  private update() {
    const isDue = mainTimer.has(this, this.requestShown);
    if (this.shown.size && !isDue) mainTimer.callLater(this, this.requestShown);
  }
  private requestShown() {
    for (const [page, ids] of this.shown) {
      if (page.isOpen) for (const id of ids) this.request(id);
      else this.shown.delete(page);
    }
  }
  private request(subid: number, page: MgrCmn<any> = this) {
    const activity = GetLB('hdmain_cp_utf8').find(subid);
    if (activity) page.send2svr('28.21', { mainid: activity.type, subid });
  }

  // ---- pages ------------------------------------------------------------------------------------

  /** Opens the page of a tab within its window. */
  OpenAct({ tpl }: ActTab, hub: ManagerActFrame<any>): MgrActBase {
    const page = pageOf(tpl)?.getMe() ?? this.plainPage(tpl, hub);
    page.open(tpl, hub);
    return page;
  }
  private plainPage(activity: Activity, hub: ManagerActFrame<any>): MgrActBase {
    const type = plainPageOf(activity);
    const pages = this.plainPages.get(hub) ?? [];
    const page = pages.find((one) => one instanceof type) ?? create<MgrActBase, []>(type);
    this.plainPages.set(hub, [...new Set([...pages, page])]);
    return page;
  }

  /** Offers packs in a separate window, by id. */
  OpenRmbGift(ids: readonly number[], title?: string, description = '') {
    PanelRMBGift.getMe().open({ ids, title, note: description });
  }

  /**
   * Returns how long ago an activity began, in ms; negative before it begins. Its row only says
   * when it begins for the first time, so the start of a later run is known once a page follows it.
   */
  getOATime(id: number): number {
    const { startT, openDay } = GetLB('hdmain_cp_utf8').getDetail(id)!;
    const { SvrSecs, SvrOpenTime } = GlobalData.data;
    const { begintime } = activities.detail(id);
    if (begintime) return (SvrSecs - begintime) * 1000;
    if (startT && startT !== '0') return SvrSecs * 1000 - TimerOfSvr.ChinaMoment(startT);
    return (SvrSecs - SvrOpenTime - openDay * DAY) * 1000;
  }
}

/** Finds the page class by the activity's group and kind. */
function pageOf({ type, subType }: Activity): PageClass | undefined {
  const isIt = (one: unknown) => {
    const page = Object.hasOwn(one as object, 'page') && (one as PageClass).page;
    return !!page && page.group === type && page.kind === subType;
  };
  return [...classes.values()].find(isIt) as PageClass | undefined;
}

/** Chooses the page of an activity without one of its own. */
function plainPageOf(activity: Activity) {
  if (isShop(activity)) return PackAct;
  return rewardsOf(activity.mainID).length === 1 ? OneGift : AllAct;
}
