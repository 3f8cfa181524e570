/** A picture from a file or an atlas, plain or in nine slices, as large as the file unless it is given a size. */

import { Texture } from 'pixi.js';
import { mainTimer } from '../core/clock';
import { reportError } from '../core/errors';
import { handler } from '../core/handler';
import { loader } from '../load/loader';
import { type Picture, textureOf, usePicture } from '../load/picture';
import { Node } from '../node/node';
import { gridOf, type ImagePaint, paintOf } from './paints';
import { type Part, partOf } from './part';

declare module '../node/node' {
  interface NodeEvents {
    /** What was set as picture is there, and its size with it. */
    loaded: [];
  }
}

/** What didn't come is asked for again after a pause, in ms: each time twice as long, up to the longest. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 10_000;

export class Image extends Node {
  declare protected displayObject: ImagePaint | null;

  private _source: Picture | undefined = undefined;
  /** What it shows on the stage, and keeps from being freed. */
  private used: Picture | undefined = undefined;
  private _sizeGrid = '';
  private _part: Part | undefined = undefined;
  /** The picture set last has been seen: its size is known and "loaded" was told. */
  private isKnown = false;
  /** `waits` was called, and `came` not yet. */
  private isAwaited = false;
  private pause = FIRST_PAUSE;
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
    this.pause = FIRST_PAUSE;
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

  // ---- where the picture comes from --------------------------------------------------------------

  protected override displayChanged(displayed: boolean) {
    this.pause = FIRST_PAUSE;
    if (!this._skin) this.hold(this._source);
    else if (displayed) this.find();
    else this.hold(undefined);
  }

  private find() {
    const picture = this._skin ? loader.get(this._skin) : undefined;
    this.take(picture);
    if (picture) return this.endWait();
    if (!this._skin || !this.displayed) return;
    this.isKnown = false;
    this.isAwaited = true;
    this.waits();
    const atlas = loader.atlasOf?.(this._skin);
    loader.load(atlas ?? this._skin, atlas ? 'atlas' : 'image', {
      priority: 3,
      done: handler(this, this.arrived, [this._skin]),
    });
  }

  /** The picture's file has come, or didn't; another picture may have been set since. */
  private arrived(path: string, file: unknown) {
    if (path !== this._skin || !this.displayed) return;
    const picture = loader.get(path);
    if (picture) {
      this.take(picture);
      return this.endWait();
    }
    if (file) {
      // It may have been given back since it came.
      if (!loader.get(loader.atlasOf?.(path) ?? path)) return this.find();
      return reportError(new Error(`no picture "${path}" in its atlas`), 'image');
    }
    mainTimer.once(this.pause, this, this.find);
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
  }

  /** It may also have come while the image was off the stage. */
  private endWait() {
    if (this.isAwaited) this.came();
    this.isAwaited = false;
  }

  /** The picture has to be loaded; a subclass can show something else meanwhile. */
  protected waits() {}

  /** The picture that was waited for is shown now. */
  protected came() {}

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
    this.used = usePicture(this.displayed ? picture : undefined, this.used);
    this.draw();
  }

  // ---- drawing -----------------------------------------------------------------------------------

  private draw() {
    if (!this.displayObject) return;
    let texture = this._source ? textureOf(this._source) : Texture.EMPTY;
    if (this._source && this._part) texture = partOf(texture, this._part);
    this.displayObject.draw(texture, this.width, this.height);
  }

  protected override createDisplayObject(): ImagePaint {
    return paintOf(gridOf(this._sizeGrid));
  }

  protected override painted() {
    this.draw();
  }

  protected override paintSize() {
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
