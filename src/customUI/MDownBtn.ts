/** A button that repeats its action while it is held; a short press is a click. */

import { type Handler, mainTimer, type PointerEventName, type PointerInput } from '#engine';
import { ScaleButton } from './ScaleButton';

/** Time between two repeats, in ms. */
const PACE = 100;

export class MDownBtn extends ScaleButton {
  /** What is repeated. */
  downHandler: Handler | undefined;
  /** How long the button is held before that begins, in ms. */
  downTrigger = 1000;

  private _downT = 0;
  private press: PointerInput | undefined;

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    if (event === 'press') this.begin(input);
    else if (event === 'release' || event === 'out') mainTimer.clear(this, this.repeat);
  }

  private begin(input: PointerInput) {
    if (this.selected && !this.toggle) return;
    this.press = input;
    this._downT = mainTimer.now;
    mainTimer.loop(PACE, this, this.repeat);
  }

  private repeat() {
    if (this.disabled || !this.displayed) {
      mainTimer.clear(this, this.repeat);
    } else if (mainTimer.now - this._downT >= this.downTrigger) {
      this.press!.dropClick();
      this.downHandler?.run();
    }
  }
}
