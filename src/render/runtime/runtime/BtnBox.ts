/**
 * Centres the visible buttons of a tip, in as many rows as needed. If the first has `left`, it stays
 * there, and the others are at the right edge.
 */

import { Box, type Node } from '#engine';

const SPACE = 20;

export class BtnBox extends Box {
  created() {
    this.renderBtns();
  }

  /** Call this after hiding or showing buttons. */
  renderBtns() {
    let y = 0;
    for (const row of this.rows()) {
      const [first] = row;
      const isSplit = first?.left !== undefined;
      if (isSplit) first.y = y + first.originY;
      const others = isSplit ? row.slice(1) : row;
      let x = (this.width - widthOf(others)) / (isSplit ? 1 : 2);
      for (const button of others) {
        button.pos(x + button.originX, y + button.originY);
        x += button.width + SPACE;
      }
      y += Math.max(...row.map((button) => button.height)) + SPACE;
    }
    this.height = Math.max(0, y - SPACE);
  }

  private rows(): Node[][] {
    const rows: Node[][] = [];
    for (const button of this.children) {
      if (!button.visible) continue;
      const row = rows.at(-1);
      if (row && widthOf([...row, button]) <= this.width) row.push(button);
      else rows.push([button]);
    }
    return rows;
  }
}

function widthOf(buttons: readonly Node[]): number {
  const widths = buttons.reduce((sum, button) => sum + button.width, 0);
  return widths + SPACE * (buttons.length - 1);
}
