/**
 * A field: plays the fights of one map type, round by round, and claims their results. Features
 * register subclasses; see README.md. `field/` has the parts of a fight, `action/` the fighters'
 * actions.
 */

import { classOf } from '#classes';
import { combatTimer, handler, mainTimer, type Node, stage, Tween } from '#engine';
import { CardCampType } from '#enmu/card';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import type {
  pbAssistReplace,
  pbQueryFightResultRet,
  pbSingleRound,
  stBaseItemInfo,
} from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { LayGuideTalk } from '../guide/LayGuideTalk';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import type { StoryStep } from './action/ActionStory';
import type { ActionUtils } from './action/ActionUtils';
import { CurrentMap } from './CurrentMap';
import { Fighters } from './field/Fighters';
import { FightFiles } from './field/FightFiles';
import { Helpers } from './field/Helpers';
import { Lords } from './field/Lords';
import { Numbers, type Weight } from './field/Numbers';
import { attackerName, drawHeads, targetName } from './field/names';
import { Rounds } from './field/Rounds';
import { Spotlight } from './field/Spotlight';
import { Statuses } from './field/Statuses';
import type { FightRecord } from './fightRecord';
import { groundOf } from './groundOf';
import type { LayJieSuan2 } from './LayJieSuan2';
import type { Instance } from './MgrFightRec';
import type { RTFightStage } from './runtime/RTFightStage';

const ENDLESS = 9;
const BOSS = 18;
const PURGATORY = 31;
/** Map types whose results arrive in messages of their own. */
const UNCLAIMED = [19, 47, 48, 49, 50, 56];
/** Level from which players may leave while a fight loads. */
const CANCEL_LEVEL = 755;
/** Delays in ms. Fighters walk in and then face each other for a moment. */
const BEGIN = { draws: 0, starts: 1400 };
const BEGIN_MASKED = { draws: 300, starts: 1700 };
/** Delay before the player is told that the result is still pending. */
const PENDING_HINT_MS = 600;
/** Time for the transition from a fight to the hunt or the city. */
const TRANSITION_MS = 1000;
/** Duration of a round if the field was never opened, so that nothing is animated. */
const HIDDEN_ROUND_MS = 10_000;

export class FProcMgr extends MgrCmn<Views['zhandou']> {
  // Set by other features.
  /** Whether the field opens when a record arrives. */
  OpenWhenGetMsg = true;
  /** Skips every fight. */
  SkipFight = false;

  // Set by subclasses.
  /** Panel that reopens after the fight. Others set it as `Lay2OpenOnEnd`. */
  protected m_Lay2Open: MgrCmn | undefined;
  /** Whether the result has to be requested. */
  protected m_OpQueryRet = true;
  /** Red dot that shows while a fight is played. */
  protected m_TipType = 0;

  /** The record being played, and its row of `fightfuben_cp`. */
  protected m_Info: FightRecord | undefined;
  protected m_InsLB: Instance | undefined;
  /** The last record. Kept after the fight. */
  private m_LastFightRet: FightRecord | undefined;
  private m_IsRep = false;
  /** Id of the replay list from which the record comes; 0 for the player's own fights. */
  private m_Video = 0;
  /** Rewards that came with the record. If set, no result is requested. */
  private m_Brought: readonly stBaseItemInfo[] | undefined;
  /** Pages that led to `m_Lay2Open`. They reopen below it. */
  private pagesBelow: readonly MgrCmn[] = [];
  /** Whether these pages were open over the road rather than the city. */
  private wasOnRoad = false;
  myCharVit = 0;
  foeCharVit = 0;

  readonly fighters = new Fighters(this);
  private readonly helpers = new Helpers(this);
  readonly lords = new Lords(this);
  readonly rounds = new Rounds(this);
  readonly statuses = new Statuses(this);
  readonly numbers = new Numbers(this);
  readonly spotlight = new Spotlight(this);
  protected readonly files = new FightFiles(this);
  /** Owners of pending `combatTimer` callbacks. */
  private readonly m_Timers = new Set<unknown>();
  private m_Fighting = false;
  private m_Ready2Play = false;
  private m_TotDmg = 0;
  /**
   * Frame count when the loading screen was shown. If it hasn't changed since, the screen was never
   * drawn.
   */
  private framesBefore = 0;
  /** Damage of the current skill, and of counterattacks. */
  private m_SkillDmg = { own: 0, foe: 0 };

