/** Rewards of the generals event. */

import { type Taps, type Views, view } from '#views';
import { GotItems } from './GotItems';

export class LayGotCards extends GotItems<Views['gongxihuode4']> {
  protected override readonly hasButtons = true;

  constructor() {
    super(view('gongxihuode4'));
  }

  protected get list() {
    return this.uiView!.listItems;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }

  protected override taps(): Taps<'gongxihuode4'> {
    // The inherited handlers are spread first, so `btnConfirm` is added to them and would win over
    // an inherited entry of the same name.
    return { ...super.taps(), btnConfirm: this.TurnOff };
  }
}
