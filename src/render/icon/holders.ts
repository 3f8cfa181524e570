/** Helpers for placing icon cells in the boxes of scenes. */

import { create, type Node } from '#engine';
import { GridBase } from './GridBase';
import { IconGrid } from './IconGrid';
import type { IconRecord } from './record';

/** Adds a cell to a box and removes the previous one. */
export function addIcon(holder: Node, icon: GridBase) {
  if (icon.parent !== holder) removeIcon(holder);
  holder.addChild(icon);
}

function removeIcon(holder: Node) {
  for (const child of [...holder.children]) if (child instanceof GridBase) child.destroy();
}

/** Shows an item in a box. Reuses the given cell if it still exists. */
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
