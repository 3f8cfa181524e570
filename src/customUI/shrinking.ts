/** How whatever can be tapped answers a press: it shrinks a little towards its middle. */

import { type Node, type PointerEventName, Tween } from '#engine';

/** How much of its size a pressed node loses. */
const LOSS = 0.1;
export const SHRINK_MS = 100;
/** Longer than anybody keeps a finger down. */
const HELD_MS = 60_000;

export class Shrinking {
  private tween: Tween | undefined;
  private mark: Tween | undefined;
  /** How far the node is pressed in, from 0 to 1, and its scale when it isn't. */
  private _depth = 0;
  private restX = 1;
  private restY = 1;

  constructor(private readonly node: Node) {}

  press(isDown: boolean, time = SHRINK_MS) {
    this.tween?.clear();
    this.tween = Tween.to(this, { depth: Number(isDown) }, time);
  }

  /** For tabs and cells, which are no buttons: hand on what `pointed` is told. */
  follow(event: PointerEventName) {
    const isDown = event === 'press';
    if (!isDown && !(this._depth && (event === 'release' || event === 'out'))) return;
    this.press(isDown);
    // As long as something moves a cell, its list leaves it alone.
    this.mark?.clear();
    this.mark = Tween.to(this.node, {}, isDown ? HELD_MS : SHRINK_MS);
  }

  /** Gives the node its size back at once. */
  end() {
    this.tween?.clear();
    this.depth = 0;
  }

  /** The scale of the node at rest. */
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
    const share = 1 - LOSS * value;
    node.scale(this.restX * share, this.restY * share);
    // Without an anchor, too, it shrinks towards its middle.
    if (Number.isNaN(node.anchorX)) node.pivotX = (node.width / 2) * (1 - 1 / share);
    if (Number.isNaN(node.anchorY)) node.pivotY = (node.height / 2) * (1 - 1 / share);
  }
}
