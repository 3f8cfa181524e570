/**
 * The tutorial: leads a new player from his first fight to his first star, and tells of what opens later. Its steps are
 * rows of `yindao_cp`. Anybody starts one with `AddGuide(step)`; they run one after the other, and the server remembers the
 * last step, so that the player can go on when he comes back.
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
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { Guide, guideRow, isTalk, whereToStart } from './Guide';
import { LOOK_MS } from './GuideSGYinDao';
import { LayGuideTalk } from './LayGuideTalk';
import { isLearned } from './lessons';
import { SmallQiPao } from './SmallQiPao';
import { Spotlight } from './Spotlight';
import { TipBB } from './TipBB';

const FIRST = 1001001;
/** The player wants no tutorials. */
const ALL_SKIPPED = 99999999;
/** Progress after a step that was asked for at the start. */
const FORCED_START = 100;

/** For whoever comes back after so many hours of hunting. */
const GOOD_MORNING = 1151001;
const A_NIGHT = 4;

/** So many stages he has won when the guide lets him walk by himself. */
const LED_STAGES = 3;

const RESUME_MS = 100;
const TAP_GUARD_MS = 200;

const NOT_IN_A_FIGHT = 201142;
const SKIPPED = 201300;

const ABOVE_ALL = 102;

const HOME = 1;
const ROAD = 2;

export class MgrGuide extends MgrCmn {
  private readonly queue: Guide[] = [];
  private now: Guide | undefined;
  private player: unknown;
  private readonly spotlight = create(Spotlight);
  private readonly blocker = new Image();
  /** The ways out; they come with the scenes. */
  private skip: Views['guideSkip'] | undefined;
  private mayTap = true;
  /** The step from which somebody was last led back, as nothing came of it. */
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
  /** It shows the player what to do: nothing else should lead him meanwhile. */
  get isLeading(): boolean {
    const step = this.now?.Cur;
    return !!step && (step.WaitingOper || step.isLooking);
  }

  /** How many events, shops and offers he sees: at first only the story, then one more with each stage of the first hour. */
  get offersShown(): number {
    const { progress } = this;
    const isInFirstHour = !this.isOff && (!progress || this.isBeginnerGuide(progress));
    return isInFirstHour ? Math.max(0, campaign.won - LED_STAGES) : Infinity;
  }

  // ---- starting ----------------------------------------------------------------------------------------------

  /** Lets a tutorial begin with this step as soon as those before it have ended; false when it won't. */
  AddGuide(id: number): boolean {
    if (LoginDefine.s_guideID) this.save(FORCED_START);
    if (!guideRow(id) || !this.ChkCanGuide(id) || this.isOff) return false;
    if (isTalk(id)) return this.tell(id);
    this.remember(id, true);
    this.enqueue(id);
    return true;
  }
  /** Somebody on the road speaks at once, or not at all: later he would be in the way. */
  private tell(id: number): boolean {
    if (this.now || this.isSilent) return false;
    this.now = new Guide(id);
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
  /** Whether the tutorial that begins with this step is running or next. */
  isDue(first: number): boolean {
    return [this.now, ...this.queue].some((one) => one?.guideID === first);
  }
  private keepLooking() {
    if (!mainTimer.has(this, this.look)) mainTimer.loop(LOOK_MS, this, this.look);
    TipBB.getMe().visible = false;
  }
  /** All who speak from this step on are there when it begins. */
  fetchSpeakers(first: number) {
    LayGuideTalk.getMe().prepare();
    for (let row = guideRow(first); row; row = guideRow(row.nextID))
      LayGuideTalk.getMe().fetch(row);
  }
  private get isOff(): boolean {
    return gameArgs.get('blockGuide') === 'true';
  }

  /** What belongs to a feature is told once, to its end, unless he knows it already. */
  ChkCanGuide(id: number): boolean {
    const { progress } = this;
    if (gameArgs.isDebug && progress >= ALL_SKIPPED) return false;
    if (isLearned(guideRow(id)?.teamID ?? 0)) return false;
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

  // ---- progress ----------------------------------------------------------------------------------------------

  private get progress(): number {
    return GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GUIDE_ID);
  }
  /** Nothing of it comes back by itself, whatever he is shown later when something opens. */
  private get hasSwitchedOff(): boolean {
    return !LoginDefine.s_guideID && this.progress >= ALL_SKIPPED;
  }
  /** The player hears nobody but those whom he asks. */
  get isSilent(): boolean {
    return this.isOff || this.hasSwitchedOff;
  }
  private save(step: number) {
    if (this.hasSwitchedOff || isTalk(step)) return;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.GUIDE_ID, step);
  }
  /** One that waits for its turn has a variable of its own, by its first step: whoever leaves meanwhile hears it later. */
  private remember(first: number, isWaiting: boolean) {
    const settings = GlobalRef.s_SomeMgr;
    if (!!settings.GetSvrVar(first) !== isWaiting) settings.SaveSvrVar(first, Number(isWaiting));
  }
  private get waiting(): number[] {
    const steps = CmnTable.GetLBList('yindao_cp').map(({ guideID }) => guideID);
    return steps.filter((id) => GlobalRef.s_SomeMgr.GetSvrVar(id) && this.ChkCanGuide(id));
  }

