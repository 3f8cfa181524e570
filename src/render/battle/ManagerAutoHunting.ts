/** The hunt: the meadow where heroes fight between stages, with shortcuts to other features. */

import { classOf, ifThere } from '#classes';
import { handler, IDLE, type Node } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { campaign } from '#logic/entity/Campaign';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Row } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import type { RoleBase } from '../role/RoleBase';
import { StageMgr } from '../StageMgr';
import { CurrentMap } from './CurrentMap';
import { preloadTalk } from './combat/roadTalk';
import { Skirmish } from './combat/Skirmish';
import { groundOf, landmarkOf } from './groundOf';

const PLACES = [1, 2, 3, 4, 5] as const;
/** Features that unlock tabs. */
const FEATURES = { 2: 124, 3: 165, 4: 142 };
const ONLY_WITHOUT_PAYMENT = 2;
/** Order in which the tabs appear for new players, from left to right. */
const ARRIVALS = [4, 0, 1, 3, 2];
/** Feature id of the battle pass. */
const PASS = 175;

export class ManagerAutoHunting extends MgrCmn<Views['zhandou1']> {
  static readonly AUTO_HUNTING = 0;

  /** The stage in which the heroes hunt. */
  private shown: Row<'maoxian_cp'> | undefined;
  private cards: EntityCard[] = [];
  private readonly m_ModelIds: string[] = [];
  private readonly m_Mods: (RoleBase | undefined)[] = [];
  private m_Childs: Node[] = [];
  private skirmish: Skirmish | undefined;

  constructor() {
    super(view('zhandou1'));
  }

  protected override takes(): Takes {
    return {
      '7.16': this.sync,
      formatrefresh: this.DrawModel,
      guidePoints: this.standStill,
      UIE_UpdateCanPay: this.drawTabs,
      UIE_UpdateChatList: this.drawChat,
    };
  }

  private drawChat() {
    if (this.isOpen) this.uiView!.chatListBox.updateChatList();
  }

  private sync() {
    if (!this.isOpen) this.fetchGround();
    else if (this.shown !== campaign.stage) this.beginHunt();
  }

  /** Fetches the ground before players leave the city, when nothing else is loading. */
  private fetchGround() {
    const pictures = LoaderTaskFactory.me.GetLoader('uiAtlasClip');
    const { stage } = campaign;
    for (const path of [groundOf(stage), landmarkOf(stage).skin].filter(Boolean)) {
      const done = handler(pictures, pictures.releaseLater, [path]);
      pictures.RunWithUrl(path, done, undefined, IDLE);
    }
  }

  /** The next stage; the previous one has been won. */
  get stageID(): number {
    return campaign.info?.curroundindex ?? -1;
  }
  /** The last campaign boss that was beaten. */
  get bossIndex(): number {
    return campaign.info?.lilianbossindex ?? 0;
  }

