/**
 * The leader of the login: logs in on the platform, selects a server, authenticates with the login
 * server, selects or creates a character, and enters the game server. Every error ends in a message
 * from which the player can continue.
 */

import { classOf, ifThere } from '#classes';
import { create, handler, hasUnread, http, loader, mainTimer, type Node, storage } from '#engine';
import { BootStartorDefine, EventLogon } from '#enmu/startor';
import { getSrvName, LoginDefine, type ServerEntry } from '#enmu/startor/LoginDefine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice, BodyOf, RequestCode, Takes } from '#frame/Notice';
import { NoticeDispatcher } from '#frame/NoticeDispatcher';
import type {
  stBlockingPlayer,
  stCreatePlayerCmdRet,
  stPhoneLogin,
  stSelectPlayerInfo,
  stUpdateUserList,
  stUserLoginRet,
  stUserReLoginGameSvr,
  stUserReLoginRet,
  stUserSelPlayerRet,
  stUserUpdateToken,
} from '#netData';
import { chinaDate } from '#utils/chinaDate';
import { gameArgs } from '#utils/gameArgs';
import { LT } from '#utils/StrUtils';
import { DrawHandler } from '../cmn/DrawHandler';
import { note } from '../cmn/note';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { LoaderTaskFactory } from '../loader/LoaderTaskFactory';
import { PlatformInterface } from '../plat/PlatformInterface';
import { isClosed } from '../render/runtime/SrvItem';
import type { DisplayHandler } from './DisplayHandler';
import { CreateRoleErr2Str, GetLoginErr2Str } from './refusals';
import { type ServerList, ViewLogonToken } from './ViewLogonToken';

declare module '#engine' {
  interface NodeEvents {
    getRandomName: [request: NameRequest];
    createRole: [role: NewRole];
  }
}

/** The answer is stored in the object itself. */
export interface NameRequest {
  sex: number;
  self: boolean;
  szName?: string;
}

export interface NewRole {
  sex: number;
  roleName: string;
}

/** A game server as named by the login server, or one of another zone. */
interface GameServer {
  ip: number;
  port: number;
  bCSAffair?: boolean;
  szCSHost?: string;
  dwCSPort?: number;
}

/** Requests all types of servers. */
const ALL = 0;
/** Timeout for answers of the server, in ms. */
const ANSWER_TIMEOUT_MS = 15_000;
/** Time to read an error message before the game restarts automatically. */
const READING_MS = 5000;
/** Interval and maximum duration of checks whether the city has been loaded, in ms. */
const CHECK_INTERVAL_MS = 100;
/** Number of idle checks in a row, as loaded files often request others. */
const MIN_IDLE_CHECKS = 5;
const MAX_COVERED_MS = 20_000;
/** Delay before deferred managers are loaded, so that the city can be drawn first, in ms. */
const REST_MS = 100;
/** Error code of the login: the account has no character on this server yet. */
const NO_ROLE_YET = 100;
/** Error code of new characters: the account already has one. */
const HAS_ROLE = 225;
const PERMANENT = 1;
const NO_ROLE = 1;
const KICKED = 2;

export class LogonMsgHandler extends CmnModuleLeader {
  /** The login screen, if the player has to select a server. */
  private m_LoginToken: ViewLogonToken | undefined;
  /** Data for the login server about an account of the platform. */
  private m_TokenObj: Partial<stPhoneLogin> | undefined;
  /** Credentials for the game server, also used to reconnect. */
  private readonly m_MainRole = { avatarLogon: {} as Partial<stUserReLoginGameSvr> };
  private m_RoleObj: stUserSelPlayerRet | undefined;
  /** The account's characters on the selected server, once received. */
  private roles: readonly stSelectPlayerInfo[] | undefined;
  /** The login server has issued credentials for the game server. */
  private hasToken = false;
  /** The game server is asked to accept the credentials of the lost connection. */
  private isResuming = false;
  /** The player was told why they can't play; the game can only be restarted. */
  private isOver = false;
  /** The loading view covers the city until it is ready. */
  private isCovered = false;
  /** Number of idle checks in a row. */
  private idleChecks = 0;

  private readonly dispatcher = new NoticeDispatcher(this, this.takes());

