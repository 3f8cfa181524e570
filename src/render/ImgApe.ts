/**
 * Loads the atlases of a view's scene and its background picture, and creates the view, once for
 * all managers that show it. Atlases stay loaded while the view is on the stage; if they were freed
 * meanwhile, they load again before it is shown.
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

/**
 * Longest time that a new view waits for its background picture, in ms. The previous screen stays
 * until then, as the page would be dark.
 */
const BACKGROUND_TIMEOUT_MS = 1500;

/**
 * Time after closing at which the view's display objects are freed, in ms: they take half of its
 * memory.
 */
const FREE_DELAY_MS = 60_000;

export class ImgApe extends Emitter<{ loaded: [ImgApe] }> {
  private currentView: View | undefined;
  /**
   * A newly created view, shown in a later frame: creating and showing it in one would freeze
   * phones.
   */
  private pendingView: View | undefined;
  private isLoading = false;
  /** Number of atlases being loaded. */
  private pendingCount = 0;
  private readonly atlases: readonly string[];
  /** Pictures that aren't part of an atlas. */
  private readonly pictures: readonly string[];

  constructor(readonly viewClass: ViewClass) {
    super();
    const pictures = scenes.get(new viewClass().scene)?.loadList ?? [];
    this.atlases = [...new Set(pictures.flatMap((path) => loader.atlasOf?.(path) ?? []))];
    this.pictures = pictures.filter((path) => !loader.atlasOf?.(path));
  }

  /** Undefined until the view has been created. */
  get view(): View | undefined {
    return this.currentView;
  }
  get uiLoading() {
    return this.isLoading;
  }
  /** The view is created, and its atlases are loaded. */
  get isReady(): boolean {
    return !!this.currentView && !this.isLoading && !this.missing.length;
  }

  /** Loads missing atlases, then emits "loaded", even if one fails: its images retry. */
  checkLoadRes() {
    if (this.isLoading) return;
    this.isLoading = true;
    const { missing } = this;
    this.pendingCount = missing.length;
    for (const atlas of missing) task.RunWithUrl(atlas, handler(this, this.atlasLoaded));
    if (!this.currentView) this.loadPictures();
    if (!missing.length) this.resLoaded();
  }
  /**
   * Loads the pictures outside atlases, also those that were freed since the view was last shown.
   */
  loadPictures() {
    for (const picture of this.pictures) {
      if (loader.get(picture)) files.releaseLater(picture);
      else files.RunWithUrl(picture, handler(this, this.pictureLoaded, [picture]));
    }
  }

  /** Destroys the view; the next opening creates a new one. */
  dispose() {
    this.currentView?.destroy();
    this.pendingView?.destroy();
    this.currentView = this.pendingView = undefined;
    this.isLoading = false;
    this.delRef();
    mainTimer.clearAll(this);
    this.offAll();
  }

  /** Called when the opening is cancelled: the atlases may be freed again. */
  cancel() {
    for (const atlas of this.atlases) task.releaseLater(atlas);
  }

  private get missing(): string[] {
    return this.atlases.filter((atlas) => !loader.get(atlas));
  }

  private atlasLoaded() {
    this.pendingCount--;
    if (!this.pendingCount && this.isLoading) this.resLoaded();
  }

  private resLoaded() {
    mainTimer.onceFrame(this, this.currentView ? this.ready : this.build);
  }

  private build() {
    // If creating the view throws, the next opening retries.
    this.isLoading = false;
    this.pendingView = this.make();
    this.isLoading = true;
    mainTimer.once(BACKGROUND_TIMEOUT_MS, this, this.ready);
    this.checkBackground();
  }

  private pictureLoaded(picture: string) {
    files.releaseLater(picture);
    this.checkBackground();
  }
  private checkBackground() {
    const backgrounds = this.pictures.filter((picture) => picture.endsWith('.jpg'));
    const areLoaded = backgrounds.every((picture) => loader.get(picture));
    if (this.pendingView && areLoaded) mainTimer.onceFrame(this, this.ready);
  }

  private ready() {
    this.isLoading = false;
    this.currentView ??= this.pendingView;
    this.pendingView = undefined;
    this.emit('loaded', this);
  }

  private make(): View {
    const view = create(this.viewClass);
    view.on('display', this, this.addRef);
    view.on('undisplay', this, this.viewHidden);
    return view;
  }

  private viewHidden() {
    if (this.currentView?.cacheImg) return;
    this.delRef();
    mainTimer.once(FREE_DELAY_MS, this, this.freeDisplayObjects);
  }
  private freeDisplayObjects() {
    this.currentView!.freeDisplayObjects();
  }
  private addRef() {
    mainTimer.clear(this, this.freeDisplayObjects);
    for (const atlas of this.atlases) task.AddTaskRefOnce_Url(this, atlas);
  }
  private delRef() {
    for (const atlas of this.atlases) task.DelTaskRefOnce_Url(this, atlas);
  }
}
