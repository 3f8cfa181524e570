/** Plain text in a single style. */

import type { Run } from './lines';
import { TextNode } from './textNode';

export class Label extends TextNode {
  private _text = '';

  constructor(text = '') {
    super();
    this._text = text;
  }

  get text(): string {
    return this._text;
  }
  set text(value: string) {
    // Data often contains numbers or undefined.
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.changed();
  }

  protected override makeRuns(): Run[] {
    return [{ text: this._text, style: this.style }];
  }
}
