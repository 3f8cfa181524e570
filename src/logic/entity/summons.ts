/** Summons in the hall: kinds, costs and extras. */

import { GlobalID } from '#enmu/GlobalID';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';

export type SummonKind = Row<'suijicontrol_cp'>;

export const POINTS = 0;
export const FRIENDS = 2;
export const PREMIUM = 3;

export const kindOf = (type: number): SummonKind | undefined =>
  GetLB('suijicontrol_cp').where({ type })[0];

/** Codes for the number of summons in requests. */
export const ONE = 0;
export const TEN = 1;
export const HUNDRED = 2;
export const COUNTS = [1, 10, 100] as const;

/** An amount of an item or a resource. */
export interface Cost {
  id: number;
  count: number;
}

/** Price of ten premium summons, which is lower than ten single ones. */
const TEN_PREMIUM = 2000;

/** The item that pays for one summons; some kinds have none. */
export const itemCost = ({ itemCost: text }: SummonKind): Cost | undefined => costIn(text);
/** The resource that can be paid instead. */
export const resourceCost = ({ srcCost: text }: SummonKind): Cost | undefined => costIn(text);

export function costIn(text: string): Cost | undefined {
  const [id = 0, count] = StrUtils.GetNumArr(text);
  return count ? { id, count } : undefined;
}

/** Price of `count` summons in the resource. */
export function priceOf(kind: SummonKind, count: number): number {
  const each = resourceCost(kind)?.count ?? 0;
  return kind.type === PREMIUM && count % 10 === 0 ? (TEN_PREMIUM * count) / 10 : each * count;
}

/** Gift for a number of premium summons, from this level on. */
export const GIFT = { item: 490014, price: 50, level: 1 };

/** Ids of global values: the item granted with each premium summons, and its count. */
const CHARM = 408;
const CHARMS_EACH = 409;

export const charmsFor = (count: number): Cost => ({
  id: GlobalID.getVal(CHARM),
  count: GlobalID.getVal(CHARMS_EACH) * count,
});
