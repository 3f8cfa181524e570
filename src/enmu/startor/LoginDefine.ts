/** Who is logged in, through which channel, and on which server. */

import type { OnlyId } from '#logic/net/onlyId';
import { gameArgs } from '#utils/gameArgs';

/** One server of the list of servers. */
export interface ServerEntry {
  id: number;
  /** How full it is, and whether it is closed. */
  state: number;
  name?: string;
  /** Host of the login server and, for players who came through a channel, of the game server. */
  server: string;
  loginPort: number;
  gamePort2: number;
  /** The role that the account has there. */
  role?: { name: string; level: number; sex: number };
}

/** What players call a server: "1服 云起仙城". */
export function getSrvName({ id, name }: ServerEntry): string {
  return name ? `${id}服 ${name}` : `${id}服`;
}

export class LoginDefine {
  // ---- the account ------------------------------------------------------------------------------

  /** The account's id, given by the channel. */
  static s_Qid = '';
  static s_Account = '';
  static s_Imei = 'unknown';
  static s_MyClientIP = '';
  /** The first login of a new player. */
  static s_NewPlayer = false;
  static s_LoginUserData: unknown = null;

  // ---- the role ---------------------------------------------------------------------------------

  static s_LoginOnlyID: OnlyId = 0;
  static s_LoginRoleStr = '未起名';
  /** When the role was made, in seconds since 1970. */
  static s_LoginRoleCT = 0;

  // ---- the server -------------------------------------------------------------------------------

  /** The chosen server, and one typed in for tests, which wins. */
  static s_Sid = 0;
  static s_DebugSvrID = 0;
  static s_subSrvID = 1;
  static srvCfg: ServerEntry | undefined;
  static s_TheSvrConfig: ServerEntry | null = null;
  static s_TheSvrName = '';
  /** Host of the game server. */
  static s_LoginServer = '';
  /** Reaches servers of other zones by name, as encrypted pages must. */
  static s_UseHttps = globalThis.location?.protocol === 'https:';

  // ---- the channel ------------------------------------------------------------------------------

  /** The channel's id and names. */
  static s_qdID = 0;
  static s_DQID = 0;
  static s_TheChannel = '';
  static s_TheSubChannel = '';
  static s_channelName = '';
  /** The platform's number, for the list of servers and for payments. */
  static s_TheMPF = 1;
  static s_TheAppID = 'empty';
  static s_AppKey = '';
  static s_ClientStr = 'empty';
  static s_PlatformSign = '';
  static s_Group = '';
  /** The bridge to the native app. */
  static s_PlatformSDK: any = null;
  /** What proves the login. */
  static s_Login_Time = '';
  static s_Login_Sign = 'empty';
  static s_Login_FcmVerify = 1;
  static ext = 'empty';
  static s_TheExt = 'empty';
  static s_Nonce = '';
  /** The login parameters as they came. */
  static s_UrlVal: Record<string, string> | null = null;

  // ---- what the channel allows and offers -------------------------------------------------------

  static s_RechargeOSType = 1;
  /** Not 0: this account can't pay. */
  static s_cantPay = 0;
  /** "1" hides what has to do with payment. */
  static s_VarsionType = '0';
  /** The step with which the tutorial begins; not 0 in the second leaves it out. */
  static s_guideID = 0;
  static s_isSkipEnd = 0;
  static s_GiftID = 0;
  static s_TheGameUrl = '';
  static s_Followed = false;
  static s_ShowFollow = false;
  static s_ShowFenxiang = false;
  static s_ShowLike = false;
  static s_AddedFavor = false;
  static s_TheTestStr = false;
  /** Who invited the player. */
  static s_IntitorName = '';
  static s_InvitorOnlyID = '';

  static get sid(): number {
    return LoginDefine.s_DebugSvrID || LoginDefine.s_Sid;
  }
  /** The account as the server list and the statistics know it. */
  static get uidOfOs(): string {
    return LoginDefine.s_Qid;
  }
  static get SrvName(): string {
    return LoginDefine.s_TheSvrConfig ? getSrvName(LoginDefine.s_TheSvrConfig) : '';
  }
  /** Below this address lie the services of account and server list. */
  static get getPfApiHost(): string {
    return gameArgs.get('cp_pfAPIHost') ?? '';
  }
  /** Where players can say what they think of heroes. */
  static get commentURL(): string {
    return gameArgs.get('commentURL') ?? '';
  }

  /** What the login server checks of an account that came with login parameters. */
  static get checkText(): string {
    const { s_TheAppID, s_ClientStr, s_Login_FcmVerify, s_Login_Time, s_Qid, ext } = LoginDefine;
    return [s_TheAppID, s_ClientStr, s_Login_FcmVerify, s_Login_Time, s_Qid, ext].join('');
  }

  /** Takes a server of the list as the one to play on. */
  static chooseServer(entry: ServerEntry) {
    LoginDefine.srvCfg = entry;
    LoginDefine.s_TheSvrConfig = entry;
    LoginDefine.s_Sid = entry.id;
    LoginDefine.s_LoginServer = entry.server;
    LoginDefine.s_TheSvrName = getSrvName(entry);
  }

  /** Reads login parameters: "?account=ann&time=17". */
  static ProcessParseData(text: string) {
    const values = Object.fromEntries(new URLSearchParams(text));
    LoginDefine.s_UrlVal = values;
    const fields = LoginDefine as unknown as Record<string, unknown>;
    for (const [key, field] of Object.entries(fieldOf)) {
      const value = values[key];
      if (internal.includes(key) && !gameArgs.isDebug) continue;
      if (value !== undefined) fields[field] = likeBefore(fields[field], value);
    }
  }
}

/** The names of the login parameters, and what they fill. */
const fieldOf: Record<string, keyof typeof LoginDefine> = {
  account: 's_Qid',
  username: 's_Account',
  time: 's_Login_Time',
  sign: 's_Login_Sign',
  cm: 's_Login_FcmVerify',
  ext: 'ext',
  clientIP: 's_MyClientIP',
  appKey: 's_AppKey',
  gameid: 's_TheAppID',
  channel: 's_TheChannel',
  subchannel: 's_TheSubChannel',
  qudaoID: 's_qdID',
  agent: 's_TheMPF',
  clienttype: 's_ClientStr',
  pfSign: 's_PlatformSign',
  gameURL: 's_TheGameUrl',
  rechargeOSType: 's_RechargeOSType',
  cantPay: 's_cantPay',
  versiontype: 's_VarsionType',
  giftID: 's_GiftID',
  guideId: 's_guideID',
  skipEndAll: 's_isSkipEnd',
  focus: 's_Followed',
  showFocus: 's_ShowFollow',
  showShare: 's_ShowFenxiang',
  showFavor: 's_ShowLike',
  favorAdded: 's_AddedFavor',
  test: 's_TheTestStr',
  inviter: 's_IntitorName',
  inviterSid: 's_InvitorOnlyID',
};

/** Only for who builds the game: with these a link would overwrite how far a player has come in the tutorial. */
const internal = ['guideId', 'skipEndAll'];

/** A text as the kind of value that the field has; numbers that aren't any change nothing. */
function likeBefore(before: unknown, text: string): unknown {
  if (typeof before === 'boolean') return text === '1' || text === 'true';
  if (typeof before !== 'number') return text;
  const number = Number(text);
  return Number.isNaN(number) ? before : number;
}
