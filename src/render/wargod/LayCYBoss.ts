/**
 * The war god's boss. During the day everyone can try him, in the evening the war god fights him,
 * and after his defeat everyone hunts him.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { contestDot, RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CYOpDef as Asked, TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { triesLeft } from '#logic/entity/tries';
import { bossTries, HuntState, LEFT_TO_HUNT } from '#logic/entity/warGod';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbCYFightRet, pbSyncCYFightInfo, pbSyncGodFight } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { recommendedPower, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { largePortraitOf } from '../boss/portraitOf';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { nowActsOn } from '../runtime/nowActsOn';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayCYRecords } from './LayCYRecords';

/**
 * Keeps the latest state of the boss and derives from it which fight the player may start, the red
 * dots, the texts and the rewards. A partial message is merged over what is known, while a full
 * one replaces it. Both end in sync, which stores the state, refreshes the dots and redraws the
 * page if it is open. Taps send 2.107, and 2.108 brings back an error code or the records.
 */
const RULES = 260910;
/**
 * Each pair holds the text for labState and the one for labWho. While the state is 'challenge',
 * the war god himself gets 'mine' or 'lost' instead.
 */
const Words = {
  trials: ['来，过几招', '晚上8点，武神会来和他真打'],
  challenge: ['武神正在和他真打', '武神赢了，人人都能追击'],
  mine: ['武神，轮到你了', '只有一次机会，打赢了，全城去追'],
  lost: ['这回他赢了', '今晚你已经和他打过'],
  hunt: ['他受伤了，快追', '中午之前，人人都能追击'],
  closed: ['斗魁不在山上', '他去找对手了，过几天再来'],
} as const;
const MODEL = 107150;
const ENTRY = contestDot(FunctionID.FID_WGOD);

