/**
 * The picture behind a whole screen: it keeps its shape, and grows until it fills the window. Until it is there the window
 * has a dusky tone.
 */

import { handler, type Node, Shape, Tween } from '#engine';
import { LazyImage } from './LazyImage';

const TONE = { fill: '#2f2a4a' };

export class Backdrop extends LazyImage {
  /** What keeps its height on the screen when the picture grows, as a share of the picture: 0.5 for its middle. */
  focus = 0.5;
  /** Whose size it follows. */
  private screen: Node | null = null;
  private tone: Shape | undefined;

  created() {
    this.anchorX = this.anchorY = 0.5;
    this.centerX = this.centerY = 0;
    this.on('loaded', this, this.fit);
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.screen?.off('resize', this);
    this.screen = displayed ? this.parent : null;
    this.screen?.on('resize', this, this.fit);
    this.fit();
  }

  protected override waits() {
    super.waits();
    const { width, height } = this.parent!;
    this.tone ??= this.addChild(new Shape());
    // The picture before this one may have left its size.
    this.tone.pos(this.width / 2, this.height / 2);
    this.tone.clear().rect(-width / 2, -height / 2, width, height, TONE);
  }

  /** The tone lies on the picture, and fades away. */
  protected override fadeIn(time: number) {
    const { tone } = this;
    this.tone = undefined;
    if (!tone) return;
    // The picture has brought its own size.
    tone.pos(this.width / 2, this.height / 2);
    Tween.to(tone, { alpha: 0 }, time, { done: handler(tone, tone.destroy) });
  }

  private fit() {
    const { screen, width, height } = this;
    if (!screen || !width) return;
    const scale = Math.max(1, screen.width / width, screen.height / height);
    this.scale(scale);
    this.centerY = (1 - scale) * (this.focus - 0.5) * height;
  }
}
