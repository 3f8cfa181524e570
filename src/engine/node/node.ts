/** The tree of everything on the screen: places, sizes, drawing order, and whether a node is on the stage. */

import { Container } from 'pixi.js';
import { combatTimer, mainTimer } from '../core/clock';
import { Emitter } from '../core/emitter';
import { reportError } from '../core/errors';
import { Tween } from '../core/tween';
import type { ColorFilter } from '../image/filters';
import { type Frame, type Looks, paintLooks } from '../image/looks';
import { type PointerEventName, pointerEvents } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import { type Layout, spanOf } from './layout';
import { type Circle, fromParent, type Point, type Rect, toParent } from './matrix';

/** Every event that nodes raise, with its arguments; controls add theirs where they are declared. */
export interface NodeEvents {
  /** The node came on the stage, by itself or with an ancestor. */
  display: [];
  /** The node left the stage, by itself or with an ancestor. */
  undisplay: [];
  /** The node left its parent and has no new one. */
  removed: [];
  /** The node's width or height changed. */
  resize: [];
}

/** Nobody sees and taps something new in less time. */
const SIGHT_MS = 300;

/**
 * Every field of a node, here and in the classes below, begins with a value, if only with `undefined`. Those that came later
 * would give nodes of one class a dozen shapes, and a browser works half as quickly on these.
 */
export class Node extends Emitter<NodeEvents> {
  name = '';
  /** Free for the program, such as the key of a tab. */
  tag: any = undefined;
  parent: Node | null = null;
  destroyed = false;
  /** On the stage, whether visible or not. */
  displayed = false;

  /** The library's object that draws this node, made when the node is first to be seen on the stage. */
  protected displayObject: Container | null = null;
  /** How many objects of its own `paint` holds below those of the children. */
  protected paintBase = 0;

  private _children: Node[] = [];
  private _x = 0;
  private _y = 0;
  // Nothing, and whole numbers, take less room than other numbers: there are tens of thousands of nodes.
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
  /** Place among the siblings of the same `zOrder`. */
  private rank = 0;
  private newcomers = 0;
  private layout: Layout | undefined = undefined;
  private looks: Looks | undefined = undefined;
  /** The size that others were told of; nothing when it may be another since, and nobody uses it. */
  private knownWidth: number | undefined = 0;
  private knownHeight: number | undefined = 0;
  /** The content's size as measured last; nothing when it may be another since. */
  private contentWidth: number | undefined = undefined;
  private contentHeight: number | undefined = undefined;
  /** Some child is placed by its distances to the edges. */
  private hasBound = false;
  private arranging = false;

  // ---- place and size ------------------------------------------------------------------------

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

  /** The size that the layout works with; without a set one, that of the content. Not-a-number unsets it. */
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

  /** The point that lies at x, y and around which the node turns and scales, in pixels of its own. */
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

  /** The pivot as a share of the size, 0.5 for the middle; it wins over `pivotX`. */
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

  /** The pivot in force, from anchor or pivot. */
  get originX() {
    return this._anchorX === undefined ? this._pivotX : this._anchorX * this.width;
  }
  get originY() {
    return this._anchorY === undefined ? this._pivotY : this._anchorY * this.height;
  }

  // ---- distances to the parent's edges ---------------------------------------------------------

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

  // ---- looks -----------------------------------------------------------------------------------

  get alpha() {
    return this._alpha;
  }
  set alpha(value: number) {
    this._alpha = value;
    if (!this.displayObject) return;
    this.displayObject.alpha = value;
    this.displayObject.visible = this.isSeen;
  }
  /** The library would draw what is fully transparent, too. */
  private get isSeen(): boolean {
    return this._visible && this._alpha > 0;
  }

  get visible() {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    if (value && this.displayed && !this.isPaintThere) this.paintAll();
    if (this.displayObject) this.displayObject.visible = this.isSeen;
    this.parent?.contentChanged();
  }

  /** Since this frame the stage's still picture shows the node. */
  stillSince: number | undefined = undefined;

  /** For the stage: false leaves the node out of what is drawn, and changes nothing else. */
  set isPainted(value: boolean) {
    if (!this.displayObject) this.paintAll();
    // Off the stage for long, it has given back what draws it.
    if (this.displayObject) this.displayObject.renderable = value;
  }
  /** For the stage, too: a picture before the node hides it from edge to edge. */
  set isCovered(value: boolean) {
    if (this.displayObject) this.displayObject.culled = value;
  }

