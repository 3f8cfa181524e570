/**
 * Brings the atlases that a view's scene uses, and the picture behind it, and makes the view, once for all managers that
 * show it. The atlases are held while the view is on the stage; those that were given back meanwhile come again before it
 * is shown.
 */

import {
  create,
  Emitter,
  handler,
  loader,
  mainTimer,
  scenes,
  type View,
  type ViewClass,
} from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';

const task = LoaderTaskFactory.me.GetLoader('uiAtlas');
const files = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

/** A new view waits so long for the picture behind it, and what was there before stays: without it, the page would be dark. */
const SCENERY_MS = 1500;

/** So long after a view was closed, in ms, what draws it goes too: half of the memory that it takes. */
const REST_MS = 60_000;

export class ImgApe extends Emitter<{ loaded: [ImgApe] }> {
  private made: View | undefined;
  /** A view that stands, and is shown in the next frame: both in one would be much for a phone. */
  private fresh: View | undefined;
  private isLoading = false;
  /** Atlases on their way. */
  private coming = 0;
  private readonly atlases: readonly string[];
  /** Pictures with files of their own. */
  private readonly pictures: readonly string[];

  constructor(readonly viewClass: ViewClass) {
    super();
    const pictures = scenes.get(new viewClass().scene)?.loadList ?? [];
    this.atlases = [...new Set(pictures.flatMap((path) => loader.atlasOf?.(path) ?? []))];
    this.pictures = pictures.filter((path) => !loader.atlasOf?.(path));
  }

  /** Nothing until the view has been made. */
  get view(): View | undefined {
    return this.made;
  }
  get uiLoading() {
    return this.isLoading;
  }
  /** The view stands, and its pictures are in memory. */
  get isReady(): boolean {
    return !!this.made && !this.isLoading && !this.missing.length;
  }

  /** Brings what is missing; then "loaded" comes. A view is shown even when an atlas fails: its images ask again. */
  checkLoadRes() {
    if (this.isLoading) return;
    this.isLoading = true;
    const { missing } = this;
    this.coming = missing.length;
    for (const atlas of missing) task.RunWithUrl(atlas, handler(this, this.atlasCame));
    if (!this.made) this.fetchPictures();
    if (!missing.length) this.resLoaded();
  }
  /** Also those that a view had before, and that went since then. Nobody waits for them. */
  fetchPictures() {
    for (const picture of this.pictures) {
      if (loader.get(picture)) files.releaseLater(picture);
      else files.RunWithUrl(picture, handler(this, this.pictureCame, [picture]));
    }
  }

  /** Drops the view; the next one is made anew. */
  dispose() {
    this.made?.destroy();
    this.fresh?.destroy();
    this.made = this.fresh = undefined;
    this.isLoading = false;
    this.delRef();
    mainTimer.clearAll(this);
    this.offAll();
  }

  /** Who wanted to show the view doesn't wait for it any more. */
  giveUp() {
    for (const atlas of this.atlases) task.releaseLater(atlas);
  }

  private get missing(): string[] {
    return this.atlases.filter((atlas) => !loader.get(atlas));
  }

  private atlasCame() {
    this.coming--;
    if (!this.coming && this.isLoading) this.resLoaded();
  }

  private resLoaded() {
    mainTimer.onceFrame(this, this.made ? this.ready : this.build);
  }

  private build() {
    // A view that fails while it is made is tried again at the next opening.
    this.isLoading = false;
    this.fresh = this.make();
    this.isLoading = true;
    mainTimer.once(SCENERY_MS, this, this.ready);
    this.lookBehind();
  }

  private pictureCame(picture: string) {
    files.releaseLater(picture);
    this.lookBehind();
  }
  private lookBehind() {
    const scenery = this.pictures.filter((picture) => picture.endsWith('.jpg'));
    const isThere = scenery.every((picture) => loader.get(picture));
    if (this.fresh && isThere) mainTimer.onceFrame(this, this.ready);
  }

  private ready() {
    this.isLoading = false;
    this.made ??= this.fresh;
    this.fresh = undefined;
    this.emit('loaded', this);
  }

  private make(): View {
    const view = create(this.viewClass);
    view.on('display', this, this.addRef);
    view.on('undisplay', this, this.viewLeft);
    return view;
  }

  private viewLeft() {
    if (this.made?.cacheImg) return;
    this.delRef();
    mainTimer.once(REST_MS, this, this.rest);
  }
  private rest() {
    this.made!.freeDisplayObjects();
  }
  private addRef() {
    mainTimer.clear(this, this.rest);
    for (const atlas of this.atlases) task.AddTaskRefOnce_Url(this, atlas);
  }
  private delRef() {
    for (const atlas of this.atlases) task.DelTaskRefOnce_Url(this, atlas);
  }
}
