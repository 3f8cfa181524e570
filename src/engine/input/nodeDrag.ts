/** Dragging of nodes, optionally within an area. */

import { mainTimer } from '../core/clock';
import type { Point, Rect } from '../node/matrix';
import type { Node } from '../node/node';
import type { PointerInput } from './pointerInput';
import { type Dragger, Fit, type Step } from './press';
import { Slide } from './slide';

declare module '../node/node' {
  interface NodeEvents {
    /** A drag of the node has started. */
    dragStart: [input: PointerInput];
    /** The node was moved by the drag or by its inertia. */
    drag: [];
    /** The finger was lifted. */
    dragEnd: [input: PointerInput];
  }
}

export interface DragOptions {
  /**
   * Bounds of the node's x and y. With zero width it moves only vertically, with zero height only
   * horizontally.
   */
  area?: Rect;
  /** Whether it keeps moving after being released. */
  inertia?: boolean;
  /** How far it can be pulled out of the area, from where it springs back. */
  elastic?: number;
  /** Duration of the spring back, in ms. */
  backTime?: number;
}

const gliding = new WeakMap<Node, NodeDrag>();

export class NodeDrag implements Dragger {
  private readonly across: Slide;
  private readonly down: Slide;

  constructor(
    readonly node: Node,
    options: DragOptions,
  ) {
    const { area } = options;
    this.across = slide(options, area && { from: area.x, length: area.width });
    this.down = slide(options, area && { from: area.y, length: area.height });
    this.take();
  }

  /**
   * A finger touches the node: stops its inertia, but not a spring back. Returns whether it was
   * moving.
   */
  static catch(node: Node): boolean {
    const drag = gliding.get(node);
    drag?.across.stop();
    drag?.down.stop();
    return !!drag;
  }

  fit(dx: number, dy: number): Fit {
    const across = this.across.fit(dx);
    const down = this.down.fit(dy);
    if (across === Fit.none || down === Fit.none)
      return Math.abs(dx) > Math.abs(dy) ? across : down;
    return Math.max(across, down);
  }

  begin(from: Step, input: PointerInput) {
    gliding.get(this.node)?.stop();
    this.take();
    const finger = this.inParent(from);
    this.across.grab(finger.x, from.time);
    this.down.grab(finger.y, from.time);
    this.node.emit('dragStart', input);
  }

  move(to: Step) {
    const finger = this.inParent(to);
    this.across.follow(finger.x, to.time);
    this.down.follow(finger.y, to.time);
    this.place();
  }

  end(time: number, input: PointerInput) {
    this.across.letGo(time);
    this.down.letGo(time);
    if (!this.rests) {
      gliding.set(this.node, this);
      mainTimer.loopFrame(1, this, this.glide);
    }
    this.node.emit('dragEnd', input);
  }

  private stop() {
    mainTimer.clear(this, this.glide);
    gliding.delete(this.node);
  }

  private glide() {
    const { node, across, down } = this;
    const isMovedByOthers = node.x !== across.value || node.y !== down.value;
    if (isMovedByOthers || !node.displayed) return this.stop();
    across.advance(mainTimer.delta);
    down.advance(mainTimer.delta);
    this.place();
    if (this.rests) this.stop();
  }

  private get rests(): boolean {
    return this.across.rests && this.down.rests;
  }

  private take() {
    this.across.value = this.node.x;
    this.down.value = this.node.y;
  }

  private place() {
    const { node, across, down } = this;
    if (node.x === across.value && node.y === down.value) return;
    node.pos(across.value, down.value);
    node.emit('drag');
  }

  private inParent(at: Point): Point {
    return this.node.parent?.globalToLocal(at) ?? at;
  }
}

function slide(options: DragOptions, range?: { from: number; length: number }): Slide {
  const made = new Slide();
  made.min = range ? range.from : Number.NEGATIVE_INFINITY;
  made.max = range ? range.from + range.length : Number.POSITIVE_INFINITY;
  made.inertia = options.inertia ?? false;
  made.elastic = options.elastic ?? 0;
  made.backTime = options.backTime ?? 300;
  return made;
}
