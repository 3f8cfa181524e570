/** The base of popups that ask for a number, by a slider and by steps of one. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from './TipsCmn';

export abstract class CountTip extends TipsCmn<Views['boxtips'], EntityItem> {
  private chosen = 0;
  private most = 0;

  constructor() {
    super(view('boxtips'), false);
  }

  protected abstract countChanged(): void;
  protected abstract confirm(): void;

  /** Between 0 and the most that there can be. */
  protected get count(): number {
    return this.chosen;
  }
  protected set count(count: number) {
    this.chosen = Math.max(0, Math.min(this.most, count));
    this.uiView!.sliderVal.value = this.chosen;
    this.countChanged();
  }

  protected get mostCount(): number {
    return this.most;
  }

  /** Begins with a count out of so many. With no choice, slider and steps are out of order. */
  protected offer(most: number, count = most) {
    const { sliderVal, btnAdd, btnRec } = this.uiView!;
    this.most = most;
    sliderVal.max = Math.max(1, most);
    for (const control of [sliderVal, btnAdd, btnRec]) control.disabled = most <= 1;
    this.count = count;
  }

  override InitLay() {
    this.uiView!.sliderVal.changeHandler = handler(this, this.slide);
  }

  private slide(value: number) {
    if (value !== this.chosen) this.count = value;
  }

  protected override taps(): Taps<'boxtips'> {
    return {
      btnAdd: () => this.count++,
      btnRec: () => this.count--,
      btnDone: this.confirm,
    };
  }
}
