/** A button with a separate picture for each state, such as a tab. */

import { Button } from '#engine';

export class RTButton extends Button {
  /** Pictures for up, over and down. If empty, the two below are used. */
  skins: string[] = [];
  private _skinNormal = '';
  private _skinSelect = '';

  constructor() {
    super();
    this.stateNum = 1;
  }

  get skinNormal(): string {
    return this._skinNormal;
  }
  set skinNormal(path: string) {
    this._skinNormal = path;
    this.showState();
  }

  /** Shown while the button is pressed or selected. */
  get skinSelect(): string {
    return this._skinSelect;
  }
  set skinSelect(path: string) {
    this._skinSelect = path;
    this.showState();
  }

  protected override showState() {
    const { _skinNormal: normal, _skinSelect: selected } = this;
    const skins = this.skins.length ? this.skins : [normal, normal, selected];
    const skin = skins[this.state];
    // A new picture already shows the state.
    if (skin && skin !== this.skin) this.skin = skin;
    else super.showState();
  }
}
