/** A label with two colours: `color1` while its `state` is true, `color2` while it is false. */

import { Label } from '#engine';

export class ColorfulLab extends Label {
  color1 = '';
  color2 = '';
  private _state: boolean | undefined;

  /** Undefined until it is set; the label then has its own colour. */
  get state(): boolean | undefined {
    return this._state;
  }
  set state(state: boolean | undefined) {
    this._state = state;
    this.color = (state ? this.color1 : this.color2) || this.color;
  }
}
