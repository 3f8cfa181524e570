/** Textures that all texts share: signs are drawn on them in white when they are first needed, and tinted on the screen. */

import {
  CanvasSource,
  DOMAdapter,
  ExtensionType,
  extensions,
  type GLTextureUploader,
  Texture,
} from 'pixi.js';
import { mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { uploadTexture } from '../load/picture';
import { stage } from '../node/stage';
import type { Glyph } from './font';

const PAGE_SIZE = 1024;
/** With more pages than this all are begun anew, as most signs on them are of screens long closed. */
const MOST_PAGES = 10;
/** Shortest time between two renewals, in ms: what is on the screen may need more pages than that. */
const RENEWAL_TIME = 10_000;
/** How long the window has to keep its size before the texts on it are drawn for that, in ms. */
const SETTLING_TIME = 200;
/** Share of a page's height after which the next one is made, as soon as no new signs have come for a while (in ms). */
const NEARLY = 0.5;
const REST_TIME = 1000;
/** Keeps neighbours out of each other's soft edges. */
const GAP = 1;
/** How much higher than a sign its row may be. */
const MOST_WASTE = 1.25;
const UPLOADER = 'glyphPage';

/** Room for a sign on a page, and the pen to draw it with. */
export interface Spot {
  page: GlyphPage;
  x: number;
  y: number;
}

class GlyphAtlas extends Emitter<{ renew: [] }> {
  private pages: GlyphPage[] = [];
  /** Made ahead: a phone would stand still for a new page just when a screen opens. */
  private spare: GlyphPage | undefined;
  private resolution = 1;
  private renewedAt = Number.NEGATIVE_INFINITY;
  /** The graphics card lacks some signs. */
  private isAhead = false;

  constructor() {
    super();
    stage.on('frame', this, this.watch);
  }

  /** The page that is being filled. */
  get last(): GlyphPage {
    return this.pages.at(-1) ?? this.add();
  }

  /** Finds room for a sign. */
  take(width: number, height: number): Spot {
    this.isAhead = true;
    return this.last.take(width, height) ?? this.add().take(width, height)!;
  }

  private addSpare() {
    this.spare ??= new GlyphPage();
  }

  /** Hands what was drawn since the last time to the graphics card. */
  upload() {
    if (!this.isAhead) return;
    this.isAhead = false;
    for (const page of this.pages) page.upload();
    if (!this.spare && this.last.isNearlyFull) mainTimer.once(REST_TIME, this, this.addSpare);
  }

  /** Forgets all signs; texts on the stage draw theirs again. */
  renew() {
    this.renewedAt = mainTimer.now;
    for (const page of this.pages) page.texture.destroy(true);
    this.pages = [];
    this.emit('renew');
  }

  private add(): GlyphPage {
    const page = this.spare ?? new GlyphPage();
    this.spare = undefined;
    this.pages.push(page);
    this.isAhead = true;
    const isFull = this.pages.length > MOST_PAGES;
    if (isFull && mainTimer.now - this.renewedAt > RENEWAL_TIME) {
      mainTimer.callLater(this, this.renew);
    }
    return page;
  }

  private watch() {
    if (stage.resolution === this.resolution) return;
    this.resolution = stage.resolution;
    if (this.pages.length) mainTimer.once(SETTLING_TIME, this, this.renew);
  }
}

interface Row {
  y: number;
  height: number;
  /** Where the next sign goes. */
  end: number;
  /** Up to here the graphics card has the signs. */
  uploaded: number;
}

class GlyphPage extends CanvasSource {
  override uploadMethodId = UPLOADER;
  readonly texture = new Texture({ source: this });
  readonly pen = this.resource.getContext('2d', {
    willReadFrequently: true,
  }) as CanvasRenderingContext2D;
  /** A plain white piece, for lines. */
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

  /** Nothing when there is no room left. */
  take(width: number, height: number): Spot | undefined {
    const row = this.rowFor(width, height + GAP);
    if (!row) return undefined;
    const x = row.end;
    row.end += width + GAP;
    return { page: this, x, y: row.y };
  }

  /** Hands what was drawn since the last time to the graphics card. */
  upload() {
    const isGiven = () => this.rows.every((row) => row.end === row.uploaded);
    if (!isGiven()) uploadTexture(this, isGiven);
  }

  /** Soon the next one will be needed. */
  get isNearlyFull(): boolean {
    return this.bottom > PAGE_SIZE * NEARLY;
  }

  private rowFor(width: number, height: number): Row | undefined {
    const known = this.rows.find(
      (row) =>
        row.height >= height &&
        row.height <= height * MOST_WASTE &&
        row.end + width + GAP <= PAGE_SIZE,
    );
    if (known || this.bottom + height > PAGE_SIZE) return known;
    const row = { y: this.bottom, height, end: 0, uploaded: 0 };
    this.rows.push(row);
    this.bottom += height;
    return row;
  }
}

/** Uploads only what the graphics card hasn't got yet. */
const uploader: GLTextureUploader & { extension: object } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOADER },
  id: UPLOADER,
  upload(source, glTexture, gl) {
    const { target, internalFormat, format, type } = glTexture;
    const { rows, pen } = source as GlyphPage;
    if (glTexture.width !== PAGE_SIZE) {
      gl.texImage2D(target, 0, internalFormat, PAGE_SIZE, PAGE_SIZE, 0, format, type, null);
      Object.assign(glTexture, { width: PAGE_SIZE, height: PAGE_SIZE });
      for (const row of rows) row.uploaded = 0;
    }
    for (const row of rows) {
      const width = row.end - row.uploaded;
      if (!width) continue;
      const news = pen.getImageData(row.uploaded, row.y, width, row.height);
      gl.texSubImage2D(target, 0, row.uploaded, row.y, format, type, news);
      row.uploaded = row.end;
    }
  },
};
extensions.add(uploader);

export const glyphAtlas = new GlyphAtlas();
