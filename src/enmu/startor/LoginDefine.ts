/** Who is logged in, and on which server. */

import type { OnlyId } from '#logic/net/onlyId';

export class LoginDefine {
  /** The account. */
  static s_Qid = '';
  /** The chosen server, and one typed in for tests, which wins. */
  static s_Sid = 0;
  static s_DebugSvrID = 0;
  /** The chosen server's entry in the list of servers. */
  static srvCfg: { id: number } | undefined;

  /** The role's id and name. */
  static s_LoginOnlyID: OnlyId = 0;
  static s_LoginRoleStr = '未起名';
  /** Who invited the player. */
  static s_IntitorName = '';

  static get sid(): number {
    return LoginDefine.s_DebugSvrID || LoginDefine.s_Sid;
  }
  /** The account as the server list and the statistics know it. */
  static get uidOfOs(): string {
    return LoginDefine.s_Qid;
  }
}
