/** What nodes hear of the mouse or finger: the events, what they carry, and their way through the tree. */

import { callSafely } from '../core/errors';
import type { Node } from '../node/node';
import { type DragOptions, NodeDrag } from './nodeDrag';
import type { PointerEventName } from './pointerEvents';
import type { Dragger, Press } from './press';

declare module '../node/node' {
  interface NodeEvents {
    /** The finger came down, or the mouse button. */
    press: [input: PointerInput];
    /** It was lifted; the stage hears this also at the end of a drag. */
    release: [input: PointerInput];
    /** Pressed and released on the same control, without a drag or a hold. */
    click: [input: PointerInput];
    /** The second of two quick clicks; comes after its "click". */
    doubleClick: [input: PointerInput];
    /** Pressed for the node's `holdTime`; no click follows. */
    hold: [input: PointerInput];
    /** Moved over the node, pressed or not. */
    move: [input: PointerInput];
    /** Came over the node or something in it; does not go on to the parents. */
    over: [input: PointerInput];
    /** Left the node, or a drag took the pointer away from it; a press on it is over. */
    out: [input: PointerInput];
    /** The mouse wheel turned. */
    wheel: [input: PointerInput];
  }
}

export class PointerInput {
  /** The control that was hit: the nearest button, else the nearest node with a name. */
  readonly target: Node;
  /** How far the wheel turned, in pixels. */
  wheelX = 0;
  wheelY = 0;
  stopped = false;

  constructor(
    /** The very node under the pointer. */
    readonly hit: Node,
    readonly stageX: number,
    readonly stageY: number,
    private readonly press?: Press,
  ) {
    this.target = targetOf(hit);
  }

  /** Keeps the event from the parents of the node that is hearing it. */
  stop() {
    this.stopped = true;
  }

  /** Whether the pointer hit the node or something in it. */
  isOn(node: Node): boolean {
    return node.contains(this.hit);
  }

  /** The press under way will not end in a click. */
  dropClick() {
    if (this.press) this.press.canClick = false;
  }

  /** Lets the press under way drag a node, as soon as the pointer moves; one that still glides is caught. */
  drag(node: Node, options: DragOptions = {}) {
    if (NodeDrag.catch(node)) this.dropClick();
    this.offer(new NodeDrag(node, options));
  }

  /** Lets the press under way drag something else, such as a scroll area. */
  offer(dragger: Dragger) {
    this.press?.draggers.push(dragger);
  }
}

/** Tells the node that was hit and then its parents, up to the stage. */
export function send(event: PointerEventName, input: PointerInput) {
  for (const node of pathOf(input.hit)) {
    if (input.stopped) return;
    tell(node, event, input);
  }
}

export function tell(node: Node, event: PointerEventName, input: PointerInput) {
  callSafely(node, node.pointed, [event, input]);
  node.emit(event, input);
}

/** A click by code, as if the player had tapped the node; a deaf one does not hear it. */
export function click(node: Node) {
  if (!node.mouseEnabled) return;
  const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  send('click', new PointerInput(node, middle.x, middle.y));
}

/** The node and its parents, from the inside outwards. */
export function pathOf(node: Node): Node[] {
  const path: Node[] = [];
  for (let at: Node | null = node; at; at = at.parent) path.push(at);
  return path;
}

function targetOf(hit: Node): Node {
  const path = pathOf(hit);
  return path.find((node) => node.isWhole) ?? path.find(isNamed) ?? hit;
}

function isNamed(node: Node): boolean {
  return !node.isPassive && (node.name !== '' || node.has('click') || node.has('press'));
}
