/** Tells the player that the connection is lost, and stays until it is back. */

import { handler, http } from '#engine';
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
import { PanelDCTip } from './PanelDCTip';

export class TipReLinkNew extends MgrCmn<Views['diaoxian2']> {
  private readonly tries = new Reconnect(this);
  /** Pages have stayed open since the line was lost. */
  private comesBack = false;
  /** It answers, though not on the line. */
  private isServerThere = false;

  constructor() {
    super(view('diaoxian2'), false);
  }

  protected override takes(): Takes {
    return { '2.47': this.allTold, '1.2': this.letIn };
  }

  private allTold() {
    this.letIn();
    if (this.comesBack) StageMgr.GetMe().askAgain();
    this.comesBack = false;
  }
  /** The server has let the player in again. */
  private letIn() {
    if (this.isOpen) PlatformInterface.getMe().checkUpdateVer();
    this.isServerThere = false;
    this.tries.done();
    this.TurnOff();
  }

  // ---- the way back --------------------------------------------------------------------------------

  get reconnectCount(): number {
    return this.tries.reconnectCount;
  }

  /** The connection was lost, or a try has failed. */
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
  /** Who came back to a page that slept may be told first that the line is lost, and then why it stays so. */
  giveUp() {
    this.tries.done();
    this.TurnOff();
  }

  /** Windows would go on offering what was done before the line was lost, or what is gone. */
  openPrompt() {
    StageMgr.GetMe().closeWindows();
    this.TurnOn();
  }
  reconnect() {
    LoginDefine.s_NewPlayer = false;
    this.comesBack = true;
    this.RpcTo('Spe_ReConn');
  }
  /**
   * A new page would throw out another one on which he may play by now. So this one first comes back to a server that can be
   * had again, and is loaded anew only when that doesn't help.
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

  // ---- what is shown -------------------------------------------------------------------------------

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
