/** Feeds the stage with what the page hears of mouse, fingers and keys. */

import type { Stage } from '../node/stage';
import { listenToBack } from './back';
import { Pointer } from './pointer';

declare module '../node/node' {
  interface NodeEvents {
    /** On the stage only: a key went down, or is repeated while it is held; not while the player types into a field. */
    keyDown: [key: KeyInput];
    keyUp: [key: KeyInput];
  }
}

/** The part of the page's own key event that the program may use. */
export interface KeyInput {
  /** What the key means, such as "a", "Escape" or "ArrowUp". */
  readonly key: string;
  /** The key itself whatever it is labelled, such as "KeyA". */
  readonly code: string;
  readonly ctrlKey: boolean;
  readonly shiftKey: boolean;
  readonly altKey: boolean;
  readonly repeat: boolean;
  /** Keeps the page from doing what it does on this key. */
  preventDefault(): void;
}

export function listenToPage(stage: Stage, canvas: HTMLCanvasElement) {
  const pointer = new Pointer(stage);
  listenToPointer(pointer, stage, canvas);
  listenToWheel(pointer, canvas);
  window.addEventListener('keydown', (key) => isTyping(key) || stage.emit('keyDown', key));
  listenToBack(stage);
  window.addEventListener('keyup', (key) => isTyping(key) || stage.emit('keyUp', key));
}

/** One pointer at a time: further fingers are ignored until the first one has left. */
function listenToPointer(pointer: Pointer, stage: Stage, canvas: HTMLCanvasElement) {
  let held: number | undefined;

  canvas.addEventListener('pointerdown', (event) => {
    if (held !== undefined || event.button !== 0) return;
    held = event.pointerId;
    canvas.setPointerCapture(held);
    pointer.down(...placeOf(event, stage, canvas), event.timeStamp);
  });
  canvas.addEventListener('pointermove', (event) => {
    if (held !== undefined && held !== event.pointerId) return;
    pointer.move(...placeOf(event, stage, canvas));
  });
  canvas.addEventListener('pointerup', (event) => {
    if (held !== event.pointerId) return;
    held = undefined;
    pointer.up();
    if (event.pointerType !== 'mouse') pointer.leave();
  });
  canvas.addEventListener('pointercancel', (event) => {
    if (held !== event.pointerId) return;
    held = undefined;
    pointer.cancel();
  });
  canvas.addEventListener('pointerleave', () => {
    if (held === undefined) pointer.leave();
  });
  // A long press would open the page's menu and take the finger away.
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}

/** Some mice tell the wheel's turn in lines of text. */
const LINE_HEIGHT = 40;

function listenToWheel(pointer: Pointer, canvas: HTMLCanvasElement) {
  canvas.addEventListener('wheel', (event) => {
    event.preventDefault();
    const scale = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE_HEIGHT : 1;
    pointer.wheel(event.deltaX * scale, event.deltaY * scale);
  });
}

function placeOf(event: MouseEvent, stage: Stage, canvas: HTMLCanvasElement): [number, number] {
  const scale = stage.width / canvas.clientWidth;
  return [event.offsetX * scale, event.offsetY * scale];
}

function isTyping(event: KeyboardEvent): boolean {
  return event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
}