export class LayCYBoss extends MgrCmn<Views['warGodBoss']> {
  override readonly opensWith = FunctionID.FID_WGOD;
  /**
   * Undefined until the first message. The state then falls back to trials and the level to 1, but
   * canFight stays false, so no fight is offered.
   */
  private now: Partial<pbSyncCYFightInfo> | undefined;
  private readonly requestLock = new RequestLock();
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('warGodBoss'));
    this.timer.ListenFun = handler(this, this.tick);
  }
  protected override takes(): Takes {
    return {
      '2.99': this.syncAltar,
      '2.106': this.sync,
      '2.108': this.answered,
      UIE_ConInited: this.ChkRD,
      UIE_PLevChanged: this.ChkRD,
    };
  }

  /** Contains the boss's state, but not the player's fights. */
  private syncAltar({ isopen, cystate, cylev, limitend, godplatid, godonlyid }: pbSyncGodFight) {
    // A closed altar overrides the state sent along with it, which makes canFight false.
    const cyfightstate = isopen ? cystate : HuntState.closed;
    const boss = { cylev, cyfightstate, limitendtime: limitend, godplat: godplatid, godonlyid };
    // The old state goes first so that selfinfo survives. Without it the used tries would count as
    // 0 and the button would be enabled again.
    this.sync({ ...this.now, ...boss });
  }
  /**
   * Replaces the whole state, so a caller with partial data has to merge it first. The red dots
   * are refreshed even while the page is closed.
   */
  private sync(state: Partial<pbSyncCYFightInfo>) {
    this.now = state;
    this.ChkRD();
    if (this.isOpen) this.draw();
  }
  /**
   * An error is shown in any case, but records open only while this page is open, so a late answer
   * doesn't pop up over another screen.
   */
  private answered(answer: pbCYFightRet) {
    if (answer.thecode) TipMsg.StrErr('2.108', answer.thecode);
    else if (answer.optype === Asked.CYOp_Rep && this.isOpen) LayCYRecords.getMe().open(answer);
  }

  // ---- allowed actions --------------------------------------------------------------------------

  private get state(): number {
    return this.now?.cyfightstate ?? HuntState.trials;
  }
  private get level(): number {
    // Uses || so that a level of 0 becomes 1 too, because draw looks up a table row by this level.
    return this.now?.cylev || 1;
  }
  /** Whether the boss is weakened by the war god and can be hunted. */
  private get isHunt(): boolean {
    return this.state === HuntState.hunt;
  }
  /** Whether the player is the war god and the boss isn't beaten yet this evening. */
  private get isMyHour(): boolean {
    const { godplat, godonlyid } = this.now ?? {};
    const isGod = godplat === GlobalData.data.PlatFormID && godonlyid === LoginDefine.s_LoginOnlyID;
    return this.state === HuntState.challenge && isGod;
  }
  private get isMyTurn(): boolean {
    // A missing selfinfo counts as not fought yet. isMyHour stays true after the fight, which lets
    // draw tell 'lost' from 'mine'.
    return this.isMyHour && !this.now?.selfinfo?.fighttimeused;
  }
  private get tried() {
    // Hunts and trials are counted apart. With cfighttimeused 2 and slfighttime 5, used is 2
    // during the hunt and 5 in any other state.
    const { cfighttimeused = 0, slfighttime = 0 } = this.now?.selfinfo ?? {};
    return { used: this.isHunt ? cfighttimeused : slfighttime, bought: 0 };
  }
  private get canFight(): boolean {
    if (!this.now || this.state === HuntState.closed) return false;
    // The war god's own attempt counts even if his ordinary tries are used up. After it he depends
    // on those tries like everyone else.
    return this.isMyTurn || triesLeft(this.tried, bossTries(this.isHunt)) > 0;
  }
  private ChkRD() {
    for (const dot of [RedEm.RedEm_WarBoss, ENTRY]) {
      RedDotBinder.STip(this, dot, this.canFight);
    }
  }

  // ---- the page ---------------------------------------------------------------------------------

  /** Resumes a running fight instead of opening the page. */
  override CanOpen(): boolean {
    // The base check goes first: if it refuses, no running fight is resumed either.
    return super.CanOpen() && !GlobalRef.s_BossField.OpenByFighting();
  }
  override InitLay() {
    RedDotBinder.DBind(this.uiView!.imgTip, RedEm.RedEm_WarBoss);
    this.uiView!.boxModel.skin = largePortraitOf(MODEL);
  }
  override BeforeTurnOn() {
    this.draw();
  }
  override Closed() {
    this.timer.EndRun();
  }

  private draw() {
    const lay = this.uiView!;
    // Relies on a row for the level. Without one the destructuring throws and nothing is drawn.
    const { cp, rwd, trialRwd } = GetLB('cy_fight_cp').where({ lev: this.level })[0]!;
    const { state, isHunt, isMyHour, isMyTurn } = this;
    // isMyHour is checked first because the state is 'challenge' then as well. The list below is
    // indexed by the state, so its order has to match the values of HuntState.
    const words = isMyHour
      ? Words[isMyTurn ? 'mine' : 'lost']
      : [Words.trials, Words.challenge, Words.hunt, Words.closed][state]!;
    lay.labName.text = '斗魁';
    lay.labChapter.text = StrUtils.ToLev(this.level);
    lay.barHP.value = isHunt ? LEFT_TO_HUNT : 1;
    lay.barHP.visible = lay.labHP.visible = isHunt;
    lay.labHP.text = `被武神打掉一半，还剩${LEFT_TO_HUNT * 100}%`;
    lay.labState.text = words[0];
    lay.labWho.text = words[1];
    lay.labCP.text = recommendedPower(cp);
    lay.labRwds.text = '奖励';
    lay.listRwd.array = thingsOf(isHunt || isMyTurn ? rwd : trialRwd);
    // The text explains that there is only one attempt.
    lay.boxTries.visible = !isMyTurn;
    lay.boxTries.setTries(this.tried, bossTries(isHunt));
    // The order of the cases has to match fight(): own turn, then hunt, then trial. Otherwise the
    // label would promise another fight than the one requested.
    lay.btnChlg.label = isMyTurn ? '真打' : isHunt ? '追击' : '试招';
    lay.btnChlg.disabled = !this.canFight;
    // The war god has only one real fight.
    nowActsOn(lay.btnChlg, lay.btnChlg.label);
    // The end is in seconds and serverNow in ms. An end of 1000 seen at 1005000 ms would give
    // -5000, which becomes 0, as does a missing end.
    this.timer.StartRun(Math.max(0, (this.now?.limitendtime ?? 0) * SECOND - serverNow()));
  }
  /** The next phase is announced by the server. */
  private tick(_ms: number, text: string) {
    if (this.isOpen) this.uiView!.labTime.text = text;
  }

  private ask(optype: number) {
    // Fights and records share one lock. While it can't be acquired, a tap is dropped, not queued.
    if (this.requestLock.acquire()) this.send2svr('2.107', { optype });
  }
  private fight() {
    if (this.isMyTurn) this.ask(Asked.CYOp_RealFight);
    else this.ask(this.isHunt ? Asked.CYOp_SuperFight : Asked.CYOp_TryFight);
  }
  protected override taps(): Taps<'warGodBoss'> {
    return {
      btnChlg: this.fight,
      btnRec: () => this.ask(Asked.CYOp_Rep),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
