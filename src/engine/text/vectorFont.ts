/** A font of outlines, as the browser has them: signs are measured once, and drawn once for each look. */

import { DOMAdapter } from 'pixi.js';
import { getOrMake } from '../core/maps';
import { stage } from '../node/stage';
import type { Font, Glyph, GlyphLook, GlyphSet } from './font';
import { glyphPages } from './glyphPages';

/** Signs are measured so large that rounding doesn't show. */
const MEASURED_SIZE = 1000;
/** Height of a line, at a size of 1. */
const LINE_HEIGHT = 1.25;
/** Middle of Chinese signs, digits and capitals, above the baseline. */
const MIDDLE = 0.37;
/** Larger signs are stretched. */
const LARGEST_GLYPH = 256;
/** Smaller letters are drawn also for places between the screen's pixels. */
const FIRST_EVEN_SIZE = 24;
/** How much bold thickens the lines of a sign, and how far italic leans it, at a size of 1. */
const BOLDNESS = 0.03;
const SLANT = 0.2;

const letter = /^[A-Za-z]$/;
const emoji = /\p{Emoji_Presentation}|\ufe0f/u;

export class VectorFont implements Font {
  readonly above = LINE_HEIGHT / 2 + MIDDLE;
  readonly below = LINE_HEIGHT / 2 - MIDDLE;
  private readonly advances = new Map<string, number>();
  private readonly sets = new Map<string, VectorGlyphs>();

  constructor(private readonly name: string) {}

  advance(sign: string, before: string): number {
    const isPair = letter.test(sign) && letter.test(before);
    const text = isPair ? before + sign : sign;
    let advance = this.advances.get(text);
    if (advance === undefined) {
      advance = this.measure(text) - (isPair ? this.measure(before) : 0);
      this.advances.set(text, advance);
    }
    return advance;
  }

  glyphs(look: GlyphLook, stroke = 0): GlyphSet {
    const { fontSize, bold, italic } = look;
    const key = `${fontSize} ${stroke} ${bold} ${italic} ${stage.resolution}`;
    return getOrMake(this.sets, key, () => new VectorGlyphs(this.name, look, stroke));
  }

  private measure(text: string): number {
    const { width } = penFor(this.name, MEASURED_SIZE).measureText(text);
    return Math.round(width) / MEASURED_SIZE;
  }
}

class VectorGlyphs implements GlyphSet {
  readonly pixel: number;
  readonly isExact: boolean;
  readonly steps: number;
  private readonly size: number;
  /** Width of the line along the edge, and of the one that thickens the sign. */
  private readonly stroke: number;
  private readonly boldness: number;
  private readonly slant: number;
  private readonly drawn = new Map<string, Glyph | null>();

  constructor(
    private readonly name: string,
    { fontSize, bold, italic }: GlyphLook,
    stroke: number,
  ) {
    this.size = Math.min(fontSize * stage.resolution, LARGEST_GLYPH);
    this.isExact = this.size < LARGEST_GLYPH;
    this.steps = this.size < FIRST_EVEN_SIZE ? 4 : 1;
    this.pixel = fontSize / this.size;
    this.boldness = bold ? this.size * BOLDNESS : 0;
    this.stroke = stroke / this.pixel;
    this.slant = italic ? SLANT : 0;
  }

  get(sign: string, shift: number): Glyph | null {
    const key = shift ? `${sign} ${shift}` : sign;
    return getOrMake(this.drawn, key, () => this.draw(sign, shift));
  }

  private draw(sign: string, shift: number): Glyph | null {
    const isColored = emoji.test(sign);
    if (isColored && this.stroke) return null;
    const box = penFor(this.name, this.size).measureText(sign);
    const { actualBoundingBoxAscent: ascent, actualBoundingBoxDescent: descent } = box;
    if (!(ascent + descent > 0 && this.size > 0)) return null;
    const line = this.stroke + this.boldness;
    const edge = line / 2 + 0.5;
    const left = Math.floor(-box.actualBoundingBoxLeft - descent * this.slant - edge);
    const top = Math.floor(-ascent - edge);
    const right = Math.ceil(box.actualBoundingBoxRight + ascent * this.slant + edge + shift);
    const height = Math.ceil(descent + edge) - top;
    const { page, x, y } = glyphPages.take(right - left, height);
    const { pen, texture } = page;
    pen.font = fontOf(this.name, this.size);
    pen.setTransform(1, 0, -this.slant, 1, x - left + shift, y - top);
    pen.lineWidth = line;
    if (line) pen.strokeText(sign, 0, 0);
    if (!this.stroke) pen.fillText(sign, 0, 0);
    return { texture, left, top, width: right - left, height, x, y, isColored };
  }
}

let measuring: CanvasRenderingContext2D | undefined;

function penFor(name: string, size: number): CanvasRenderingContext2D {
  measuring ??= DOMAdapter.get().createCanvas().getContext('2d') as CanvasRenderingContext2D;
  measuring.font = fontOf(name, size);
  return measuring;
}

const fontOf = (name: string, size: number) => `${size}px "${name}", sans-serif`;
