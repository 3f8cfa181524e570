/** Text layout: wraps lines and positions each character. */

import type { Node } from '../node/node';
import type { GlyphLook } from './font';
import { fonts } from './fonts';
import { canBreak, graphemesOf } from './graphemes';

export interface TextStyle extends GlyphLook {
  font: string;
  color: string;
  /** Line width of the outline, half of which is outside the characters; 0 for none. */
  stroke: number;
  strokeColor: string;
  underline: boolean;
  /** Empty for the colour of the text. */
  underlineColor: string;
  /** Additional space between characters in pixels. */
  letterSpacing: number;
}

/** Text in one style, with "\n" for line breaks, or an inline picture. */
export interface Run {
  text: string;
  style: TextStyle;
  picture?: Node | undefined;
  /** Argument of the "link" event when tapped. */
  link?: string | undefined;
}

export interface Grapheme {
  /** One grapheme, which may consist of several code points; empty for a picture. */
  text: string;
  run: Run;
  /** From the start of the line. */
  x: number;
  width: number;
}

export interface Line {
  graphemes: Grapheme[];
  width: number;
  height: number;
  /** From the top of the whole text. */
  y: number;
  /** From the top of the line. */
  baseline: number;
}

export interface Lines {
  lines: Line[];
  width: number;
  height: number;
}

export interface LineOptions {
  /** Maximum line width. */
  room: number;
  /** Additional space between lines in pixels. */
  leading: number;
  /** Minimum line height in pixels; 0 uses that of the font. */
  lineHeight: number;
}

/** Rounding errors tolerated in widths. */
const TOLERANCE = 0.01;

export function setLines(runs: readonly Run[], options: LineOptions): Lines {
  const setter = new Typesetter(options);
  for (const run of runs) setter.add(run);
  return setter.finish();
}

class Typesetter {
  private readonly lines: Line[] = [];
  private graphemes: Grapheme[] = [];
  /** Right edge of the last character. */
  private end = 0;
  /** Number of characters that stay on the line if it has to wrap; 0 if there is no valid break. */
  private keep = 0;
  private height = 0;

  constructor(private readonly options: LineOptions) {}

  add(run: Run) {
    if (run.picture) return this.put('', run.picture.width, run);
    const { font: name, fontSize } = run.style;
    const font = fonts.forText(name, run.text);
    let before = '';
    for (const grapheme of graphemesOf(run.text)) {
      if (grapheme === '\n') this.endLine(run);
      else this.put(grapheme, font.advance(grapheme, before) * fontSize, run);
      before = grapheme;
    }
  }

  finish(): Lines {
    const last = this.graphemes.at(-1);
    if (last) this.endLine(last.run);
    const width = this.lines.reduce((most, line) => Math.max(most, line.width), 0);
    const height = Math.max(this.height - this.options.leading, 0);
    return { lines: this.lines, width: Math.ceil(Math.max(width - TOLERANCE, 0)), height };
  }

  private put(text: string, width: number, run: Run) {
    const before = this.graphemes.at(-1);
    if (before && canBreak(before.text, text)) this.keep = this.graphemes.length;
    const { letterSpacing } = run.style;
    const room = this.options.room + TOLERANCE - width - letterSpacing;
    // The rest moved to the next line may already fill that one.
    while (this.graphemes.length && this.end > room && text !== ' ') this.wrap();
    const x = this.graphemes.length ? this.end + letterSpacing : 0;
    this.graphemes.push({ text, run, x, width });
    this.end = x + width;
  }

  /** Ends the line at the last valid break, or else here, and moves the rest to the next one. */
  private wrap() {
    const moved = this.graphemes.splice(this.keep || this.graphemes.length);
    const start = moved[0]?.x ?? this.end;
    const end = this.end - start;
    // Trailing spaces of wrapped lines take no space.
    const last = this.graphemes.findLast((grapheme) => grapheme.text !== ' ');
    this.end = last ? last.x + last.width : 0;
    this.endLine(this.graphemes[0]!.run);
    for (const grapheme of moved) grapheme.x -= start;
    this.graphemes = moved;
    this.end = end;
  }

  /** An empty line has the height of the run's text. */
  private endLine(run: Run) {
    const { leading, lineHeight } = this.options;
    let above = 0;
    let below = 0;
    let measured: Run | undefined;
    for (const grapheme of this.graphemes.length ? this.graphemes : [{ run }]) {
      if (grapheme.run === measured) continue;
      measured = grapheme.run;
      const reach = reachOf(measured, !!lineHeight);
      above = Math.max(above, reach.above);
      below = Math.max(below, reach.below);
    }
    const height = Math.ceil(Math.max(above + below, lineHeight) - TOLERANCE);
    const baseline = above + (height - above - below) / 2;
    this.lines.push({
      graphemes: this.graphemes,
      width: this.end,
      height,
      y: this.height,
      baseline,
    });
    this.height += height + leading;
    this.graphemes = [];
    this.end = 0;
    this.keep = 0;
  }
}

/** Height of a run above and below the baseline; pictures are centred on the text. */
function reachOf({ picture, style }: Run, isTight: boolean): { above: number; below: number } {
  const { fontSize } = style;
  const { above, below } = fonts.get(style.font);
  const middle = ((above - below) / 2) * fontSize;
  const natural = isTight ? fontSize : (above + below) * fontSize;
  const half = (picture?.height ?? natural) / 2;
  return { above: half + middle, below: half - middle };
}
