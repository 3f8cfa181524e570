/** Startup and login: version, editions, and events of the loading and login screens. */

/** The client's version and edition. */
export class BootStartorDefine {
  /** The client's version. Players must update if the server requires another one. */
  static readonly s_CVer = 17;
  static readonly s_GameVType = '1';
  /** Query string of the URL that started the client. */
  static s_UrlStr = '';
  /** The current edition, one of those below. It determines the channel for login and payment. */
  static s_ClientVerStr: string = 'INTERNAL';

  static readonly BoostOption_Default = 'INTERNAL';
  static readonly BoostOption_Google = 'GOOGLE';
  static readonly BoostOption_Design = 'Quillmarsh';
  static readonly BoostOption_Debug = 'BoostOption_Debug';
  static readonly BoostOption_WxTest = 'WXTEST';
  static readonly BoostOption_TAVROH5 = 'TAVROH5';
  static readonly BoostOption_TAVROAZ = 'TAVROAZ';
  static readonly BoostOption_TAVROHD = 'TAVROHD';
  static readonly BoostOption_TAVROWX = 'WXBO';
  static readonly BoostOption_TAVROWXSH = 'WXBOT';
  static readonly BoostOption_TAVROWS = 'TAVROWS';
  static readonly BoostOption_TAVROLH = 'TAVROLH';
  static readonly BoostOption_TAVROCW = 'TAVROCW';
  static readonly BoostOption_TAVROKS = 'KSBO';
  static readonly BoostOption_TAVROKSSH = 'KSBOT';
  static readonly BoostOption_MELDABS = 'MELDABS';
}

/** Events of the loading screen. */
export const BootStartorCmd = {
  BC_ShowLoadProgres: 'BCShowProGress',
  BC_ShowProgressPic: 'BCShowProgressPic',
  BC_ChkVerDone: 'ChkResDone',
  BC_PreLoad: 'LoadingStep0',
  BC_PreLoadMap: 'CityLoading',
  BC_ChangeBG: 'ViewGBChange',
} as const;

/** Events of the login. */
export const LogonCmd = {
  LogonCmd_TryConnect: 'Spe_TryToGetCon',
  LogonCmd_CanDoLogin: 'Spe_CanDoLogin',
  LogonCmd_LoginStep1Comp: 'LoadingStage1Comp',
  LogonCmd_RestLogin: 'GoResetLogin',
  LogonCmd_ReConnect: 'Spe_ReConn',
  SEND_SESSION_TO_NC: 'Spe_Send2Svr',
  LogonCmd_ShowEnd: 'LogonCmd_ShowEnd',
  ChannelChk: 'ChannelChk',
  RestartGame: 'RestartGame',
} as const;

/** Messages of the login day rewards. */
export const AddLoginCommand = {
  CSMsg_TotLoginSync: '13.36',
  CSMsg_TotLoginRwd: '13.37',
} as const;

/** Events that the login screen and the character creation send to the login. */
export const EventLogon = {
  login_click: 'login_click',
  createRole: 'createRole',
  showCreatePanel: 'showCreatePanel',
  selectRoleNStart: 'selectRoleNStart',
  deleteRole: 'deleteRole',
  resumeRole: 'resumeRole',
  getRandomName: 'getRandomName',
  roleDeleteTime: 'roleDeleteTime',
  back2Select: 'back2Select',
} as const;