  override GetLNoticeList() {
    return this.dispatcher.names;
  }
  override Exec(notice: AnyNotice) {
    this.dispatcher.take(notice);
  }

  private takes(): Takes {
    return {
      LoadingStage1Comp: this.logInAtChannel,
      Spe_CanDoLogin: this.logInAtChannel,
      // Logs in again once everything has been reloaded.
      RestartGame: this.reset,
      GoResetLogin: this.beginAgain,
      Intern_Login: this.InternLogin,
      ChannelChk: (info) => this.m_LoginToken?.channelChk(info),
      '1.2': this.LoginStep1Back,
      '1.3': this.takeRoles,
      '1.8': this.HandleTokenMsg,
      '1.10': this.NewPlayerCmdHandle,
      '1.13': this.takeNewRole,
      '1.7': this.OnSelMainRole,
      '1.5': this.HandleRelogin,
      '1.15': this.OnMainRoleForbid,
      '2.47': this.dataReceived,
      '2.188': () => this.endGame(KICKED),
      SpeSOffLine: this.ProcOffLine,
      Spe_ReConn: this.reconnect,
    };
  }

  /** Subscribes to the login screen, or to the panel for new characters. */
  AddEventHandler(view: Node) {
    if (view instanceof ViewLogonToken) {
      view.on(EventLogon.login_click, this, this.ClickLogin);
    } else {
      view.on(EventLogon.getRandomName, this, this.GenRandName);
      view.on(EventLogon.createRole, this, this.CreateMainRole);
    }
  }

  /** Whether the login itself reports lost connections to the player. */
  isLogining(): boolean {
    return this.isOver || !!this.m_LoginToken?.displayed;
  }

  /** Resets the login. */
  private reset() {
    this.isOver = false;
    this.m_TokenObj = undefined;
    this.m_RoleObj = undefined;
    this.leaveLoginScreen();
    // Otherwise the next player would create a character for this one.
    ifThere(classOf('LayCreatePlayer'))?.getMe().TurnOff();
  }

  private beginAgain() {
    this.reset();
    this.logInAtChannel();
  }

  // ---- the channel and the list of servers ------------------------------------------------------

  private logInAtChannel() {
    if (this.m_TokenObj) return;
    this.tell('正在登录...');
    PlatformInterface.getMe().SdkLogin(undefined, handler(this, this.loggedIn));
  }

  /**
   * Some platforms provide a text that the login server can verify. After a double tap this is
   * called twice, and a second login would end the first.
   */
  private loggedIn(checkParam = '') {
    if (this.m_TokenObj) return;
    this.m_TokenObj = {
      checkParam,
      szChannelid: PlatformInterface.getMe().gameId,
      imei: LoginDefine.s_Imei,
      clientip: LoginDefine.s_MyClientIP,
    };
    this.tell('正在获取服务器列表...');
    this.askServers();
  }

  askServers() {
    const listed = handler(this, this.HandleSvrListBack);
    ViewLogonToken.querySrvList(ALL, listed, handler(this, this.RecvSvrListErr));
  }

  HandleSvrListBack(reply: ServerList) {
    ViewLogonToken.loginHis = reply;
    if (this.m_LoginToken) return this.m_LoginToken.refreshSrv();
    const [server] = reply.data;
    if (!server) return this.RecvSvrListErr();
    LoginDefine.chooseServer(server);
    const { s_ClientVerStr, BoostOption_WxTest } = BootStartorDefine;
    const wantsChoice =
      this.framework.IsDebug ||
      s_ClientVerStr === BoostOption_WxTest ||
      !!gameArgs.get('dontAutoNew');
    if (wantsChoice || isClosed(server)) this.LoadLoginJson();
    else this.enterAtOnce(server);
  }

  private enterAtOnce(server: ServerEntry) {
    this.logger.debug(`正式服务器登录id :${server.id}`, this);
    if (gameArgs.get('showAgree')) storage.setItem(ViewLogonToken.agreeID, '1');
    this.SendToken();
    PlatformInterface.getMe().selectServer(server.id, getSrvName(server));
  }

