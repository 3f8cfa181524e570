/** Vector shapes: rectangles, circles and lines. */

import { Graphics, GraphicsContext } from 'pixi.js';
import type { Point } from '../node/matrix';
import { Node } from '../node/node';

export interface ShapeStyle {
  /** Fill colour; undefined for none. */
  fill?: string;
  /** Outline colour. */
  line?: string;
  lineWidth?: number;
  alpha?: number;
}

/**
 * `new Shape().rect(0, 0, 200, 80, { fill: '#000000', alpha: 0.5 }, 12)`; later shapes are drawn on
 * top.
 */
export class Shape extends Node {
  private drawing = new GraphicsContext();

  rect(x: number, y: number, width: number, height: number, style: ShapeStyle, corner = 0): this {
    if (corner) this.drawing.roundRect(x, y, width, height, corner);
    else this.drawing.rect(x, y, width, height);
    return this.paintPath(style);
  }

  circle(x: number, y: number, radius: number, style: ShapeStyle): this {
    this.drawing.circle(x, y, radius);
    return this.paintPath(style);
  }

  /** A line through all points. */
  path(points: readonly Point[], style: ShapeStyle): this {
    this.drawing.poly([...points], false);
    return this.paintPath(style);
  }

  clear(): this {
    this.drawing.clear();
    this.resized();
    return this;
  }

  override destroy() {
    super.destroy();
    this.drawing.destroy();
    // Drawing after `destroy` must not fail.
    this.drawing = new GraphicsContext();
  }

  protected override createDisplayObject(): Graphics {
    // Colour filters only affect batched objects.
    this.drawing.batchMode = 'batch';
    return new Graphics(this.drawing);
  }

  protected override measureWidth(): number {
    return Math.max(this.drawing.bounds.maxX, 0);
  }
  protected override measureHeight(): number {
    return Math.max(this.drawing.bounds.maxY, 0);
  }

  protected override get isDecor(): boolean {
    return true;
  }

  private paintPath({ fill, line, lineWidth = 1, alpha = 1 }: ShapeStyle): this {
    if (fill) this.drawing.fill({ color: fill, alpha });
    if (line) this.drawing.stroke({ color: line, width: lineWidth, alpha });
    this.resized();
    return this;
  }
}
