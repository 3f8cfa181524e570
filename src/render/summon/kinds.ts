/** The kinds of summons in the hall, and what they cost. */

import type { OperResult } from '#logic/cusCmd/adapters';
import { owned } from '#logic/data/owned';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

/** What a summon has brought: its kind, how many, and the goods with their counts. */
export type Drawn = Pick<OperResult, 'nParam1' | 'nParam2' | 'nParam3' | 'errItems' | 'operItems'>;

/** Heroes of an event, by their items: no kind of the hall. */
export function drawnIn(items: readonly number[]): Drawn {
  const [errItems, operItems] = [[...items], items.map(() => 1)];
  return { nParam1: -1, nParam2: items.length, nParam3: 0, errItems, operItems };
}

/** What a result says, in numbers. */
export function read({ nParam1, nParam2, nParam3, errItems, operItems }: Drawn) {
  const [type, count, shown] = [nParam1, nParam2, nParam3].map(Number) as [number, number, number];
  const goods = errItems.map((id, at) => ({ id: Number(id), count: Number(operItems[at]) }));
  return { type, count, shown, goods };
}

export type SummonKind = Row<'suijicontrol_cp'>;

export const POINTS = 0;
export const FRIENDS = 2;
export const PREMIUM = 3;

/** The request's word for how many, and the number. */
export const ONE = 0;
export const TEN = 1;
export const HUNDRED = 2;
export const COUNTS = [1, 10, 100] as const;

/** Ten premium summons for ingots. */
export const TEN_PRICE = 2000;

/** An item or a resource, and how much of it. */
export interface Cost {
  id: number;
  count: number;
}

export function kindOf(type: number): SummonKind | undefined {
  return GetLB('suijicontrol_cp').where({ type })[0];
}

/** The item that pays for one; some kinds have none. */
export const itemCost = ({ itemCost: text }: SummonKind): Cost | undefined => costIn(text);
/** The resource that pays for one in its place. */
export const resourceCost = ({ srcCost: text }: SummonKind): Cost | undefined => costIn(text);

function costIn(text: string): Cost | undefined {
  const [id = 0, count] = StrUtils.GetNumArr(text);
  return count ? { id, count } : undefined;
}

/** What so many cost in the resource. */
export function priceOf(kind: SummonKind, count: number): number {
  const each = resourceCost(kind)?.count ?? 0;
  return kind.type === PREMIUM && count % 10 === 0 ? (TEN_PRICE * count) / 10 : each * count;
}

/** What so many summons are paid with now: an item, unless there are too few and a resource will do. */
export function payment(kind: SummonKind, count: number) {
  const rarer = costIn(kind.itemCost2);
  const item = rarer && owned(rarer.id) >= rarer.count * count ? rarer : itemCost(kind);
  const resource = resourceCost(kind);
  const isItem = !!item && (owned(item.id) >= item.count * count || !resource);
  const { id } = (isItem ? item : resource) ?? { id: 0 };
  const need = isItem ? item.count * count : priceOf(kind, count);
  return { isItem, id, need, have: owned(id) };
}
