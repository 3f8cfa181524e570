/** A button that repeats its action while it is held; a short press is a click. */

import { type Handler, mainTimer, type PointerEventName, type PointerInput } from '#engine';
import { ScaleButton } from './ScaleButton';

/** Time between two repeats, in ms. */
const PACE = 100;
/** A press that lasts longer is no tap. */
const LONGEST_TAP = 500;

export class MDownBtn extends ScaleButton {
  /** What is repeated. */
  downHandler: Handler | undefined;
  /** How long the button is held before that begins, in ms. */
  downTrigger = 1000;

  private _downT = 0;
  private press: PointerInput | undefined;

  /** Does something once for a tap, and again and again while the button is held. */
  set stepHandler(step: Handler) {
    this.downHandler = step;
    this.on('click', this, this.tapped);
  }
  private tapped() {
    if (mainTimer.now - this._downT < LONGEST_TAP) this.downHandler!.run();
  }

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
