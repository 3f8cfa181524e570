/** A tab or button with its label in a bitmap font: `labelFont="title"`. */

import { BmpFontLabel } from '#engine';
import { RTButton } from './RTButton';

export class RTBtnBmpFont extends RTButton {
  protected override makeCaption() {
    return new BmpFontLabel();
  }
}
