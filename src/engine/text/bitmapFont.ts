/** Bitmap fonts: a text file with the position of each character, and textures. */

import { type BitmapFontData, bitmapFontTextParser } from 'pixi.js';
import type { Files, Progress } from '../load/files';
import { defineKind } from '../load/kinds';
import { allOrNone, freePicture, type Picture, readPicture, textureOf } from '../load/picture';
import type { Font, Glyph, GlyphLook, GlyphSet } from './font';
import { fonts, nameOf } from './fonts';

declare module '../load/kinds' {
  interface Resources {
    /** Texts refer to the font by its file name. */
    bitmapFont: BitmapFont;
  }
}

/**
 * Converts the pixel measures of the font file into the two units of `Font`: `above`, `below` and
 * `advance` are relative to the font size, while glyphs stay in texture pixels and are scaled by
 * `pixel`.
 */
export class BitmapFont implements Font {
  readonly above: number;
  readonly below: number;
  private readonly glyphsByCharacter = new Map<string, Glyph>();

  constructor(
    readonly name: string,
    private readonly data: BitmapFontData,
    readonly pages: readonly Picture[],
  ) {
    // Distance from the top of a line to the baseline. With a line height of 50 and an offset of
    // 10 it is 40, so at size 40 `above` is 1 and `below` 0.25.
    const base = data.lineHeight - data.baseLineOffset;
    this.above = base / data.fontSize;
    this.below = data.baseLineOffset / data.fontSize;
    for (const [character, { page, x, y, width, height, xOffset, yOffset }] of Object.entries(
      data.chars,
    )) {
      const texture = textureOf(pages[page]!);
      // `yOffset` counts down from the top of the line, but `top` from the baseline: 8 - 40 = -32
      // starts the glyph 32 pixels above it.
      const place = { left: xOffset, top: yOffset - base, width, height, x, y };
      // Characters without width, such as spaces, get no glyph, but `advance` still finds them in
      // `data.chars`.
      if (width) this.glyphsByCharacter.set(character, { texture, ...place, isColored: true });
    }
  }

  /** Size at which characters are drawn without scaling. */
  get size(): number {
    return this.data.fontSize;
  }

  advance(character: string, before: string): number {
    // Characters missing from the font take no space. Kerning is stored with the right character
    // of a pair, under the left one.
    const char = this.data.chars[character];
    return char ? (char.xAdvance + (char.kerning[before] ?? 0)) / this.size : 0;
  }

  glyphs({ fontSize }: GlyphLook, stroke?: number): GlyphSet {
    // There are no outlines in a bitmap font, so with a stroke every character is blank.
    const get = (character: string) => (!stroke && this.glyphsByCharacter.get(character)) || null;
    return { pixel: fontSize / this.size, isExact: false, steps: 1, get };
  }
}

async function readBitmapFont(files: Files, path: string, progress?: Progress) {
  const data = bitmapFontTextParser.parse(await (await files.read(path)).text());
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  const pages = await allOrNone(
    data.pages.map(({ file }) => readPicture(files, folder + file, progress)),
    freePicture,
  );
  const font = new BitmapFont(nameOf(path), data, pages);
  // From here on `fonts.get` prefers this font to a vector font of the same name, and texts are
  // told to measure again.
  fonts.setBitmap(font.name, font);
  return font;
}

function freeBitmapFont({ name, pages }: BitmapFont) {
  // Unregistered first, so that `fonts.get` no longer returns a font whose pictures are freed.
  fonts.setBitmap(name, undefined);
  pages.forEach(freePicture);
}

defineKind('bitmapFont', { read: readBitmapFont, free: freeBitmapFont });
