/** Small enumerations of single features: what their requests and records carry as plain numbers. */

import type { ValueOf } from './ValueOf';

/** What a timer of the server's time shows. */
export const TimerCountType = {
  /** The time left. */
  CTT_Down: 0,
  /** The time passed. */
  CTT_Up: 1,
  /** The server's clock. */
  CTT_SYS: 2,
} as const;
export type TimerCountType = ValueOf<typeof TimerCountType>;

/** How a timer's text is written. */
export const TimeFormatterDefine = {
  TSTR_DH: '[day]天[hh]小时',
  TSTR_SEC: '[ss]秒',
  TSTR_SEC_INT: '[ss]',
} as const;

/** Kinds of panels. */
export const LayType = {
  Normal: 0,
  Tip: 1,
  Inner: 2,
} as const;
export type LayType = ValueOf<typeof LayType>;

/** What many modes can be asked for. */
export const QueryDefine = {
  QD_UI: 0,
  QD_Rank: 1,
  QD_Fight: 2,
  QD_Rwd: 3,
  QD_Rec: 4,
  /** Worship. */
  QD_MoBai: 5,
} as const;
export type QueryDefine = ValueOf<typeof QueryDefine>;

/** What happens to a status on a fighter. */
export const ActionBuffUpdateKind = {
  ActionBuffUpdateKind_Update: 0,
  ActionBuffUpdateKind_Add: 1,
  /** It ran out: its ending is shown. */
  ActionBuffUpdateKind_Expire: 2,
  /** It was taken away early: nothing is shown. */
  ActionBuffUpdateKind_Delete: 3,
  /** Its stack count changed. */
  ActionBuffUpdateKind_Merage: 4,
  /** Its remaining rounds changed. */
  ActionBuffUpdateKind_RoundChange: 5,
} as const;
export type ActionBuffUpdateKind = ValueOf<typeof ActionBuffUpdateKind>;

/** Where a replay is asked for. */
export const VedioOperKind = {
  /** Its statistics only. */
  VO_Status: 0,
  /** The hall of replays. */
  VO_Video: 1,
  /** A link in the chat. */
  VO_OnChat: 2,
  /** The arena. */
  VO_JJC: 3,
  /** The ranked season. */
  VO_ChaoFan: 4,
  /** The challenge book. */
  VO_FightBook: 5,
  /** The cross-server ladder. */
  VO_JFJJ: 6,
  /** The war god's boss. */
  VO_CB: 7,
  VO_OFBoss: 8,
  /** The war-god fight. */
  VO_WGFight: 9,
  /** The cross-server championship. */
  VO_KF_GuanJun: 10,
  VO_ZhuWang: 11,
  VO_GroupJJ: 12,
  /** The guild war. */
  VO_ClanFight: 13,
} as const;
export type VedioOperKind = ValueOf<typeof VedioOperKind>;

/** What is done to the relation with another player. */
export const DefRelationKind = {
  DRK_AddFriend: 3,
  DRK_DelRalation: 4,
  DRK_Blocked: 5,
} as const;
export type DefRelationKind = ValueOf<typeof DefRelationKind>;

/** Kinds of summons. */
export const LotteryType = {
  SP_POINT: 0,
  /** Paid with friendship. */
  SP_YOUQING: 1,
  SP_BASIC: 2,
  SP_ADV: 3,
  LS_WEI: 13,
  LS_SHU: 14,
  LS_WU: 15,
  LS_QUN: 16,
  LS_YY: 17,
  SEL_WEI: 44,
  SEL_SHU: 45,
  SEL_WU: 46,
  SEL_QUN: 47,
} as const;
export type LotteryType = ValueOf<typeof LotteryType>;

/** Kinds of reward tracks. */
export const PrizeTypeEm = {
  PTE_ChaoFan: 3,
  PTE_Xianshi1: 4,
  PTE_Xianshi2: 5,
  PET_ZiXuanZhanLing: 6,
  PET_MAX: 7,
} as const;
export type PrizeTypeEm = ValueOf<typeof PrizeTypeEm>;

/** How long a task of a pass counts. */
export const ZhanLingDef = {
  ZZDef_Day: 1,
  ZZDef_Week: 2,
} as const;
export type ZhanLingDef = ValueOf<typeof ZhanLingDef>;

/** Events whose countdown has ended. */
export const DefTimerEndKind = {
  DK_ZW: 0,
  DK_ZB: 1,
  DK_ZhuBaoStone: 2,
  DK_XuYuan: 3,
  DK_YBCost: 4,
  DK_MoJin: 5,
  DK_QianKun: 6,
  DK_MGKoi: 7,
  DK_MerageSvr: 8,
  DK_Neon: 9,
} as const;
export type DefTimerEndKind = ValueOf<typeof DefTimerEndKind>;

/** Counts that rise with the VIP level. */
export const VipAddTime = {
  VAT_ShiLianTa: 2,
  /** Guild donations. */
  VAT_JuanXian: 3,
  /** Daily dungeon. */
  VAT_DayInsBuy: 5,
  /** Quick fights. */
  VAT_QuickBTime: 7,
  /** Divinations. */
  VAT_LieMingTime: 8,
  VAT_MShopPty: 9,
  /** Bounty bosses. */
  VAT_RBBossBuyTime: 10,
  VAT_GoldTouch: 11,
} as const;
export type VipAddTime = ValueOf<typeof VipAddTime>;

/** Modes in which players support each other. */
export const SupportFuncKind = {
  SFK_WuJing: 0,
  SFK_ArmyFlag: 1,
} as const;
export type SupportFuncKind = ValueOf<typeof SupportFuncKind>;

