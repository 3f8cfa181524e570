/** The chat's channels. */

import { LT } from '#utils/StrUtils';

export class ChatDefine {
  static readonly ChatDefine_AllMsg = 0;
  /** Private. */
  static readonly ChatDefine_SiLiao = 1;
  static readonly ChatDefine_Sys_Player = 3;
  static readonly ChatDefine_Guild = 5;
  static readonly ChatDefine_SysA = 6;
  /** World. */
  static readonly ChatDefine_GameSvr = 7;
  /** Horn. */
  static readonly ChatDefine_Laba = 8;
  static readonly ChatDefine_PublicNotice = 9;
  /** Marquee. */
  static readonly ChatDefine_PaoMaDeng = 10;
  static readonly ChatDefine_Sys = 11;
  static readonly ChatDefine_Fly = 12;
  static readonly ChatDefine_Box = 13;
  /** Same city. */
  static readonly ChatDefine_TongCheng = 18;
  /** Cross-server. */
  static readonly ChatDefine_KuaFu = 19;
  // Comments that scroll across the screen.
  static readonly ChatDefine_KuaFuDanMu = 20;
  static readonly ChatDefine_SingleWorldDanMu = 21;
  static readonly ChatDefine_ClanAll = 22;
  static readonly ChatDefine_CountryTalk = 24;
  static readonly ChatDefine_Auction = 25;
  static readonly ChatDefine_MaxDefine = 99;
  static readonly ChatDefine_SpecialNotice = 200;
  /** Messages created by the client. */
  static readonly ChatDefine_ClientUse_Box = 991;

  /** Channel numbers for the platform's profanity check; 0 for channels not listed. */
  static readonly typeMap: Readonly<Record<number, number>> = {
    1: 1,
    2: 8,
    4: 7,
    5: 6,
    7: 4,
    8: 2,
  };

  static IsChatType_System(channel: number): boolean {
    return [3, 6, 9, 10, 13, 200].includes(channel);
  }

  static getChatTitle(channel: number): string {
    if (channel === ChatDefine.ChatDefine_ClanAll) return `[${LT(201000)}]`;
    return LT(titles[channel] ?? 100456);
  }

  static getChatColor(channel: number): string {
    return colours[channel] ?? '#8eee08';
  }
}

const titles: Record<number, number> = {
  1: 100447,
  3: 100449,
  5: 100450,
  6: 100449,
  7: 100451,
  8: 100452,
  9: 100453,
  10: 100454,
  13: 100449,
  18: 102051,
  19: 100455,
  25: 201208,
  200: 100449,
};
const colours: Record<number, string> = {
  1: '#d0bcff',
  3: '#ffc62c',
  5: '#5bffd6',
  6: '#ffc62c',
  7: '#fff586',
  13: '#ffc62c',
  18: '#ff525e',
  19: '#ffcc69',
  22: '#fff586',
  25: '#9587ff',
  200: '#ffc62c',
};

/** Attachments of chat messages. */
export const ChatSpecialKind = {
  NORMAL: 0,
  /** A replay. */
  RECORD_SHARE: 1,
  /** A player's record in the ranked season. */
  RANKED_SHARE: 2,
  /** A request for help with a sealing. */
  SEALING: 3,
} as const;
