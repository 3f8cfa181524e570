/**
 * Renders everything behind a window into one texture, so that phones don't redraw it in each
 * frame.
 */

import { type Container, RenderTexture, Sprite, type WebGLRenderer } from 'pixi.js';
import { mainTimer } from '../core/clock';
import { arePicturesMissing } from '../load/picture';
import type { Node } from './node';

export class StageSnapshot {
  /** Shows the snapshot, below everything else. */
  readonly sprite = new Sprite({ visible: false });
  /** The snapshot contains everything drawn up to and including this node. */
  private last: Node | undefined;
  private shown: Node[] = [];
  private isTaken = false;
  private texture: RenderTexture | undefined;

  show(last: Node | undefined) {
    for (const node of this.shown) {
      node.frozenSince = undefined;
      node.isRendered = true;
    }
    this.last = last;
    this.shown = last ? [...beside(last, 'before'), last] : [];
    for (const node of this.shown) node.frozenSince = mainTimer.frame;
    this.isTaken = false;
    this.sprite.visible = false;
    if (last) return;
    this.texture?.destroy(true);
    this.texture = undefined;
  }

  /** Must be called before each rendering of the stage. */
  take(renderer: WebGLRenderer, all: Container, width: number, height: number, resolution: number) {
    if (this.isTaken || !this.last) return;
    this.texture ??= RenderTexture.create({ width, height, resolution });
    this.sprite.texture = this.texture;
    const others = beside(this.last, 'after');
    for (const node of others) node.isRendered = false;
    renderer.render({ container: all, target: this.texture });
    for (const node of others) node.isRendered = true;
    // Take it again in the next frame, with the pictures that are still being reloaded.
    if (arePicturesMissing()) return;
    this.isTaken = true;
    for (const node of this.shown) node.isRendered = false;
    this.sprite.visible = true;
  }

  /** The GPU has lost all textures. */
  contextChange() {
    if (this.last) this.show(this.last);
  }
}

/** Returns everything drawn before or after a node and its descendants. */
export function beside(node: Node, side: 'before' | 'after'): Node[] {
  const { parent } = node;
  if (!parent) return [];
  const at = parent.children.indexOf(node);
  const siblings = side === 'before' ? parent.children.slice(0, at) : parent.children.slice(at + 1);
  return [...siblings, ...beside(parent, side)];
}
