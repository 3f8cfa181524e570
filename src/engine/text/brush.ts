/** Draws the characters of one run. Outlines are drawn first, below all characters. */

import type { GlyphSet } from './font';
import { fonts } from './fonts';
import { glyphAtlas } from './glyphAtlas';
import { FIRST_WIDE_CHARACTER } from './graphemes';
import type { Grapheme, Run } from './lines';
import type { TextDisplay } from './textDisplay';

/** Distance of an underline from the baseline, and its thickness, relative to the font size. */
const UNDERLINE_DEPTH = 0.12;
const UNDERLINE_WIDTH = 0.06;
/** Prevents edges halfway between two screen pixels from being rounded inconsistently. */
const NUDGE = 0.04;

export class Brush {
  private readonly glyphs: GlyphSet;
  private readonly color: string;
  private readonly stroke: number;

  constructor(
    private readonly display: TextDisplay,
    readonly run: Run,
    isOutline: boolean,
  ) {
    const { style } = run;
    this.stroke = isOutline ? style.stroke : 0;
    this.color = isOutline ? style.strokeColor : style.color;
    this.glyphs = fonts.forText(style.font, run.text).glyphs(style, this.stroke);
  }

  /** Draws a character at a point of the baseline. */
  draw({ text, width }: Grapheme, x: number, y: number) {
    const { pixel, isExact, steps } = this.glyphs;
    const column = this.columnOf(x, text < FIRST_WIDE_CHARACTER ? steps : 1);
    const whole = isExact ? Math.floor(column) : column;
    const glyph = this.glyphs.get(text, column - whole);
    if (glyph) {
      const color = glyph.isColored ? '#ffffff' : this.color;
      const sheet = this.display.sheetFor(glyph.texture, color, isExact);
      const left = (whole + glyph.left + NUDGE) * pixel;
      const top = (this.columnOf(y) + glyph.top + NUDGE) * pixel;
      sheet.add(glyph, left, top, glyph.width * pixel, glyph.height * pixel);
    }
    if (this.run.style.underline) this.underline(x, y, width);
  }

  private underline(x: number, y: number, width: number) {
    const { fontSize, underlineColor, letterSpacing } = this.run.style;
    const { texture, white } = glyphAtlas.last;
    const { pixel } = this.glyphs;
    const color = (!this.stroke && underlineColor) || this.color;
    const sheet = this.display.sheetFor(texture, color, true);
    const edge = this.stroke / 2;
    const left = this.columnOf(x - edge) * pixel;
    const top = (this.columnOf(y + fontSize * UNDERLINE_DEPTH - edge) + NUDGE) * pixel;
    const right = this.columnOf(x + width + letterSpacing + edge) * pixel;
    const height = Math.max(fontSize * UNDERLINE_WIDTH, pixel) + edge * 2;
    sheet.add(white, left + NUDGE * pixel, top, right - left, height);
  }

  /** The nearest screen pixel, or fraction of one if `steps` is greater than 1. */
  private columnOf(place: number, steps = 1): number {
    const { pixel, isExact } = this.glyphs;
    return isExact ? Math.round((place / pixel) * steps) / steps : place / pixel;
  }
}
