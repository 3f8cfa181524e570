/**
 * Loads the atlases and pictures that a view's scene shows at first, and creates the view, once for
 * all managers that show it. They stay loaded while the view is on the stage; if they were freed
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
import type { TaskLoader } from '#logic/loader/TaskLoader';

const task = LoaderTaskFactory.me.GetLoader('uiAtlas');
const files = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

/**
 * Longest time that a view waits for pictures outside atlases, in ms. The previous screen stays
 * until then, as the page would be dark.
 */
const PICTURES_TIMEOUT_MS = 1500;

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
  /** The view is open or will be: after it has closed, its files are less urgent than others. */
  private isAwaited = false;
  /** Atlases and pictures being loaded. */
  private readonly pending = new Set<string>();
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
    return !!this.currentView && !this.isLoading && this.atlases.every(isThere);
  }
  /** Whether the pictures that the view shows at first are loaded. */
  get hasPictures(): boolean {
    return this.pictures.every(isThere);
  }

  /** Loads missing files, then emits "loaded", even if one fails: its images retry. */
  checkLoadRes() {
    if (this.isLoading) return;
    this.isLoading = true;
    for (const atlas of this.atlases) if (!isThere(atlas)) this.load(task, atlas);
    this.loadPictures();
    this.checkAtlases();
  }
  /**
   * Loads the pictures outside atlases, also those that were freed since the view was last shown.
   */
  loadPictures() {
    for (const picture of this.pictures) {
      if (isThere(picture)) files.releaseLater(picture);
      else this.load(files, picture);
    }
  }

  /** Destroys the view; the next opening creates a new one. */
  dispose() {
    this.currentView?.destroy();
    this.pendingView?.destroy();
    this.currentView = this.pendingView = undefined;
    this.isLoading = false;
    this.pending.clear();
    this.delRef();
    mainTimer.clearAll(this);
    this.offAll();
  }

  /** Called when the opening is cancelled: the atlases may be freed again. */
  cancel() {
    for (const atlas of this.atlases) task.releaseLater(atlas);
  }

  private load(loader: TaskLoader, path: string) {
    this.pending.add(path);
    this.isAwaited = true;
    const done = handler(this, this.arrived, [path]);
    loader.RunWithUrl(path, done, undefined, undefined, () => this.isAwaited);
  }
  private arrived(path: string) {
    this.pending.delete(path);
    if (this.pictures.includes(path)) files.releaseLater(path);
    if (!this.isLoading) return;
    if (this.atlases.includes(path)) this.checkAtlases();
    else this.checkPictures();
  }

  private checkAtlases() {
    if (!this.atlases.some((atlas) => this.pending.has(atlas)))
      mainTimer.onceFrame(this, this.build);
  }
  private build() {
    if (!this.currentView) {
      // If creating the view throws, the next opening retries.
      this.isLoading = false;
      this.pendingView = this.make();
      this.isLoading = true;
    }
    mainTimer.once(PICTURES_TIMEOUT_MS, this, this.ready);
    this.checkPictures();
  }

  /** Runs only after `build`, which sets the timeout. */
  private checkPictures() {
    if (!this.pending.size && mainTimer.has(this, this.ready))
      mainTimer.onceFrame(this, this.ready);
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
    this.isAwaited = false;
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

const isThere = (path: string) => !!loader.get(path);