  constructor() {
    super(view('zhandou'), false);
  }

  /** Makes this field play all fights of a map type and show their results. */
  protected playsOn(mapType: number) {
    GlobalRef.s_HandleFight.RegFRLay(mapType, this);
    GlobalRef.s_HandleFight.RegHandler(mapType, this, this.FightRet);
  }

  // ---- fight record -----------------------------------------------------------------------------

  SetFight(
    record: FightRecord,
    instance: Instance,
    isReplay = false,
    _isRace = false,
    opType = 0,
    brought?: readonly stBaseItemInfo[],
  ) {
    this.m_Info = this.m_LastFightRet = record;
    this.m_InsLB = instance;
    this.m_IsRep = isReplay;
    this.m_Video = opType;
    this.m_Brought = brought;
    this.fighters.enlist(record.carobjs);
    // A following fight may start without that page, so keep the way back.
    if (this.isOpen) return;
    this.pagesBelow = this.m_Lay2Open ? StageMgr.GetMe().wayTo(this.m_Lay2Open) : [];
    this.wasOnRoad = GlobalRef.s_Guaji.isOpen;
  }
  /** Notes a fight that the game was closed in: its result screen shows the record. */
  recall(record: FightRecord) {
    this.m_LastFightRet = record;
  }

  get view() {
    return this.uiView;
  }
  get combating(): boolean {
    return this.m_Fighting;
  }
  get isReplay(): boolean {
    return this.m_IsRep;
  }
  get isVideo(): number {
    return this.m_Video;
  }
  get InsLB(): Instance | undefined {
    return this.m_InsLB;
  }
  get FInfo(): FightRecord | undefined {
    return this.m_Info;
  }
  get m_LastFight(): FightRecord | undefined {
    return this.m_LastFightRet;
  }
  get NowRound(): number {
    return this.rounds.now;
  }
  get m_RInfo(): pbSingleRound | undefined {
    return this.rounds.record;
  }
  /** The attacker loses at the end of this round. */
  get maxRound(): number {
    return this.m_InsLB?.maxRound || 0;
  }
  get roundCount(): number {
    const { newroundsize = 0, rounds = [] } = this.m_Info ?? {};
    return Math.min(newroundsize || rounds.length, rounds.length);
  }
  get Lay2OpenOnEnd(): MgrCmn | undefined {
    return this.m_Lay2Open;
  }
  set Lay2OpenOnEnd(panel: MgrCmn | undefined) {
    this.m_Lay2Open = panel;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override CanOpen() {
    // The last fight's result may still be open below the pages that have led here.
    StageMgr.GetMe().makeWayForFight();
    CurrentMap.me.handleMapChange(this.m_InsLB);
    return true;
  }

  override InitLay() {
    const view = this.uiView!;
    const float = { uiStage: RenderMgr.m_Float, fixUI: true, noShield: true, type: 2 };
    StageMgr.GetMe().SetLayCfg(view, float);
    this.fighters.bind(view.boxStage);
    view.btnCancel.on('click', this, this.goHome);
    // It appears where players have just tapped to start the fight, and may tap again.
    view.btnCancel.isFree = false;
  }

  override Opened() {
    const view = this.uiView!;
    view.parent!.addChildAt(view, 0);
    GlobalRef.s_LevUpMgr.TurnOff();
    view.btnCancel.visible = GlobalData.MyLev() >= GlobalID.getVal(CANCEL_LEVEL);
    view.boxRelicStageFoe.visible = this.m_InsLB?.mapActType !== PURGATORY;
    if (!this.m_Ready2Play) this.Play();
  }

  /** Also called before the view has loaded. */
  override TurnOff(opener?: unknown) {
    super.TurnOff(opener);
    this.leaveMap();
  }

  /** Leaves the map, also that of a previous fight: an open field plays the next one in place. */
  private leaveMap() {
    if (GlobalRef.s_HandleFight.isCurrentLay(this)) CurrentMap.me.handleMapChange(undefined);
  }

  /** A running fight continues in the background, unless it is a replay, which brings no result. */
  override Closed() {
    this.hideLoading();
    if (this.m_Fighting && this.m_IsRep) this.abandon();
    if (this.m_Fighting) this.Ready2Fight();
    else {
      this.clearPlaces();
      this.scheduleFree();
    }
    this.leaveMap();
    if (!this.m_Video) return;
    const type = this.m_Video;
    this.CheckPlayEnd();
    this.m_Video = 0;
    GlobalRef.s_Video.ExecVideo(type);
  }

  /** Returns home. The fight continues, and its result is shown at the end. */
  private goHome() {
    GlobalRef.s_FunEntry.Change2Home();
  }

  /**
   * Called when the player wants to fight: opens the field if it is still playing a fight.
   * Otherwise the next record opens it, even if the last fight was started from elsewhere. Returns
   * whether no other fight may start.
   */
  OpenByFighting(): boolean {
    if (!this.m_Info || !this.m_Fighting) {
      this.OpenWhenGetMsg = true;
      return this.SkipFight && this.isResultComing;
    }
    GlobalRef.s_FunEntry.Turn2Combat(this, this.m_Info.bCheckSkip);
    return true;
  }
  /** Whether a result is about to cover the page. That of another fight would replace it. */
  private get isResultComing(): boolean {
    const screens = [true, false].map((hasWon) => this.endScreen(hasWon));
    return GlobalRef.s_HandleFight.isClaiming || screens.some(({ isComing }) => isComing);
  }

  // ---- start ------------------------------------------------------------------------------------

  /** Plays the current record. Without a view, only its time passes. */
  Play() {
    if (!this.m_Info) return;
    this.DoClean();
    this.m_Fighting = true;
    this.showDot(true);
    this.OnPlayFightStart();
    if (!this.uiView) {
      this.RunTimer(HIDDEN_ROUND_MS * this.roundCount, this, this.EndFightPlay);
      return;
    }
    this.drawGround();
    this.DrawName();
    this.files.prepare(1);
    if (this.isOpen && !this.files.isReady) this.showLoading();
    else this.Ready2Fight();
  }

  /** Called whenever a file of the fight has loaded. */
  fileLoaded() {
    if (!this.uiView || this.m_Ready2Play || !this.m_Fighting) return;
    this.uiView.progLoading.value = this.files.progress;
    if (this.files.isReady) this.Ready2Fight();
  }

  private Ready2Fight() {
    if (!this.m_Info || !this.uiView || this.m_Ready2Play) return;
    this.m_Ready2Play = true;
    // The previous fight may have ended while paused.
    if (this.isOpen && !combatTimer.scale) GlobalRef.s_Combat.CheckBackSpeed();
    this.hideLoading();
    const isMasked = !!this.m_InsLB!.showLoad;
    const { draws, starts } = isMasked ? BEGIN_MASKED : BEGIN;
    this.uiView.imgFightStartMask.visible = isMasked;
    if (!isMasked) EffUtils.playSkRtEff(this.uiView.boxFightStartEff2, '11011');
    this.RunTimer(draws, this, this.DrawObjs);
    this.RunTimer(starts, this, this.begin);
  }

  private DrawObjs() {
    this.helpers.draw(this.fighters.draw());
    this.lords.draw();
    this.fighters.enter();
  }

  private begin() {
    this.uiView!.imgFightStartMask.visible = false;
    this.rounds.start(1);
    this.preloadEnd();
  }
  /** Preloads the result screen during the fight. */
  protected preloadEnd() {
    if (!this.isReplay) this.endScreen(this.m_Info!.win).prepare();
  }

  /** The result screen, which is preloaded during the fight. */
  protected endScreen(hasWon: boolean): MgrCmn {
    return hasWon ? this.victory : classOf('LayFightFail').getMe();
  }
  protected get victory(): LayJieSuan2 {
    return classOf('LayJieSuan2').getMe();
  }

  // ---- rounds and steps -------------------------------------------------------------------------

  get round(): number {
    return this.rounds.now;
  }
  set round(number: number) {
    this.rounds.start(number);
  }

  /** Called at the start of a round, when its actions are known and none has been played. */
  onRoundStart() {
    this.DrawRound();
    this.lords.onRoundStart();
    if (this.round > 1) {
      this.files.prepare(this.round);
      // Long fights can evict the result screen's pictures from the cache.
      this.preloadEnd();
    }
    this.uiView!.shiJianZhou.updateHeads(this.turnOrder());
  }

  /** Shows the round number. Fields with other counters override this. */
  DrawRound() {
    const { imgRound, labRound } = this.uiView!;
    imgRound.visible = true;
    labRound.text = `第${this.NowRound}回合`;
  }

  /** Fighters by their turns in this round, followed by all others. */
  private turnOrder(): RTFightStage[] {
    const acting = this.rounds.actions
      .filter((one) => !one.isBeforeRound)
      .map((one) => this.fighterIn(one));
    return [...new Set([...acting, ...this.getAllLiveStage])].filter((one) => !!one);
  }

  /** The acting fighter; none while a lord acts. */
  private fighterIn(action: ActionUtils): RTFightStage | undefined {
    return this.fighters.places.get(action.actionObj.tmpid);
  }

  /** Brings the participants of an action to the front. */
  Step1(action: ActionUtils) {
    const actor = this.fighterIn(action);
    const { bothtili } = action.actionObj;
    if (bothtili) this.showStamina(Math.floor(bothtili / 1000), bothtili % 1000);
    this.fighters.highlight(action.GetOper(), action.targets, action.isVeiled);
    if (actor) this.spotlight.follow(actor);
    const { shiJianZhou: turns } = this.uiView!;
    turns.setStep(action.isBeforeRound ? undefined : actor, action.actionObj, this.Dic);
  }

  EndStep(action: ActionUtils) {
    const actor = action.GetOper();
    this.fighters.settle(actor ? [actor, ...action.targets] : action.targets);
    this.spotlight.leave();
    this.resetDamage();
  }

  // ---- end --------------------------------------------------------------------------------------

  /** Skips a running fight; with `force`, also one that hasn't started. */
  CheckPlayEnd(force = false) {
    if (this.m_Info && (this.m_Fighting || force)) this.EndFightPlay();
  }

  EndFightPlay(keepStage = false) {
    const wasOpen = this.isOpen;
    // Closing the field resets these.
    const { m_Info, m_Video } = this;
    if (keepStage) this.stopPlaying();
    else this.DoClean(wasOpen);
    this.claim();
    mainTimer.once(PENDING_HINT_MS, this, this.showPending);
    if (!keepStage) this.showDot(false);
    if (!m_Video) this.OnPlayFightEnd(wasOpen);
    // A listener may have started the next fight.
    if (this.m_Info !== m_Info) return;
    this.m_Info = undefined;
    if (wasOpen) return;
    this.m_InsLB = undefined;
    this.scheduleFree();
  }

  /** Frees files after a delay, so that those of the next screen stay cached. */
  private scheduleFree() {
    mainTimer.once(TRANSITION_MS, this, this.free);
  }
  /**
   * Frees files, but waits while a dialogue is open: its speakers may have taken part in the fight.
   */
  private free() {
    if (LayGuideTalk.getMe().isOpen) this.scheduleFree();
    else if (!this.m_Fighting) this.files.freeOthers();
  }

  /** Tells the player that the result is still pending, as the victors just stand there. */
  private showPending() {
    if (!this.isOpen || this.m_Fighting) return;
    this.uiView!.imgRound.visible = true;
    this.uiView!.labRound.text = '结算中';
  }

  /** Ends the fight without requesting a result. */
  abandon() {
    if (this.m_Info) this.DoClean();
    this.m_Info = undefined;
  }

  private claim() {
    const { mapActType, combatType: fighttype } = this.m_InsLB!;
    if (this.m_IsRep || this.m_Video || (UNCLAIMED.includes(mapActType) && !this.m_Brought)) {
      this.CloseRelativeLay();
      return;
    }
    const { s_Combat: combat, s_HandleFight: fights } = GlobalRef;
    const gaveUp = combat.disContinue;
    combat.disContinue = false;
    if (this.m_Brought) this.showRewards(this.m_Brought);
    else if (gaveUp) fights.claim({ Giveup: 1, fighttype });
    else if (mapActType === ENDLESS) fights.claim({ Giveup: 0, fighttype });
    else if (this.m_OpQueryRet) fights.claim({ fighttype });
  }

  private showRewards(items: readonly stBaseItemInfo[]) {
    const { win, insid } = this.m_Info!;
    const result = { thecode: 0, win, insid, items: [...items], res: [], expdetail: null };
    GlobalRef.s_HandleFight.dispatchResult(result, this.m_InsLB!);
  }

  /**
   * Returns to the city, or to the road if the player came from there, and reopens the panel that
   * led to the fight.
   */
  CloseRelativeLay(reopen = true) {
    const isCurrent = GlobalRef.s_HandleFight.isCurrentLay(this);
    const panel = this.m_Video ? undefined : this.m_Lay2Open;
    if (!isCurrent && !(reopen && this.m_Lay2Open)) return;
    const { s_FunEntry: bar } = GlobalRef;
    // The player may have gone home in the meantime.
    if (panel && this.wasOnRoad && !bar.HomeMode) bar.Turn2Combat();
    else bar.Change2Home();
    if (!panel) return;
    for (const page of [...this.pagesBelow, panel]) page.TurnOn();
  }

  /** Shows the result. Features with their own result screen override this. */
  FightRet({ thecode, win, res, items }: pbQueryFightResultRet, { mapActType, id }: Instance) {
    if (thecode) return;
    if (!win) return classOf('LayFightFail').getMe().OpenLay(mapActType, id);
    this.victory.OpenLay({ rwds: thingsOf([...res, ...items]) }, mapActType, id);
  }

  OnPlayFightStart() {}
  OnPlayFightEnd(_wasOpen: boolean) {}

  private stopPlaying() {
    this.m_Fighting = this.m_Ready2Play = false;
    for (const owner of this.m_Timers) combatTimer.clearAll(owner);
    this.m_Timers.clear();
  }

  /** Clears the field. Victors can stay until the result is shown. */
  DoClean(keepVictors = false) {
    this.stopPlaying();
    classOf('PanelCombatBuff').getMe().fightEnds(this);
    this.files.clear();
    this.rounds.reset();
    this.numbers.clear();
    this.m_TotDmg = 0;
    const view = this.uiView;
    if (!view) return;
    this.spotlight.clear();
    this.resetDamage();
    if (keepVictors && this.m_Info) {
      this.fighters.keepVictors(this.m_Info);
      this.lords.keepVictor(this.m_Info.win);
    } else this.clearPlaces();
    for (const layer of [
      view.boxLowEffLayer,
      view.boxLordLights,
      view.boxHighEffLayer,
      view.boxWordLayer,
      view.boxeff,
    ]) {
      layer.removeChildren();
    }
    for (const part of [view.imgRound, view.imgMyAlters, view.imgFoeAlters]) {
      part.visible = false;
    }
    view.shiJianZhou.cleanHeads();
    this.hideLoading();
  }

  private clearPlaces() {
    this.fighters.clear();
    this.lords.clear();
  }

  // ---- used by actions --------------------------------------------------------------------------

  /** The place of a fighter or a lord. */
  GetStage(tmpid: number): RTFightStage | undefined {
    return this.fighters.places.get(tmpid) ?? this.lords.place(tmpid);
  }
  /** A fighter's entry in the record. */
  GetCard(tmpid: number) {
    return this.fighters.entry(tmpid);
  }
  get Dic() {
    return this.fighters.places;
  }
  get getAllLiveStage(): RTFightStage[] {
    return this.fighters.living;
  }

  /** Calls a method after `ms` of fight time, unless the fight ends first. */
  RunTimer(ms: number, owner: unknown, method: (...args: any[]) => unknown, args?: unknown[]) {
    this.m_Timers.add(owner);
    combatTimer.once(Math.max(0, ms), owner, method, args, true);
  }
  clearTimer(owner: unknown, method: (...args: any[]) => unknown) {
    combatTimer.clear(owner, method);
  }

  /** Shows a change of a fighter's life. Returns how long it is visible, in ms. */
  ShowDmg(
    place: RTFightStage,
    kind: number,
    change: number,
    finalHp: number,
    weight?: Weight,
  ): number {
    place.cret!.sv('curHP', finalHp);
    place.refreshHPNFury();
    if (place.isFoe && change < 0) this.totalDmg -= change;
    if (place.cret!.GetLBObj && 'showHurtDmg' in place.cret!.GetLBObj && this.isOpen) {
      if (place.cret!.GetLBObj.showHurtDmg) {
        GlobalRef.s_Combat.UpdateTarHP(finalHp, place.cret!.maxHP ?? 0);
      }
    }
    return this.numbers.damage(place, kind, change, weight);
  }

  /** Sums up the damage of a skill for each side, and shows it below the skill's name. */
  countDamage({ isFoe }: RTFightStage, damage: number) {
    const side = isFoe ? 'foe' : 'own';
    this.m_SkillDmg[side] += damage;
    const { boxMySkillDmg, boxFoeSkillDmg, labMySkillDmg, labFoeSkillDmg } = this.uiView!;
    (isFoe ? boxFoeSkillDmg : boxMySkillDmg).visible = true;
    (isFoe ? labFoeSkillDmg : labMySkillDmg).text = StrUtils.ShowCoinStr(this.m_SkillDmg[side]);
  }

  private resetDamage() {
    this.m_SkillDmg = { own: 0, foe: 0 };
    this.uiView!.boxMySkillDmg.visible = this.uiView!.boxFoeSkillDmg.visible = false;
  }

  get totalDmg(): number {
    return this.m_TotDmg;
  }
  set totalDmg(damage: number) {
    this.m_TotDmg = damage;
    if (!this.isOpen) return;
    if (this.m_InsLB?.mapActType === BOSS) GlobalRef.s_Combat.DrawBossDmg();
    else GlobalRef.s_Combat.DrawTotDmg();
  }

  /** Stores both sides' remaining stamina, for fields that show it. */
  showStamina(own: number, foe: number) {
    this.myCharVit = own;
    this.foeCharVit = foe;
  }

  /** Replaces a fighter by a helper. Calls `arrived` when the helper has entered. */
  changeRole(change: pbAssistReplace, arrived: () => void) {
    this.helpers.enter(change, arrived);
  }

  /** Scripted steps before a round's first action, which are not part of the record. */
  storyOf(_round: number): readonly StoryStep[] {
    return [];
  }
  /** Hook for scripted fights that change the waiting helpers. */
  ReburnFakeFightAlter(_step: StoryStep) {}

  // ---- the two sides ----------------------------------------------------------------------------

  GAttName(record = this.m_Info): string {
    return record ? attackerName(record) : '';
  }
  GTarName(record = this.m_Info): string {
    return record ? targetName(record, this.m_InsLB) : '';
  }
  /** Place and camp of each fighter, on the left and on the right side. */
  GetAtkCampArr() {
    return this.campsOf(false);
  }
  GetTarCampArr() {
    return this.campsOf(true);
  }
  private campsOf(isFoe: boolean) {
    return this.fighters.side(isFoe).map(({ index, cret }) => ({
      index,
      camp: cret!.insData?.maincardfakecamp || cret!.GetLBObj?.fakecamp || CardCampType.Camp_ZhuJue,
    }));
  }

  private DrawName() {
    const view = this.uiView!;
    view.labMyName.text = this.GAttName();
    view.labTargetName.text = this.GTarName();
    drawHeads(view, this.m_Info!);
  }

  // ---- ground and loading screen ----------------------------------------------------------------

  private drawGround() {
    this.uiView!.imgGround.skin = groundOf(this.m_InsLB);
  }

  private showLoading() {
    const { imgLoadingBg, progLoading } = this.uiView!;
    progLoading.value = 0;
    GlobalRef.s_Combat.hideWLoading = true;
    GlobalRef.s_FunEntry.hideChat(this, true);
    // The loading screen of the previous fight may still be fading out.
    Tween.clearAll(imgLoadingBg);
    imgLoadingBg.visible = true;
    imgLoadingBg.alpha = 1;
    // Usually few files are missing, so the last frame stays visible until they have loaded.
    this.framesBefore = stage.drawn;
    stage.stayUntil(() => this.files.isReady);
  }
  private hideLoading() {
    const sheet = this.uiView?.imgLoadingBg;
    GlobalRef.s_Combat.hideWLoading = false;
    GlobalRef.s_FunEntry.hideChat(this, false);
    if (!sheet?.visible) return;
    if (stage.drawn === this.framesBefore) this.lift(sheet);
    else Tween.to(sheet, { alpha: 0 }, 100, { done: handler(this, this.lift, [sheet]) });
  }
  private lift(sheet: Node) {
    sheet.visible = false;
  }

  private showDot(isOn: boolean) {
    if (this.m_TipType) RedDotBinder.STip(this, this.m_TipType, isOn);
  }
}
