/** Payments and shops. */

import type { ValueOf } from './ValueOf';

/** Kinds of goods sold for money. */
export const RmbPayType = {
  RP_Rmb: 1,
  RP_MCardLow: 2,
  RP_MCard1: 3,
  RP_XianYu: 5,
  RP_BuyCaiZuan: 34,
} as const;
export type RmbPayType = ValueOf<typeof RmbPayType>;

/** Kinds of shops. */
export const ShopKindDef = {
  SK_NormalItm: 0,
  SK_SomePoint: 1,
  SK_Baoshi: 2,
  SK_XiYou: 3,
  SK_AnWang: 4,
  SK_ShiLianTa: 6,
  SK_YuanZheng: 7,
  SK_WuJingShiLian: 8,
  SK_LianYu: 9,
  SK_GuoZhan: 12,
  SK_AnBao: 13,
  SK_Fashion: 999,
} as const;
export type ShopKindDef = ValueOf<typeof ShopKindDef>;

/** Conditions that unlock the shelves of a shop. */
export const ShopUnlockType = {
  LK_NONE: 0,
  /** Floors of the trial tower. */
  LK_SHILIANTA: 1,
  /** Stages of the campaign. */
  LK_ZHENGZHAN: 2,
  /** The endless trial. */
  LK_WUJINGSHILIAN: 3,
  /** Floors of the purgatory tower. */
  LK_LianYu: 4,
} as const;
export type ShopUnlockType = ValueOf<typeof ShopUnlockType>;
