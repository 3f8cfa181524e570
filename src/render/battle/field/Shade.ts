/**
 * Darkens a part of the battlefield by tinting it. A dark overlay on everything would cost as much
 * as drawing the ground.
 */

import { combatTimer, type Node, Tween } from '#engine';

/** Factors for red, green and blue in full darkness. */
const DUSK = [0.44, 0.48, 0.7];
const MS = 150;

export class Shade {
  private _depth = 0;

  constructor(private readonly node: Node) {}

  /** Darkness from 0 to 1. */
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
