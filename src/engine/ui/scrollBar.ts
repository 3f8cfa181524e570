/** The scroll position along one axis. Handles dragging, inertia and spring back. */

import { mainTimer } from '../core/clock';
import type { Handler } from '../core/handler';
import { Tween } from '../core/tween';
import { Image } from '../image/image';
import { type Dragger, Fit, type Step } from '../input/press';
import { Slide } from '../input/slide';
import type { Point } from '../node/matrix';
import { Node } from '../node/node';

declare module '../node/node' {
  interface NodeEvents {
    /** The value or the selection has changed. */
    change: [];
  }
}

/** How far the content can be pulled beyond its ends, in pixels. */
const STRETCH = 150;
const THICKNESS = 8;
const MIN_KNOB = 40;
/** Margins of the handle's rounded ends. */
const KNOB_GRID = '4,4,4,4';

export class ScrollBar extends Node implements Dragger {
  /** Called with the value after it or its range has changed. */
  changeHandler: Handler<[value: number]> | undefined = undefined;

  private readonly slide = new Slide();
  private knob: Image | undefined = undefined;

  constructor(
    /** The scrolled area, which moves its content in `scrolled`. */
    readonly node: Node & { scrolled(): void },
    readonly isVertical: boolean,
  ) {
    super();
    this.mouseEnabled = false;
  }

  /** Scroll offset in pixels. While dragging it may exceed `min` and `max` slightly. */
  get value(): number {
    return this.slide.value;
  }
  set value(value: number) {
    this.stop();
    this.moveTo(this.slide.inside(value));
  }

  get min(): number {
    return this.slide.min;
  }

  get max(): number {
    return this.slide.max;
  }
  set max(value: number) {
    const max = Math.max(0, value);
    if (max === this.slide.max) return;
    this.slide.max = max;
    if (this.slide.value > max) this.value = max;
    else this.changed();
  }

  /** Whether the content can be pulled beyond its ends. */
  get elastic(): boolean {
    return this.slide.elastic > 0;
  }
  set elastic(value: boolean) {
    this.slide.elastic = value ? STRETCH : 0;
  }

  /** Picture of the handle; empty for an invisible scroll bar. */
  set skin(value: string) {
    if (!value && !this.knob) return;
    this.knob ??= this.addChild(new Image());
    this.knob.skin = value;
    this.knob.sizeGrid = KNOB_GRID;
    this.placeKnob();
  }

  /** Stops scrolling at the current position. */
  stop() {
    mainTimer.clear(this, this.glide);
    this.slide.stop();
  }

  /**
   * A finger touches the area: stops its inertia, but not a spring back. Returns whether it was
   * moving.
   */
  catch(): boolean {
    const glides = mainTimer.has(this, this.glide);
    if (glides) this.slide.stop();
    return glides;
  }

  /** Scrolls with the mouse wheel; returns false at the end. */
  turn(pixels: number): boolean {
    const before = this.value;
    this.value += pixels;
    return this.value !== before;
  }

  fit(dx: number, dy: number): Fit {
    const isAlong = this.isVertical === Math.abs(dy) > Math.abs(dx);
    return isAlong ? this.slide.fit(this.isVertical ? -dy : -dx) : Fit.none;
  }

  begin(from: Step) {
    Tween.clearAll(this);
    this.stop();
    this.slide.grab(this.fingerAt(from), from.time);
  }

  move(to: Step) {
    const before = this.slide.value;
    this.slide.follow(this.fingerAt(to), to.time);
    if (this.slide.value !== before) this.changed();
  }

  end(time: number) {
    this.slide.letGo(time);
    if (!this.slide.rests) mainTimer.loopFrame(1, this, this.glide);
  }

  /** Updates the handle after the area was resized. */
  placeKnob() {
    const { knob, node, isVertical } = this;
    if (!knob) return;
    const room = isVertical ? node.height : node.width;
    const length = Math.max(MIN_KNOB, (room * room) / (room + this.max));
    const offset = this.max ? ((room - length) * this.slide.inside(this.value)) / this.max : 0;
    knob.visible = this.max > 0;
    if (isVertical) knob.size(THICKNESS, length).pos(node.width - THICKNESS, offset);
    else knob.size(length, THICKNESS).pos(offset, node.height - THICKNESS);
  }

  private glide() {
    this.slide.advance(mainTimer.delta);
    if (this.slide.rests) this.stop();
    this.changed();
  }

  private moveTo(value: number) {
    if (value === this.slide.value) return;
    this.slide.value = value;
    this.changed();
  }

  private changed() {
    this.placeKnob();
    this.node.scrolled();
    this.emit('change');
    this.changeHandler?.run(this.value);
  }

  /** The value grows when the finger moves up or left. */
  private fingerAt(at: Point): number {
    const inside = this.node.globalToLocal(at);
    return this.isVertical ? -inside.y : -inside.x;
  }
}
