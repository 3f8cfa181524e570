/** Base class of all texts: style, layout, measuring and drawing. */

import type { Bounds } from 'pixi.js';
import type { Rect } from '../node/matrix';
import { Node } from '../node/node';
import { balanceLines } from './balanceLines';
import { Brush } from './brush';
import { fonts } from './fonts';
import { glyphAtlas } from './glyphAtlas';
import { type Line, type Lines, type Run, setLines, type TextStyle } from './lines';
import { type Painter, TextDisplay } from './textDisplay';

/** Position of a character in its node; its height is that of the line. */
export interface Character extends Rect {
  /** Empty for a picture. */
  text: string;
  link: string | undefined;
}

/** Style properties that affect the size. */
const measured = new Set<keyof TextStyle>(['font', 'fontSize', 'letterSpacing']);

/** The pieces of a plate: how far they extend beyond the line's width, and their vertical inset. */
const PLATE = [
  [7, 4],
  [5, 2],
  [2, 1],
] as const;

export abstract class TextNode extends Node implements Painter {
  /** Texts on the stage, which are updated when a font is loaded. */
  private static readonly shown = new Set<TextNode>();

  static {
    fonts.on('change', TextNode, TextNode.followFonts);
  }

  private static followFonts() {
    for (const text of TextNode.shown) text.changed();
  }

  declare protected displayObject: TextDisplay | null;

  /** Default style of all runs. */
  protected readonly style: TextStyle = {
    font: 'veltrin',
    fontSize: 24,
    color: '#000000',
    bold: false,
    italic: false,
    underline: false,
    underlineColor: '',
    stroke: 0,
    strokeColor: '#000000',
    letterSpacing: 0,
  };
  private _align: 'left' | 'center' | 'right' = 'left';
  protected _valign: 'top' | 'middle' | 'bottom' = 'top';
  private _plate = '';
  private _leading = 0;
  private _lineHeight = 0;
  protected _wordWrap = false;
  private _evenLines = false;
  private _shownCount = Number.POSITIVE_INFINITY;
  private _lines: Lines | undefined = undefined;
  /** Maximum line width for which the lines were computed. */
  private room = 0;
  private fontsVersion = 0;

  // ---- style ------------------------------------------------------------------------------------

