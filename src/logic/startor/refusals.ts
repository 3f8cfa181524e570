/** Error messages for logins and new characters, by the server's codes. */

import { LT } from '#utils/StrUtils';

/**
 * Negative keys need the brackets, since a bare `-1` isn't a valid property name.
 */
const logins: Record<number, string> = {
  [-1]: '已登录',
  [-2]: '服务器异常',
  [-4]: '密码校验错误',
  [-5]: '错误次数太多请稍后再试',
  [-6]: '操作过于频繁请稍后再试',
  [-7]: '未找到账号',
  [-8]: '未找到合法账号',
  [-15]: '该账号目前被封禁中',
  [-20]: '登录失败',
  [-25]: '超时',
  [-26]: '登录验证失败',
  [-27]: '服务器已满',
  [-30]: '为找到合法账号',
  [-50]: '尚未登录',
  [-51]: '已登录',
  [-55]: '服务器正在维护中',
  [-56]: '角色数据存档中',
  [-100]: '未找到角色',
  [-101]: '角色在其他地方登录',
};

/** Numbers of the texts. */
const roles: Record<number, number> = {
  221: 101877,
  222: 101876,
  223: 101875,
  224: 101874,
  225: 101873,
  235: 101872,
  240: 101871,
  241: 101870,
  242: 101867,
  244: 101869,
  245: 101868,
  246: 101867,
};

export function GetLoginErr2Str(code: number): string {
  // Codes without an entry, including 0 and positive ones, get this general text instead of
  // undefined.
  return logins[code] ?? '意外错误';
}

export function CreateRoleErr2Str(code: number): string {
  // The fallback applies before the lookup: 242 and 246 both use text 101867, an unlisted 230 uses
  // 101878.
  return LT(roles[code] ?? 101878);
}
