/** Fields that the player types into, of one line or of several. */

import type { PointerEventName } from '../input/pointerEvents';
import { stage } from '../node/stage';
import { DomInput } from './domInput';
import { Label } from './label';
import type { Run } from './lines';
import type { TextPaint } from './textPaint';

declare module '../node/node' {
  interface NodeEvents {
    /** The player changed the text of a field; a listener may set a shorter one. */
    input: [];
    /** The enter key was pressed in a field of one line. */
    enter: [];
    /** The player can type into the field now. */
    focus: [];
    blur: [];
  }
}

export class TextInput extends Label {
  protected override _valign: 'top' | 'middle' | 'bottom' = 'middle';
  /** Hides what is typed, or asks a phone for its keyboard of digits. */
  type: 'text' | 'password' | 'number' = 'text';
  multiline = false;
  editable = true;
  /** How many characters can be typed. */
  maxChars = Number.POSITIVE_INFINITY;
  /** The characters that can be typed, as in a pattern's brackets: "0-9a-z", or "^ " for all but blanks. */
  restrict = '';

  private _prompt = '';
  private _promptColor = '#a9a9a9';
  private field: DomInput | undefined = undefined;
  private isFocused = false;

  /** Stands in the field as long as it is empty. */
  get prompt(): string {
    return this._prompt;
  }
  set prompt(value: string) {
    this._prompt = value;
    this.changed();
  }

  get promptColor(): string {
    return this._promptColor;
  }
  set promptColor(value: string) {
    this._promptColor = value;
    this.changed();
  }

  override get text(): string {
    return super.text;
  }
  override set text(value: string) {
    const last = this.text;
    super.text = value;
    // Writing to the page's input would discard a word that is still being composed.
    if (this.text !== last) this.field?.update();
  }

  /** Without text, and without a word that is still being composed. */
  get isEmpty(): boolean {
    return !this.text && !this.field?.isFilled;
  }

  /** Whether the player is typing into the field; can be set. */
  get focus(): boolean {
    return this.isFocused;
  }
  set focus(value: boolean) {
    if (value === this.isFocused || (value && !(this.editable && this.displayed))) return;
    this.isFocused = value;
    this.field?.close();
    this.field = value && stage.canvas ? new DomInput(this, stage.canvas) : undefined;
    this.moved();
    this.emit(value ? 'focus' : 'blur');
  }

  /** Begins typing with the whole text selected. */
  select() {
    this.focus = true;
    this.field?.select();
  }

  /** Takes what the player typed, as far as it is allowed. What is still being composed is only made room for. */
  typed(raw: string, isDone = true) {
    this.moved();
    const text = isDone ? this.admit(raw) : this.text;
    if (text === this.text) return;
    this.text = text;
    this.emit('input');
  }

  override pointed(event: PointerEventName) {
    if (event === 'click') this.focus = true;
  }

  override get isPassive(): boolean {
    return false;
  }

  override draw(paint: TextPaint) {
    if (!this.field?.isFilled) super.draw(paint);
  }

  /** What is too long for the field ends at its edge. */
  protected override moved() {
    const { width, height } = this;
    const tooLong = this.characters.findIndex(
      (one) => one.x + one.width > width + 1 || (this.multiline && one.y + one.height > height + 1),
    );
    this.shownCount = tooLong < 0 ? Number.POSITIVE_INFINITY : tooLong;
    super.moved();
  }

  protected override makeRuns(): Run[] {
    const { text, prompt, style } = this;
    if (!text) return [{ text: prompt, style: { ...style, color: this.promptColor } }];
    return [{ text: this.type === 'password' ? '•'.repeat(text.length) : text, style }];
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (!displayed) this.focus = false;
  }

  private admit(raw: string): string {
    const allowed = this.restrict
      ? (raw.match(new RegExp(`[${this.restrict}]`, 'gu')) ?? [])
      : [...raw];
    return allowed.slice(0, this.maxChars).join('');
  }
}

export class TextArea extends TextInput {
  protected override _valign: 'top' | 'middle' | 'bottom' = 'top';
  protected override _wordWrap = true;
  override multiline = true;
}
