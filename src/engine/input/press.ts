/** One press, from the finger's coming down to its leaving: whether it is still a click, and what it may drag. */

import type { Point } from '../node/matrix';
import type { Node } from '../node/node';
import type { PointerInput } from './pointerInput';

/** How well a motion suits something that can be dragged. */
export enum Fit {
  /** Not at all, such as a motion across a list. */
  none = 0,
  /** It stands at its end and would only stretch. */
  stretch = 1,
  full = 2,
}

/** Something that a press can drag: a node, a scroll area, the knob of a slider. */
export interface Dragger {
  /** What lies in this node loses the pointer as soon as the drag begins. */
  readonly node: Node;
  /** Asked until one of all that the press could drag takes the motion; the best fit wins, then the innermost. */
  fit(dx: number, dy: number): Fit;
  /** Points are those of the stage. */
  begin(at: Point, input: PointerInput): void;
  move(at: Point): void;
  end(input: PointerInput): void;
}

export class Press {
  canClick = true;
  /** The pointer went further than a resting finger trembles. */
  moved = false;
  /** What is being dragged. */
  drag: Dragger | undefined;
  /** From the innermost outwards. */
  readonly draggers: Dragger[] = [];

  constructor(
    readonly from: Point,
    readonly time: number,
  ) {}

  /** Finds what the motion up to now drags, if anything. */
  choose(at: Point): Dragger | undefined {
    const dx = at.x - this.from.x;
    const dy = at.y - this.from.y;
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
