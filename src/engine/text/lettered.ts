/**
 * A font that is used only for Chinese characters; letters, digits and punctuation come from
 * another one, in bold.
 */

import type { Font, Glyph, GlyphLook, GlyphSet } from './font';

const isLetter = (character: string) => character >= ' ' && character <= '~';

export class LetteredFont implements Font {
  readonly above: number;
  readonly below: number;

  constructor(
    private readonly chinese: Font,
    private readonly letters: Font,
  ) {
    this.above = chinese.above;
    this.below = chinese.below;
  }

  advance(character: string, before: string): number {
    return (isLetter(character) ? this.letters : this.chinese).advance(character, before);
  }

  glyphs(look: GlyphLook, stroke?: number): GlyphSet {
    const chinese = this.chinese.glyphs(look, stroke);
    const letters = this.letters.glyphs({ ...look, bold: true }, stroke);
    const get = (character: string, shift: number): Glyph | null =>
      (isLetter(character) ? letters : chinese).get(character, shift);
    const { pixel, isExact, steps } = chinese;
    return { pixel, isExact, steps, get };
  }
}
