/** A progress bar that fills from the left. */

import type { Handler } from '../core/handler';
import { Image } from '../image/image';
import { Box } from './box';

export class ProgressBar extends Box {
  /** Called with the new value after each change. */
  changeHandler: Handler<[value: number]> | undefined = undefined;

  private _value = 0;
  private readonly track = new Image();
  private readonly fill = new Image();

  /** Path of the picture: the empty bar, with the full one below it. */
  get skin(): string {
    return this.track.skin;
  }
  set skin(value: string) {
    if (!this.track.parent) {
      this.addChildAt(this.track, 0);
      this.addChildAt(this.fill, 1);
      this.track.part = { index: 0, count: 2 };
      this.fill.part = { index: 1, count: 2 };
    }
    this.track.skin = value;
    this.fill.skin = value;
  }

  /** Nine-slice margins as for images; the filled part is never shorter than these. */
  get sizeGrid(): string {
    return this.track.sizeGrid;
  }
  set sizeGrid(value: string) {
    this.track.sizeGrid = value;
    this.fill.sizeGrid = value;
    this.contentChanged();
  }

  /** The filled fraction, from 0 to 1. */
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    const share = Math.max(0, Math.min(1, value || 0));
    if (share === this._value) return;
    this._value = share;
    this.contentChanged();
    this.emit('change');
    this.changeHandler?.run(share);
  }

  protected override showData(data: any) {
    if (typeof data === 'number') this.value = data;
    else super.showData(data);
  }

  protected override arrange() {
    const { track, fill } = this;
    track.width = this.hasSetWidth ? this.width : Number.NaN;
    track.height = this.hasSetHeight ? this.height : Number.NaN;
    const [, right = 0, , left = 0] = this.sizeGrid.split(',').map(Number);
    fill.visible = this._value > 0;
    fill.size(Math.max(left + right, track.width * this._value), track.height);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.contentChanged();
  }
}
