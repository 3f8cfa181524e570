/** A picture with a caption that shows whether it is hovered, pressed or selected. */

import type { Handler } from '../core/handler';
import { Image } from '../image/image';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import { Label } from '../text/label';
import { Box } from './box';

/** Values of `state` and indexes of the colours. Selected buttons stay "down". */
export const ButtonState = { up: 0, over: 1, down: 2, disabled: 3 } as const;

/**
 * Picture and caption are made on demand by the setters that need them, so properties can be set
 * in any order. State changes end in `showState`, which passes the state on to whichever of the
 * two exists; sizes and positions are handled separately in `arrange`.
 */
export class Button extends Box {
  /** Called on a click, before the listeners of "click". */
  clickHandler: Handler<[input: PointerInput]> | undefined = undefined;
  /** Whether clicks toggle `selected`. */
  toggle = false;

  /**
   * Stays undefined until `skin` or `sizeGrid` is set, so code that only reads it must allow for a
   * button without a picture.
   */
  protected picture: Image | undefined = undefined;
  protected caption: Label | undefined = undefined;

  private _state: number = ButtonState.up;
  private _stateNum = 3;
  private _selected = false;
  private _labelColors = '';
  private _strokeColors = '';
  private _labelPadding = '';

  // ---- state -----------------------------------------------------------------------------------

