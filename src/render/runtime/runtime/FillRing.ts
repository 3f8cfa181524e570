/** Progress ring that fills clockwise from the top: `view.ringWish.value = 0.4`. */

import { Box, Shape } from '#engine';

const WIDTH = 6;
const COLOUR = '#ffd36a';
const SHADE = '#2b1a26';
/** Number of line segments of a full ring. */
const PIECES = 96;
/** Extra width of a translucent line that smooths the edges, as shapes aren't antialiased. */
const SOFT = 1.4;

export class FillRing extends Box {
  private readonly line = new Shape();
  private _value = 0;
  private _colour = COLOUR;

  created() {
    this.addChild(this.line);
    this.draw();
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = Math.max(0, Math.min(1, value || 0));
    this.draw();
  }

  set colour(colour: string) {
    this._colour = colour;
    this.draw();
  }

  private draw() {
    const middle = this.width / 2;
    const radius = middle - WIDTH / 2;
    this.line.clear();
    const count = Math.round(PIECES * this._value);
    if (!count) return;
    const points = Array.from({ length: count + 1 }, (_, at) => {
      const angle = (at / PIECES) * 2 * Math.PI;
      return { x: middle + radius * Math.sin(angle), y: middle - radius * Math.cos(angle) };
    });
    const lines = [
      { line: SHADE, lineWidth: WIDTH + 2 },
      { line: this._colour, lineWidth: WIDTH - 1 },
    ];
    for (const { line, lineWidth } of lines) {
      this.line.path(points, { line, lineWidth: lineWidth + SOFT, alpha: 0.45 });
      this.line.path(points, { line, lineWidth });
    }
  }
}
