/** Sets texts in lines: finds where they wrap and where every sign stands. */

import type { Node } from '../node/node';
import type { GlyphLook } from './font';
import { fonts } from './fonts';
import { canBreak, graphemesOf } from './graphemes';

export interface TextStyle extends GlyphLook {
  font: string;
  color: string;
  /** Width of the outline's line, half of which lies outside of the signs; 0 for none. */
  stroke: number;
  strokeColor: string;
  underline: boolean;
  /** Nothing for that of the text. */
  underlineColor: string;
  /** Extra pixels between signs. */
  letterSpacing: number;
}

/** A stretch of text in one style, with "\n" for breaks, or a picture that stands in the text. */
export interface Run {
  text: string;
  style: TextStyle;
  picture?: Node | undefined;
  /** What a tap on it hands over. */
  link?: string | undefined;
}

export interface Sign {
  /** One character as the reader sees it, though it may consist of several codes; nothing for a picture. */
  text: string;
  run: Run;
  /** From the line's beginning. */
  x: number;
  width: number;
}

export interface Line {
  signs: Sign[];
  width: number;
  height: number;
  /** From the top of the whole text. */
  y: number;
  /** From the line's top. */
  baseline: number;
}

export interface Lines {
  lines: Line[];
  width: number;
  height: number;
}

export interface LineOptions {
  /** Lines wrap where they would become longer than this. */
  room: number;
  /** Extra pixels between lines. */
  leading: number;
  /** Pixels that a line takes at least; 0 leaves it to the font. */
  lineHeight: number;
}

/** What rounding may add to a width that just fits. */
const TOLERANCE = 0.01;

export function setLines(runs: readonly Run[], options: LineOptions): Lines {
  const setter = new Typesetter(options);
  for (const run of runs) setter.add(run);
  return setter.finish();
}

class Typesetter {
  private readonly lines: Line[] = [];
  private signs: Sign[] = [];
  /** Right edge of the last sign. */
  private end = 0;
  /** How many signs stay on the line if it has to wrap; 0 when there is no good place. */
  private keep = 0;
  private height = 0;

  constructor(private readonly options: LineOptions) {}

  add(run: Run) {
    if (run.picture) return this.put('', run.picture.width, run);
    const { font: name, fontSize } = run.style;
    const font = fonts.get(name);
    let before = '';
    for (const sign of graphemesOf(run.text)) {
      if (sign === '\n') this.endLine(run);
      else this.put(sign, font.advance(sign, before) * fontSize, run);
      before = sign;
    }
  }

  finish(): Lines {
    const last = this.signs.at(-1);
    if (last) this.endLine(last.run);
    const width = this.lines.reduce((most, line) => Math.max(most, line.width), 0);
    const height = Math.max(this.height - this.options.leading, 0);
    return { lines: this.lines, width: Math.ceil(Math.max(width - TOLERANCE, 0)), height };
  }

  private put(text: string, width: number, run: Run) {
    const before = this.signs.at(-1);
    if (before && canBreak(before.text, text)) this.keep = this.signs.length;
    const { letterSpacing } = run.style;
    const room = this.options.room + TOLERANCE - width - letterSpacing;
    // What goes on the next line may already fill that.
    while (this.signs.length && this.end > room && text !== ' ') this.wrap();
    const x = this.signs.length ? this.end + letterSpacing : 0;
    this.signs.push({ text, run, x, width });
    this.end = x + width;
  }

  /** Ends the line at the last good place, or else right here; what follows goes on the next one. */
  private wrap() {
    const moved = this.signs.splice(this.keep || this.signs.length);
    const start = moved[0]?.x ?? this.end;
    const end = this.end - start;
    // Blanks at the end of a wrapped line take no room.
    const last = this.signs.findLast((sign) => sign.text !== ' ');
    this.end = last ? last.x + last.width : 0;
    this.endLine(this.signs[0]!.run);
    for (const sign of moved) sign.x -= start;
    this.signs = moved;
    this.end = end;
  }

  /** An empty line is as high as one with text of the run. */
  private endLine(run: Run) {
    const { leading, lineHeight } = this.options;
    let above = 0;
    let below = 0;
    let measured: Run | undefined;
    for (const sign of this.signs.length ? this.signs : [{ run }]) {
      if (sign.run === measured) continue;
      measured = sign.run;
      const reach = reachOf(measured, !!lineHeight);
      above = Math.max(above, reach.above);
      below = Math.max(below, reach.below);
    }
    const height = Math.ceil(Math.max(above + below, lineHeight) - TOLERANCE);
    const baseline = above + (height - above - below) / 2;
    this.lines.push({ signs: this.signs, width: this.end, height, y: this.height, baseline });
    this.height += height + leading;
    this.signs = [];
    this.end = 0;
    this.keep = 0;
  }
}

/** How far a run reaches above and below the baseline; a picture stands at the middle of the text. */
function reachOf({ picture, style }: Run, isTight: boolean): { above: number; below: number } {
  const { fontSize } = style;
  const { above, below } = fonts.get(style.font);
  const middle = ((above - below) / 2) * fontSize;
  const natural = isTight ? fontSize : (above + below) * fontSize;
  const half = (picture?.height ?? natural) / 2;
  return { above: half + middle, below: half - middle };
}
