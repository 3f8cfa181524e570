/** Text fields with one or several lines. */

import type { PointerEventName } from '../input/pointerEvents';
import { stage } from '../node/stage';
import { DomInput } from './domInput';
import { Label } from './label';
import type { Run } from './lines';
import type { TextDisplay } from './textDisplay';

declare module '../node/node' {
  interface NodeEvents {
    /** The player has changed the text; listeners may shorten it. */
    input: [];
    /** The enter key was pressed in a single-line field. */
    enter: [];
    /** The field is ready for typing. */
    focus: [];
    blur: [];
  }
}

export class TextInput extends Label {
  protected override _valign: 'top' | 'middle' | 'bottom' = 'middle';
  /** Hides the input, or opens the phone's numeric keyboard. */
  type: 'text' | 'password' | 'number' = 'text';
  multiline = false;
  editable = true;
  maxChars = Number.POSITIVE_INFINITY;
  /**
   * Allowed characters, as in the brackets of a regular expression: "0-9a-z", or "^ " for all
   * except spaces.
   */
  restrict = '';

  private _prompt = '';
  private _promptColor = '#a9a9a9';
  private field: DomInput | undefined = undefined;
  private isFocused = false;

  /** Placeholder shown while the field is empty. */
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
    // Writing to the DOM input would discard a word that is still being composed.
    if (this.text !== last) this.field?.update();
  }

  /** Whether there is neither text nor a word being composed. */
  get isEmpty(): boolean {
    return !this.text && !this.field?.isFilled;
  }

  /** Whether the player is typing in the field; can be set. */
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

  /** Focuses the field and selects its text. */
  select() {
    this.focus = true;
    this.field?.select();
  }

  /**
   * Accepts input as far as allowed. A word that is still being composed only hides the canvas
   * text.
   */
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

  override draw(display: TextDisplay) {
    if (!this.field?.isFilled) super.draw(display);
  }

  /** Text that doesn't fit is cut off at the edge of the field. */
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