  get font(): string {
    return this.style.font;
  }
  set font(value: string) {
    this.restyle('font', value);
  }
  get fontSize(): number {
    return this.style.fontSize;
  }
  set fontSize(value: number) {
    this.restyle('fontSize', value);
  }
  get color(): string {
    return this.style.color;
  }
  set color(value: string) {
    this.restyle('color', value);
  }
  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.restyle('bold', value);
  }
  get italic(): boolean {
    return this.style.italic;
  }
  set italic(value: boolean) {
    this.restyle('italic', value);
  }
  get underline(): boolean {
    return this.style.underline;
  }
  set underline(value: boolean) {
    this.restyle('underline', value);
  }
  /** Empty for the colour of the text. */
  get underlineColor(): string {
    return this.style.underlineColor;
  }
  set underlineColor(value: string) {
    this.restyle('underlineColor', value);
  }
  /** Line width of the outline, half of which is outside the characters; 0 for none. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(value: number) {
    this.restyle('stroke', value);
  }
  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(value: string) {
    this.restyle('strokeColor', value);
  }
  /** Additional space between characters in pixels. */
  get letterSpacing(): number {
    return this.style.letterSpacing;
  }
  set letterSpacing(value: number) {
    this.restyle('letterSpacing', value);
  }

  /** Colour of a small background plate; empty for none. */
  get plate(): string {
    return this._plate;
  }
  set plate(value: string) {
    if (value === this._plate) return;
    this._plate = value;
    this.moved();
  }

  // ---- layout -----------------------------------------------------------------------------------

  get align(): 'left' | 'center' | 'right' {
    return this._align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this.moved();
  }

  get valign(): 'top' | 'middle' | 'bottom' {
    return this._valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this._valign = value;
    this.moved();
  }

  /** Additional space between lines in pixels. */
  get leading(): number {
    return this._leading;
  }
  set leading(value: number) {
    this._leading = value;
    this.changed();
  }

  /** Minimum line height in pixels; 0 uses that of the font. */
  get lineHeight(): number {
    return this._lineHeight;
  }
  set lineHeight(value: number) {
    this._lineHeight = value;
    this.changed();
  }

  /** Whether lines wrap at the width of the node. */
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    this._wordWrap = value;
    this.changed();
  }

  /** Whether lines are balanced: broken at pauses, or else into similar lengths. */
  get evenLines(): boolean {
    return this._evenLines;
  }
  set evenLines(value: boolean) {
    this._evenLines = value;
    this.changed();
  }

  /** Size of the text itself, regardless of that of the node. Excludes outlines. */
  get textWidth(): number {
    return this.lines.width;
  }
  get textHeight(): number {
    return this.lines.height;
  }

  /** All characters and pictures in order, without line breaks. */
  get characters(): Character[] {
    return this.lines.lines.flatMap((line) => {
      const x = this.startOf(line);
      const y = this.textTop + line.y;
      return line.graphemes.map((grapheme) => ({
        text: grapheme.text,
        link: grapheme.run.link,
        x: x + grapheme.x,
        y,
        width: grapheme.width,
        height: line.height,
      }));
    });
  }

  /** Shows only the first characters, at their positions in the whole text. */
  get shownCount(): number {
    return this._shownCount;
  }
  set shownCount(value: number) {
    if (value === this._shownCount) return;
    this._shownCount = value;
    this.moved();
  }

  /** Returns the runs; called whenever the text or its style has changed. */
  protected abstract makeRuns(): Run[];

  /** Must be called when the size of the text may have changed. */
  protected changed() {
    this._lines = undefined;
    this.resized();
    this.moved();
  }

  /** Must be called when characters look different or have moved. */
  protected moved() {
    this.displayObject?.redraw();
  }

  protected get lines(): Lines {
    const room = this._wordWrap && this.hasSetWidth ? this.width : Number.POSITIVE_INFINITY;
    if (!this._lines || room !== this.room || fonts.version !== this.fontsVersion) {
      const { _leading: leading, _lineHeight: lineHeight } = this;
      const options = { room, leading, lineHeight };
      const runs = this.makeRuns();
      const isEven = this._evenLines && runs.length === 1;
      this._lines = setLines(isEven ? [balanceLines(runs[0]!, options)] : runs, options);
      this.room = room;
      this.fontsVersion = fonts.version;
    }
    return this._lines;
  }

  private restyle<Key extends keyof TextStyle>(key: Key, value: TextStyle[Key]) {
    if (value === this.style[key]) return;
    this.style[key] = value;
    if (measured.has(key)) return this.changed();
    this._lines = undefined;
    this.moved();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  draw(display: TextDisplay) {
    const { lines } = this.lines;
    if (this._plate) this.drawPlate(display);
    if (lines.some((line) => line.graphemes.some(({ run }) => run.style.stroke))) {
      this.drawLayer(display, true);
      display.addLayer();
    }
    this.drawLayer(display, false);
  }

  addBounds(bounds: Bounds) {
    const { lines, width, height } = this.lines;
    if (!lines.length) return;
    const left = Math.min(...lines.map((line) => this.startOf(line)));
    const top = this.textTop;
    // Outlines and italics extend beyond the layout.
    const edge = this.stroke + this.fontSize / 4;
    bounds.addFrame(left - edge, top - edge, left + width + edge, top + height + edge);
  }

  private drawLayer(display: TextDisplay, isOutline: boolean) {
    let left = this._shownCount;
    for (const line of this.lines.lines) {
      const x = this.startOf(line);
      const y = this.textTop + line.y + line.baseline;
      let brush: Brush | undefined;
      for (const grapheme of line.graphemes) {
        if (left-- <= 0) return;
        // Skips trailing spaces of wrapped lines.
        if (grapheme.x >= line.width || (isOutline && !grapheme.run.style.stroke)) continue;
        if (grapheme.run !== brush?.run) brush = new Brush(display, grapheme.run, isOutline);
        brush.draw(grapheme, x + grapheme.x, y);
      }
    }
  }

  /** Three overlapping rectangles approximate rounded corners. */
  private drawPlate(display: TextDisplay) {
    const { texture, white } = glyphAtlas.last;
    const sheet = display.sheetFor(texture, this._plate, false);
    for (const line of this.lines.lines) {
      if (!line.width) continue;
      const x = this.startOf(line);
      const y = this.textTop + line.y;
      for (const [beside, inside] of PLATE) {
        const width = line.width + 2 * beside;
        sheet.add(white, x - beside, y + inside, width, line.height - 2 * inside);
      }
    }
    display.addLayer();
  }

  private startOf(line: Line): number {
    const free = this.width - line.width;
    if (this._align === 'left') return 0;
    return this._align === 'center' ? free / 2 : free;
  }

  private get textTop(): number {
    const free = this.height - this.lines.height;
    if (this._valign === 'top') return 0;
    return this._valign === 'middle' ? free / 2 : free;
  }

  // ---- node -------------------------------------------------------------------------------------

  protected override createDisplayObject(): TextDisplay {
    return new TextDisplay(this);
  }

  protected override displayObjectCreated() {
    this.displayObject!.redraw();
  }

  protected override resizeDisplayObject() {
    this.moved();
  }

  protected override displayChanged(displayed: boolean) {
    if (displayed) TextNode.shown.add(this);
    else TextNode.shown.delete(this);
    // Fonts or resolution may have changed meanwhile.
    if (displayed) this.displayObject?.redraw();
    else this.displayObject?.leaveStage();
  }

  protected override measureWidth(): number {
    return this.lines.width;
  }
  protected override measureHeight(): number {
    return this.lines.height;
  }

  protected override get isDecor(): boolean {
    return true;
  }
}
