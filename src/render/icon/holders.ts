/** Puts icon cells into the boxes that scenes leave for them. */

import { create, type Node } from '#engine';
import { GridBase } from './GridBase';
import { IconGrid } from './IconGrid';
import type { IconRecord } from './record';

/** Puts a cell into a box, in place of the one that was there. */
export function addIcon(holder: Node, icon: GridBase) {
  if (icon.parent !== holder) removeIcon(holder);
  holder.addChild(icon);
}

function removeIcon(holder: Node) {
  for (const child of [...holder.children]) if (child instanceof GridBase) child.destroy();
}

/** Shows an item in a box, in the cell that is there or else in a new one. */
export function refreshIcon(
  holder: Node,
  icon: IconGrid | undefined | null,
  item: IconRecord,
): IconGrid {
  if (!icon || icon.destroyed) {
    const made = create(IconGrid, item, holder.width, holder.height);
    addIcon(holder, made);
    return made;
  }
  icon.info = item;
  return icon;
}
