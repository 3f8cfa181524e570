/** Small enumerations of single features, used in their requests and records. */

import type { ValueOf } from './ValueOf';

/** What a timer shows. */
export const TimerCountType = {
  /** Remaining time. */
  CTT_Down: 0,
  /** Elapsed time. */
  CTT_Up: 1,
  /** Server time. */
  CTT_SYS: 2,
} as const;
export type TimerCountType = ValueOf<typeof TimerCountType>;

/** Formats of a timer's text. */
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

/** Request types shared by many modes. */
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

/** What the championship's page shows. */
export const RaceInfoKind = {
  RIK_Join: 0,
  /** Betting on a match. */
  RIK_Guess: 1,
  RIK_PreFight: 2,
} as const;
export type RaceInfoKind = ValueOf<typeof RaceInfoKind>;

/** Changes of a status effect on a fighter. */
export const ActionBuffUpdateKind = {
  ActionBuffUpdateKind_Update: 0,
  ActionBuffUpdateKind_Add: 1,
  /** It expired; its ending is shown. */
  ActionBuffUpdateKind_Expire: 2,
  /** It was removed early; nothing is shown. */
  ActionBuffUpdateKind_Delete: 3,
  /** Its stack count changed. */
  ActionBuffUpdateKind_Merage: 4,
  /** Its remaining rounds changed. */
  ActionBuffUpdateKind_RoundChange: 5,
} as const;
export type ActionBuffUpdateKind = ValueOf<typeof ActionBuffUpdateKind>;

/** Places that request replays. */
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

/** Operations on the relation with another player. */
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

/** Interval of a pass's tasks. */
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

/** Limits that increase with the VIP level. */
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

/** Direction of support. */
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

/** Request types of the trial tower. */
export const SSTOpDef = {
  SST_UI: 0,
  SST_QFight: 1,
  SST_BUYCNT: 3,
  /** Sweep a floor. */
  SST_SD: 4,
  SST_RWD: 5,
} as const;
export type SSTOpDef = ValueOf<typeof SSTOpDef>;

/** Request types of divination. */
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

/** Local storage key for automatic divination. */
export const DivineAuto = 'DivineAuto';

/** Request types of the garden. */
export const CaiYuanOpDef = {
  /** Upgrade a seed. */
  COP_UpSeeds: 0,
  /** Plant. */
  COP_SowSeeds: 1,
  /** Harvest a plot. */
  COP_ReqRwd: 2,
  /** Skip the growing time of a plot. */
  COP_ResetCD: 3,
  /** Upgrade a plot. */
  COP_GradeLands: 4,
  /** Upgrade a plot's next seed. */
  COP_GradePreSeeds: 5,
  /** Set a plot's next seed. */
  COP_DoPreSeed: 6,
  /** Cancel a plot's next seed. */
  COP_CancelPreSeed: 7,
  /** Harvest several plots. */
  COP_ReqGetAll: 8,
  /** Upgrade several next seeds. */
  COP_UpAll: 9,
  /** Plant several plots. */
  COP_PlatAll: 10,
} as const;
export type CaiYuanOpDef = ValueOf<typeof CaiYuanOpDef>;

/** Request types of the war god's boss. */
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

/** Request types of the cross-server arena. */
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

/** Indexes of the war god's values. */
export const WarGodSPDef = {
  WG_QCnt: 0,
  WG_Order: 1,
  WG_OrderHong: 2,
  WG_QFightCnt: 5,
  WG_TTBuyCntMoBai: 8,
  WG_TTMoBaiFree: 9,
} as const;
export type WarGodSPDef = ValueOf<typeof WarGodSPDef>;

/** Request types of the cross-server championship. */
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

/** Keys of small numbers that the server stores for the client. */
export const SrvSaveDefine = {
  VIP_DOT: 1,
  /** 1 if changes don't apply to all line-ups. */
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
  /** Divination results go directly to the bag. */
  AUTO_IN_BAG: 16,
  /** Low heroes are sacrificed immediately after summoning. */
  AUTO_SELL: 17,
  /** Precious materials are hidden. */
  DNOT_SHOW_ZX: 18,
  /** The player was told about skipping fights. */
  Skip_Fight_Ani: 19,
  /** The player was told about ways to get stronger. */
  Have_Failed: 20,
  /** The last started step of the quest guide. */
  GUIDE_TASK_INDEX: 21,
  /** The player was greeted on the second day. */
  GREETED: 22,
  /** Highest campaign stage before which characters on the road have started a conversation. */
  LAST_TALK: 23,
  /** Highest campaign stage with a dialogue during its fight. */
  LAST_MOMENT: 24,
} as const;
export type SrvSaveDefine = ValueOf<typeof SrvSaveDefine>;
