/** Summons in the hall: their kinds, what they cost, and what comes along. */

import { GlobalID } from '#enmu/GlobalID';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';

export type SummonKind = Row<'suijicontrol_cp'>;

export const POINTS = 0;
export const FRIENDS = 2;
export const PREMIUM = 3;

export const kindOf = (type: number): SummonKind | undefined =>
  GetLB('suijicontrol_cp').where({ type })[0];

/** A request's word for how many, and the numbers. */
export const ONE = 0;
export const TEN = 1;
export const HUNDRED = 2;
export const COUNTS = [1, 10, 100] as const;

/** An item or a resource, and how much of it. */
export interface Cost {
  id: number;
  count: number;
}

/** Ten premium summons cost less than ten times one. */
const TEN_PREMIUM = 2000;

/** The item that pays for one; some kinds have none. */
export const itemCost = ({ itemCost: text }: SummonKind): Cost | undefined => costIn(text);
/** The resource that pays for one in its place. */
export const resourceCost = ({ srcCost: text }: SummonKind): Cost | undefined => costIn(text);

export function costIn(text: string): Cost | undefined {
  const [id = 0, count] = StrUtils.GetNumArr(text);
  return count ? { id, count } : undefined;
}

/** What so many cost in the resource. */
export function priceOf(kind: SummonKind, count: number): number {
  const each = resourceCost(kind)?.count ?? 0;
  return kind.type === PREMIUM && count % 10 === 0 ? (TEN_PREMIUM * count) / 10 : each * count;
}

/** So many premium summons bring a gift, from this level on. */
export const GIFT = { item: 490014, price: 50, level: 10 };

/** Global values: what comes along with each premium summon, and how much of it. */
const CHARM = 408;
const CHARMS_EACH = 409;

export const charmsFor = (count: number): Cost => ({
  id: GlobalID.getVal(CHARM),
  count: GlobalID.getVal(CHARMS_EACH) * count,
});
