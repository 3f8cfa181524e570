/** A picture from a file or an atlas, plain or in nine slices, as large as the file unless it is given a size. */

import { Texture } from 'pixi.js';
import { handler } from '../core/handler';
import { type LoadInfo, loader } from '../load/loader';
import { type Picture, textureOf } from '../load/picture';
import { Node } from '../node/node';
import { gridOf, type ImagePaint, paintOf } from './paints';
import { type Part, partOf } from './part';

declare module '../node/node' {
  interface NodeEvents {
    /** What was set as picture is there, and its size with it. */
    loaded: [];
  }
}

export class Image extends Node {
  declare protected paint: ImagePaint | null;

  private _source: Picture | undefined;
  private _sizeGrid = '';
  private _part: Part | undefined;
  /** The picture set last has been seen: its size is known and "loaded" was told. */
  private isKnown = false;
  private pictureWidth = 0;
  private pictureHeight = 0;

  constructor(private _skin = '') {
    super();
  }

  /**
   * Path of the picture, relative to the resource root. What isn't in memory is loaded once the image
   * is on the stage. Off the stage an image holds only the path, so that memory can be given back.
   */
  get skin(): string {
    return this._skin;
  }
  set skin(path: string) {
    if (path === this._skin) return;
    this._skin = path;
    this.isKnown = false;
    this.find();
  }

  /** The picture shown. Set directly, as for the frames of an animation, it takes the place of `skin`. */
  get source(): Picture | undefined {
    return this._source;
  }
  set source(picture: Picture | undefined) {
    this._skin = '';
    this.isKnown = false;
    this.take(picture);
  }

  /** "top,right,bottom,left": margins that keep their size when the picture is stretched; ",1" behind repeats the rest. */
  get sizeGrid(): string {
    return this._sizeGrid;
  }
  set sizeGrid(grid: string) {
    if (grid === this._sizeGrid) return;
    this._sizeGrid = grid;
    this.repaint();
    this.draw();
  }

  /** Shows one of `count` equal parts that lie below each other in the picture. */
  get part(): Part | undefined {
    return this._part;
  }
  set part(part: Part | undefined) {
    this._part = part;
    this.resized();
    this.draw();
  }

  // ---- where the picture comes from, for subclasses to refine ------------------------------------

  /** Loads a picture that isn't in memory; called only while the image is on the stage. */
  protected load(path: string) {
    loader.load(path, 'image', { priority: 3, done: handler(this, this.arrived) });
  }

  /** Takes what was loaded, unless another picture has been set since. */
  protected arrived(picture: Picture | undefined, { url }: LoadInfo) {
    if (picture && url === this._skin) this.take(picture);
  }

  protected override displayChanged(displayed: boolean) {
    if (!this._skin) this.draw();
    else if (displayed) this.find();
    else this.hold(undefined);
  }

  private find() {
    const picture = this._skin ? loader.get(this._skin) : undefined;
    this.take(picture);
    if (picture || !this._skin || !this.displayed) return;
    this.isKnown = false;
    this.load(this._skin);
  }

  private take(picture: Picture | undefined) {
    const isNew = !!picture && !this.isKnown;
    if (isNew || !this._skin) {
      this.isKnown = isNew;
      this.pictureWidth = picture?.width ?? 0;
      this.pictureHeight = picture?.height ?? 0;
      this.resized();
    }
    this.hold(this.displayed || !this._skin ? picture : undefined);
    if (isNew) this.emit('loaded');
  }

  private hold(picture: Picture | undefined) {
    this._source = picture;
    this.draw();
  }

  // ---- drawing -----------------------------------------------------------------------------------

  private draw() {
    if (!this.paint) return;
    let texture = this._source ? textureOf(this._source) : Texture.EMPTY;
    if (this._source && this._part) texture = partOf(texture, this._part);
    this.paint.draw(texture, this.width, this.height);
  }

  protected override createPaint(): ImagePaint {
    return paintOf(gridOf(this._sizeGrid));
  }

  protected override sizeChanged() {
    this.draw();
  }

  protected override measureWidth(): number {
    return this.peek()?.width ?? this.pictureWidth;
  }
  protected override measureHeight(): number {
    return (this.peek()?.height ?? this.pictureHeight) / (this._part?.count ?? 1);
  }

  /** A picture that came into memory after it was set, and before the image came on the stage. */
  private peek(): Picture | undefined {
    return this.isKnown || !this._skin ? undefined : loader.get(this._skin);
  }

  protected override get isDecor(): boolean {
    return true;
  }
}
