/**
 * The game's image. It holds the file in which its picture lies, an atlas or one of its own, for some time after it has
 * left the stage: a panel that opens again soon has its pictures at once.
 */

import { device, Image, mainTimer, type Node, Tween, View } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { atlasOf } from '#logic/loader/resTypes';

/** How long a picture that came late takes to fade in, in ms. */
const FADE_MS = 160;
/** How long a picture is held off the stage, in ms. */
const HOLD_MS = device.isIOS ? 10_000 : 20_000;

const atlases = LoaderTaskFactory.me.GetLoader('uiAtlas');
const files = LoaderTaskFactory.me.GetLoader('uiAtlasClip');

export class LazyImage extends Image {
  /** When the picture was asked for. */
  private askedAt = 0;
  /** What the scene or feature wants, and how far the picture has faded in. */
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

  // ---- pictures that come late ---------------------------------------------------------------------

  protected override waits() {
    this.askedAt = mainTimer.now;
  }

  protected override came() {
    this.fadeIn(mainTimer.now > this.askedAt ? FADE_MS : 0);
  }

  /** A picture that was waited for doesn't pop up. */
  protected fadeIn(time: number) {
    if (!time) return;
    this.fading ??= new Fading(this);
    // The one before may be half there.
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

  /** From 0 to 1 while a picture fades in, whatever its own alpha is. */
  get presence(): number {
    return this._presence;
  }
  set presence(value: number) {
    this._presence = value;
    super.alpha = this.wantedAlpha * value;
  }

  // ---- what it holds -------------------------------------------------------------------------------

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed) this.addRef();
    else if (!viewOf(this)?.cacheImg) mainTimer.once(HOLD_MS, this, this.clearImgRef);
  }

  private addRef() {
    mainTimer.clear(this, this.clearImgRef);
    const atlas = atlasOf(this.skin);
    if (atlas) atlases.AddTaskRefOnce_Url(this, atlas);
    else if (this.skin) files.AddTaskRefOnce_Url(this, this.skin);
  }

  private clearImgRef() {
    mainTimer.clear(this, this.clearImgRef);
    const atlas = atlasOf(this.skin);
    if (atlas) atlases.DelTaskRefOnce_Url(this, atlas);
    else files.DelTaskRefOnce_Url(this, this.skin);
  }
}

/** A target of its own for the tween, so that features can end all tweens of the image without leaving it half there. */
class Fading {
  constructor(private readonly image: LazyImage) {}

  get presence(): number {
    return this.image.presence;
  }
  set presence(value: number) {
    this.image.presence = value;
  }
}

/** The view in which a node lies. */
function viewOf(node: Node): View | undefined {
  let at: Node | null = node;
  while (at && !(at instanceof View)) at = at.parent;
  return at ?? undefined;
}