  /** Neither hidden nor transparent nor clipped, and nothing around it is. */
  get isOpaque(): boolean {
    let node: Node | null = this;
    while (node?._visible && node._alpha === 1 && !node.looks?.clip) node = node.parent;
    return !node;
  }

  /** Neither hidden nor part of a still picture, but for the frame that takes it: only then need anything move. */
  get isAlive(): boolean {
    const { frame } = mainTimer;
    let node: Node | null = this;
    while (node?._visible && (node.stillSince ?? frame) === frame) node = node.parent;
    return !node;
  }

  /** Without colour. */
  get gray(): boolean {
    return this.looks?.gray ?? false;
  }
  set gray(value: boolean) {
    this.look({ gray: value });
  }

  /** Colour effects, applied one after the other. */
  get filters(): readonly ColorFilter[] {
    return this.looks?.filters ?? [];
  }
  set filters(value: readonly ColorFilter[] | undefined) {
    this.look({ filters: value });
  }

  /** Colour by which all others are multiplied; white changes nothing. It costs nothing either. */
  get tint(): string {
    return this.looks?.tint ?? '#ffffff';
  }
  set tint(value: string) {
    this.look({ tint: value });
  }

  /** "add" brightens what lies behind, as lights do. */
  get blend(): 'normal' | 'add' {
    return this.looks?.blend ?? 'normal';
  }
  set blend(value: 'normal' | 'add') {
    this.look({ blend: value });
  }

  /** Shows only what lies in a rectangle or circle of the node's own coordinates. */
  get clip(): Frame | Circle | undefined {
    return this.looks?.clip;
  }
  set clip(value: Frame | Circle | undefined) {
    this.look({ clip: value });
  }

  // ---- the tree --------------------------------------------------------------------------------

  /** In drawing order: by `zOrder`, then in the order in which they were added or inserted. */
  get children(): readonly Node[] {
    return this._children;
  }

  get zOrder() {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (value === this._zOrder) return;
    this._zOrder = value;
    this.parent?.seat(this);
  }

