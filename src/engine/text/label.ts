/** A piece of plain text: one font, one size, one colour. */

import { Node } from '../node/node';

export class Label extends Node {
  text = '';
  font = 'veltrin';
  fontSize = 24;
  color = '#000000';
  bold = false;
  italic = false;
  underline = false;
  align: 'left' | 'center' | 'right' = 'left';
  valign: 'top' | 'middle' | 'bottom' = 'top';
  /** Extra pixels between lines. */
  leading = 0;
  /** Width of the outline; 0 for none. */
  stroke = 0;
  strokeColor = '#000000';
  wordWrap = false;
  letterSpacing = 0;

  /** Size of the text itself, whatever size the label was given. */
  get textWidth(): number {
    return 0;
  }
  get textHeight(): number {
    return 0;
  }
}
