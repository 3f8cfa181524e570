/** Base of popups that ask for a number, with a slider and plus/minus buttons. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { TipsCmn } from './TipsCmn';

/** Message for a confirmation with the slider at zero. */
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
