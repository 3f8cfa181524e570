/** What texts ask of a font, whether it is drawn from outlines or consists of pictures. */

import type { Texture } from 'pixi.js';

export interface Font {
  /** Reach of a line above and below the baseline, at a size of 1. */
  readonly above: number;
  readonly below: number;
  /** Room that a sign takes at a size of 1; some letters stand nearer to the one before. */
  advance(sign: string, before: string): number;
  /** The signs themselves, or with a stroke their edges, drawn with a line of that width. */
  glyphs(look: GlyphLook, stroke?: number): GlyphSet;
}

/** All that changes the shape of a sign; its colour doesn't. */
export interface GlyphLook {
  fontSize: number;
  bold: boolean;
  italic: boolean;
}

/** The pictures of a font's signs in one look. */
export interface GlyphSet {
  /** Design pixels for one pixel of the glyphs. */
  readonly pixel: number;
  /** Has the screen's own pixels, and is sharp where it stands exactly on them. */
  readonly isExact: boolean;
  /** How many places between two pixels a letter can take; small ones would stand unevenly on whole pixels. */
  readonly steps: number;
  /** The glyph for a place so far behind a whole pixel; nothing for a blank. */
  get(sign: string, shift: number): Glyph | null;
}

/** Place and size are in pixels of the glyph, from where the pen stands on the baseline. */
export interface Glyph {
  texture: Texture;
  left: number;
  top: number;
  width: number;
  height: number;
  /** Where the picture begins in the texture, in pixels. */
  x: number;
  y: number;
  /** Has colours of its own, as emojis do; the text's colour leaves them alone. */
  isColored: boolean;
}
