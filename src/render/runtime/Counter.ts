/**
 * Counts by the slider and the buttons of a `CountRow`, and tells each change:
 *
 *   this.counter = new Counter([sliderNum, btnReduce, btnAdd], handler(this, this.countChanged));
 *   this.counter.offer(1, item.dwCount);
 */

import { type Button, type Handler, type HSlider, handler } from '#engine';

export class Counter {
  private chosen = 0;
  private least = 0;
  private most = 0;

  constructor(
    private readonly row: readonly [slider: HSlider, less: Button, more: Button],
    private readonly changed: Handler<[count: number]>,
  ) {
    const [, less, more] = row;
    less.on('click', this, this.step, [-1]);
    more.on('click', this, this.step, [1]);
  }

  /** Begins anew, with as many as there can be unless told. Where there is nothing to choose, it is out of order. */
  offer(least: number, most: number, count = most) {
    const [slider] = this.row;
    this.least = Math.min(least, most);
    this.most = most;
    // Until both ends are set, the knob may stand where nothing can be chosen.
    slider.changeHandler = undefined;
    // That of a single one stands at the end.
    slider.min = most > 1 ? least : 0;
    slider.max = Math.max(1, most);
    slider.changeHandler = handler(this, this.slide);
    for (const control of this.row) control.disabled = most <= 1;
    this.count = count;
  }

  get count(): number {
    return this.chosen;
  }
  set count(count: number) {
    this.chosen = Math.max(this.least, Math.min(this.most, count));
    this.row[0].value = this.chosen;
    this.changed.run(this.chosen);
  }

  private slide(count: number) {
    if (count !== this.chosen) this.count = count;
  }
  private step(by: number) {
    this.count += by;
  }
}
