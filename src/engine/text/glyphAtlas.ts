/**
 * Glyph cache: textures shared by all texts. Characters are rendered in white on first use and
 * tinted when drawn.
 */

import {
  CanvasSource,
  DOMAdapter,
  ExtensionType,
  extensions,
  type GLTextureUploader,
  type ICanvas,
  Texture,
} from 'pixi.js';
import { mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { uploadTexture } from '../load/picture';
import { stage } from '../node/stage';
import type { Glyph } from './font';

const PAGE_SIZE = 1024;
/** With more pages than this the cache is cleared, as most glyphs belong to closed screens. */
const MAX_PAGES = 10;
/** Minimum time between two clearings, in ms: the current screen itself may need more pages. */
const MIN_CLEAR_INTERVAL = 10_000;
/** Delay after resizing the window before texts are rendered at the new resolution, in ms. */
const SETTLING_TIME = 200;
/**
 * Once a page is filled to this fraction, the next one is created during a pause of this length, in
 * ms.
 */
const NEARLY = 0.5;
const REST_TIME = 1000;
/** Prevents bleeding between neighbouring glyphs. */
const GAP = 1;
/** Maximum ratio between the height of a row and that of a glyph in it. */
const MAX_WASTE = 1.25;
const UPLOADER = 'glyphPage';

/** Allocated area for a glyph. */
export interface Spot {
  page: GlyphPage;
  x: number;
  y: number;
}

class GlyphAtlas extends Emitter<{ clear: [] }> {
  private pages: GlyphPage[] = [];
  /** Created in advance, as doing so when a screen opens would freeze phones. */
  private spare: GlyphPage | undefined;
  private resolution = 1;
  private clearedAt = Number.NEGATIVE_INFINITY;
  /** Some glyphs haven't been uploaded yet. */
  private hasNewGlyphs = false;

  constructor() {
    super();
    stage.on('frame', this, this.watch);
  }

  /** The page currently being filled. */
  get last(): GlyphPage {
    return this.pages.at(-1) ?? this.add();
  }

  /** Allocates space for a glyph. */
  take(width: number, height: number): Spot {
    this.hasNewGlyphs = true;
    return this.last.take(width, height) ?? this.add().take(width, height)!;
  }

  private addSpare() {
    this.spare ??= new GlyphPage();
  }

  /** Uploads new glyphs to the GPU. */
  upload() {
    if (!this.hasNewGlyphs) return;
    this.hasNewGlyphs = false;
    for (const page of this.pages) page.upload();
    if (!this.spare && this.last.isNearlyFull) mainTimer.once(REST_TIME, this, this.addSpare);
  }

  /** Clears the cache; texts on the stage are rendered again. */
  clear() {
    this.clearedAt = mainTimer.now;
    for (const page of this.pages) page.texture.destroy(true);
    this.pages = [];
    this.emit('clear');
  }

  private add(): GlyphPage {
    const page = this.spare ?? new GlyphPage();
    this.spare = undefined;
    this.pages.push(page);
    this.hasNewGlyphs = true;
    const isFull = this.pages.length > MAX_PAGES;
    if (isFull && mainTimer.now - this.clearedAt > MIN_CLEAR_INTERVAL) {
      mainTimer.callLater(this, this.clear);
    }
    return page;
  }

  private watch() {
    if (stage.resolution === this.resolution) return;
    this.resolution = stage.resolution;
    if (this.pages.length) mainTimer.once(SETTLING_TIME, this, this.clear);
  }
}

interface Row {
  y: number;
  height: number;
  /** X position of the next glyph. */
  end: number;
  /** X position up to which glyphs have been uploaded. */
  uploaded: number;
}

/** Keeps the pixels out of the GPU, from which uploads would have to read them back. */
function penOf(canvas: ICanvas): CanvasRenderingContext2D {
  return canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
}

class GlyphPage extends CanvasSource {
  override uploadMethodId = UPLOADER;
  readonly texture = new Texture({ source: this });
  readonly pen = penOf(this.resource);
  /** A solid white area for lines. */
  readonly white: Glyph;
  readonly rows: Row[] = [];
  private bottom = 0;

  constructor() {
    super({ resource: DOMAdapter.get().createCanvas(PAGE_SIZE, PAGE_SIZE) });
    this.pen.fillStyle = '#ffffff';
    this.pen.strokeStyle = '#ffffff';
    this.pen.lineJoin = 'round';
    const { x, y } = this.take(4, 4)!;
    this.pen.fillRect(x, y, 4, 4);
    const middle = { x: x + 1, y: y + 1, width: 2, height: 2 };
    this.white = { ...middle, texture: this.texture, left: 0, top: 0, isColored: false };
  }

  /** Returns undefined if there is no space left. */
  take(width: number, height: number): Spot | undefined {
    const row = this.rowFor(width, height + GAP);
    if (!row) return undefined;
    const x = row.end;
    row.end += width + GAP;
    return { page: this, x, y: row.y };
  }

  /** Uploads new glyphs to the GPU. */
  upload() {
    const isGiven = () => this.rows.every((row) => row.end === row.uploaded);
    if (!isGiven()) uploadTexture(this, isGiven);
  }

  get isNearlyFull(): boolean {
    return this.bottom > PAGE_SIZE * NEARLY;
  }

  private rowFor(width: number, height: number): Row | undefined {
    const known = this.rows.find(
      (row) =>
        row.height >= height &&
        row.height <= height * MAX_WASTE &&
        row.end + width + GAP <= PAGE_SIZE,
    );
    if (known || this.bottom + height > PAGE_SIZE) return known;
    const row = { y: this.bottom, height, end: 0, uploaded: 0 };
    this.rows.push(row);
    this.bottom += height;
    return row;
  }
}

/**
 * New glyphs are copied here for the upload, as `getImageData` returns noise in browsers that
 * prevent fingerprinting.
 */
let copy: CanvasRenderingContext2D | undefined;

/** Uploads only the new part of each row. */
const uploader: GLTextureUploader & { extension: object } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOADER },
  id: UPLOADER,
  upload(source, glTexture, gl) {
    const { target, internalFormat, format, type } = glTexture;
    const { rows, pen } = source as GlyphPage;
    copy ??= penOf(DOMAdapter.get().createCanvas());
    if (glTexture.width !== PAGE_SIZE) {
      gl.texImage2D(target, 0, internalFormat, PAGE_SIZE, PAGE_SIZE, 0, format, type, null);
      Object.assign(glTexture, { width: PAGE_SIZE, height: PAGE_SIZE });
      for (const row of rows) row.uploaded = 0;
    }
    for (const row of rows) {
      const width = row.end - row.uploaded;
      if (!width) continue;
      Object.assign(copy.canvas, { width, height: row.height });
      copy.drawImage(pen.canvas, -row.uploaded, -row.y);
      gl.texSubImage2D(target, 0, row.uploaded, row.y, format, type, copy.canvas);
      row.uploaded = row.end;
    }
  },
};
extensions.add(uploader);

export const glyphAtlas = new GlyphAtlas();
