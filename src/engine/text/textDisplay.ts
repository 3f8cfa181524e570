/**
 * Display object for texts: quads from the glyph textures, batched with the surrounding pictures.
 */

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

/** The text that is drawn by a display object. */
export interface Painter {
  /** Adds all quads, from back to front. */
  draw(display: TextDisplay): void;
  /** Extends the bounds to everything that is drawn. */
  addBounds(bounds: Bounds): void;
}

export class TextDisplay extends ViewContainer {
  override readonly renderPipeId = 'glyphs';
  override readonly batched = true;
  sheets: Sheet[] = [];
  /** Index of the first sheet in the current layer. */
  private layer = 0;
  private isStale = true;
  /** The library's buffers belong to different sheets. */
  private needsNewBuffers = true;

  constructor(private readonly painter: Painter) {
    super({});
  }

  /** Marks the text as changed, so that it is drawn again when it is next visible. */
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
      this.sheets.every((sheet, at) => sheet.reuseBuffersOf(before[at]!));
    this.needsNewBuffers ||= !isAlike;
  }

  /** Allocates buffers for all sheets. */
  addTo(batch: BatcherPipe, instructions: InstructionSet) {
    this.refresh();
    glyphAtlas.upload();
    for (const sheet of this.sheets) batch.addToBatch(sheet, instructions);
    this.needsNewBuffers = false;
  }
  /** Whether the sheets need new buffers because their sizes or textures have changed. */
  get needsBuffers(): boolean {
    this.refresh();
    glyphAtlas.upload();
    return this.needsNewBuffers;
  }

  /** Called when the text leaves the stage. */
  leaveStage() {
    textPrerenderer.delete(this);
  }

  /** Draws everything that follows above what was drawn before. */
  addLayer() {
    this.layer = this.sheets.length;
  }

  /** Returns the sheet for a texture and colour. */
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

/** Quads with the same texture and colour. */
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
    private readonly display: TextDisplay,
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

  /** Reuses another sheet's space in the library's buffers, if the size matches. */
  reuseBuffersOf(sheet: Sheet): boolean {
    if (sheet.attributeSize !== this.attributeSize || sheet.texture !== this.texture) return false;
    this._textureId = sheet._textureId;
    this._attributeStart = sheet._attributeStart;
    this._indexStart = sheet._indexStart;
    this._batcher = sheet._batcher;
    this._batch = sheet._batch;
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
    return this.display.groupTransform;
  }
  get blendMode() {
    return this.display.groupBlendMode;
  }
  get color(): number {
    const { groupColor, groupAlpha } = this.display;
    return multiplyHexColors(this.tone, groupColor) + ((groupAlpha * 255) << 24);
  }
  /**
   * Unscaled and unrotated texts are rendered at screen resolution and must be aligned with its
   * pixels.
   */
  get roundPixels(): 0 | 1 {
    const { a, b, c, d } = this.display.groupTransform;
    return this.isExact && a === 1 && d === 1 && b === 0 && c === 0 ? 1 : 0;
  }
}

/** Vertex indexes of two triangles per quad, shared by all sheets. */
const corners: number[] = [];

function cornersOf(pieces: number): number[] {
  for (let at = (corners.length / 6) * 4; at < pieces * 4; at += 4) {
    corners.push(at, at + 1, at + 2, at, at + 2, at + 3);
  }
  return corners;
}

class TextPipe implements RenderPipe<TextDisplay> {
  static extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: 'glyphs',
  };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(display: TextDisplay, instructions: InstructionSet) {
    display.addTo(this.renderer.renderPipes.batch, instructions);
  }

  validateRenderable(display: TextDisplay): boolean {
    return display.globalDisplayStatus === 7 && display.needsBuffers;
  }

  updateRenderable(display: TextDisplay) {
    for (const sheet of display.sheets) sheet._batcher.updateElement(sheet);
  }
}

extensions.add(TextPipe);
