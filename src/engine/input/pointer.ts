/** The mouse or the finger: turns its moves into events of the nodes under it, and decides what is a click and what a drag. */

import { mainTimer } from '../core/clock';
import type { Point } from '../node/matrix';
import type { Node } from '../node/node';
import { hitTest, isReachable } from './hitTest';
import type { PointerEventName } from './pointerEvents';
import { PointerInput, pathOf, send, tell } from './pointerInput';
import { Press } from './press';

/** A finger that moves less than this, in design pixels, is resting. */
const DRAG_THRESHOLD = 16;
const DOUBLE_CLICK_TIME = 300;
/** For so long quick taps at one place are one burst, in ms: who goes on tapping wants to get on. */
const BURST_TIME = 700;
/** How far they may lie apart, in design pixels. */
const SAME_PLACE = 48;

export class Pointer {
  private at: Point = { x: 0, y: 0 };
  /** What the pointer is over, from the inside outwards. */
  private path: readonly Node[] = [];
  /** What was hit by the press under way. */
  private pressed: PointerInput | undefined;
  private press: Press | undefined;
  private lastClick: { target: Node; time: number; at: Point; isSecond: boolean } | undefined;
  private lastTap = Number.NEGATIVE_INFINITY;

  constructor(private readonly stage: Node) {}

  /**
   * `time` is when the finger came, which a slow frame may have let wait. Without it nobody is in a hurry: every tap
   * means what it hits.
   */
  down(x: number, y: number, time = Number.POSITIVE_INFINITY) {
    if (this.press) this.cancel();
    this.at = { x, y };
    const hit = this.find();
    this.comeOver(hit);
    this.press = new Press(this.at, time);
    this.pressed = this.input(hit);
    send('press', this.pressed);
    const holder = pathOf(hit).find((node) => node.has('hold'));
    if (holder) mainTimer.once(holder.holdTime, this, this.hold);
  }

  move(x: number, y: number) {
    this.at = { x, y };
    const { press } = this;
    if (press?.drag) return press.drag.move(this.at);
    if (press && !press.moved) {
      if (Math.hypot(x - press.from.x, y - press.from.y) < DRAG_THRESHOLD) {
        return this.send('move', this.pressed!.hit);
      }
      press.moved = true;
    }
    if (press && this.beginDrag(press)) return;
    const hit = this.find();
    this.comeOver(hit);
    if (press?.canClick && !this.pressed!.target.contains(hit)) this.endClick();
    this.send('move', hit);
  }

  up() {
    const { press } = this;
    if (!press) return;
    if (press.drag) {
      this.endPress(press);
      return this.comeOver(this.find());
    }
    mainTimer.clear(this, this.hold);
    const { hit, target } = this.pressed!;
    const isThere = isReachable(hit);
    const under = press.moved || !isThere ? this.find() : hit;
    // What lies there may have come since the last move, and has to hear when the pointer leaves it.
    this.comeOver(under);
    this.send('release', under);
    this.press = undefined;
    if (press.canClick && isThere) this.click(hit, target, press.time);
  }

  /** The finger is gone from the screen, or the mouse from the canvas. */
  leave() {
    this.comeOver(undefined);
  }

  /** The page takes the finger for itself: it leaves everything, and was not lifted anywhere. */
  cancel() {
    this.endClick();
    this.leave();
    if (this.press) this.endPress(this.press);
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

  /** A burst of quick taps means what the first one hit: if that made way, they aren't for what lies there now. */
  private click(hit: Node, target: Node, time: number) {
    const { lastClick, lastTap, at } = this;
    this.lastTap = time;
    const isQuick = time - lastTap <= DOUBLE_CLICK_TIME;
    const isSame = lastClick?.target === target;
    const isInBurst = isQuick && !!lastClick && time - lastClick.time <= BURST_TIME;
    if (isInBurst && !isSame && isNear(lastClick.at, at)) return;
    if (pathOf(hit).some(({ clicksCountFrom }) => time < clicksCountFrom)) return;
    this.send('click', hit);
    const isSecond = isQuick && isSame && !lastClick.isSecond;
    this.lastClick = { target, time, at, isSecond };
    if (isSecond) this.send('doubleClick', hit);
  }

  private endClick() {
    if (this.press) this.press.canClick = false;
    mainTimer.clear(this, this.hold);
  }

  private beginDrag(press: Press): boolean {
    press.drag = press.choose(this.at);
    if (!press.drag) return false;
    this.endClick();
    this.comeOver(press.drag.node);
    press.drag.begin(this.at, this.input(this.pressed!.hit));
    return true;
  }

  /** Where a drag ends is the business of what was dragged, and of the stage. */
  private endPress({ drag }: Press) {
    const input = this.input(this.find());
    this.press = undefined;
    drag?.end(input);
    tell(this.stage, 'release', input);
  }

  private find(): Node {
    return hitTest(this.stage, this.at) ?? this.stage;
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
    for (const node of nodes) tell(node, event, input);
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
