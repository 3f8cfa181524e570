/** Forwards mouse, touch and keyboard events of the page to the stage. */

import type { Stage } from '../node/stage';
import { listenToBack } from './back';
import { Pointer } from './pointer';

declare module '../node/node' {
  interface NodeEvents {
    /**
     * Emitted on the stage only: a key was pressed or repeats. Not emitted while the player types
     * into a field.
     */
    keyDown: [key: KeyInput];
    keyUp: [key: KeyInput];
  }
}

/** The part of the DOM event that the game may use. */
export interface KeyInput {
  /** The key's meaning, such as "a", "Escape" or "ArrowUp". */
  readonly key: string;
  /** The physical key, whatever its label, such as "KeyA". */
  readonly code: string;
  readonly ctrlKey: boolean;
  readonly shiftKey: boolean;
  readonly altKey: boolean;
  readonly repeat: boolean;
  /** Prevents the browser's default action. */
  preventDefault(): void;
}

export function listenToPage(stage: Stage, canvas: HTMLCanvasElement): Pointer {
  const pointer = new Pointer(stage);
  listenToPointer(pointer, stage, canvas);
  listenToWheel(pointer, canvas);
  window.addEventListener('keydown', (key) => isTyping(key) || stage.emit('keyDown', key));
  listenToBack(stage);
  window.addEventListener('keyup', (key) => isTyping(key) || stage.emit('keyUp', key));
  return pointer;
}

/** Swipes that start this close to the sides of the screen turn pages on iPhones, in CSS pixels. */
const SWIPE_EDGE = 30;

/** Single touch: further fingers are ignored until the first one is lifted, unless it is idle. */
function listenToPointer(pointer: Pointer, stage: Stage, canvas: HTMLCanvasElement) {
  let held: number | undefined;

  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0 || (held !== undefined && !pointer.isIdle(event.timeStamp))) return;
    held = event.pointerId;
    canvas.setPointerCapture(held);
    pointer.down(...placeOf(event, stage, canvas), event.timeStamp);
  });
  canvas.addEventListener('pointermove', (event) => {
    // Only a mouse or a pen moves without being pressed; a touch is a further finger.
    const isHover = held === undefined && event.pointerType !== 'touch';
    if (!isHover && held !== event.pointerId) return;
    for (const step of stepsOf(event))
      pointer.move(...placeOf(step, stage, canvas), step.timeStamp);
  });
  canvas.addEventListener('pointerup', (event) => {
    if (held !== event.pointerId) return;
    held = undefined;
    pointer.up(event.timeStamp);
    if (event.pointerType !== 'mouse') pointer.leave();
  });
  canvas.addEventListener('pointercancel', (event) => {
    if (held !== event.pointerId) return;
    held = undefined;
    pointer.cancel(event.timeStamp);
  });
  canvas.addEventListener('pointerleave', () => {
    if (held === undefined) pointer.leave();
  });
  // Otherwise dragging the city from the side of the screen would leave the game.
  canvas.addEventListener('touchstart', (event) => {
    const { clientX } = event.changedTouches[0]!;
    if (Math.min(clientX, innerWidth - clientX) < SWIPE_EDGE) event.preventDefault();
  });
  // A long press would open the context menu and cancel the touch.
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}

/** Interval in ms at which a fast page receives movements. */
const STEP_MS = 16;

/** A slow page receives many movements as one: splits it, so that flicks keep their speed. */
function stepsOf(event: PointerEvent): PointerEvent[] {
  const steps = [event];
  // Older browsers lack this, and all of them do without HTTPS.
  for (const step of event.getCoalescedEvents?.().reverse() ?? []) {
    if (steps[0]!.timeStamp - step.timeStamp >= STEP_MS) steps.unshift(step);
  }
  return steps;
}

/** Some browsers report the wheel in lines of text. */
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
