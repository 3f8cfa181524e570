/** The city championship: stores its state and shows the cup as a page of the arena hub. */

import { ATTACK } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { GuanJunStateDef } from '#enmu/GuanJunStateDef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { championshipPlace } from '#logic/entity/bots';
import { Versus } from '#logic/entity/championships';
import type {
  pbCLQueryMobai,
  pbClEndInfo,
  pbClFightSingle,
  pbClNoticeFightResult,
  pbClNoticeOpenInfo,
  pbClNoticeVersusInfo,
  pbClPeriodTrans,
  pbSyncCLBarrageCache,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { seasonDays } from '../arena/seasonDays';
import { LayACPreview } from '../base/LayACPreview';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrFightStatic } from '../battle/MgrFightStatic';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { wasSeenToday } from '../windows/worshipDay';
import { CupPage } from './CupPage';
import { ManagerCsChpionBarrage } from './ManagerCsChpionBarrage';
import { MgrBarrage } from './MgrBarrage';
import { localMatch, type ShownMatch, titleOf, UNTIL_START } from './matches';
import { PanelChapionOpen } from './PanelChapionOpen';
import { PanelChapionReport } from './PanelChapionReport';
import { PanelChapionTop } from './PanelChapionTop';
import { PanelChapionTop3, WORSHIP } from './PanelChapionTop3';

/**
 * Keeps the server's picture of the running championship and answers questions about it for the
 * pages around it. Messages land in a few fields: whether it is open, which phase it is in, the
 * known matches and the announced results. UpdateOthLay() then redraws the course, the betting
 * page, the race page and the red dots from them. Openness and phase come in separate messages, so
 * code that needs both, such as isBetting, has to cope with one of them missing. Results are
 * stored apart from the matches and merged when a match is read through shown().
 */
const BETTING = 1;
const RIGHT = 1;
const Text = { season: 102146, notIn: 101191, rules: 100080, nobody: 101854 };

/**
 * The fields of a match that an announced result replaces when shown() merges the two.
 */
type Outcome = Pick<pbClFightSingle, 'winside' | 'roundnum'>;

export class MgrGuanJun extends CupPage<Views['guanjunsai']> {
  override readonly opensWith = FunctionID.FID_Guanjunsai;
  /**
   * Undefined until the first phase message, and again once the championship closes.
   */
  private step: pbClPeriodTrans | undefined;
  /**
   * Undefined means that the server hasn't said anything yet, which isRoundOver() treats
   * differently from a closed championship.
   */
  private state: pbClNoticeOpenInfo | undefined;
  /**
   * Indexed by the noticetype of the message; a new notice replaces the previous match of its
   * kind.
   */
  private readonly versus: (pbClNoticeVersusInfo | undefined)[] = [];
  /** Announced results of this championship, by match. */
  private readonly outcomes = new Map<number, Outcome>();
  private worship: pbCLQueryMobai | undefined;
  private best: pbClEndInfo | undefined;
  private days = '';
  private comments: string[] = [];
  /** Until the login is complete, the server repeats what has happened before. */
  private isLoggingIn = true;
  /** The player has seen a championship run, and will be told who has won it. */
  private awaitsChampions = false;

  constructor() {
    super(view('guanjunsai'));
  }

  override MgrInit() {
    RTNav.AddNav('tabPvp', 1, this, 'boxContain', GlobalRef.s_PK1Mgr);
  }
  protected override takes(): Takes {
    return {
      '1.5': () => {
        this.isLoggingIn = true;
      },
      '2.47': () => {
        // stateChanged() doesn't raise awaitsChampions during the login, so a championship that is
        // already running is noted here. The flag is only raised, so one set earlier survives a
        // reconnect.
        this.isLoggingIn = false;
        this.awaitsChampions ||= this.StateOn;
      },
      '16.46': ({ infos }) => PanelChapionReport.getMe().OpenLay(infos),
      '16.47': this.worshipped,
      '16.48': this.ended,
      '16.49': this.SyncStepChange,
      '16.53': this.versusChanged,
      '16.54': this.stateChanged,
      '16.59': this.roundDecided,
      '16.81': this.commentsCame,
      '28.29': this.dayBegins,
      UIE_ConInited: this.ChkTime,
      GoResetLogin: this.playerLeaves,
    };
  }
  /**
   * Drops what belongs to the player or the session, so that the next login starts without old
   * matches, results or comments.
   */
  private playerLeaves() {
    this.step = this.state = this.worship = this.best = undefined;
    this.versus.length = 0;
    this.outcomes.clear();
    this.awaitsChampions = false;
    this.comments = [];
  }

