/** The bar at the bottom of the city. It also leads the player from the city into fights, and home again. */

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

/** The burst, and then the light, behind the button to the fights. */
const LIGHT = '11075';

/** After the player's state is complete, the city takes taps again in so many ms. */
const CALM_MS = 700;
/** When he comes in, his combat power is counted together for so long. */
const COUNTING_MS = 2000;
/** A rise is told so long after what brought it. */
const GLANCE_MS = 300;
/** The city comes first; what will be wanted soon is fetched later. */
const SOON_MS = 8000;

/**
 * Where the chat's button stands until the player moves it: at the edge above the city's bar, and beside the close button
 * of the screens that cover the city, whose bars stay in the middle of a wide screen.
 */
const chatAtHome = ({ width, height }: Node) => ({ x: width - 86, y: height - 250 });
const chatAway = ({ width, height }: Node) => ({ x: width / 2 + 187, y: height - 102 });
/** Height of the bar at the bottom of all screens. */
const BAR = 116;
const CHAT_COMES_MS = 100;
/** Hides the chat as long as the login screen lies over the city. */
const LOGIN = 'login';
/** A longer press on the chat's button is none to open it. */
const TAP_MS = 500;

const TRIAL = { x: 12, y: 194 };
/** Beside the arrow that leads along the street. */
const TRIAL_ABOVE_TASK = { x: 92, y: 72 };

export class MgrDiLan extends MgrCmn<Views['zhujiemianxia']> {
  /** Whether the city is where the player is, and not a fight. */
  HomeMode = true;
  /** What `TipWuJing` was told last. */
  BufData: stEndlessfightBuffList | undefined;

  private lastScore = 0;
  private firstScoreAt = Number.NaN;
  /** When the chat's button was pressed; clicks by code come without a press. */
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
      LoadingStage1Comp: this.begin,
      ChangeState: this.stateChanged,
      CityLoading: () => this.hideChat(LOGIN, true),
      '2.47': this.entered,
      UIE_UpdateChatList: this.drawChat,
      UIE_AbiChange: this.powerMoves,
      UIE_MapChanged: this.powerMoves,
      GoResetLogin: this.playerLeaves,
    };
  }
  private begin() {
    StageMgr.GetMe().SetLayShield();
    this.TurnOn();
  }
  private stateChanged(state: string) {
    if (state === 'normal') this.hideChat(LOGIN, false);
    else RenderMgr.m_Lowest.mouseEnabled = false;
  }
  private entered() {
    this.isInGame = true;
    this.raiseChat();
    this.showPower();
    mainTimer.once(CALM_MS, this, this.takeTaps);
  }

  private takeTaps() {
    RenderMgr.m_Lowest.mouseEnabled = true;
  }

  // ---- the bar -------------------------------------------------------------------------------------

  override InitLay() {
    const view = this.uiView!;
    // No panel: nothing but its own manager closes it.
    StageMgr.GetMe().SetLayCfg(view, { isIgnore: true, fixUI: true, type: 2 });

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
    // The bar may come later than the player.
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

  // ---- into fights and home ------------------------------------------------------------------------

  /** Leaves the city for a fight, or for the idle hunt when none is given. */
  Turn2Combat(fight?: MgrCmn, argument = false) {
    const { s_Guaji, s_FightFieldMgr, s_Combat, s_HDEntry, s_HandleFight } = GlobalRef;
    const target: MgrCmn = fight ?? s_Guaji;
    // One that isn't there yet says so; the player stays where he is.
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
    // The city stays to be seen until there is something in its place.
    if (!target.isOpen) stage.stayUntil(() => target.isOpen);
  }

  /** Back to the city; with `closeAll`, nothing stays open but the panel to be kept. */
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

  /** Opens one of the bar's panels, or closes it. */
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

  // ---- combat power --------------------------------------------------------------------------------

  /** What has made him stronger may yet be celebrated. */
  private powerMoves() {
    if (!mainTimer.has(this, this.showPower)) mainTimer.once(GLANCE_MS, this, this.showPower);
  }
  /** What comes together at the login is no rise; what a fight, a new level or a prize brings is told when these have been seen. */
  private showPower() {
    if (!this.uiView || CurrentMap.me.mapActID) return;
    if (StageMgr.GetMe().moment) return this.powerMoves();
    const score = GlobalData.Ability.FightScore;
    const { now } = mainTimer;
    if (Number.isNaN(this.firstScoreAt)) {
      this.firstScoreAt = now;
      mainTimer.once(SOON_MS, this, this.expectRise);
    }
    const isRise = this.lastScore > 0 && score > this.lastScore;
    const isHeroShown = ifThere(classOf('MgrHeroLay'))?.getMe().isOpen;
    if (isRise && !isHeroShown && now - this.firstScoreAt > COUNTING_MS) {
      TipsCPChange.getMe().showCPChange(this.lastScore, score);
    }
    this.lastScore = score;
  }
  /** The next player's power is no rise over this one's. */
  private playerLeaves() {
    this.lastScore = 0;
    this.firstScoreAt = Number.NaN;
  }
  private expectRise() {
    TipsCPChange.getMe().fetchDigits();
  }

  // ---- chat ----------------------------------------------------------------------------------------

  /** There is room for the newest line, above the bar. */
  private drawChat() {
    this.uiView?.chatListBox.updateChatList(0, 1);
  }

  /** The chat's button lies above all panels: whoever would have it over something of his own hides it for so long. */
  hideChat(owner: unknown, isHidden: boolean) {
    if (isHidden) this.hidingChat.add(owner);
    else this.hidingChat.delete(owner);
    const button = this.uiView?.btnChat;
    const isShown = !this.hidingChat.size;
    if (!button || button.visible === isShown) return;
    button.visible = isShown;
    if (!isShown) return;
    // The chat's button comes while the dark sheet goes.
    button.alpha = 0;
    Tween.to(button, { alpha: 1 }, CHAT_COMES_MS);
  }

  /** From now on its button lies above all panels. */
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

  /** The chat's button can be pulled out of the way, but not onto the bar, where every screen has its way out. */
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

  // ---- the endless trial ---------------------------------------------------------------------------

  /** Keeps the strengthenings of an endless trial at hand. */
  TipWuJing(show: boolean, data: stEndlessfightBuffList) {
    const button = this.uiView?.btnTipEndless;
    if (!button) return;
    this.BufData = data;
    button.visible = show;
    this.placeTrial();
    if (show) classOf('LayChooseBuf').getMe().AutoSel(data);
  }
  /** Where the task stands it makes room. */
  placeTrial() {
    const { x, y } = GlobalRef.s_MainTask.isOpen ? TRIAL_ABOVE_TASK : TRIAL;
    this.uiView?.btnTipEndless.pos(x, y);
  }
}
