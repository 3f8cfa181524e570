/**
 * Rows whose buttons act on what they show. If rows moved up when another one disappears, a tap
 * would hit its neighbour. So rows keep their places until the list is opened again.
 */

import type { Node } from '#engine';

/** The rows of each list that is open. */
const shown = new WeakMap<Node, readonly unknown[]>();

/**
 * Returns the current rows and, where they were, those that have gone since the list was opened. New
 * ones come last.
 */
export function withGone<Row extends object>(
  list: Node,
  current: readonly Row[],
  key: (row: Row) => unknown,
): (Row & { isGone: boolean })[] {
  const left = new Set(current.map(key));
  const before = (shown.get(list) ?? []) as readonly Row[];
  const rows = new Map([...before, ...current].map((row) => [key(row), row]));
  shown.set(list, [...rows.values()]);
  list.once('undisplay', shown, shown.delete, [list]);
  return [...rows].map(([id, row]) => ({ ...row, isGone: !left.has(id) }));
}

/** Starts again with the current rows, such as for another tab. */
export const dropGone = (list: Node) => shown.delete(list);
