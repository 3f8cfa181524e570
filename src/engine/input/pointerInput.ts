/** Mouse and touch events, their data, and their bubbling through the tree. */

import { callSafely } from '../core/errors';
import type { Node } from '../node/node';
import { type DragOptions, NodeDrag } from './nodeDrag';
import type { PointerEventName } from './pointerEvents';
import type { Dragger, Press } from './press';

declare module '../node/node' {
  interface NodeEvents {
    /** A finger or the mouse button was pressed. */
    press: [input: PointerInput];
    /** It was lifted; the stage also receives this at the end of a drag. */
    release: [input: PointerInput];
    /** Pressed and released on the same control, without a drag or a hold. */
    click: [input: PointerInput];
    /** The second of two quick clicks; follows its "click". */
    doubleClick: [input: PointerInput];
    /** Pressed for the node's `holdTime`; no click follows. */
    hold: [input: PointerInput];
    /** Moved over the node, pressed or not. */
    move: [input: PointerInput];
    /** Entered the node or one of its children; doesn't bubble. */
    over: [input: PointerInput];
    /** Left the node, or a drag took over the pointer, which cancels a press. */
    out: [input: PointerInput];
    /** The mouse wheel was turned. */
    wheel: [input: PointerInput];
  }
}

export class PointerInput {
  /** The control that was hit: the nearest button, or else the nearest node with a name. */
  readonly target: Node;
  /** Wheel movement in pixels. */
  wheelX = 0;
  wheelY = 0;
  stopped = false;

  constructor(
    /** The innermost node under the pointer. */
    readonly hit: Node,
    readonly stageX: number,
    readonly stageY: number,
    private readonly press?: Press,
  ) {
    this.target = targetOf(hit);
  }

  /** Stops the event from bubbling to the parents of the current node. */
  stop() {
    this.stopped = true;
  }

  /** Whether the pointer hit the node or one of its children. */
  isOn(node: Node): boolean {
    return node.contains(this.hit);
  }

  /** Prevents the current press from ending in a click. */
  dropClick() {
    if (this.press) this.press.canClick = false;
  }

  /** Lets the current press drag a node as soon as the pointer moves. Inertia of the node stops. */
  drag(node: Node, options: DragOptions = {}) {
    if (NodeDrag.catch(node)) this.dropClick();
    this.offer(new NodeDrag(node, options));
  }

  /** Lets the current press drag something else, such as a scroll area. */
  offer(dragger: Dragger) {
    this.press?.draggers.push(dragger);
  }
}

/** Sends an event to the node that was hit and then to its parents, up to the stage. */
export function send(event: PointerEventName, input: PointerInput) {
  for (const node of pathOf(input.hit)) {
    if (input.stopped) return;
    notify(node, event, input);
  }
}

export function notify(node: Node, event: PointerEventName, input: PointerInput) {
  callSafely(node, node.pointed, [event, input]);
  node.emit(event, input);
}

/** Simulates a tap on a node; has no effect on disabled ones. */
export function click(node: Node) {
  if (!node.mouseEnabled) return;
  const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  send('click', new PointerInput(node, middle.x, middle.y));
}

/** The node and its ancestors, innermost first. */
export function pathOf(node: Node): Node[] {
  const path: Node[] = [];
  for (let at: Node | null = node; at; at = at.parent) path.push(at);
  return path;
}

/** The control that a hit node belongs to; see `PointerInput.target`. */
export function targetOf(hit: Node): Node {
  const path = pathOf(hit);
  return path.find((node) => node.isWhole) ?? path.find(isNamed) ?? hit;
}

function isNamed(node: Node): boolean {
  return !node.isPassive && (node.name !== '' || node.has('click') || node.has('press'));
}
