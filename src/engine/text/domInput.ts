/** The page's own input, laid exactly over a text field while the player types: it composes Chinese and opens a phone's keyboard. */

import { isReachable } from '../input/hitTest';
import { stage } from '../node/stage';
import { fonts } from './fonts';
import type { TextInput } from './textInput';

/** How much lower than texts on the canvas the page sets its own, at a size of 1. */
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
    // The touch that opened the field would go on as a click on the canvas, and close it again.
    canvas.addEventListener('touchend', (event) => event.preventDefault(), { once: true });
  }

  /** It shows something, be it text or a word that is being composed. */
  get isFilled(): boolean {
    return this.element.value !== '';
  }

  /** Shows what the text has become, with the caret where it was. */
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

  /** A word that is still being composed stays as it is. */
  close() {
    this.tell(true);
    stage.off('frame', this);
    window.removeEventListener('pointerdown', this.pointerDown, true);
    this.element.remove();
  }

  /** Phones end a composition only after the tap that leaves the field: the button that it hits would miss the last word. */
  private readonly pointerDown = ({ target }: Event) => {
    if (target !== this.element) this.tell(true);
  };

  /** While a word is being composed it is not yet text. */
  private tell(isDone: boolean) {
    this.owner.typed(this.element.value, isDone);
    if (isDone) this.update();
  }

  private keyDown({ key, isComposing, keyCode }: KeyboardEvent) {
    // The key that ends a composition has the code 229, also where the composition is over by then.
    const isTyped = !isComposing && keyCode !== 229;
    if (key === 'Enter' && isTyped && !this.owner.multiline) this.owner.emit('enter');
  }

  private leave() {
    this.owner.focus = false;
    // Some phones leave the page where the keyboard had pushed it.
    window.scrollTo(0, 0);
  }

  /** Sizes are in design pixels: the whole element is scaled. */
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
      // The page around the game lets nothing be selected, which would take in fields on some phones.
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
