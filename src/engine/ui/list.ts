/** Shows an array in equal cells. It makes only those that can be seen, and gives them new entries as it scrolls. */

import { mainTimer } from '../core/clock';
import { create } from '../core/create';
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
    /** A list gave a cell its entry; comes before the `renderHandler`. */
    render: [cell: Node, index: number];
  }
}

/** What features animate on cells; one that gets another entry begins again as the template made it. */
const animated = ['alpha', 'scaleX', 'scaleY', 'rotation', 'zOrder'] as const;

/** Dots and glows stick out of cells. */
const RIM = 16;

type Looks = Record<(typeof animated)[number], number>;

/** `Row` is what the cells show. `Entry` is what is read back: rows may hold more than that. */
export class List<Row = any, Entry = Row> extends ScrollBox {
  /** Called with (cell, index) whenever a cell was given an entry. */
  renderHandler: Handler<[cell: any, index: number]> | undefined = undefined;
  /** Called with the new index when another entry is selected, or with -1 when none is any more. */
  selectHandler: Handler<[index: number]> | undefined = undefined;
  /** Whether a tap on a cell selects its entry. */
  selectEnable = true;
  override fades = true;

  /** Where the cells lie. */
  readonly grid = new Grid(this);

  private entries: readonly any[] = [];
  private _template: (() => Node) | undefined = undefined;
  private _cells: Node[] = [];
  /** Index of the entry that the first cell shows. */
  private first = 0;
  private cellLooks: Looks | undefined = undefined;
  private isLaidOut = true;
  private _selectedIndex = -1;

  protected override get rim() {
    return RIM;
  }

  // ---- entries and cells -----------------------------------------------------------------------

  /** The entries; the cells stand as soon as it is set, and show them at the end of the frame. */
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

  /** Shows the array again after it was changed in place. */
  refresh() {
    this.array = this.entries;
  }

  /** Makes a cell; a scene gives the list's child that is marked as the template. */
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

  /** The class of the cells, where there is no template. */
  set itemRender(type: new () => Node) {
    this.template = () => create(type);
  }

  /** Those in sight and one line more; the first one shows the entry `startIndex`. */
  get cells(): readonly Node[] {
    this.settle();
    return this._cells;
  }

  /** The cell that shows an entry, if it is near the window. */
  getCell<T extends Node = Node>(index: number): T | undefined {
    return this.cells[index - this.first] as T | undefined;
  }

  /** Makes the cells that entries will need, and shows them there, a cell a step: for whoever has time before they are set. */
  *makeAhead(entries: readonly Row[]) {
    while (this._template && this._cells.length < this.wantedFor(entries.length)) {
      const entry = entries[this._cells.length];
      yield showEntry(this.addCell(), entry);
    }
  }

  // ---- places ----------------------------------------------------------------------------------

  /** Columns; without a number, as many as fit. */
  get repeatX(): number {
    const { grid } = this;
    return this.scrollsAcross ? grid.linesInSight : grid.perLine;
  }
  set repeatX(value: number) {
    this.grid.repeatX = value || undefined;
    this.layOutLater();
  }

  /** Rows; without a number, as many as fit. A single row scrolls across. */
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

  /** The first entry in sight; setting it scrolls there. */
  get startIndex(): number {
    return this.first;
  }
  set startIndex(value: number) {
    this.scrollTo(value);
  }

  /** Brings an entry's line to the beginning of the window, as far as the list goes. */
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

  /** -1 when nothing is selected. */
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

  // ---- what subclasses change ------------------------------------------------------------------

  /** Gives cells their entries, from one position among the cells up to another; by default all. */
  protected renderItems(from = 0, to = 0) {
    const end = to || this._cells.length;
    for (let at = from; at < end; at++) this.renderItem(this._cells[at]!, this.first + at);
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

  /** Index of the entry with which the list begins when it is scrolled to a line. */
  protected indexOfRow(line: number): number {
    return line * this.grid.perLine;
  }

  /** Shows on a cell whether it is selected, by its child "selectBox". In lists that select nothing, cells do that. */
  protected markCell(cell: Node, isSelected: boolean) {
    const mark = this.selectEnable && cell.getChildByName('selectBox');
    if (mark) mark.visible = isSelected;
  }

  /** As data, an array is what the list shows. */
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

  // ---- inner workings --------------------------------------------------------------------------

  private layOutLater() {
    this.isLaidOut = false;
    mainTimer.callLater(this, this.settle);
  }

  /** Makes the cells that are missing and puts all in their places, if anything has changed since. */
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
    // The line at which it stands may begin with another entry now.
    if (this.first) this.scrolled();
    this.resized();
  }

  private makeCells() {
    if (!this._template || !this.entries.length) return;
    if (!this._cells.length) this.addCell();
    const wanted = this.wantedFor(this.entries.length);
    while (this._cells.length < wanted) this.addCell();
  }

  /** The grid knows how many are in sight once there is a first one. */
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

  /** Moves the cells that went out of sight to the other end, where they get new entries. */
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

  /** A cell that a feature is moving is left to it. */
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
