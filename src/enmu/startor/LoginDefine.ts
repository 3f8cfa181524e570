/** The current login: account, character, channel and server. */

import type { OnlyId } from '#logic/net/onlyId';
import { gameArgs } from '#utils/gameArgs';

/** An entry of the server list. */
export interface ServerEntry {
  id: number;
  /** Load of the server, and whether it is closed. */
  state: number;
  name?: string;
  /** Host of the login server; for players from a channel, also of the game server. */
  server: string;
  loginPort: number;
  gamePort2: number;
  /** The account's character on this server. */
  role?: { name: string; level: number; sex: number };
}

/** Returns the display name of a server: "1服 云起仙城". */
export function getSrvName({ id, name }: ServerEntry): string {
  return name ? `${id}服 ${name}` : `${id}服`;
}

export class LoginDefine {
  // ---- the account ------------------------------------------------------------------------------

  /** Account id from the channel. */
  static s_Qid = '';
  static s_Account = '';
  static s_Imei = 'unknown';
  static s_MyClientIP = '';
  /** A new player's first login. */
  static s_NewPlayer = false;
  static s_LoginUserData: unknown = null;

  // ---- the role ---------------------------------------------------------------------------------

  static s_LoginOnlyID: OnlyId = 0;
  static s_LoginRoleStr = '未起名';
  /** Creation time of the character, in seconds since 1970. */
  static s_LoginRoleCT = 0;

  // ---- the server -------------------------------------------------------------------------------

  /** The selected server, and one entered manually for tests, which has priority. */
  static s_Sid = 0;
  static s_DebugSvrID = 0;
  static s_subSrvID = 1;
  static srvCfg: ServerEntry | undefined;
  static s_TheSvrConfig: ServerEntry | null = null;
  static s_TheSvrName = '';
  /** Host of the game server. */
  static s_LoginServer = '';
  /** Connects to servers of other zones by host name, as required on HTTPS pages. */
  static s_UseHttps = globalThis.location?.protocol === 'https:';

  // ---- the channel ------------------------------------------------------------------------------

  /** The channel's id and names. */
  static s_qdID = 0;
  static s_DQID = 0;
  static s_TheChannel = '';
  static s_TheSubChannel = '';
  static s_channelName = '';
  /** Platform number for the server list and for payments. */
  static s_TheMPF = 1;
  static s_TheAppID = 'empty';
  static s_AppKey = '';
  static s_ClientStr = 'empty';
  static s_PlatformSign = '';
  static s_Group = '';
  /** Bridge to the native app. */
  static s_PlatformSDK: any = null;
  /** Credential for the login. */
  static s_Login_Time = '';
  static s_Login_Sign = 'empty';
  static s_Login_FcmVerify = 1;
  static ext = 'empty';
  static s_TheExt = 'empty';
  static s_Nonce = '';
  /** Raw login parameters. */
  static s_UrlVal: Record<string, string> | null = null;

  // ---- what the channel allows and offers -------------------------------------------------------

  static s_RechargeOSType = 1;
  /** Not 0 if this account can't make payments. */
  static s_cantPay = 0;
  /** "1" hides everything related to payments. */
  static s_VarsionType = '0';
  /** First step of the tutorial. If the second value isn't 0, the tutorial is skipped. */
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
  /** The player who sent the invitation. */
  static s_IntitorName = '';
  static s_InvitorOnlyID = '';

  static get sid(): number {
    return LoginDefine.s_DebugSvrID || LoginDefine.s_Sid;
  }
  /** Account id for the server list and analytics. */
  static get uidOfOs(): string {
    return LoginDefine.s_Qid;
  }
  static get SrvName(): string {
    return LoginDefine.s_TheSvrConfig ? getSrvName(LoginDefine.s_TheSvrConfig) : '';
  }
  /** Base URL of the account and server list services. */
  static get getPfApiHost(): string {
    return gameArgs.get('cp_pfAPIHost') ?? '';
  }
  /** URL of the players' comments on heroes. */
  static get commentURL(): string {
    return gameArgs.get('commentURL') ?? '';
  }

  /** The string that the login server verifies for accounts with login parameters. */
  static get checkText(): string {
    const { s_TheAppID, s_ClientStr, s_Login_FcmVerify, s_Login_Time, s_Qid, ext } = LoginDefine;
    return [s_TheAppID, s_ClientStr, s_Login_FcmVerify, s_Login_Time, s_Qid, ext].join('');
  }

  /** Selects a server from the list. */
  static chooseServer(entry: ServerEntry) {
    LoginDefine.srvCfg = entry;
    LoginDefine.s_TheSvrConfig = entry;
    LoginDefine.s_Sid = entry.id;
    LoginDefine.s_LoginServer = entry.server;
    LoginDefine.s_TheSvrName = getSrvName(entry);
  }

  /** Parses login parameters: "?account=ann&time=17". */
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

/** Login parameters by name, with the fields that they set. */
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

/**
 * Only accepted in development: otherwise a link could overwrite a player's progress in the
 * tutorial.
 */
const internal = ['guideId', 'skipEndAll'];

/** Converts a text to the type of the field's current value; invalid numbers are ignored. */
function likeBefore(before: unknown, text: string): unknown {
  if (typeof before === 'boolean') return text === '1' || text === 'true';
  if (typeof before !== 'number') return text;
  const number = Number(text);
  return Number.isNaN(number) ? before : number;
}
