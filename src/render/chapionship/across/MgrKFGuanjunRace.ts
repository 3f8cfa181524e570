/** The cross-server championship: its page with the blue cup, and the requests of its windows. */

import { handler } from '#engine';
import { ATTACK } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { contestDot, RedEm } from '#enmu/RedEm';
import { KFGuanJunOpType, TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbSyncCrsChampionIng,
  stReturnCrsChampionMainUI,
  stReturnCrsChampionTopInfo,
} from '#netData';
import { HOUR, SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { LayACPreview } from '../../base/LayACPreview';
import { RedDotBinder } from '../../base/RedDotBinder';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { wasSeenToday } from '../../windows/worshipDay';
import { CupPage } from '../CupPage';
import { ManagerCsChpionBarrage } from '../ManagerCsChpionBarrage';
import { MgrBarrage } from '../MgrBarrage';
import { UNTIL_START } from '../matches';
import { acrossTitle, stageName } from './acrossMatches';
import { LayKFGuanJunDuiZhen } from './LayKFGuanJunDuiZhen';
import { ManagerCsChapionRecord } from './ManagerCsChapionRecord';
import { ManagerCsChapionReport } from './ManagerCsChapionReport';
import { ManagerCsChapionTop, WORSHIP } from './ManagerCsChapionTop';
import { ManagerCsChapionTop64 } from './ManagerCsChapionTop64';
import { MgrKFGuanjunGuess } from './MgrKFGuanjunGuess';
import { MgrKFGuanjunRank } from './MgrKFGuanjunRank';
import { PanelCsChapionOpen } from './PanelCsChapionOpen';

/**
 * Value of roundstage in which bets are taken.
 */
const BETS = 2;
/** Events in "31.117". */
const Began = { matches: 1, bets: 2 } as const;
/**
 * Text ids of the phases by roundstage; 2 is the phase of bets.
 */
const PHASES: Record<number, number> = { 1: 100439, 2: 100440, 3: 100441 };
const Text = { nobody: 101854, rules: 250704, hours: 101882 };
/** Row of `serverhuodong_cp` with the schedule. */
const TIMES = 2;
/**
 * 7 days in ms: 7 * 24 * 3600 * 1000.
 */
const WEEK = 604_800_000;
/**
 * Tolerance in ms for checkTimeTip, for a day that begins slightly early by this clock.
 */
const MARGIN = 5000;
/** The shop that takes the coins of bets. */
const POINTS_SHOP = 11;
const ENTRY = contestDot(FunctionID.FID_Kuafuguanjun);

export class MgrKFGuanjunRace extends CupPage<Views['kuafuguanjunsai']> {
  override readonly opensWith = FunctionID.FID_Kuafuguanjun;
  /**
   * Undefined until the first 31.92 and after a logout. Code below reads it through `data`, which
   * then gives an empty object, so that defaults apply.
   */
  private m_Data: stReturnCrsChampionMainUI | undefined;
  /** End of the phase in ms. */
  private ends = 0;
  /** Whether there is a top three to worship. */
  private hasBest = false;
  private readonly untilOpening = new TimerOfSvr(TimerCountType.CTT_Down, true, LT(Text.hours));

  constructor() {
    super(view('kuafuguanjunsai'));
  }

  override MgrInit() {
    // Has to be set before CalOpenTime starts the countdown, whose ticks go to RunTimeOpen.
    this.untilOpening.ListenFun = handler(this, this.RunTimeOpen);
    // Created early because it has to receive messages from the start.
    MgrKFGuanjunGuess.getMe();
  }
  /**
   * Several of these messages are for other windows. They are received here and handed over, so
   * those windows don't have to exist before their data comes.
   */
  protected override takes(): Takes {
    return {
      '31.92': this.SyncSvrData,
      '31.93': ({ infos }) => ManagerCsChapionReport.getMe().OpenLay(infos),
      '31.96': this.SyncTopInfo,
      '31.100': (info) => MgrKFGuanjunGuess.getMe().SyncGuessData(info),
      '31.101': (bets) => ManagerCsChapionRecord.getMe().open(bets),
      '31.117': this.began,
      '2.47': this.begin,
      '28.29': this.dayBegins,
      UIE_MainPLev: this.redDot,
      GoResetLogin: this.playerLeaves,
    };
  }
  /**
   * The next player must not see this one's state. `ends` may stay, because moment() reads it only
   * while the championship runs, and without data it doesn't.
   */
  private playerLeaves() {
    this.m_Data = undefined;
    this.hasBest = false;
  }

  // ---- used by other screens --------------------------------------------------------------------

  private get data(): Partial<stReturnCrsChampionMainUI> {
    return this.m_Data ?? {};
  }
  get KfRaceOpen(): boolean {
    // Stages 1 to 3 are the matches themselves; 0, also the default without data, and anything
    // above 3 mean that no championship is running.
    const { actstage = 0 } = this.data;
    return actstage >= 1 && actstage <= 3;
  }
  get isBetting(): boolean {
    return this.KfRaceOpen && this.data.roundstage === BETS;
  }
  private get canBet(): boolean {
    const { actstage = 0, roundval = 0 } = this.data;
    // The round of the state is compared with that of the bet, so a bet of the round before
    // doesn't hide the new chance.
    return this.isBetting && !MgrKFGuanjunGuess.getMe().hasBetIn(actstage, roundval);
  }
  /**
   * Sends without a callback: the answer is handled where its message is registered, mostly in
   * takes(). Buttons that must act on the answer themselves call send2svr directly.
   */
  ask(nType: number, nParm1 = 0, nParm2 = 0) {
    this.send2svr('31.95', { nType, nParm1, nParm2 });
  }
  /** Current phase and remaining time, or the time until the next championship. */
  moment() {
    const { roundstage = 0 } = this.data;
    return this.KfRaceOpen
      ? { phase: LT(PHASES[roundstage]!), left: this.ends - serverNow() }
      : { phase: UNTIL_START, left: this.untilNext };
  }

  // ---- schedule ---------------------------------------------------------------------------------

  /** Requests the top three, whose red dot is due before the page opens. */
  private begin() {
    this.CalOpenTime();
    if (this.isUnlocked) this.ask(KFGuanJunOpType.OpTop);
  }

  /** Weekday and hour of the start. */
  private get opening() {
    const [times = ''] = GetLB('serverhuodong_cp').getDetail(TIMES)?.openTime ?? [];
    // An entry "6_20" gives day 6 and hour 20. Day 0 is turned into 7, so it counts as the end of
    // the week.
    const [openDay = 0, openHour = 0] = times.split('_').map(Number);
    return { openDay: openDay || 7, openHour };
  }
  /** ms until this week's start, negative if it is over. */
  private get thisWeek(): number {
    const { openDay, openHour } = this.opening;
    // Despite the name of CalLeftSecs, its result is treated as ms: it is added to WEEK and to
    // serverNow().
    return TimerOfSvr.CalLeftSecs(openDay, openHour);
  }
  private get untilNext(): number {
    // Two hours after the start, thisWeek is -7,200,000, and adding a week gives 597,600,000 ms
    // until the next one.
    return this.thisWeek > 0 ? this.thisWeek : this.thisWeek + WEEK;
  }

  private CalOpenTime() {
    // Called for each state message, so a countdown that is already working must be left alone.
    // During a championship there is nothing to count down to.
    if (this.KfRaceOpen || this.untilOpening.IsWorking) return;
    this.untilOpening.StartRun(this.untilNext);
    this.checkTimeTip();
  }
  private dayBegins() {
    this.checkTimeTip();
    this.redDot();
    // Worships are available again, also in a window that stays open.
    if (ManagerCsChapionTop.getMe().isOpen) this.ask(KFGuanJunOpType.OpTop);
  }
  /** Announced in the city on its day and while it runs. */
  private checkTimeTip() {
    if (this.KfRaceOpen) return this.SetVisLimit(true, 0);
    const ms = this.thisWeek;
    // On the day of the start, less time is left than has passed from midnight to the opening
    // hour. With hour 20 the limit is 20 h and 5 s: at 23:00 the evening before, 21 h are left and
    // nothing is shown; at 1:00, 19 h are left and it is.
    const isToday = ms > 0 && ms < this.opening.openHour * HOUR + MARGIN;
    // The preview gets the start as a point in time in seconds, not as a remaining time.
    this.SetVisLimit(isToday, (ms + serverNow()) / SECOND);
  }
  private SetVisLimit(isShown: boolean, time: number) {
    // The preview counts stages from 0: actstage 3 becomes 2. Without a running stage, 0 - 1 is
    // raised to 0.
    const stage = Math.max(0, (this.data.actstage ?? 0) - 1);
    LayACPreview.getMe().SetVis(isShown, this, FunctionID.FID_Kuafuguanjun, time, stage);
  }
  private RunTimeOpen(left: number) {
    // Goes on counting while time is left and nothing has begun. If the championship turns out to
    // be open earlier, the countdown just ends; if the time is up, the new state is requested,
    // which an unlocked player alone may do.
    if (left > 0 && !this.KfRaceOpen) return;
    this.untilOpening.EndRun();
    if (left <= 0 && this.isUnlocked) this.ask(KFGuanJunOpType.OPMainUI);
  }

  // ---- server messages --------------------------------------------------------------------------

  private SyncSvrData(data: stReturnCrsChampionMainUI) {
    // The data and the end of the phase come first, because the calls below derive phase, stage
    // and remaining time from them. timeval is in seconds: 90 puts the end 90,000 ms from now.
    this.m_Data = data;
    this.ends = serverNow() + data.timeval * SECOND;
    this.hasBest = data.rankSize > 0;
    this.CalOpenTime();
    // Needed besides CalOpenTime, which returns before its own check while the championship runs
    // or the countdown works.
    this.checkTimeTip();
    this.drawCourse();
    this.renew();
    this.redDot();
  }
  /** Updates open match pages. */
  private renew() {
    const guess = MgrKFGuanjunGuess.getMe();
    // Redrawn at once, because the phase decides whether bets are open; the new match and pots
    // follow with the answer to RecGuess.
    guess.DrawUI();
    if (guess.isOpen) this.ask(KFGuanJunOpType.RecGuess);
    LayKFGuanJunDuiZhen.getMe().renew();
    const ranking = MgrKFGuanjunRank.getMe();
    if (!ranking.isOpen) return;
    // Updates the open ranking in place instead of opening it again.
    this.send2svr('31.95', { nType: KFGuanJunOpType.OpRank }, (places) => ranking.update(places));
  }

  private SyncTopInfo(best: stReturnCrsChampionTopInfo) {
    // An empty list or an id of 0 in first place means that there is no champion yet.
    this.hasBest = !!Number(best.infos[0]?.onlyId);
    if (!this.hasBest) return;
    GlobalData.data.CSGJSWorT = best.dailyVal;
    this.redDot();
    // The message also answers requests made just for the red dot, so it may refresh an open
    // window but must not open one. The button btnDazen opens it through its own callback.
    if (ManagerCsChapionTop.getMe().isOpen) this.showBest(best);
  }
  private showBest(best: stReturnCrsChampionTopInfo) {
    if (this.hasBest) ManagerCsChapionTop.getMe().open(best);
    else TipMsg.messageLocal(Text.nobody);
  }

  /** The notice only names the phase: its match and duration are requested. */
  private began({ _info }: pbSyncCrsChampionIng) {
    if (!this.isUnlocked) return;
    this.ask(KFGuanJunOpType.OPMainUI);
    const kind = _info?.itemid;
    // Other kinds of notice lead to the request above but to no invitation.
    if (kind !== Began.matches && kind !== Began.bets) return;
    const today = TimerOfSvr.ChinaDayStart(serverNow());
    PanelCsChapionOpen.getMe().Open(today, kind === Began.matches);
  }

  redDot() {
    // Either reason lights the dot at the entrance, while the dot for worship has its own key. The
    // hint on the page is set only while it is open, since its view is needed for that.
    const mayWorship = this.hasBest && !wasSeenToday(WORSHIP);
    RedDotBinder.STip(this, RedEm.RedEm_KFGJSWorp, mayWorship);
    RedDotBinder.STip(this, ENTRY, mayWorship || this.canBet);
    if (this.isOpen) this.uiView!.imgTipQuiz.visible = this.canBet;
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    RedDotBinder.DBind(this.uiView!.imgWorTip, RedEm.RedEm_KFGJSWorp);
  }
  override Opened() {
    super.Opened();
    // A player who is on the page needs no invitation any more. The state requested below may be
    // newer than what is drawn at first.
    PanelCsChapionOpen.getMe().TurnOff();
    MgrBarrage.getMe().say((this.data.chats ?? []).map(({ szContent }) => szContent));
    this.ask(KFGuanJunOpType.OPMainUI);
  }

  protected course() {
    const { actstage = 0, roundval = 0, canbattle } = this.data;
    // The page counts stages from 0, so actstage 1 becomes 0; undefined means that none is
    // running.
    return {
      ...this.moment(),
      stage: this.KfRaceOpen ? actstage - 1 : undefined,
      title: acrossTitle(actstage, roundval),
      isIn: !!canbattle,
      stageName: stageName(actstage),
      canBet: this.canBet,
    };
  }

  protected override taps(): Taps<'kuafuguanjunsai'> {
    return {
      btnMyRace: () => LayKFGuanJunDuiZhen.getMe().openMatch(),
      btnQuiz: () => {
        const bets = MgrKFGuanjunGuess.getMe();
        // The page opens after the answer, when it has a match to show. The player may have left
        // in the meantime, hence the check of isOpen here and in the callbacks below.
        this.send2svr('31.95', { nType: KFGuanJunOpType.RecGuess }, () => {
          if (this.isOpen) bets.TurnOn();
        });
      },
      btnTop: () => ManagerCsChapionTop64.getMe().TurnOn(),
      btnDazen: () =>
        this.send2svr('31.95', { nType: KFGuanJunOpType.OpTop }, (best) => {
          if (this.isOpen) this.showBest(best);
        }),
      btnRecord: () => this.ask(KFGuanJunOpType.OPLog),
      btnRank: () =>
        this.send2svr('31.95', { nType: KFGuanJunOpType.OpRank }, (ranking) => {
          if (this.isOpen) MgrKFGuanjunRank.getMe().open(ranking);
        }),
      btnFormat: () => GlobalRef.s_FormationMgr.Open(ATTACK),
      btnBarrage: () =>
        ManagerCsChpionBarrage.getMe().showType(ChatDefine.ChatDefine_KuaFuDanMu, this),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
}
