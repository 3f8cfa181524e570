/** Loads the atlas of a view class and then makes the view, once for all managers that show it. */

import { create, Emitter, handler, mainTimer, type View, type ViewClass } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';

export class ImgApe extends Emitter<{ loaded: [ImgApe] }> {
  private made: View | undefined;
  private isLoading = false;
  private readonly task = LoaderTaskFactory.me.GetLoader('uiAtlas');

  constructor(
    readonly viewClass: ViewClass,
    /** Atlas file of the view; empty for one that needs none. */
    readonly atlas: string | undefined,
  ) {
    super();
  }

  /** Nothing until the view has been made. */
  get view(): View | undefined {
    return this.isLoading ? undefined : this.made;
  }

  get uiLoading() {
    return this.isLoading;
  }

  addRef() {
    if (this.atlas) this.task.AddTaskRef_Once(this, this.atlas);
  }
  delRef() {
    if (this.atlas) this.task.DelTaskRef_Once(this, this.atlas);
  }

  /** Loads the atlas unless that is under way; a view is shown even when its atlas is missing. */
  checkLoadRes() {
    if (this.isLoading) return;
    this.isLoading = true;
    if (this.atlas) this.task.run(this.atlas, handler(this, this.resLoaded));
    else this.resLoaded();
  }

  /** Drops the view; the next one is made anew. */
  dispose() {
    this.made?.destroy();
    this.made = undefined;
    this.delRef();
    mainTimer.clearAll(this);
    this.offAll();
  }

  private resLoaded() {
    this.made = create(this.viewClass);
    mainTimer.onceFrame(this, this.ready);
  }

  private ready() {
    this.isLoading = false;
    this.emit('loaded', this);
  }
}
