/**
 * The leader that keeps the connection: it connects when the login asks for it, sends requests, raises a notice for
 * every message that comes in, and another one when the connection is lost.
 */

import { callSafely, create, reportError } from '#engine';
import { CSMsg } from '#enmu/cmn/CSMsg';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { BootStartorDefine } from '#enmu/startor';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice, BodyOf, RequestCode } from '#frame/Notice';
import type { stUserReLoginRet } from '#netData';
import { type Frame, HEARTBEAT, makeFrame } from './frames';
import { Heartbeat } from './Heartbeat';
import { MsgDecoder } from './MsgDecoder';
import { MsgEncoder } from './MsgEncoder';
import { type AnswerHandler, PendingRequests } from './PendingRequests';
import { ReplayedAnswers } from './ReplayedAnswers';
import { SocketBytes } from './socket/SocketBytes';

export class NetConnectHandler extends CmnModuleLeader {
  readonly m_Socket = create(SocketBytes);

  /** True while messages are handed out; what comes meanwhile follows them. */
  private m_IsLockedSend = false;
  /** Whether the game server has let the player in. */
  isLetIn = false;
  /** How often the line was lost: what was asked for before is never answered. */
  losses = 0;
  /** Requests for the game server from the time before that. */
  private held: Uint8Array[] = [];
  readonly pending = new PendingRequests(this);
  private readonly replayed = new ReplayedAnswers();
  private readonly heartbeat = new Heartbeat({
    isLate: (ms) => this.pending.isLate(ms),
    askForSign: () => this.askForSign(),
    giveUp: () => this.m_Socket.close(),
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
   * Sends a request, unless just this one is under way. Nothing but the login itself goes out before the game server has let
   * the player in. The asker hears the answer after all who keep what it tells.
   */
  checkSendSes2Srv<Code extends RequestCode>(
    code: Code,
    body?: BodyOf<Code>,
    onAnswer?: AnswerHandler,
  ) {
    const isLogin = code.startsWith('1.');
    const bytes = MsgEncoder.getIns().GetEncodeData(code, body);
    if (!bytes) return;
    // What is asked while messages are handed out is no tap.
    if (!isLogin && !this.pending.begin(code, body, onAnswer, this.m_IsLockedSend)) return;
    const frame = makeFrame(code, bytes);
    if (this.isLetIn || isLogin) this.Write2Socket(frame);
    else this.held.push(frame);
  }

  Write2Socket(frame: Uint8Array) {
    this.m_Socket.Write(frame);
  }

  private connect({ ip, port, btNeedPreLogin }: LocalEvents['Spe_TryToGetCon']) {
    this.leave();
    this.m_Socket.connect(ip, port);
    if (btNeedPreLogin) {
      this.checkSendSes2Srv(CSMsg.CSMsg_Login_Step1, { fclientver: BootStartorDefine.s_CVer });
    }
  }

  private leave() {
    if (this.isLetIn) this.losses++;
    this.isLetIn = false;
    this.replayed.take();
    this.heartbeat.stop();
  }

  /** What he has asked for isn't the next one's. */
  private playerLeaves() {
    this.leave();
    this.pending.forget();
    this.held = [];
  }

  private SocketUpdateHandler() {
    this.heartbeat.heard();
    if (this.m_IsLockedSend) return;
    this.m_IsLockedSend = true;
    try {
      this.SendMsg();
    } catch (error) {
      // What comes in makes no sense any more; only a new connection helps.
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
      this.heartbeat.signHeard();
      if (this.isLetIn) this.pending.signHeard();
      else this.replayed.endAnswer();
      return;
    }
    if (code === CSMsg.CSMsg_Ping) {
      this.SvrTest();
      return;
    }
    const message = MsgDecoder.getIns().Decode(code, body);
    if (!this.isLetIn && !code.startsWith('1.')) {
      this.replayed.add(code, message);
      return;
    }
    const isAnswer = code === CSMsg.CSMsg_Login_ConToGameStep1Ret;
    if (isAnswer && (message as stUserReLoginRet).nErrorCode === 0) this.letIn();
    this.pass(code, message);
  }
  private pass(code: string, message: object) {
    const askers = this.pending.heard(code, message);
    this.send(code, message);
    for (const onAnswer of askers) onAnswer.run(message);
  }

  private letIn() {
    const replayed = this.pending.resume(this.replayed.take());
    this.isLetIn = true;
    // Before whatever the answers lead to: requests go out in the order in which they are under way.
    for (const frame of this.held) this.Write2Socket(frame);
    this.held = [];
    for (const { code, message } of replayed) this.pass(code, message);
  }

  /** The server wants to know whether we are still there. */
  private SvrTest() {
    this.Write2Socket(makeFrame(CSMsg.CSMsg_Pong));
  }

  private askForSign() {
    this.Write2Socket(makeFrame(HEARTBEAT));
    if (this.isLetIn) this.pending.signAsked();
  }

  private SocketCloseHandler() {
    this.leave();
    this.send(CSMsg.L_ShowOffLine);
  }
}
