/**
 * Controls over the hunt and all fights. The hunt has its chest and the next stage; fights have
 * speed, pause and skipping. Each is a part in `combat/`; this class handles the messages and the
 * view.
 */

import { classOf } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { resPath } from '#logic/loader/resTypes';
import type { pbAdventureOptRet, pbFormation } from '#netData';
import { type TapsOn, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { CurrentMap } from './CurrentMap';
import { Challenge } from './combat/Challenge';
import { DamageCounters } from './combat/DamageCounters';
import { FightSpeed } from './combat/FightSpeed';
import { Hunt } from './combat/Hunt';
import { Skipping } from './combat/Skipping';

type Controls = Views['zhandou3'];

/** Rows of `jiemiancontrol_cp` that determine where each control shows. */
const places = {
  boxFightInfo: 1,
  boxTask: 1,
  boxChlgInfoB: 2,
  pOper: 2,
  boxHuntTreasure: 3,
  imgTargetHP: 4,
  boxEndless: 6,
  imgPlayed: 10,
  boxDmg: 12,
  imgDmg1: 12,
  boxDmg1: 14,
  boxControls: 15,
  imgBar: 15,
} as const satisfies Partial<Record<keyof Controls, number>>;

const SHAPES = 6;
const QUICK_FIGHT_LEVEL = 1;

export class MgrGuaJi extends MgrCmn<Controls> {
  /** Formation of the fighting line-up. */
  FmtType = 1;
  /** Whether the next fight comes from the challenge book. */
  fightBook = false;
  /** Whether the player has given up the fight. Sent with the claim. */
  disContinue = false;

  private m_Auto = false;
  private isLoading = false;

  private readonly hunt = new Hunt(this);
  private readonly challenge = new Challenge(this);
  private readonly pace = new FightSpeed(() => this.uiView);
  private readonly skipping = new Skipping(() => this.uiView);
  private readonly counters = new DamageCounters(() => this.uiView);

  constructor() {
    super(view('zhandou3'));
  }

  protected override takes(): Takes {
    return {
      '7.1': this.lineUpsCame,
      '7.13': () => this.challenge.drawMarker(),
      '7.15': this.answered,
      '7.16': this.sync,
      '7.19': (maybe) => this.hunt.warned(maybe),
      UIE_MainPLev: () => this.challenge.draw(),
      UIE_MapChanged: this.mapChanged,
    };
  }

  // ---- progress ---------------------------------------------------------------------------------

  private sync() {
    this.hunt.begin();
    this.challenge.begin();
    this.challenge.draw();
  }

  private answered(result: pbAdventureOptRet) {
    const { thecode, opttype } = result;
    TipMsg.StrErr('7.15', thecode);
    if (!thecode && (opttype === CampaignAct.CLAIM || opttype === CampaignAct.QUICK_FIGHT))
      this.hunt.claimed(result);
  }

  get view() {
    return this.uiView;
  }
  get NowStage(): number {
    return campaign.stage?.id ?? 0;
  }

  // Yields of one hunting period.
  get EnergyEff() {
    return this.hunt.yieldOf('energyEff');
  }
  get ExpEff() {
    return this.hunt.yieldOf('expEff');
  }
  get GoldEff() {
    return this.hunt.yieldOf('goldEff');
  }
  get CardExpEff() {
    return this.hunt.yieldOf('cardExpEff');
  }
  get PrestEff() {
    return this.hunt.yieldOf('prestEff');
  }
  /** The longest hunt that still adds rewards, in ms. */
  get maxHuntT() {
    return this.hunt.longest;
  }
  ChkEng(kind?: number) {
    this.hunt.collect(kind);
  }
  get chestOnRoad() {
    return this.hunt.look;
  }
  get isChestEmpty() {
    return this.hunt.isEmpty;
  }
  drawTime() {
    this.hunt.drawTime();
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Opens the controls. `canSkip` comes from the fight's record. */
  Open(canSkip = false) {
    this.skipping.isAllowed = canSkip;
    this.TurnOn();
  }

  override InitLay() {
    const view = this.uiView!;
    StageMgr.GetMe().SetLayCfg(view, {
      hidesChat: true,
      uiStage: RenderMgr.m_Float,
      fixUI: true,
      noShield: true,
      type: 2,
    });
    for (const [name, row] of Object.entries(places)) {
      CurrentMap.me.bindHideInAct(view[name as keyof typeof places], row);
    }
    RedDotBinder.DBind(view.imgTipRwd, RedEm.RedEm_R35);
  }

  override Opened() {
    this.layOnField();
    this.drawLoading();
    RedDotBinder.clearTip(RedEm.RedEm_SomeReward);
    this.pace.restore();
    this.hunt.drawChest();
    this.hunt.drawTime();
    this.drawShape();
    this.mapChanged();
    this.drawHunting();
    classOf('LayRewardsBuf').getMe().SetStage();
  }

  /**
   * Inserts the controls directly above the road or the fight, below everything that was opened
   * while they were loading.
   */
  private layOnField() {
    const { m_Float: float } = RenderMgr;
    const { s_Guaji: road, s_HandleFight: fights } = GlobalRef;
    const fields = [road.uiView, fights.CurFightLay?.uiView];
    const places = fields.map((field) => (field ? float.childIndex(field) : -1));
    float.addChildAt(this.uiView!, Math.max(...places) + 1);
  }

  override Closed() {
    this.pace.rest();
  }

  private mapChanged() {
    if (!this.isOpen) return;
    this.uiView!.btnskip1.visible = false;
    this.skipping.draw();
    this.counters.reset();
    this.DrawFRet();
    this.challenge.draw();
    this.challenge.drawMarker();
  }

  /** Whether the hunt is visible. */
  get autoHunting(): boolean {
    return this.m_Auto;
  }
  set autoHunting(isHunting: boolean) {
    if (isHunting === this.m_Auto) return;
    this.m_Auto = isHunting;
    this.drawHunting();
  }
  private drawHunting() {
    if (!this.uiView) return;
    this.uiView.boxHead.visible = this.uiView.boxHuntTreasure.visible = this.m_Auto;
    if (this.m_Auto && !GlobalRef.s_MainTask.TaskDone) GlobalRef.s_StreetTask.TurnOn();
    if (!this.m_Auto) this.DrawFRet();
  }

  private lineUpsCame({ teams }: pbFormation) {
    this.FmtType = teams[0]?.zhenxingindex || 1;
    this.drawShape();
  }
  private drawShape() {
    if (!this.uiView) return;
    const shape = this.FmtType >= 1 && this.FmtType <= SHAPES ? this.FmtType : 1;
    this.uiView.imgformat.skin = resPath('uiAtlasClip', 'zhandou', `zhenxing${shape}.png`);
  }

  override click2Close() {
    GlobalRef.s_FunEntry.Change2Home();
  }
  protected override taps(): TapsOn<Controls> {
    return {
      boxHuntTreasure: this.openTreasure,
      btnChlg: () => this.challenge.click(),
      btnFormat: () => GlobalRef.s_FormationWar.Open(CardFormatDefine.CardFormatDefine_Normal),
      btnSpeed: () => this.pace.toggle(),
      btnPause: () => this.pace.togglePause(),
      imgPause: () => this.pace.togglePause(),
      btnBuff: () =>
        classOf('PanelCombatBuff').getMe().openByFight(GlobalRef.s_HandleFight.CurFightLay!),
      btnSkip: () => this.skipping.skip(),
      btnskip1: () => this.skipping.skip(),
      btnBack: this.EndFight,
    };
  }
  private openTreasure() {
    if (GlobalData.MyLev() >= QUICK_FIGHT_LEVEL) GlobalRef.s_QHunt.TurnOn();
    else this.ChkEng();
  }

  // ---- next stage -------------------------------------------------------------------------------

  /** Whether the next stage can be fought. If not, the player is told why. */
  CanFight(): boolean {
    return this.challenge.canFight();
  }
  /**
   * Requests the next stage's fight. Returns true if it was requested, or will start after a
   * dialogue.
   */
  ReqZhengZhan(): boolean {
    return this.challenge.request();
  }
  /** Whether a requested fight is about to start. */
  get isFightDue(): boolean {
    return this.challenge.requestLock.isLocked;
  }
  change() {
    this.fightBook = true;
  }
  change1() {
    this.fightBook = false;
  }

  // ---- used by fields ---------------------------------------------------------------------------

  get speed(): number {
    return this.pace.now;
  }
  /** Restores the chosen speed, also after a pause. */
  CheckBackSpeed() {
    this.pace.restore();
  }
  /** Shows the skip button that long fights offer late. */
  set showSkip(isLate: boolean) {
    this.skipping.showLate(isLate);
  }
  /**
   * Hides the speed controls and the panel of the endless trial while a fight loads. The panel
   * would cover the button that leaves the loading screen.
   */
  set hideWLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.drawLoading();
  }
  private drawLoading() {
    if (!this.uiView) return;
    const { boxHideWLoading, boxHideWLoading1 } = this.uiView;
    boxHideWLoading.visible = boxHideWLoading1.visible = !this.isLoading;
  }
  DrawTotDmg() {
    this.counters.drawTotal();
  }
  DrawBossDmg() {
    this.counters.drawBoss();
  }
  private DrawFRet() {
    this.DrawTotDmg();
    this.DrawBossDmg();
  }
  UpdateTarHP(life: number, full: number) {
    this.counters.drawTarget(life, full);
  }

  /** Gives up the current fight. Between two fights, the next one isn't affected. */
  EndFight() {
    const field = GlobalRef.s_HandleFight.CurFightLay;
    this.disContinue = !!field?.combating;
    field?.CheckPlayEnd();
  }
}