  /** Adds a child on top of those with its `zOrder`; one that is there already comes to the top. */
  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, Number.POSITIVE_INFINITY);
  }

  /** Inserts a child at an index of `children`, as near to it as its `zOrder` allows. */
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
    this.seat(child);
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

  /** For children that nobody puts anywhere else: one that is only removed keeps its pictures. */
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

  swapChildren(one: Node, other: Node) {
    [one.rank, other.rank] = [other.rank, one.rank];
    [one._zOrder, other._zOrder] = [other._zOrder, one._zOrder];
    this.seat(one);
    this.seat(other);
  }

  getChildByName<T extends Node = Node>(name: string): T | undefined {
    return this._children.find((child) => child.name === name) as T | undefined;
  }

  /** True for the node itself and everything below it. */
  contains(node: Node | null): boolean {
    let at = node;
    while (at && at !== this) at = at.parent;
    return at === this;
  }

  /** Ends the node and all below it: off the stage, without listeners, timers and tweens. */
  destroy() {
    if (this.destroyed) return;
    this.removeSelf();
    this.destroyed = true;
    for (const child of [...this._children]) child.destroy();
    this.offAll();
    mainTimer.clearAll(this);
    combatTimer.clearAll(this);
    Tween.clearAll(this);
    this.dropPaint();
  }

  /** For what is off the stage for long: gives back what draws the node and all in it, until it comes back. */
  dropPaints() {
    if (this.displayed) return;
    for (const child of this._children) child.dropPaints();
    if (!this.keepsPaint) this.dropPaint();
  }

  private dropPaint() {
    if (this.displayObject && this.looks) paintLooks(this.displayObject, {});
    this.displayObject?.destroy();
    this.displayObject = null;
  }

  // ---- points ----------------------------------------------------------------------------------

  localToGlobal(point: Point): Point {
    let at = point;
    for (let node: Node | null = this; node; node = node.parent) at = toParent(node, at);
    return at;
  }

  globalToLocal(point: Point): Point {
    return fromParent(this, this.parent ? this.parent.globalToLocal(point) : point);
  }

  // ---- the pointer -----------------------------------------------------------------------------

  /** Own area in which the node is hit, in its own coordinates, in place of its size. */
  hitArea: Rect | undefined = undefined;
  /** Lets the pointer through where none of the children is hit. */
  mouseThrough = false;
  /** How long a press on the node has to last to be a "hold", in ms. */
  holdTime = 600;
  /** The moment of `performance.now()` from which on clicks are meant for the node. */
  clicksCountFrom = 0;
  private _mouseEnabled: boolean | undefined = undefined;

  /**
   * False: neither the node nor anything in it is hit, the pointer finds what lies behind.
   * True, when set: even a picture or a text is a target by itself.
   */
  get mouseEnabled(): boolean {
    return this._mouseEnabled ?? true;
  }
  set mouseEnabled(value: boolean) {
    this._mouseEnabled = value;
  }

  /** It came unasked, or means something else now: a tap of the next moment was meant for what was here before. */
  ignoreEarlyClicks(ms = SIGHT_MS) {
    this.clicksCountFrom = Math.round(performance.now()) + ms;
  }

  /** A picture or text that nobody listens to: it belongs to the control around it and hides nothing. */
  get isPassive(): boolean {
    return this.isDecor && !this._mouseEnabled && !pointerEvents.some((event) => this.has(event));
  }

  /** The node's own answer to the pointer, given before that of its listeners. */
  pointed(_event: PointerEventName, _input: PointerInput) {}

  /** True for pictures and texts. */
  protected get isDecor(): boolean {
    return false;
  }

  /** True for buttons: an event in any part of them has the button as its target. */
  get isWhole(): boolean {
    return false;
  }

  /** Whether the node is hit in its whole rectangle, not only where its children are. */
  get hasArea(): boolean {
    return this.isDecor || this.isSizeSet;
  }

  /** All that is drawn in the node, also what a subclass leaves out of its `children`. */
  get ownChildren(): readonly Node[] {
    return this._children;
  }

  // ---- what subclasses fill in -----------------------------------------------------------------

  /** More lies in `paint` than `createPaint` and coming on the stage put there. */
  protected get keepsPaint(): boolean {
    return false;
  }

  /** Makes the object that draws the node's own looks. */
  protected createDisplayObject(): Container {
    return new Container();
  }

  /** `paint` is new, though the node has been on the stage: it was hidden until now. */
  protected painted() {}

  /** Width of the content; called whenever no width is set. */
  protected measureWidth(): number {
    if (this.contentWidth !== undefined) return this.contentWidth;
    let most = 0;
    for (const child of this._children) {
      if (child._visible) most = Math.max(most, child.reachX);
    }
    this.contentWidth = most;
    return most;
  }

  protected measureHeight(): number {
    if (this.contentHeight !== undefined) return this.contentHeight;
    let most = 0;
    for (const child of this._children) {
      if (child._visible) most = Math.max(most, child.reachY);
    }
    this.contentHeight = most;
    return most;
  }

  /** Places the children of boxes that arrange them; runs when one came, went, changed its size or was hidden. */
  protected arrange() {}

  /** The size changed; what is arranged by it has to follow. */
  protected sizeChanged() {}

  /** The size changed while there is a `paint`, which may have to follow. */
  protected paintSize() {}

  /** Came on the stage (true) or left it; called before the event. */
  protected displayChanged(_displayed: boolean) {}

  /** To be called by a subclass whose measured size may have changed. */
  protected resized() {
    // While it is being made, a node gets its properties one by one.
    if (!this.parent && !this.displayObject && !this.usesSize) return this.forgetSize();
    const width = this.width;
    const height = this.height;
    if (width === this.knownWidth && height === this.knownHeight) return;
    this.knownWidth = width;
    this.knownHeight = height;
    if (this.isAnchored) this.paintOrigin();
    this.place();
    if (this.hasBound) for (const child of this._children) child.place();
    this.sizeChanged();
    if (this.displayObject) this.paintSize();
    this.emit('resize');
    this.parent?.contentChanged();
  }

  /** Arranges and measures anew: a child came, went, changed its size or was hidden, or a subclass arranges otherwise. */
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

  /** To be called by a subclass whose looks need another kind of object than `createPaint` made before. */
  protected repaint() {
    const before = this.displayObject;
    if (!before) return;
    const at = before.parent?.getChildIndex(before);
    if (this.looks) paintLooks(before, {});
    this.displayObject = this.firstPaint();
    for (const child of this._children)
      if (child.displayObject) this.displayObject.addChild(child.displayObject);
    if (at !== undefined) before.parent!.addChildAt(this.displayObject, at);
    before.destroy();
  }

  // ---- inner workings --------------------------------------------------------------------------

  private look(change: Looks) {
    this.looks = { ...this.looks, ...change };
    if (this.displayObject) paintLooks(this.displayObject, this.looks);
  }

  /** A child moved. That happens every frame, so only those look again whose own place hangs on their size. */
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

  // Sizes are measured when somebody asks for them: while a tree is built, nearly nobody does.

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

  /** The width that a parent without a set one gives this node; what hangs on its far edge can't push that edge. */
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
    // What hangs on an edge takes another room than what stands somewhere.
    this.parent?.contentMoved();
    this.place();
  }

  private place() {
    const { layout, parent } = this;
    if (!layout || !parent) return;
    parent.hasBound = true;
    const { left, right, top, bottom, centerX, centerY } = layout;
    const across = spanOf(left, right, centerX, parent.width, this.width * this._scaleX);
    const down = spanOf(top, bottom, centerY, parent.height, this.height * this._scaleY);
    if (across?.size !== undefined) this.width = across.size / this._scaleX;
    if (down?.size !== undefined) this.height = down.size / this._scaleY;
    if (across) this.x = across.start + this.originX * this._scaleX;
    if (down) this.y = down.start + this.originY * this._scaleY;
  }

  private scaled() {
    if (this.layout) this.place();
    this.parent?.contentMoved();
  }

  private originChanged() {
    this.paintOrigin();
    this.place();
    this.parent?.contentMoved();
  }

  private paintOrigin() {
    this.displayObject?.pivot.set(this.originX, this.originY);
  }

  /** Newcomers rank above all; one inserted ranks right below the next sibling on its level. */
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

  /** Puts a child where its `zOrder` and rank say. */
  private seat(child: Node) {
    const children = this._children;
    const now = children.indexOf(child);
    if (now >= 0) children.splice(now, 1);
    let at = children.length;
    while (at > 0 && children[at - 1]!.isAbove(child)) at--;
    children.splice(at, 0, child);
    if (this.displayed && child.isPaintThere) child.show();
  }

  private unlink(child: Node) {
    this._children.splice(this._children.indexOf(child), 1);
    child.displayObject?.removeFromParent();
  }

  private setDisplayed(displayed: boolean) {
    if (displayed) this.showIfSeen();
    if (displayed === this.displayed) return;
    this.displayed = displayed;
    for (const child of [...this._children]) {
      if (child.parent === this) child.setDisplayed(displayed);
    }
    this.displayChanged(displayed);
    this.emit(displayed ? 'display' : 'undisplay');
  }

  /** What is hidden, as half of most pages is, needs nothing that draws it until it is to be seen. */
  private showIfSeen() {
    if (this.parent!.displayObject && (this._visible || this.displayObject)) {
      if (this.displayed) this.paintAll();
      else this.show();
    } else if (this.keepsPaint) this.displayObject ??= this.firstPaint();
  }

  private show() {
    this.displayObject ??= this.firstPaint();
    const { displayObject } = this;
    const parent = this.parent!;
    let at = parent.paintBase;
    for (const sibling of parent._children) {
      if (sibling === this) break;
      if (sibling.isPaintThere) at++;
    }
    if (parent.displayObject!.children[at] !== displayObject)
      parent.displayObject!.addChildAt(displayObject, at);
  }

  private get isPaintThere(): boolean {
    return !!this.displayObject?.parent && this.displayObject.parent === this.parent?.displayObject;
  }

  /** For a node that has been on the stage without being painted. What is painted has all that it shows. */
  private paintAll() {
    if (!this.parent?.displayObject) return;
    const isNew = !this.displayObject;
    this.show();
    if (!isNew) return;
    this.painted();
    for (const child of this._children) if (child._visible || child.displayObject) child.paintAll();
  }

  private firstPaint(): Container {
    const displayObject = this.createDisplayObject();
    displayObject.allowChildren = true;
    displayObject.position.set(this._x, this._y);
    displayObject.angle = this._rotation;
    // The library makes these points when they are first touched; most nodes need none.
    const { originX, originY } = this;
    if (this._scaleX !== 1 || this._scaleY !== 1)
      displayObject.scale.set(this._scaleX, this._scaleY);
    if (this._skewX) displayObject.skew.x = (this._skewX * Math.PI) / 180;
    if (this._skewY) displayObject.skew.y = (this._skewY * Math.PI) / 180;
    if (originX || originY) displayObject.pivot.set(originX, originY);
    displayObject.alpha = this._alpha;
    displayObject.visible = this.isSeen;
    if (this.looks) paintLooks(displayObject, this.looks);
    return displayObject;
  }
}

/** How far a size reaches beyond the node's x or y; a mirrored one reaches with its near side. */
function farEdge(size: number, origin: number, scale: number): number {
  return (scale < 0 ? -origin : size - origin) * scale;
}