/** Whose support it is. */
export const SupportKind = {
  /** Given to the player. */
  SK_O2Me: 0,
  /** Given by the player. */
  SK_My: 1,
} as const;
export type SupportKind = ValueOf<typeof SupportKind>;

/** Kinds of records of a tower. */
export const TrainTowerRecType = {
  TTRC_MinRound: 0,
  TTRC_FloorScore: 1,
} as const;
export type TrainTowerRecType = ValueOf<typeof TrainTowerRecType>;

/** What divination is asked for. */
export const MGOpType = {
  /** Divine once. */
  MGOP_Do: 0,
  /** Jump to a diviner. */
  MGOP_UpUp: 1,
  /** Collect what was found. */
  MGOP_GetItm: 2,
  /** Sell what was found. */
  MGOP_SellItm: 3,
  MGOP_SuperDiv: 4,
  /** Switch the automatic jump. */
  MGOP_AutoDiv: 5,
} as const;
export type MGOpType = ValueOf<typeof MGOpType>;

/** Where the device keeps whether divination runs by itself. */
export const DivineAuto = 'DivineAuto';

/** What the garden is asked for. */
export const CaiYuanOpDef = {
  /** Raise the quality of a seed. */
  COP_UpSeeds: 0,
  /** Plant. */
  COP_SowSeeds: 1,
  /** Harvest a plot. */
  COP_ReqRwd: 2,
  /** End the wait of a plot. */
  COP_ResetCD: 3,
  /** Raise a plot. */
  COP_GradeLands: 4,
  /** Raise the quality of a plot's next seed. */
  COP_GradePreSeeds: 5,
  /** Set a plot's next seed. */
  COP_DoPreSeed: 6,
  /** Cancel a plot's next seed. */
  COP_CancelPreSeed: 7,
  /** Harvest several plots. */
  COP_ReqGetAll: 8,
  /** Raise several next seeds. */
  COP_UpAll: 9,
  /** Plant several plots. */
  COP_PlatAll: 10,
} as const;
export type CaiYuanOpDef = ValueOf<typeof CaiYuanOpDef>;

/** What the boss of the war-god altar is asked for. */
export const CYOpDef = {
  /** The records. */
  CYOp_Rep: 0,
  /** A trial fight. */
  CYOp_TryFight: 1,
  /** The real fight, for the supreme champion. */
  CYOp_RealFight: 2,
  /** A pursuit fight. */
  CYOp_SuperFight: 3,
} as const;
export type CYOpDef = ValueOf<typeof CYOpDef>;

/** Kinds of daily dungeons. */
export const DailyInsDefine = {
  /** Gold. */
  DID_JinBi: 0,
  DID_Exp: 1,
  /** Fragments. */
  DID_SuiPian: 2,
  DID_Lord: 3,
  DID_WuXue: 4,
} as const;
export type DailyInsDefine = ValueOf<typeof DailyInsDefine>;

/** What the cross-server arena is asked for. */
export const KFJJReqType = {
  KFJJ_ReqUi: 0,
  KFJJ_ReqFight: 1,
  KFJJ_ReqTar: 2,
  KFJJ_ReqBuyTime: 3,
  KFJJ_ReqVote: 4,
  KFJJ_Auto: 5,
} as const;
export type KFJJReqType = ValueOf<typeof KFJJReqType>;

/** The lowest rank of the cross-server arena. */
export const KFJJ_MinRank = 500;

/** Places of the war-god altar's values. */
export const WarGodSPDef = {
  WG_QCnt: 0,
  WG_Order: 1,
  WG_OrderHong: 2,
  WG_QFightCnt: 5,
  WG_TTBuyCntMoBai: 8,
  WG_TTMoBaiFree: 9,
} as const;
export type WarGodSPDef = ValueOf<typeof WarGodSPDef>;

/** What the cross-server championship is asked for. */
export const KFGuanJunOpType = {
  OPMainUI: 1,
  OPLog: 2,
  OpGuess: 3,
  OpRank: 4,
  OpTop: 5,
  OpGroup: 6,
  OpRace: 7,
  RecGuess: 8,
  OPDetail: 9,
} as const;
export type KFGuanJunOpType = ValueOf<typeof KFGuanJunOpType>;

/** Small numbers that the server keeps for the client, by their keys. */
export const SrvSaveDefine = {
  VIP_DOT: 1,
  /** 1 when a change is not for all formations. */
  FMT_ALL: 2,
  Relic_DOT: 3,
  Recharge_DOT: 4,
  FunPre_FuJiang: 5,
  FunPre_ZhuangBei: 6,
  REPORT_DAY: 10,
  REPORT_TIME: 11,
  GXMH_DOT: 12,
  GXMH_DOT1: 13,
  GXMH_DOT2: 14,
  /** The last finished step of the tutorial. */
  GUIDE_ID: 15,
  /** Divination puts what it finds into the bag. */
  AUTO_IN_BAG: 16,
  /** Low heroes are sacrificed as soon as they are summoned. */
  AUTO_SELL: 17,
  /** Precious material is hidden. */
  DNOT_SHOW_ZX: 18,
  /** The way to skip fights was pointed out. */
  Skip_Fight_Ani: 19,
  /** The ways to get stronger were pointed out. */
  Have_Failed: 20,
  /** The last started step of the quest guide. */
  GUIDE_TASK_INDEX: 21,
  /** He was greeted on his second day. */
  GREETED: 22,
  /** The highest stage before which people on the road have begun to talk to him. */
  LAST_TALK: 23,
  /** The highest stage in whose fight somebody has spoken to him. */
  LAST_MOMENT: 24,
} as const;
export type SrvSaveDefine = ValueOf<typeof SrvSaveDefine>;
