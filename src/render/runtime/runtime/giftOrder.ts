/**
 * The order of gifts in lists. What is claimed or bought keeps its place until the page is opened
 * again, as a repeated tap would otherwise hit the next row, which may lead to another page.
 */

import type { Node } from '#engine';
import type { RewardState } from '#logic/entity/activities';
import { type Gift, giftStates } from './GiftRow';

interface Order<Row> {
  /** Lower ones come first; rows of the same rank keep their order. */
  rank(row: Row): number;
  /** Whether a tap on the row claims or buys it now. */
  canTake(row: Row): boolean;
  /** Identifies the row, or the series that it belongs to. */
  key(row: Row, at: number): unknown;
}

interface Place {
  rank: number;
  at: number;
}
/** By list, the places of all rows that could be taken since the page was opened. */
const kept = new WeakMap<Node, Map<unknown, Place>>();

export function inPlace<Row>(list: Node, rows: readonly Row[], order: Order<NoInfer<Row>>): Row[] {
  const places = kept.get(list) ?? new Map<unknown, Place>();
  kept.set(list, places);
  list.once('undisplay', null, orderAnew, [list]);
  const placed = rows.map((row, index) => {
    const key = order.key(row, index);
    const { rank, at } = places.get(key) ?? { rank: order.rank(row), at: index };
    const place = { rank: Math.min(rank, order.rank(row)), at };
    if (order.canTake(row)) places.set(key, place);
    return { row, ...place };
  });
  placed.sort((one, other) => one.rank - other.rank || one.at - other.at);
  return placed.map(({ row }) => row);
}

/** Lets claimed gifts leave their places with the next drawing, as if the page was opened again. */
export function orderAnew(list: Node) {
  kept.delete(list);
}

/**
 * Claimable gifts first, claimed ones last. Lists with several tabs need a key; by default it is
 * that of the gift, or its place in the table.
 */
export function firstToTake<One extends Pick<Gift, 'state' | 'key'>>(
  list: Node,
  gifts: readonly One[],
  key: (gift: One, at: number) => unknown = (gift, at) => gift.key ?? at,
): One[] {
  const rank = ({ state }: One) => giftStates.indexOf(state);
  return inPlace(list, gifts, { rank, canTake, key });
}
export const canTake = ({ state }: Pick<Gift, 'state'>) => state === 'ready' || state === 'sale';

/** The rewards of an activity, claimed ones last. */
export const takenLast = (list: Node, rewards: readonly RewardState[]): RewardState[] =>
  inPlace(list, rewards, {
    rank: ({ hasGet }) => Number(hasGet),
    canTake: ({ canGet }) => canGet,
    key: ({ tpl }) => tpl,
  });
