/** Opening animation of lists: lines slide and fade in one after another. */

import { mainTimer } from '../core/clock';
import { Ease } from '../core/ease';
import { Tween } from '../core/tween';
import type { Node } from '../node/node';
import type { List } from './list';

export interface CascadeOptions {
  /** Duration per line in ms. */
  time?: number;
  /** Delay between two lines in ms. */
  gap?: number;
  /** Number of animated lines; the others appear immediately. */
  most?: number;
}

/** Each line slides in from the position of the next one. */
export function cascade(list: List, options: CascadeOptions = {}) {
  const { time = 150, gap = 50, most = 6 } = options;
  const { perLine, step } = list.grid;
  const cells = list.cells.slice(0, most * perLine);
  const axis = list.scrollsAcross ? 'x' : 'y';
  cells.forEach((cell, i) => {
    Tween.completeAll(cell);
    const delay = Math.floor(i / perLine) * gap;
    Tween.from(cell, { [axis]: cell[axis] + step }, time, { delay, ease: Ease.backOut });
    Tween.from(cell, { alpha: 0 }, time, { delay });
    // Still invisible, it would take the taps on the line that it waits for.
    if (!delay || !cell.mouseEnabled) return;
    cell.mouseEnabled = false;
    mainTimer.once(delay, cell, takeTaps);
  });
}

function takeTaps(this: Node) {
  this.mouseEnabled = true;
}
