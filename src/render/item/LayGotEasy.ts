/** Shows what the player got: `LayGotEasy.getMe().OpenLay(items)`. */

import { type Views, view } from '#views';
import { GotItems } from './GotItems';

export class LayGotEasy extends GotItems<Views['gongxihuode']> {
  constructor() {
    super(view('gongxihuode'));
  }

  protected get list() {
    return this.uiView!.listLay;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }
}
