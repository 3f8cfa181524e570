/** The fonts by name: those that were loaded, else whatever the browser has. */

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
    /** The name under which texts use the font: that of its file. */
    font: string;
  }
}

class Fonts extends Emitter<{ change: [] }> {
  /** Grows when texts have to be measured and drawn anew. */
  version = 0;
  private readonly bitmaps = new Map<string, Font>();
  private readonly vectors = new Map<string, Font>();
  private readonly families = new Map<string, string>();
  /** By the names of fonts whose letters can't be read, those that write them in their place. */
  private readonly writers = new Map<string, string>();

  constructor() {
    super();
    glyphAtlas.on('renew', this, this.forget);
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

  /** The device knows the font by another name. */
  setFamily(name: string, family: string) {
    this.families.set(name, family);
    glyphAtlas.renew();
  }

  /** Letters, digits and marks of a font are written in another one. */
  setLetters(name: string, writer: string) {
    this.writers.set(name, writer);
    glyphAtlas.renew();
  }

  /** A font has come; texts that were written without it are drawn anew. */
  arrived(name: string) {
    if (this.vectors.has(name)) glyphAtlas.renew();
  }

  /** Takes in a font that consists of pictures, or takes it out. */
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

/** "font/veltrin.woff2" holds the font "veltrin". */
export function nameOf(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
}
