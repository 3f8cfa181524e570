/** The city's bottom bar. Also switches between the city and fights. */

import { classOf, ifThere } from '#classes';
import { mainTimer, type Node, type PointerInput, stage, Tween } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { stEndlessfightBuffList } from '#netData';
import { type Taps, type Views, view } from '#views';
import { CurrentMap } from '../battle/CurrentMap';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { TipsCPChange } from '../tips/TipsCPChange';
import { RedDotBinder } from './RedDotBinder';

const { FID_Shangdian: SHOP, FID_YiTi: IMPLANTS } = FunctionID;
const MALL = 118;
const IMPLANT_SCREEN = 247;

/** Effects behind the fight button. */
const LIGHT = '11075';

/** Delay in ms after login before the city accepts taps. */
const TAP_DELAY_MS = 700;
/** Changes of power within this time after login are combined. */
const COUNTING_MS = 2000;
/** Delay before a rise is shown, so that its cause is seen first. */
const POWER_DELAY_MS = 300;
/** Limit for the city to stay while the road is loading. After that the screen is empty. */
const LEAVING_TIMEOUT_MS = 2000;
/** Delay before preloading resources that are needed soon. */
const PRELOAD_DELAY_MS = 8000;

/**
 * Default position of the chat button: above the city's bar, or beside the close button of full
 * screens, which is centred on wide screens.
 */
const chatAtHome = ({ width, height }: Node) => ({ x: width - 86, y: height - 250 });
const chatAway = ({ width, height }: Node) => ({ x: width / 2 + 187, y: height - 102 });
/** Height of the bottom bar on all screens. */
const BAR = 116;
const CHAT_COMES_MS = 100;
/** Hides the chat while the login screen covers the city. */
const LOGIN = 'login';
/** Longer presses don't count as clicks on the chat button. */
const TAP_MS = 500;

const TRIAL = { x: 12, y: 194 };
/** Position beside the arrow of the street. */
const TRIAL_ABOVE_TASK = { x: 92, y: 72 };

export class MgrDiLan extends MgrCmn<Views['zhujiemianxia']> {
  /** Whether the player is in the city rather than in a fight. */
  HomeMode = true;
  /** The last data passed to `TipWuJing`. */
  BufData: stEndlessfightBuffList | undefined;

  private lastScore = 0;
  private firstScoreAt = Number.NaN;
  /** Time of the last press on the chat button; undefined for simulated clicks. */
  private chatPressedAt: number | undefined;
  private isChatMoved = false;
  private isInGame = false;
  private readonly hidingChat = new Set<unknown>();

  constructor() {
    super(view('zhujiemianxia'));
  }

