/**
 * A font that is used only for Chinese characters; letters, digits and punctuation come from
 * another one, in bold.
 */

import type { Font, Glyph, GlyphLook, GlyphSet } from './font';
import type { VectorFont } from './vectorFont';

const isLetter = (character: string) => character >= ' ' && character <= '~';
const chineseCharacter = /\p{Script=Han}/u;

export class LetteredFont implements Font {
  readonly above: number;
  readonly below: number;
  private readonly letters: Font;

  constructor(
    private readonly chinese: VectorFont,
    letters: Font,
  ) {
    this.above = chinese.above;
    this.below = chinese.below;
    this.letters = new BoldFont(letters);
  }

  /**
   * Returns the font of the letters for a text with Chinese characters that this font lacks, or that
   * are still loading, so that no title mixes two fonts.
   */
  forText(text: string): Font {
    const isMissing = (character: string) =>
      chineseCharacter.test(character) && !this.chinese.has(character);
    return Array.from(text).some(isMissing) ? this.letters : this;
  }

  advance(character: string, before: string): number {
    return (isLetter(character) ? this.letters : this.chinese).advance(character, before);
  }

  glyphs(look: GlyphLook, stroke?: number): GlyphSet {
    const chinese = this.chinese.glyphs(look, stroke);
    const letters = this.letters.glyphs(look, stroke);
    const get = (character: string, shift: number): Glyph | null =>
      (isLetter(character) ? letters : chinese).get(character, shift);
    const { pixel, isExact, steps } = chinese;
    return { pixel, isExact, steps, get };
  }
}

/** A font that is always bold. */
class BoldFont implements Font {
  readonly above: number;
  readonly below: number;

  constructor(private readonly font: Font) {
    this.above = font.above;
    this.below = font.below;
  }

  advance(character: string, before: string): number {
    return this.font.advance(character, before);
  }

  glyphs(look: GlyphLook, stroke?: number): GlyphSet {
    return this.font.glyphs({ ...look, bold: true }, stroke);
  }
}
