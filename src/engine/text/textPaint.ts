/** The rendering library's object for a text: pieces of the fonts' textures, drawn in one go with the pictures around them. */

import {
  type Batch,
  type Batcher,
  type BatcherPipe,
  type Bounds,
  type DefaultBatchableMeshElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  multiplyHexColors,
  type Renderer,
  type RenderPipe,
  type Texture,
  ViewContainer,
} from 'pixi.js';
import { bgrOf } from './colors';
import type { Glyph } from './font';
import { glyphAtlas } from './glyphAtlas';
import { textPrerenderer } from './textPrerenderer';

/** The text itself, as its paint knows it. */
export interface Painter {
  /** Puts all pieces on the paint, from back to front. */
  draw(paint: TextPaint): void;
  /** Makes the bounds surround all that is drawn. */
  addBounds(bounds: Bounds): void;
}

export class TextPaint extends ViewContainer {
  override readonly renderPipeId = 'glyphs';
  override readonly batched = true;
  sheets: Sheet[] = [];
  /** Sheets from here on belong to the layer that is being drawn. */
  private layer = 0;
  private isStale = true;
  /** The library has buffers for other sheets than these. */
  private isOther = true;

  constructor(private readonly painter: Painter) {
    super({});
  }

  /** The text has changed: it is drawn anew as soon as it is seen. */
  redraw() {
    this.isStale = true;
    textPrerenderer.add(this);
    this.onViewUpdate();
  }

  /** Draws the text if it has changed. */
  refresh() {
    if (!this.isStale) return;
    this.isStale = false;
    textPrerenderer.delete(this);
    const before = this.sheets;
    this.sheets = [];
    this.layer = 0;
    this.painter.draw(this);
    const isAlike =
      before.length === this.sheets.length &&
      this.sheets.every((sheet, at) => sheet.takesPlaceOf(before[at]!));
    this.isOther ||= !isAlike;
  }

  /** Gives all sheets buffers of their own. */
  addTo(batch: BatcherPipe, instructions: InstructionSet) {
    this.refresh();
    glyphAtlas.upload();
    for (const sheet of this.sheets) batch.addToBatch(sheet, instructions);
    this.isOther = false;
  }
  /** Whether the sheets need others than they have: they have other sizes or textures than before. */
  get needsBuffers(): boolean {
    this.refresh();
    glyphAtlas.upload();
    return this.isOther;
  }

  /** It has left the stage. */
  rest() {
    textPrerenderer.delete(this);
  }

  /** What comes from now on lies above all that came before. */
  addLayer() {
    this.layer = this.sheets.length;
  }

  /** The sheet for pieces of one texture in one colour. */
  sheetFor(texture: Texture, color: string, isExact: boolean): Sheet {
    const tone = bgrOf(color);
    for (let at = this.sheets.length - 1; at >= this.layer; at--) {
      const sheet = this.sheets[at]!;
      if (sheet.texture === texture && sheet.tone === tone) return sheet;
    }
    const sheet = new Sheet(this, texture, tone, isExact);
    this.sheets.push(sheet);
    return sheet;
  }

  protected override updateBounds() {
    this._bounds.clear();
    this.painter.addBounds(this._bounds);
  }
}

/** Pieces of one texture in one colour. */
class Sheet implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  readonly positions: number[] = [];
  readonly uvs: number[] = [];
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  constructor(
    private readonly paint: TextPaint,
    readonly texture: Texture,
    readonly tone: number,
    private readonly isExact: boolean,
  ) {}

  add(piece: Glyph, x: number, y: number, width: number, height: number) {
    const { pixelWidth, pixelHeight } = this.texture.source;
    const u = piece.x / pixelWidth;
    const v = piece.y / pixelHeight;
    const uEnd = (piece.x + piece.width) / pixelWidth;
    const vEnd = (piece.y + piece.height) / pixelHeight;
    this.positions.push(x, y, x + width, y, x + width, y + height, x, y + height);
    this.uvs.push(u, v, uEnd, v, uEnd, vEnd, u, vEnd);
  }

  /** Takes over the room that another sheet has in the library's buffers, if it fits. */
  takesPlaceOf(other: Sheet): boolean {
    if (other.attributeSize !== this.attributeSize || other.texture !== this.texture) return false;
    this._textureId = other._textureId;
    this._attributeStart = other._attributeStart;
    this._indexStart = other._indexStart;
    this._batcher = other._batcher;
    this._batch = other._batch;
    return true;
  }

  get attributeSize(): number {
    return this.positions.length / 2;
  }
  get indexSize(): number {
    return (this.positions.length / 8) * 6;
  }
  get indices(): number[] {
    return cornersOf(this.positions.length / 8);
  }
  get transform() {
    return this.paint.groupTransform;
  }
  get blendMode() {
    return this.paint.groupBlendMode;
  }
  get color(): number {
    const { groupColor, groupAlpha } = this.paint;
    return multiplyHexColors(this.tone, groupColor) + ((groupAlpha * 255) << 24);
  }
  /** Upright and unscaled texts have the screen's own pixels and are sharp exactly on them. */
  get roundPixels(): 0 | 1 {
    const { a, b, c, d } = this.paint.groupTransform;
    return this.isExact && a === 1 && d === 1 && b === 0 && c === 0 ? 1 : 0;
  }
}

/** The corners of each piece in the order of its two triangles; all sheets share one list. */
const corners: number[] = [];

function cornersOf(pieces: number): number[] {
  for (let at = (corners.length / 6) * 4; at < pieces * 4; at += 4) {
    corners.push(at, at + 1, at + 2, at, at + 2, at + 3);
  }
  return corners;
}

class TextPipe implements RenderPipe<TextPaint> {
  static extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: 'glyphs',
  };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(paint: TextPaint, instructions: InstructionSet) {
    paint.addTo(this.renderer.renderPipes.batch, instructions);
  }

  validateRenderable(paint: TextPaint): boolean {
    return paint.globalDisplayStatus === 7 && paint.needsBuffers;
  }

  updateRenderable(paint: TextPaint) {
    for (const sheet of paint.sheets) sheet._batcher.updateElement(sheet);
  }
}

extensions.add(TextPipe);
