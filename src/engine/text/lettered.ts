/** A font of which only the Chinese signs are used: letters, digits and marks come from another one, in bold. */

import type { Font, Glyph, GlyphLook, GlyphSet } from './font';

const isLetter = (sign: string) => sign >= ' ' && sign <= '~';

export class LetteredFont implements Font {
  readonly above: number;
  readonly below: number;

  constructor(
    private readonly signs: Font,
    private readonly letters: Font,
  ) {
    this.above = signs.above;
    this.below = signs.below;
  }

  advance(sign: string, before: string): number {
    return (isLetter(sign) ? this.letters : this.signs).advance(sign, before);
  }

  glyphs(look: GlyphLook, stroke?: number): GlyphSet {
    const signs = this.signs.glyphs(look, stroke);
    const letters = this.letters.glyphs({ ...look, bold: true }, stroke);
    const get = (sign: string, shift: number): Glyph | null =>
      (isLetter(sign) ? letters : signs).get(sign, shift);
    const { pixel, isExact, steps } = signs;
    return { pixel, isExact, steps, get };
  }
}
