/**
 * Turns mouse and touch input into events of the nodes under it, and distinguishes clicks, holds
 * and drags.
 */

import { mainTimer } from '../core/clock';
import type { Point } from '../node/matrix';
import type { Node } from '../node/node';
import { hitTest, isReachable } from './hitTest';
import type { PointerEventName } from './pointerEvents';
import { notify, PointerInput, pathOf, send, targetOf } from './pointerInput';
import { Press, type Step } from './press';

/**
 * Movement below this distance doesn't start a drag, in design pixels: a tapping finger slides by
 * 8 px of a phone's screen.
 */
const DRAG_THRESHOLD = 20;
/** A drag that ends closer to its start was a tap that slipped: nothing glides on after it. */
const SLIP = 30;
const DOUBLE_CLICK_TIME = 300;
/** Maximum distance between taps at the same place, in design pixels: 5 mm on a phone. */
const SAME_PLACE = 60;
/**
 * Pause after which a tap is meant for what has come under the finger, and time after which it is
 * in any case, in ms.
 */
const PAUSE = { min: DOUBLE_CLICK_TIME, max: 700 };
/** The same for what may cost the player something. */
const LONG_PAUSE = { min: 1000, max: 2500 };
/** Longer than controls take to react to being held, in ms. */
const REST_TIME = 2000;

/** What a tap costs the player. */
type Cost = 'free' | 'mayCost' | 'costs';

/** A tap that has reached its target. */
interface Click {
  target: Node;
  time: number;
  /** Where the finger came down: it may slide off the target before it is lifted. */
  at: Point;
  isSecond: boolean;
  cost: Cost;
}

export class Pointer {
  private at: Step = { x: 0, y: 0, time: 0 };
  /** Nodes under the pointer, innermost first. */
  private path: readonly Node[] = [];
  /** The node hit by the current press. */
  private pressed: PointerInput | undefined;
  private press: Press | undefined;
  private lastClick: Click | undefined;
  private lastTap = Number.NEGATIVE_INFINITY;

  constructor(private readonly stage: Node) {}

  /**
   * `time` is that of the touch itself, which a slow frame may deliver late. Without it, each tap
   * counts, whatever came before.
   */
  down(x: number, y: number, time?: number) {
    if (this.press) this.cancel(time);
    this.at = { x, y, time: time ?? performance.now() };
    const hit = this.find();
    this.comeOver(hit);
    this.press = new Press(this.at, time ?? Number.POSITIVE_INFINITY);
    this.pressed = this.input(hit);
    send('press', this.pressed);
    const holder = pathOf(hit).find((node) => node.has('hold'));
    if (holder) mainTimer.once(holder.holdTime, this, this.hold);
  }

  move(x: number, y: number, time = performance.now()) {
    const from = this.at;
    this.at = { x, y, time };
    const { press } = this;
    if (press?.drag) return press.drag.move(this.at);
    if (press && !press.moved) {
      if (Math.hypot(x - press.from.x, y - press.from.y) < DRAG_THRESHOLD) {
        return this.send('move', this.pressed!.hit);
      }
      press.moved = true;
    }
    if (press && this.beginDrag(press, from)) return;
    const hit = this.find();
    this.comeOver(hit);
    if (press?.canClick && !this.pressed!.target.contains(hit)) this.endClick();
    this.send('move', hit);
  }

  up(time = performance.now()) {
    const { press } = this;
    if (!press) return;
    if (press.drag) {
      this.endPress(press, time);
      return this.comeOver(this.find());
    }
    mainTimer.clear(this, this.hold);
    const { hit, target } = this.pressed!;
    const isThere = isReachable(hit);
    const under = press.moved || !isThere ? this.find() : hit;
    // The node below may have appeared since the last move, and must get its "over" to receive
    // "out" later.
    this.comeOver(under);
    this.send('release', under);
    this.press = undefined;
    if (press.canClick && isThere) this.click(hit, target, press);
  }

  get isDown(): boolean {
    return !!this.press;
  }

  /**
   * Whether the finger only rests on the screen, like a thumb at its edge: it drags nothing, and no
   * control reacts to being held.
   */
  isIdle(time: number): boolean {
    const { press } = this;
    if (!press?.canClick || time - press.time < REST_TIME) return false;
    const { target } = this.pressed!;
    return !(target.isWhole && target.has('press'));
  }

  /** The finger was lifted, or the mouse has left the canvas. */
  leave() {
    this.comeOver(undefined);
  }

  /** The browser took over the touch: ends it without a release on any node. */
  cancel(time = performance.now()) {
    this.endClick();
    this.leave();
    if (this.press) this.endPress(this.press, time);
  }

  wheel(x: number, y: number) {
    const input = this.input(this.find());
    input.wheelX = x;
    input.wheelY = y;
    send('wheel', input);
  }

  private hold() {
    if (!this.press?.canClick) return;
    this.endClick();
    this.send('hold', this.pressed!.hit);
  }

  private click(hit: Node, target: Node, { time, from: at }: Press) {
    const { lastClick: last, lastTap } = this;
    this.lastTap = time;
    const isQuick = time - lastTap <= DOUBLE_CLICK_TIME;
    const isSecond = isQuick && last?.target === target && !last.isSecond;
    const click = { target, time, at, isSecond, cost: costOf(hit, target) };
    if (!pathOf(hit).every((node) => this.isExpected(node, time))) return;
    if (this.isForLast(click, hit, lastTap)) return;
    if (!this.isOnDisabled(at)) this.lastClick = click;
    // The next tap may still be meant for the target, too.
    if (this.isCovered(click)) return;
    this.send('click', hit);
    if (isSecond) this.send('doubleClick', hit);
  }

