/**
 * Boxes that arrange their children in a row or column. Hidden children take no space. Children
 * anchored to both ends are skipped, as they are backgrounds.
 */

import type { Node } from '../node/node';
import { Box } from './box';

/** Space that a child takes along one axis, and how much of it is before its position. */
interface Extent {
  length: number;
  before: number;
}

abstract class LineBox<Align extends string> extends Box {
  private _space = 0;
  private _align: Align | 'none' = 'none';

  /** Gap between two children in pixels. */
  get space(): number {
    return this._space;
  }
  set space(value: number) {
    this._space = value;
    this.contentChanged();
  }

  /** Alignment across the line; by default children keep their positions. */
  get align(): Align | 'none' {
    return this._align;
  }
  set align(value: Align | 'none') {
    this._align = value;
    this.contentChanged();
  }

  protected override sizeChanged() {
    super.sizeChanged();
    if (this._align !== 'none') this.contentChanged();
  }

  protected override arrange() {
    const shown = this.children.filter((child) => child.visible && !this.isBackground(child));
    this.lineUp(shown);
    if (this._align !== 'none') this.alignAll(shown);
  }

  protected abstract isBackground(child: Node): boolean;
  protected abstract lineUp(shown: readonly Node[]): void;
  protected abstract alignAll(shown: readonly Node[]): void;
}

export class HBox extends LineBox<'top' | 'middle' | 'bottom'> {
  protected isBackground({ left, right }: Node) {
    return left !== undefined && right !== undefined;
  }

  protected lineUp(shown: readonly Node[]) {
    lineUpAcross(shown, this.space);
  }

  protected alignAll(shown: readonly Node[]) {
    const extents = shown.map(down);
    const room = this.hasSetHeight ? this.height : longest(extents);
    shown.forEach((child, i) => {
      const { length, before } = extents[i]!;
      child.y = (room - length) * shares[this.align] + before;
    });
  }
}

export class VBox extends LineBox<'left' | 'center' | 'right'> {
  protected isBackground({ top, bottom }: Node) {
    return top !== undefined && bottom !== undefined;
  }

  protected lineUp(shown: readonly Node[]) {
    lineUpDown(shown, this.space);
  }

  protected alignAll(shown: readonly Node[]) {
    const extents = shown.map(across);
    const room = this.hasSetWidth ? this.width : longest(extents);
    shown.forEach((child, i) => {
      const { length, before } = extents[i]!;
      child.x = (room - length) * shares[this.align] + before;
    });
  }
}

export function lineUpAcross(nodes: readonly Node[], space: number) {
  let offset = 0;
  for (const node of nodes) {
    const { length, before } = across(node);
    node.x = offset + before;
    offset += length + space;
  }
}

export function lineUpDown(nodes: readonly Node[], space: number) {
  let offset = 0;
  for (const node of nodes) {
    const { length, before } = down(node);
    node.y = offset + before;
    offset += length + space;
  }
}

/** Fraction of the free space before a child. */
const shares = { none: 0, top: 0, left: 0, middle: 0.5, center: 0.5, bottom: 1, right: 1 };

const across = (child: Node) => extent(child.width, child.originX, child.scaleX);
const down = (child: Node) => extent(child.height, child.originY, child.scaleY);

function extent(size: number, origin: number, scale: number): Extent {
  const before = scale < 0 ? origin - size : origin;
  return { length: size * Math.abs(scale), before: before * scale };
}

function longest(extents: readonly Extent[]): number {
  return Math.max(0, ...extents.map((extent) => extent.length));
}
