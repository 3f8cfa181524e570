/**
 * The fate treasure: a light runs around a ring of prizes. The last one is a pool that grows with
 * each draw.
 */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine, FateTreaCmd, ActPanelType as Kind } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { activities, rewardsOf } from '#logic/entity/activities';
import { ringOf } from '#logic/entity/boards';
import { thingsOf } from '#logic/entity/ItemTool';
import { shopOf } from '#logic/entity/packs';
import type { pbFateTreaLog, pbFateTreaSyncInfo, pbFateTreaSyncLog } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { free } from '../../free';
import { PanelIntro } from '../../tips/PanelIntro';
import { BoardGame } from '../BoardGame';
import { ManagerCardTableGift } from '../ManagerCardTableGift';
import { ManagerCardTableRwd } from '../ManagerCardTableRwd';
import { RunningLight } from '../RunningLight';
import { TipsLotteRec } from '../TipsLotteRec';
import { reachedBy } from '../taskStates';
import { MgrActShopPanel } from './MgrActShopPanel';

const RULES = 280600;
const TIMES = 100354;
const { Draw_Prop: TICKET } = FateTreaCmd;
const INGOTS = 2;
const TEN = 10;

/**
 * Copies before sorting, as sort would reorder the message's own list. Entries with logtime 5 and
 * 9 come out as 9, 5. No time is passed on, so the log window shows no dates.
 */
const latestFirst = (logs: readonly pbFateTreaLog[]) =>
  [...logs]
    .sort((one, other) => other.logtime - one.logtime)
    .map(({ playername: name, itemid, itemnum: itemcount }) => ({ name, itemid, itemcount }));

export class FateTreaAct extends BoardGame<Views['Fate']> {
  override readonly MainID = [ActivityDefine.AD_MINGYUNBAOZANG];
  override readonly ButtonID = ButtonIdDefine.BID_MINGYUNBAOZANG;
  override readonly RdType = RedEm.RedEM_FATETREA;

  /** Undefined until the server has sent it. */
  private _fateInfo: pbFateTreaSyncInfo | undefined;
  /**
   * Lights one place at a time on its way around the ring and calls `arrived` at the end.
   * `present` starts it, `stopShow` stops it.
   */
  private readonly lamp = new RunningLight(
    { first: 100, slower: 15, rounds: 1 },
    (at) => this.light([at]),
    () => this.arrived(),
  );

