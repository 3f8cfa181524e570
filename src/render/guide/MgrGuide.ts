/**
 * Runs tutorials: the beginners' tutorial from the first fight to the first star, and those of
 * features unlocked later. Steps are rows of `yindao_cp`. Anyone can start one with
 * `AddGuide(step)`; they run one after the other. The server stores the last step, so that the
 * tutorial resumes at the next login.
 */

import { create, Image, mainTimer, type Node, type View } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { SrvSaveDefine } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { gameArgs } from '#utils/gameArgs';
import { serverSeconds } from '#utils/player';
import { HOUR } from '#utils/seconds';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { Guide, guideRow, whereToStart } from './Guide';
import { POLL_MS } from './GuideSGYinDao';
import { LayGuideTalk } from './LayGuideTalk';
import { isLearned, isPossible } from './lessons';
import { SmallQiPao } from './SmallQiPao';
import { Spotlight } from './Spotlight';
import { TipBB } from './TipBB';

const FIRST = 1001001;
/** Progress value if the player has skipped all tutorials. */
const ALL_SKIPPED = 99999999;
/** Progress value after a step was forced at the start. */
const FORCED_START = 100;

/** Greeting for players who return after this many hours of hunting. */
const GOOD_MORNING = 1151001;
const A_NIGHT = 4;

/** Number of stages won after which the guide leaves the player alone. */
const LED_STAGES = 3;

const RESUME_MS = 100;
const TAP_GUARD_MS = 200;
/** Pause between two tutorials. */
const PAUSE_MS = 1000;

const NOT_IN_A_FIGHT = 201142;

const ABOVE_ALL = 102;

const HOME = 1;
const ROAD = 2;

export class MgrGuide extends MgrCmn {
  private readonly queue: Guide[] = [];
  private now: Guide | undefined;
  private player: unknown;
  private readonly spotlight = create(Spotlight);
  private readonly blocker = new Image();
  /** The skip button, created with the scenes. */
  private skip: Views['guideSkip'] | undefined;
  private mayTap = true;
  /** Time at which the last tutorial has ended. */
  private endedAt = Number.NEGATIVE_INFINITY;
  /** The last step from which the player was led back because it was stuck. */
  stuckAt = 0;

  protected override takes(): Takes {
    return {
      '2.47': this.resume,
      UIE_MainPLev: this.levelUp,
      ChangeState: this.stateChanged,
      GoResetLogin: this.end,
      DoGuideCheck: () => mainTimer.callLater(this, this.RunTimeGuide),
    };
  }

  get NowGuide(): Guide | undefined {
    return this.now;
  }
  /**
   * Whether a step guides the player right now. Nothing else should point at controls meanwhile.
   */
  get isLeading(): boolean {
    const step = this.now?.Cur;
    return !!step && (step.WaitingOper || step.isLooking);
  }

  /**
   * Number of events, shops and offers to show: none at first, then one more per stage during the
   * beginners' tutorial.
   */
  get offersShown(): number {
    const { progress } = this;
    const isInFirstHour = !this.isOff && (!progress || this.isBeginnerGuide(progress));
    return isInFirstHour ? Math.max(0, campaign.won - LED_STAGES) : Infinity;
  }

  // ---- starting ---------------------------------------------------------------------------------

