/** Common interface of vector and bitmap fonts. */

import type { Texture } from 'pixi.js';

export interface Font {
  /** Height above and below the baseline, relative to the font size. */
  readonly above: number;
  readonly below: number;
  /** Width of a character relative to the font size, including kerning. */
  advance(character: string, before: string): number;
  /** The characters themselves, or their outlines if `stroke` is set. */
  glyphs(look: GlyphLook, stroke?: number): GlyphSet;
}

/** Everything that affects the shape of a character, so not its colour. */
export interface GlyphLook {
  fontSize: number;
  bold: boolean;
  italic: boolean;
}

/** The glyphs of a font in one style. */
export interface GlyphSet {
  /** Design pixels per pixel of the glyphs. */
  readonly pixel: number;
  /**
   * Whether glyphs are rendered at screen resolution, and therefore must be aligned with its
   * pixels.
   */
  readonly isExact: boolean;
  /** Number of subpixel positions; small letters would be spaced unevenly on whole pixels. */
  readonly steps: number;
  /** Returns the glyph for a subpixel offset, or null for a blank. */
  get(character: string, shift: number): Glyph | null;
}

/** Position relative to the pen on the baseline, and size, in pixels of the glyph. */
export interface Glyph {
  texture: Texture;
  left: number;
  top: number;
  width: number;
  height: number;
  /** Position in the texture in pixels. */
  x: number;
  y: number;
  /** Has its own colours, like emojis, and isn't tinted. */
  isColored: boolean;
}
