/** The press animation: a node shrinks slightly towards its centre. */

import { type Node, type PointerEventName, Tween } from '#engine';

/** Fraction of the size that a pressed node loses. */
const SHRINKAGE = 0.1;
export const SHRINK_MS = 100;
/** Longer than any press, in ms. */
const HELD_MS = 60_000;

export class PressAnimation {
  private tween: Tween | undefined;
  private mark: Tween | undefined;
  /** The node was pressed, even if the animation hasn't begun yet. */
  private isHeld = false;
  /** Progress of the animation from 0 to 1, and the scale at rest. */
  private _depth = 0;
  private restX = 1;
  private restY = 1;

  constructor(private readonly node: Node) {}

  press(isDown: boolean, time = SHRINK_MS) {
    this.tween?.clear();
    this.tween = Tween.to(this, { depth: Number(isDown) }, time);
  }

  /** For nodes that aren't buttons: must be called with the events of `pointed`. */
  follow(event: PointerEventName) {
    const isDown = event === 'press';
    if (!isDown && !(this.isHeld && (event === 'release' || event === 'out'))) return;
    this.isHeld = isDown;
    this.press(isDown);
    // Lists don't reposition cells that have a running tween.
    this.mark?.clear();
    this.mark = Tween.to(this.node, {}, isDown ? HELD_MS : SHRINK_MS);
  }

  /** Immediately restores the size. */
  end() {
    this.tween?.clear();
    this.depth = 0;
  }

  /** Scale of the node at rest. */
  get restScale(): number {
    return this._depth ? this.restX : this.node.scaleX;
  }

  private get depth(): number {
    return this._depth;
  }
  private set depth(value: number) {
    const { node } = this;
    if (!this._depth) [this.restX, this.restY] = [node.scaleX, node.scaleY];
    this._depth = value;
    const share = 1 - SHRINKAGE * value;
    node.scale(this.restX * share, this.restY * share);
    // Without an anchor, adjust the pivot to shrink towards the centre.
    if (Number.isNaN(node.anchorX)) node.pivotX = (node.width / 2) * (1 - 1 / share);
    if (Number.isNaN(node.anchorY)) node.pivotY = (node.height / 2) * (1 - 1 / share);
  }
}
