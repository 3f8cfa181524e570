/** Centres the visible buttons of a tip, in as many rows as needed. */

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
      let x = (this.width - widthOf(row)) / 2;
      for (const button of row) {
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
