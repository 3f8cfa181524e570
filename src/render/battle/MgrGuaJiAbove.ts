/**
 * Upper part of the hunt's screen: the road's rewards, the next boss, and shortcuts to the
 * campaign's features.
 */

import { classOf } from '#classes';
import { Tween } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { campaign, GIFT_HERO_STAGE } from '#logic/entity/Campaign';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { pbSyncXState } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { TipItm } from '../item/TipItm';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';

/** Features that unlock the shortcuts. */
const ORDERS = 51;
const GARDEN = 77;
const BELIEF = 127;
const BOSSES = 55;
const BOSS_HUB = 172;
const TRIAL_BOSSES = 188;
const ALL_BOSSES = 147;
/** Red dots on the boss's poster, in the boss list and on the campaign button. */
const DOTS_OF_BOSS = [RedEm.RedEm_GerenBoss, RedEm.RedEm_BOSS_LiLian, RedEm.RedEm_CJ3];
/** Stage from which the next reward is announced. */
const ANNOUNCED_FROM = 1104;
/** Tutorial step in which the hero introduces himself. */
const INTRODUCES_HIMSELF = 1211001;
const TIP = { y: 222, way: 10, ms: 500 };
const CLAIMABLE = '11020';

export class MgrGuaJiAbove extends MgrCmn<Views['zhandou5']> {
  private itemid = 0;
  private hasGiftHero = false;
  private isHeroRefused = false;
  private energy = 0;

  constructor() {
    super(view('zhandou5'));
  }

  get lay() {
    return this.uiView;
  }
  /** Id of the last new-player reward that was claimed. */
  get GotLog(): number {
    return Math.max(0, ...(campaign.info?.newplayerprize ?? []));
  }
  /** The next new-player reward. */
  private get nextGift(): Row<'maoxiannewprize_cp'> | undefined {
    return CmnTable.GetLBList('maoxiannewprize_cp')[this.GotLog];
  }

  /** Whether any of them is left; it takes up space beside the icons. */
  get hasGift(): boolean {
    return !!this.nextGift;
  }

