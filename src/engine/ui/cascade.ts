/** The way in which lists open: line after line slides and fades in. */

import { mainTimer } from '../core/clock';
import { Ease } from '../core/ease';
import type { Handler } from '../core/handler';
import { Tween } from '../core/tween';
import type { Node } from '../node/node';
import type { List } from './list';

export interface CascadeOptions {
  /** How long a line takes, in ms. */
  time?: number;
  /** From one line's start to the next one's. */
  gap?: number;
  /** Lines that come in so; further ones are there at once. */
  most?: number;
  /** Called when all have arrived. */
  done?: Handler;
}

/** Each line slides in from the place of the next one; until all have arrived, the cells hear no pointer. */
export function cascade(list: List, options: CascadeOptions = {}) {
  const { time = 150, gap = 50, most = 6, done } = options;
  const { perLine, step } = list.grid;
  const cells = list.cells.slice(0, most * perLine);
  const axis = list.scrollsAcross ? 'x' : 'y';
  cells.forEach((cell, at) => {
    Tween.completeAll(cell);
    const delay = Math.floor(at / perLine) * gap;
    Tween.from(cell, { [axis]: cell[axis] + step }, time, { delay, ease: Ease.backOut });
    Tween.from(cell, { alpha: 0 }, time, { delay });
  });
  list.content.mouseEnabled = false;
  const end = (Math.ceil(cells.length / perLine) - 1) * gap + time;
  mainTimer.once(Math.max(0, end), list.content, arrived, [done]);
}

function arrived(this: Node, done?: Handler) {
  this.mouseEnabled = true;
  done?.run();
}