  /**
   * Whether a node has been there for a moment, or the last tap has opened it: then players know
   * what comes next.
   */
  private isExpected({ clicksCountFrom, appearedAt, requestedAt }: Node, time: number): boolean {
    if (time >= clicksCountFrom) return true;
    const { lastClick: last } = this;
    return !!last && time >= appearedAt && requestedAt - last.time <= LONG_PAUSE.min;
  }

  /** Whether a window has opened above the target while the finger was down. */
  private isCovered({ target, time, at }: Click): boolean {
    const above = pathOf(this.find(at)).filter((node) => !node.contains(target));
    return above.some(({ appearedAt }) => appearedAt > time);
  }

  /**
   * Whether a tap is still meant for what the last one has hit, though something else has come
   * under the finger: players tap fast to skip something, and again when they have to wait.
   */
  private isForLast(click: Click, hit: Node, lastTap: number): boolean {
    const { target, time, at, cost } = click;
    const { lastClick: last } = this;
    if (!last || !isNear(last.at, at)) return false;
    const goesOn = continues(target, last.target);
    const isNew = appearedAt(hit) >= last.time;
    const openedAt = goesOn ? 0 : appearedAt(hit);
    const isStill = this.isStill(last, click);
    if (isStill && !isNew) return false;
    // After a free tap, such as one that has closed a window, only what surely costs waits for long.
    const mightPay = cost === 'costs' || (cost === 'mayCost' && (isNew || last.cost !== 'free'));
    const { min, max } = mightPay && !isStill && !goesOn ? LONG_PAUSE : PAUSE;
    return time - Math.max(openedAt, lastTap) < min && time - Math.max(openedAt, last.time) < max;
  }

  /** Whether a tap is a repeated one on a control that has been disabled by the last one. */
  private isOnDisabled(at: Point): boolean {
    const { lastClick: last } = this;
    return !!last && isNear(last.at, at) && last.target.displayed && !last.target.mouseEnabled;
  }

  /** Whether the last target is still in its place, and hasn't become one that costs something. */
  private isStill(last: Click, { target, time, cost }: Click): boolean {
    if (target === last.target) return last.cost !== 'free' || cost === 'free';
    const hit = this.find(last.at);
    // It may have been away, and come back while the finger was down.
    return targetOf(hit) === last.target && appearedAt(hit) < time;
  }

  private endClick() {
    if (this.press) this.press.canClick = false;
    mainTimer.clear(this, this.hold);
  }

  private beginDrag(press: Press, from: Step): boolean {
    press.drag = press.choose(this.at);
    if (!press.drag) return false;
    this.endClick();
    this.comeOver(press.drag.node);
    press.drag.begin(from, this.input(this.pressed!.hit));
    press.drag.move(this.at);
    return true;
  }

  /** Only the dragged object and the stage are told where a drag ends. */
  private endPress({ drag, from }: Press, time: number) {
    const input = this.input(this.find());
    const hasSlipped = Math.hypot(this.at.x - from.x, this.at.y - from.y) < SLIP;
    this.press = undefined;
    // As if the finger had rested before it was lifted.
    drag?.end(hasSlipped ? Number.POSITIVE_INFINITY : time, input);
    notify(this.stage, 'release', input);
  }

  private find(at: Point = this.at): Node {
    return hitTest(this.stage, at) ?? this.stage;
  }

  private comeOver(hit: Node | undefined) {
    if (hit === this.path[0]) return;
    const before = this.path;
    this.path = hit ? pathOf(hit) : [];
    const left = before.filter((node) => !this.path.includes(node));
    const entered = this.path.filter((node) => !before.includes(node));
    if (left.length) this.tellEach(left, 'out');
    if (entered.length) this.tellEach(entered.reverse(), 'over');
  }

  private tellEach(nodes: readonly Node[], event: 'over' | 'out') {
    const input = this.input(nodes[0]!);
    for (const node of nodes) notify(node, event, input);
  }

  private send(event: PointerEventName, hit: Node) {
    send(event, this.input(hit));
  }

  private input(hit: Node): PointerInput {
    return new PointerInput(hit, this.at.x, this.at.y, this.press);
  }
}

const isNear = (one: Point, other: Point) =>
  Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE;

/** When the node or one around it has last appeared. */
const appearedAt = (hit: Node) => Math.max(...pathOf(hit).map((node) => node.appearedAt));

/** A button that continues another also continues itself when it appears again. */
const continues = (button: Node, last: Node) =>
  !!button.continues && (last === button || last === button.continues);

/**
 * The innermost node with an answer decides, see `Node.isFree`. Without one, buttons may cost
 * something, and everything else is free.
 */
function costOf(hit: Node, target: Node): Cost {
  for (const { isFree } of pathOf(hit)) {
    const answer = typeof isFree === 'function' ? isFree(target) : isFree;
    if (answer !== undefined) return answer ? 'free' : 'costs';
  }
  return target.isWhole ? 'mayCost' : 'free';
}