  /** Opens the login screen, on which the player selects a server. */
  private LoadLoginJson() {
    LoaderTaskFactory.me.GetLoader('uiAtlas').run('denglu.json', handler(this, this.openLogin));
  }
  private openLogin() {
    const view = create(ViewLogonToken);
    this.AddEventHandler(view);
    const display = this.context.getLeaderByTotem<DisplayHandler>('display')!;
    display.getGameStage().getPreloader().addChild(view);
    this.m_LoginToken = view;
  }

  ClickLogin(server: ServerEntry) {
    LoginDefine.chooseServer(server);
    this.SendToken();
  }

  /**
   * Logs in without the platform; the login server then provides the address of the game server.
   */
  InternLogin() {
    this.m_TokenObj = undefined;
    if (LoginDefine.srvCfg) this.SendToken();
  }

  // ---- the login server -------------------------------------------------------------------------

  private SendToken() {
    this.roles = undefined;
    this.hasToken = false;
    const { server: ip, loginPort: port } = LoginDefine.srvCfg!;
    this.tell('正在连接服务器...');
    this.send('Spe_TryToGetCon', { ip, port, btNeedPreLogin: true });
    this.startTimeout();
  }

  private LoginStep1Back() {
    this.ask('1.14', {
      ...this.m_TokenObj,
      szAccount: LoginDefine.uidOfOs,
      zoneidphp: LoginDefine.sid,
      szChannelid2: String(LoginDefine.s_qdID),
    });
  }

  private takeRoles({ nErrorCode, loginsvr_id_type, players }: stUserLoginRet) {
    // Unlike others, this answer has an unsigned field. Some codes lack their sign, others don't.
    const code = Math.abs(nErrorCode | 0);
    if (code && code !== NO_ROLE_YET) return this.refuse(GetLoginErr2Str(-code));
    this.roles = players;
    this.m_MainRole.avatarLogon.loginsvr_id_type = loginsvr_id_type;
    if (players.length) this.enterWithRole();
    else this.letCreateRole();
  }

  private HandleTokenMsg({ tokencheck, logintoken }: stUserUpdateToken) {
    Object.assign(this.m_MainRole.avatarLogon, { tokencheck, token: logintoken });
    this.hasToken = true;
    this.postLoggerSrv();
    this.enterWithRole();
  }

  /** Continues with the character played last, once both the list and the token have arrived. */
  private enterWithRole() {
    // Deleted characters stay in the list for some time.
    const [role] = [...(this.roles ?? [])].sort(
      (a, b) => a.btisdel - b.btisdel || b.lastlogintime - a.lastlogintime,
    );
    if (!role || !this.hasToken) return;
    // The connection may have been lost just after the character was created.
    classOf('LayCreatePlayer').getMe().TurnOff();
    this.coverCity();
    DrawHandler.getMe().complete();
    this.MainRoleDoLogin(role);
  }

  private postLoggerSrv() {
    if (this.m_TokenObj) ViewLogonToken.postLoggedSrv();
  }

  /** Removes the login screen and the loading view. */
  private leaveLoginScreen() {
    this.isCovered = false;
    mainTimer.clear(this, this.uncoverCity);
    mainTimer.clear(this, this.leaveLoginScreen);
    this.m_LoginToken?.dispose();
    this.m_LoginToken = undefined;
    this.send('ChangeState', 'normal');
    // New players need the deferred managers only after their first hunt, which is visible now.
    if (this.m_RoleObj) mainTimer.once(REST_MS, DrawHandler.getMe(), DrawHandler.getMe().complete);
  }

  /** Covers the city while it is loading, with a message for players on slow connections. */
  private coverCity() {
    this.m_LoginToken?.dispose();
    this.m_LoginToken = undefined;
    this.isCovered = true;
    this.send('CityLoading');
    this.tell('正在进入仙城...');
  }

  /** All data was received; only the city's pictures may be missing. */
  private dataReceived() {
    mainTimer.clear(this, this.dataTimedOut);
    if (!this.isCovered) return;
    mainTimer.loop(CHECK_INTERVAL_MS, this, this.uncoverCity);
    mainTimer.once(MAX_COVERED_MS, this, this.leaveLoginScreen);
  }
  private uncoverCity() {
    const isCalm = !loader.isBusy && (LoginDefine.s_NewPlayer || DrawHandler.getMe().isComplete);
    this.idleChecks = isCalm ? this.idleChecks + 1 : 0;
    if (this.idleChecks >= MIN_IDLE_CHECKS) this.leaveLoginScreen();
  }

