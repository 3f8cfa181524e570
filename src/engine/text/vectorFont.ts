/** Vector fonts of the browser. Characters are measured once, and rendered once per style. */

import { DOMAdapter } from 'pixi.js';
import { getOrMake } from '../core/maps';
import { stage } from '../node/stage';
import type { Font, Glyph, GlyphLook, GlyphSet } from './font';
import { glyphAtlas } from './glyphAtlas';

/** Large enough to make rounding errors irrelevant. */
const MEASURED_SIZE = 1000;
/** Line height relative to the font size. */
const LINE_HEIGHT = 1.25;
/** Centre of Chinese characters, digits and capitals above the baseline. */
const MIDDLE = 0.37;
/** Maximum glyph size; larger text is scaled up. */
const MAX_GLYPH = 256;
/** Below this size letters are also rendered at subpixel positions. */
const FIRST_EVEN_SIZE = 24;
/** Additional line width of bold text and slant of italics, relative to the font size. */
const BOLDNESS = 0.03;
const SLANT = 0.2;

/** Antialiasing margin around a glyph, in screen pixels. */
const SOFTNESS = 0.75;

const letter = /^[A-Za-z]$/;
const emoji = /\p{Emoji_Presentation}|\ufe0f/u;

/** Width and extent of a character from the pen position, relative to the font size. */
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

  advance(character: string, before: string): number {
    if (!letter.test(character) || !letter.test(before)) return this.measure(character).advance;
    return this.measure(before + character).advance - this.measure(before).advance;
  }

  glyphs(look: GlyphLook, stroke = 0): GlyphSet {
    const { fontSize, bold, italic } = look;
    const key = `${fontSize} ${stroke} ${bold} ${italic} ${stage.resolution}`;
    return getOrMake(this.sets, key, () => new VectorGlyphs(this, look, stroke));
  }

  /** Whether the font contains a character; otherwise the browser draws that of the device. */
  has(character: string): boolean {
    const own = this.measure(character);
    const other = deviceFont.measure(character);
    return (Object.keys(own) as (keyof Metrics)[]).some((side) => own[side] !== other[side]);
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

/** Used for measuring only. */
let pen: CanvasRenderingContext2D | undefined;

const DEVICE_FONT = 'sans-serif';
/** Provides the characters that other fonts lack. */
const deviceFont = new VectorFont(DEVICE_FONT);

/** Font size of the emoji that is drawn to find out whether it is coloured. */
const SAMPLE_SIZE = 32;
/** Minimum difference between red and blue in a yellow face, beyond the noise of some browsers. */
const YELLOW = 64;
let isColorful: boolean | undefined;

/** Some devices have no font with coloured emojis, and draw them like letters. */
function hasColoredEmojis(): boolean {
  isColorful ??= drawsYellow('😀');
  return isColorful;
}

function drawsYellow(character: string): boolean {
  const canvas = DOMAdapter.get().createCanvas(SAMPLE_SIZE, SAMPLE_SIZE);
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.font = styleOf(DEVICE_FONT, SAMPLE_SIZE);
  pen.fillStyle = '#ffffff';
  pen.fillText(character, 0, SAMPLE_SIZE * MIDDLE * 2);
  const { data } = pen.getImageData(0, 0, SAMPLE_SIZE, SAMPLE_SIZE);
  return data.some((red, at) => at % 4 === 0 && red - data[at + 2]! > YELLOW);
}

const styleOf = (name: string, size: number) => `${size}px "${name}", ${DEVICE_FONT}`;

class VectorGlyphs implements GlyphSet {
  readonly pixel: number;
  readonly isExact: boolean;
  readonly steps: number;
  private readonly size: number;
  /** Line widths of the outline and of the bold effect. */
  private readonly stroke: number;
  private readonly boldness: number;
  private readonly slant: number;
  private readonly drawn = new Map<string, Glyph | null>();

  constructor(
    private readonly font: VectorFont,
    { fontSize, bold, italic }: GlyphLook,
    stroke: number,
  ) {
    this.size = Math.min(fontSize * stage.resolution, MAX_GLYPH);
    this.isExact = this.size < MAX_GLYPH;
    this.steps = this.size < FIRST_EVEN_SIZE ? 4 : 1;
    this.pixel = fontSize / this.size;
    this.boldness = bold ? this.size * BOLDNESS : 0;
    this.stroke = stroke / this.pixel;
    this.slant = italic ? SLANT : 0;
  }

  get(character: string, shift: number): Glyph | null {
    const key = shift ? `${character} ${shift}` : character;
    return getOrMake(this.drawn, key, () => this.draw(character, shift));
  }

  private draw(character: string, shift: number): Glyph | null {
    const { size, slant } = this;
    const isColored = emoji.test(character) && hasColoredEmojis();
    const reach = this.font.measure(character);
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
    if (line) pen.strokeText(character, 0, 0);
    if (!this.stroke) pen.fillText(character, 0, 0);
    return { texture, x, y, ...place, isColored };
  }
}
