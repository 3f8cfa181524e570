/**
 * Displays an array in equal cells. Only visible cells exist; they are reused for other entries
 * when scrolling.
 */

import { mainTimer } from '../core/clock';
import { create } from '../core/create';
import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { Tween } from '../core/tween';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import type { Node } from '../node/node';
import { Box, give } from './box';
import { Grid } from './grid';
import { ScrollBox } from './scrollBox';

declare module '../node/node' {
  interface NodeEvents {
    /** A cell was given its entry; emitted before the `renderHandler` is called. */
    render: [cell: Node, index: number];
  }
}

/** Properties that features animate on cells. They are reset when a cell gets a different entry. */
const animated = ['alpha', 'scaleX', 'scaleY', 'rotation', 'zOrder'] as const;

/** Margin outside the list in which red dots and glows of cells remain visible. */
const RIM = 16;

type Looks = Record<(typeof animated)[number], number>;

/**
 * `Row` is the type that cells display. `Entry` is the type that is read back: rows may contain
 * more.
 */
export class List<Row = any, Entry = Row> extends ScrollBox {
  /** Called with (cell, index) whenever a cell was given an entry. */
  renderHandler: Handler<[cell: any, index: number]> | undefined = undefined;
  /** Called with the new index when the selection has changed, or with -1 when it was cleared. */
  selectHandler: Handler<[index: number]> | undefined = undefined;
  /** Whether tapping a cell selects its entry. */
  selectEnable = true;
  override fades = true;

  readonly grid = new Grid(this);

  private entries: readonly any[] = [];
  private _template: (() => Node) | undefined = undefined;
  private _cells: Node[] = [];
  /** Index of the entry in the first cell. */
  private first = 0;
  private cellLooks: Looks | undefined = undefined;
  private isLaidOut = true;
  private _selectedIndex = -1;

  protected override get rim() {
    return RIM;
  }

  // ---- entries and cells -----------------------------------------------------------------------

  /** The entries. Cells exist as soon as they are set, and display them at the end of the frame. */
  get array(): readonly Entry[] {
    return this.entries;
  }
  set array(value: readonly (Row | null)[] | null | undefined) {
    this.entries = value ?? [];
    this.isLaidOut = false;
    this.settle();
    for (const cell of this._cells) if (!Tween.isMoving(cell)) this.restore(cell);
    if (this._selectedIndex >= this.entries.length) this.selectedIndex = this.entries.length - 1;
  }

  /** Updates the list after the array was modified in place. */
  refresh() {
    this.array = this.entries;
  }

  /** Creates a cell. In scenes, this is the list's child marked as template. */
  get template(): (() => Node) | undefined {
    return this._template;
  }
  set template(value: (() => Node) | undefined) {
    this._template = value;
    for (const cell of this._cells) cell.destroy();
    this._cells = [];
    this.cellLooks = undefined;
    this.layOutLater();
  }

  /** The class of the cells, if there is no template. */
  set itemRender(type: new () => Node) {
    this.template = () => create(type);
  }

  /** The visible cells and one more line; the first one displays the entry `startIndex`. */
  get cells(): readonly Node[] {
    this.settle();
    return this._cells;
  }

  /** Returns the cell of an entry, or undefined if it is outside the viewport. */
  getCell<T extends Node = Node>(index: number): T | undefined {
    return this.cells[index - this.first] as T | undefined;
  }

  /** Creates cells in advance, one per step, and displays the given entries in them. */
  *makeAhead(entries: readonly Row[]) {
    while (this._template && this._cells.length < this.wantedFor(entries.length)) {
      const entry = entries[this._cells.length];
      yield showEntry(this.addCell(), entry);
    }
  }

  /** Returns the height of the rows for a number of entries, and of at least `minRows`. */
  heightFor(count: number, minRows = 0): number {
    // Only a cell knows its size.
    if (!this._cells.length && this._template) {
      this.addCell();
      this.layOutLater();
    }
    const rows = Math.max(minRows, Math.ceil(count / this.grid.perLine));
    return this.grid.sizeOf(rows).height;
  }