  // ---- used by other screens --------------------------------------------------------------------

  get mobaiInfo() {
    return this.worship;
  }
  get champions() {
    return this.best;
  }
  get StateOn(): boolean {
    return !!this.state?.open;
  }
  /**
   * Undefined if no notice of this kind has come, or if it came without a match.
   */
  matchOf(kind: number): ShownMatch | undefined {
    const fight = this.versus[kind]?.versusInfo;
    return fight ? this.shown(fight) : undefined;
  }
  /** A match of this championship with its result, as far as there is one. */
  shown(fight: pbClFightSingle): ShownMatch {
    // A match counts as decided even without a result of its own once its round has passed. The
    // outcome is spread last, so announced values win over those stored with the match; without an
    // outcome the spread adds nothing.
    const isDecided = this.hasResult(fight) || this.isRoundOver(fight);
    return localMatch({ ...fight, ...this.outcomes.get(fight.fightid) }, isDecided);
  }
  /** Winner 0 alone is no result: servers may send it for matches to come. */
  private hasResult({ fightid, winside, roundnum }: pbClFightSingle): boolean {
    return this.outcomes.has(fightid) || roundnum > 0 || winside === RIGHT;
  }
  /**
   * With the championship at period 2, round 1, a match of period 1, round 3 is over, and so is
   * one of period 2, round 0, but not one of period 2, round 1. Once the championship is known to
   * be closed, all rounds are over; while state or phase is still unknown, none is.
   */
  private isRoundOver({ period, round }: pbClFightSingle): boolean {
    const { state, step } = this;
    if (!state?.open) return !!state;
    if (!step) return false;
    return period < step.clperiod || (period === step.clperiod && round < step.roundindex);
  }
  /** Shows the arena season here as well. */
  SetOpenTime(lefttime: number) {
    this.days = seasonDays(lefttime);
    this.DrawTime();
  }

  /** Current phase and remaining time, or the time until the next championship. */
  moment() {
    // Server times are in seconds and left is in milliseconds: a start 90 s ahead gives 90,000.
    // Without a state the start counts as 0, so left is negative and callers must accept that.
    const { StateOn: runs, step, state } = this;
    if (!runs || !step) {
      const left = (state?.nextopentime ?? 0) * SECOND - serverNow();
      return { title: '', phase: UNTIL_START, left };
    }
    return {
      title: titleOf(step.clperiod, step.roundindex),
      phase: GuanJunStateDef.GetPeriodDes(step.roundperiod),
      left: step.nextroundperiodtime * SECOND - serverNow(),
    };
  }
  /**
   * The phase alone isn't enough, as it may arrive before the state.
   */
  get isBetting(): boolean {
    return this.StateOn && this.step?.roundperiod === BETTING;
  }

  /** Loads a past fight to replay it or to show its statistics. */
  askForFight(fightid: number, isForStatistics = false) {
    // The server's code is passed on for display first; with an error or without a record, nothing
    // opens. The same record serves both uses, and the flag only picks the statistics window or
    // the replay.
    this.send2svr('16.52', { fightid }, ({ errcode, fightrecord }) => {
      TipMsg.StrErr('16.52', errcode);
      if (errcode || !fightrecord) return;
      if (isForStatistics) MgrFightStatic.getMe().OpenStatic(fightrecord);
      else GlobalRef.s_HandleFight.ParseFightMsg(fightrecord, true);
    });
  }

  // ---- server messages --------------------------------------------------------------------------

