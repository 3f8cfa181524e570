/** All fonts by name: loaded ones, or else those of the browser. */

import { DOMAdapter } from 'pixi.js';
import { Emitter } from '../core/emitter';
import type { Files, Progress } from '../load/files';
import { defineKind } from '../load/kinds';
import type { Font } from './font';
import { glyphAtlas } from './glyphAtlas';
import { LetteredFont } from './lettered';
import { VectorFont } from './vectorFont';

declare module '../load/kinds' {
  interface Resources {
    /** The name by which texts refer to the font: its file name. */
    font: string;
  }
}

class Fonts extends Emitter<{ change: [] }> {
  /** Increases when texts have to be measured and rendered again. */
  version = 0;
  private readonly bitmaps = new Map<string, Font>();
  private readonly vectors = new Map<string, Font>();
  private readonly families = new Map<string, string>();
  /**
   * For some fonts, the name of another font that provides letters and digits, as their own are
   * illegible.
   */
  private readonly writers = new Map<string, string>();

  constructor() {
    super();
    glyphAtlas.on('clear', this, this.forget);
  }

  get(name: string): Font {
    const known = this.bitmaps.get(name) ?? this.vectors.get(name);
    if (known) return known;
    const own = new VectorFont(this.families.get(name) ?? name);
    const writer = this.writers.get(name);
    const font = writer ? new LetteredFont(own, this.get(writer)) : own;
    this.vectors.set(name, font);
    return font;
  }

  /** Returns the font for a whole text, which is another one while characters are missing. */
  forText(name: string, text: string): Font {
    const font = this.get(name);
    return font instanceof LetteredFont ? font.forText(text) : font;
  }

  /** Maps a font to its name on the device. */
  setFamily(name: string, family: string) {
    this.families.set(name, family);
    glyphAtlas.clear();
  }

  /** Takes letters, digits and punctuation of a font from another one. */
  setLetters(name: string, writer: string) {
    this.writers.set(name, writer);
    glyphAtlas.clear();
  }

  /** A font was loaded: texts rendered without it are updated. */
  arrived(name: string) {
    if (this.vectors.has(name)) glyphAtlas.clear();
  }

  /** Adds or removes a bitmap font. */
  setBitmap(name: string, font: Font | undefined) {
    if (font) this.bitmaps.set(name, font);
    else this.bitmaps.delete(name);
    this.changed();
  }

  private forget() {
    this.vectors.clear();
    this.changed();
  }

  private changed() {
    this.version++;
    this.emit('change');
  }
}

export const fonts = new Fonts();

async function readFont(files: Files, path: string, progress?: Progress): Promise<string> {
  const name = nameOf(path);
  const font = new FontFace(name, await (await files.read(path, progress)).arrayBuffer());
  DOMAdapter.get()
    .getFontFaceSet()
    ?.add(await font.load());
  fonts.arrived(name);
  return name;
}

defineKind('font', { read: readFont });

/** "font/veltrin.woff2" contains the font "veltrin". */
export function nameOf(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
}
