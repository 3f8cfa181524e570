/** Activities: their numbers in the tables and in the protocol. */

import type { ValueOf } from './ValueOf';

/** Groups of activities, each with its own window. */
export const ActivityDefine = {
  AD_CHOOSELOTTERY: 0,
  AD_FULI: 1,
  AD_LIMIT: 2,
  AD_MERAGESVR: 3,
  AD_KAIFU: 4,
  AD_PANSHENG: 5,
  AD_PANSHENG2: 6,
  AD_LIMITBUY: 7,
  AD_LIMITZL: 8,
  AD_FULU: 9,
  AD_NeonDuiHuan: 10,
  AD_FEST: 11,
  AD_LegendSummon: 12,
  AD_WEEKBOOK: 13,
  AD_WEEKMINGGE: 14,
  AD_WEEKBAOSHI: 15,
  AD_Neon: 16,
  AD_FUDAI: 17,
  AD_WBOSS: 18,
  AD_LUCKYGOD: 19,
  AD_MINGGEUP: 20,
  AD_CUS: 21,
  AD_WeekCardLinShi: 22,
  AD_PAYYBRANK: 23,
  AD_XUNXIAN: 24,
  AD_ZHUBAORANK: 26,
  AD_XUYUANRANK: 28,
  AD_WeekCardShenBing: 29,
  AD_KOIAC: 30,
  AD_ZL3: 31,
  AD_SLTZ: 32,
  AD_XYZD: 33,
  AD_SOMENEWCARD: 34,
  AD_ZDPH: 35,
  AD_SHIZHUANG: 36,
  AD_ZIXUANFANPAI: 37,
  AD_SMXUANZE: 38,
  AD_MOJINRANK: 39,
  AD_CHOOSEZL: 40,
  AD_QIANKUN: 41,
  AD_MIRRORZL: 43,
  AD_HONGBAO: 44,
  AD_FEST3: 45,
  AD_JJCRANK: 46,
  AD_MINGYUNBAOZANG: 47,
  AD_FEIMAO: 48,
  AD_CANGBAOGE: 49,
  AD_KAOSHANG: 50,
  AD_WlxBox: 51,
  AD_Shake: 52,
  AD_GoldEgg: 53,
  AD_WeekCardDuoBao: 54,
  AD_WeekShenShou: 55,
  AD_ShouFa: 56,
  AD_WeekYuanShen: 57,
  AD_SubAct: 58,
  AD_BCHL: 59,
  AD_Hades: 60,
  AD_OpenSvr: 61,
  AD_LimitNew: 62,
  AD_Recharge: 63,
  AD_ZDPH1: 64,
  AD_XSZHLB: 65,
  AD_XinChunAc: 66,
  AD_ActCount: 67,
  AD_ZBRANK: 320,
} as const;
/**
 * Shares its name with the constant, so one import serves both as value and as type. It is derived
 * from the object, so a new entry needs no second edit here, and `as const` is what keeps the
 * numbers as literals instead of plain `number`. The numbers have gaps (25, 27 and 42 are absent,
 * and 67 is followed by 320), so don't loop over them by counting.
 */
export type ActivityDefine = ValueOf<typeof ActivityDefine>;