  // ---- layout ----------------------------------------------------------------------------------

  /** Number of columns; by default as many as fit. */
  get repeatX(): number {
    const { grid } = this;
    return this.scrollsAcross ? grid.linesInSight : grid.perLine;
  }
  set repeatX(value: number) {
    this.grid.repeatX = value || undefined;
    this.layOutLater();
  }

  /** Number of rows; by default as many as fit. A list with a single row scrolls horizontally. */
  get repeatY(): number {
    const { grid } = this;
    return this.scrollsAcross ? grid.perLine : grid.linesInSight;
  }
  set repeatY(value: number) {
    this.grid.repeatY = value || undefined;
    this.layOutLater();
  }

  get spaceX(): number {
    return this.grid.spaceX;
  }
  set spaceX(value: number) {
    this.grid.spaceX = value;
    this.layOutLater();
  }

  get spaceY(): number {
    return this.grid.spaceY;
  }
  set spaceY(value: number) {
    this.grid.spaceY = value;
    this.layOutLater();
  }

  override get scrollsAcross(): boolean {
    return super.scrollsAcross || (this.vScrollBarSkin === undefined && this.grid.repeatY === 1);
  }
  override get scrollsDown(): boolean {
    return !this.scrollsAcross;
  }

  // ---- scrolling -------------------------------------------------------------------------------

  override get scrollBar() {
    this.settle();
    return super.scrollBar;
  }

  /** The first visible entry; setting it scrolls there. */
  get startIndex(): number {
    return this.first;
  }
  set startIndex(value: number) {
    this.scrollTo(value);
  }

  /** Scrolls an entry's line to the start of the viewport, as far as possible. */
  scrollTo(index: number) {
    const { perLine, step } = this.grid;
    this.scrollBar.value = Math.floor(index / perLine) * step;
  }

  override scrolled() {
    super.scrolled();
    const line = Math.floor(Math.max(0, super.scrollBar.value) / this.grid.step);
    this.startAt(this.indexOfRow(line));
  }

  // ---- selection -------------------------------------------------------------------------------

  /** -1 if nothing is selected. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (value === this._selectedIndex) return;
    this._selectedIndex = value;
    this._cells.forEach((cell, at) => {
      this.markCell(cell, this.first + at === value);
    });
    this.emit('change');
    this.selectHandler?.run(value);
  }

  get selectedItem(): Entry | undefined {
    return this.entries[this._selectedIndex];
  }
  set selectedItem(value: Entry) {
    this.selectedIndex = this.entries.indexOf(value);
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    if (event !== 'click' || !this.selectEnable) return;
    const at = this._cells.findIndex((cell) => input.isOn(cell));
    if (at >= 0) this.selectedIndex = this.first + at;
  }

  // ---- hooks for subclasses --------------------------------------------------------------------

  /** Updates the cells from one position up to another, by default all. */
  protected renderItems(from = 0, to = 0) {
    const end = to || this._cells.length;
    for (let at = from; at < end; at++) this.renderSafely(this._cells[at]!, this.first + at);
  }

  /** Hides a cell that can't show its entry, such as an item that only newer clients know. */
  private renderSafely(cell: Node, index: number) {
    try {
      this.renderItem(cell, index);
    } catch (error) {
      reportError(error, 'renderItem');
      cell.visible = false;
    }
  }

  protected renderItem(cell: Node, index: number) {
    cell.visible = index < this.entries.length;
    const entry = cell.visible ? this.entries[index] : null;
    showEntry(cell, entry);
    if (!cell.visible) return;
    this.markCell(cell, index === this._selectedIndex);
    this.emit('render', cell, index);
    this.renderHandler?.run(cell, index);
  }

  /** Index of the first entry of a line. */
  protected indexOfRow(line: number): number {
    return line * this.grid.perLine;
  }

