/**
 * List of races, with a banner for each that is running or begins for the first time within a week.
 * Banners open the race's window.
 */

import { cascade, type List } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Activity } from '#logic/entity/activities';
import { isRace, RACES, syncs } from '#logic/entity/races';
import { CmnTable } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { BindLSTip } from '../../scrollHints';
import { type ActTab, ManagerActFrame } from '../ManagerActFrame';
import type { RaceBanner } from './RankListBox';
import { hasPrize } from './racePrizes';

/** How long before its start a race is announced, in ms. */
const ANNOUNCED_SECONDS = 7 * DAY;

export class ManagerReceRank extends ManagerActFrame<Views['xianshipaihang']> {
  override readonly MainID = [RACES];
  override readonly ButtonID = ButtonIdDefine.BID_XianShiBang;
  override readonly RdType = RedEm.RedEM_RACERANK;
  /** Each banner opens a separate window. */
  protected override readonly hasPages = false;

  constructor() {
    super(view('xianshipaihang'));
  }

  override get ActList(): List | undefined {
    return this.uiView?.limitTimeRankList;
  }
  /**
   * Gifts and goals of a race have no banner: they appear in its window, and their dots count for
   * the race.
   */
  override get tabs(): ActTab[] {
    const all = super.tabs.filter(({ tpl }) => isRace(tpl));
    return all.map(({ tpl, dot }) => ({ tpl, dot: dot || hasPrize(tpl) }));
  }
  /** Ids of the running races. */
  getRankIds(): number[] {
    return this.tabs.map(({ tpl }) => tpl.mainID);
  }

  protected override takes(): Takes {
    const { renderTab } = this;
    return {
      ...super.takes(),
      '13.50': renderTab,
      '28.22': ({ mainid }) => {
        if (mainid === RACES) this.renderTab();
      },
      '28.231': renderTab,
      ...Object.fromEntries(Object.keys(syncs).map((code) => [code, renderTab])),
    };
  }

  override InitLay() {
    BindLSTip(this.uiView!.limitTimeRankList, this.uiView!.imgArrow);
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_LimitRank, GlobalRef.s_KuafuLimitRK);
  }
  override Opened() {
    super.Opened();
    GlobalRef.s_ActMainMgr.follow(this, this.getRankIds());
    this.ActList!.scrollTo(0);
    cascade(this.ActList!, { time: 350, gap: 100 });
  }

  override renderTab() {
    super.renderTab();
    if (!this.isOpen) return;
    const now = serverSeconds();
    const running = this.tabs.map(({ tpl, dot }): RaceBanner => {
      const ends = startOf(tpl) + tpl.stayTime * DAY;
      return { tpl, dot, isOpen: true, changesAt: ends > now ? ends : 0 };
    });
    this.ActList!.array = [...running, ...this.coming()];
  }
  private coming(): RaceBanner[] {
    const now = serverSeconds();
    return CmnTable.GetLBList('hdmain_cp_utf8')
      .filter((tpl) => tpl.type === RACES && isRace(tpl) && !this.getRankIds().includes(tpl.mainID))
      .filter(({ openLev }) => openLev <= GlobalData.MyLev())
      .map((tpl): RaceBanner => ({ tpl, dot: false, isOpen: false, changesAt: startOf(tpl) }))
      .filter(({ changesAt }) => changesAt > now && changesAt - now <= ANNOUNCED_SECONDS);
  }
}

/** In seconds since 1970. */
const startOf = ({ mainID }: Activity): number =>
  serverSeconds() - GlobalRef.s_ActMainMgr.getOATime(mainID) / 1000;
