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
import { stage } from '../node/stage';
import type { Glyph } from './font';

const PAGE_SIZE = 1024;
/** With more pages than this all are begun anew, as most signs on them are of screens long closed. */
const MOST_PAGES = 16;
/** Shortest time between two renewals, in ms: what is on the screen may need more pages than that. */
const RENEWAL_TIME = 60_000;
/** How long the window has to keep its size before the texts on it are drawn for that, in ms. */
const SETTLING_TIME = 200;
/** Keeps neighbours out of each other's soft edges. */
const GAP = 1;

/** Room for a sign on a page, and the pen to draw it with. */
export interface Spot {
  page: GlyphPage;
  x: number;
  y: number;
}

class GlyphPages extends Emitter<{ renew: [] }> {
  private pages: GlyphPage[] = [];
  private resolution = 1;
  private renewedAt = Number.NEGATIVE_INFINITY;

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
    return this.last.take(width, height) ?? this.add().take(width, height)!;
  }

  /** Hands what was drawn since the last time to the graphics card. */
  upload() {
    for (const page of this.pages) page.upload();
  }

  /** Forgets all signs; texts on the stage draw theirs again. */
  renew() {
    this.renewedAt = mainTimer.now;
    for (const page of this.pages) page.texture.destroy(true);
    this.pages = [];
    this.emit('renew');
  }

  private add(): GlyphPage {
    const page = new GlyphPage();
    this.pages.push(page);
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

class GlyphPage {
  readonly pen: CanvasRenderingContext2D;
  readonly texture: Texture;
  /** A plain white piece, for lines. */
  readonly white: Glyph;
  private readonly source: PageSource;
  /** Signs stand in rows of about their height. */
  private readonly rows = new Map<number, { x: number; y: number }>();
  private bottom = 0;

  constructor() {
    const canvas = DOMAdapter.get().createCanvas(PAGE_SIZE, PAGE_SIZE);
    this.source = new PageSource({ resource: canvas });
    this.texture = new Texture({ source: this.source });
    this.pen = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
    this.pen.fillStyle = '#ffffff';
    this.pen.strokeStyle = '#ffffff';
    this.pen.lineJoin = 'round';
    const { x, y } = this.take(4, 4)!;
    this.pen.fillRect(x, y, 4, 4);
    this.white = {
      texture: this.texture,
      x: x + 1,
      y: y + 1,
      width: 2,
      height: 2,
      left: 0,
      top: 0,
      isColored: false,
    };
  }

  /** Nothing when there is no room left. */
  take(width: number, height: number): Spot | undefined {
    const rowHeight = Math.ceil((height + GAP) / 4) * 4;
    let row = this.rows.get(rowHeight);
    if (!row || row.x + width > PAGE_SIZE) {
      if (this.bottom + rowHeight > PAGE_SIZE) return undefined;
      row = { x: 0, y: this.bottom };
      this.rows.set(rowHeight, row);
      this.bottom += rowHeight;
    }
    const spot = { page: this, x: row.x, y: row.y };
    row.x += width + GAP;
    this.source.touch(spot.x, spot.y, row.x, row.y + rowHeight);
    return spot;
  }

  upload() {
    if (this.source.fresh) this.source.update();
  }
}

/** A canvas of which only what is new goes to the graphics card. */
class PageSource extends CanvasSource {
  /** Surrounds all that was drawn since the last upload. */
  fresh: { left: number; top: number; right: number; bottom: number } | undefined;

  override uploadMethodId = 'glyphPage';

  touch(left: number, top: number, right: number, bottom: number) {
    const { fresh } = this;
    this.fresh = {
      left: Math.min(left, fresh?.left ?? left),
      top: Math.min(top, fresh?.top ?? top),
      right: Math.min(Math.max(right, fresh?.right ?? 0), PAGE_SIZE),
      bottom: Math.max(bottom, fresh?.bottom ?? 0),
    };
  }
}

const uploader: GLTextureUploader & { extension: object } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'glyphPage' },
  id: 'glyphPage',
  upload(source, glTexture, gl) {
    const { target, format, type } = glTexture;
    const page = source as PageSource;
    const { fresh } = page;
    page.fresh = undefined;
    if (glTexture.width !== PAGE_SIZE) {
      glTexture.width = PAGE_SIZE;
      glTexture.height = PAGE_SIZE;
      const canvas = page.resource as HTMLCanvasElement;
      gl.texImage2D(target, 0, glTexture.internalFormat, format, type, canvas);
    } else if (fresh) {
      const { left, top, right, bottom } = fresh;
      const part = page.context2D.getImageData(left, top, right - left, bottom - top);
      gl.texSubImage2D(target, 0, left, top, format, type, part);
    }
  },
};
extensions.add(uploader);

export const glyphPages = new GlyphPages();
