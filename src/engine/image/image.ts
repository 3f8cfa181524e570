/**
 * Displays a picture from a file or an atlas, optionally with nine-slice scaling. Its size is that
 * of the file unless set.
 */

import { Texture } from 'pixi.js';
import { mainTimer } from '../core/clock';
import { reportError } from '../core/errors';
import { handler } from '../core/handler';
import { IDLE, loader } from '../load/loader';
import { type Picture, textureOf, usePicture } from '../load/picture';
import { Node } from '../node/node';
import { displayFor, gridOf, type ImageDisplay } from './displays';
import { type Part, partOf } from './part';

declare module '../node/node' {
  interface NodeEvents {
    /** The picture is loaded, and the node has its size. */
    loaded: [];
  }
}

/** Delay before a failed load is retried, in ms. Doubles with each attempt. */
const FIRST_RETRY_MS = 1000;
const MAX_RETRY_MS = 10_000;

export class Image extends Node {
  declare protected displayObject: ImageDisplay | null;

  private _source: Picture | undefined = undefined;
  /** The displayed picture, which can't be freed while it is in use. */
  private used: Picture | undefined = undefined;
  private _sizeGrid = '';
  private _part: Part | undefined = undefined;
  /** The size of the current picture is known, and "loaded" was emitted for it. */
  private isKnown = false;
  /** `waits` was called, but not yet `came`. */
  private isAwaited = false;
  private retryDelay = FIRST_RETRY_MS;
  private pictureWidth = 0;
  private pictureHeight = 0;

  constructor(private _skin = '') {
    super();
  }

  /**
   * Path of the picture, relative to the resource root. It is loaded once the image is on the
   * stage. Off the stage an image keeps only the path, so that the picture can be freed.
   */
  get skin(): string {
    return this._skin;
  }
  set skin(path: string) {
    if (path === this._skin) return;
    this._skin = path;
    this.isKnown = false;
    this.retryDelay = FIRST_RETRY_MS;
    this.find();
  }

  /** The displayed picture. Setting it directly, as for animation frames, replaces `skin`. */
  get source(): Picture | undefined {
    return this._source;
  }
  set source(picture: Picture | undefined) {
    this._skin = '';
    this.isKnown = false;
    this.take(picture);
  }

  /**
   * "top,right,bottom,left": nine-slice margins, which keep their size. A fifth value of 1 repeats
   * the middle instead of stretching it.
   */
  get sizeGrid(): string {
    return this._sizeGrid;
  }
  set sizeGrid(grid: string) {
    if (grid === this._sizeGrid) return;
    this._sizeGrid = grid;
    this.replaceDisplayObject();
    this.draw();
  }

  /** Shows one of `count` equal parts that are stacked vertically in the picture. */
  get part(): Part | undefined {
    return this._part;
  }
  set part(part: Part | undefined) {
    this._part = part;
    this.resized();
    this.draw();
  }

  // ---- loading ----------------------------------------------------------------------------------

  protected override displayChanged(displayed: boolean) {
    this.retryDelay = FIRST_RETRY_MS;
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
    const { _skin: path } = this;
    const atlas = loader.atlasOf?.(path);
    loader.load(atlas ?? path, atlas ? 'atlas' : 'image', {
      // Hidden nodes have no display object.
      priority: this.displayObject ? 3 : IDLE,
      done: handler(this, this.arrived, [path]),
      isAwaited: () => this.displayed && this._skin === path,
    });
  }

  /** Called when the file has loaded or failed; `skin` may have changed since. */
  private arrived(path: string, file: unknown) {
    if (path !== this._skin || !this.displayed) return;
    const picture = loader.get(path);
    if (picture) {
      this.take(picture);
      return this.endWait();
    }
    if (file) {
      // It may have been freed since it arrived.
      if (!loader.get(loader.atlasOf?.(path) ?? path)) return this.find();
      return reportError(new Error(`no picture "${path}" in its atlas`), 'image');
    }
    mainTimer.once(this.retryDelay, this, this.find);
    this.retryDelay = Math.min(2 * this.retryDelay, MAX_RETRY_MS);
  }

  /** The picture may also have loaded while the image was off the stage. */
  private endWait() {
    if (this.isAwaited) this.came();
    this.isAwaited = false;
  }

  /** Called when the picture has to be loaded first; subclasses can show a placeholder. */
  protected waits() {}

  /** Called when the picture that was loading is shown. */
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

  // ---- drawing ----------------------------------------------------------------------------------

  private draw() {
    if (!this.displayObject) return;
    let texture = this._source ? textureOf(this._source) : Texture.EMPTY;
    if (this._source && this._part) texture = partOf(texture, this._part);
    this.displayObject.draw(texture, this.width, this.height);
  }

  protected override createDisplayObject(): ImageDisplay {
    return displayFor(gridOf(this._sizeGrid));
  }

  /** The image was hidden until now. */
  protected override displayObjectCreated() {
    if (this.isAwaited) this.find();
    this.draw();
  }

  protected override resizeDisplayObject() {
    this.draw();
  }

  protected override measureWidth(): number {
    return this.peek()?.width ?? this.pictureWidth;
  }
  protected override measureHeight(): number {
    return (this.peek()?.height ?? this.pictureHeight) / (this._part?.count ?? 1);
  }

  /** The picture, if it was loaded after `skin` was set and before the image entered the stage. */
  private peek(): Picture | undefined {
    return this.isKnown || !this._skin ? undefined : loader.get(this._skin);
  }

  protected override get isDecor(): boolean {
    return true;
  }
}