  /** One of `ButtonState`; follows the pointer and `selected`. */
  get state(): number {
    return this._state;
  }
  set state(value: number) {
    // An unchanged state updates nothing, so setters that affect the look in other ways call
    // `showState` themselves.
    if (value === this._state) return;
    this._state = value;
    this.showState();
  }

  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    if (value === this._selected) return;
    this._selected = value;
    // The state is set before the event, so listeners of "change" already see the new one.
    // Deselecting shows "up" even under the pointer, until the next pointer event.
    this.state = value ? ButtonState.down : ButtonState.up;
    this.emit('change');
  }

  /**
   * Repeated because a class that overrides only the setter would hide the inherited getter.
   */
  override get disabled(): boolean {
    return super.disabled;
  }
  override set disabled(value: boolean) {
    super.disabled = value;
    // Drops a hover or press that was showing when the button was switched on or off. The extra
    // `showState` is needed because the state may stay the same while the caption colour still has
    // to change.
    this.state = this._selected ? ButtonState.down : ButtonState.up;
    this.showState();
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event === 'click') this.clicked(input);
    else if (event === 'press') this.state = ButtonState.down;
    else if (this._selected) return;
    else if (event === 'over' || event === 'release') this.state = ButtonState.over;
    else if (event === 'out') this.state = ButtonState.up;
  }

  override get isWhole(): boolean {
    return true;
  }
  override get hasArea(): boolean {
    return true;
  }

  protected clicked(input: PointerInput) {
    // Toggling comes first, so "change" is emitted before the handler runs, and the handler reads
    // the new `selected`.
    if (this.toggle) this.selected = !this.selected;
    this.clickHandler?.run(input);
  }

  // ---- appearance ------------------------------------------------------------------------------

  /** Path of the picture, which contains the states in equal parts, stacked vertically. */
  get skin(): string {
    return this.picture?.skin ?? '';
  }
  set skin(value: string) {
    // Index 0 puts the picture below a caption that was created earlier.
    this.picture ??= this.addChildAt(new Image(), 0);
    this.picture.skin = value;
    this.showState();
  }

  /** Number of parts in the picture: 1, 2 (up, down) or 3 (up, over, down). */
  get stateNum(): number {
    return this._stateNum;
  }
  set stateNum(value: number) {
    this._stateNum = value;
    this.showState();
  }

  get sizeGrid(): string {
    return this.picture?.sizeGrid ?? '';
  }
  set sizeGrid(value: string) {
    this.picture ??= this.addChildAt(new Image(), 0);
    this.picture.sizeGrid = value;
  }

  get label(): string {
    return this.caption?.text ?? '';
  }
  /**
   * Setting the label creates the caption if necessary; reading it never does.
   */
  set label(value: string) {
    this.text.text = value;
  }

  /** Comma-separated text colours by state: up, over, down, disabled. */
  get labelColors(): string {
    return this._labelColors;
  }
  set labelColors(value: string) {
    this._labelColors = value;
    this.showState();
  }

  /** Comma-separated outline colours by state. */
  get strokeColors(): string {
    return this._strokeColors;
  }
  set strokeColors(value: string) {
    this._strokeColors = value;
    this.showState();
  }

  /** "top,right,bottom,left": padding around the caption. */
  get labelPadding(): string {
    return this._labelPadding;
  }
  set labelPadding(value: string) {
    this._labelPadding = value;
    this.contentChanged();
  }

  /**
   * This and the following setters have no getters. They go through `text`, so they may be used
   * before there is a label.
   */
  set labelFont(value: string) {
    this.text.font = value;
  }
  set labelSize(value: number) {
    this.text.fontSize = value;
  }
  set labelBold(value: boolean) {
    this.text.bold = value;
  }
  set labelStroke(value: number) {
    this.text.stroke = value;
  }
  /**
   * Overwritten by the next `showState` if `strokeColors` provides a colour.
   */
  set labelStrokeColor(value: string) {
    this.text.strokeColor = value;
  }
  set labelAlign(value: 'left' | 'center' | 'right') {
    this.text.align = value;
  }

  /** Updates picture and colours. */
  protected showState() {
    if (this.picture) this.picture.part = partOf(this._state, this._stateNum);
    if (!this.caption) return;
    // Being disabled selects only the colours; the picture keeps its "up" or "down" part.
    const state = this.disabled ? ButtonState.disabled : this._state;
    const color = colorOf(this._labelColors, state);
    const strokeColor = colorOf(this._strokeColors, state);
    if (color) this.caption.color = color;
    if (strokeColor) this.caption.strokeColor = strokeColor;
  }

  /** A plain value is the caption. */
  protected override showData(data: any) {
    // As `typeof null` is "object", null goes to the base class, which ignores it, and the label
    // stays; undefined clears it.
    if (typeof data === 'object') super.showData(data);
    else this.label = String(data ?? '');
  }

  protected override arrange() {
    const { picture, caption } = this;
    // NaN marks a side without a set size, because the button's measured size is itself taken from
    // the picture.
    picture?.size(
      this.hasSetWidth ? this.width : Number.NaN,
      this.hasSetHeight ? this.height : Number.NaN,
    );
    if (!caption) return;
    // Missing values count as 0. With "10,0,0,20", a button of 100 x 50 places its caption at (20,
    // 10) with a size of 80 x 40.
    const [top = 0, right = 0, bottom = 0, left = 0] = this._labelPadding.split(',').map(Number);
    caption.pos(left, top).size(this.width - left - right, this.height - top - bottom);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.contentChanged();
  }

  protected override measureWidth(): number {
    // With `||`, a picture whose width is still 0 counts as none, and the text decides.
    return this.picture?.width || (this.caption?.textWidth ?? 0);
  }
  protected override measureHeight(): number {
    return this.picture?.height || (this.caption?.textHeight ?? 0);
  }

  /** Creates the caption; subclasses may use a different type of label. */
  protected makeCaption(): Label {
    return new Label();
  }

  /**
   * Creates the caption on first use. The defaults are set before the caller gets it, so a
   * requested alignment wins, and the field is assigned before `showState`, which would otherwise
   * skip the caption.
   */
  private get text(): Label {
    if (!this.caption) {
      this.caption = this.makeCaption();
      this.caption.align = 'center';
      this.caption.valign = 'middle';
      this.addChildAt(this.caption, this.picture ? 1 : 0);
      this.showState();
    }
    return this.caption;
  }
}

function partOf(state: number, stateNum: number) {
  if (stateNum === 1) return undefined;
  // With two parts, "over" looks like "up": state 1 gives index 0, and only state 2 gives index 1.
  // With three, the state is the index.
  const index = stateNum === 2 ? Number(state === ButtonState.down) : state;
  return { index, count: stateNum };
}

/** Missing colours default to the first one. */
function colorOf(colors: string, state: number): string | undefined {
  const list = colors.split(',');
  // `||` also replaces an entry left empty between commas. For "red,blue", state 1 gives blue and
  // state 2 gives red.
  return list[state] || list[0];
}
