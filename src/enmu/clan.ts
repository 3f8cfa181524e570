/** Guilds, friends and team matches. */

import { textOf } from './textOf';
import type { ValueOf } from './ValueOf';

/** Lists of other players. */
export const RelationDefine = {
  /** Friends. */
  RDEF_HAOYOU: 0,
  /** Blocked. */
  RDEF_HEI: 1,
  /** Requests. */
  RDEF_SHENQING: 2,
  /** Gifts. */
  RDEF_LIWU: 3,
  /** Recent. */
  RDEF_ZUIJIN: 4,
} as const;
export type RelationDefine = ValueOf<typeof RelationDefine>;

/** States of the guild war, in order. */
export const ClanBattleStat = {
  ClanBattleStat_Nothing: 0,
  ClanBattleStat_SignBegin: 1,
  ClanBattleStat_SignEnd: 2,
  ClanBattleStat_Grouping: 3,
  ClanBattleStat_Groupend: 4,
  ClanBattleStat_Formation: 5,
  ClanBattleStat_FormationEnd: 6,
  ClanBattleStat_RacingBegin: 7,
  ClanBattleStat_RacingDoing: 8,
  ClanBattleStat_RacingEnd: 9,
  ClanBattleStat_RacingBeginPrize: 10,
  ClanBattleStat_RacingPrizeDoing: 11,
  ClanBattleStat_RacingPrizeEnd: 12,
  ClanBattleStat_Cleaning: 13,
} as const;
export type ClanBattleStat = ValueOf<typeof ClanBattleStat>;

/** Actions of a player on the guild war map. */
export const ClanBattlePlayerStat = {
  Join: 0,
  Relive: 1,
  Stay: 2,
  Move: 3,
  Fighting: 4,
  KnockOut: 5,
} as const;
export type ClanBattlePlayerStat = ValueOf<typeof ClanBattlePlayerStat>;

/** Request types of "31.49". */
export const WarAsk = {
  main: 0,
  signUp: 1,
  /** Saves the line-up, which signs the player up. */
  lineUp: 2,
  battlefield: 3,
  rivals: 4,
  player: 5,
  march: 6,
  tile: 8,
  attackPlayer: 9,
  attackGuard: 10,
  revive: 11,
  ranks: 12,
  /** Fights of a guild, or of a single player. */
  fights: 13,
  giveUp: 14,
  hurry: 15,
} as const;

/** Changes of players in "31.60". */
export const WarChange = {
  march: 0,
  arrival: 1,
  fight: 2,
  fightEnd: 3,
  death: 4,
  revival: 5,
  hurry: 6,
} as const;

/** Event types of "31.53". */
export const WarNotice = {
  begins: 0,
  energy: 1,
  guards: 2,
  points: 3,
  knockedOut: 4,
  guildPoints: 5,
} as const;

/** Energy cost of attacking a player or a guard. */
export const WarEffort = { person: 10, guard: 5 } as const;

/** Ways to revive immediately. */
export const WarRevival = { free: 0, ingots: 1, item: 2 } as const;

/** Request types of the team match. */
export const TeamMatchQT = {
  TeamMatchQT_UI: 0,
  TeamMatchQT_Dashen: 1,
  TeamMatchQT_Luxiang: 2,
  TeamMatchQT_Paihang: 3,
  TeamMatchQT_Zudui: 4,
  TeamMatchQT_Tongyi: 5,
  TeamMatchQT_Jujue: 6,
  TeamMatchQT_Quanju: 7,
  TeamMatchQT_Yaoqing: 8,
  TeamMatchQT_Shuaxin: 9,
  TeamMatchQT_Pipei: 10,
  TeamMatchQT_Zhandou: 11,
  TeamMatchQT_Xiangqing: 12,
  TeamMatchQT_Tuichu: 13,
  TeamMatchQT_Weiren: 14,
  TeamMatchQT_Suoding: 15,
  TeamMatchQT_Chongsai: 16,
  TeamMatchQT_Lingjiang: 17,
  TeamMatchQT_DaizhanDetail: 18,
  TeamMatchQT_Haoyou: 19,
} as const;
export type TeamMatchQT = ValueOf<typeof TeamMatchQT>;

/** Ranks of guild members. */
export class ClanJobKind {
  static readonly CJ_Normal = 0;
  /** Deputy leader. */
  static readonly CJ_FuTongLing = 1;
  /** Leader. */
  static readonly CJ_TongLing = 2;

  static GetNameByClanJob(job: number): string {
    return textOf({ 0: 100512, 1: 100513, 2: 100514 }, job);
  }
}