  /** Queues a tutorial. Returns false if it won't be shown. */
  AddGuide(id: number): boolean {
    if (LoginDefine.s_guideID) this.save(FORCED_START);
    if (!guideRow(id) || !this.ChkCanGuide(id) || this.isOff) return false;
    this.remember(id, true);
    this.enqueue(id);
    return true;
  }
  /** Conversations on the road start immediately or never. */
  tell(id: number): boolean {
    if (!guideRow(id) || this.now || this.isSilent) return false;
    this.now = new Guide(id, true);
    this.keepLooking();
    this.RunTimeGuide();
    return true;
  }
  private enqueue(id: number) {
    if (this.queue.some(({ guideID }) => guideID === id)) return;
    if (this.now?.isSameTeam(id)) this.now.terminate();
    this.queue.push(new Guide(id));
    LayGuideTalk.getMe().fetch(guideRow(id)!);
    mainTimer.onceFrame(this, this.RunTimeGuide);
    this.keepLooking();
  }
  /** Whether the tutorial with this first step is running or queued. */
  isDue(first: number): boolean {
    return [this.now, ...this.queue].some((one) => one?.guideID === first);
  }
  /** Whether a tutorial is queued. */
  get hasNext(): boolean {
    return this.queue.length > 0;
  }
  private keepLooking() {
    if (!mainTimer.has(this, this.look)) mainTimer.loop(POLL_MS, this, this.look);
    TipBB.getMe().visible = false;
  }
  /** Preloads all speakers from this step on. */
  fetchSpeakers(first: number) {
    LayGuideTalk.getMe().prepare();
    for (let row = guideRow(first); row; row = guideRow(row.nextID))
      LayGuideTalk.getMe().fetch(row);
  }
  private get isOff(): boolean {
    return gameArgs.get('blockGuide') === 'true';
  }

  /** Feature tutorials are shown completely, once, and not to players who know the feature. */
  ChkCanGuide(id: number): boolean {
    const { progress } = this;
    if (gameArgs.isDebug && progress >= ALL_SKIPPED) return false;
    const row = guideRow(id);
    if (row && isLearned(row)) return false;
    const isHalfTold = !!guideRow(progress)?.nextID;
    return this.isBeginnerGuide(id) || isHalfTold || !this.isSameTeam(id, progress);
  }
  isSameTeam(one: number, other: number): boolean {
    const team = guideRow(one)?.teamID;
    return !!team && team === guideRow(other)?.teamID;
  }
  isBeginnerGuide(id: number): boolean {
    return this.isSameTeam(id, FIRST);
  }

  private levelUp({ finalValue, changed }: { finalValue: number; changed: number }) {
    for (let level = finalValue - changed + 1; level <= finalValue; level++) {
      const step = GetLB('jingyan_cp').find(level)?.guideID;
      if (step) this.AddGuide(step);
    }
  }

  // ---- progress ---------------------------------------------------------------------------------

