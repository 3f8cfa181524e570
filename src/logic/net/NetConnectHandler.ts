/**
 * Manages the connection to the server: connects for the login, sends requests, publishes a notice
 * for each incoming message, and another one when the connection is lost.
 */

import { callSafely, create, reportError } from '#engine';
import { CSMsg } from '#enmu/cmn/CSMsg';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { BootStartorDefine } from '#enmu/startor';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice, BodyOf, RequestCode } from '#frame/Notice';
import type { stUserReLoginRet } from '#netData';
import { purchase } from '../plat/purchase';
import { type Frame, HEARTBEAT, makeFrame, numberOfAnswer } from './frames';
import { Heartbeat } from './Heartbeat';
import { MsgDecoder } from './MsgDecoder';
import { MsgEncoder } from './MsgEncoder';
import { type AnswerHandler, PendingRequests } from './PendingRequests';
import { ReplayedAnswers } from './ReplayedAnswers';
import { SocketBytes } from './socket/SocketBytes';

export class NetConnectHandler extends CmnModuleLeader {
  readonly m_Socket = create(SocketBytes);

  /** True while messages are being delivered; new ones are queued. */
  private m_IsLockedSend = false;
  /** Whether the game server has accepted the login. */
  isLoggedIn = false;
  /** Number of lost connections. Requests sent before a loss are never answered. */
  losses = 0;
  /** Requests queued until the login is complete. */
  private queued: Uint8Array[] = [];
  readonly pending = new PendingRequests(this);
  private readonly replayed = new ReplayedAnswers();
  private readonly heartbeat = new Heartbeat({
    isLate: (since, ms) => this.pending.isLate(since, ms),
    ping: () => this.Write2Socket(makeFrame(HEARTBEAT)),
    close: () => this.m_Socket.close(),
  });

  override InitLeader() {
    this.m_Socket.on('connect', this.heartbeat, this.heartbeat.start);
    this.m_Socket.on('update', this, this.SocketUpdateHandler);
    this.m_Socket.on('close', this, this.SocketCloseHandler);
  }

  override GetLNoticeList() {
    return [CSMsg.Spe_Send2Svr, 'Spe_TryToGetCon', 'GoResetLogin', 'PlayerGone'];
  }

  override Exec(notice: AnyNotice) {
    if (notice.name === CSMsg.Spe_Send2Svr) {
      this.checkSendSes2Srv(notice.type as RequestCode, notice.body);
    }
    if (notice.name === 'Spe_TryToGetCon') this.connect(notice.body);
    if (notice.name === 'GoResetLogin') this.send('PlayerGone');
    if (notice.name === 'PlayerGone') this.playerLeaves();
  }

  /**
   * Sends a request unless an identical one is pending. Until the login is complete, all requests
   * except those of the login are queued. `onAnswer` is called after all other listeners.
   */
  checkSendSes2Srv<Code extends RequestCode>(
    code: Code,
    body?: BodyOf<Code>,
    onAnswer?: AnswerHandler,
  ) {
    const isLogin = code.startsWith('1.');
    const bytes = MsgEncoder.getIns().GetEncodeData(code, body);
    if (!bytes) return;
    // Requests made while messages are being delivered aren't double taps.
    if (!isLogin && !this.pending.begin(code, body, onAnswer, this.m_IsLockedSend)) return;
    const frame = makeFrame(code, bytes);
    if (this.isLoggedIn || isLogin) this.Write2Socket(frame);
    else this.queued.push(frame);
  }

  Write2Socket(frame: Uint8Array) {
    this.m_Socket.Write(frame);
  }

  private connect({ ip, port, btNeedPreLogin }: LocalEvents['Spe_TryToGetCon']) {
    this.disconnected();
    this.m_Socket.connect(ip, port);
    if (btNeedPreLogin) {
      this.checkSendSes2Srv(CSMsg.CSMsg_Login_Step1, { fclientver: BootStartorDefine.s_CVer });
    }
  }

  private disconnected() {
    if (this.isLoggedIn) this.losses++;
    this.isLoggedIn = false;
    this.replayed.clear();
    this.heartbeat.stop();
  }

  /** Requests of one player must not be answered to the next one. */
  private playerLeaves() {
    this.disconnected();
    this.pending.clear();
    this.queued = [];
    purchase.pending = undefined;
  }

  private SocketUpdateHandler() {
    this.heartbeat.dataReceived();
    if (this.m_IsLockedSend) return;
    this.m_IsLockedSend = true;
    try {
      this.SendMsg();
    } catch (error) {
      // The data is malformed from here on, so only a new connection helps.
      reportError(error, 'SocketUpdateHandler');
      this.m_Socket.close();
    } finally {
      this.m_IsLockedSend = false;
    }
  }

  private SendMsg() {
    for (let frame = this.m_Socket.next(); frame; frame = this.m_Socket.next()) {
      callSafely(this, this.take, [frame]);
    }
  }

  private take({ code, body }: Frame) {
    if (code === HEARTBEAT) {
      this.heartbeatReceived(body);
      return;
    }
    if (code === CSMsg.CSMsg_Ping) {
      this.SvrTest();
      return;
    }
    const message = MsgDecoder.getIns().Decode(code, body);
    const isOfLogin = code.startsWith('1.') || code === CSMsg.CSMSG_KillOffline;
    if (!this.isLoggedIn && !isOfLogin) {
      this.replayed.add(code, message);
      return;
    }
    const isAnswer = code === CSMsg.CSMsg_Login_ConToGameStep1Ret;
    if (isAnswer && (message as stUserReLoginRet).nErrorCode === 0) this.loggedIn();
    this.pass(code, message);
  }

  /** Either the end of an answer or the reply to a ping, which may have any body. */
  private heartbeatReceived(body: Uint8Array) {
    const answer = numberOfAnswer(body);
    if (answer) {
      this.replayed.endAnswer(answer);
      if (this.isLoggedIn) this.replayed.take();
      return;
    }
    this.heartbeat.pongReceived();
    if (!this.isLoggedIn) this.replayed.endAnswer();
  }

  private pass(code: string, message: object) {
    const request = this.pending.answered(code, message);
    this.send(code, message);
    if (!request) return;
    for (const onAnswer of request.callbacks.values()) onAnswer.run(message);
    this.send('UIE_Answered', request.code);
  }

  private loggedIn() {
    const replayed = this.pending.resume(this.replayed.take());
    this.isLoggedIn = true;
    // Queued requests go first, in the order in which they are registered as pending; callbacks may
    // send more.
    for (const frame of this.queued) this.Write2Socket(frame);
    this.queued = [];
    this.heartbeat.sendPing();
    for (const { code, message } of replayed) this.pass(code, message);
  }

  /** Answers the server's ping. */
  private SvrTest() {
    this.Write2Socket(makeFrame(CSMsg.CSMsg_Pong));
  }

  private SocketCloseHandler() {
    this.disconnected();
    this.send(CSMsg.L_ShowOffLine);
  }
}
