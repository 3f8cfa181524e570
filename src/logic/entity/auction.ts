/**
 * The auction house: what may be listed and for how much, through which phases a listing goes, and what a purchase costs.
 * For client and server.
 */

import { BourseItemType as Type } from '#enmu/item';
import type { pbSingleAuctionItem } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { CmnTable, type Row } from '../tables/CmnTable';

/** All is paid with coloured diamonds. */
export const DIAMONDS = 72;
/** Who holds this row of `tequanshop_cp` may sell. */
export const SELLERS = 6;

/** Listings on a page, */
export const PAGE = 10;
/** and those that one player may have, expired ones too. */
export const MOST_LISTINGS = 10;
export const LONGEST_DAYS = 7;
/** From one purchase to the next, in seconds. */
export const PURCHASE_PAUSE = 10;

/** Everybody can look at a new listing for so long before it has its plain price; in seconds since it was listed. */
const PUBLICITY = 3 * HOUR;
/** So long an expired listing is kept. */
const KEPT = 40 * DAY;

/** What is asked of "4.2". */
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

/** How it ends, where the client does more than say so. */
export const DONE = 0;
export const NO_SUCH_GOODS = 4;
export const WRONG_PRICE = 34;
export const TOO_FEW_LEFT = 39;

/** What a browsing player sorts by. */
export const SortKey = { time: 0, price: 1, likes: 2 } as const;

// ---- what may be listed ------------------------------------------------------------------------------

/** Kinds of items. */
const EQUIPMENT = 1;
const AMULET = 20;
const FATE = 13;
const ORNAMENT = 28;
const CHIP = 42;

/** The families in the order of their tabs. */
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
  /** In one listing. */
  most: number;
  /** For how many seconds nobody can buy it. */
  protection: number;
}

/** How an item may be listed; nothing for one that can't be. */
export function termsOf(id: number): Terms | undefined {
  const scope = CmnTable.GetItemLB(id)?.scope ?? '';
  if (StrUtils.isEmpty(scope)) return undefined;
  const [lowest = 0, highest = 0, most = 1, protection = 0] = StrUtils.GetNumArr(scope, '_');
  return { lowest, highest, most, protection };
}

/** All that can be listed of a family. */
export const goodsOf = (family: Type): Row<'wuping_cp_utf8'>[] =>
  CmnTable.GetLBList('wuping_cp_utf8').filter(
    (row) => !StrUtils.isEmpty(row.scope) && familyOf(row) === family,
  );

/** Of most things there is one in a listing. */
export const mostOf = (id: number, owned: number): number => {
  const { most = 1 } = termsOf(id) ?? {};
  return CmnTable.GetItemLB(id)?.type === CHIP ? Math.min(owned, most) : 1;
};

/** Subtypes of equipment: plain pieces, and those into which souls are cast. */
const [PLAIN, SOUL] = [1, 6];

/** Treasures stay with their owner, and so does what he has cast souls into. */
export const isFreeEquipment = (id: number, cast = 0): boolean => {
  const subType = CmnTable.GetItemLB(id)?.subType;
  return subType === PLAIN || (subType === SOUL && !cast);
};

/** Of fates only those are sold that have grown by nothing. */
export const isUntouched = (fate: { level: number; expVal: number }): boolean =>
  fate.level === 1 && !fate.expVal;

// ---- phases ------------------------------------------------------------------------------------------

export type Listing = Pick<
  pbSingleAuctionItem,
  'auctiontime' | 'auctionendtime' | 'itemid' | 'price'
>;

export type Phase = 'protected' | 'published' | 'onSale' | 'expired';

/** How a listing stands, and when that ends, in seconds since 1970: an expired one is given back then. */
export function phaseOf(listing: Listing, now: number): { phase: Phase; ends: number } {
  const { auctiontime: begun, auctionendtime: end, itemid } = listing;
  const free = begun + (termsOf(itemid)?.protection ?? 0);
  const known = begun + PUBLICITY;
  if (now >= end) return { phase: 'expired', ends: end + KEPT };
  if (now < free) return { phase: 'protected', ends: Math.min(free, end) };
  if (now < known) return { phase: 'published', ends: Math.min(known, end) };
  return { phase: 'onSale', ends: end };
}

// ---- prices ------------------------------------------------------------------------------------------

const TENTHS = 10;
/** So many tenths are let off; more of them cost a whole one. */
const LET_OFF = 4;

const whole = (tenths: number) => Math.floor(tenths / TENTHS) + (tenths % TENTHS > LET_OFF ? 1 : 0);

/** What so many of a listing cost; whoever can't wait until it is on sale pays a tenth more. */
export function costOf(price: number, count: number, phase: Phase): number {
  return whole(price * count * (TENTHS + (phase === 'published' ? 1 : 0)));
}

/** That tenth, of a single one. */
export const surcharge = (price: number): number => whole(price);