/** Activities that code speaks to by their number. */
export const ACMainIDType = {
  ACMainIDType_CPLAN: 1,
  ACMainIDType_DIANJIANG: 2,
  ACMainIDType_DIANSHICHENGJING: 3,
  ACMainIDType_LEVSTAR: 4,
  ACMainIDType_ALLPEOPLE_GIFT: 5,
  ACMainIDType_LOOPZHENGZHAN: 6,
  ACMainIDType_LOOPQFIGHT: 7,
  ACMainIDType_LOOPXS: 8,
  ACMainIDType_LOOPYUANZHENG: 9,
  ACMainIDType_LIMIT_ZHANLING: 10,
  ACMainIDType_LIMIT_BACK: 11,
  ACMainIDType_MUCHBETTER: 18,
  ACMainIDType_LOOPREFRESH: 21,
  ACMainIDType_RACETIMES: 22,
  ACMainIDType_SWEEPTIME: 23,
  ACMainIDType_FATETIMES: 24,
  ACMainIDType_ZJYJGOAL: 61,
  ACMainIDType_XIANSHIRANK_ZHAOMU: 92,
  ACMainIDType_XIANSHIRANK_LIEMING: 93,
  ACMainIDType_XIANSHIRANK_WUXUE: 94,
  ACMainIDType_XIANSHIRANK_XUYUAN: 95,
  ACMainIDType_XIANSHIRANK_ZHUGONG: 96,
  ACMainIDType_XIANSHIRANK_ZHUANGBEI: 97,
  ACMainIDType_XIANSHIRANK_BINGFA: 98,
} as const;
/**
 * These numbers overlap with those of `ActivityDefine`: 61 is `AD_OpenSvr` there but
 * `ACMainIDType_ZJYJGOAL` here. Types built from number literals don't tell the two apart, so the
 * compiler accepts a 61 from either list.
 */
export type ACMainIDType = ValueOf<typeof ACMainIDType>;

/** What a video is watched for. */
export const AdvertTypeDefine = {
  ATD_FREE_SUMMON: 0,
  ATD_MX: 1,
  ADT_DAYTASK: 2,
  ATD_JINGBI: 3,
  TDT_ZHENGZHANPRIZE: 4,
  ADT_GUOGUAN: 5,
} as const;
/**
 * 0 is a real value, `ATD_FREE_SUMMON`, so test for a missing value with `undefined`, not by
 * truthiness.
 */
export type AdvertTypeDefine = ValueOf<typeof AdvertTypeDefine>;

/** Limited lotteries. */
export const LimitDefine = {
  LD_TarLottery: 72,
  LD_GiftLottery: 73,
} as const;
/**
 * Neither number occurs in `ActivityDefine` or `ACMainIDType`, so a value from here can't be
 * mistaken for one of theirs.
 */
export type LimitDefine = ValueOf<typeof LimitDefine>;

/** Gifts for players who return. */
export const LimitHuiTuiDef = {
  LHTD_Normal: 0,
  LHTD_LIMIT: 1,
  LHTD_ZhuanShu: 2,
} as const;
/**
 * Here too 0 is a real value, `LHTD_Normal`, and a truthiness test would drop it.
 */
export type LimitHuiTuiDef = ValueOf<typeof LimitHuiTuiDef>;

/** Rank events across servers. */
export const RankType = {
  Kf_lieming: 25,
  Kf_xuyuan: 27,
  Kf_lingshi: 47,
  Kf_shenbing: 48,
  Kf_chongzhu: 49,
  Kf_yuanshen: 51,
  Kf_Act_haojie: 52,
  kf_jueji: 55,
  Kf_Act_ZhaoMu: 57,
  Kf_chongzhi: 60,
} as const;
/**
 * 25 and 27 are absent from `ActivityDefine`, but the other numbers occur there with another
 * meaning: 47 is `Kf_lingshi` here and `AD_MINGYUNBAOZANG` there. Keep track of which list a
 * number came from.
 */
export type RankType = ValueOf<typeof RankType>;

/** Messages, items and shops of the fate treasure. */
export const FateTreaCmd = {
  REQ_RWD: '28.35',
  MSG_INFO: '28.36',
  MSG_LOG: '28.37',
  Glft_INFO: '28.22',
  MSG_CHARGE: '28.15',
  BASE_INFO: '13.40',
  BASE_Change: '2.2',
  /** The generic result. */
  Draw_RES: '2.6',
  /** The item id of the draw token, counted in the bag. */
  Draw_Prop: 430000,
  Fate_RWD: 115,
  Fate_SORTSHOP: 116,
  Fate_RMBSHOP: 117,
} as const;