  private stateChanged(state: pbClNoticeOpenInfo) {
    // Must be worked out before the new state is stored, because StateOn reads the old one. A
    // repeated message for an open championship therefore doesn't count as a beginning.
    const begins = state.open && !this.StateOn;
    // The first state of a session has no predecessor, so the matches received so far are kept.
    if (begins && this.state) this.forgetFinished();
    if (!state.open) this.step = undefined;
    this.state = state;
    // Raised only outside the login; for a championship already open then, the handler of 2.47
    // does it.
    this.awaitsChampions ||= state.open && !this.isLoggingIn;
    if (begins) this.invite();
    this.ChkTime();
    this.UpdateOthLay();
  }
  /**
   * Match numbers start again with a new championship, whose first matches may have arrived
   * already.
   */
  private forgetFinished() {
    for (const [kind, one] of this.versus.entries()) {
      // Matches with a result belong to the finished championship, while those without may be the
      // new one's and stay. The check reads outcomes, so the map has to be cleared after this
      // loop.
      if (!one?.versusInfo || this.hasResult(one.versusInfo)) this.versus[kind] = undefined;
    }
    this.outcomes.clear();
  }

  /**
   * Invites from here as well as from stateChanged(), since either message can be the later one. A
   * second call for the same championship does no harm: PanelChapionOpen remembers the occasion it
   * has asked about.
   */
  private SyncStepChange(step: pbClPeriodTrans) {
    this.step = step;
    this.invite();
    this.ChkTime();
    this.UpdateOthLay();
  }
  /** Invites the player to bet, once the state and the phase are known. */
  private invite() {
    if (!this.isBetting) return;
    const { clperiod, roundindex } = this.step!;
    // The start time identifies the championship. Period 0 with round 0 is its very beginning and
    // gets the opening text; period 1, round 0 gets the one for a championship under way.
    PanelChapionOpen.getMe().Open(this.state!.nextopentime, !clperiod && !roundindex);
  }
  private versusChanged(versus: pbClNoticeVersusInfo) {
    this.versus[versus.noticetype] = versus;
    this.UpdateOthLay();
  }
  /** Only the winners are sent; the matches are already known. */
  private roundDecided({ results }: pbClNoticeFightResult) {
    for (const { fightid, winside, roundnum } of results) {
      this.outcomes.set(fightid, { winside, roundnum });
    }
    this.UpdateOthLay();
    const { s_GJS_Rank: ranking } = GlobalRef;
    // Asks for fresh places only while the ranking is on screen; btnRank requests them anew
    // otherwise.
    if (ranking.isOpen) this.send2svr('16.50', undefined, (places) => ranking.update(places));
  }
  private ended(best: pbClEndInfo) {
    // Compared before best is replaced. The server may send the same champions again, and an equal
    // start time keeps them from being announced twice.
    const isNew = this.best?.starttime !== best.starttime;
    this.best = { ...best, topthree: best.topthree.map(championshipPlace) };
    if (isNew && this.awaitsChampions) {
      // Lowered before the window is requested, so the announcement comes once until another
      // championship raises the flag.
      this.awaitsChampions = false;
      PanelChapionTop.getMe().OpenLay();
    }
    PanelChapionTop3.getMe().redraw();
    this.ChkRD();
  }
  private worshipped(reply: pbCLQueryMobai) {
    this.worship = reply;
    // Codes 0 and 1 pass without a message. The reply is stored either way, as both windows draw
    // their counts from it.
    if (reply.errcode > 1) TipMsg.StrErr('16.47', reply.errcode);
    PanelChapionTop3.getMe().redraw();
    PanelChapionTop.getMe().redraw();
  }
  private commentsCame({ barrages }: pbSyncCLBarrageCache) {
    // After a reconnect, the open page has already shown them.
    if (this.isOpen && this.isLoggingIn) return;
    this.comments = barrages.map(({ content }) => content);
    if (this.isOpen) this.sayComments();
  }
  /** Recent comments arrive at the login, and are shown once the page is open. */
  private sayComments() {
    // say() ignores lines while the comment layer is closed, and the list is emptied regardless,
    // so call this only when the layer is open.
    MgrBarrage.getMe().say(this.comments);
    this.comments = [];
  }

