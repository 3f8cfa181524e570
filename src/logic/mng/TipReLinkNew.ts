/** The prompt for lost connections, which stays open until the connection is restored. */

import { handler, http, type Node, TextInput } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { aboveAll } from '#render/LayCfg';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { LHelp } from '#utils/LHelp';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { RenderMgr } from '../cmn/RenderMgr';
import { Reconnect } from '../net/Reconnect';
import { PlatformInterface } from '../plat/PlatformInterface';
import { purchase } from '../plat/purchase';
import { PanelDCTip } from './PanelDCTip';

export class TipReLinkNew extends MgrCmn<Views['diaoxian2']> {
  private readonly tries = new Reconnect(this);
  /** Pages stayed open while the connection was lost, and must be refreshed. */
  private comesBack = false;
  /** The server responds to HTTP requests. */
  private isServerThere = false;

  constructor() {
    super(view('diaoxian2'), false);
  }

  protected override takes(): Takes {
    return { '2.47': this.dataReceived, '1.2': this.loggedIn };
  }

  private dataReceived() {
    this.loggedIn();
    if (this.comesBack) StageMgr.GetMe().resendRequests();
    this.comesBack = false;
  }
  /** The server has accepted the login again. */
  private loggedIn() {
    if (this.isOpen) PlatformInterface.getMe().checkUpdateVer();
    this.isServerThere = false;
    this.tries.done();
    this.TurnOff();
  }

  // ---- reconnecting -----------------------------------------------------------------------------

  get reconnectCount(): number {
    return this.tries.reconnectCount;
  }

  /** The connection was lost, or an attempt has failed. */
  DoReLink() {
    this.tries.DoReLink();
  }
  chkRelink() {
    this.tries.chkRelink();
  }

  get isConnected(): boolean {
    return RenderMgr.net.m_Socket.IsConnected;
  }
  get isLogining(): boolean {
    return !!RenderMgr.HandlerLogon?.isLogining?.();
  }
  get isOver(): boolean {
    return PanelDCTip.getMe().isOver;
  }
  /** Closes the prompt if another message explains why the connection can't be restored. */
  giveUp() {
    this.tries.done();
    this.TurnOff();
  }

  /**
   * Closes all windows and questions, as their contents may be outdated, except those with a
   * player's text. The one that asks for a payment keeps its order: if that was paid already, only
   * the same order isn't charged again.
   */
  openPrompt() {
    const isKept = (panel?: MgrCmn) =>
      !!panel && (panel === purchase.asker || holdsText(panel.uiView!));
    StageMgr.GetMe().closeWindows(isKept);
    StageMgr.GetMe().closeQuestions();
    this.TurnOn();
  }
  reconnect() {
    LoginDefine.s_NewPlayer = false;
    this.comesBack = true;
    this.RpcTo('Spe_ReConn');
  }
  /**
   * Reloading would end a session that the player may have started on another device meanwhile. So
   * it first reconnects as soon as the server is available, and reloads only if that fails.
   */
  reloadGame() {
    const { location } = globalThis;
    if (!location || this.isServerThere) return PlatformInterface.getMe().ReloadGame(false);
    http.get(location.href, {
      done: handler(this, this.serverFound),
      failed: handler(this, this.DoReLink),
    });
  }
  private serverFound() {
    this.isServerThere = true;
    this.reconnect();
  }

  // ---- display ----------------------------------------------------------------------------------

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { ...aboveAll(), strict4Close: true });
  }

  override Opened() {
    const { labDCTime, imgBg, ani1 } = this.uiView!;
    labDCTime.text = TimerOfSvr.FmtDateMs(LHelp.s_TFmt2, Date.now());
    imgBg.visible = true;
    ani1.play();
  }

  override Closed() {
    this.uiView!.ani1.stop();
  }
}

const holdsText = (node: Node): boolean =>
  node instanceof TextInput ? !node.isEmpty : node.children.some(holdsText);
