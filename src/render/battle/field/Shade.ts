/** How dark a part of the battlefield is. A dark sheet over everything would cost as much as the ground itself. */

import { combatTimer, type Node, Tween } from '#engine';

/** What is left of each colour in the dark around a great skill. */
const DUSK = [0.44, 0.48, 0.7];
const MS = 150;

export class Shade {
  private _depth = 0;

  constructor(private readonly node: Node) {}

  /** From 0 to 1. */
  get depth(): number {
    return this._depth;
  }
  set depth(depth: number) {
    this._depth = depth;
    this.node.tint = `#${DUSK.map((left) => toHex(1 - depth * (1 - left))).join('')}`;
  }

  turn(isDark: boolean) {
    Tween.clearAll(this);
    const depth = isDark ? 1 : 0;
    if (depth !== this._depth) Tween.to(this, { depth }, MS, { clock: combatTimer });
  }
  lift() {
    Tween.clearAll(this);
    if (this._depth) this.depth = 0;
  }
}

const toHex = (share: number) =>
  Math.round(255 * share)
    .toString(16)
    .padStart(2, '0');