  private MainRoleDoLogin(role: stSelectPlayerInfo | undefined) {
    if (role) this.ask('1.6', { szName: role.szName, onlyId: role.dwUserOnlyId });
  }

  /** Selects the new character, or the one that the server names. */
  private takeNewRole({ players, nCurrSelPlayer }: stUpdateUserList) {
    const isNew = ({ dwUserOnlyId }: stSelectPlayerInfo) =>
      dwUserOnlyId === GlobalData.data.Only64ID;
    this.MainRoleDoLogin(players.find(isNew) ?? players[nCurrSelPlayer] ?? players.at(-1));
  }

  // ---- new characters ---------------------------------------------------------------------------

  /** From here on there is no timeout. */
  private letCreateRole() {
    mainTimer.clear(this, this.timedOut);
    // The server has begun a new world, or an earlier one: the page still shows the lost character.
    if (this.m_RoleObj) return this.reload();
    classOf('LayCreatePlayer').getMe().open(handler(this, this.leaveLoginScreen));
  }

  GenRandName(request: NameRequest) {
    RenderMgr.ResGetter.handleLogicCommand('Spe_GenName', request);
  }

  CreateMainRole({ sex, roleName }: NewRole) {
    this.ask('1.9', { name: roleName, sex });
  }

  private NewPlayerCmdHandle(reply: stCreatePlayerCmdRet) {
    const { errorcode, szPlayerName: name, dwOnlyId, createtime } = reply;
    if (errorcode) return this.refuseRole(reply);
    http.post(`${LoginDefine.getPfApiHost}/SendRoleInfo.php`, {
      imei: LoginDefine.s_Imei,
      ip: LoginDefine.s_MyClientIP,
      serverid: LoginDefine.sid,
      appid: LoginDefine.s_TheAppID,
    });
    this.send('SpeAnalyze', { event: 11, role: name, level: 1 });
    GlobalData.data.Only64ID = dwOnlyId;
    LoginDefine.s_LoginRoleStr = name;
    LoginDefine.s_LoginRoleCT = createtime;
    LoginDefine.s_NewPlayer = true;
    PlatformInterface.getMe().PlatEvt_CreatePlayer(name, dwOnlyId, createtime);
    classOf('LayCreatePlayer').getMe().TurnOff();
    this.coverCity();
  }

  /**
   * Lets the player try another name. If they have created a character in another window, the login
   * then continues with that one.
   */
  private refuseRole({ errorcode, szPlayerName }: stCreatePlayerCmdRet) {
    mainTimer.clear(this, this.timedOut);
    allowTaps();
    const next = errorcode === HAS_ROLE ? handler(this, this.SendToken) : undefined;
    note(CreateRoleErr2Str(errorcode), next);
    this.send('SpeAnalyze', { event: 20, role: szPlayerName, level: errorcode });
  }

  // ---- the game server --------------------------------------------------------------------------

  private OnSelMainRole(reply: stUserSelPlayerRet) {
    const { nErrorCode, szName, gamesvr_id_type, dwUserOnlyId } = reply;
    if (nErrorCode) return this.endGame(NO_ROLE);
    Object.assign(this.m_MainRole.avatarLogon, {
      szPlayerName: szName,
      gamesvr_id_type,
      btReloginType: 0,
      dwUserOnlyId,
      szAccount: LoginDefine.uidOfOs,
    });
    this.m_RoleObj = reply;
    this.isResuming = false;
    LoginDefine.s_LoginRoleStr = szName;
    LoginDefine.s_LoginOnlyID = dwUserOnlyId;
    this.CommLogicSvr(reply);
  }

  /**
   * Connects to the game server: accounts of platforms share one, others use the address from the
   * login server.
   */
  CommLogicSvr(target: GameServer) {
    const hasToken = !!this.m_TokenObj;
    if (hasToken && !target.bCSAffair) {
      this.DoConn2LogicSvr(LoginDefine.s_LoginServer, LoginDefine.srvCfg!.gamePort2);
    } else if (hasToken && LoginDefine.s_UseHttps) {
      this.DoConn2LogicSvr(target.szCSHost!, target.dwCSPort!);
    } else this.DoConn2LogicSvr(dotted(target.ip), target.port);
  }

