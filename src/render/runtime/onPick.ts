/**
 * Calls `picked` for each tap on a list entry, also for repeated taps on the same one: the
 * selection is reset each time.
 */

import { type Handler, handler, type List } from '#engine';

export function onPick(list: List, picked: Handler<[index: number]>) {
  list.selectHandler = handler(list, pick, [list, picked]);
}

function pick(list: List, picked: Handler<[index: number]>, index: number) {
  if (index < 0) return;
  list.selectedIndex = -1;
  picked.run(index);
}
