/** The base of popups that ask for a number, by a slider and by steps of one. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { TipsCmn } from './TipsCmn';

/** What a tap is told while the slider stands at the far left. */
export const NOTHING_CHOSEN = 101709;

export abstract class CountTip extends TipsCmn<Views['boxtips'], EntityItem> {
  protected counter!: Counter;

  constructor() {
    super(view('boxtips'), false);
  }

  protected abstract countChanged(): void;
  protected abstract confirm(): void;

  protected get count(): number {
    return this.counter.count;
  }

  override InitLay() {
    const { sliderVal, btnRec, btnAdd } = this.uiView!;
    this.counter = new Counter([sliderVal, btnRec, btnAdd], handler(this, this.countChanged));
  }
  protected override taps(): Taps<'boxtips'> {
    return { btnDone: this.confirm };
  }
}
