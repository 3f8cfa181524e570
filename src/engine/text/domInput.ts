/**
 * A DOM input placed exactly over a text field while the player types, for input methods and the
 * phone's keyboard.
 */

import { isReachable } from '../input/hitTest';
import { stage } from '../node/stage';
import { fonts } from './fonts';
import type { TextInput } from './textInput';

/** Vertical offset between texts in the DOM and on the canvas, relative to the font size. */
const DROP = 0.066;

export class DomInput {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;

  constructor(
    private readonly owner: TextInput,
    private readonly canvas: HTMLCanvasElement,
  ) {
    this.element = document.createElement(owner.multiline ? 'textarea' : 'input');
    const { element } = this;
    if (element instanceof HTMLInputElement && owner.type === 'password') element.type = 'password';
    element.inputMode = owner.type === 'number' ? 'numeric' : 'text';
    element.autocomplete = 'off';
    // Phones would turn the account "ann" into "Ann".
    element.autocapitalize = 'off';
    element.setAttribute('autocorrect', 'off');
    element.spellcheck = false;
    element.value = owner.text;
    element.addEventListener('input', (event) => {
      this.tell(!(event as InputEvent).isComposing);
    });
    element.addEventListener('compositionend', () => this.tell(true));
    element.addEventListener('keydown', (event) => this.keyDown(event as KeyboardEvent));
    element.addEventListener('blur', () => this.leave());
    this.dress();
    this.place();
    canvas.after(element);
    element.focus();
    stage.on('frame', this, this.place);
    window.addEventListener('pointerdown', this.pointerDown, true);
    // Otherwise the touch that opened the field would also click the canvas and close it again.
    canvas.addEventListener('touchend', (event) => event.preventDefault(), { once: true });
  }

  /** Whether it contains text, including a word that is still being composed. */
  get isFilled(): boolean {
    return this.element.value !== '';
  }

  /** Shows the owner's text and preserves the caret. */
  update() {
    const { element, owner } = this;
    const { value, selectionEnd } = element;
    if (value === owner.text) return;
    const caret = (selectionEnd ?? value.length) - (value.length - owner.text.length);
    element.value = owner.text;
    element.setSelectionRange(caret, caret);
  }

  select() {
    this.element.select();
  }

  close() {
    this.tell(true);
    stage.off('frame', this);
    window.removeEventListener('pointerdown', this.pointerDown, true);
    this.element.remove();
  }

  /**
   * Phones end a composition only after the tap that leaves the field, so the button that was
   * tapped would miss the last word.
   */
  private readonly pointerDown = ({ target }: Event) => {
    if (target !== this.element) this.tell(true);
  };

  /** A word that is still being composed doesn't count as text yet. */
  private tell(isDone: boolean) {
    this.owner.typed(this.element.value, isDone);
    if (isDone) this.update();
  }

  private keyDown({ key, isComposing, keyCode }: KeyboardEvent) {
    // The key that ends a composition has the code 229, even if `isComposing` is already false.
    const isTyped = !isComposing && keyCode !== 229;
    if (key === 'Enter' && isTyped && !this.owner.multiline) this.owner.emit('enter');
  }

  private leave() {
    this.owner.focus = false;
    // Some phones leave the page scrolled after closing the keyboard.
    window.scrollTo(0, 0);
  }

  /** Sizes are in design pixels; the element is scaled as a whole. */
  private dress() {
    const { owner } = this;
    const { above, below } = fonts.get(owner.font);
    const lineHeight = Math.ceil((above + below) * owner.fontSize) + owner.leading;
    const style: Partial<CSSStyleDeclaration> = {
      position: 'absolute',
      left: '0',
      top: '0',
      boxSizing: 'border-box',
      width: `${owner.width}px`,
      height: `${owner.height}px`,
      margin: '0',
      padding: '0',
      border: '0',
      outline: '0',
      resize: 'none',
      // The page disables selection, which on some phones would include input fields.
      userSelect: 'text',
      webkitUserSelect: 'text',
      background: 'transparent',
      transformOrigin: '0 0',
      fontFamily: `"${owner.font}", sans-serif`,
      fontSize: `${owner.fontSize}px`,
      fontWeight: owner.bold ? 'bold' : 'normal',
      fontStyle: owner.italic ? 'italic' : 'normal',
      letterSpacing: `${owner.letterSpacing}px`,
      lineHeight: `${owner.multiline ? lineHeight : owner.height}px`,
      textAlign: owner.align,
      color: owner.color,
    };
    Object.assign(this.element.style, style);
  }

  private place() {
    const { owner, canvas, element } = this;
    if (!isReachable(owner)) return this.leave();
    const scale = canvas.clientWidth / stage.width;
    const drop = owner.fontSize * DROP + (owner.multiline ? owner.leading / 2 : 0);
    const { x, y } = owner.localToGlobal({ x: 0, y: -drop });
    const end = owner.localToGlobal({ x: owner.width, y: 0 });
    const left = canvas.offsetLeft + x * scale;
    const top = canvas.offsetTop + y * scale;
    const size = ((end.x - x) / owner.width) * scale;
    element.style.transform = `translate(${left}px, ${top}px) scale(${size})`;
  }
}