  protected override takes(): Takes {
    return {
      '2.161': this.updateFreeAst,
      '7.16': this.sync,
      '31.193': ({ base }) => GlobalRef.s_NoticeMgr.catchUp(base),
      UIE_ConInited: this.DrawBoss,
      UIE_MainPLev: this.DrawBoss,
    };
  }
  protected override results(): Results {
    return { '2.162': this.heroJoined };
  }
  private sync() {
    this.DrawRwd();
    this.DrawBoss();
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Needs the hunt's view, as it is drawn on top. */
  override CanOpen(): boolean {
    return !!GlobalRef.s_Guaji.uiView;
  }
  override InitLay() {
    const view = this.uiView!;
    const holder = GlobalRef.s_Guaji.uiView!.boxZhan5;
    StageMgr.GetMe().SetLayCfg(view, { uiStage: holder, fixUI: true, noShield: true, type: 2 });
    RedDotBinder.DBind(view.imgCanChlg, RedEm.RedEm_GerenBoss);
    RedDotBinder.DBind(view.imgTipStageRwd, RedEm.RedEm_CJ2);
    RedDotBinder.DBind(view.imgTipOrder, RedEm.RedEm_Dingdan2, view.labEnergy);
    RedDotBinder.DBind(view.imgTipFarm, RedEm.RedEm_NC1);
    view.proEnergy.value = this.energy;
  }

  override Opened() {
    this.DrawBoss();
    this.DrawRwd();
    this.chkFreeCard();
    this.send2svr('31.192');
  }

  override drawLocks() {
    const { lockorder, LockFarm, lockBelief, lockboss } = this.uiView!;
    const { s_FOpen } = GlobalRef;
    lockorder.visible = !s_FOpen.FunOK(ORDERS);
    LockFarm.visible = !s_FOpen.FunOK(GARDEN);
    lockBelief.visible = !s_FOpen.FunOK(BELIEF);
    lockboss.visible = !s_FOpen.FunOK(BOSSES);
  }
  SetFunVis(dot: number, isOn: boolean) {
    RedDotBinder.STip(this, dot, isOn);
  }
  /** Energy for orders, from 0 to 1. */
  set OrderEnergy(share: number) {
    this.energy = share;
    if (this.uiView) this.uiView.proEnergy.value = share;
  }

  // ---- next road reward -------------------------------------------------------------------------

  updateTipRwd() {
    const view = this.uiView;
    if (!view) return;
    const next = GlobalRef.s_WCStepRwd.getNextRwdCnt();
    const [reward] = next ? IntPair.parseToArray(next[1]) : [];
    const isShown = !!reward && GlobalRef.s_Combat.NowStage > GlobalID.getVal(ANNOUNCED_FROM);
    view.tipBg.visible = isShown;
    if (!isShown) return;
    this.itemid = reward.first;
    // Claimable rewards react to taps anywhere on the strip. Before that, tapping the name shows
    // the reward's details.
    view.btntip.mouseEnabled = !!next![0];
    view.rwdTipHtml.text = next![0] ? LT(200923, [next![0]]) : '点击领取';
    view.labname.text = CmnTable.GetItemLB(reward.first)?.name ?? '';
    Tween.clearAll(view.tipBg);
    view.tipBg.y = TIP.y;
    Tween.to(view.tipBg, { y: TIP.y + TIP.way }, TIP.ms);
  }

  // ---- next boss --------------------------------------------------------------------------------

  private DrawBoss() {
    if (!campaign.info) return;
    const { won } = campaign;
    const bosses = GetLB('lilianboss_cp');
    const boss = bosses.find(campaign.info.lilianbossindex + 1);
    const isReady = !!boss && boss.chapterID <= won;
    const waits = isReady && GlobalRef.s_FOpen.FunOK(BOSSES);
    for (const dot of DOTS_OF_BOSS) RedDotBinder.STip(this, dot, waits);
    const view = this.uiView;
    if (!view) return;
    view.boxBoss.visible = !!boss;
    if (!boss) return;
    view.imgBoss.skin = resPath('icon', boss.pic);
    view.labBossName.text = boss.name;
    const done = Math.min(won, boss.chapterID);
    view.labBossProg.text = `${done}/${boss.chapterID}`;
    view.progBoss.value = done / boss.chapterID;
    view.labBossDesc.text = isReady ? LT(100469) : `第${boss.chapterID}关后挑战`;
  }

  // ---- rewards for new players ------------------------------------------------------------------

  private get canTake(): boolean {
    const { nextGift } = this;
    return !!nextGift && campaign.won >= nextGift.reqStage;
  }

  DrawRwd() {
    const view = this.uiView;
    if (!view || !campaign.info) return;
    this.updateTipRwd();
    const next = this.nextGift;
    view.boxrwd.visible = !!next;
    view.boxEff.destroyChildren();
    if (!next) return;
    const { canTake } = this;
    const won = Math.min(campaign.won, next.reqStage);
    view.imgctn.dataSource = thingsOf(next.rwd)[0];
    view.imgtiprwd.visible = canTake;
    view.imgpro.value = won / next.reqStage;
    view.labcnt.text = `${won}/${next.reqStage}`;
    view.htmldesc.text = canTake ? '点击领取' : next.rwdDesc;
    if (canTake) EffUtils.playSkEffect(view.boxEff, CLAIMABLE, 'texiao', true);
  }

  // ---- free hero --------------------------------------------------------------------------------

  updateFreeAst({ prizegift }: pbSyncXState) {
    this.hasGiftHero = prizegift;
  }
  private chkFreeCard() {
    if (!this.hasGiftHero) this.send2svr('2.161', { querygot: true });
  }
  /**
   * Whether the next stage has to wait until the free hero has introduced himself, because people
   * there talk to him.
   */
  awaitsHero(): boolean {
    if (campaign.won !== GIFT_HERO_STAGE) return false;
    const isComing = !this.hasGiftHero && !this.isHeroRefused;
    // The first request may have been lost with the connection.
    if (isComing) this.chkFreeCard();
    return isComing || GlobalRef.s_YinDao.isDue(INTRODUCES_HIMSELF);
  }
  private get giftHero(): EntityCard {
    return CardUtils.getNewCard(GlobalID.getVal(GlobalID.EGF_GIFTCARD_Y));
  }
  /**
   * Answer to the free hero's request. The hero introduces himself first; without tutorials there
   * is only the celebration.
   */
  private heroJoined({ dwRet }: OperResult) {
    // Before that stage, an error only means that it is too early.
    this.isHeroRefused = !!dwRet && campaign.won >= GIFT_HERO_STAGE;
    if (dwRet) return;
    this.hasGiftHero = true;
    TipMsg.message(`你闯出了名气，${this.giftHero.Name}前来入队`);
    if (!GlobalRef.s_YinDao.AddGuide(INTRODUCES_HIMSELF)) this.celebrateHero();
  }
  celebrateHero() {
    classOf('LayHeroSummon').getMe().open(this.giftHero);
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'zhandou5'> {
    return {
      btnStageRwd: () => GlobalRef.s_WCStepRwd.TurnOn(),
      tipBg: () => GlobalRef.s_WCStepRwd.TurnOn(),
      btnOrder: () => {
        if (GlobalRef.s_FOpen.LayCanOpen(ORDERS)) GlobalRef.s_RandYuanZheng.TurnOn();
      },
      boxFarm: () => {
        if (GlobalRef.s_FOpen.LayCanOpen(GARDEN)) GlobalRef.s_Garden.TurnOn();
      },
      BtnBelief: () => {
        if (GlobalRef.s_FOpen.LayCanOpen(BELIEF)) GlobalRef.f_Belief.TurnOn();
      },
      boxBoss: () => {
        const hasHub = GlobalRef.s_FOpen.FunOK(BOSS_HUB);
        GameAction.doAction(hasHub ? ALL_BOSSES : TRIAL_BOSSES);
      },
      btntip: () => TipItm.getMe().openId(this.itemid),
      btnrwd: this.takeOrShow,
    };
  }
  private takeOrShow() {
    if (!this.canTake) return void classOf('LayTyroRwd').getMe().TurnOn();
    const thequerytype = QueryType.QT_GOTNEWBUYPRIZE;
    this.send2svr('2.7', { thequerytype, parm1: this.nextGift!.id });
  }
}
