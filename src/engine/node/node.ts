/**
 * The scene graph: positions, sizes, drawing order, and events for entering and leaving the stage.
 */

import { Container } from 'pixi.js';
import { combatTimer, mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { reportError } from '../core/errors';
import { Tween } from '../core/tween';
import type { ColorFilter } from '../image/filters';
import { applyLooks, type Frame, type Looks } from '../image/looks';
import { type PointerEventName, pointerEvents } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import { type Layout, spanOf } from './layout';
import { type Circle, fromParent, type Point, type Rect, toParent } from './matrix';

/** Events of all nodes, with their arguments. Controls add theirs where they are declared. */
export interface NodeEvents {
  /** The node entered the stage, by itself or with an ancestor. */
  display: [];
  /** The node left the stage, by itself or with an ancestor. */
  undisplay: [];
  /** The node was removed from its parent without getting a new one. */
  removed: [];
  resize: [];
}

/** Nobody can notice and tap something new in less time, in ms. */
const REACTION_MS = 300;

/** Nodes that have appeared since the last drawn frame, with their pauses for reacting in ms. */
export const unseen = new Map<Node, number>();

/**
 * Each field needs an initial value, also in subclasses, even if it is `undefined`. Fields added
 * later would give nodes of one class many hidden classes, which halves the speed of property
 * access.
 */
export class Node extends Emitter<NodeEvents> {
  name = '';
  /** For any use by the game, such as the key of a tab. */
  tag: any = undefined;
  parent: Node | null = null;
  destroyed = false;
  /** On the stage, whether visible or not. */
  displayed = false;

  /** The rendering library's object, created when the node first becomes visible on the stage. */
  protected displayObject: Container | null = null;
  /** Number of display objects of its own, below those of the children. */
  protected ownDisplayObjects = 0;

  private _children: Node[] = [];
  private _x = 0;
  private _y = 0;
  // Undefined and integers take less memory than doubles, and there are tens of thousands of nodes.
  private _width: number | undefined = undefined;
  private _height: number | undefined = undefined;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _skewX = 0;
  private _skewY = 0;
  private _alpha = 1;
  private _visible = true;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchorX: number | undefined = undefined;
  private _anchorY: number | undefined = undefined;
  private _zOrder = 0;
  /** Position among siblings with the same `zOrder`. */
  private rank = 0;
  private newcomers = 0;
  private layout: Layout | undefined = undefined;
  private looks: Looks | undefined = undefined;
  /**
   * The last size that was announced; undefined if it may have changed since and nothing depends on
   * it.
   */
  private knownWidth: number | undefined = 0;
  private knownHeight: number | undefined = 0;
  /** Cached size of the content; undefined if it may have changed. */
  private contentWidth: number | undefined = undefined;
  private contentHeight: number | undefined = undefined;
  /** Some child is anchored to the edges. */
  private hasBound = false;
  private arranging = false;

  // ---- position and size -----------------------------------------------------------------------

  get x() {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    if (this.displayObject) this.displayObject.x = value;
    this.parent?.contentMoved();
  }

  get y() {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    if (this.displayObject) this.displayObject.y = value;
    this.parent?.contentMoved();
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  /** Size for the layout. Defaults to the size of the content; NaN restores this. */
  get width() {
    return this._width ?? this.measureWidth();
  }
  set width(value: number) {
    const width = Number.isNaN(value) ? undefined : value;
    if (width === this._width) return;
    this._width = width;
    this.resized();
  }

  get height() {
    return this._height ?? this.measureHeight();
  }
  set height(value: number) {
    const height = Number.isNaN(value) ? undefined : value;
    if (height === this._height) return;
    this._height = height;
    this.resized();
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  get hasSetWidth() {
    return this._width !== undefined;
  }
  get hasSetHeight() {
    return this._height !== undefined;
  }

  get scaleX() {
    return this._scaleX;
  }
  set scaleX(value: number) {
    if (value === this._scaleX) return;
    this._scaleX = value;
    if (this.displayObject) this.displayObject.scale.x = value;
    this.scaled();
  }

  get scaleY() {
    return this._scaleY;
  }
  set scaleY(value: number) {
    if (value === this._scaleY) return;
    this._scaleY = value;
    if (this.displayObject) this.displayObject.scale.y = value;
    this.scaled();
  }

  scale(x: number, y = x): this {
    this.scaleX = x;
    this.scaleY = y;
    return this;
  }

  /** Degrees, clockwise. */
  get rotation() {
    return this._rotation;
  }
  set rotation(value: number) {
    this._rotation = value;
    if (this.displayObject) this.displayObject.angle = value;
  }

  get skewX() {
    return this._skewX;
  }
  set skewX(value: number) {
    this._skewX = value;
    if (this.displayObject) this.displayObject.skew.x = (value * Math.PI) / 180;
  }

  get skewY() {
    return this._skewY;
  }
  set skewY(value: number) {
    this._skewY = value;
    if (this.displayObject) this.displayObject.skew.y = (value * Math.PI) / 180;
  }

  /** Origin of position, rotation and scale, in the node's own pixels. */
  get pivotX() {
    return this._pivotX;
  }
  set pivotX(value: number) {
    this._pivotX = value;
    this.originChanged();
  }

  get pivotY() {
    return this._pivotY;
  }
  set pivotY(value: number) {
    this._pivotY = value;
    this.originChanged();
  }

  /** The pivot as a fraction of the size: 0.5 is the centre. Takes precedence over `pivotX`. */
  get anchorX() {
    return this._anchorX ?? Number.NaN;
  }
  set anchorX(value: number) {
    this._anchorX = Number.isNaN(value) ? undefined : value;
    this.originChanged();
  }

  get anchorY() {
    return this._anchorY ?? Number.NaN;
  }
  set anchorY(value: number) {
    this._anchorY = Number.isNaN(value) ? undefined : value;
    this.originChanged();
  }

  /** The effective pivot. */
  get originX() {
    return this._anchorX === undefined ? this._pivotX : this._anchorX * this.width;
  }
  get originY() {
    return this._anchorY === undefined ? this._pivotY : this._anchorY * this.height;
  }

  // ---- anchors to the parent's edges -----------------------------------------------------------

  get top() {
    return this.layout?.top;
  }
  set top(value: number | undefined) {
    this.bind('top', value);
  }
  get bottom() {
    return this.layout?.bottom;
  }
  set bottom(value: number | undefined) {
    this.bind('bottom', value);
  }
  get left() {
    return this.layout?.left;
  }
  set left(value: number | undefined) {
    this.bind('left', value);
  }
  get right() {
    return this.layout?.right;
  }
  set right(value: number | undefined) {
    this.bind('right', value);
  }
  get centerX() {
    return this.layout?.centerX;
  }
  set centerX(value: number | undefined) {
    this.bind('centerX', value);
  }
  get centerY() {
    return this.layout?.centerY;
  }
  set centerY(value: number | undefined) {
    this.bind('centerY', value);
  }

  // ---- appearance ------------------------------------------------------------------------------

  get alpha() {
    return this._alpha;
  }
  set alpha(value: number) {
    this._alpha = value;
    if (!this.displayObject) return;
    this.displayObject.alpha = value;
    this.displayObject.visible = this.isSeen;
  }
  /** The library would draw fully transparent objects, too. */
  private get isSeen(): boolean {
    return this._visible && this._alpha > 0;
  }

  get visible() {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    if (value && this.displayed && !this.isAttached) this.attachAll();
    if (this.displayObject) this.displayObject.visible = this.isSeen;
    this.parent?.contentChanged();
  }

  /** Number of the frame since which the node is part of the stage's snapshot. */
  frozenSince: number | undefined = undefined;

  /** Used by the stage: false excludes the node from rendering without further effects. */
  set isRendered(value: boolean) {
    if (!this.displayObject) this.attachAll();
    // Nodes that were off the stage for long have freed their display objects.
    if (this.displayObject) this.displayObject.renderable = value;
  }
  /** Used by the stage: an opaque picture in front hides the node completely. */
  set isCovered(value: boolean) {
    if (this.displayObject) this.displayObject.culled = value;
  }

  /** Whether the node and all its ancestors are visible, opaque and unclipped. */
  get isOpaque(): boolean {
    let node: Node | null = this;
    while (node?._visible && node._alpha === 1 && !node.looks?.clip) node = node.parent;
    return !node;
  }

  /**
   * Whether anything in the node needs to move: it is visible and not frozen in a snapshot, except
   * in the frame that takes the snapshot.
   */
  get isAlive(): boolean {
    const { frame } = mainTimer;
    let node: Node | null = this;
    while (node?._visible && (node.frozenSince ?? frame) === frame) node = node.parent;
    return !node;
  }

  /** Whether the node is drawn in greyscale. */
  get gray(): boolean {
    return this.looks?.gray ?? false;
  }
  set gray(value: boolean) {
    this.look({ gray: value });
  }

  /** Colour filters, applied in order. */
  get filters(): readonly ColorFilter[] {
    return this.looks?.filters ?? [];
  }
  set filters(value: readonly ColorFilter[] | undefined) {
    this.look({ filters: value });
  }

  /** Multiplies all colours, at no cost; white has no effect. */
  get tint(): string {
    return this.looks?.tint ?? '#ffffff';
  }
  set tint(value: string) {
    this.look({ tint: value });
  }

  /** "add" brightens what is behind, like a light. */
  get blend(): 'normal' | 'add' {
    return this.looks?.blend ?? 'normal';
  }
  set blend(value: 'normal' | 'add') {
    this.look({ blend: value });
  }

  /** Clips the node to a rectangle or circle in its own coordinates. */
  get clip(): Frame | Circle | undefined {
    return this.looks?.clip;
  }
  set clip(value: Frame | Circle | undefined) {
    this.look({ clip: value });
  }

  // ---- scene graph -----------------------------------------------------------------------------

  /** In drawing order: by `zOrder`, then in the order of insertion. */
  get children(): readonly Node[] {
    return this._children;
  }

  get zOrder() {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (value === this._zOrder) return;
    this._zOrder = value;
    this.parent?.sortIn(this);
  }

  /** Adds a child above all others with its `zOrder`. An existing child moves to the top. */
  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, Number.POSITIVE_INFINITY);
  }

  /** Inserts a child at an index of `children`, or as close to it as its `zOrder` allows. */
  addChildAt<T extends Node>(child: T, index: number): T {
    if (this.destroyed || child.destroyed) {
      const dead: Node = this.destroyed ? this : child;
      reportError(new Error(`${dead.name || dead.constructor.name} is destroyed`), 'addChild');
      return child;
    }
    const before = child.parent;
    before?.unlink(child);
    child.parent = this;
    child.rank = this.rankAt(child._zOrder, index);
    this.sortIn(child);
    child.setDisplayed(this.displayed);
    child.place();
    if (before && before !== this) before.contentChanged();
    this.contentChanged();
    return child;
  }

  removeChild(child: Node) {
    if (child.parent !== this) return;
    this.unlink(child);
    child.parent = null;
    child.setDisplayed(false);
    child.emit('removed');
    this.contentChanged();
  }

  removeChildren() {
    for (const child of [...this.children]) this.removeChild(child);
  }

  /**
   * For children that won't be reused: those that are only removed keep their textures in memory.
   */
  destroyChildren() {
    for (const child of [...this.children]) child.destroy();
  }

  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  childIndex(child: Node): number {
    return this._children.indexOf(child);
  }

  swapChildren(first: Node, second: Node) {
    [first.rank, second.rank] = [second.rank, first.rank];
    [first._zOrder, second._zOrder] = [second._zOrder, first._zOrder];
    this.sortIn(first);
    this.sortIn(second);
  }

  getChildByName<T extends Node = Node>(name: string): T | undefined {
    return this._children.find((child) => child.name === name) as T | undefined;
  }

  /** True for the node itself and all its descendants. */
  contains(node: Node | null): boolean {
    let at = node;
    while (at && at !== this) at = at.parent;
    return at === this;
  }

  /**
   * Removes the node with its descendants, listeners, timers and tweens. It can't be used again.
   */
  destroy() {
    if (this.destroyed) return;
    this.removeSelf();
    this.destroyed = true;
    for (const child of [...this._children]) child.destroy();
    this.offAll();
    mainTimer.clearAll(this);
    combatTimer.clearAll(this);
    Tween.clearAll(this);
    this.freeDisplayObject();
  }

  /**
   * Frees the display objects of nodes that stay off the stage for long; they are recreated when
   * needed.
   */
  freeDisplayObjects() {
    if (this.displayed) return;
    for (const child of this._children) child.freeDisplayObjects();
    if (!this.keepsDisplayObject) this.freeDisplayObject();
  }

  private freeDisplayObject() {
    if (this.displayObject && this.looks) applyLooks(this.displayObject, {});
    this.displayObject?.destroy();
    this.displayObject = null;
  }

  // ---- coordinates -----------------------------------------------------------------------------

  localToGlobal(point: Point): Point {
    let at = point;
    for (let node: Node | null = this; node; node = node.parent) at = toParent(node, at);
    return at;
  }

  globalToLocal(point: Point): Point {
    return fromParent(this, this.parent ? this.parent.globalToLocal(point) : point);
  }

  // ---- pointer input ---------------------------------------------------------------------------

  /** Hit area in the node's own coordinates; by default its size. */
  hitArea: Rect | undefined = undefined;
  /** Lets the pointer through wherever no child is hit. */
  mouseThrough = false;
  /** How long the node must be pressed to emit "hold", in ms. */
  holdTime = 600;
  /** When the node has appeared, and the end of its pause; as of `performance.now()`. */
  appearedAt = 0;
  clicksCountFrom = 0;
  /**
   * When the node was requested; Infinity if it appears by itself. If that was right after a tap,
   * the player expects it, and the pause only holds for taps at the same place.
   */
  requestedAt = Number.POSITIVE_INFINITY;
  /**
   * Whether a tap on the node or a control inside it is free; if false, it surely costs something.
   * Undefined leaves the answer to the nodes around it.
   */
  isFree: boolean | ((control: Node) => boolean | undefined) | undefined = undefined;
  /**
   * Another button that this one continues: repeated taps on that one are meant for this one as
   * soon as it appears under the finger.
   */
  continues: Node | undefined = undefined;
  private _mouseEnabled: boolean | undefined = undefined;

  /**
   * False: neither the node nor its children can be hit; the pointer reaches what is behind them.
   * True, if set explicitly: even a picture or a text is a target.
   */
  get mouseEnabled(): boolean {
    return this._mouseEnabled ?? true;
  }
  set mouseEnabled(value: boolean) {
    this._mouseEnabled = value;
  }

  /**
   * Ignores clicks for a moment, because the node has appeared or changed its meaning unexpectedly
   * and they were meant for what was there before. The pause starts again when that is drawn.
   */
  ignoreEarlyClicks(ms = REACTION_MS, requestedAt = Number.POSITIVE_INFINITY) {
    this.requestedAt = requestedAt;
    this.appearedAt = Math.ceil(performance.now());
    this.clicksCountFrom = this.appearedAt + ms;
    unseen.set(this, ms);
  }

  /**
   * A picture or text without listeners, which belongs to the control around it and covers nothing.
   */
  get isPassive(): boolean {
    return this.isDecor && !this._mouseEnabled && !pointerEvents.some((event) => this.has(event));
  }

  /** The node's own handler, called before its listeners. */
  pointed(_event: PointerEventName, _input: PointerInput) {}

  /** True for pictures and texts. */
  protected get isDecor(): boolean {
    return false;
  }

  /** True for buttons: events in any part of them have the button as target. */
  get isWhole(): boolean {
    return false;
  }

  /** Whether the node can be hit in its whole rectangle, not only where its children are. */
  get hasArea(): boolean {
    return this.isDecor || this.isSizeSet;
  }

  /** All children that are drawn, including those that a subclass hides from `children`. */
  get ownChildren(): readonly Node[] {
    return this._children;
  }

  // ---- hooks for subclasses --------------------------------------------------------------------

  /** True if the display object has contents that `createDisplayObject` can't restore. */
  protected get keepsDisplayObject(): boolean {
    return false;
  }

  /** Creates the display object for the node itself, without its children. */
  protected createDisplayObject(): Container {
    return new Container();
  }

  /**
   * Called after a display object was created for a node already on the stage, which was hidden
   * until now.
   */
  protected displayObjectCreated() {}

  /** Width of the content; called whenever `width` isn't set. */
  protected measureWidth(): number {
    if (this.contentWidth !== undefined) return this.contentWidth;
    let max = 0;
    for (const child of this._children) {
      if (child._visible) max = Math.max(max, child.reachX);
    }
    this.contentWidth = max;
    return max;
  }

  protected measureHeight(): number {
    if (this.contentHeight !== undefined) return this.contentHeight;
    let max = 0;
    for (const child of this._children) {
      if (child._visible) max = Math.max(max, child.reachY);
    }
    this.contentHeight = max;
    return max;
  }

  /**
   * Arranges the children of layout boxes. Called when one is added, removed, resized, hidden or
   * shown.
   */
  protected arrange() {}

  /** Called when the size has changed. */
  protected sizeChanged() {}

  /** Called when the size has changed and there is a display object. */
  protected resizeDisplayObject() {}

  /** The node entered the stage (true) or left it; called before the event. */
  protected displayChanged(_displayed: boolean) {}

  /** Must be called by subclasses when their measured size may have changed. */
  protected resized() {
    // During construction properties are set one by one, so the size is computed later.
    if (!this.parent && !this.displayObject && !this.usesSize) return this.forgetSize();
    const width = this.width;
    const height = this.height;
    if (width === this.knownWidth && height === this.knownHeight) return;
    this.knownWidth = width;
    this.knownHeight = height;
    if (this.isAnchored) this.updatePivot();
    this.place();
    if (this.hasBound) for (const child of this._children) child.place();
    this.sizeChanged();
    if (this.displayObject) this.resizeDisplayObject();
    this.emit('resize');
    this.parent?.contentChanged();
  }

  /**
   * Updates layout and size: a child was added, removed, resized, hidden or shown, or a subclass
   * changed its arrangement.
   */
  protected contentChanged() {
    this.forgetContent();
    if (this.destroyed || this.arranging) return;
    this.arranging = true;
    this.arrange();
    this.arranging = false;
    if (this.isSizeSet) return;
    if (this.usesSize) {
      this.resized();
    } else {
      this.forgetSize();
      this.parent?.contentChanged();
    }
  }

  /** Replaces the display object. Must be called by subclasses that need a different type of it. */
  protected replaceDisplayObject() {
    const before = this.displayObject;
    if (!before) return;
    const index = before.parent?.getChildIndex(before);
    if (this.looks) applyLooks(before, {});
    this.displayObject = this.newDisplayObject();
    for (const child of this._children)
      if (child.displayObject) this.displayObject.addChild(child.displayObject);
    if (index !== undefined) before.parent!.addChildAt(this.displayObject, index);
    before.destroy();
  }

  // ---- internals -------------------------------------------------------------------------------

  private look(change: Looks) {
    this.looks = { ...this.looks, ...change };
    if (this.displayObject) applyLooks(this.displayObject, this.looks);
  }

  /**
   * A child has moved. As this happens in every frame, only nodes positioned by their size update
   * immediately.
   */
  private contentMoved() {
    this.forgetContent();
    if (this.arranging || this.isSizeSet) return;
    if (this.isPlacedBySize) {
      this.resized();
    } else {
      this.forgetSize();
      this.parent?.contentMoved();
    }
  }

  // Sizes are measured lazily: while a tree is being built, hardly any are needed.

  private get isPlacedBySize(): boolean {
    return !!this.layout || this.isAnchored || this.has('resize');
  }
  private get usesSize(): boolean {
    const { sizeChanged } = this;
    return this.isPlacedBySize || this.hasBound || sizeChanged !== Node.prototype.sizeChanged;
  }

  private forgetContent() {
    this.contentWidth = this.contentHeight = undefined;
  }

  private forgetSize() {
    this.knownWidth = this.knownHeight = undefined;
  }

  private get isSizeSet() {
    return this.hasSetWidth && this.hasSetHeight;
  }

  private get isAnchored() {
    return this._anchorX !== undefined || this._anchorY !== undefined;
  }

  /**
   * How far the node extends the content of its parent. Nodes anchored to the far edge can't push
   * it.
   */
  private get reachX(): number {
    const { left, right, centerX } = this.layout ?? {};
    if (right === undefined && centerX === undefined) {
      return this._x + farEdge(this.width, this.originX, this._scaleX);
    }
    return left === undefined ? this.width * Math.abs(this._scaleX) : 0;
  }

  private get reachY(): number {
    const { top, bottom, centerY } = this.layout ?? {};
    if (bottom === undefined && centerY === undefined) {
      return this._y + farEdge(this.height, this.originY, this._scaleY);
    }
    return top === undefined ? this.height * Math.abs(this._scaleY) : 0;
  }

  private bind(edge: keyof Layout, value: number | undefined) {
    this.layout ??= {};
    this.layout[edge] = value === undefined || Number.isNaN(value) ? undefined : value;
    // Anchoring changes how much the node extends the parent's content.
    this.parent?.contentMoved();
    this.place();
  }

  private place() {
    if (!this.layout || !this.parent) return;
    this.parent.hasBound = true;
    this.placeIn(this.parent);
  }

  /** Applies the anchors for a parent, also before the node is added to it. */
  placeIn(parent: Node) {
    const { layout } = this;
    if (!layout) return;
    // Sizes come last, as their listeners may change the layout.
    const { left, right, centerX } = layout;
    const across = spanOf(left, right, centerX, parent.width, this.width * this._scaleX);
    if (across) this.x = across.start + this.originX * this._scaleX;
    if (across?.size !== undefined) this.width = across.size / this._scaleX;
    const { top, bottom, centerY } = layout;
    const down = spanOf(top, bottom, centerY, parent.height, this.height * this._scaleY);
    if (down) this.y = down.start + this.originY * this._scaleY;
    if (down?.size !== undefined) this.height = down.size / this._scaleY;
  }

  private scaled() {
    if (this.layout) this.place();
    this.parent?.contentMoved();
  }

  private originChanged() {
    this.updatePivot();
    this.place();
    this.parent?.contentMoved();
  }

  private updatePivot() {
    this.displayObject?.pivot.set(this.originX, this.originY);
  }

  /** New children rank above all others; an inserted one ranks just below its next sibling. */
  private rankAt(zOrder: number, index: number): number {
    if (index >= this._children.length) return ++this.newcomers;
    const next = this._children.find((child, at) => at >= index && child._zOrder === zOrder);
    if (!next) return ++this.newcomers;
    const lower = this._children.filter((child) => child.rank < next.rank);
    const below = Math.max(next.rank - 1, ...lower.map((child) => child.rank));
    return (below + next.rank) / 2;
  }

  private isAbove(sibling: Node): boolean {
    if (this._zOrder !== sibling._zOrder) return this._zOrder > sibling._zOrder;
    return this.rank > sibling.rank;
  }

  /** Sorts a child into `children` by `zOrder` and rank. */
  private sortIn(child: Node) {
    const children = this._children;
    const now = children.indexOf(child);
    if (now >= 0) children.splice(now, 1);
    let at = children.length;
    while (at > 0 && children[at - 1]!.isAbove(child)) at--;
    children.splice(at, 0, child);
    if (this.displayed && child.isAttached) child.attach();
  }

  private unlink(child: Node) {
    this._children.splice(this._children.indexOf(child), 1);
    child.displayObject?.removeFromParent();
  }

  private setDisplayed(displayed: boolean) {
    if (displayed) this.attachIfVisible();
    if (displayed === this.displayed) return;
    this.displayed = displayed;
    for (const child of [...this._children]) {
      if (child.parent === this) child.setDisplayed(displayed);
    }
    this.displayChanged(displayed);
    this.emit(displayed ? 'display' : 'undisplay');
  }

  /** Hidden nodes, about half of most pages, get no display object until they become visible. */
  private attachIfVisible() {
    if (this.parent!.displayObject && (this._visible || this.displayObject)) {
      if (this.displayed) this.attachAll();
      else this.attach();
    } else if (this.keepsDisplayObject) this.displayObject ??= this.newDisplayObject();
  }

  private attach() {
    this.displayObject ??= this.newDisplayObject();
    const { displayObject } = this;
    const parent = this.parent!;
    let index = parent.ownDisplayObjects;
    for (const sibling of parent._children) {
      if (sibling === this) break;
      if (sibling.isAttached) index++;
    }
    if (parent.displayObject!.children[index] !== displayObject)
      parent.displayObject!.addChildAt(displayObject, index);
  }

  private get isAttached(): boolean {
    return !!this.displayObject?.parent && this.displayObject.parent === this.parent?.displayObject;
  }

  /**
   * Creates the display objects of a node that entered the stage while hidden, and of its visible
   * children.
   */
  private attachAll() {
    if (!this.parent?.displayObject) return;
    const isNew = !this.displayObject;
    this.attach();
    if (!isNew) return;
    this.displayObjectCreated();
    for (const child of this._children)
      if (child._visible || child.displayObject) child.attachAll();
  }

  private newDisplayObject(): Container {
    const displayObject = this.createDisplayObject();
    displayObject.allowChildren = true;
    displayObject.position.set(this._x, this._y);
    displayObject.angle = this._rotation;
    // The library allocates these points on first access, and most nodes don't need them.
    const { originX, originY } = this;
    if (this._scaleX !== 1 || this._scaleY !== 1)
      displayObject.scale.set(this._scaleX, this._scaleY);
    if (this._skewX) displayObject.skew.x = (this._skewX * Math.PI) / 180;
    if (this._skewY) displayObject.skew.y = (this._skewY * Math.PI) / 180;
    if (originX || originY) displayObject.pivot.set(originX, originY);
    displayObject.alpha = this._alpha;
    displayObject.visible = this.isSeen;
    if (this.looks) applyLooks(displayObject, this.looks);
    return displayObject;
  }
}

/** Distance from a node's position to its far edge; for mirrored nodes this is the near edge. */
function farEdge(size: number, origin: number, scale: number): number {
  return (scale < 0 ? -origin : size - origin) * scale;
}
