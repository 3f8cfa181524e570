/** Leaderboards. */

import { resPath } from '#logic/loader/resTypes';
import { player } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { textOf } from './textOf';
import type { ValueOf } from './ValueOf';

/** An entry of a leaderboard. Each mode has its own field for the value. */
interface RankRow {
  type: number;
  dwValue?: number;
  record?: number;
  racepoint?: number;
  val1?: number;
  fightscore?: number;
}

/** Kinds of leaderboards. */
export class RankEm {
  /** Combat power. */
  static readonly RankEm_ZhanLi = 1;
  static readonly RankEm_Lev = 2;
  /** Recharge. */
  static readonly RankEm_ChongZhi = 3;
  /** Trial tower. */
  static readonly RankEm_WuJing = 4;
  /** Achievements. */
  static readonly RankEm_AchPoint = 5;
  /** Campaign. */
  static readonly RankEm_ZhengZhan = 6;
  /** The best heroes of each camp. */
  static readonly RankEm_Wei = 7;
  static readonly RankEm_Shu = 8;
  static readonly RankEm_Wu = 9;
  static readonly RankEm_QunXiong = 10;
  static readonly RankEm_Shen = 11;
  static readonly RankEm_Mo = 12;
  static readonly RankEm_DianJin = 13;
  static readonly RankEm_LoopYuanZheng = 14;
  static readonly RankEm_LoopSuZhan = 15;
  static readonly RankEm_XuanShang = 16;
  static readonly RankEm_LoopYZNew = 17;
  static readonly RankEm_LoopRXuanShang = 18;
  static readonly RankEm_LoopRace = 19;
  static readonly RankEm_Sweep = 20;
  static readonly RankEm_OADiv = 21;
  static readonly RankEm_XianHua = 23;
  static readonly RankEm_Meili = 24;
  static readonly RankEm_KF_ZhanBu = 25;
  static readonly RankEm_KF_ZhuBao = 26;
  static readonly RankEm_KF_XuYuan = 27;
  static readonly RankEm_KF_RengQian = 28;
  static readonly RankEm_KF_MoJin = 30;
  static readonly RankEm_KF_Qiankun = 31;
  static readonly RankEm_HD_DrawCard = 32;
  static readonly RankEm_HD_LieMingCost = 33;
  static readonly RankEm_HD_WxjhCost = 34;
  static readonly RankEm_HD_XuYuan = 35;
  static readonly RankEm_HD_LordCost = 36;
  static readonly RankEm_HD_EquipCost = 37;
  static readonly RankEm_HD_BingfaCost = 38;
  static readonly RankEm_HD_CardShiLian = 46;
  static readonly RankEm_TongTian = 53;
  static readonly RankEm_ZaDan = 58;
  static readonly RankEm_SelfZaDan = 59;
  static readonly RankEm_KF_Zhanli = 124;
  static readonly RankEm_KF_Clan = 125;
  static readonly RankEm_KF_Tianti = 126;
  static readonly RankEm_Tower = 999;
  /** The arena; this number is only used in the client. */
  static readonly RankEm_Client_Jingji = 1000;

  /** Returns the medal of the first three ranks. */
  static GetRankIconStr(rank: number): string {
    const medal = ['1st.png', '2nd.png', '3rd.png'][rank - 1];
    return medal ? resPath('uiBaseImg', medal) : '';
  }
  static GetRankBigIconStr(rank: number): string {
    return RankEm.GetRankIconStr(rank);
  }

  /** Returns the title of the value column. */
  static getRankImgDescByType(type: number): string {
    const names = { 1: 100711, 2: 100457, 4: 200327, 5: 200308, 6: 200326, 1000: 100782 };
    return textOf(names, type);
  }

  /** Returns an entry's value with its unit. */
  static GetRankValDesc(row: RankRow): string {
    const value = row.dwValue ?? row.record ?? row.racepoint ?? row.val1 ?? row.fightscore ?? 0;
    return withUnit(value, row.type);
  }

  /**
   * Returns the player's own value, for players without a rank; empty if only the server knows it.
   */
  static GetRankInsValueByType(type: number): string {
    const { record } = player;
    const values: Record<number, number | undefined> = {
      [RankEm.RankEm_ZhanLi]: record?.OpCret.cp,
      [RankEm.RankEm_Lev]: record?.CoinRes.GetValue(6),
      [RankEm.RankEm_ZhengZhan]: record?.stagesWon,
    };
    const value = values[type];
    return value === undefined ? '' : withUnit(value, type);
  }
}

function withUnit(value: number, type: number): string {
  if (type === RankEm.RankEm_Lev) return StrUtils.ToLev(value);
  if (type === RankEm.RankEm_WuJing) return value + LT(100709);
  if (type === RankEm.RankEm_Client_Jingji) return value + LT(100782);
  return String(value);
}

/** Tabs of the leaderboard panel. */
export const RankPanelKind = {
  SUPER: 0,
  RANK: 1,
  DAILY: 2,
} as const;
export type RankPanelKind = ValueOf<typeof RankPanelKind>;

/** Positions in the bracket of the last 32. */
export const Top32Idx = {
  T32_1: 1,
  T32_2: 2,
  T32_3: 3,
  T32_4: 4,
  T32_5: 5,
  T32_6: 6,
  T32_7: 7,
} as const;
