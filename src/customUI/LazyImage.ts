/**
 * The game's image. What lies in no loaded atlas is loaded when it comes on the stage, and held by the image for some
 * time after it has left: a panel that opens again soon has its pictures at once.
 */

import { device, handler, Image, mainTimer, type Node, View } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';

/** How long a picture is held off the stage, in ms. */
const HOLD_MS = device.isIOS ? 10_000 : 20_000;

export class LazyImage extends Image {
  /** Paths that were missing when an image wanted to show them: from then on they are held by their images. */
  private static readonly _nonCache = new Set<string>();

  private readonly _loadTask = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

  /** Whether the picture at a path is a file of its own, loaded when it is needed. */
  static isNotInPackage(path: string): boolean {
    return LazyImage._nonCache.has(path) || path.startsWith('icon/');
  }

  override get skin(): string {
    return super.skin;
  }
  override set skin(path: string) {
    if (path === super.skin) return;
    this.clearImgRef();
    super.skin = path;
    if (this.displayed) this.addRef();
  }

  override destroy() {
    super.destroy();
    this.clearImgRef();
  }

  protected override load(path: string) {
    LazyImage._nonCache.add(path);
    this.addRef();
    this._loadTask.RunWithUrl(path, handler(this, this.arrived));
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed) this.addRef();
    else this.checkClearImgRef();
  }

  private addRef() {
    mainTimer.clear(this, this.clearImgRef);
    const path = this.skin;
    if (LazyImage.isNotInPackage(path)) this._loadTask.AddTaskRefOnce_Url(this, path);
  }

  private checkClearImgRef() {
    if (!viewOf(this)?.cacheImg) mainTimer.once(HOLD_MS, this, this.clearImgRef);
  }

  private clearImgRef() {
    mainTimer.clear(this, this.clearImgRef);
    this._loadTask.DelTaskRefOnce_Url(this, this.skin);
  }
}

/** The view in which a node lies; one with `cacheImg` keeps its pictures. */
function viewOf(node: Node): (View & { cacheImg?: boolean }) | undefined {
  let at: Node | null = node;
  while (at && !(at instanceof View)) at = at.parent;
  return at ?? undefined;
}