  constructor() {
    super(view('Fate'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.15': this.refresh,
      '28.36': (info) => {
        // Stored before the refresh, which reads the free draw, the pool and the number of draws
        // from it.
        this._fateInfo = info;
        this.refresh();
      },
      '28.37': this.showLog,
    };
  }
  protected override results(): Results {
    return { '28.35': this.answered };
  }
  protected get board() {
    return ringOf(this.ACT_mainID);
  }

  // ---- animation --------------------------------------------------------------------------------

  protected present(places: number[]) {
    this.light([]);
    // Ten prizes are spread over the ring, so the light can't stop at each.
    if (places.length !== 1 || this.uiView!.Btn_pass.selected) this.arrived();
    else this.lamp.run(this.board.cells.length, places[0]!);
  }
  protected stopShow() {
    this.lamp.stop();
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    super.InitLay();
    RedDotBinder.DBind(this.uiView!.canGetTip, RedEm.RedEM_FATETIME);
  }
  override Opened() {
    super.Opened();
    this.light([]);
  }

  protected override refresh() {
    // `isFree` is also true while nothing has arrived from the server, so the info is checked
    // first; otherwise the dot would show too early.
    activities.setDot(this.ACT_mainID, !!this._fateInfo && this.isFree);
    super.refresh();
    RedDotBinder.STip(this, RedEm.RedEM_FATETIME, this.hasDot(Kind.FateTrea_Times));
    // The dots above are kept up to date even while the page is closed; the windows below are not
    // touched then.
    if (!this.isOpen) return;
    this.openTimes(true);
    this.openPacks(true);
  }
  protected draw() {
    const { imgYB, lessYB } = this.uiView!;
    const ybawardpool = this._fateInfo?.ybawardpool ?? 0;
    imgYB.coinType = INGOTS;
    lessYB.text = `${ybawardpool}`;
    // The amount changes with the server's info, so the last place is filled again at every
    // redraw.
    this.stones.at(-1)!.dataSource = {
      thing: { dataSource: thingsOf([[INGOTS, ybawardpool]])[0] },
    };
    this.DrawTimesPlate();
    this.DrawCost();
  }
  /** Shows the next gift for the number of draws, or the last one if all are reached. */
  private DrawTimesPlate() {
    const { draws } = this;
    const tiers = rewardsOf(this.activityOf(Kind.FateTrea_Times)?.mainID ?? 0);
    // Strictly less: with goals of 10, 30 and 50, ten draws already show the goal 30, with the bar
    // at 10 / 30. This needs the tiers in ascending order. At 60 draws none is found, so the last
    // one stays and its bar is capped at 1.
    const tier = tiers.find(({ param1 }) => draws < param1) ?? tiers.at(-1);
    this.uiView!.Btnrwd.visible = !!tier;
    if (!tier) return;
    this.uiView!.BoxNextRwd.dataSource = {
      labProTask: `${draws}/${tier.param1}${LT(TIMES)}`,
      bar: Math.min(1, draws / tier.param1),
      icon: { dataSource: thingsOf(tier.rwd0)[0] },
    };
  }
  /** Number of draws in this event. */
  private get draws(): number {
    return this._fateInfo?.totaldrawnum ?? 0;
  }
  /** Whether today's free draw is left. */
  private get isFree(): boolean {
    return !this._fateInfo?.dailyfreeuse;
  }
  private DrawCost() {
    const { Btn_one, BoxCost0, BoxCost1, labFree, freeTip } = this.uiView!;
    const { isFree } = this;
    // Only the single draw can be free; ten draws cost ten tickets even if today's free one is
    // left.
    BoxCost0.showPrice(isFree ? 0 : TICKET, 1);
    BoxCost1.showPrice(TICKET, TEN);
    Btn_one.isFree = labFree.visible = freeTip.visible = isFree;
  }
  protected setButtons(canPlay: boolean) {
    if (!this.uiView) return;
    const { Btn_one, Btn_ten, freeTip } = this.uiView;
    Btn_one.disabled = Btn_ten.disabled = !canPlay;
    // Hidden whether or not the player can draw; only `DrawCost` shows the tip again.
    freeTip.visible = false;
  }

  protected override taps(): Taps<'Fate'> {
    return {
      Btn_one: () => this.request(1),
      Btn_ten: () => this.request(TEN),
      ...free({ Btnrwd: () => this.openTimes(), btnRwdBox: () => this.openPacks() }),
      btnShop: () => {
        const shop = this.activityOf(Kind.FateTrea_Score);
        if (shop) MgrActShopPanel.getMe().open(shop);
      },
      // Opens nothing by itself: the window comes with the answer, in `showLog`.
      labRecord: () => this.send2svr('28.37', {}),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  private request(drawcount: number) {
    // The sending is handed to `play` as a function rather than done here. The result comes back
    // under the same code, 28.35, and goes to `answered`.
    this.play(() => this.send2svr('28.35', { drawcount }));
  }

  // ---- windows ----------------------------------------------------------------------------------

  private openTimes(isRefresh = false) {
    const activity = this.activityOf(Kind.FateTrea_Times);
    if (!activity) return;
    // The rows are judged by the same number of draws that the plate on the page shows.
    const rows = reachedBy(activities.rewards(activity.mainID), this.draws);
    ManagerCardTableRwd.getMe().OpenLay(rows, this.draws, activity.name, '', isRefresh);
  }
  private openPacks(isRefresh = false) {
    const activity = this.activityOf(Kind.FateTrea_Rmb);
    if (!activity) return;
    const rows = shopOf(activity, GlobalData.data.SvrOpenDay);
    ManagerCardTableGift.getMe().OpenLay(rows, isRefresh, activity.name);
  }
  private showLog({ mylogs, svrlogs }: pbFateTreaSyncLog) {
    // The answer may arrive after the page was closed; the log then stays shut.
    if (!this.isOpen) return;
    TipsLotteRec.getMe().open({ self: latestFirst(mylogs), srv: latestFirst(svrlogs) });
  }
}
