/** An analytics event. */

import { BootStartorDefine } from './startor';

/**
 * Callers overwrite the fields they know and then call `getResult`; the defaults fill the
 * remaining parameters. The fields belong to one event, whereas `parm_intro` is static and goes
 * into the URL of every instance.
 */
export class SpiriteHttpValue {
  static readonly Parm_ExeLoaded = 2;
  static readonly Parm_ConGate = 3;
  static readonly Parm_ConGateSucc = 4;
  static readonly Parm_QueryLogin = 5;
  static readonly Parm_LoginSucc = 6;
  static readonly Parm_GotRoleArray = 7;
  static readonly Parm_ReadLogin = 8;
  static readonly Parm_CreateRole = 9;
  static readonly Parm_CreateRoleSended = 10;
  static readonly Parm_CreateRoleRet = 11;
  static readonly Parm_ConToLogic = 12;
  static readonly Parm_SecLogin = 13;
  static readonly Parm_SecLoginOK = 14;
  static readonly Parm_DoPing = 16;
  static readonly Parm_DisCon = 19;
  static readonly EVENT_ROLE_CREATE_FAIL = 20;
  static readonly EVENT_SHOW_INTRO_STORY = 21;
  static readonly EVENT_SHOW_REC_FMT = 22;
  static readonly EVENT_FIRST_SUMMON = 23;

  /** 1 once the player has seen the intro story. */
  static parm_intro = 0;

  parm_platstr = '';
  parm_svrname: number | string = '';
  parm_onlyid = 'noonlyid';
  /**
   * An event whose type is never set is reported as a ping, 16.
   */
  s_EventType = SpiriteHttpValue.Parm_DoPing;
  s_ParmRole = 'NEW';
  s_ParmLev: number | string = '';
  s_ParmFps = 0;
  s_RuntimeOS = 'NULL';
  s_RunTimeBrowser = 'NULL';
  s_Invitor = '';
  s_SomeParm: number | string = '';

  /** Returns the URL that reports the event. */
  getResult(address: string): string {
    // The keys are the parameter names in the URL, so renaming one changes what the receiver gets.
    const values = {
      pf: this.parm_platstr,
      sid: this.parm_svrname,
      qid: this.parm_onlyid,
      event: this.s_EventType,
      lv: this.s_ParmLev,
      inviter: this.s_Invitor,
      fps: this.s_ParmFps,
      os: this.s_RuntimeOS,
      browser: this.s_RunTimeBrowser,
      clientVer: BootStartorDefine.s_CVer,
      seeintro: SpiriteHttpValue.parm_intro,
      param1: this.s_SomeParm,
    };
    // Only the values are encoded, as the keys are plain letters and digits. An empty value keeps
    // its key, as in `lv=`, and "a b" becomes `a%20b`.
    const query = Object.entries(values).map(
      ([key, value]) => `${key}=${encodeURIComponent(value)}`,
    );
    // The address must not contain a query yet, because the question mark is added
    // unconditionally.
    return `${address}?${query.join('&')}`;
  }
}
