/**
 * Synchronizes the slider and buttons of a `CountRow`, and reports each change:
 *
 *   this.counter = new Counter([sliderNum, btnReduce, btnAdd], handler(this, this.countChanged));
 *   this.counter.offer(1, item.dwCount);
 */

import { type Button, type Handler, type HSlider, handler } from '#engine';

export class Counter {
  private chosen = 0;
  private min = 0;
  private max = 0;

  constructor(
    private readonly row: readonly [slider: HSlider, less: Button, more: Button],
    private readonly changed: Handler<[count: number]>,
  ) {
    const [, less, more] = row;
    less.isFree = more.isFree = true;
    less.on('click', this, this.step, [-1]);
    more.on('click', this, this.step, [1]);
  }

  /**
   * Sets the range, and the count to its maximum by default. Disables the slider if there is
   * nothing to choose.
   */
  offer(min: number, max: number, count = max) {
    const [slider] = this.row;
    this.min = Math.min(min, max);
    this.max = max;
    // Until both ends are set, the slider may report a value outside the range.
    slider.changeHandler = undefined;
    // With a single one, the knob is at the right end.
    slider.min = max > 1 ? min : 0;
    slider.max = Math.max(1, max);
    slider.changeHandler = handler(this, this.slide);
    slider.disabled = max <= 1;
    this.count = count;
  }

  /** Changes the maximum. The count stays, unless all was chosen or it is too high now. */
  limit(max: number) {
    this.offer(this.min, max, this.chosen < this.max ? this.chosen : max);
  }

  get count(): number {
    return this.chosen;
  }
  set count(count: number) {
    this.chosen = Math.max(this.min, Math.min(this.max, count));
    const [slider, less, more] = this.row;
    slider.value = this.chosen;
    less.disabled = this.max <= 1 || this.chosen <= this.min;
    more.disabled = this.chosen >= this.max;
    this.changed.run(this.chosen);
  }

  private slide(count: number) {
    if (count !== this.chosen) this.count = count;
  }
  private step(by: number) {
    this.count += by;
  }
}
