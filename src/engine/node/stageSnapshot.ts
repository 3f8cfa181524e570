/** All that lies behind a window, as one picture of how it was: a phone needn't draw it again for every frame. */

import { type Container, RenderTexture, Sprite, type WebGLRenderer } from 'pixi.js';
import { mainTimer } from '../core/clock';
import { arePicturesMissing } from '../load/picture';
import type { Node } from './node';

export class StageSnapshot {
  /** The picture itself, below all that is drawn. */
  readonly paint = new Sprite({ visible: false });
  /** The picture shows all that is drawn up to this node, and the node itself. */
  private last: Node | undefined;
  private shown: Node[] = [];
  private isTaken = false;
  private texture: RenderTexture | undefined;

  show(last: Node | undefined) {
    for (const node of this.shown) {
      node.stillSince = undefined;
      node.isPainted = true;
    }
    this.last = last;
    this.shown = last ? [...beside(last, 'before'), last] : [];
    for (const node of this.shown) node.stillSince = mainTimer.frame;
    this.isTaken = false;
    this.paint.visible = false;
    if (last) return;
    this.texture?.destroy(true);
    this.texture = undefined;
  }

  /** To be called before the stage is drawn. */
  take(renderer: WebGLRenderer, all: Container, width: number, height: number, resolution: number) {
    if (this.isTaken || !this.last) return;
    this.texture ??= RenderTexture.create({ width, height, resolution });
    this.paint.texture = this.texture;
    const others = beside(this.last, 'after');
    for (const node of others) node.isPainted = false;
    renderer.render({ container: all, target: this.texture });
    for (const node of others) node.isPainted = true;
    // The next frame takes it again.
    if (arePicturesMissing()) return;
    this.isTaken = true;
    for (const node of this.shown) node.isPainted = false;
    this.paint.visible = true;
  }

  /** The graphics card has lost all pictures. */
  contextChange() {
    if (this.last) this.show(this.last);
  }
}

/** What is drawn before or after a node and all that is in it. */
export function beside(node: Node, side: 'before' | 'after'): Node[] {
  const { parent } = node;
  if (!parent) return [];
  const at = parent.children.indexOf(node);
  const siblings = side === 'before' ? parent.children.slice(0, at) : parent.children.slice(at + 1);
  return [...siblings, ...beside(parent, side)];
}
