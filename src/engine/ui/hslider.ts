/** A slider to choose a number. */

import type { Handler } from '../core/handler';
import { Image } from '../image/image';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import { type Dragger, Fit } from '../input/press';
import type { Point } from '../node/matrix';
import { Label } from '../text/label';
import { Box } from './box';
import { ProgressBar } from './progressBar';

/**
 * Keeps the requested number untouched and derives `value` from it on each read. The setters of
 * the limits and the step therefore compare the derived value before and after, so that listeners
 * hear of a change whatever caused it. Bar, handle and label are created on first use and placed
 * by `arrange`.
 */
export class HSlider extends Box {
  /** Called with the new value after each change. */
  changeHandler: Handler<[value: number]> | undefined = undefined;
  /** Whether the value is shown above the handle while it is dragged. */
  showLabel = false;

  /**
   * The number as requested, before clamping. If 150 is set while `max` is 100, `value` reads 100;
   * raising `max` to 200 later makes it 150.
   */
  private wanted = 0;
  private _min = 0;
  private _max = 100;
  private _tick = 1;
  private bar: ProgressBar | undefined = undefined;
  private knob: Image | undefined = undefined;
  private caption: Label | undefined = undefined;

  /** Clamped to `min` and `max`, in steps of `tick`. */
  get value(): number {
    // Steps count from `min`, not from zero: with `min` 5 and `tick` 10, 22 becomes 25. Clamping
    // comes after rounding, so a `max` between two steps can still be reached.
    const steps = Math.round((this.wanted - this._min) / this._tick);
    return Math.max(this._min, Math.min(this._max, this._min + steps * this._tick));
  }
  set value(value: number) {
    const before = this.value;
    this.wanted = value;
    this.changedFrom(before);
  }

  get min(): number {
    return this._min;
  }
  set min(value: number) {
    const before = this.value;
    this._min = value;
    this.changedFrom(before);
  }

  get max(): number {
    return this._max;
  }
  set max(value: number) {
    const before = this.value;
    this._max = value;
    this.changedFrom(before);
  }

  get tick(): number {
    return this._tick;
  }
  set tick(value: number) {
    const before = this.value;
    this._tick = value;
    this.changedFrom(before);
  }

  /** Path of the bar's picture: the empty bar, with the full one below it. */
  get skin(): string {
    return this.bar?.skin ?? '';
  }
  set skin(value: string) {
    // Index 0 keeps the bar behind the handle, whichever skin is set first.
    this.bar ??= this.addChildAt(new ProgressBar(), 0);
    this.bar.skin = value;
  }

  get sizeGrid(): string {
    return this.bar?.sizeGrid ?? '';
  }
  set sizeGrid(value: string) {
    this.bar ??= this.addChildAt(new ProgressBar(), 0);
    this.bar.sizeGrid = value;
  }

  get knobSkin(): string {
    return this.knob?.skin ?? '';
  }
  set knobSkin(value: string) {
    this.knob ??= this.addChild(new Image());
    this.knob.skin = value;
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event === 'press') input.offer(new KnobDrag(this));
    else if (event === 'click') this.slideTo({ x: input.stageX, y: input.stageY });
  }
  override get hasArea(): boolean {
    return true;
  }

  /** Sets the value at a point of the stage. */
  slideTo(at: Point) {
    // Puts the handle's centre at the point. With a width of 200 and a handle of 20, x = 100 gives
    // (100 - 10) / 180 = 0.5, the middle of the range.
    const share = (this.globalToLocal(at).x - this.knobWidth / 2) / this.way;
    this.value = this._min + Math.max(0, Math.min(1, share)) * (this._max - this._min);
  }

  /** Shows or hides the value above the handle. */
  tellValue(isShown: boolean) {
    if (isShown && this.showLabel) this.caption ??= this.makeLabel();
    if (this.caption) this.caption.visible = isShown && this.showLabel;
    this.contentChanged();
  }

  protected override showData(data: any) {
    if (typeof data === 'number') this.value = data;
    else super.showData(data);
  }

  protected override arrange() {
    const { bar, knob, caption } = this;
    const range = this._max - this._min;
    // An empty range puts the handle at the start instead of dividing by zero.
    const share = range > 0 ? (this.value - this._min) / range : 0;
    const x = this.knobWidth / 2 + share * this.way;
    if (bar) {
      bar.width = this.width;
      bar.y = (this.height - bar.height) / 2;
      // The filled part ends at the handle's centre, so this isn't `share`: in the same example, a
      // quarter of the range gives x = 55 and 0.275.
      bar.value = x / this.width;
    }
    knob?.pos(x - knob.width / 2, (this.height - knob.height) / 2);
    if (!caption) return;
    caption.text = String(this.value);
    caption.pos(x - caption.width / 2, -caption.height);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.contentChanged();
  }

  private get knobWidth(): number {
    return this.knob?.width ?? 0;
  }
  /** Distance that the handle can move. */
  private get way(): number {
    // At least 1, as `slideTo` divides by it even if the handle fills the slider.
    return Math.max(1, this.width - this.knobWidth);
  }

  private makeLabel(): Label {
    const label = this.addChild(new Label());
    label.color = '#fff5e3';
    label.stroke = 4;
    label.strokeColor = '#1d1921';
    return label;
  }

  private changedFrom(before: number) {
    // Needed even if the value stays the same: doubling `max` from 100 moves the handle of value
    // 50 from the middle to a quarter.
    this.contentChanged();
    const { value } = this;
    if (value === before) return;
    this.emit('change');
    this.changeHandler?.run(value);
  }
}

class KnobDrag implements Dragger {
  constructor(readonly node: HSlider) {}

  fit(dx: number, dy: number): Fit {
    // Only mainly horizontal movements fit; an exact diagonal doesn't.
    return Math.abs(dx) > Math.abs(dy) ? Fit.full : Fit.none;
  }

  begin() {
    this.node.tellValue(true);
  }

  move(at: Point) {
    this.node.slideTo(at);
  }

  end() {
    this.node.tellValue(false);
  }
}
