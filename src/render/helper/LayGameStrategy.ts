/** Popup with the text of a lesson. */

import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

const SIZE = 27;
/** Space above and below the text, and maximum height, in px. Longer texts scroll. */
const AROUND = 150;
const HIGHEST = 1000;

export class LayGameStrategy extends MgrCmn<Views['gonglue']> {
  override leavesOthers = true;

  private text = '';

  constructor() {
    super(view('gonglue'));
  }

  OpenLay(text: string) {
    this.text = text;
    this.TurnOn();
  }

  override BeforeTurnOn() {
    const { htmlCotent, area } = this.uiView!;
    htmlCotent.innerHTML = StrUtils.FmtHtm(this.text, '#4e2a26', SIZE);
    this.uiView!.height = Math.min(htmlCotent.height + AROUND, HIGHEST);
    area.scrollTo();
  }
}
