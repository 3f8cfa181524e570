/** The picture behind a whole screen: it keeps its shape, and grows until it fills the window. */

import type { Node } from '#engine';
import { LazyImage } from './LazyImage';

export class Backdrop extends LazyImage {
  /** Whose size it follows. */
  private screen: Node | null = null;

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

  private fit() {
    const { screen, width, height } = this;
    if (screen && width) this.scale(Math.max(1, screen.width / width, screen.height / height));
  }
}
