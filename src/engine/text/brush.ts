/** Draws the signs of one run: their outlines first, in a layer below all signs, then the signs themselves. */

import type { GlyphSet } from './font';
import { fonts } from './fonts';
import { glyphPages } from './glyphPages';
import type { Run, Sign } from './lines';
import type { TextPaint } from './textPaint';

/** Distance of an underline from the baseline and its thickness, at a size of 1. */
const UNDERLINE_DEPTH = 0.12;
const UNDERLINE_WIDTH = 0.06;
/** Keeps edges that lie between two of the screen's pixels from being rounded one here, one there. */
const NUDGE = 0.04;

export class Brush {
  private readonly glyphs: GlyphSet;
  private readonly color: string;
  private readonly stroke: number;

  constructor(
    private readonly paint: TextPaint,
    readonly run: Run,
    isOutline: boolean,
  ) {
    const { style } = run;
    this.stroke = isOutline ? style.stroke : 0;
    this.color = isOutline ? style.strokeColor : style.color;
    this.glyphs = fonts.get(style.font).glyphs(style, this.stroke);
  }

  /** Draws a sign whose pen stands at a point of the baseline. */
  draw({ text, width }: Sign, x: number, y: number) {
    const glyph = this.glyphs.get(text);
    const { pixel, isExact } = this.glyphs;
    if (glyph) {
      const color = glyph.isColored ? '#ffffff' : this.color;
      const sheet = this.paint.sheetFor(glyph.texture, color, isExact);
      const left = this.snap(x) + glyph.left * pixel;
      const top = this.snap(y) + glyph.top * pixel;
      sheet.add(glyph, left, top, glyph.width * pixel, glyph.height * pixel);
    }
    if (this.run.style.underline) this.underline(x, y, width);
  }

  private underline(x: number, y: number, width: number) {
    const { fontSize, underlineColor, letterSpacing } = this.run.style;
    const { texture, white } = glyphPages.last;
    const color = (!this.stroke && underlineColor) || this.color;
    const sheet = this.paint.sheetFor(texture, color, true);
    const edge = this.stroke / 2;
    const left = this.snap(x - edge);
    const top = this.snap(y + fontSize * UNDERLINE_DEPTH - edge);
    const right = this.snap(x + width + letterSpacing + edge);
    const height = Math.max(fontSize * UNDERLINE_WIDTH, this.glyphs.pixel) + edge * 2;
    sheet.add(white, left, top, right - left, height);
  }

  private snap(place: number): number {
    const { pixel, isExact } = this.glyphs;
    return isExact ? (Math.round(place / pixel) + NUDGE) * pixel : place;
  }
}
