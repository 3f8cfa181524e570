/**
 * The picture behind a whole screen: it keeps its shape, and grows until it fills the window. Until it is there the window
 * keeps the picture before it, or has a dusky tone.
 */

import { handler, loader, type Node, Shape, stage, Tween } from '#engine';
import { LazyImage } from './LazyImage';
import { growthIn, sceneAround } from './sceneGrowth';

const TONE = { fill: '#2f2a4a' };

export class Backdrop extends LazyImage {
  /** What keeps its height on the screen when the picture grows, as a share of the picture: 0.5 for its middle. */
  focus = 0.5;
  /** Where the window is lower than the picture, its foot is seen in place of its middle. */
  showsFoot = false;
  /** How far down in the picture stands what is painted there to grow on long screens, as in a `TallBox`; 0 for nothing. */
  feet = 0;
  /** Where somebody stands who grows: 0.5 for the middle, 1 for the right edge. */
  side = 0.5;
  /** Whose size it follows. */
  private screen: Node | null = null;
  /** With what grows who is painted there. */
  private scene: Node | null = null;
  private cover: Node | undefined;
  /** The picture that another one is just about to replace. */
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
  /** A screen is often widened only after it was made. */
  private toneAnew(old: Node) {
    old.destroy();
    this.cover = this.addChild(this.tone());
    this.placeCover();
  }
  /** Each picture brings its own size. */
  private placeCover() {
    this.cover?.pos(this.width / 2, this.height / 2);
  }

  /** The cover lies on the picture, and fades away. */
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
    // Never so far that the window would show where the picture ends.
    const spare = Math.max(0, (scale * height - screen.height) / 2);
    const raised = this.showsFoot ? (height - screen.height) / 2 : 0;
    const shift = (1 - scale) * ((growth > 1 ? this.feet : this.focus) - 0.5) * height - raised;
    this.centerY = Math.min(spare, Math.max(-spare, shift));
    this.centerX = (0.5 - this.side) * Math.max(0, scale * width - screen.width);
  }
}