  /** Whether videos can still double rewards today. */
  get hasVideos(): boolean {
    return GlobalID.getVal(GameValue.huntVideosADay) > GlobalRef.s_adMgr.huntTime;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override InitLay() {
    const view = this.uiView!;
    StageMgr.GetMe().SetLayCfg(view, {
      uiStage: RenderMgr.m_Float,
      fixUI: true,
      noShield: true,
      type: 2,
    });
    this.m_Childs = [...view.bottomTab.children];
    const heroes = PLACES.map((at) => view[`boxStar${at}`]);
    this.skirmish = new Skirmish(
      heroes,
      [view.boxFoe1, view.boxFoe2, view.boxFoe3],
      view.boxWordLayer,
    );
    this.bindDots();
    this.drawTabs();
  }

  private bindDots() {
    const view = this.uiView!;
    RedDotBinder.DBind(view.imgTipWeafare, RedEm.RedEm_FULI_MAIN);
    RedDotBinder.DBind(view.imgTipCharge, RedEm.RedEm_CZ_MAIN);
    RedDotBinder.DBind(view.imgTipOffer, RedEm.RedEm_JL1);
    RedDotBinder.DBind(view.imgTipBCHL, RedEm.RedEm_HundredGift);
    RedDotBinder.DBind(view.tipTaskMap, RedEm.RedEm_TaskMapMain);
    RedDotBinder.DBind(view.imgTipChat1, RedEm.RedEm_Chats, view.labMsgNum1);
  }

  override Opened() {
    const view = this.uiView!;
    this.RpcTo('UIE_UpdateAutoBottomBtn');
    view.parent!.addChildAt(view, 0);
    GlobalRef.s_Combat.autoHunting = true;
    // A field left open would belong to no map, and nothing would close it.
    GlobalRef.s_HandleFight.CurFightLay?.TurnOff();
    CurrentMap.me.handleMapChange(undefined);
    GlobalRef.s_Sound.ChkPlayVoic();
    GlobalRef.s_Fight5.ShowByOrder(this, true);
    GlobalRef.s_ActIcons.ShowByOrder(this, true);
    this.drawChat();
    this.DrawModel();
    this.drawTabs();
    this.beginHunt();
    GlobalRef.s_helper.roadOpened();
    view.ani1.play(0, false);
    view.ani2.play(0, false);
  }

  override Closed() {
    this.skirmish!.end();
    GlobalRef.s_Combat.autoHunting = false;
    GlobalRef.s_Fight5.ShowByOrder(this, false);
    GlobalRef.s_ActIcons.ShowByOrder(this, false);
  }

  /** Leaves the hunt for a screen of the city. */
  closeGuaJi() {
    GlobalRef.s_FunEntry.Change2Home();
  }

  private beginHunt() {
    this.shown = campaign.stage;
    this.uiView!.imgGround.skin = groundOf(this.shown);
    Object.assign(this.uiView!.imgLandmark, landmarkOf(this.shown));
    this.skirmish!.begin(this.shown);
    preloadTalk(this.shown);
  }

  // ---- heroes -----------------------------------------------------------------------------------

  /** Draws the heroes: the leader in front, the others by their places. */
  DrawModel() {
    const view = this.uiView;
    if (!view) return;
    const heroes = CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
    this.cards = heroes.sort((a, b) => Number(b.isLeader()) - Number(a.isLeader()));
    PLACES.forEach((place, i) => {
      const model = this.cards[i]?.ModelScene ?? '';
      if (model === this.m_ModelIds[i]) return;
      this.m_ModelIds[i] = model;
      this.m_Mods[i]?.dispose();
      this.m_Mods[i] = model ? (ModelDefine.GetUiModelCanSmallNew(model) as RoleBase) : undefined;
      view[`Rbox${place}`].visible = !!this.m_Mods[i];
      if (this.m_Mods[i]) view[`boxStar${place}`].addChild(this.m_Mods[i]).toStand();
    });
  }

  /**
   * Stops the heroes while the tutorial points at one of them, so that none runs away or in front.
   */
  private standStill(target: Node | undefined) {
    const view = this.uiView;
    this.skirmish?.rest(!!target && PLACES.some((at) => view![`Rbox${at}`] === target));
  }

  // ---- tabs -------------------------------------------------------------------------------------

  /** Draws the tabs. Without payments only one is left. New players see the story first. */
  private drawTabs() {
    if (!this.uiView) return;
    const canPay = PlatformInterface.getMe().canPay();
    const { offersShown } = GlobalRef.s_YinDao;
    this.m_Childs.forEach((tab, at) => {
      tab.visible = (canPay || at === ONLY_WITHOUT_PAYMENT) && ARRIVALS[at]! < offersShown;
    });
    this.uiView.boxZhan5.visible = offersShown > 0;
  }
  override drawLocks() {
    for (const [tab, feature] of Object.entries(FEATURES)) {
      this.setButtonState(Number(tab), GlobalRef.s_FOpen.FunOK(feature));
    }
  }
  setButtonState(tab: number, isOpen: boolean) {
    const button = this.m_Childs[tab];
    if (!button) return;
    button.getChildByName('lock')!.visible = !isOpen;
    button.children[0]!.alpha = isOpen ? 1 : 0.5;
  }
  SFreeSummonVis(isFree: boolean) {
    RedDotBinder.STip(this, RedEm.RedEm_MZhaohuan1, isFree);
  }

  protected override taps(): Taps<'zhandou1'> {
    const { s_FOpen } = GlobalRef;
    return {
      btnHome: () => GlobalRef.s_FunEntry.Change2Home(),
      btnWelfare: () => this.leaveFor(GlobalRef.s_FuLi_Sign),
      btnCharge: () => this.leaveFor(GlobalRef.s_RechargeMgr),
      btnTaskMap: () => s_FOpen.LayCanOpen(FEATURES[2]) && this.leaveFor(GlobalRef.s_taskMap),
      btnOffer: () => GameAction.doAction(PASS),
      BtnBCHL: () => s_FOpen.LayCanOpen(FEATURES[4]) && GlobalRef.s_HundredGift.TurnOn(),
      btnChat1: () => GlobalRef.s_ChatMgr.SwitchOnOff(),
      Rbox1: () => this.showHero(0),
      Rbox2: () => this.showHero(1),
      Rbox3: () => this.showHero(2),
      Rbox4: () => this.showHero(3),
      Rbox5: () => this.showHero(4),
    };
  }
  private showHero(at: number) {
    classOf('MgrHeroLay').getMe().ShowCardLay(this.cards[at]);
  }
  /** Leaves the hunt only if the panel is available; otherwise the panel says why not. */
  private leaveFor(panel: MgrCmn) {
    if (ifThere(panel)) this.closeGuaJi();
    panel.TurnOn();
  }
}
