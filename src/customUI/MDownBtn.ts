/** A button that repeats its action while it is held down; a short press is a click. */

import { type Handler, mainTimer, type PointerEventName, type PointerInput } from '#engine';
import { ScaleButton } from './ScaleButton';

/** Interval between repetitions in ms. */
const REPEAT_MS = 100;
/** Maximum duration of a tap in ms. */
const MAX_TAP_MS = 500;

export class MDownBtn extends ScaleButton {
  /** Called repeatedly. */
  downHandler: Handler | undefined;
  /** Delay before the repetitions start, in ms. */
  downTrigger = 1000;

  private _downT = 0;
  private press: PointerInput | undefined;

  /** Sets an action for both a tap and holding the button down. */
  set stepHandler(step: Handler) {
    this.downHandler = step;
    this.on('click', this, this.tapped);
  }
  private tapped() {
    if (mainTimer.now - this._downT < MAX_TAP_MS) this.downHandler!.run();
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
    mainTimer.loop(REPEAT_MS, this, this.repeat);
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