  /** Nothing may lie over the login. */
  private stateChanged(state: string) {
    if (state !== 'normal') this.end();
  }
  /** Goes on where the player has left. One who has only lost the line still has before him all that he had. */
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
    // By now he has his goods.
    if (step && this.ChkCanGuide(step)) this.enqueue(whereToStart(step));
    for (const id of this.waiting) if (!this.isSameTeam(id, step)) this.enqueue(id);
    if (!step) this.greet();
  }
  /** On the day after his first he is shown what came overnight, once. */
  private greet() {
    const settings = GlobalRef.s_SomeMgr;
    const isSecondDay = GlobalData.data.CreateRole === 1;
    const hours = (serverSeconds() - (campaign.info?.starttick ?? Infinity)) / HOUR;
    if (!isSecondDay || hours < A_NIGHT || settings.GetSvrVar(SrvSaveDefine.GREETED)) return;
    if (this.AddGuide(GOOD_MORNING)) settings.SaveSvrVar(SrvSaveDefine.GREETED, 1);
  }
  private nextStart(last: number): number {
    if (!last) return FIRST;
    return guideRow(guideRow(last)?.nextID ?? 0)?.offlineTo ?? 0;
  }
  /** In the first hour some follow when a victory is closed: he may have left before. */
  private talkAfterVictory(last: number): number {
    const talk = GetLB('maoxian_cp').find(campaign.won)?.finishGuideID ?? 0;
    return this.isBeginnerGuide(last) && talk > last ? talk : 0;
  }

  // ---- running -----------------------------------------------------------------------------------------------

  private look() {
    this.RunTimeGuide();
  }
  private RunTimeGuide() {
    if (!this.now) this.beginNext();
    this.now?.Check();
    if (this.now?.finished) this.now = undefined;
    this.block();
    if (!this.now) this.hideSkip();
    if (this.now || this.queue.length) return;
    mainTimer.clear(this, this.look);
    TipBB.getMe().visible = true;
    GlobalRef.s_FOpen.ChkSysGuideAwaitting();
  }
  /**
   * When there is something to be seen, and nothing else, nor a fight on its way. What he has done while it waited for its
   * turn is left out.
   */
  private beginNext() {
    const isTooSoon = RenderMgr.MgrShows.getGameStage().isCovered || GlobalRef.s_Combat.isFightDue;
    const [next] = this.queue;
    const run =
      isTooSoon || next?.isOvertaken || next?.waitsForCalm ? undefined : this.queue.shift();
    if (!run) return;
    if (!isLearned(run.currentTeamId)) return this.begin(run);
    this.remember(run.guideID, false);
    this.beginNext();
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
   * Takes all taps while a step looks for its target, so that the player doesn't lose his way meanwhile; not for long. While
   * a bubble speaks, a tap anywhere says that it has been read.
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
    this.save(id);
    if (this.now) this.remember(this.now.guideID, false);
    this.hideSkip();
    this.block();
  }

  // ---- what steps show ---------------------------------------------------------------------------------------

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

  /** A tap beside a forced target is meant for it, once what is said there can be read. */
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
  /** The second of two quick taps means nothing more. */
  private pauseTaps() {
    this.mayTap = false;
    mainTimer.once(TAP_GUARD_MS, this, this.resumeTaps);
  }
  private resumeTaps() {
    this.mayTap = true;
  }
  /** Something lies over what it points at. */
  private tapTarget() {
    this.now?.Cur?.tapForHim();
  }

  /** The player has seen and read what there was, or wants to go on. */
  ChkSkip() {
    this.now?.Cur?.hurry();
    if (!SmallQiPao.getMe().finish()) this.now?.Cur?.CloseByClick();
  }
  EndNowGuide() {
    this.now?.terminate();
  }

  /** A panel opens: a feature's tutorial that leaves the player free gives way to him. */
  panelOpens(panel: View) {
    const { now } = this;
    if (!now) return;
    const step = now.Cur;
    if (step && !step.Force && !now.isBeginnerGuide && panel !== step.Root) now.terminate();
  }

  // ---- skipping ----------------------------------------------------------------------------------------------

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
    TipMsg.message(LT(SKIPPED));
  }
  skipToTeamEnd(team: number) {
    const rows = GetLB('yindao_cp').where({ teamID: team });
    const last = rows.findLast(({ nextID }) => !nextID);
    this.save(LoginDefine.s_isSkipEnd ? ALL_SKIPPED : (last?.guideID ?? 0));
  }
}
