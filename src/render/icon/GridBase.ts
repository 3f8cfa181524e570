/** Base of icon cells: shows a record's picture and handles taps. */

import { LazyImage } from '#customUI/LazyImage';
import { Box, type Handler, Node, type PointerEventName, type PointerInput } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { IconRecord } from './record';

/** Design size of cells and their pictures. Cells of other sizes are scaled. */
const WIDTH = 124;
const HEIGHT = 120;
const PICTURE = 110;

export class GridBase extends Box {
  // Fill modes: original size or scaled to the cell
  static readonly FT_COPY_PIX = 'copyPix';
  static readonly FT_ORIG = 'orig';
  static readonly FT_SCALE = 'scale';

  /** Bottom layer of the cell: frame, picture and stars. */
  protected readonly _staticRoot = new Node();
  protected readonly _model = new LazyImage();
  protected _callBack: Handler | undefined;
  private _isLocked = false;
  private _available = true;
  private _fillType: string = GridBase.FT_SCALE;

  constructor(
    private _info?: IconRecord,
    private _gridWidth = 106,
    private _gridHeight = 106,
    /** Replaces the record's picture. */
    protected readonly _aptIconId = '',
  ) {
    super();
  }

  created() {
    // Cells in scenes already have a size.
    if (this.hasSetWidth) this._gridWidth = this.width;
    if (this.hasSetHeight) this._gridHeight = this.height;
    this.size(this._gridWidth, this._gridHeight);
    this._model.anchorX = 0.5;
    this._model.anchorY = 0.5;
    this._staticRoot.name = 'staticRoot';
    this._staticRoot.mouseThrough = true;
    this._staticRoot.addChild(this._model);
    this.addChild(this._staticRoot);
    this.infoUpdate();
  }

  get gridWidth(): number {
    return this._gridWidth;
  }
  get gridHeight(): number {
    return this._gridHeight;
  }

  /** The record to show. In lists it is the cell's data. */
  get info(): IconRecord | undefined {
    return this._info;
  }
  set info(info: IconRecord | undefined) {
    this._info = info;
    this.infoUpdate();
  }
  protected override showData(data: IconRecord | undefined) {
    this.info = data;
  }

  /** Redraws the record after a change. */
  infoUpdate() {
    this.checkUpdateIcon();
  }

  // ---- picture ---------------------------------------------------------------------------------

  get model(): LazyImage {
    return this._model;
  }

  get fillType(): string {
    return this._fillType;
  }
  set fillType(type: string) {
    this._fillType = type;
    this.infoUpdate();
  }

  protected checkUpdateIcon() {
    const { templateInfo, resID = '' } = this._info ?? {};
    this.showIcon(templateInfo ? `${this._aptIconId || templateInfo.icon}.png` : resID);
  }

  /** Centres a picture in the frame. */
  protected showIcon(file: string, scale = 1) {
    const { _model: model, zoom } = this;
    const side = this._fillType === GridBase.FT_SCALE ? PICTURE * zoom * scale : Number.NaN;
    model.size(side, side);
    model.pos(this.width / 2, this.height / 2);
    model.skin = file && resPath('icon', file);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this._staticRoot.size(this.width, this.height);
  }

  /** Scale relative to the design size. */
  get zoom(): number {
    return Math.min(this.width / WIDTH, this.height / HEIGHT);
  }

  // ---- states ----------------------------------------------------------------------------------

  get isLocked(): boolean {
    return this._isLocked;
  }
  set isLocked(locked: boolean) {
    if (locked === this._isLocked) return;
    this._isLocked = locked;
    this.refreshFilters();
  }

  /** False for an expired item. */
  get available(): boolean {
    return this._available;
  }
  set available(available: boolean) {
    if (available === this._available) return;
    this._available = available;
    this.refreshFilters();
  }

  private refreshFilters() {
    this.gray = this._isLocked || !this._available;
  }

  // ---- pointer ---------------------------------------------------------------------------------

  /** False passes taps to what is behind, such as the list cell that contains this one. */
  set canOperate(can: boolean) {
    this.mouseEnabled = can;
  }

  /** Replaces the cell's own tap handling; undefined restores it. */
  setClickFunciton(handler?: Handler) {
    this._callBack = handler;
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event === 'doubleClick') this.doubleClickHandler(input);
    else if (event !== 'click') return;
    else if (this._callBack) this._callBack.run(input);
    else this.clickHandler(input);
  }

  // Overridden by subclasses
  protected clickHandler(_input: PointerInput) {}
  protected doubleClickHandler(_input: PointerInput) {}
}
