/** The state of one press: whether it can still become a click, and what it can drag. */

import type { Point } from '../node/matrix';
import type { Node } from '../node/node';
import type { PointerInput } from './pointerInput';

/** How well a movement suits something that can be dragged. */
export enum Fit {
  /** Doesn't suit it, such as a horizontal movement in a vertical list. */
  none = 0,
  /** It is at its end, and would only stretch. */
  stretch = 1,
  full = 2,
}

/** A position of the pointer, in stage coordinates, and its time as of the events' `timeStamp`. */
export interface Step extends Point {
  readonly time: number;
}

/** Something that can be dragged: a node, a scroll area, the handle of a slider. */
export interface Dragger {
  /** Nodes inside this one lose the pointer when the drag starts. */
  readonly node: Node;
  /** Called until a draggable accepts the movement. The best fit wins, then the innermost. */
  fit(dx: number, dy: number): Fit;
  /** `from` is where the movement began that starts the drag; `move` follows with its end. */
  begin(from: Step, input: PointerInput): void;
  move(to: Step): void;
  end(time: number, input: PointerInput): void;
}

export class Press {
  canClick = true;
  /** The pointer has moved beyond `DRAG_THRESHOLD`. */
  moved = false;
  /** What is being dragged. */
  drag: Dragger | undefined;
  /** Candidates for the drag, innermost first. */
  readonly draggers: Dragger[] = [];

  constructor(
    readonly from: Point,
    readonly time: number,
  ) {}

  /** Returns what the movement so far drags, if anything. */
  choose(point: Point): Dragger | undefined {
    const dx = point.x - this.from.x;
    const dy = point.y - this.from.y;
    let best: Dragger | undefined;
    let bestFit = Fit.none;
    for (const dragger of this.draggers) {
      const fit = dragger.node.displayed ? dragger.fit(dx, dy) : Fit.none;
      if (fit <= bestFit) continue;
      best = dragger;
      bestFit = fit;
    }
    return best;
  }
}
