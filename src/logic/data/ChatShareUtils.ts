/** Chat messages with which players share their fights. */

import type { stCretChat } from '#netData';
import { cStr, linkStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';

const DARK = '#151515';
const GREEN = '#2d8858';
const BLUE = '#376693';

/** Types of shared content: a campaign fight, a sparring match, a call for help against a demon. */
const CAMPAIGN = 1;
const SPARRING = 2;
const HELPERS = 3;

type Line = Partial<stCretChat> & { win?: boolean };

export class ChatShareUtils {
  /** Returns the message as rich text, or undefined for other types. */
  static getMsg(line: Line): string | undefined {
    switch (Number(line.szChatMsg || line.chatspecialtype)) {
      case CAMPAIGN:
        return campaign(line);
      case SPARRING:
        return sparring(line);
      case HELPERS:
        return LT(200407) + linkStr(LT(200408), `198?${line.dwSrcOnlyId}`, BLUE);
      default:
        return undefined;
    }
  }
}

function campaign({ szName = '', i64parm1, i32parm1 }: Line): string {
  const runs = [
    cStr(LT(101225), DARK),
    cStr(szName, GREEN),
    cStr('vs', BLUE),
    cStr(`${LT(101226)}${i32parm1}${LT(100467)}`, GREEN),
    cStr(LT(101224), BLUE),
  ];
  return linkStr(runs.join(''), `101?${i64parm1}_${i32parm1}`);
}

function sparring({ szName = '', szTargetName = '', win }: Line): string {
  const runs = [
    cStr(szName, BLUE),
    cStr(LT(101221), DARK),
    cStr(szTargetName, BLUE),
    cStr('发起切磋战斗,由', DARK),
    cStr(win ? szName : szTargetName, BLUE),
    cStr(LT(101223) + LT(101224), DARK),
  ];
  return linkStr(runs.join(''), '');
}
