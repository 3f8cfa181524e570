/** A font of outlines, as the browser has them: signs are measured once, and drawn once for each look. */

import { DOMAdapter } from 'pixi.js';
import { getOrMake } from '../core/maps';
import { stage } from '../node/stage';
import type { Font, Glyph, GlyphLook, GlyphSet } from './font';
import { glyphAtlas } from './glyphAtlas';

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

/** How far a sign's soft edge may reach beyond its outline, in the screen's pixels. */
const SOFTNESS = 0.75;

const letter = /^[A-Za-z]$/;
const emoji = /\p{Emoji_Presentation}|\ufe0f/u;

/** Room that a sign takes, and how far it reaches from where the pen stands; at a size of 1. */
interface Metrics {
  advance: number;
  left: number;
  right: number;
  above: number;
  below: number;
}

export class VectorFont implements Font {
  readonly above = LINE_HEIGHT / 2 + MIDDLE;
  readonly below = LINE_HEIGHT / 2 - MIDDLE;
  private readonly metrics = new Map<string, Metrics>();
  private readonly sets = new Map<string, VectorGlyphs>();

  constructor(readonly name: string) {}

  advance(sign: string, before: string): number {
    if (!letter.test(sign) || !letter.test(before)) return this.measure(sign).advance;
    return this.measure(before + sign).advance - this.measure(before).advance;
  }

  glyphs(look: GlyphLook, stroke = 0): GlyphSet {
    const { fontSize, bold, italic } = look;
    const key = `${fontSize} ${stroke} ${bold} ${italic} ${stage.resolution}`;
    return getOrMake(this.sets, key, () => new VectorGlyphs(this, look, stroke));
  }

  measure(text: string): Metrics {
    return getOrMake(this.metrics, text, () => {
      pen ??= DOMAdapter.get().createCanvas().getContext('2d') as CanvasRenderingContext2D;
      pen.font = styleOf(this.name, MEASURED_SIZE);
      const box = pen.measureText(text);
      return {
        advance: Math.round(box.width) / MEASURED_SIZE,
        left: box.actualBoundingBoxLeft / MEASURED_SIZE,
        right: box.actualBoundingBoxRight / MEASURED_SIZE,
        above: box.actualBoundingBoxAscent / MEASURED_SIZE,
        below: box.actualBoundingBoxDescent / MEASURED_SIZE,
      };
    });
  }
}

/** Only measures. */
let pen: CanvasRenderingContext2D | undefined;

const styleOf = (name: string, size: number) => `${size}px "${name}", sans-serif`;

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
    private readonly font: VectorFont,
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
    const { size, slant } = this;
    const isColored = emoji.test(sign);
    const reach = this.font.measure(sign);
    const isBlank = !(reach.above + reach.below > 0 && size > 0);
    if (isBlank || (isColored && this.stroke)) return null;
    const line = this.stroke + this.boldness;
    const edge = line / 2 + SOFTNESS;
    const left = Math.floor(-(reach.left + reach.below * slant) * size - edge);
    const top = Math.floor(-reach.above * size - edge);
    const right = Math.ceil((reach.right + reach.above * slant) * size + edge + shift);
    const bottom = Math.ceil(reach.below * size + edge);
    const place = { left, top, width: right - left, height: bottom - top };
    const { page, x, y } = glyphAtlas.take(place.width, place.height);
    const { pen, texture } = page;
    pen.font = styleOf(this.font.name, size);
    pen.setTransform(1, 0, -slant, 1, x - left + shift, y - top);
    pen.lineWidth = line;
    if (line) pen.strokeText(sign, 0, 0);
    if (!this.stroke) pen.fillText(sign, 0, 0);
    return { texture, x, y, ...place, isColored };
  }
}
