/** Has a tap on an entry of a list answered each time, also twice on the same one: nothing stays selected. */

import { type Handler, handler, type List } from '#engine';

export function onPick(list: List, picked: Handler<[index: number]>) {
  list.selectHandler = handler(list, pick, [list, picked]);
}

function pick(list: List, picked: Handler<[index: number]>, index: number) {
  if (index < 0) return;
  list.selectedIndex = -1;
  picked.run(index);
}