  /**
   * Marks a cell as selected with its child "selectBox". In lists without selection the cells do
   * this themselves.
   */
  protected markCell(cell: Node, isSelected: boolean) {
    const mark = this.selectEnable && cell.getChildByName('selectBox');
    if (mark) mark.visible = isSelected;
  }

  /** An array as data sets the entries. */
  protected override showData(data: any) {
    if (Array.isArray(data)) this.array = data;
    else super.showData(data);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    if (this.hasSetWidth || this.hasSetHeight) this.layOutLater();
  }

  protected override measureWidth(): number {
    return this.grid.sizeOf(this.grid.linesInSight).width;
  }
  protected override measureHeight(): number {
    return this.grid.sizeOf(this.grid.linesInSight).height;
  }

  // ---- internals -------------------------------------------------------------------------------

  private layOutLater() {
    this.isLaidOut = false;
    mainTimer.callLater(this, this.settle);
  }

  /** Creates missing cells and updates their positions, if anything has changed. */
  private settle() {
    if (this.isLaidOut) return;
    this.isLaidOut = true;
    mainTimer.clear(this, this.settle);
    mainTimer.callLater(this, this.renderItems);
    this.makeCells();
    const { width, height } = this.grid.sizeOf(this.grid.lines);
    this.content.size(width, height);
    this._cells.forEach((cell, at) => {
      this.seatCell(cell, this.first + at);
    });
    // The first visible line may start with a different entry now.
    if (this.first) this.scrolled();
    this.resized();
  }

  private makeCells() {
    if (!this._template || !this.entries.length) return;
    if (!this._cells.length) this.addCell();
    const wanted = this.wantedFor(this.entries.length);
    while (this._cells.length < wanted) this.addCell();
  }

  /** The number of visible cells is known only after the first one was created. */
  private wantedFor(count: number): number {
    if (!this._cells.length) return Math.min(count, 1);
    return Math.min(count, (this.grid.linesInSight + 1) * this.grid.perLine);
  }

  private addCell(): Node {
    const cell = this.content.addChild(this._template!());
    this._cells.push(cell);
    if (!this.cellLooks) this.measure(cell);
    return cell;
  }
  private measure(cell: Node) {
    this.cellLooks = Object.fromEntries(animated.map((key) => [key, cell[key]])) as Looks;
    this.grid.cellWidth = cell.width * cell.scaleX;
    this.grid.cellHeight = cell.height * cell.scaleY;
  }

  /** Moves cells that left the viewport to the other end and reuses them. */
  private startAt(index: number) {
    const cells = this._cells;
    const moved = index - this.first;
    if (!moved || !cells.length) return;
    this.first = index;
    const count = Math.min(Math.abs(moved), cells.length);
    if (moved > 0) cells.push(...cells.splice(0, count));
    else cells.unshift(...cells.splice(cells.length - count));
    const from = moved > 0 ? cells.length - count : 0;
    for (let at = from; at < from + count; at++) this.reuse(cells[at]!, index + at, moved > 0);
    if (!mainTimer.has(this, this.renderItems)) this.renderItems(from, from + count);
  }

  private reuse(cell: Node, index: number, isOnTop: boolean) {
    Tween.clearAll(cell);
    this.restore(cell);
    this.seatCell(cell, index);
    this.content.addChildAt(cell, isOnTop ? Number.POSITIVE_INFINITY : index - this.first);
  }

  private restore(cell: Node) {
    Object.assign(cell, this.cellLooks);
  }

  /** Cells that a feature is animating are left alone. */
  private seatCell(cell: Node, index: number) {
    if (Tween.isMoving(cell)) return;
    const { x, y } = this.grid.placeOf(index);
    cell.pos(x + cell.originX * cell.scaleX, y + cell.originY * cell.scaleY);
  }
}

function showEntry(cell: Node, entry: unknown) {
  if (cell instanceof Box) cell.dataSource = entry;
  else give(cell, entry);
}
