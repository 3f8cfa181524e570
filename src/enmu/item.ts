/** Storage of items and resources. */

import type { AttrPair } from '#logic/tables/AttrPair';
import type { Row } from '#logic/tables/CmnTable';
import type { ItemPair } from '#logic/tables/ItemPair';
import type { ValueOf } from './ValueOf';

/** Places where an item can be. */
export const ContainerType = {
  CT_Equip: 1,
  /** Vault. */
  CT_CangKu: 2,
  CT_Normal: 3,
  /** The treasure bag; messages use 4 for it. */
  CT_Trea: 99,
} as const;
export type ContainerType = ValueOf<typeof ContainerType>;

/**
 * Resources, which are only counted and need no bag, as numbered in "ziyuanmeiju_cp". `ResTypeEm`
 * has the full list.
 */
export const Resource = {
  COPPER: 1,
  /** The premium currency. */
  INGOTS: 2,
  EXPERIENCE: 3,
  HERO_EXPERIENCE: 8,
  INSIGHT: 12,
  ENERGY: 17,
  WISH_POINTS: 23,
  /** For the beasts' island. */
  BEAST_STAMINA: 58,
  /** For the maids' visits. */
  STAMINA: 61,
} as const;

/** Keys of the player's record. */
export const CommonAttrNames = {
  CAN_CangKu: 'vault',
  CAN_Trea: 'treasure',
  CAN_Wel: 'wealth',
  CAN_VipLB: 'vipTpl',
  CAN_Heros: 'crets',
  CAN_MHero: 'mainRole',
  CAN_Bag: 'bag',
} as const;

/** Keys of a bag's data. */
export const BagAttrNames = {
  UGrid: 'usedGrid',
  Itms: 'items',
  YBGrid: 'ybGrid',
  CMaxGrid: 'canMaxGrid',
  MaxGrid: 'maxGrid',
} as const;

/** Kinds of goods in the auction house. */
export const BourseItemType = {
  Type_Item: 0,
  Type_HornEquip: 1,
  Type_Amulet: 2,
  Type_Fate: 3,
  Type_Ls: 4,
  Type_CanPo: 5,
} as const;
export type BourseItemType = ValueOf<typeof BourseItemType>;

/** Kinds of upgrades, as numbered in the table of their costs. */
export class BagUpgradeDefine {
  static readonly ZHENFA = 0;
  static readonly CHAR = 1;
  static readonly RIDE = 2;
  static readonly LordTF = 3;
  static readonly LordTY = 4;
  static readonly BeastOrder = 5;
  static readonly BeastUp = 6;
  /** Realm. */
  static readonly JingJie = 7;

  /**
   * Returns the cost of a step: resources, items, or both; undefined for unknown kinds of costs.
   */
  static getCostArr(step: Row<'normalresgrade_cp'>): (AttrPair | ItemPair)[] | undefined {
    if (step.reqType === 0) return [...step.srcCost];
    if (step.reqType === 1) return [...step.itemCost];
    return [2, 3, 4].includes(step.reqType) ? [...step.srcCost, ...step.itemCost] : undefined;
  }
}
