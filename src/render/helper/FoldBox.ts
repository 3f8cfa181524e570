/** A collapsible row. Unfolding it folds its siblings. */

import { Box, Tween } from '#engine';

declare module '#engine' {
  interface NodeEvents {
    /**
     * Emitted after folding or unfolding; `risen` is the distance in px by which the row has moved
     * up.
     */
    expend: [risen: number];
  }
}

const TURN_MS = 200;

export abstract class FoldBox extends Box {
  _extend = false;
  /** Folded height, in px. */
  private foldedHeight = 0;

  created() {
    this.foldedHeight = this.height;
    this.title.on('click', this, this.toggle);
  }

  /** Unfolded height, in px. */
  protected abstract get fullHeight(): number;

  /** The header, and the part that unfolds. */
  protected get title() {
    return this.getChildByName<Box>('detail')!;
  }
  protected get rest() {
    return this.getChildByName<Box>('cont')!;
  }

  /** Whether it is folded, despite the name. */
  get extend(): boolean {
    return this._extend;
  }
  set extend(isFolded) {
    const { y } = this;
    this._extend = isFolded;
    if (!isFolded) this.foldOthers();
    this.draw(isFolded);
    this.emit('expend', y - this.y);
  }
  private toggle() {
    this.extend = !this.extend;
  }
  private foldOthers() {
    for (const other of this.parent?.children ?? []) {
      if (other !== this && other instanceof FoldBox && !other.extend) other.extend = true;
    }
  }

  protected draw(isFolded: boolean) {
    this.height = this.getChildByName('bg')!.height = isFolded
      ? this.foldedHeight
      : this.fullHeight;
    this.rest.visible = !isFolded;
    this.rest.alpha = 0;
    Tween.to(this.rest, { alpha: 1 }, TURN_MS);
    Tween.to(this.title.getChildByName('arrow')!, { rotation: isFolded ? 0 : 180 }, TURN_MS);
  }
}
