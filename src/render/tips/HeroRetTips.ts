/** Popup for choosing a returning hero. The calling feature fills its view. */

import { type Views, view } from '#views';
import { TipsCmn } from './TipsCmn';

export class HeroRetTips extends TipsCmn<Views['prefab/daojutips16']> {
  constructor() {
    super(view('prefab/daojutips16'));
  }

  get ui() {
    return this.uiView;
  }
}
