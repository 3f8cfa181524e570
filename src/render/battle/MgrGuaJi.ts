/**
 * The screen over the hunt and over all fights. While the heroes hunt it has their chest and the next stage; in a fight it
 * has speed, pause and skipping. Each of these is a part in `combat/`; this class takes the messages, and shows the view.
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

/** Where controls show, by rows of `jiemiancontrol_cp`. */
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
  /** The shape of the line-up that fights. */
  FmtType = 1;
  /** The next fight comes from the challenge book. */
  fightBook = false;
  /** He gives the fight up: its result is claimed so. */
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

  // ---- how far the player has come ---------------------------------------------------------------------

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

  // What a period of hunting brings.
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
  /** The longest hunt that still brings something, in ms. */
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

  // ---- open and close ------------------------------------------------------------------------------------

  /** With what the fight's record says of skipping. */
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

  /** Right above the road or the fight, and so below all that was opened while the controls were loading. */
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

  /** Whether the heroes can be seen hunting. */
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

  // ---- the next stage ------------------------------------------------------------------------------------

  /** Tells the player why not. */
  CanFight(): boolean {
    return this.challenge.canFight();
  }
  /** Whether the next stage's fight was asked for, or comes when somebody on the road has spoken. */
  ReqZhengZhan(): boolean {
    return this.challenge.request();
  }
  /** It was asked for, and begins in a moment. */
  get isFightDue(): boolean {
    return this.challenge.patience.isWaiting;
  }
  change() {
    this.fightBook = true;
  }
  change1() {
    this.fightBook = false;
  }

  // ---- what fields tell ----------------------------------------------------------------------------------

  get speed(): number {
    return this.pace.now;
  }
  /** Runs at the chosen speed again, also after a pause. */
  CheckBackSpeed() {
    this.pace.restore();
  }
  /** A long fight offers to be skipped late. */
  set showSkip(isLate: boolean) {
    this.skipping.showLate(isLate);
  }
  /** While a fight loads there is nothing to speed up. */
  set hideWLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.drawLoading();
  }
  private drawLoading() {
    if (this.uiView) this.uiView.boxHideWLoading.visible = !this.isLoading;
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

  /** Gives the fight up, if there is one: between two fights the next one isn't meant. */
  EndFight() {
    const field = GlobalRef.s_HandleFight.CurFightLay;
    this.disContinue = !!field?.combating;
    field?.CheckPlayEnd();
  }
}
