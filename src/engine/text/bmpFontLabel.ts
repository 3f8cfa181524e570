/** A label in a bitmap font, which is loaded when the label enters the stage. */

import { handler } from '../core/handler';
import { loader } from '../load/loader';
import { BitmapFont } from './bitmapFont';
import { Label } from './label';
import type { Run } from './lines';

const pathOf = (font: string) => `bitmapFont/${font}.fnt`;

export class BmpFontLabel extends Label {
  private isReady = true;
  private isSized = false;

  /**
   * "gold" stands for "bitmapFont/gold.fnt". "loaded" is emitted when the font is available and the
   * size is known.
   */
  override get font(): string {
    return super.font;
  }
  override set font(name: string) {
    if (name === super.font) return;
    this.isReady = false;
    super.font = name;
    this.find();
  }

  /** Defaults to the original size of the font. */
  override get fontSize(): number {
    return super.fontSize;
  }
  override set fontSize(value: number) {
    this.isSized = true;
    super.fontSize = value;
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed && !this.isReady) this.find();
  }

  protected override makeRuns(): Run[] {
    return this.isReady ? super.makeRuns() : [];
  }

  private find() {
    const path = pathOf(this.font);
    const font = loader.get<'bitmapFont'>(path);
    if (font) this.take(font);
    else if (this.displayed) {
      loader.load(path, 'bitmapFont', {
        done: handler(this, this.arrived),
        isAwaited: () => this.displayed,
      });
    }
  }

  private arrived(font: unknown) {
    if (font instanceof BitmapFont && font.name === this.font) this.take(font);
  }

  private take(font: BitmapFont) {
    this.isReady = true;
    if (!this.isSized) super.fontSize = font.size;
    this.changed();
    this.emit('loaded');
  }
}