  private DoConn2LogicSvr(ip: string, port: number) {
    this.send('Spe_TryToGetCon', { ip, port, btNeedPreLogin: false });
    this.ask('1.4', this.m_MainRole.avatarLogon);
  }

  private HandleRelogin({ nErrorCode }: stUserReLoginRet) {
    mainTimer.clear(this, this.timedOut);
    allowTaps();
    // The old credentials may have expired: the login server issues new ones.
    if (nErrorCode && this.isResuming) return this.SendToken();
    if (nErrorCode) return this.refuse(GetLoginErr2Str(nErrorCode));
    classOf('LayCreatePlayer').playerCame();
    // All player data follows, and "2.47" ends it.
    mainTimer.once(ANSWER_TIMEOUT_MS, this, this.dataTimedOut);
    this.send('UIE_LoginOK');
  }

  // ---- lost connections -------------------------------------------------------------------------

  /** Once in the game, the reconnect prompt takes over. */
  private ProcOffLine() {
    mainTimer.clear(this, this.timedOut);
    mainTimer.clear(this, this.dataTimedOut);
    if (!RenderMgr.m_DrawProxy) return this.lineFailed(LT(101861));
    if (this.isOver || !this.m_LoginToken) return;
    allowTaps();
    note(LT(101861));
  }

  /**
   * Resumes the session: returns to the game, or to the login server if there is no character yet.
   */
  private reconnect() {
    if (this.isOver) return;
    this.isResuming = !!this.m_RoleObj;
    if (this.m_RoleObj) this.CommLogicSvr(this.m_RoleObj);
    else this.SendToken();
  }

  private ask<Code extends RequestCode>(code: Code, body: BodyOf<Code>) {
    this.send('Spe_Send2Svr', body, code);
    this.startTimeout();
  }

  /** Each answer is followed by the next request, so one timeout is enough. */
  private startTimeout() {
    mainTimer.once(ANSWER_TIMEOUT_MS, this, this.timedOut);
  }
  private timedOut() {
    // On slow devices, the answer may be queued behind earlier messages.
    if (hasUnread()) return this.startTimeout();
    this.lineFailed(LT(101861));
  }
  /** The login was accepted, but the player's data is missing. */
  private dataTimedOut() {
    if (hasUnread()) mainTimer.once(ANSWER_TIMEOUT_MS, this, this.dataTimedOut);
    else this.timedOut();
  }

  // ---- messages to the player -------------------------------------------------------------------

  private tell(desc: string) {
    this.send('BCShowProGress', { desc, progress: 1, curDoor: 1, maxDoor: 1, failed: false });
  }

  OnHistroyGetError() {
    this.refuse(LT(101859));
  }

  RecvSvrListErr() {
    this.lineFailed(LT(101860));
  }

  private OnMainRoleForbid({ blocktype, blcokingtime }: stBlockingPlayer) {
    const end = blocktype === PERMANENT ? LT(101864) : chinaDate(LT(101865), blcokingtime * 1000);
    this.refuse(LT(101863) + end + LT(101866));
  }

  /** Shows why the game has ended; the player can only log out. */
  private endGame(reason: number) {
    mainTimer.clear(this, this.timedOut);
    mainTimer.clear(this, this.dataTimedOut);
    classOf('PanelDCTip').getMe().open(reason);
  }
  /** Shows why the player can't continue, and then restarts the game. */
  private refuse(reason: string) {
    this.isOver = true;
    mainTimer.clear(this, this.timedOut);
    allowTaps();
    note(reason, handler(this, this.reload));
  }
  /** After network and server errors, the game also restarts without a tap. */
  private lineFailed(reason: string) {
    this.refuse(reason);
    mainTimer.once(READING_MS, this, this.reload);
  }
  private reload() {
    mainTimer.clear(this, this.reload);
    PlatformInterface.getMe().ReloadGame(false);
  }
}

function allowTaps() {
  classOf('StageMgr').GetMe().setClickEnable();
}

/** Converts a 32-bit number to an IP address. */
function dotted(ip: number): string {
  return [24, 16, 8, 0].map((shift) => (ip >>> shift) & 255).join('.');
}