  /**
   * Call it after the fields have been updated, because these pages read them back through
   * matchOf(), moment() and isBetting.
   */
  private UpdateOthLay() {
    this.drawCourse();
    GlobalRef.s_GJS_Guess.DrawUI();
    GlobalRef.s_GJS_RaceLay.DrawUI();
    this.ChkRD();
  }

  private dayBegins() {
    this.ChkTime();
    this.ChkRD();
  }
  /** Announced in the city from the morning of the day. */
  private ChkTime() {
    const { StateOn: runs } = this;
    const { nextopentime: opens = 0 } = this.state ?? {};
    // A start at 20:00 counts from 00:00 China time of that day. A start of 0 means that none is
    // known.
    const isToday = opens > 0 && TimerOfSvr.ChinaDayStart(opens * SECOND) <= serverNow();
    const stage = runs ? (this.step?.clperiod ?? 0) : 0;
    LayACPreview.getMe().SetVis(runs || isToday, this, FunctionID.FID_Guanjunsai, opens, stage);
  }

  // ---- red dots ---------------------------------------------------------------------------------

  ChkRD() {
    // Worship lights its own dot and also the one of the whole page, which open bets light too.
    // Needs to run again whenever the champions, the bet or the day changes.
    const mayWorship = !!this.best?.topthree.length && !wasSeenToday(WORSHIP);
    const mayBet = GlobalRef.s_GJS_Guess.canAct;
    RedDotBinder.STip(this, RedEm.RedEm_GJSWorp, mayWorship);
    RedDotBinder.STip(this, RedEm.RedEm_GJS, mayWorship || mayBet);
    if (this.isOpen) this.uiView!.imgTipQuiz.visible = mayBet;
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    RedDotBinder.DBind(this.uiView!.imgWorTip, RedEm.RedEm_GJSWorp);
  }
  override Opened() {
    super.Opened();
    this.sayComments();
    this.DrawTime();
    // The player has arrived where the invitation leads, so it is no longer needed.
    PanelChapionOpen.getMe().TurnOff();
  }
  private DrawTime() {
    // The season can be set while the page is closed; the text is then drawn by Opened().
    if (this.isOpen) this.uiView!.labTipTime.text = `${LT(Text.season)} ${this.days}`;
  }

  /**
   * Stage is undefined between championships, whereas the stage name falls back to that of period
   * 0.
   */
  protected course() {
    const { step, StateOn: runs } = this;
    return {
      ...this.moment(),
      stage: runs ? step?.clperiod : undefined,
      isIn: !!step?.isjoin,
      stageName: GuanJunStateDef.GetRoundDes(step?.clperiod ?? 0),
      canBet: GlobalRef.s_GJS_Guess.canAct,
    };
  }

  protected override taps(): Taps<'guanjunsai'> {
    return {
      btnMyRace: () => {
        if (this.matchOf(Versus.own)) GlobalRef.s_GJS_RaceLay.TurnOn();
        else TipMsg.messageLocal(Text.notIn);
      },
      btnQuiz: () => GlobalRef.s_GJS_Guess.TurnOn(),
      btnTop: () => GlobalRef.s_GJS_T32.TurnOn(),
      btnDazen: () => {
        if (this.best?.topthree.length) PanelChapionTop3.getMe().TurnOn();
        else TipMsg.messageLocal(Text.nobody);
      },
      // No callback here: the answer comes in as message 16.46, whose handler in takes() opens the
      // report.
      btnRecord: () => this.send2svr('16.46'),
      btnRank: () =>
        this.send2svr('16.50', undefined, (ranking) => {
          // The page may have been closed while the request was under way; the ranking then stays
          // shut.
          if (this.isOpen) GlobalRef.s_GJS_Rank.open(ranking);
        }),
      btnFormat: () => GlobalRef.s_FormationMgr.Open(ATTACK),
      btnBarrage: () =>
        ManagerCsChpionBarrage.getMe().showType(ChatDefine.ChatDefine_SingleWorldDanMu, this),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
}
