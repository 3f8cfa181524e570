/**
 * Rows of requests that the player answers one by one. Answered ones keep their places, without
 * buttons, until the list is opened again: a repeated tap would otherwise answer the next one.
 */

import type { Node } from '#engine';

/** The rows of each list that is open. */
const shown = new WeakMap<Node, readonly unknown[]>();

/** Returns the waiting rows and, where they were, those answered since the list was opened. */
export function withAnswered<Row extends object>(
  list: Node,
  waiting: readonly Row[],
  key: (row: Row) => unknown,
): (Row & { isAnswered: boolean })[] {
  const left = new Map(waiting.map((row) => [key(row), row]));
  const before = (shown.get(list) ?? []) as readonly Row[];
  const rows = new Map([...before, ...waiting].map((row) => [key(row), row]));
  shown.set(list, [...rows.values()]);
  list.once('undisplay', shown, shown.delete, [list]);
  return [...rows].map(([id, row]) => ({ ...row, isAnswered: !left.has(id) }));
}
