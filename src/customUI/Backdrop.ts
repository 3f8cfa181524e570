/**
 * The background picture of a screen: it covers the window without distortion. While it is loading,
 * it shows the previous picture or a dark colour.
 */

import { handler, loader, type Node, Shape, stage, Tween } from '#engine';
import { LazyImage } from './LazyImage';
import { growthIn, sceneAround } from './sceneGrowth';

const TONE = { fill: '#2f2a4a' };

export class Backdrop extends LazyImage {
  /**
   * The height that stays in place when the picture is scaled up, as a fraction of the picture: 0.5
   * is the middle.
   */
  focus = 0.5;
  /**
   * Whether to show the bottom instead of the middle of the picture in windows that are lower than
   * it.
   */
  showsFoot = false;
  /**
   * Position of a painted character's feet, as a fraction of the height. If set, the picture grows
   * on tall screens like a `TallBox`.
   */
  feet = 0;
  /** Horizontal position of that character: 0.5 is the middle, 1 the right edge. */
  side = 0.5;
  /** The node whose size the picture follows. */
  private screen: Node | null = null;
  /** The scene with which a painted character grows. */
  private scene: Node | null = null;
  private cover: Node | undefined;
  /** The previous picture, while `skin` is being changed. */
  private before = '';

  created() {
    this.anchorX = this.anchorY = 0.5;
    this.centerX = this.centerY = 0;
    this.on('loaded', this, this.fit);
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.screen?.off('resize', this);
    this.screen = displayed ? this.parent : null;
    if (displayed) stage.backdrops.add(this);
    else stage.backdrops.delete(this);
    this.scene?.off('resize', this);
    this.scene = displayed && this.feet ? sceneAround(this) : null;
    this.scene?.on('resize', this, this.fit);
    this.screen?.on('resize', this, this.fit);
    this.fit();
  }

  override get skin(): string {
    return super.skin;
  }
  override set skin(path: string) {
    this.before = loader.get(super.skin) ? super.skin : '';
    super.skin = path;
    this.before = '';
  }

  protected override waits() {
    super.waits();
    this.cover ??= this.addChild(this.before ? this.lastPicture() : this.tone());
    this.placeCover();
  }
  private lastPicture(): Node {
    const picture = new LazyImage();
    picture.skin = this.before;
    picture.anchorX = picture.anchorY = 0.5;
    return picture;
  }
  private tone(): Node {
    const { width, height } = this.parent!;
    return new Shape().rect(-width / 2, -height / 2, width, height, TONE);
  }
  /** Screens are often widened only after they were created. */
  private toneAnew(old: Node) {
    old.destroy();
    this.cover = this.addChild(this.tone());
    this.placeCover();
  }
  /** The size depends on the picture. */
  private placeCover() {
    this.cover?.pos(this.width / 2, this.height / 2);
  }

  /** The cover is on top of the picture, so it fades out instead. */
  protected override fadeIn(time: number) {
    const { cover } = this;
    this.placeCover();
    this.cover = undefined;
    if (cover) Tween.to(cover, { alpha: 0 }, time, { done: handler(cover, cover.destroy) });
  }

  private fit() {
    const { screen, width, height } = this;
    if (screen && this.cover instanceof Shape) this.toneAnew(this.cover);
    if (!screen || !width) return;
    const growth = this.scene ? growthIn(this.scene) : 1;
    const scale = Math.max(growth, screen.width / width, screen.height / height);
    this.scale(scale);
    // Limited so that the window never extends beyond the picture.
    const spare = Math.max(0, (scale * height - screen.height) / 2);
    const raised = this.showsFoot ? (height - screen.height) / 2 : 0;
    const shift = (1 - scale) * ((growth > 1 ? this.feet : this.focus) - 0.5) * height - raised;
    this.centerY = Math.min(spare, Math.max(-spare, shift));
    this.centerX = (0.5 - this.side) * Math.max(0, scale * width - screen.width);
  }
}