  get view() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return {
      LoadingStage1Comp: () => StageMgr.GetMe().SetLayShield(),
      OpenCity: () => this.TurnOn(),
      ChangeState: this.stateChanged,
      CityLoading: () => this.hideChat(LOGIN, true),
      '2.47': this.entered,
      UIE_UpdateChatList: this.drawChat,
      UIE_AbiChange: this.powerMoves,
      UIE_MapChanged: this.powerMoves,
      GoResetLogin: this.playerLeaves,
    };
  }
  private stateChanged(state: string) {
    if (state === 'normal') this.hideChat(LOGIN, false);
    else RenderMgr.m_Lowest.mouseEnabled = false;
  }
  private entered() {
    this.isInGame = true;
    this.raiseChat();
    this.showPower();
    mainTimer.once(TAP_DELAY_MS, this, this.takeTaps);
  }

  private takeTaps() {
    RenderMgr.m_Lowest.mouseEnabled = true;
  }

  // ---- the bar ----------------------------------------------------------------------------------

  override InitLay() {
    const view = this.uiView!;
    // Not a panel: only this manager may close it.
    StageMgr.GetMe().SetLayCfg(view, { isIgnore: true, fixUI: true, type: 2 });

    view.btnChat1.isFree = true;
    view.btnChat1.on('press', this, this.pressChat);
    view.btnChat1.on('click', this, this.openChat);
    view.btnChat.on('dragEnd', this, this.chatMoved);

    RedDotBinder.DBind(view.imgTipRelic, RedEm.RedEm_Lord);
    RedDotBinder.DBind(view.imgTipChat1, RedEm.RedEm_Chat, view.labMsgNum1);
    RedDotBinder.DBind(view.imgTipAutoHunting, RedEm.RedEm_CJ3);
    RedDotBinder.DBind(view.imgTipFellow, RedEm.RedEm_Kapai);
    RedDotBinder.DBind(view.imgTipBag, RedEm.RedEm_Beibao);
    RedDotBinder.DBind(view.imgTipVip, RedEm.RedEm_YiTi);
    RedDotBinder.DBind(view.imgAfkTip, RedEm.RedEm_SomeReward);
  }

  override Opened() {
    this.uiView!.ani1.play(0, false);
    this.shine();
    this.drawChat();
    // The bar may be loaded after the login.
    if (this.isInGame) this.raiseChat();
    this.placeChat();
  }

  override Closed() {
    this.placeChat();
  }

  override drawLocks() {
    this.DrawLock();
  }
  DrawLock() {
    if (!this.uiView) return;
    const { btnShop, imgshop, btnVip, imgvip } = this.uiView;
    for (const [button, image, feature] of [
      [btnShop, imgshop, SHOP],
      [btnVip, imgvip, IMPLANTS],
    ] as const) {
      const isOpen = GlobalRef.s_FOpen.FunOK(feature);
      button.getChildByName('lock')!.visible = !isOpen;
      image.alpha = isOpen ? 1 : 0.5;
    }
  }

  tween2Hide() {
    if (!this.uiView) return;
    this.uiView.ani2.play(0, false);
    this.uiView.boxBtn.mouseEnabled = false;
    this.DrawLock();
  }

  protected override taps(): Taps<'zhujiemianxia'> {
    return {
      btnAutoHuting: this.Turn2Combat,
      btnBag: () => this.SwitchOnOffMgr(GlobalRef.s_Bag),
      btnAibo: () => this.SwitchOnOffMgr(GlobalRef.s_CardBagMgr),
      btnShop: () => {
        if (GlobalRef.s_FOpen.LayCanOpen(SHOP)) GameAction.doAction(MALL);
      },
      btnVip: () => GameAction.doAction(IMPLANT_SCREEN),
      btnRelic: () => {
        GlobalRef.s_CardFMgr.TurnOff();
        if (GlobalRef.s_leadertab.isOpen) GlobalRef.s_leadertab.TurnOff();
        else GlobalRef.s_leadertab.TurnOn();
      },
      btnTipEndless: () => GlobalRef.s_WuJingMgr.resume(),
    };
  }

  // ---- into fights and home ---------------------------------------------------------------------

  /** Leaves the city for a fight, by default for the idle hunt. */
  Turn2Combat(fight?: MgrCmn, argument = false) {
    const { s_Guaji, s_FightFieldMgr, s_Combat, s_HDEntry, s_HandleFight } = GlobalRef;
    const target: MgrCmn = fight ?? s_Guaji;
    // An unavailable manager shows a message, and the player stays in the city.
    if (!ifThere(target)) return target.TurnOn();
    if (fight instanceof classOf('FProcMgr')) this.TurnOff();
    if (target.isOpen || (target === s_Guaji && s_FightFieldMgr.isOpen)) return;

    const windows = StageMgr.GetMe();
    windows.setOpeningLay(true);
    this.HomeMode = false;
    windows.CloseFloats();
    s_HDEntry.HideByOrder(this, true);
    const current = s_HandleFight.CurFightLay;
    if (current && current !== target) current.TurnOff();
    if (target !== s_Guaji) s_Guaji.TurnOff();
    s_Combat.Open(argument);
    target.TurnOn();
    windows.setOpeningLay(false);
    // Keep the city visible until the fight's view is ready, and on the road its controls and the
    // ground, too.
    const isRoadReady = () => s_Combat.isOpen && !!s_Guaji.uiView!.imgGround.source;
    const isReady = () => target.isOpen && (target !== s_Guaji || isRoadReady());
    const { isCovered } = RenderMgr.MgrShows.getGameStage();
    // The splash screen must not freeze for long.
    if (!isReady()) stage.stayUntil(isReady, isCovered ? undefined : LEAVING_TIMEOUT_MS);
  }

  /** Returns to the city. `closeAll` closes all panels except `keep`. */
  Change2Home(closeAll = false, keep?: MgrCmn, show = true) {
    this.HomeMode = true;
    if (closeAll) {
      StageMgr.GetMe().CloseFloats(keep);
      GlobalRef.s_LevUpMgr.TurnOff();
    }
    GlobalRef.s_HDEntry.HideByOrder(this, false, show);
    this.endFights();
    if (!this.uiView) return;
    this.uiView.boxBtn.mouseEnabled = true;
    this.uiView.ani3.play(0, false);
    this.uiView.boxeff.destroyChildren();
    EffUtils.playSkEffect(this.uiView.boxeff, LIGHT, 'texiao4').once('stopped', this, this.shine);
  }

  /** Toggles a panel of the bar. */
  SwitchOnOffMgr(panel: MgrCmn) {
    if (panel.isOpen) {
      panel.TurnOff();
      GlobalRef.s_HDEntry.HideByOrder(this, false, true);
    } else {
      panel.TurnOn();
      this.endFights();
    }
  }

  private endFights() {
    GlobalRef.s_Guaji.TurnOff();
    GlobalRef.s_HandleFight.CurFightLay?.TurnOff();
    GlobalRef.s_Combat.TurnOff();
  }

  private shine() {
    const { boxeff } = this.uiView!;
    if (!boxeff.children.length) EffUtils.playSkEffect(boxeff, LIGHT, 'texiao1', true);
  }

  // ---- combat power -----------------------------------------------------------------------------

  /** Delayed, because the cause of the rise may still be on display. */
  private powerMoves() {
    if (!mainTimer.has(this, this.showPower)) mainTimer.once(POWER_DELAY_MS, this, this.showPower);
  }
  /**
   * Shows the change of power, except for the initial updates at login. Rises during fights and
   * celebrations are shown afterwards.
   */
  private showPower() {
    if (!this.uiView || CurrentMap.me.mapActID) return;
    if (StageMgr.GetMe().showsMoment) return this.powerMoves();
    const score = GlobalData.Ability.FightScore;
    const { now } = mainTimer;
    if (Number.isNaN(this.firstScoreAt)) {
      this.firstScoreAt = now;
      mainTimer.once(PRELOAD_DELAY_MS, this, this.expectRise);
    }
    const isRise = this.lastScore > 0 && score > this.lastScore;
    const isHeroShown = ifThere(classOf('MgrHeroLay'))?.getMe().isOpen;
    if (isRise && !isHeroShown && now - this.firstScoreAt > COUNTING_MS) {
      TipsCPChange.getMe().showCPChange(this.lastScore, score);
    }
    this.lastScore = score;
  }
  /** Resets the power, so that the next account's isn't shown as a rise. */
  private playerLeaves() {
    this.lastScore = 0;
    this.firstScoreAt = Number.NaN;
  }
  private expectRise() {
    TipsCPChange.getMe().fetchDigits();
  }

  // ---- chat -------------------------------------------------------------------------------------

  /** The bar has room for the latest message. */
  private drawChat() {
    this.uiView?.chatListBox.updateChatList(0, 1);
  }

  /** The chat button is above all panels. Hides it while any owner asks for that. */
  hideChat(owner: unknown, isHidden: boolean) {
    if (isHidden) this.hidingChat.add(owner);
    else this.hidingChat.delete(owner);
    const button = this.uiView?.btnChat;
    const isShown = !this.hidingChat.size;
    if (!button || button.visible === isShown) return;
    button.visible = isShown;
    if (!isShown) return;
    // Fade in together with the panel's closing animation.
    button.alpha = 0;
    Tween.to(button, { alpha: 1 }, CHAT_COMES_MS);
  }

  /** Moves the chat button above all panels. */
  private raiseChat() {
    const button = this.uiView?.btnChat;
    if (!button || button.parent === RenderMgr.m_TpLay) return;
    button.visible = !this.hidingChat.size;
    RenderMgr.m_TpLay.addChild(button);
    RenderMgr.m_TpLay.on('resize', this, this.placeChat);
    this.placeChat();
  }

  private placeChat() {
    const button = this.uiView?.btnChat;
    const { m_TpLay: top } = RenderMgr;
    if (button?.parent !== top || this.isChatMoved) return;
    const { x, y } = this.isOpen ? chatAtHome(top) : chatAway(top);
    button.pos(x, y);
  }

  private chatMoved() {
    this.isChatMoved = true;
  }

  /**
   * The chat button can be dragged, except onto the bar, where all screens have their close
   * buttons.
   */
  private pressChat(input: PointerInput) {
    const { btnChat } = this.uiView!;
    const { width, height } = RenderMgr.m_TpLay;
    this.chatPressedAt = mainTimer.now;
    const area = {
      x: 0,
      y: 0,
      width: width - btnChat.width,
      height: height - btnChat.height - BAR,
    };
    input.drag(btnChat, { area });
  }

  private openChat() {
    const { now } = mainTimer;
    const held = now - (this.chatPressedAt ?? now);
    this.chatPressedAt = undefined;
    if (held < TAP_MS) GlobalRef.s_ChatMgr.SwitchOnOff();
  }

  // ---- the endless trial ------------------------------------------------------------------------

  /** Shows a button with the buffs of the endless trial. */
  TipWuJing(show: boolean, data: stEndlessfightBuffList) {
    const button = this.uiView?.btnTipEndless;
    if (!button) return;
    this.BufData = data;
    button.visible = show;
    this.placeTrial();
    if (show) classOf('LayChooseBuf').getMe().AutoSel(data);
  }
  /** Makes room for the task tracker. */
  placeTrial() {
    const { x, y } = GlobalRef.s_MainTask.isOpen ? TRIAL_ABOVE_TASK : TRIAL;
    this.uiView?.btnTipEndless.pos(x, y);
  }
}