  private get progress(): number {
    return GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GUIDE_ID);
  }
  /** The player has skipped all tutorials. Those of features unlocked later still start. */
  private get hasSkippedAll(): boolean {
    return !LoginDefine.s_guideID && this.progress >= ALL_SKIPPED;
  }
  /** Whether only tutorials requested by the player are shown. */
  get isSilent(): boolean {
    return this.isOff || this.hasSkippedAll;
  }
  private save(step: number) {
    if (!this.hasSkippedAll) GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.GUIDE_ID, step);
  }
  /**
   * Stores queued tutorials on the server, in a variable named after their first step, so that they
   * survive a logout.
   */
  private remember(first: number, isWaiting: boolean) {
    const settings = GlobalRef.s_SomeMgr;
    if (!!settings.GetSvrVar(first) !== isWaiting) settings.SaveSvrVar(first, Number(isWaiting));
  }
  private get waiting(): number[] {
    const steps = CmnTable.GetLBList('yindao_cp').map(({ guideID }) => guideID);
    return steps.filter((id) => GlobalRef.s_SomeMgr.GetSvrVar(id) && this.ChkCanGuide(id));
  }

  /** Nothing may cover the login screen. */
  private stateChanged(state: string) {
    if (state !== 'normal') this.end();
  }
  /** Resumes after login. After a mere reconnect, everything is still in place. */
  private resume() {
    const isBack = this.player === LoginDefine.s_LoginOnlyID;
    if (!isBack) this.end();
    this.player = LoginDefine.s_LoginOnlyID;
    if (this.isSilent || this.now || this.queue.length) return;
    if (isBack) return mainTimer.once(RESUME_MS, this, this.greet);
    const last = LoginDefine.s_guideID || this.progress;
    const step = this.nextStart(last) || this.talkAfterVictory(last);
    if (!step) GlobalRef.s_FOpen.checkLoginGuide();
    if (this.isBeginnerGuide(step)) GlobalRef.s_FunEntry.Turn2Combat();
    mainTimer.once(RESUME_MS, this, this.resumeWith, [step]);
  }
  private resumeWith(step: number) {
    // The player's items have arrived by now.
    if (step && this.ChkCanGuide(step)) this.enqueue(whereToStart(step));
    for (const id of this.waiting) if (!this.isSameTeam(id, step)) this.enqueue(id);
    if (!step) this.greet();
  }
  /** Shows returning players once what the hunt has brought overnight. */
  private greet() {
    const settings = GlobalRef.s_SomeMgr;
    const isSecondDay = GlobalData.data.CreateRole === 1;
    const hours = (serverSeconds() - (campaign.info?.starttick ?? Infinity)) / HOUR;
    if (!isSecondDay || hours < A_NIGHT || settings.GetSvrVar(SrvSaveDefine.GREETED)) return;
    if (guideRow(GOOD_MORNING)?.known !== 'morning') return;
    if (this.AddGuide(GOOD_MORNING)) settings.SaveSvrVar(SrvSaveDefine.GREETED, 1);
  }
  private nextStart(last: number): number {
    if (!last) return FIRST;
    return guideRow(guideRow(last)?.nextID ?? 0)?.offlineTo ?? 0;
  }
  /**
   * Some dialogues of the beginners' tutorial start when a victory is closed, which the player may
   * have missed.
   */
  private talkAfterVictory(last: number): number {
    const talk = GetLB('maoxian_cp').find(campaign.won)?.finishGuideID ?? 0;
    return this.isBeginnerGuide(last) && talk > last ? talk : 0;
  }

  // ---- running ----------------------------------------------------------------------------------

  private look() {
    this.RunTimeGuide();
  }
  private RunTimeGuide() {
    if (!this.now) this.beginNext();
    this.now?.Check();
    if (this.now?.finished) {
      this.now = undefined;
      this.endedAt = mainTimer.now;
    }
    this.block();
    if (!this.now) this.hideSkip();
    if (this.now || this.queue.length) return;
    mainTimer.clear(this, this.look);
    TipBB.getMe().visible = true;
    GlobalRef.s_FOpen.ChkSysGuideAwaitting();
  }
  /**
   * Starts the next tutorial when nothing covers the screen and no fight is about to start.
   */
  private beginNext() {
    this.skipNeedless();
    const [next] = this.queue;
    if (!next || next.isOvertaken || (next.waitsForCalm && !this.isCalm)) return;
    if (RenderMgr.MgrShows.getGameStage().isCovered || GlobalRef.s_Combat.isFightDue) return;
    this.queue.shift();
    this.begin(next);
  }
  /**
   * Skips features that the player has used while their tutorials were queued, and until the next
   * login those that can't be used yet.
   */
  private skipNeedless() {
    for (let first = this.queue[0]?.currentTpl; first; first = this.queue[0]?.currentTpl) {
      const isKnown = isLearned(first);
      if (!isKnown && isPossible(first)) return;
      if (isKnown) this.remember(first.guideID, false);
      this.queue.shift();
    }
  }
  /** The page to which the last tutorial has led takes a moment to open. */
  private get isCalm(): boolean {
    return StageMgr.GetMe().queue.isCalm && mainTimer.now - this.endedAt > PAUSE_MS;
  }
  private begin(run: Guide) {
    this.now = run;
    const place = run.currentTpl?.closeOther;
    if (place === HOME) GlobalRef.s_FunEntry.Change2Home(true);
    if (place === ROAD) GlobalRef.s_FunEntry.Turn2Combat();
  }
  private end() {
    this.player = undefined;
    this.stuckAt = 0;
    this.queue.length = 0;
    this.now?.drop();
    this.now = undefined;
    mainTimer.clearAll(this);
    this.block();
    this.hideSkip();
    TipBB.getMe().visible = true;
  }

  /**
   * Blocks taps while a step looks for its target, but not for long. While a bubble is shown, any
   * tap means that it has been read.
   */
  private block() {
    const step = this.now?.Cur;
    if (!step?.isLooking && !step?.speaksInBubble) this.blocker.removeSelf();
    else if (!this.blocker.parent) {
      const { blocker } = this;
      blocker.left = blocker.right = blocker.top = blocker.bottom = 0;
      blocker.mouseEnabled = true;
      blocker.offAll('click').on('click', this, this.ChkSkip);
      RenderMgr.m_TpLay.addChild(blocker);
    }
  }

  stepDone(id: number) {
    if (!this.now?.isTalk) this.save(id);
    if (this.now) this.remember(this.now.guideID, false);
    this.hideSkip();
    this.block();
  }

  // ---- what steps show --------------------------------------------------------------------------

  light(target: Node, isForced: boolean) {
    this.blocker.removeSelf();
    this.pauseTaps();
    this.spotlight.light(target, isForced);
    this.RpcTo('guidePoints', target);
    this.spotlight.offAll().on('beside', this, this.OnMaskClick).on('target', this, this.tapTarget);
  }
  dark() {
    if (this.spotlight.target) this.RpcTo('guidePoints', undefined);
    this.spotlight.darken();
  }

  /** Whether the hand points at a control. */
  pointsAt(control: Node): boolean {
    const { target } = this.spotlight;
    return !!target && (target.contains(control) || control.contains(target));
  }

  /** A tap beside a forced target counts for the target, once the text is complete. */
  private OnMaskClick() {
    const fight = GlobalRef.s_FightFieldMgr;
    if (fight.isOpen && fight.combating) TipMsg.messageLocal(NOT_IN_A_FIGHT);
    const step = this.now?.Cur;
    if (!step?.Force) return;
    const isRead = !SmallQiPao.getMe().finish();
    if (!this.mayTap) return;
    this.pauseTaps();
    if (isRead) step.tapForHim();
  }
  /** Ignores the second of two quick taps. */
  private pauseTaps() {
    this.mayTap = false;
    mainTimer.once(TAP_GUARD_MS, this, this.resumeTaps);
  }
  private resumeTaps() {
    this.mayTap = true;
  }
  /** Taps the target for the player, because something covers it. */
  private tapTarget() {
    this.now?.Cur?.tapForHim();
  }

  /** Completes the text, or continues if it is complete. */
  ChkSkip() {
    this.now?.Cur?.hurry();
    if (!SmallQiPao.getMe().finish()) this.now?.Cur?.CloseByClick();
  }
  EndNowGuide() {
    this.now?.terminate();
  }

  /** A feature tutorial without forced steps ends when the player opens another panel. */
  panelOpens(panel: View) {
    const { now } = this;
    if (!now) return;
    const step = now.Cur;
    if (step && !step.Force && !now.isBeginnerGuide && panel !== step.Root) now.terminate();
  }

  // ---- skipping ---------------------------------------------------------------------------------

  ShowSkip() {
    this.skip ??= this.makeSkip();
    if (!this.skip.parent) RenderMgr.m_TpLay.addChild(this.skip);
  }
  private makeSkip() {
    const skip = create(view('guideSkip'));
    skip.zOrder = ABOVE_ALL;
    skip.btnSkip.on('click', this, this.OnQuit);
    skip.btnSkipAll.on('click', this, this.onSkipAll);
    return skip;
  }
  private hideSkip() {
    this.skip?.removeSelf();
  }
  private onSkipAll() {
    LoginDefine.s_isSkipEnd = 1;
    for (const { guideID } of this.queue.splice(0)) this.remember(guideID, false);
    this.OnQuit();
  }
  private OnQuit() {
    const team = this.now?.currentTeamId;
    if (team) this.skipToTeamEnd(team);
    if (this.now) this.remember(this.now.guideID, false);
    this.EndNowGuide();
    this.hideSkip();
    this.RunTimeGuide();
    TipMsg.message(
      LoginDefine.s_isSkipEnd ? '那我先歇着，有了新去处再叫你。' : '你来过？那我省点口水。',
    );
  }
  skipToTeamEnd(team: number) {
    const rows = GetLB('yindao_cp').where({ teamID: team });
    const last = rows.findLast(({ nextID }) => !nextID);
    if (LoginDefine.s_isSkipEnd) this.save(ALL_SKIPPED);
    else if (!this.now?.isTalk) this.save(last?.guideID ?? 0);
  }
}
