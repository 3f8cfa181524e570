/** A text in a bitmap font, which it loads by name when it comes on the stage. */

import { handler } from '../core/handler';
import { loader } from '../load/loader';
import { BitmapFont } from './bitmapFont';
import { Label } from './label';
import type { Run } from './lines';

const pathOf = (font: string) => `bitmapFont/${font}.fnt`;

export class BmpFontLabel extends Label {
  private isReady = true;
  private isSized = false;

  /** "gold" for the font of "bitmapFont/gold.fnt". "loaded" tells that it is there, and the text's size with it. */
  override get font(): string {
    return super.font;
  }
  override set font(name: string) {
    if (name === super.font) return;
    this.isReady = false;
    super.font = name;
    this.find();
  }

  /** Unless set, the size in which the font was drawn. */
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
      loader.load(path, 'bitmapFont', { done: handler(this, this.arrived) });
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
