/**
 * Rules of the auction house, shared by client and server: what can be listed at which price, the
 * phases of a listing, and the cost of a purchase.
 */

import { BourseItemType as Type } from '#enmu/item';
import type { pbSingleAuctionItem } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Currency of the auction house: coloured diamonds. */
export const DIAMONDS = 72;
/** Only owners of this row of `tequanshop_cp` may sell. */
export const SELLERS = 6;

/** Listings per page. */
export const PAGE = 10;
/** Maximum listings per player, including expired ones. */
export const MAX_LISTINGS = 10;
export const MAX_DAYS = 7;
/** Minimum time between two purchases, in seconds. */
export const PURCHASE_PAUSE = 10;

/**
 * During this period a new listing is public, but costs a surcharge; in seconds since it was
 * listed.
 */
const PUBLIC_SECONDS = 3 * HOUR;
/** How long expired listings are stored, in seconds. */
const STORED_SECONDS = 40 * DAY;

/** Request types of "4.2". */
export const Query = {
  own: 0,
  list: 1,
  browse: 2,
  takeDown: 3,
  takeBack: 4,
  relist: 5,
  buy: 6,
  withdraw: 7,
  like: 8,
  unlike: 9,
  share: 10,
} as const;

/** Result codes that the client handles specially. */
export const DONE = 0;
export const NO_SUCH_GOODS = 4;
export const WRONG_PRICE = 34;
export const TOO_FEW_LEFT = 39;

export const SortKey = { time: 0, price: 1, likes: 2 } as const;

// ---- listings -----------------------------------------------------------------------------------

const EQUIPMENT = 1;
const AMULET = 20;
const FATE = 13;
const ORNAMENT = 28;
const CHIP = 42;

/** Families in tab order. */
export const FAMILIES: readonly Type[] = [
  Type.Type_CanPo,
  Type.Type_HornEquip,
  Type.Type_Amulet,
  Type.Type_Fate,
  Type.Type_Ls,
  Type.Type_Item,
];

const families: Record<number, Type> = {
  [EQUIPMENT]: Type.Type_HornEquip,
  [AMULET]: Type.Type_Amulet,
  [FATE]: Type.Type_Fate,
  [ORNAMENT]: Type.Type_Ls,
  [CHIP]: Type.Type_CanPo,
};

export const familyOf = ({ type }: Pick<Row<'wuping_cp_utf8'>, 'type'>): Type =>
  families[type] ?? Type.Type_Item;

export interface Terms {
  lowest: number;
  highest: number;
  /** Maximum count per listing. */
  most: number;
  /** Period in which nobody can buy it, in seconds. */
  protection: number;
}

/** Price range and limits for listing an item; undefined if it can't be listed. */
export function termsOf(id: number): Terms | undefined {
  const scope = GetLB('wuping_cp_utf8').find(id)?.scope ?? '';
  if (StrUtils.isEmpty(scope)) return undefined;
  const [lowest = 0, highest = 0, most = 1, protection = 0] = StrUtils.GetNumArr(scope, '_');
  return { lowest, highest, most, protection };
}

/** All items of a family that can be listed. */
export const goodsOf = (family: Type): Row<'wuping_cp_utf8'>[] =>
  CmnTable.GetLBList('wuping_cp_utf8').filter(
    (row) => !StrUtils.isEmpty(row.scope) && familyOf(row) === family,
  );

/** Only chips can be listed in stacks. */
export const mostOf = (id: number, owned: number): number => {
  const { most = 1 } = termsOf(id) ?? {};
  return CmnTable.GetItemLB(id)?.type === CHIP ? Math.min(owned, most) : 1;
};

/** Subtypes of equipment: plain pieces, and those that souls can be cast into. */
const [PLAIN, SOUL] = [1, 6];

/** Treasures can't be traded, nor can pieces that souls were cast into. */
export const isFreeEquipment = (id: number, cast = 0): boolean => {
  const subType = CmnTable.GetItemLB(id)?.subType;
  return subType === PLAIN || (subType === SOUL && !cast);
};

/** Fates can only be sold if they never gained experience. */
export const isUntouched = (fate: { level: number; expVal: number }): boolean =>
  fate.level === 1 && !fate.expVal;

// ---- phases -------------------------------------------------------------------------------------

export type Listing = Pick<
  pbSingleAuctionItem,
  'auctiontime' | 'auctionendtime' | 'itemid' | 'price'
>;

export type Phase = 'protected' | 'published' | 'onSale' | 'expired';

/**
 * Phase of a listing and its end, in seconds since 1970. An expired listing is returned when its
 * phase ends.
 */
export function phaseOf(listing: Listing, now: number): { phase: Phase; ends: number } {
  const { auctiontime: begun, auctionendtime: end, itemid } = listing;
  const free = begun + (termsOf(itemid)?.protection ?? 0);
  const known = begun + PUBLIC_SECONDS;
  if (now >= end) return { phase: 'expired', ends: end + STORED_SECONDS };
  if (now < free) return { phase: 'protected', ends: Math.min(free, end) };
  if (now < known) return { phase: 'published', ends: Math.min(known, end) };
  return { phase: 'onSale', ends: end };
}

// ---- prices -------------------------------------------------------------------------------------

const TENTHS = 10;
/** Up to this many tenths are rounded down, more are rounded up. */
const ROUNDED_DOWN = 4;

const whole = (tenths: number) =>
  Math.floor(tenths / TENTHS) + (tenths % TENTHS > ROUNDED_DOWN ? 1 : 0);

/** Cost of `count` pieces; during the publicity period buyers pay a tenth more. */
export function costOf(price: number, count: number, phase: Phase): number {
  return whole(price * count * (TENTHS + (phase === 'published' ? 1 : 0)));
}

/** The surcharge on a single piece. */
export const surcharge = (price: number): number => whole(price);
