/**
 * The game's image control. It keeps its file in memory for some time after leaving the stage, so
 * that panels that reopen soon don't have to load it again.
 */

import { device, Image, loader, mainTimer, type Node, stage, Tween, View } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';

/** Duration of the fade-in after loading, in ms. */
const FADE_MS = 160;
/** How long the picture stays in memory off the stage, in ms. */
const HOLD_MS = device.isIOS ? 10_000 : 20_000;

const atlases = LoaderTaskFactory.me.GetLoader('uiAtlas');
const files = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

export class LazyImage extends Image {
  /** Number of frames drawn when loading started. */
  private askedAt = 0;
  /** The alpha set by scene or feature, and the progress of the fade-in. */
  private wantedAlpha = 1;
  private _presence = 1;
  private fading: Fading | undefined;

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

  // ---- fade-in ----------------------------------------------------------------------------------

  protected override waits() {
    this.askedAt = stage.drawn;
  }

  protected override came() {
    this.fadeIn(stage.drawn > this.askedAt ? FADE_MS : 0);
  }

  /** Fades in pictures that players have seen missing. */
  protected fadeIn(time: number) {
    if (!time) return;
    this.fading ??= new Fading(this);
    // A previous fade-in may not have finished.
    Tween.clearAll(this.fading);
    this.presence = 0;
    Tween.to(this.fading, { presence: 1 }, time);
  }

  override get alpha(): number {
    return this.wantedAlpha;
  }
  override set alpha(value: number) {
    this.wantedAlpha = value;
    super.alpha = value * this._presence;
  }

  /** Progress of the fade-in from 0 to 1, independent of `alpha`. */
  get presence(): number {
    return this._presence;
  }
  set presence(value: number) {
    this._presence = value;
    super.alpha = this.wantedAlpha * value;
  }

  // ---- reference counting -----------------------------------------------------------------------

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed) this.addRef();
    else if (!viewOf(this)?.cacheImg) mainTimer.once(HOLD_MS, this, this.clearImgRef);
  }

  private addRef() {
    mainTimer.clear(this, this.clearImgRef);
    const atlas = loader.atlasOf?.(this.skin);
    if (atlas) atlases.AddTaskRefOnce_Url(this, atlas);
    else if (this.skin) files.AddTaskRefOnce_Url(this, this.skin);
  }

  private clearImgRef() {
    mainTimer.clear(this, this.clearImgRef);
    const atlas = loader.atlasOf?.(this.skin);
    if (atlas) atlases.DelTaskRefOnce_Url(this, atlas);
    else files.DelTaskRefOnce_Url(this, this.skin);
  }
}

/**
 * A separate tween target, so that clearing the image's own tweens doesn't leave it half faded in.
 */
class Fading {
  constructor(private readonly image: LazyImage) {}

  get presence(): number {
    return this.image.presence;
  }
  set presence(value: number) {
    this.image.presence = value;
  }
}

/** The view that contains a node. */
function viewOf(node: Node): View | undefined {
  let ancestor: Node | null = node;
  while (ancestor && !(ancestor instanceof View)) ancestor = ancestor.parent;
  return ancestor ?? undefined;
}
